#pragma once

#include "match/MatchController.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/players/FavPos.h"
#include "ui/widgets/lists/Scroller.h"

/// A player as he stands in the match, or as he began it once it is over.
struct MatchPlayerRow : ScrollerData {
  const Zarvo::MatchPlayer* player = nullptr;  // he belongs to the match
  Zarvo::MatchPlayer::FieldPositions position = Zarvo::MatchPlayer::NONE;
  bool isOnPitch = false;
  std::vector<Zarvo::MatchIcon> icons;
  std::optional<float> rating;  // at full time
};

/// A club's players from the goal to the bench.
std::vector<MatchPlayerRow> playerRowsOf(const MatchController& match, const Zarvo::MatchClub& club);

/// Place, face, name, what happened to him, and his rating.
class Match_PlayersSlide_Row : public CellView, public ScrollerCellView<MatchPlayerRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_PlayersSlide_RowBehaviour)
  WIDGET(Label, nameText)
  WIDGET(PhotoShootRequester, photo)
  WIDGET(FavPos, favpos)
  WIDGET(Label, rating)
  Q_PROPERTY(QStringList icons MEMBER icons_ NOTIFY changed)
  Q_PROPERTY(bool isOnPitch MEMBER isOnPitch_ NOTIFY changed)
  Q_PROPERTY(double mark MEMBER mark_ NOTIFY changed)

 public:
  void SetData(const MatchPlayerRow& row) override;

 Q_SIGNALS:
  void changed();

 private:
  QStringList icons_;
  bool isOnPitch_ = false;
  double mark_ = 0;  // the rating; 0 without one
};
