#pragma once

#include "platform/Callback.h"
#include "platform/items/InputField.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/widgets/controls/MainButton.h"

/// The last question before a club is one's own: its shirt, and the manager's name. When the club has been made, the
/// shirt swells and bursts.
class ConfirmClub : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ConfirmClubBehaviour)
  WIDGET(MainButton, btnCancel)
  WIDGET(MainButton, btnConfirm)
  WIDGET(MainButton, btnRandomName)
  WIDGET(Label, clubName)
  WIDGET(Label, place)
  WIDGET(Picture, countryFlag)
  WIDGET(InputField, playerName)
  WIDGET(SceneItem, tshirtModel)
  WIDGET(PhotoShootRequester, psRequester)
  Q_PROPERTY(QString mistake READ mistake NOTIFY mistakeChanged)             // about the user's own name
  Q_PROPERTY(QString clubMistake MEMBER clubMistake_ NOTIFY mistakeChanged)  // about the club

 public:
  struct Question {
    QString clubName;
    QString country, place;  // the place is a town, or the country's name
    std::optional<Zarvo::ClubKit> kit;
  };

  void Info(const Question& question);

  /// The name is not blank. The screen answers with Refuse or HideTShirt.
  std::function<void(const QString& managerName)> OnConfirm;
  std::function<void()> OnCancel;
  std::function<void()> OnNameAsked;  // for a random one; may be empty

  /// The club was not made. Without words, he has read the reason in a message.
  void Refuse(const QString& why);
  /// The club is being made.
  bool IsBusy() const { return btnConfirm->isBusy(); }
  /// The club was made, but the user's name could not be saved: he may choose another one.
  void RefuseName(const QString& why);
  /// The club was made: the shirt bursts and the modal closes.
  void HideTShirt(Callback<> onBurst);

  QString mistake() const { return mistake_; }

 Q_SIGNALS:
  void mistakeChanged();

 private:
  void RandomName();
  void Confirm();
  void ShowMistakes(const QString& own, const QString& club);
  void SetBusy(bool isBusy);

  QString country_;
  QString mistake_, clubMistake_;
};
