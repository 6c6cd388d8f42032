#pragma once

#include "match/MatchController.h"
#include "ui/navigation/Slide.h"

/// What one reads about a match beside the pitch. A slide is filled anew when it comes into view, with all news
/// while it is in view, and at the end.
class MatchFacts_Slide : public Slide {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("")
  Q_PROPERTY(double side MEMBER side_ NOTIFY sideChanged)

 public:
  MatchFacts_Slide() { onlyRunOnShowOnce = false; }

  /// Follows the match from now on.
  void OnData(MatchController& controller);

 Q_SIGNALS:
  void sideChanged();

 protected:
  const MatchController& Controller() const { return *controller_; }
  virtual void ShowData() = 0;
  void OnShow() override;

 private:
  const MatchController* controller_ = nullptr;
  double side_ = 0;  // room that the page takes at the right
};
