#pragma once

#include "club/kit/KitSelector.h"
#include "first_steps/StartBar.h"
#include "first_steps/found_club/ClubSuggestion.h"
#include "first_steps/found_club/TextRevealer.h"
#include "platform/items/InputField.h"
#include "platform/scene/Mirror.h"
#include "records/Club.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// An agent leads a new manager to a club of his own: hello, its country, its name, its kit. The club is founded when
/// the manager has entered his own name.
class CreateClub_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(CreateClub_SlideBehaviour)
  Q_PROPERTY(int step READ step NOTIFY stepChanged)
  Q_PROPERTY(bool isMirrored READ isMirrored CONSTANT)
  WIDGET(StartBar, bar)
  WIDGET(Waiting, waiting)
  WIDGET(Label, bubbleText)
  WIDGET(MainButton, startButton)
  WIDGET(MainButton, alreadyHaveTeamButton)
  WIDGET(Scroller, countries)
  WIDGET(InputField, clubNameInput)
  WIDGET(InputField, clubNameMedium)  // appears once the user writes a name of his own
  WIDGET(MainButton, randomNameButton)
  WIDGET(PlayerModel, playerModel)
  WIDGET(MainButton, editKit)
  WIDGET(SceneItem, mainKitObject)  // the kit editor, in place of the steps
  WIDGET(KitSelector, kitSelector)
  WIDGET(MainButton, backKit)
  WIDGET(MainButton, confirmKit)
  WIDGET(MainButton, backObject)
  WIDGET(MainButton, nextObject)
  WIDGET(SceneItem, celebration)

 public:
  enum Step { Hello, Country, Name, Kit, Confirm };

  CreateClub_Slide() { onlyRunOnShowOnce = false; }

  int step() const { return step_; }
  bool isMirrored() const { return Mirror::isOn(); }

 Q_SIGNALS:
  void stepChanged();

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  void ShowData(const ClubSuggestion& suggestion);
  void BeginWith(const ClubSuggestion& suggestion);
  void GoOnWithDraft();
  void BindSteps();
  void ShowStep(int step);
  bool GoBack();
  void Speak();

  void ShowCountries();
  void GetNewClubName(const QString& country, bool force);
  void TakeName(const ClubSuggestion& suggestion, bool isNameWanted);
  void NameClub(const QString& name);

  void ShowKit();
  void EditKitNow();
  void LeaveKit(bool keepsIt);

  void ConfirmSelection();

  qint64 old_ = 0;  // the club that the user has until this one is founded
  int step_ = Hello;
  std::array<bool, Confirm> said_{};
  std::vector<QString> offered_;  // country codes
  QString refreshCountry_;        // for which a name was suggested last
  QString suggested_;             // that name
  bool hasTouchedName_ = false;
  Zarvo::Club club_;  // as far as it has come
  TextRevealer textRevealer_;
  std::unique_ptr<Owner> question_;  // only the last suggestion counts
};
