#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "records/Player.h"
#include "ui/widgets/lists/Scroller.h"

/// What a player costs.
struct PlayerWagesData : ScrollerData {
  Zarvo::Player playerData;
  double share = 0;  // of what the dearest one gets
  bool isEven = false;
};

class PlayerWagesCellView : public CellView, public ScrollerCellView<PlayerWagesData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerWagesCellViewBehaviour)
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, playerNameText)
  WIDGET(Label, playerWageDayText)
  WIDGET(Label, playerWageSeasonText)
  Q_PROPERTY(int rarity READ rarity NOTIFY changed)
  Q_PROPERTY(double share READ share NOTIFY changed)
  Q_PROPERTY(bool isEven READ isEven NOTIFY changed)

 public:
  void SetData(const PlayerWagesData& row) override;

  int rarity() const { return rarity_; }
  double share() const { return share_; }
  bool isEven() const { return isEven_; }

 Q_SIGNALS:
  void changed();

 private:
  int rarity_ = 0;
  double share_ = 0;
  bool isEven_ = false;
};
