#pragma once

#include "fans/support/FranchiseOffer.h"
#include "first_steps/browser/TeamSelectScrollerController.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"

/// Countries and their great clubs. A tap on one asks whether it is to be his, and says what the change costs.
class FranchiseFan_ModalContent : public SceneItem, public ModalContent<FranchiseFanModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FranchiseFan_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(TeamSelectScrollerController, lists)
  WIDGET(SceneItem, confirm)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubName)
  WIDGET(MainButton, btnCancel)
  WIDGET(MainButton, btnConfirm)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY chosen)

 public:
  void Set(const FranchiseFanModal&) override;

 Q_SIGNALS:
  void chosen();

 private:
  void ShowData(const FranchiseOffer& offer);
  void Choose(const Zarvo::Franchise& franchise);
  void Change();

  Zarvo::Franchise currentFranchise_;
  int price_ = 0;  // credits
  QColor colour_;
};
