#pragma once

#include "academy/YouthReply.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// Searching earns goodwill; when the meter is full, its chest can be claimed.
class GoodwillMeter : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(GoodwillMeterBehaviour)
  WIDGET(Label, goodwillLabel)
  WIDGET(Picture, goodwillChestImg)
  WIDGET(MainButton, goodwillClaimButton)
  WIDGET(SceneItem, goodwillConfettiHolder)
  Q_PROPERTY(double share READ share NOTIFY changed)
  Q_PROPERTY(bool isClaimable READ isClaimable NOTIFY changed)

 public:
  void UpdateGoodwillStats(const YouthReply::Goodwill& goodwill);
  /// Counts up by what a search has earned.
  void Gain(int points, std::function<void()> onEnd);

  double share() const { return goodwill_.pointsMax > 0 ? double(goodwill_.points) / goodwill_.pointsMax : 0; }
  bool isClaimable() const { return goodwill_.isClaimable; }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  void Claim();
  void Celebrate();

  YouthReply::Goodwill goodwill_;
};
