/*
 * Gives each order of a table the way a player would, by pages and taps, while the server loses,
 * delays or refuses the answer, and compares the money, the messages and the page with what the
 * server has noted. A row describes the order, and a Trouble says what goes wrong. The fixture
 * prepares the world, installs its handler between server and client, and follows the row's steps.
 * The suites below derive from it and choose the rows that suit them. Two last tests hold the
 * tables against the server's endpoints and the known refusals.
 */
#include <QDir>

#include "AtTheHub.h"
#include "OrderOfThePlayer.h"
#include "account/DataManager.h"
#include "account/Negotiation.h"
#include "account/PlayerPrefsHelper.h"
#include "account/StoredOf.h"
#include "app/OutsideServices.h"
#include "core/config/PageState.h"
#include "core/net/Refusals.h"
#include "new_client.h"
#include "practice_server/network/LiveFeed.h"
#include "practice_server/network/Router.h"
#include "practice_server/world/Matches.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "services/offers/OffersManager.h"
#include "testing/Sight.h"
#include "testing/life_commands.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/LoadingSpinner.h"

// Whatever happens to an answer: the player has paid once, has got it once, and reads the truth. The order of a new
// screen stands in the test of that screen.

namespace {

const char* const rival = "page Page_Club club_id 4300000002";
const char* const tour = "page Page_New_World_Tour world_tour_is_started 1";

// Rows without names list call, way, prepare and staysOpen in this order. `worse` holds members
// that replace those in the server's replies, and needn't be a higher price: a smaller boost, sale
// price or win is worse, too. `staysOpen` leaves out the comparison with the reloaded page, and
// `toldLater` names the text expected at the next start instead of the usual one.
const std::vector<OrderOfThePlayer> known{
    {.call = "club/add-booster",
     .way = {"page Page_Club_Own_Staff", "tap buttonLevelUp"},
     .prepare = [](World&, User&, Club& club) { club.experience = Rules::experienceFor(100); },  // several boosters
     .worse = {{"boost", 3}}},
    {.call = "club/buy-cash",
     .way = {"page Page_Club_Finances", "tap Cash injections", "tap buttonZarvoInjection"},
     .prepare = [](World& world, User& user, Club&) { user.bank = {.day = world.day(), .helped = 1}; },
     .worse = {{"cost", 60}}},
    {"club/claim-achievement",
     {"page Page_Achievements", "live 4", "back", "tap claimButton"},
     [](World&, User&, Club& club) { club.deeds["play_ball"] = 10; }},
    {"club/claim-gifts",
     {"page Page_ManagerHub", "tap claimButton"},
     [](World&, User& user, Club&) {
       // The client has already signed in when this runs, so the return is entered on both sides:
       // in the server's user and in the client's own flag.
       user.visits.isBack = true;
       LoginManager::Instance().hasReturnReward = true;
     }},
    {"club/claim-quest", {"page Page_ManagerHub", "tap claimBtn"}},
    {.call = "club/claim-season-evaluation",
     .way = {"page Page_ManagerHub"},
     .prepare =
         [](World&, User&, Club& club) {
           // The way of this row has no tap: opening the hub is enough for the client to claim by
           // itself.
           club.evaluation = {{"tournament_status", {{"league", {{"text", "7"}}}}},
                              {"rewards", {{{"type", "cash"}, {"amount", 70000}}}}};
         },
     .toldLater = "Game/Orders/Season unheard"},
    {"club/delete-quest", {"page Page_ManagerHub", "tap closeBtn", "tap confirmButton"}},
    {"club/report-club", {rival, "tap Report", "tap inputField", "type He is rude.", "tap report"}},
    {.call = "club/reset-boosters",
     .way = {"page Page_Club_Own_Staff", "tap resetStaffButton", "tap confirmButton"},
     .prepare =
         [](World&, User&, Club& club) {
           club.experience = Rules::experienceFor(1000);
           club.staff.fill(7);  // no booster is left
         },
     .worse = {{"reset_cost", 2500}}},
    {"club/set-city",
     {"page Page_Settings", "tap clubCityEdit", "tap inputField", "erase", "type Lantern", "tap buttonConfirm"}},
    {.call = "club/set-country",
     .way = {"page Page_Settings", "tap clubCountryEdit", "tap Denmark", "tap confirmZarvo"},
     .worse = {{"set_country_price", 60}}},
    {.call = "club/set-franchise",
     .way = {"page Page_Fan_Menu", "tap changeFranchise", "tap Kelgate Borough", "tap btnConfirm"},
     .worse = {{"set_franchise_price", 60}}},
    {"club/set-kit", {"page Page_KitSelecion", "tap confirm"}},
    {"club/set-name",
     {"page Page_Settings", "tap clubNameEdit", "tap inputField", "erase", "type Lantern Rovers", "tap buttonConfirm"}},
    {"club/set-stadium-appearance", {"page Page_Club_Stadium", "tap buttonEdit", "tap buttonConfirm"}},
    {"club/set-stadium-name", {"page Page_Club_Stadium", "tap buttonEdit", "tap buttonConfirm"}},
    {.call = "club/sign-sponsor",
     .way = {"page Page_Club_Finances", "tap Sponsors", "live 4", "tap buttonSignContract"},
     .prepare =
         [](World&, User&, Club& club) {
           // The club has no sponsor yet on the server, and the client keeps a negotiation that
           // waits to be signed.
           club.sponsor = {};
           Negotiation::Keep(12, false);
         },
     .worse = {{"total_cash", 1000}}},
    {.call = "club/skip-facility-upgrade-time",
     .way = {"page Page_Club_Stadium", "live 3", "tap Seats", "tap buttonUpgrade", "live 1", "tap Confirm", "live 2",
             "tap buttonSkip"},
     .worse = {{"instant_upgrade_cost", 90}}},
    {.call = "club/upgrade-facility",
     .way = {"page Page_Club_Stadium", "live 3", "tap Seats", "tap buttonUpgrade", "live 1", "tap Confirm"},
     .staysOpen = true,
     .worse = {{"upgrade_cost", 540'000}}},
    {"delta-dna/claim-engagement",
     {"page Page_Offers", "tap Watch"},
     [](World&, User& user, Club&) {
       user.shop.videos["video-0"] = false;
       // The id has to be the same as the one entered in the server's videos above, for the claim
       // refers to it.
       OffersManager::Instance().TransactionId = "video-0";
       OffersManager::Instance().SetVideoOfferable(true);
     },
     true},
    {"match/create-friendly", {rival, "tap Challenge"}},
    {"match/set-match-prepped",
     {"page Page_Next_Match", "tap buttonSelectionCup", "tap mainActionButton", "tap proceedToMatch"},
     [](World& world, User& user, Club&) {
       const Match* cup = Matches::nextOf(world, user.club(), Match::Cup);
       // The match found above is const, so it is looked up again by its id to get one that can be
       // changed.
       std::ranges::find(world.matches(), cup->id, &Match::id)->stage = 1;
     }},
    {"personnel/hire-personnel",
     {"page Page_Club_Own_Staff", "tap hireButton"},
     [](World& world, User&, Club& club) { club.nextStaff = world.round(); },
     true},
    {.call = "player/buy-player",
     .way = {"page Page_Transfer", "tap Search", "at 440 300", "live 3", "tap Buy", "live 1", "tap Confirm"},
     .worse = {{"price", 9'000'000}, {"initial_price", 9'100'000}}},
    {"player/claim-youth-goodwill",
     {"page Page_Youth", "tap goodwillClaimButton"},
     [](World&, User& user, Club&) {
       // Creates the searches with their default values; the way needs them on the page.
       user.youth.searches.emplace();
       user.youth.goodwill = 1000;
     }},
    {.call = "player/pull-youth2",
     .way = {"page Page_Youth", "tap 15", "tap buttonPullPaid"},
     .prepare = [](World&, User& user, Club&) { user.youth.searches.emplace(); },
     .staysOpen = true,
     .worse = {{"cost", 90}},
     .toldLater = "Players/Youth/Coach after leaving"},
    {.call = "player/sell-player",
     .way = {"page Page_Squad", "at 940 330", "live 3", "tap buttonSlideRight", "tap Sell", "live 1", "tap Confirm"},
     .worse = {{"sell_price", 10}},
     .toldLater = "Game/Orders/Sold"},
    {.call = "shop/claim-timed-offer",
     .way = {"tap buttonZarvo", "at 932 124", "at 720 382", "tap buttonConfirmAccept"},
     .worse = {{"cost", 90}}},
    {.call = "shop/validate-payment",
     .way = {"tap buttonZarvo", "tap Credits", "tap €"},
     .worse = {{"amount", 1}},
     .toldLater = "Game/Orders/Done"},
    {.call = "training/extra-train-player",
     .way = {"page Page_Training_Personal", "tap buttonUpgrade"},
     .staysOpen = true,
     .worse = {{"extra_training_cost", 60}}},
    {"training/set-player-custom-training",
     {"page Page_Club_Own_Staff", "page Page_Training_Personal", "tap buttonFocus", "tap updateButton"},
     [](World&, User&, Club& club) { club.staff[AssistantManager] = 7; }},
    {.call = "training/use-training-camp",
     .way = {"page Page_Training_Camp", "tap buttonTrain"},
     .worse = {{"camp_cost", {0, 50, 90, 200}}}},
    {"tournament/claim-fan-league-reward",
     {"page Page_Fan_League", "tap personalClaimButton"},
     [](World&, User& user, Club&) { user.fanChests.insert("personal"); }},
    {"tournament/claim-ladder-reward",
     {"page Page_Ladder_Match", "tap claimBtn"},
     [](World&, User&, Club& club) {
       club.prizes = {{{"type", "ladder_country"}, {"reward", {{"type", "credits"}, {"values", 9}, {"amount", 9}}}}};
     },
     true},
    {"tournament/claim-world-tour-reward",
     {"page Page_World_Tour", "tap claimButton"},
     [](World&, User&, Club& club) {  // a second claim would open the grand prize
       club.earlierTour.country.matches = {{.rival = 4300000002, .match = 1, .result = "2-0", .points = 12}};
       // The same 12 points stand in the match, in the country and at the first place of the
       // tour's list, so that the three agree.
       club.earlierTour.country.points = 12;
       club.earlierTour.points = {12, 4, 9, 7};
     }},
    {.call = "tournament/create-ladder-match",
     .way = {"page Page_Ladder_Match", "tap Challenge"},
     .worse = {{"win", 1}},
     .toldLater = "Game/Orders/Match"},
    {.call = "tournament/create-world-tour-match",
     .way = {"page Page_World_Tour", "tap startButton", "live 4", "tap buttonKickOff"},
     .toldLater = "Game/Orders/Match"},
    {"tutorial/claim-gift2",
     {"page Page_ManagerHub", "tap claimButton"},
     [](World& world, User& user, Club&) {
       user.profile.hasPlayedFirstMatch = true;
       user.loginGift = {.ready = world.round()};
     }},
    {"user/add-friend", {rival, "tap Add friend"}},
    {"user/block-user", {rival, "tap Block", "tap confirmButton"}},
    {"user/claim-friend-gifts",
     {"page Page_Friends_Center", "tap Gifts", "tap claimButton"},
     [](World&, User& user, Club&) {
       // Set in the client only. It outlives the test in a singleton, so TearDown clears it, and a
       // later suite searches the stored orders for this very text.
       DataManager::Instance().FacebookToken = "practice-member";
       user.friendGifts.received = 3;
     }},
    {"user/claim-message", {"page Page_Inbox", "tap Claim"}, nullptr, true},
    {"user/claim-promo", {"page Page_Cross_Promo", "tap inputField", "type ZARVO-2025", "tap claimBtn"}},
    {"user/delete-friend",
     {"page Page_Friends_Center", "tap buttonRemove", "tap buttonConfirm"},
     [](World& world, User& user, Club&) { user.friends.insert(world.clubs()[3].card["user_id"].dump()); }},
    {"user/delete-message",
     {"page Page_Inbox", "tap Next message", "tap buttonDelete", "live 1", "tap Confirm"},
     nullptr,
     true},
    {"user/send-friend-gifts",
     {"page Page_Friends_Center", "tap Gifts", "tap selectMaximum", "tap sendGift"},
     [](World& world, User& user, Club&) {
       DataManager::Instance().FacebookToken = "practice-member";
       user.friends.insert(world.clubs()[3].card["user_id"].dump());
     }},
    {"user/send-message",
     {rival, "tap Send message", "tap Write here", "type Good match!", "tap buttonSendMessage"},
     nullptr,
     true},
    {"user/set-manager-name",
     {"page Page_Settings", "tap buttonEditName", "tap inputField", "erase", "type Ada", "tap buttonConfirm"}},
    {"user/set-user-country", {"page Page_Settings", "tap buttonEditNationality", "at 300 301"}},
    {"user/set-user-email",
     {"page Page_Settings", "tap Account", "tap Change", "tap inputField", "type ada@example.com",
      "tap buttonConfirm"}},
    {"user/unblock-user", {rival, "tap Block", "tap confirmButton", "tap Unblock"}},
    {.call = "world-tour/buy-globetrotter",
     .way = {tour, "tap ticketsBtn", "tap ticketRightButton", "live 1", "tap ticketRightButton"},
     .worse = {{"globetrotter_cost", 900}}},
    {.call = "world-tour/buy-tickets",
     .way = {tour, "tap ticketsBtn", "tap ticketCenterButton"},
     .prepare = [](World&, User&, Club& club) { club.tour.tickets = 0; },
     .worse = {{"ticket_cost_credits", 15}}},
    {"world-tour/claim-lifetime-reward",
     {tour, "tap buttonClaimLifetimeReward"},
     [](World&, User&, Club& club) { club.tour.points = 30; }},
    {"world-tour/claim-season-reward",
     {tour, "tap seasonScoreBtn", "tap claimBtn"},
     [](World&, User&, Club& club) {
       const Json reward{{"type", "cash"}, {"values", 1000}, {"amount", 1000}};
       // Two prizes wait at once, one for the country and one for the world, so the row also
       // covers a claim that pays both.
       club.prizes = {{{"type", "world_tour_country"}, {"reward", reward}},
                      {{"type", "world_tour_global"}, {"reward", reward}}};
     },
     true},
    {.call = "world-tour/create-match", .way = {tour, "tap buttonKickOff"}, .toldLater = "Game/Orders/Match"},
    {"world-tour/end-tour",
     {tour},
     [](World&, User&, Club& club) {
       club.tour.number = 1;
       club.tour.country = "dk";
       // Five lost matches use up the tour, and the visit to its page then ends it without a tap.
       club.tour.matches.assign(5, {.rival = 4300000002, .match = 1, .result = "0-1"});
     },
     true},
};

std::vector<OrderOfThePlayer> orders() {
  // Joined at each call rather than once, because the rows of NewOrder come from other tests.
  // GoogleTest evaluates the parameters of a suite only in InitGoogleTest, when static objects
  // such as these tables exist. Each call returns its own copy, so iterators of two calls don't
  // belong together.
  std::vector<OrderOfThePlayer> all = known;
  all.insert(all.end(), NewOrder::all().begin(), NewOrder::all().end());
  return all;
}

/// Replaces the members wherever they stand in the reply.
void tell(const Json& news, Json& reply) {
  for (auto& [name, value] : reply.items()) {
    // A member that the news names is replaced whole and not searched further. With the news
    // {"cost": 60}, the reply {"data": {"offer": {"cost": 50}}} is entered through data and offer,
    // and only the 50 becomes 60.
    if (value.is_structured() && !news.contains(name)) tell(news, value);
    // For an array, items() gives the index as the name, so only members of objects are compared
    // with the news.
    if (reply.is_object() && news.contains(name)) value = news[name];
  }
}

/// What else a client tells the server.
const struct {
  // For the reader only: the test that uses this table looks at the calls.
  const char* why;
  std::vector<QString> calls;
} noOrders[]{
    {"it only asks", {"club/getStadium2", "club/search", "match/play-match-live", "user/session-info"}},
    {"nobody waits for it, and a second time does no harm",
     {"delta-dna/request-engagement", "delta-dna/send-event", "public/log-app-start", "public/log-error",
      "public/send-delta-event", "tutorial/start-tutorial-retention", "user/read-message", "user/register-campaign",
      "user/save-rating", "user/set-language", "user/set-profile-image", "user/update-facebook-friends"}},
    {"the line-up is kept on the device until the server has it",
     {"tactics/set-attacking-style", "tactics/set-captain", "tactics/set-corner", "tactics/set-focus-side",
      "tactics/set-freekick", "tactics/set-full-lineup", "tactics/set-mentality", "tactics/set-penalty",
      "tactics/set-players-pos"}},
    {"it decides who plays here, and has journeys of its own",
     {"public/connect", "user/connect-facebook", "user/connect-google", "user/delete-user", "user/reconnect-facebook",
      "user/reconnect-google", "user/select-from-double-users-facebook", "user/select-from-double-users-google"}},
    {"it has journeys of its own: the persistent player, and the live tactics",
     {"user/create-club", "match/run-live-orders"}}};

// The values are indices into `endings` in nameOf, so a new one needs its ending at the same place
// there.
enum class Trouble {
  AnswerIsLost,
  LeavesAndAnswerIsLate,
  ClosesAndAnswerIsLate,
  GetsWorse,
  TapsAgain,
  StopsWaiting,
  IsRefused,
  IsUnsent,
  IsAwayMeanwhile,
  ClosesTheGame
};

// The common ground of the suites below: the parameter names the order and the trouble, and
// disturb() acts on the answers accordingly. The first successful order is noted in paid_, which
// the tests then compare with the server's money and with what the client shows.
class AllOrders : public HubTest, public testing::WithParamInterface<std::tuple<OrderOfThePlayer, Trouble>> {
 protected:
  using Money = std::pair<qint64, qint64>;
  // An order after which fewer credits are left has cost credits; the first test uses this to
  // demand `worse` in its row.
  static constexpr qint64 creditsAtFirst = 5000;

  void SetUp() override {
    OutsideServices::Instance();
    HubTest::SetUp();
    for (const auto event : {PlayerPrefsEvent::SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED,
                             PlayerPrefsEvent::SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT}) {
      PlayerPrefsHelper::MarkAsComplete(event);
    }
    TutorialProgress::MarkALLEventsAsCompleted();
    server.change([this](World& world) {
      User& user = *world.user(DataManager::ApiToken());
      Club& club = world.clubOf(user);
      user.credits = creditsAtFirst;
      club.cash = 90'000'000;
      // Runs after the credits and the cash were set, so a row can replace them.
      if (order().prepare) order().prepare(world, user, club);
    });
    // Installed last, so that the sign-in and the preparation run undisturbed.
    server.rework([this](const Request& request, const Answer& answer) { return disturb(request, answer); });
  }
  void TearDown() override {
    // The handler refers to this fixture, so it has to go before the fixture does.
    server.rework({});
    DataManager::Instance().FacebookToken.clear();
    takeLog();  // tells of the answers that were lost
  }

  const OrderOfThePlayer& order() const { return std::get<0>(GetParam()); }
  Trouble trouble() const { return std::get<1>(GetParam()); }
  std::size_t sent() const { return server.requests(order().call).size(); }

  /// Runs on the server's thread, after the request was carried out.
  Answer disturb(const Request& request, Answer answer) {
    if (isLineDead_) answer.isCut = true;
    // A cut answer doesn't reach the client, so there is nothing to change in it, nor to note from
    // it.
    if (answer.isCut) return answer;
    // Only replies to questions get worse. The last part of the path decides: "user/get-settings"
    // counts, an order such as "club/buy-cash" doesn't.
    if (isWorse_ && request.path.section('/', -1).startsWith("get-")) {
      Json reply = Json::parse(answer.body.begin(), answer.body.end());
      tell(order().worse, reply);
      answer.body = QByteArray::fromStdString(reply.dump());
    }
    // Once paid_ is set, later requests pass untouched. A repeated order is thus carried out in
    // full and shows in the money: if the first of 50 credits left 4950, a second leaves 4900,
    // which no longer equals paid_.
    if (!request.path.endsWith(QString("/") + order().call) || paid_) return answer;
    // Stands before the noting, so a refused order leaves paid_ empty.
    if (isRefused_) return {.body = R"({"error": "user_blocked"})"};
    const Json reply = Json::parse(answer.body.begin(), answer.body.end());
    // Without a user in the reply, or with an error, nothing was paid, and the handler goes on
    // waiting for an order that succeeds.
    if (reply.contains("error") || !reply.contains("user")) return answer;
    paid_ = Money(reply["user"]["credits"], reply["user"]["cash"]);
    // A reply with rewards or a purchase obliges the client to show them, which the first test
    // checks.
    brings_ = reply["data"].contains("rewards") || reply["data"].contains("purchase");
    answer.isCut = trouble() == Trouble::AnswerIsLost || trouble() == Trouble::IsAwayMeanwhile ||
                   trouble() == Trouble::ClosesTheGame;
    // From now on each answer is cut, also those to the client's questions about what has become
    // of the order. It can't learn the outcome before the next start, which revives the line.
    isLineDead_ = trouble() == Trouble::ClosesTheGame;
    // The long delay has to outlast the eleven seconds after which UnawaitedOrders taps the
    // spinner's button. The short one leaves time to hide a modal, to change the page or to tap
    // again before the answer comes.
    if (!answer.isCut) answer.delay = trouble() == Trouble::StopsWaiting ? 13'000 : 300;
    return answer;
  }

  void listenToTheStaff() {
    while (opened<StaffSpeech>()) {
      Modal::Instance().Hide();
      // Lets the hidden modal go and the next one appear, as several speeches may wait in a row.
      live(0.5);
    }
  }
  /// The steps that end with the order: one tap, or one that is confirmed by another.
  std::ptrdiff_t lastSteps() const {
    const auto& way = order().way;
    // "tap buttonUpgrade", "live 1", "tap Confirm" gives 3, because the last but one is "live 1".
    // A way ending in "live 2", "tap buttonSkip" gives 1: the steps before the last tap only lead
    // to its button. The size is checked first, so that short ways aren't read before their
    // beginning.
    return way.size() > 2 && way[way.size() - 2] == std::string("live 1") ? 3 : 1;
  }
  void giveOrder() { follow({order().way.begin(), order().way.end()}); }
  void follow(const std::vector<const char*>& steps) {
    for (const char* step : steps) {
      // Only a last step that is a tap counts as the order here. Ways that end with a page or with
      // "at" are obeyed like the other steps, and tapped_ then keeps its default, the point (0,
      // 0).
      const bool isOrder = step == order().way.back() && QString(step).startsWith("tap ");
      if (isOrder) {
        tapped_ = whereToTap(QString(step).mid(4));
        tap(tapped_);
        frame();
        // A hasty double tap, with one frame between: the tests that expect one request thereby
        // also check that the second tap orders nothing.
        tap(tapped_);
      } else {
        obey(step, *this, QDir());
        // Speeches on the way would cover the next button. Once orders are refused they stay open,
        // because the speech is then what the test wants to read. After the tap of the order
        // itself nothing is hidden either.
        if (!isRefused_) listenToTheStaff();
      }
    }
  }

  Money money() {
    Money now;
    // Read from the server's world and not from the client, so it shows what was really paid;
    // moneyShown() is the counterpart on the screen.
    server.change([&](World& world) {
      const User& user = *world.user(DataManager::ApiToken());
      now = {user.credits, world.clubOf(user).cash};
    });
    return now;
  }
  static Money moneyShown() {
    return {topBar().buttonZarvo->currentlyDisplayed(), topBar().buttonCash->currentlyDisplayed()};
  }
  static bool isRewardShown() { return opened<Rewards_ModalContent>() || opened<BonusPacks_ModalContent>(); }

  /// Without running countdowns.
  static QStringList wordsOnThePage() {
    // Matches "12:34" as well as "1:02:03". Such clocks go on between two readings and would make
    // equal pages look different.
    static const QRegularExpression clock("\\d+(:\\d\\d)+");
    QStringList words;
    for (const Sight::Text& text : Sight::texts()) {
      if (Sight::nameOfLayer(text.layer) == "panelScreen") words += QString(text.words).remove(clock);
    }
    // Sorted, so that two readings are equal if the page has the same words, whatever order they
    // are found in.
    words.sort();
    return words;
  }

  QPointF tapped_;             // for the order
  std::optional<Money> paid_;  // what he had after the first time
  bool brings_ = false;
  // Set by the test while disturb() reads them on the server's thread, hence atomic.
  std::atomic<bool> isWorse_ = false, isRefused_ = false, isLineDead_ = false;
};

TEST_P(AllOrders, ArePaidOnceAndToldAsTheyAre) {
  try {
    giveOrder();
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  // The modal may be hidden, or the page left, only after the request has gone out; before that
  // there would be no order whose answer could come late.
  if (trouble() != Trouble::AnswerIsLost) {
    ASSERT_TRUE(passUntil([this] { return sent() > 0; })) << qPrintable(obey("see", *this, QDir()));
    if (trouble() == Trouble::ClosesAndAnswerIsLate) Modal::Instance().Hide();
    if (trouble() == Trouble::LeavesAndAnswerIsLate) PageManager::Instance().ShowPage(PageState::Page_Achievements);
  }
  ASSERT_TRUE(passUntil([this] { return paid_.has_value(); })) << qPrintable(obey("see", *this, QDir()));
  live(4);
  // After a lost answer the client may send the order again, so the number of requests is left
  // open and the money has to decide.
  if (trouble() != Trouble::AnswerIsLost) EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(money(), *paid_) << "It was paid twice: its ifLost has to find out that it was carried out (Order.h).";
  if (paid_->first < creditsAtFirst) {
    EXPECT_FALSE(order().worse.empty())
        << "It costs credits: its row needs `worse`, so that it is tried with a higher price, too.";
  }
  if (brings_) EXPECT_TRUE(isRewardShown() || opened<StaffSpeech>());
  const QString seen = obey("see", *this, QDir());
  // The server has carried the order out, so none of these three messages would be true, even if
  // its answer was lost.
  for (const char* term : {"Game/Orders/Not arrived", "Game/Error/An Error occured when loading", "Game/Error/Oops"}) {
    EXPECT_FALSE(seen.contains(text(term))) << qPrintable(seen);
  }
  EXPECT_FALSE(PageManager::Instance().IsLoading());
  // Open windows are removed before the counters and the words of the page are read.
  Modal::Instance().Reset();
  settle();
  live(2);
  EXPECT_EQ(moneyShown(), money());
  if (order().staysOpen) return;
  // The words are noted before the reload. A page that went on showing an old price or level after
  // the order would differ from itself when loaded anew.
  const QStringList left = wordsOnThePage();
  PageManager::Instance().ReloadPage();
  settle();
  live(3);
  EXPECT_EQ(left, wordsOnThePage())
      << "The page, opened anew, says something else: it has to load again after the order.";
}

std::string nameOf(const testing::TestParamInfo<AllOrders::ParamType>& row) {
  // In the order of Trouble. "club/set-name" with AnswerIsLost becomes "club_set_name_lost";
  // slashes and hyphens are replaced because GoogleTest doesn't accept them in the names of
  // parameters.
  static constexpr std::array endings{"_lost",      "_late",    "_closed", "_worse", "_again",
                                      "_unawaited", "_refused", "_unsent", "_away",  "_restart"};
  QString name = std::get<0>(row.param).call;
  return name.replace('/', '_').replace('-', '_').toStdString() + endings[std::size_t(std::get<1>(row.param))];
}

INSTANTIATE_TEST_SUITE_P(Table, AllOrders,
                         testing::Combine(testing::ValuesIn(orders()),
                                          testing::Values(Trouble::AnswerIsLost, Trouble::LeavesAndAnswerIsLate)),
                         nameOf);

std::vector<OrderOfThePlayer> agreements() {
  std::vector<OrderOfThePlayer> found;
  // A row with `worse` has terms the player agrees to by his tap, so these are the orders whose
  // terms can change behind his back.
  std::ranges::copy_if(orders(), std::back_inserter(found), [](const auto& order) { return !order.worse.empty(); });
  return found;
}

// A TEST_P belongs to the fixture it names: this class and the ones like it inherit the helpers of
// AllOrders, but not its test.
class WorseOffers : public AllOrders {};

TEST_P(WorseOffers, AreToldBeforeAnythingIsPaidAndTheNextTapCounts) {
  const auto& way = order().way;
  const std::vector<const char*> last(way.end() - lastSteps(), way.end());
  try {
    // Stops before the order, so the page is loaded with the terms as they were. Only afterwards
    // do the replies get worse, and the client has to notice when the order is given.
    follow({way.begin(), way.end() - lastSteps()});
    const Money before = money();
    isWorse_ = true;
    follow(last);
    const auto isTold = [] { return opened<StaffModal_ModalContent>(); };
    // Looks once a second, for at most eight, and goes on as soon as a modal of the staff is open.
    for (int seconds = 0; seconds < 8 && !isTold(); ++seconds) live(1);
    live(1);
    const QString seen = obey("see", *this, QDir());
    EXPECT_TRUE(seen.contains(text("Game/Orders/Changed")))
        << "He pays for less than he has seen: onlyIf has to compare it with what there is now (Order.h).\n"
        << qPrintable(seen);
    // The changed terms have to be found before the order goes out, so neither a request nor a
    // payment is allowed yet.
    EXPECT_EQ(sent(), 0u);
    EXPECT_EQ(money(), before);
    listenToTheStaff();
    settle();
    live(3);
    const bool isThere = Sight::whereToTap(QString(last.front()).mid(4)).has_value();
    // If the button is still there, only the last steps are repeated. Otherwise the window has
    // closed, and the whole way is followed from the start. The replies stay worse, so this time
    // he agrees to the new terms.
    if (!isThere) Modal::Instance().Reset();
    isThere ? follow(last) : giveOrder();
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  EXPECT_TRUE(passUntil([this] { return sent() > 0; })) << qPrintable(obey("see", *this, QDir()));
}

INSTANTIATE_TEST_SUITE_P(Table, WorseOffers,
                         testing::Combine(testing::ValuesIn(agreements()), testing::Values(Trouble::GetsWorse)),
                         nameOf);

class UnawaitedOrders : public AllOrders {};

TEST_P(UnawaitedOrders, AreToldWhereverHeIs) {
  try {
    giveOrder();
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  // Set on the server's side as the order is carried out, while the client still waits for the
  // delayed answer.
  ASSERT_TRUE(passUntil([this] { return paid_.has_value(); })) << qPrintable(obey("see", *this, QDir()));
  LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  // Orders that don't cover the screen while they wait have no button to tap, and go straight on
  // to the next page.
  if (overlay.IsShown()) {
    live(11, 0.5);
    EXPECT_EQ(overlay.abortButton->labelText->text(), text("Game/Orders/Don't wait"));
    tap(*overlay.abortButton);
  }
  ASSERT_FALSE(overlay.IsShown());
  // He is on another page when the answer arrives, and must hear of it there.
  PageManager::Instance().ShowPage(PageState::Page_Achievements);
  const auto isTold = [] { return isRewardShown() || opened<StaffSpeech>(); };
  EXPECT_TRUE(passUntil(isTold)) << qPrintable(obey("see", *this, QDir()));
  live(1);
  const bool isMatch = QString(order().call).endsWith("-match");
  // Has to hold in both directions: the button to the match is there for calls that end in
  // "-match", such as "tournament/create-ladder-match", and absent for the others.
  EXPECT_EQ(Sight::whereToTap(text("Matches/NextMatch/GoToMatch")).has_value(), isMatch);
  EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(money(), *paid_);
}

INSTANTIATE_TEST_SUITE_P(Table, UnawaitedOrders,
                         testing::Combine(testing::ValuesIn(agreements()), testing::Values(Trouble::StopsWaiting)),
                         nameOf);

/// Orders for which fewer credits are the proof that they were carried out.
std::vector<OrderOfThePlayer> provenByCredits() {
  static const QStringList calls{"club/buy-cash", "player/pull-youth2", "shop/claim-timed-offer",
                                 "world-tour/buy-globetrotter", "world-tour/buy-tickets"};
  std::vector<OrderOfThePlayer> found;
  std::ranges::copy_if(orders(), std::back_inserter(found),
                       [](const auto& order) { return calls.contains(order.call); });
  return found;
}

class UnsentOrders : public AllOrders {};

TEST_P(UnsentOrders, AreNotTakenForWhatAnotherDeviceHasPaid) {
  const auto& way = order().way;
  try {
    follow({way.begin(), way.end() - lastSteps()});
    // Comes between the opening of the page and the tap, like a payment made elsewhere. Fewer
    // credits alone would look as if his own order had worked, although the cut below keeps it
    // from arriving.
    server.change([](World& world) {
      User& user = *world.user(DataManager::ApiToken());
      user.credits -= 100;
      world.clubOf(user).tour.boughtForCash = 1;
    });
    // Unlike the cut in disturb(), this one loses the request itself, so the order isn't carried
    // out and he has to be told so.
    server.fail(order().call, {.isCut = true});
    follow({way.end() - lastSteps(), way.end()});
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  const auto isTold = [this] { return obey("see", *this, QDir()).contains(text("Game/Orders/Not arrived")); };
  EXPECT_TRUE(passUntil(isTold)) << "The order has not arrived, but its ifLost doesn't find that out (Order.h).\n"
                                 << qPrintable(obey("see", *this, QDir()));
}

INSTANTIATE_TEST_SUITE_P(Table, UnsentOrders,
                         testing::Combine(testing::ValuesIn(provenByCredits()), testing::Values(Trouble::IsUnsent)),
                         nameOf);

class OrdersOfLongAgo : public AllOrders {};

/// He comes back days later: the builders have finished, the camps are open again, the bank counts anew.
TEST_P(OrdersOfLongAgo, AreNotCalledUnsent) {
  try {
    giveOrder();
    ASSERT_TRUE(passUntil([this] { return paid_.has_value(); })) << qPrintable(obey("see", *this, QDir()));
    // The answer was cut, so the client has to judge the order after his return, when the state
    // that would have proved it may have changed.
    obey("away 50 min", *this, QDir());
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  // Looks after each second, so that a message which goes away again is noticed, too.
  for (int seconds = 0; seconds < 10; ++seconds) {
    live(1);
    const QString seen = obey("see", *this, QDir());
    ASSERT_FALSE(seen.contains(text("Game/Orders/Not arrived"))) << qPrintable(seen);
  }
  EXPECT_EQ(money().first, paid_->first) << "it was paid again";
}

INSTANTIATE_TEST_SUITE_P(Table, OrdersOfLongAgo,
                         testing::Combine(testing::ValuesIn(orders()), testing::Values(Trouble::IsAwayMeanwhile)),
                         nameOf);

bool costsOrBringsSomething(const OrderOfThePlayer& order) {
  const QString call = order.call;
  // Orders with terms and claims are recognised by their row or their name. Hiring has neither, so
  // it is named.
  return !order.worse.empty() || call.contains("/claim-") || call == "personnel/hire-personnel";
}

/// Without the one that leaves by itself at the first visit: the rest of its way needs the line.
std::vector<OrderOfThePlayer> ofTheLastTime() {
  std::vector<OrderOfThePlayer> found = orders();
  std::erase_if(found, [](const auto& order) { return order.call == QString("club/set-stadium-appearance"); });
  return found;
}

class SecondTaps : public AllOrders {
 protected:
  std::size_t sentInAll() const {
    std::size_t sum = 0;
    // Counts each known order, because the finger may hit a button of another one once the page
    // has changed.
    for (const OrderOfThePlayer& one : orders()) sum += server.requests(one.call).size();
    return sum;
  }
};

/// His finger lies there as the answer comes, and taps again before he has seen what has changed below it: the next
/// level, say, or the page under a window that has closed.
TEST_P(SecondTaps, OrderNothing) {
  try {
    giveOrder();
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  ASSERT_TRUE(passUntil([this] { return paid_.has_value(); })) << qPrintable(obey("see", *this, QDir()));
  const std::size_t before = sentInAll();
  live(0.2);
  // The answer is delayed by 300, so it should come between this press, 0.2 seconds after the
  // order was carried out, and the lift after 0.4. The button is then pressed on one state of the
  // page and released on another.
  press(tapped_);
  live(0.2);
  lift();
  for (int i = 0; i < 12; ++i) {  // and goes on without looking
    live(0.1);
    tap(tapped_);
  }
  live(4);
  EXPECT_EQ(sentInAll(), before) << qPrintable(obey("see", *this, QDir()));
}

INSTANTIATE_TEST_SUITE_P(Table, SecondTaps,
                         testing::Combine(testing::ValuesIn(ofTheLastTime()), testing::Values(Trouble::TapsAgain)),
                         nameOf);

/// Orders that cost something or can't be taken back, and aren't given after he has written something.
std::vector<OrderOfThePlayer> forGood() {
  static const QStringList others{"club/report-club", "user/send-message", "user/unblock-user"};
  std::vector<OrderOfThePlayer> found = orders();
  std::erase_if(found, [](const OrderOfThePlayer& order) {
    const QString call = order.call;
    // "club/set-name" is free and left out. "club/set-country" stays in, although it contains
    // "/set-", because its row has a price in `worse`.
    const bool isFree = order.worse.empty() && (call.contains("/claim-") || call.contains("/set-"));
    return isFree || others.contains(call) || !QString(order.way.back()).startsWith("tap ");
  });
  return found;
}

class BlindTaps : public AllOrders {};

/// A window closes above the button while he taps on and on.
TEST_P(BlindTaps, OrderNothingForGood) {
  const auto& way = order().way;
  try {
    follow({way.begin(), way.end() - lastSteps()});
    live(0.5);
    // Found before the window covers it. It is the first of the last steps: for
    // "player/buy-player" this is Buy, not the Confirm that follows it.
    const QPointF place = whereToTap(QString(way[way.size() - lastSteps()]).mid(4));
    const auto tapOn = [&](int times) {
      for (int i = 0; i < times; ++i) tap(place), live(0.1);
    };
    {
      // Lies over the whole canvas and takes the first three taps. It is destroyed at the end of
      // this block, so the next tap already falls on the button below.
      SceneItem window(stage().canvas());
      window.setSize(stage().canvas()->size());
      window.takesTaps = true;
      tapOn(3);
    }
    // Ten more taps, a tenth of a second apart: the button has to ignore them as long as they go
    // on from those on the window.
    tapOn(10);
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  live(2);
  EXPECT_EQ(sent(), 0u) << "Its button needs isFinal (MainButton.h).";
}

INSTANTIATE_TEST_SUITE_P(Table, BlindTaps,
                         testing::Combine(testing::ValuesIn(forGood()), testing::Values(Trouble::TapsAgain)), nameOf);

class OrdersOfTheLastTime : public AllOrders {};

/// The game hangs, and he closes it.
TEST_P(OrdersOfTheLastTime, AreToldAtTheNextStartInTheirOwnWords) {
  try {
    giveOrder();
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  ASSERT_TRUE(passUntil([this] { return paid_.has_value(); })) << qPrintable(obey("see", *this, QDir()));
  // The answer was lost and the line is dead, so the order still has to lie among those he hasn't
  // been told of. What is stored must not contain the token that some rows set.
  const std::string kept = StoredOfClub<Json>("orders-untold").value().dump();
  EXPECT_EQ(kept.find("practice-member"), std::string::npos) << "the key to his account elsewhere";
  endProgram();
  // Only after the program has ended: the client must not learn the outcome before, but needs the
  // line for the new start.
  isLineDead_ = false;
  AppManager::Instance().GoToLoginPage();
  const char* const told = order().toldLater;
  // Keeps what follows the last ": ", or the whole text if there is none: "One: two" would leave
  // "two".
  const QString words = text(told ? told : "Game/Orders/Worked").section(": ", -1);
  const auto isTold = [&] { return isRewardShown() || obey("see", *this, QDir()).contains(words); };
  const bool isWorthAWord = told || costsOrBringsSomething(order());
  const auto isInGame = [this] {
    return hub() || PageManager::Instance().CurrentPageState == PageState::Page_Landing_Page;
  };
  ASSERT_TRUE(passUntil(isInGame));
  // Waits up to 20 seconds for a message that is due. For the other orders 3 seconds without one
  // are enough, and the comparison below fails if one appears all the same.
  for (int seconds = 0; seconds < (isWorthAWord ? 20 : 3) && !isTold(); ++seconds) live(1);
  EXPECT_EQ(isTold(), isWorthAWord) << qPrintable(obey("see", *this, QDir()));
  EXPECT_EQ(money(), *paid_) << "it was paid again";
}

INSTANTIATE_TEST_SUITE_P(Table, OrdersOfTheLastTime,
                         testing::Combine(testing::ValuesIn(ofTheLastTime()), testing::Values(Trouble::ClosesTheGame)),
                         nameOf);

/// Without those that the client places by itself, whose refusal is not shown.
std::vector<OrderOfThePlayer> ownWishes() {
  static const QStringList others{"club/claim-season-evaluation", "club/set-stadium-appearance",
                                  "delta-dna/claim-engagement", "world-tour/end-tour"};
  std::vector<OrderOfThePlayer> found;
  std::ranges::copy_if(orders(), std::back_inserter(found),
                       [](const auto& order) { return !others.contains(order.call); });
  return found;
}

class RefusedOrders : public AllOrders {};

TEST_P(RefusedOrders, AreExplained) {
  const auto& way = order().way;
  std::size_t before = 0;
  try {
    follow({way.begin(), way.end() - lastSteps()});
    isRefused_ = true;
    // Counted just before the last steps, so the wait below ends only with a request that was sent
    // while refusals were on.
    before = sent();
    follow({way.end() - lastSteps(), way.end()});
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  ASSERT_TRUE(passUntil([&] { return sent() > before; })) << qPrintable(obey("see", *this, QDir()));
  live(2);
  const QString seen = obey("see", *this, QDir());
  EXPECT_TRUE(seen.contains(text("Game/Refused/user_blocked")))
      << "He isn't told why: an onRefused of its own has to call Refusal::Tell (Order.h).\n"
      << qPrintable(seen);
  EXPECT_TRUE(passUntil([] { return !PageManager::Instance().IsLoading(); }));
}

INSTANTIATE_TEST_SUITE_P(Table, RefusedOrders,
                         testing::Combine(testing::ValuesIn(ownWishes()), testing::Values(Trouble::IsRefused)), nameOf);

/// Orders that are placed in a modal above the page that they change.
std::vector<OrderOfThePlayer> givenInWindows() {
  static const QStringList calls{"club/delete-quest",    "club/set-country",      "club/set-franchise",
                                 "club/set-name",        "club/set-stadium-name", "training/set-player-custom-training",
                                 "tutorial/claim-gift2", "world-tour/buy-tickets"};
  std::vector<OrderOfThePlayer> found;
  std::ranges::copy_if(orders(), std::back_inserter(found),
                       [](const auto& order) { return calls.contains(order.call); });
  return found;
}

INSTANTIATE_TEST_SUITE_P(Windows, AllOrders,
                         testing::Combine(testing::ValuesIn(givenInWindows()),
                                          testing::Values(Trouble::ClosesAndAnswerIsLate)),
                         nameOf);

TEST(AllOrdersTable, HasEachCallThatChangesSomething) {
  LiveFeed feed(1, {});
  for (const auto& [call, answer] : allEndpoints(feed)) {
    // "club/getStadium2" doesn't begin with "get-" after its slash, so it isn't skipped and has to
    // stand in noOrders.
    if (call.section('/', 1).startsWith("get-")) continue;
    const bool isOrder = std::ranges::any_of(orders(), [&](const auto& order) { return call == order.call; });
    const bool isNone =
        std::ranges::any_of(noOrders, [&](const auto& some) { return std::ranges::count(some.calls, call) > 0; });
    // Exactly one of the two must hold: a call that stands in neither table fails, and so does one
    // that stands in both.
    EXPECT_NE(isOrder, isNone)
        << qPrintable(call)
        << " needs a NewOrder in the test of its screen, which says how the player gives it, or a row\n"
        << "in the table noOrders, with the reason.";
  }
}

TEST(AllOrdersTable, KnowsASentenceForEachRefusal) {
  for (const Reason& reason : Refusals::all) EXPECT_TRUE(translations().has(reason.term)) << reason.term;
}

}  // namespace
