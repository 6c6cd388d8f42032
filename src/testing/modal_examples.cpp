/*
 * Keeps a table that pairs a name with a function opening one modal on made-up data, and hands it
 * out as a span. Clubs, players and matches come from a practice World that the helpers build,
 * turn into JSON and, for most of them, read into the records the modals take; simpler rows write
 * their values in place. Nothing is built or opened before a row's show is called. A row can be
 * shown again, since helpers build their data afresh or keep it in statics. Several rows also read
 * shared state such as ownClub and ownKit, so that has to be there before they run.
 */
#include "testing/modal_examples.h"

#include "academy/search/YouthSearch_ModalContent.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/AccountClosing_ModalContent.h"
#include "app/SelectClubModal.h"
#include "club/achievements/AchievementUnlocked_ModalContent.h"
#include "club/countries/SortByCountry_ModalContent.h"
#include "club/kit/ColorPicker_ModalContent.h"
#include "club/search/Report_ModalContent.h"
#include "club/search/SearchClub_ModalContent.h"
#include "community/invite/InviteFriendsModal.h"
#include "competitions/selector/SuperLeagueTable_ModalContent.h"
#include "competitions/tour/WorldTourTierUpgrade_ModalContent.h"
#include "competitions/tour/prizes/SeasonRewards_ModalContent.h"
#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "fans/support/FranchiseFan_ModalContent.h"
#include "first_steps/found_club/ClubCreateConfirmSelection_ModalContent.h"
#include "first_steps/old_club/TeamSelectAlreadyHaveClub_ModalContent.h"
#include "first_steps/team_select/TeamSelectConfirmSelection_ModalContent.h"
#include "home/CancelQuestModal_ModalContent.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/gifts/GiftContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "market/search/TransferSelectValue_ModalContent.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"
#include "platform/Translations.h"
#include "practice_server/calls/Forms.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Squads.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/PracticeWall_ModalContent.h"
#include "services/support/Helpshift_ModalContent.h"
#include "settings/SettingsEmail_ModalContent.h"
#include "settings/SettingsTerms_ModalContent.h"
#include "squad/SquadFilter_ModalContent.h"
#include "stadium/choice/StadiumEditModal.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "tactics/record/TacticsLineupConfetti_ModalContent.h"
#include "tactics/style/TacticsPlayerSelect_ModalContent.h"
#include "training/personal/CustomTraining_ModalContent.h"
#include "ui/chrome/PageAssistant_ModalContent.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/LanguageSelect_ModalContent.h"
#include "ui/modals/LeagueModals.h"
#include "ui/modals/Messages.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/SystemMessages.h"
#include "ui/modals/TooManyPlayersModal.h"
#include "ui/navigation/PageManager.h"

namespace {

/// Two clubs as they play each other.
Json clubsOfAMatch() {
  // The world is built for this call and gone on return. What comes back is a Json of its own,
  // which callers may change, as showFullTime does with the home id. Home and away are numbers of
  // clubs in that world, so it needs at least two.
  World world{{}};
  return Matches::clubsOf(world, {.home = 0, .away = 1, .type = Match::League});
}

// Takes the home side of the same made-up match, so the line-up rows and the match rows show the
// same club's players.
LineUp lineUp() { return LineUp(recordFrom<Zarvo::MatchClubs>(clubsOfAMatch()).home.players); }

/// The user's club has played at home.
void showFullTime(const char* score, bool isLadder = false, const char* trophy = "") {
  Json clubs = clubsOfAMatch();
  // The first club of the practice world has an id of its own. Putting the id of the user's club
  // in its place makes the home side theirs; otherwise two strange clubs would have met.
  clubs["home"]["id"] = ownClub().id;
  // Compares the characters on both sides of the dash, so each side must have exactly one digit.
  // In "0-2" the '0' is below the '2' and the match is lost. "2-2" is not lost, so a draw earns
  // the bonus cash of 150'000 just as "3-1" does.
  const bool isLost = score[0] < score[2];
  // Only the score and the bonus cash follow the arguments; the rest is the same for each result.
  // The total of the experience matches its breakdown, 50 + 35 = 85, and has to be changed
  // together with it.
  const Json earned{{"score", score},
                    {"xp", {{"home", {{"total_xp", 85}, {"breakdown", {{"match_win", 50}, {"match_goals", 35}}}}}}},
                    {"attendance_cash", {{"home", 412'500}}},
                    {"bonus_cash", {{"home", isLost ? 0 : 150'000}}},
                    {"routine", {{"home", 1.5}}},
                    {"personnel_text", {{"home", "win1"}}},
                    {"ladder_pts", 12}};
  // The ladder points are in the record whatever the match was. It is isLadder, passed beside the
  // record, that tells the modal about a ladder match.
  openModal(PostMatchModal{.earned = recordFrom<Zarvo::PostMatch>(earned),
                           .clubs = recordFrom<Zarvo::MatchClubs>(clubs),
                           .isLadder = isLadder,
                           .trophy = trophy});
}

/// A match that waits, so that its tactics can be seen.
void showLiveTactics() {
  // The modal gets bare pointers and stays open after this function returns, so both objects are
  // static. The commentary refers to the match and therefore comes second: statics are destroyed
  // in reverse order, so it goes first and is not left with a dead match.
  static const auto match = std::make_unique<MatchController>();
  static const auto commentary = std::make_unique<MatchCommentary>(*match);
  Json clubs = clubsOfAMatch();
  clubs["home"]["id"] = ownClub().id;
  // The first half has a single entry, "1", with an empty list, so the report has its shape
  // although nothing has happened in the match yet.
  const Json report{{"half1", {{"1", Json::array()}}}};
  const Json told{{"clubs", clubs}, {"settings", Json::object()}, {"report", report}};
  // The match is set before the modal opens, and again at each showing, because the controller is
  // kept from the one before.
  match->SetMatch({{"data", {{"match", told}}}}, 1);
  openModal(LiveTacticsModal{.match = match.get(), .commentary = commentary.get()});
}

// Gives the card of one fixed player, the sixteenth in the squad of the world's last club. The
// rarity is raised in the card alone, so the static world stays as it was built and the next call
// finds the same player.
Json newPlayer() {
  static World world{{}};
  const Club& club = world.clubs().back();
  // Index 15 needs a squad of at least 16 players.
  Json player = playerCard(world, club, club.squad[15]);
  player["rarity"] = 4;
  return player;
}

void showTwoClubs() {
  // Both users join the same world. As a new user finds the same world everywhere, a fresh one for
  // each could give both the same club, and there would be nothing to choose between.
  World world{{}};
  Json clubs;
  // Each name serves twice, as the name of the user and as the key in the JSON, so the result is
  // an object with the members "old" and "new". The record read below depends on these keys.
  for (const char* name : {"old", "new"}) {
    const User& user = world.addUser(name);
    const Json players = playerCards(world, world.clubOf(user));
    // Three cards are enough here, but the squad must have at least three players, as the indices
    // are not checked. The braces around them make a JSON list.
    clubs[name] = {{"user_id", user.profile.id},
                   {"club", ownClubCard(world, user)},
                   {"user_created", user.profile.created},
                   {"credits", user.credits},
                   {"players", {players[0], players[1], players[2]}}};
  }
  openModal(SelectClubModal{recordFrom<Zarvo::DoubleClubs>(clubs), ClubConflictLoginType::Facebook, "Facebook"});
}

// The modal is worked out from the gift itself by GiftModal::of, so a row chooses what is shown
// through its JSON alone. Malformed text is noticed only when the row is shown, where Json::parse
// throws.
void showGift(const char* gift) {
  const LoginGift shown(Zarvo::Gift::GiftFromToken(Json::parse(gift)));
  openModal(GiftModal{.modal = GiftModal::of(shown), .gift = shown});
}

// The status is JSON text that becomes the tournament_status object, with league, cup and cl as
// its keys. A row may leave one out: season_relegation has no cl.
void showSeason(const char* status, int boardComment) {
  // The braces of the rewards matter: the inner ones make the object {"cash": 400000}, the outer
  // ones a list with that object in it. With one pair fewer it would be an object and no longer a
  // list.
  const Json told{{"tournament_status", Json::parse(status)},
                  {"board_comment", boardComment},
                  {"unique_daily_logins", 9},
                  {"rewards", {{{"cash", 400'000}}}}};
  openModal(SeasonEvaluationModal{told});
  Modal::Instance().Hide();
}

// As show is a plain function pointer, a lambda in this table cannot capture anything. A row has
// to build what it needs when it is called, or name a function without parameters, as live_tactics
// and two_clubs do.
constexpr ModalExample examples[]{
    {"staff",
     [] {
       ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, text("Staff/Staff_modals/Welcome to the club"),
                                  text("Misc/Buttons/Thanks"));
     }},
    {"gift_tomorrow", [] { showGift(R"({"type": "DAY_1", "countdown": 18760})"); }},
    {"gift_first_day", [] { showGift(R"({"type": "DAY_1", "countdown": 0})"); }},
    {"gift_third_day", [] { showGift(R"({"type": "DAY_3", "countdown": 0})"); }},
    {"gift_fourth_day", [] { showGift(R"({"type": "DAY_4", "countdown": 18760})"); }},
    {"gift_campaign", [] { showGift(R"({"type": "DAY_11", "days": 5})"); }},
    {"gift_campaign_ready", [] { showGift(R"({"type": "DAY_11", "days": 7, "countdown": 0})"); }},
    {"welcome_back", [] { openModal(WelcomeBackModal{}); }},
    {"season_promotion",
     [] {
       showSeason(
           R"({"league": {"image": 2}, "cup": {"image": 1, "round_number": 8}, "cl": {"image": 1, "text": "dnq"}})", 2);
     }},
    {"season_relegation",
     [] { showSeason(R"({"league": {"image": 1, "text": "13"}, "cup": {"image": 1, "round_number": 2}})", 6); }},
    {"season_champion",
     [] {
       showSeason(R"({"league": {"image": 3, "text": "win"}, "cup": {"image": 2, "round_number": 1},
                      "cl": {"image": 1, "round_number": 6}})",
                  1);
     }},
    {"staff_alone",
     [] { ModalConfig::PopStaffModal(0, text("Staff/Staff_modals/use_credits"), text("Misc/Buttons/Got It")); }},
    {"staff_retry", [] { ModalConfig::PopStaffModalNoButton(StaffMembers::SECRETARY, text("Game/load_txt3")); }},
    {"error", [] { ModalConfig::PopErrorMessage({}); }},
    {"supported_club", [] { openModal(FranchiseFanModal{}); }},
    {"lost_connection", [] { ModalConfig::PopLostConnection(); }},
    {"coming_soon", [] { ModalConfig::PopComingSoon(); }},
    {"beta", [] { ModalConfig::PopBetaMessage("support@harbour.example"); }},
    {"quit", [] { ModalConfig::PopQuitApp(); }},
    {"confirm", [] { ModalConfig::PopConfirmModal("Users/confirm_logout", {}); }},
    {"close_account", [] { openModal(AccountClosingModal{AccountClosingModal::ConfirmType::CLOSE}); }},
    {"language", [] { chooseLanguage(); }},
    {"help",
     [] { openModal(PageAssistantModal{PageAssistant_ModalContent::GetContent(PageState::Page_ManagerHub, {})}); }},
    {"skip_quest", [] { openModal(CancelQuestModal{*PageManager::Instance().findChild<DailyQuest*>()}); }},
    {"squad_view",
     [] {
       // The callbacks are there but do nothing, so the choices in the modal can be tried without
       // changing a squad.
       openModal(SquadFilterModal{0, SortingOption::QUALITY, [](int) {}, [](SortingOption) {}});
     }},
    {"transfer_skill",
     [] {
       QStringList skills;
       // Makes 49 captions, from 5 to 245 in steps of 5, as 250 itself is left out. The 70 chosen
       // below is one of them, the fourteenth; a value between the steps would have no caption.
       for (int skill = 5; skill < 250; skill += 5) skills << QString::number(skill);
       openModal(TransferSelectValueModal{.type = TransferSelectValueModal::VALUE,
                                          .title = text("Players/Transfer/Select minimum skill"),
                                          .captions = skills,
                                          .onlySkill = 70});
     }},
    {"transfer_types",
     [] {
       // The braces make a vector of two types, 3 and 9. Round brackets would make three elements
       // that are all 9.
       openModal(TransferSelectValueModal{.type = TransferSelectValueModal::PLAYER_TYPE,
                                          .title = text("Players/Transfer/selectplayertypes"),
                                          .types = std::vector{3, 9}});
     }},
    {"youth_wishes",
     [] {
       openModal(YouthSearchModal{.wishes = {.playerType = 1, .position = 2}, .priceFactors = {1, 1.1, 1.2}});
     }},
    {"connect_with_friends", [] { openModal(InviteFriendsModal{}); }},
    {"invite_friends",
     [] {
       // The same modal opens in the row before without a token. Here one is set just before
       // opening, to get the view of somebody who is connected.
       DataManager::Instance().FacebookToken = "practice-member";
       openModal(InviteFriendsModal{});
       // DataManager is shared by the whole app, so a token left behind would also be seen by rows
       // shown later, and connect_with_friends would no longer show what it is for. Opening has to
       // come before this line.
       DataManager::Instance().FacebookToken.clear();
     }},
    {"too_many_players", [] { openModal(TooManyPlayersModal{2}); }},
    {"bonus_packs",
     [] {
       // The packs are a JSON list of three objects. Credits and cash come with an amount, the
       // training with a level instead.
       openModal(BonusPacksModal{Json({{{"type", "credits"}, {"amount", 25}},
                                       {{"type", "cash"}, {"amount", 400'000}},
                                       {{"type", "training"}, {"level", 2}}})});
     }},
    {"reward_chests",
     [] {
       openModal(RewardsModal{
           .data = {{"rewards", {{{"type", "cash"}, {"amount", 350'000}}}}}, .chestAmount = 3, .rarity = 5});
     }},
    {"achievement_gift",
     [] {
       // Names the modal for achievements; the other reward rows leave that member at its default.
       openModal(RewardsModal{.modal = RewardsModal::ofAchievement,
                              .data = {{"rewards", {{{"type", "training"}, {"level", 2}}}}},
                              .chestAmount = 3,
                              .rarity = 3});
     }},
    {"reward_player",
     [] {
       // The player's card is made when the row is shown, so the world behind newPlayer is not
       // built before somebody asks for it. The list holds one object with the card under
       // "player".
       openModal(RewardsModal{.data = {{"rewards", {{{"player", newPlayer()}}}}}});
     }},
    {"league_entered", [] { openModal(LeagueUnlockedModal{}); }},
    {"promotion", [] { openModal(LeagueLevelUpModal{.badge = "icons/normalLeague", .level = "4"}); }},
    {"choose_league",
     [] {
       std::vector<SuperLeagueDivision> divisions{{1, "pd", 1}, {1, "sl", 4}, {2, "sl", 32}};
       // Divisions 3 to 7 differ only in their number, so the loop adds these five to the three
       // above, eight in all. Division 1 is there twice, as "pd" and as "sl", so the number alone
       // does not tell them apart.
       for (int division = 3; division <= 7; ++division) divisions.push_back({division, "sl", 128});
       openModal(SuperLeagueTableModal{.divisions = divisions,
                                       .shown = {.type = ShownLeague::Level::silver, .division = 2, .group = 5}});
     }},
    {"match_won", [] { showFullTime("3-1"); }},
    {"cup_won", [] { showFullTime("2-1", false, "trophies/cup"); }},
    {"match_drawn", [] { showFullTime("2-2"); }},
    {"match_lost", [] { showFullTime("0-2"); }},
    {"ladder_match_won", [] { showFullTime("1-0", true); }},
    {"live_tactics", showLiveTactics},
    {"line_up", [] { openModal(TacticsPresetModal{.lineUp = lineUp(), .onApply = {}}); }},
    {"line_up_record", [] { openModal(TacticsLineupConfettiModal{.strength = 1546, .stars = {}}); }},
    {"training_plan",
     [] {
       // Only the custom training is filled in; the rest of the player keeps its defaults.
       Zarvo::Player player;
       player.customTraining = Zarvo::Player::CustomTraining{.specialistSkill = 7, .regime = {{2, 1, 2}}};
       openModal(CustomTrainingModal{.player = player, .onChanged = {}});
     }},
    {"choose_club",
     [] {
       // Sets just the name, the country and the kit, which is the user's own; other fields keep
       // their defaults. The found_club row does the same with a Zarvo::Club, which also gets a
       // city.
       Zarvo::Franchise club;
       club.name = "Harbour Rovers";
       club.country = "dk";
       club.kit = ownKit();
       openModal(TeamSelectConfirmSelectionModal{.franchise = club, .onBurst = {}});
     }},
    {"found_club",
     [] {
       Zarvo::Club club;
       club.name = "Harbour Rovers";
       club.country = "dk";
       club.city = "Harbour";
       club.kit = ownKit();
       openModal(ClubCreateConfirmSelectionModal{.club = club});
     }},
    {"old_club", [] { openModal(TeamSelectAlreadyHaveClubModal{}); }},
    {"two_clubs", showTwoClubs},
    {"kit_colour",
     [] {
       openModal(ColorPickerModal{.type = KIT_PANEL_TYPE::SHIRT, .palletNum = 1, .kit = ownKit(), .onColor = {}});
     }},
    {"change_club", [] { openModal(ChangeClubModal{}); }},
    {"club_city", [] { openModal(ClubInfoModal{.info = ClubInfoModal::City, .first = "Harbour"}); }},
    {"club_name", [] { openModal(ClubInfoModal{.first = "Harbour Rovers", .second = "Rovers"}); }},
    {"stadium_name",
     [] { openModal(ClubInfoModal{.info = ClubInfoModal::Stadium, .first = "Harbour Park", .second = "Harbour"}); }},
    {"club_country",
     [] {
       openModal(
           SetCountryModal{.countries = {"de", "dk", "es", "fr", "it"}, .current = "dk", .price = 50, .onChanged = {}});
     }},
    {"manager_name", [] { openModal(ChangeNameModal{.onNameChange = {}}); }},
    {"nationality", [] { openModal(ChangeNationalityModal{.onNationalityChange = {}}); }},
    {"find_club", [] { openModal(SearchClubModal{}); }},
    {"report", [] { openModal(ReportModal{ownClub()}); }},
    {"ranking_country",
     [] {
       openModal(
           SortByCountryModal{.countries = {"", "de", "dk", "es", "fr", "it"}, .selected = "dk", .onSelection = {}});
     }},
    {"achievement", [] { openModal(AchievementUnlockedModal{.type = "powerhouse", .reachedLevel = 2}); }},
    {"stadium",
     [] { openModal(StadiumEditModal{.appearance = {.color1 = Look::club(), .color2 = Look::clubSecond()}}); }},
    {"email", [] { openModal(SettingsEmailModal{.email = "boss@harbour.example", .onChanged = {}}); }},
    {"terms", [] { openModal(SettingsTermsModal{SettingsTermsModal::Terms}); }},
    {"privacy", [] { openModal(SettingsTermsModal{SettingsTermsModal::Privacy}); }},
    {"support", [] { openModal(SupportModal{"https://support.example"}); }},
    {"rating", [] { openModal(Zarvo::DeltaDNA_Engage::RateAppModal{}); }},
    {"task wall",
     [] {
       openModal(PracticeWallModal{.tasks = {{"a", 2}, {"b", 3}, {"c", 5}}, .onDone = {}});
     }},
    {"line_up_role",
     [] {
       const LineUp eleven = lineUp();
       // The holder is taken from the line-up that is passed along, so the captain is sure to be
       // one of its players. This needs at least one starter.
       const qint64 captain = eleven.starters().front()->id;
       openModal(TacticsPlayerSelectModal{.lineUp = eleven, .role = Role::Captain, .holder = captain, .onChosen = {}});
     }},
    {"tour_level", [] { openModal(WorldTourTierUpgradeModal{WorldTourTier::BEGINNER}); }},
    {"season_rewards",
     [] {
       openModal(SeasonRewardsModal{
           .titleTerm = "Tournaments/Season Score",
           .claimCall = "world-tour/claim-season-reward",
           .rewards = {{.ranking = "world_tour_global", .kind = Reward::Kind::Cash, .amount = 350'000},
                       {.ranking = "world_tour_country", .kind = Reward::Kind::Player, .amount = 4}}});
     }},
    {"tour_tickets",
     [] {
       // With 2 of 10 tickets there is room for 8 more. That is above the daily 3 for cash but
       // below the daily 10 for credits, so the two limits differ in what they allow.
       openModal(WorldTourTicketsModal{{.tickets = 2,
                                        .ticketsMax = 10,
                                        .creditsEach = 5,
                                        .cashEach = 250000,
                                        .globetrotterCredits = 60,
                                        .creditsMaxPerDay = 10,
                                        .cashMaxPerDay = 3}});
     }},
    {"bank", [] { openModal(CashInjectionModal{}); }},
    {"sale", [] { openModal(SalesOffersModal{.type = "training_camp_price", .expiresIn = 20890}); }},
    {"shop", [] { openModal(ShopModal{ShopSection::NONE}); }},  // first of all there is a gift
    {"shop_starter", [] { openModal(ShopModal{ShopSection::FIRST}); }},
    {"shop_credits", [] { openModal(ShopModal{ShopSection::CREDITS}); }},
    {"shop_bundles", [] { openModal(ShopModal{ShopSection::BUNDLES}); }},
    {"shop_loyalty", [] { openModal(ShopModal{ShopSection::LOYALTY}); }},
    {"shop_cash", [] { openModal(ShopModal{ShopSection::CASH}); }},
    {"shop_players", [] { openModal(ShopModal{ShopSection::PLAYERS}); }},
    {"shop_special", [] { openModal(ShopModal{ShopSection::SPECIAL}); }},
};

}  // namespace

// The span points into the constexpr array, which lives as long as the program, so callers may
// keep it and nothing is copied.
std::span<const ModalExample> modalExamples() { return examples; }
