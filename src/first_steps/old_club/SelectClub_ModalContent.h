#pragma once

#include "app/SelectClubModal.h"
#include "first_steps/old_club/ClubSelectionOverview.h"
#include "ui/modals/ModalContent.h"

/// A login is linked with another club than the one played here: the user sees both and keeps one. Nothing changes on
/// this device before the server has confirmed the choice.
class SelectClub_ModalContent : public SceneItem, public ModalContent<SelectClubModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SelectClub_ModalContentBehaviour)
  WIDGET(ClubSelectionOverview, oldClub)  // the one that was found
  WIDGET(ClubSelectionOverview, newClub)  // the one that is played here
  WIDGET(Label, headerLabel)
  WIDGET(Label, warningLabel)

 public:
  void Set(const SelectClubModal& conflict) override;
  void Close() override;
  bool IsMessage() const override { return true; }

 protected:
  void onDisable() override;

 private:
  /// An account as the request names it.
  struct Account {
    QString token;
    qint64 userId = 0;
  };

  void Keep(const Account& kept, const Account& left);
  void SelectPlatformTokenFacebook(const Account& kept);
  void SelectPlatformTokenGoogle(const Account& kept, const Account& left);
  void MoveTo(const QString& token, std::function<void()> onMoved = {});
  void Refuse();
  void SetBusy(bool isBusy);

  ClubConflictLoginType login_ = ClubConflictLoginType::Facebook;
  bool isDecided_ = false;
};
