/*
 * Shows the manager and his club on one slide and opens the windows in which their details are
 * changed. componentComplete ties the buttons to those windows. OnShow loads ClubSettings, keeps
 * the reply in settings_ and lets takeOver copy it into DataManager. Then ShowManager draws from
 * DataManager but ShowClub from settings_, so the two halves have different sources. After a
 * change the windows call showAnew, which raises PageDataUpdated and draws nothing itself.
 */
#include "club/identity/ClubSettings_Slide.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/InlineFlags.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/clubs/LogoHelper.h"

namespace {

// The flag makes the result rich text, so the name goes through RichText::plain first, lest
// characters in it be read as markup.
QString withFlag(const QString& name, const QString& country) {
  return RichText::plain(name) + InlineFlags::getFlag(country);
}

// Gives a handler and opens nothing yet; the type is copied into it because it runs at a later
// tap.
std::function<void()> toKit(KitSelection_Slide::KIT_TYPE type) {
  return [type] { PageManager::Instance().ShowPage(PageState::Page_KitSelecion, KitPage{type}); };
}

/// Updates everything that shows the club or its manager, this slide included.
void showAnew() { PageManager::Instance().PageDataUpdated.raise(); }

void wear(PlayerModel& player, const std::optional<Zarvo::ClubKit>& kit) {
  // The player has to be set before the shirt, which goes on whichever player is active.
  player.SetPlayer(ScriptForDefaultZarvoSelectionModel::Player(), "FP_Pose_00");
  player.SetShirtOnActivePlayer(kit);
}

}  // namespace

void read(const Json& json, ClubSettings& settings) {
  const Members member(json);
  // Without a filled club the one in settings stays as it was, and takeOver passes over it if its
  // id is 0.
  if (Json club; member.filled("club", club)) settings.club = Zarvo::Club::ClubFromToken(club);
  std::vector<QString> countries;
  member("countries", countries);
  settings.countries = QStringList(countries.begin(), countries.end());
  member("set_country_price", settings.countryPrice);
}

QString ClubSettings_Slide::GetSlideName() const { return text("Users/Manager"); }

void ClubSettings_Slide::componentComplete() {
  Slide::componentComplete();
  using enum KitSelection_Slide::KIT_TYPE;
  buttonUpload->ButtonClick = [] { LogoHelper::Instance().UploadNewClubLogo(); };
  // When a logo picture has come, only the manager's half is drawn again; the settings are not
  // asked for anew.
  LogoHelper::Instance().OnSpriteGet.add(*this, [this] { ShowManager(); });
  buttonEditName->ButtonClick = [this] { openModal(ChangeNameModal{.onNameChange = {*this, showAnew}}); };
  buttonEditNationality->ButtonClick = [this] {
    openModal(ChangeNationalityModal{.onNationalityChange = {*this, showAnew}});
  };
  // settings_ is read at the tap and not when the handler is made, so the window starts with the
  // names of the latest reply.
  clubNameEdit->ButtonClick = [this] {
    openModal(ClubInfoModal{.info = ClubInfoModal::Name,
                            .first = settings_.club.name,
                            .second = settings_.club.nameMed,
                            .onChanged = {*this, showAnew}});
  };
  clubCityEdit->ButtonClick = [this] {
    openModal(ClubInfoModal{.info = ClubInfoModal::City, .first = settings_.club.city, .onChanged = {*this, showAnew}});
  };
  clubCountryEdit->ButtonClick = [this] {
    // ShowClub switches this button off where no price was given, so a 0 here stands for a free
    // move and not for a forbidden one.
    openModal(SetCountryModal{.countries = settings_.countries,
                              .current = settings_.club.country,
                              .price = settings_.countryPrice.value_or(0),
                              .onChanged = {*this, showAnew}});
  };
  clubChange->ButtonClick = [] { openModal(ChangeClubModal{}); };
  // The button and a tap on the dressed player share one handler and open the same kit page.
  editHomeKit->ButtonClick = primaryKitTap->OnButtonClick = toKit(PRIMARY);
  editAwayKit->ButtonClick = secondaryKitTap->OnButtonClick = toKit(SECONDARY);
}

void ClubSettings_Slide::onEnable() {
  Slide::onEnable();
  using DateAndTimeHelper::NewUserTimeSpan;
  const bool isNew =
      DateAndTimeHelper::IsNewUser(NewUserTimeSpan::NEWER_THAN_HOUR_2, DataManager::Instance().CREATED_DATE);
  // A new user is marked as having been here without hearing the greeting. sayOnce below is given
  // the same event.
  if (isNew) return PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::SETTINGS_VISITED);
  sayOnce(PlayerPrefsEvent::SETTINGS_VISITED, StaffMembers::SECRETARY, text("Staff/Staff_modals/settings_firstvisit"));
}

/// The club and its manager, whom he may have changed on another device.
static void takeOver(const Zarvo::Club& told) {
  DataManager& state = DataManager::Instance();
  // An empty name or country counts as not told and keeps what DataManager has; in the same way a
  // club with id 0 is not taken over.
  if (!told.managerName.isEmpty()) state.User.managerName = told.managerName;
  if (!told.managerCountry.isEmpty()) state.NATIONALITY = told.managerCountry;
  if (told.id != 0) takeOwnClub(told);
}

void ClubSettings_Slide::OnShow() {
  waiting->Load<ClubSettings>([this](const ClubSettings& settings) {
    settings_ = settings;
    // Comes before ShowManager, which reads name and nationality from DataManager and would
    // otherwise draw the old ones.
    takeOver(settings.club);
    ShowManager();
    ShowClub();
  });
}

void ClubSettings_Slide::ShowManager() {
  const DataManager& user = DataManager::Instance();
  profilePicture->SetPicture(user.USERID);
  labelManagerNameActual->setPlainText(user.User.managerName);
  nationality->setText(withFlag(LocalizeHelper::CountryName(user.NATIONALITY), user.NATIONALITY));
}

void ClubSettings_Slide::ShowClub() {
  const Zarvo::Club& club = settings_.club;
  // A club may come without kits; a default set then takes their place, so that both players can
  // be dressed in either case.
  const Zarvo::FullClubKit kits = club.kits.value_or(Zarvo::FullClubKit());
  labelClubID->setText(LocalizeHelper::Labelled(text("Users/Club ID"), QString::number(club.id)));
  clubNameEntry->setText(withFlag(club.name, club.country));
  clubCityEntry->setPlainText(LocalizeHelper::Labelled(text("Clubs/Short name"), club.nameMed));
  clubCity->setPlainText(club.city.isEmpty() ? "-" : club.city);
  // Without a price the button goes and no figure is shown. A price of 0 leaves the button but no
  // figure, and a price of 50 gives CREDIT_PRICE followed by 50.
  clubCountryEdit->setActive(settings_.countryPrice.has_value());
  clubCountry->setText(withFlag(LocalizeHelper::CountryName(club.country), club.country));
  const int price = settings_.countryPrice.value_or(0);
  countryPrice->setText(price > 0 ? SpriteHelper::CREDIT_PRICE + QString::number(price) : QString());
  wear(*primaryKit, kits.primary);
  wear(*secondaryKit, kits.secondary);
}
