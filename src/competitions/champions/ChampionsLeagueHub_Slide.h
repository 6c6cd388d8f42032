#pragma once

#include "competitions/champions/ChampionsLeagueReply.h"
#include "core/config/PageStateForward.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The pages behind the door.
struct ChampionsLeaguePage {
  std::optional<ChampionsLeagueReply> known = {};
};

/// The entry to the champions league. It asks how far the cup has come, and is replaced by the groups, the bracket or
/// the page for clubs that are not in it.
class ChampionsLeagueHub_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChampionsLeagueHub_SlideBehaviour)
  WIDGET(Waiting, waiting)

 public:
  /// Where a reply leads to. Page_Empty where there is nothing to see yet.
  static PageState PageFor(const ChampionsLeagueReply& reply);
  /// The reply that led to the current page, so that the page needn't load it again. Without one it opens this slide.
  static std::optional<ChampionsLeagueReply> HandedOver();
  /// For those pages: shows what has changed, until the cup has come so far that it has another page.
  static void KeepTrue(SceneItem& page, std::function<void(const ChampionsLeagueReply& now)> show);

 protected:
  void OnShow() override;

 private:
  void OnData(const ChampionsLeagueReply& reply);
};
