#pragma once

#include "club/kit/KitSelection_Slide.h"
#include "platform/items/Picture.h"
#include "presentation3d/items/PlayerModel.h"
#include "records/Club.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

struct ClubSettings {
  static constexpr auto call = "user/get-settings";

  Zarvo::Club club;
  QStringList countries;            // where it may move
  std::optional<int> countryPrice;  // none where it may not
};

void read(const Json& json, ClubSettings& settings);

/// The manager with his picture, name and country; the club with its names, its country and its kits. All of them can
/// be changed here.
class ClubSettings_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubSettings_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(MainButton, buttonUpload)
  WIDGET(Label, labelManagerNameActual)
  WIDGET(MainButton, buttonEditName)
  WIDGET(Label, nationality)
  WIDGET(MainButton, buttonEditNationality)
  WIDGET(Label, labelClubID)
  WIDGET(Label, clubNameEntry)
  WIDGET(Label, clubCityEntry)  // the club's short name
  WIDGET(MainButton, clubNameEdit)
  WIDGET(Label, clubCity)
  WIDGET(MainButton, clubCityEdit)
  WIDGET(Label, clubCountry)
  WIDGET(Label, countryPrice)
  WIDGET(MainButton, clubCountryEdit)
  WIDGET(MainButton, clubChange)  // for another one
  WIDGET(PlayerModel, primaryKit)
  WIDGET(PlayerModel, secondaryKit)
  WIDGET(ButtonClickBehaviour, primaryKitTap)
  WIDGET(ButtonClickBehaviour, secondaryKitTap)
  WIDGET(MainButton, editHomeKit)
  WIDGET(MainButton, editAwayKit)

 public:
  ClubSettings_Slide() { onlyRunOnShowOnce = false; }
  QString GetSlideName() const override;

 protected:
  void componentComplete() override;
  void onEnable() override;
  void OnShow() override;

 private:
  void ShowManager();
  void ShowClub();

  ClubSettings settings_;
};
