#pragma once

#include "account/OwnClub.h"
#include "competitions/brackets/KnockOutSide.h"

/// A tie in its column, and the line that leads from it to the next round.
class KnockOutTieView : public CellView, public ScrollerCellView<KnockOutTie> {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutTieViewBehaviour)
  WIDGET(KnockOutSide, home)
  WIDGET(KnockOutSide, away)
  WIDGET(PrizeModel, trophy)
  Q_PROPERTY(bool isFinal MEMBER isFinal_ NOTIFY shown)
  Q_PROPERTY(bool isNext MEMBER isNext_ NOTIFY shown)      // for the user's club
  Q_PROPERTY(bool isOwnWay MEMBER isOwnWay_ NOTIFY shown)  // which has not ended here
  Q_PROPERTY(double reach MEMBER reach_ NOTIFY reachChanged)

 public:
  void SetData(const KnockOutTie& tie) override {
    home->show(tie, 0);
    away->show(tie, 1);
    const qint64 own = ownClub().id;
    isFinal_ = tie.trophy.has_value();
    trophy->setActive(isFinal_);
    if (isFinal_) trophy->setThing(*tie.trophy);
    isNext_ = tie.isOpen() && tie.has(own);
    isOwnWay_ = tie.has(own) && (tie.winner < 0 || tie.sides[std::size_t(tie.winner)].is(own));
    Q_EMIT shown();
  }
  /// How far below the tie the next one stands; above it when negative.
  void SetReach(double reach) {
    reach_ = reach;
    Q_EMIT reachChanged();
  }

 Q_SIGNALS:
  void shown();
  void reachChanged();

 private:
  bool isFinal_ = false, isNext_ = false, isOwnWay_ = false;
  double reach_ = 0;
};
