/*
 * Pairs the data of a row with the cell that shows it; SetData() fills the widgets and passes the
 * two flags on to QML as properties that share one signal.
 */
#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "training/TrainedQualities.h"
#include "ui/widgets/lists/Scroller.h"

/// A player who waits for his personal training, with what it costs him.
struct PersonalTrainingData : ScrollerData {
  PersonalTrainingData(const Zarvo::Player& player, qint64 price, bool isChosen, bool isEven)
      : player(player), price(price), isChosen(isChosen), isEven(isEven) {}

  // A copy, so the row does not depend on the player it was made from.
  Zarvo::Player player;
  // If negative, he cannot be trained and the cell shows words instead of a price.
  qint64 price;  // with an offer, that of the offer
  bool isChosen;
  bool isEven;
};

class PersonalTrainingCellView : public CellView, public ScrollerCellView<PersonalTrainingData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PersonalTrainingCellViewBehaviour)
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, playerNameText)
  WIDGET(TrainedQualities, qualities)
  WIDGET(Label, priceText)
  WIDGET(SceneItem, homegrownMark)
  Q_PROPERTY(bool isEven MEMBER isEven_ NOTIFY changed)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY changed)

 public:
  void SetData(const PersonalTrainingData& row) override;

 Q_SIGNALS:
  void changed();

 private:
  bool isEven_ = false;
  bool isChosen_ = false;
};
