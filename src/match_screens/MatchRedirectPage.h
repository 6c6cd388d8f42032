#pragma once

#include "core/config/PageState.h"
#include "match_screens/MatchInfo.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/Waiting.h"

/// Every way to a match leads through here: it asks how things stand with the match, and opens the page before the
/// match or the match itself.
class MatchRedirectPage : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchRedirectPageBehaviour)
  WIDGET(Waiting, waiting)

 public:
  struct Way {
    PageState page = PageState::Page_Empty;  // none: the match could not be found
    bool hasMusic = false;
  };
  static Way WayFor(const MatchInfo& match);

 protected:
  void OnShow() override;

 private:
  void OnMatchInfo(const MatchInfo& match);

  qint64 _matchId = 0;
};
