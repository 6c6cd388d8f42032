#pragma once

#include "records/LiveMatch.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

struct TopBarLiveMatchesCellData : ScrollerData {
  explicit TopBarLiveMatchesCellData(const Zarvo::LiveMatch& match) : match(match) {}

  Zarvo::LiveMatch match;
};

struct TopBarLiveMatchesHeader : ScrollerData {};

class TopBarLiveMatchesHeaderView : public CellView, public ScrollerCellView<TopBarLiveMatchesHeader> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TopBarLiveMatchesHeaderViewBehaviour)

 public:
  void SetData(const TopBarLiveMatchesHeader&) override {}
};

/// A match that is being played now; a tap goes there.
class TopBarLiveMatchesCellView : public CellView, public ScrollerCellView<TopBarLiveMatchesCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TopBarLiveMatchesCellViewBehaviour)
  WIDGET(Label, labelA)
  WIDGET(Label, labelB)
  WIDGET(ShirtPicture, shirtA)
  WIDGET(ShirtPicture, shirtB)
  WIDGET(MainButton, goToMatchButton)

 public:
  void SetData(const TopBarLiveMatchesCellData& row) override;
};

/// The user's matches that are being played now. Few of them stand in the middle, many scroll.
class TopBarLiveMatchesScrollerController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TopBarLiveMatchesBehaviour)
  WIDGET(Scroller, scroller)

 public:
  void showData(const std::vector<Zarvo::LiveMatch>& matches);

 protected:
  void componentComplete() override;
};
