/*
 * Shows one camp in one of three states: closed without a button, free, or with a price. Show can
 * be called again, as it sets everything anew.
 */
#include "training/camps/TrainingCamp.h"

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"

void TrainingCamp::Show(const CampsReply::Camp& camp, const std::function<void()>& onStart) {
  isOpen_ = camp.isOpen;
  isFree_ = camp.isOpen && camp.price == 0;
  balls_ = QList<int>(camp.balls.begin(), camp.balls.end());
  bonusBalls_ = QList<int>(camp.bonusBalls.begin(), camp.bonusBalls.end());
  // A price cut goes before a boost; a cut of 10 is passed on as -10.
  offer_ = camp.priceOff > 0 ? UtilityFunctions::PerCent(-camp.priceOff)
           : camp.boost > 0  ? UtilityFunctions::PerCent(UtilityFunctions::WithSign(camp.boost))
                             : QString();
  buttonTrain->setActive(isOpen_ && !isFree_);
  buttonTrain->SetLabelZarvo(camp.reducedPrice());
  buttonTrainFree->setActive(isFree_);
  for (MainButton* button : {buttonTrain, buttonTrainFree}) button->ButtonClick = onStart;
  // Read after setActive above, so closed and free camps show no old price.
  const bool isReduced = buttonTrain->isActive() && camp.priceOff > 0;
  oldPrice->setActive(isReduced);
  oldPrice->setText(SpriteHelper::CREDIT_PRICE + QString::number(camp.price));
  inactive->setActive(!isOpen_);
  Q_EMIT changed();
}
