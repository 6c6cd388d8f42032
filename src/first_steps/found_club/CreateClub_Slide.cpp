/*
 * Leads the user through hello, country, name and kit, and gathers his choices in club_ until
 * ConfirmSelection hands a copy to the confirming modal. OnShow loads a suggestion, ShowData fills
 * the slide from it or from a draft, and ShowStep then brings up each step. Names travel from the
 * input fields through their handlers into club_, while the kit comes from the selector. Leaving
 * the slide stores a draft, which is taken up again as long as the user's own club is still the
 * same.
 */
#include "first_steps/found_club/CreateClub_Slide.h"

#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "app/AppManager.h"
#include "app/ClubChange.h"
#include "app/LoginManager.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Colors.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Names.h"
#include "core/util/Replies.h"
#include "first_steps/found_club/ClubCreateConfirmSelection_ModalContent.h"
#include "first_steps/found_club/ClubNames.h"
#include "first_steps/found_club/CountryTiles.h"
#include "first_steps/old_club/OldClub.h"
#include "first_steps/old_club/TeamSelectAlreadyHaveClub_ModalContent.h"
#include "first_steps/welcome/Celebration.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/modals/ClubModals.h"
#include "ui/navigation/PageManager.h"

namespace {

/// How far the user had come when an expired login or a message led him away. He goes on there when he is back.
struct Draft {
  qint64 old = 0;  // the club that he has meanwhile
  int step = 0;
  Zarvo::Club club = {};
  QString suggestedName = {};
  bool hasTouchedName = false;
};
// Written by onDisable and emptied by GoOnWithDraft, so a draft is resumed once and then has to be
// stored anew.
OfUser<std::optional<Draft>> draft;

}  // namespace

/// What the user has agreed to give up for the new club.
static const ClubChange& change() { return PageManager::Instance().GetPageOptions().Get<CreateClubPage>().change; }

/// Whether he has agreed to give up his club. If a message has led him here he hasn't been asked yet.
static bool hasAgreed() { return ownClub().id == change().club; }

/// Leads him back to where he thought of another club.
static void returnToOwnClub() {
  // The page options name the page that he came from and what it was told. Without such a page he
  // goes home.
  const CreateClubPage& page = PageManager::Instance().GetPageOptions().Get<CreateClubPage>();
  if (page.cameFrom == PageState::Page_Empty) return LoginManager::Instance().GoToHome();
  PageManager::Instance().ShowPage(page.cameFrom, page.told, false);
}

void CreateClub_Slide::OnShow() {
  // Somebody without a club sees the landing page first once he has one.
  if (ownClub().id == 0) AppManager::Instance().FirstPageAfterLogin = PageState::Page_Landing_Page;
  bar->existingClub->setActive(false);  // the first step has a button for that
  waiting->LoadOnce<ClubSuggestion>({"public/get-team-create"},
                                    [this](const ClubSuggestion& suggestion) { ShowData(suggestion); });
  // The handler holds this slide, so onDisable has to take it away again.
  PageManager::Instance().interceptBack = [this] { return GoBack(); };
  OldClub::tellIfDeleted();
}

void CreateClub_Slide::onDisable() {
  PageManager::Instance().interceptBack = nullptr;
  // The kit is set last by BeginWith, so without one the suggestion hasn't arrived and there is
  // nothing worth keeping. It also means that a restored draft has a kit, which ShowKit relies on.
  if (club_.kit) *draft = {old_, step_, club_, suggested_, hasTouchedName_};
  if (ownClub().id != 0) takeOwnClub(Zarvo::Club(ownClub()));  // its colours, too
  Slide::onDisable();
}

// The order counts. The handlers must be in place before BeginWith fills the fields, because
// TakeName writes the fields and leaves club_.name to NameClub. The selector must be set up before
// BeginWith takes its kit.
void CreateClub_Slide::ShowData(const ClubSuggestion& suggestion) {
  offered_ = suggestion.countries;
  clubNameInput->onSelected.set(*this, [this] { hasTouchedName_ = true; });
  clubNameInput->onChanged.set(*this, [this](const QString& name) { NameClub(name); });
  clubNameMedium->onChanged.set(*this, [this](const QString& name) { club_.nameMed = name; });
  for (InputField* field : {clubNameInput, clubNameMedium}) field->onSubmit.set(*this, [this] { ShowStep(Kit); });
  kitSelector->SetSelector({});
  // A draft belongs to the club that he had when he left. If he has founded or changed his club
  // since, the ids differ and he begins afresh.
  old_ = ownClub().id;
  *draft && (*draft)->old == old_ ? GoOnWithDraft() : BeginWith(suggestion);
  playerModel->SetPlayer3DCard(ScriptForDefaultZarvoSelectionModel::Player());
  BindSteps();
  Orvane_DeltaDNA::SendTutorialEvent(1, 1, 10);
  ShowStep(step_);
  sounds().teamSelectMusic.Play();
  if (!hasAgreed()) openModal(ChangeClubModal{});
}

// Counting the suggested country as already asked for means that choosing its tile doesn't fetch
// another name.
void CreateClub_Slide::BeginWith(const ClubSuggestion& suggestion) {
  club_.country = refreshCountry_ = suggestion.country;
  TakeName(suggestion, true);
  club_.kit = kitSelector->GetKit();
}

void CreateClub_Slide::GoOnWithDraft() {
  // The draft is moved into a local copy, since setting the fields runs handlers that write to
  // club_. hasTouchedName_ is restored before that, so that NameClub shows the short name's field
  // again.
  const Draft left = *std::exchange(*draft, std::nullopt);
  step_ = left.step;
  suggested_ = left.suggestedName;
  hasTouchedName_ = left.hasTouchedName;
  club_ = left.club;
  clubNameInput->setText(left.club.name);
  clubNameMedium->setText(left.club.nameMed);
}

void CreateClub_Slide::BindSteps() {
  startButton->ButtonClick = [this] {
    ShowStep(Country);
    Orvane_DeltaDNA::SendTutorialEvent(1, 2, 10);
  };
  if (ownClub().id != 0) {
    alreadyHaveTeamButton->SetLabel(text("Clubs/Back to club").replace("[club]", RichText::plain(ownClub().name)));
  }
  alreadyHaveTeamButton->ButtonClick = [] {  // on a new device it is searched for
    ownClub().id == 0 ? openModal(TeamSelectAlreadyHaveClubModal{}) : returnToOwnClub();
  };
  // At the kit the way on is the modal, not a further step. So step_ stays between Hello and Kit,
  // and said_ needs no entry for Confirm.
  nextObject->ButtonClick = [this] { step_ == Kit ? ConfirmSelection() : ShowStep(step_ + 1); };
  backObject->ButtonClick = [this] { GoBack(); };
  randomNameButton->ButtonClick = [this] { GetNewClubName(club_.country, true); };
  editKit->ButtonClick = [this] { EditKitNow(); };
  backKit->ButtonClick = [this] { LeaveKit(false); };
  confirmKit->ButtonClick = [this] { LeaveKit(true); };
}

void CreateClub_Slide::ShowStep(int step) {
  // Name is reported as 3 and Kit as 4. Hello is reported by ShowData and Country by the start
  // button, so going back to them isn't reported again.
  if (step == Name || step == Kit) Orvane_DeltaDNA::SendTutorialEvent(1, step + 1, 10);
  step_ = step;
  Q_EMIT stepChanged();
  if (step == Country) ShowCountries();
  // At the kit the interface takes the colours of the shirt, at the other steps the neutral ones.
  step == Kit ? ShowKit() : Look::wear(Look::raised(), Look::rim());
  Speak();
}

/// False at the first step, which only leads out of the game, or back to the user's club.
bool CreateClub_Slide::GoBack() {
  // What lies over the steps is asked first: during the celebration going back does nothing, and
  // in the kit editor it drops the changes. After that the step itself decides.
  if (celebration->isActive()) return true;  // the club is founded
  if (mainKitObject->isActive()) return LeaveKit(false), true;
  if (step_ == Hello && ownClub().id != 0) return returnToOwnClub(), true;
  if (step_ == Hello) return false;
  ShowStep(step_ - 1);
  return true;
}

/// When a step is shown again, its words appear at once instead of letter by letter.
void CreateClub_Slide::Speak() {
  const bool isNext = step_ == Hello && ownClub().id != 0;  // they have met before
  // The terms count from 1: Hello says intro_text1, Kit says intro_text4.
  const QString term = isNext ? "Staff/intro_next_club" : "Staff/intro_text" + QString::number(step_ + 1);
  const QString words = text(term).replace("[gametitle]", Config::GAME_NAME);
  // exchange marks the step as said and tells whether it was so before.
  if (std::exchange(said_[std::size_t(step_)], true)) return textRevealer_.Show(*bubbleText, words);
  textRevealer_.Setup(*bubbleText, words);
}

// --- Country and name ---

void CreateClub_Slide::ShowCountries() {
  std::ranges::sort(offered_, LocalizeHelper::IsBefore, LocalizeHelper::CountryName);
  std::vector<CountryChoice> choices;
  // The mark follows club_.country. That is why a choice calls GetNewClubName first, which sets
  // it, and then builds the tiles again.
  for (const QString& country : offered_) choices.push_back({country, country == club_.country});
  countries->AddKind<CountryTiles>();
  const auto choose = [this](const CountryChoice& choice) {
    GetNewClubName(choice.code, false);
    ShowCountries();
  };
  showTiles<CountryTiles>(*countries, choices, choose, true);
}

void CreateClub_Slide::GetNewClubName(const QString& country, bool force) {
  // Set before the early return, so the choice counts even when no new name is asked for.
  club_.country = country;
  if (!force && country == refreshCountry_) return;
  refreshCountry_ = country;
  // Replacing the owner drops the question before it, so a late reply for another country can't
  // overwrite this one.
  question_ = std::make_unique<Owner>();
  // Remembers which name the reply may replace. After a choice of country that is the last
  // suggestion: if "Larkhaven Rovers" was suggested and he wrote "Foxes", "Foxes" stays. The
  // random button may replace "Foxes" too, unless he edits it before the reply comes.
  const auto onReply = [this, replaced = force ? club_.name : suggested_](const Json& reply) {
    const auto suggestion = dataIn<ClubSuggestion>(reply);
    if (suggestion) TakeName(*suggestion, club_.name == replaced);  // a name that the user wrote stays
  };
  // The country is noted as asked for before the reply. A failure clears it, so choosing the same
  // country asks again.
  APICallManager::Instance().Ask({"public/get-random-club-name", {{"country", country.toLower()}}},
                                 {*question_, onReply},
                                 {*question_, [this](const QString&) { refreshCountry_.clear(); }});
}

void CreateClub_Slide::TakeName(const ClubSuggestion& suggestion, bool isNameWanted) {
  if (!isNameWanted) return;
  // The city is taken together with the name or not at all. ConfirmSelection later checks whether
  // it still suits the name.
  if (!suggestion.city.isEmpty()) club_.city = suggestion.city;
  if (suggestion.clubName.isEmpty()) return;
  suggested_ = suggestion.clubName;
  clubNameInput->setText(suggested_);
  // Written even if the user had a short name of his own, so that it follows the long one again.
  clubNameMedium->setText(ClubNames::medium(suggested_));
}

/// The short name follows the long one until the user writes one of his own.
void CreateClub_Slide::NameClub(const QString& name) {
  // Must be worked out before club_.name changes. With "Harbour" for both, typing "Harbour A"
  // makes the short name "Harbour A" as well. Had he written "HFC", it would differ from the
  // shortened old name and stay.
  const bool isFollowing = club_.nameMed == ClubNames::medium(club_.name);
  club_.name = name;
  if (hasTouchedName_) clubNameMedium->setActive(true);
  if (isFollowing) clubNameMedium->setText(ClubNames::medium(name));
}

// --- Kit ---

void CreateClub_Slide::ShowKit() {
  // The kit must be set by now. BeginWith or the draft has seen to that before the first step is
  // shown.
  const Zarvo::ClubKit& kit = *club_.kit;
  Look::wear(UtilityFunctions::HexToColor(kit.shirt_color_1), UtilityFunctions::HexToColor(kit.shirt_color_2));
  playerModel->SetShirtOnActivePlayer(kit);
  playerModel->PlayerAnimPose("FP_presentation_01");
}

void CreateClub_Slide::EditKitNow() {
  Orvane_DeltaDNA::SendTutorialEvent(1, 5, 10);
  // The editor starts from the club's kit, but club_ doesn't change until LeaveKit(true) takes the
  // result.
  kitSelector->SetOutfit(*club_.kit);
  kitSelector->PlayStretchingAnimation();
  mainKitObject->setActive(true);
}

void CreateClub_Slide::LeaveKit(bool keepsIt) {
  if (keepsIt) club_.kit = kitSelector->GetKit();
  mainKitObject->setActive(false);
  // Dresses the player again in club_.kit, whether that is the new kit or the one from before.
  ShowKit();
}

// --- The club ---

void CreateClub_Slide::ConfirmSelection() {
  Orvane_DeltaDNA::SendTutorialEvent(1, 5, 20);
  // Works on a copy, so club_ keeps what the user entered if he closes the modal and goes on
  // editing.
  Zarvo::Club club = club_;
  const bool isSuggested = club.name == suggested_;
  // With the city Larkhaven, "larkhaven Foxes" keeps it, while "Harbour Foxes" loses it. The
  // comparison comes before the first letter is raised, which could make a suggested name look
  // like his own.
  if (!isSuggested && !club.name.contains(club.city, Qt::CaseInsensitive)) club.city.clear();  // it came with that name
  club.name = UtilityFunctions::FirstCharToUpper(clubNameInput->name());
  // The short name is sent along if its field has appeared, which takes a change after he touched
  // the long one.
  club.nameMedSet = clubNameMedium->isActive();
  club.nameMed = club.nameMedSet ? UtilityFunctions::FirstCharToUpper(clubNameMedium->name()) : QString();
  club.managerCountry = club.country;
  if (!hasAgreed()) {
    const auto goOn = [this] {
      // Asked again once the modal is closed: if he agreed, everything is put together anew with
      // the change that is now in the page options. If he declined, it ends here instead of asking
      // in a loop.
      if (hasAgreed()) ConfirmSelection();
    };
    return openModal(ChangeClubModal{}, {*this, goOn});
  }
  openModal(
      ClubCreateConfirmSelectionModal{
          .club = club,
          .change = change(),
          .onFounded = {*this, [this](const Zarvo::Club& founded) { Celebration::StartIn(*celebration, founded); }},
          .onLeft = {*this, returnToOwnClub}},
      {*this, [] { Orvane_DeltaDNA::SendTutorialEvent(1, Kit + 1, 10); }});  // closed without founding a club
}
