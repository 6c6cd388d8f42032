/*
 * Stands between the network layer and the screens. The constructor hangs handlers on
 * APICallManager, the pages, the frame loop and the device; from then on replies pass
 * OnApiCallData, which may withhold them from their callers, and failures pass OnApiCallError,
 * which decides what the user reads and what is reported. A refused login leads through
 * OnCallFailed and SignInAgain to the login page, while the page to open afterwards waits in
 * FirstPageAfterLogin. refusedCalls, newestNews_ and isServerDown_ carry what one reply has taught
 * over to the next.
 */
#include "app/AppManager.h"

#include <QGuiApplication>
#include <QHostAddress>
#include <QNetworkInformation>
#include <QRegularExpression>
#include <QUuid>

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/Stored.h"
#include "app/LoginManager.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/net/Refusals.h"
#include "core/sound/SoundManager.h"
#include "core/util/EnumUtils.h"
#include "core/util/OGUtil.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Pointer.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "services/offers/VideoAds.h"
#include "services/reports/Orvane_Analytics.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/orders/Order.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using UtilityFunctions::EnumUtils::NameOf;

namespace {

constexpr qint64 resumeReportedAfter = 1800;  // seconds
constexpr double networkCheckedEvery = 5;     // seconds

/// When the game was last begun or returned to. The device keeps it as a file time: 100-nanosecond steps since 1601.
struct LastResume {
  static constexpr auto key = "appresumex";
  static constexpr qint64 stepsPerSecond = 10'000'000, from1601To1970 = 11'644'473'600;

  // Unix time 0 is stored as 116444736000000000, and each second adds ten million.
  static void store(qint64 unixTime) {
    preferences().setText(key, QString::number((unixTime + from1601To1970) * stepsPerSecond));
  }
  // Text that is no number reads as 0 and so as the year 1601, which makes the next resume count
  // as long overdue.
  static qint64 unixTime() { return preferences().getText(key).toLongLong() / stepsPerSecond - from1601To1970; }
};

/// When each call was last refused, in Unix time. A refusal mostly means that the login has expired, so the client logs
/// in anew. A call that is refused again soon after has another reason, which the user is told.
OfUser<QHash<QString, qint64>> refusedCalls;
constexpr qint64 soon = 600;  // seconds

// Answers yes at most once for each noted refusal, as take() removes the entry. Refused at 1000
// and again at 1300, a call gets true, since 300 is less than 600; at 1600 it would get false. In
// both cases the entry is gone afterwards.
bool wasJustRefused(const QString& call) {
  const qint64 now = gameClock().unixTime();
  return refusedCalls->contains(call) && now - refusedCalls->take(call) < soon;
}

/// The server sends [] for what it does not have.
bool isSaid(const Json& reply, const char* key) { return CheckIfJTokenExists(reply, key) && !reply[key].empty(); }

/// The beginning tells enough of a broken reply. Tokens leave in no report: each is its account's only key.
QString forReport(const QByteArray& text) {
  constexpr int longest = 4000;
  static const QRegularExpression token(R"re(("token"\s*:\s*")[^"]*)re");
  // Keeps the key and empties the value: {"token":"abc"} becomes {"token":""}. The closing quote
  // isn't needed for a match, so a value cut off by the first left() is emptied as well.
  QString told = QString::fromUtf8(text.left(2 * longest)).replace(token, "\\1");
  // Finds the user's own token where it stands under another name, as it may in the headers. The
  // check for empty matters: QString::replace with nothing to look for would put the dots between
  // all the characters.
  if (const QString own = DataManager::ApiToken(); !own.isEmpty()) told.replace(own, "...");
  return told.left(longest);
}

void say(int speaker, const QString& words) {
  if (!words.isEmpty()) openOnce(staffNews(speaker, words));
}

/// The function that handles the reply, and by that the fault.
QString askedIn(const APICallManager::Request& request) {
  return QStringLiteral("%1 (line %2)").arg(request.place.function_name()).arg(request.place.line());
}

}  // namespace

const PageState AppManager::HOME_PAGE = PageState::Page_ManagerHub;
const PageState AppManager::LOGIN_PAGE = PageState::Page_Connecting;
const PageState AppManager::SERVER_SELECT = PageState::Page_Server_Select;

AppManager& AppManager::Instance() {
  static AppManager instance;
  return instance;
}

AppManager::AppManager() {
  APICallManager& api = APICallManager::Instance();
  api.OnApiData = [this](const Json& reply, const Request& request) { return OnApiCallData(reply, request); };
  api.OnApiError = [this](ErrorType type, const auto& request) { OnApiCallError(type, request); };
  api.OnReplyDropped.add(*this, [] { PageManager::HideLoadingOverlay(); });
  StoredMilestone::onReached().add(*this, [](const QString& event) { Orvane_Analytics::LogApsFlyerEvent(event); });
  // While the login page is open without a connection, a page that is asked for is only
  // remembered, and true tells PageManager not to open it now. A later request overwrites an
  // earlier one. The login page and the server selection pass, or signing in itself would be held
  // up.
  PageManager::Instance().opensLater = [this](PageState page, const PageOptions& options) {
    const bool isSigningIn =
        PageManager::Instance().CurrentPageState == LOGIN_PAGE && !LoginManager::Instance().isConnected;
    if (!isSigningIn || page == LOGIN_PAGE || page == SERVER_SELECT) return false;
    FirstPageAfterLogin = page;
    FirstPageOptionsAfterLogin = options;
    return true;
  };
  ownClubReplaced().add(*this, [] {
    LoginManager::Instance().LeaveClub();
    LoginManager::Instance().ClubLoaded();
  });
  pointer().backKey.add(*this, [this] { BackPressed(); });
  preferences().OnCannotSave.add(*this, [this] { PopErrorMessage(text("Game/Error/Cannot save")); });
  frameLoop().eachFrame(*this, [this] { CheckNetworkState(); });
  PageManager::Instance().OnUserLeaves.add(*this, FirstTransfer::userLeavesPage);
  PageManager::Instance().loadingSpinner->OnGaveUp.add(*this, [this](const QString& words) { PopErrorMessage(words); });
  // The start counts as a resume, so that the half hour until the next report begins here.
  LastResume::store(gameClock().unixTime());
  // qGuiApp is also the context object, so the connection ends with the application.
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, qGuiApp, [this](Qt::ApplicationState state) {
    if (state == Qt::ApplicationActive) CheckAppResume();
  });
}

void AppManager::StartApp(bool serverSelect) {
  // A second call does nothing, so the first page is opened only once.
  if (std::exchange(appStarted_, true)) return;
  SoundManager& sounds = SoundManager::Instance();
  sounds.SetMuted(sounds.IsMuted());  // as the device remembers it
  PageManager::Instance().ShowPage(serverSelect ? SERVER_SELECT : LOGIN_PAGE, {}, false);
  if (preferences().wereDamaged()) PopErrorMessage(text("Game/Error/Settings damaged"));
}

void AppManager::GoToLoginPage() { PageManager::Instance().ShowPage(LOGIN_PAGE, {}, false); }

void AppManager::QuitApp() { QCoreApplication::quit(); }

void AppManager::PopErrorMessage(const QString& text, bool addRedirect) {
  ModalConfig::PopErrorMessage(text, addRedirect);
}

// --- Every reply ---

bool AppManager::OnApiCallData(const Json& reply, const Request& request) {
  // A reply that arrives wipes out the earlier refusal. If the same call is refused after that, it
  // leads to a new login again and not to an error message.
  refusedCalls->remove(request.path);
  if (CheckApiCallDeprecated(reply)) return false;
  // exchange() stores the new state and returns the old one. During maintenance the reply is held
  // back here; wasDown is true below only for the first reply after it, which is when open
  // purchases are looked up once. A deprecated version returns earlier and leaves the state as it
  // was.
  const bool wasDown = std::exchange(isServerDown_, CheckApiCallBackupMessage(reply));
  if (isServerDown_) return false;
  if (wasDown) CheckOpenPurchases();
  // Extras of a reply that can't be read must not keep it from the caller.
  guarded(Place::current(), [&] { CheckApiCallErrors(reply, request); });
  guarded(Place::current(), [&] { CheckApiCallNotifications(reply, request); });
  guarded(Place::current(), [&] { CheckApiCallSpecialMessages(reply); });
  return true;
}

bool AppManager::CheckApiCallDeprecated(const Json& reply) {
  if (!isSaid(reply, "version_deprecated")) return false;
  PageManager::HideLoadingOverlay();
  PopErrorMessage(text("Game/This version of the game is deprecated"));
  return true;
}

bool AppManager::CheckApiCallBackupMessage(const Json& reply) {
  if (!isSaid(reply, "backup")) return false;
  PageManager::HideLoadingOverlay();

  QString message;
  // Without a readable message the list of words stays empty, and the general text about
  // maintenance is shown.
  Members{reply}.ifReadable("backup_message", message);
  QStringList words;
  // The server sends translation terms joined by "|". Of "a|b|c", with b unknown here, the texts
  // of a and c remain, with a blank line between them.
  for (const QString& term : message.split("|", Qt::SkipEmptyParts)) words.append(text(term));
  words.removeAll(QString());  // terms that only later versions know
  const QString said = words.join("\n \n");
  ModalConfig::PopStaffModalNoButton(StaffMembers::SECRETARY,
                                     said.isEmpty() ? text("Game/Temporarily down for maintenance") : said);
  return true;
}

void AppManager::CheckApiCallErrors(const Json& reply, const Request& request) {
  QString error;
  // An error that is not text, such as a number or an object, is left to the caller.
  if (!CheckIfJTokenExists(reply, "error") || !reply["error"].is_string()) return;
  Members{reply}("error", error);
  // A caller that says itself what is missing suppresses only this message, not the one about cash
  // below.
  if (error == RefusalWord("not_enough_credits") && !request.saysWhatIsMissing) {
    // The daily training is the same call as a camp.
    const bool isDaily = std::ranges::count(request.fields, std::pair<QString, QString>("camp_id", "0")) > 0;
    // For the daily training the path is left empty, so that the message isn't taken for one about
    // a camp.
    ModalConfig::PopMissingCredits(isDaily ? QString() : request.path);
  }
  if (error == RefusalWord("not_enough_cash")) ModalConfig::PopMissingCash(request.path);
}

void AppManager::CheckApiCallNotifications(const Json& reply, const Request& request) {
  Json user, notifications, menu;
  if (!Members{reply}.filled("user", user)) return;
  DataManager& state = DataManager::Instance();
  const Members member(user);
  // Starting from the amounts held now means that a field the reply lacks leaves its balance
  // unchanged.
  qint64 cash = state.CASH, credits = state.ZARVO;
  member.ifReadable("cash", cash);
  member.ifReadable("credits", credits);
  // With requests 6 and 7 under way and 7 answered first, newestNews_ is 7 and the reply to 6 ends
  // here: neither its balances nor its notifications are used. If its balances differ from those
  // held, user/session-info is asked, whose reply passes through this function in turn.
  if (request.number < newestNews_) {
    // A later request was answered first. Which of the two the server has worked on last, nobody says.
    const bool isSame = cash == state.CASH && credits == state.ZARVO;
    if (!isSame) APICallManager::Instance().Ask({.path = "user/session-info", .isSilent = true});
    return;
  }
  newestNews_ = request.number;
  state.CASH = cash;
  state.ZARVO = credits;
  PageManager& pages = PageManager::Instance();
  pages.topAppBar->UpdateCurrencies();

  // The balances are already taken over by now, so a reply without notifications still updates the
  // top bar.
  if (!member.filled("notifications", notifications)) return;
  pages.burgerMenu->LiveMatchNotif(Zarvo::liveMatchesIn(reply));
  if (Members{notifications}("menu", menu)) Alerts::UpdateAlerts(menu);
}

void AppManager::CheckApiCallSpecialMessages(const Json& reply) {
  Json message;
  if (!Members{reply}.filled("message", message)) return;
  // The message comes in two forms: as plain text, which the secretary says as it is, or as an
  // object with a term, an English text, a button and a speaker.
  if (!message.is_object()) {
    QString words;
    read(message, words);
    return say(StaffMembers::SECRETARY, words);
  }
  QString term, english, button;
  int speaker = StaffMembers::SECRETARY;
  const Members member(message);
  member.ifReadable("message", term);
  member.ifReadable("message_eng", english);
  member.ifReadable("button", button);
  member.ifReadable("personnel_type", speaker);
  // A term that this client can't translate gives way to the English text sent along. If that is
  // missing too, nothing opens; an unknown button merely becomes "Okay".
  const QString words = translations().has(term) ? text(term) : english;
  const QString answer = translations().has(button) ? text(button) : text("Misc/Buttons/Okay");
  if (words.isEmpty()) return;
  StaffModal news = staffNews(speaker, words);
  news.buttonText = answer;
  openOnce(news);
}

// --- Every failure ---

bool AppManager::IsNetworkStateConnected() const {
  // A server on this machine needs no network.
  const QString server = QUrl(Config::API_DOMAIN()).host();
  if (server == "localhost" || QHostAddress(server).isLoopback()) return true;
  // The backend is loaded once, at the first question. Without one QNetworkInformation::instance()
  // is null, which is why canTell must be tested before it is used. An unknown reachability counts
  // as connected.
  static const bool canTell = QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability);
  // A device that cannot tell is not offline: the connection itself decides.
  return !canTell || QNetworkInformation::instance()->reachability() != QNetworkInformation::Reachability::Disconnected;
}

void AppManager::OnApiCallError(ErrorType type, const APICallManager::RequestPointer& request) {
  // A screen that shows the reason itself has its own loading ball, too: the one over everything isn't its.
  if (request->tellsUser) PageManager::HideLoadingOverlay();
  // Being offline is settled before the kind of error, since it explains them all: no report is
  // sent and no new login is tried. A request that doesn't tell the user itself gets the reason
  // through onFail, for its screen to show.
  if (!IsNetworkStateConnected()) {
    if (!request->tellsUser) return request->onFail(text("Game/Error/This game requires connection"));
    ModalConfig::PopLostConnection();
    return request->onFail(request->error);
  }
  // OnCallFailed takes over the duty to call onFail, which it does later, once the connection has
  // been checked.
  if (type == ErrorType::CALL_ERROR) return OnCallFailed(request);

  // The same id goes into the report, the local log and the details of the modal, so that what a
  // user quotes leads to the entry.
  const QString errorId = QUuid::createUuid().toString(QUuid::WithoutBraces);
  const QString time = gameClock().utcNow().toString(Qt::ISODate);
  SendErrorLog(errorId, time, type, *request);
  qCritical("%s %s %s: %s", qPrintable(errorId), qPrintable(NameOf(type)), qPrintable(request->path),
            qPrintable(request->exception));
  if (request->tellsUser) {
    openOnce(MessageModal{
        .words = text("Game/Error/Sorry") + "\n" + text("Game/Error/An Error occured when loading"),
        .details = "E ID: " + errorId + "\nT: " + time,
    });
  }
  request->onFail({});
}

void AppManager::OnCallFailed(const APICallManager::RequestPointer& request) {
  LoginManager& login = LoginManager::Instance();
  // wasSignedIn is taken now, while login.isConnected is read again when the check answers. If two
  // calls are refused together, the first to be checked sets isConnected to false; the second then
  // counts as renewed, so its refusal is not noted and the login page isn't opened twice.
  const auto onCheck = [this, request, wasSignedIn = login.isConnected, &login](bool isConnected) {
    const bool isLogin = request->path == "public/connect";     // which logging in anew doesn't help
    const bool isRenewed = !wasSignedIn || !login.isConnected;  // another call has led to the next login
    QString problem, status, title, reason;
    // A body that can't be parsed leaves the status empty, and so ends in the general error and
    // not in a new login.
    const auto body = JsonUtilityFunctions::parseObject(request->response, problem);
    if (body) Members{*body}.ifReadable("status", status);
    if (!isConnected) {
      title = text("Game/Error/No Connection");
      reason = text("Game/Error/This game requires connection");
    } else if (status != "403") {
      title = text("Game/Error/Oops");
      reason = text("Game/Error/An Error occured when loading");
    } else if (DataManager::ApiToken().isEmpty()) {
      reason = APICallManager::stopped;  // the account is closed, as he has read, and the game ends
    } else if (isLogin || (!isRenewed && wasJustRefused(request->path))) {
      // Reached when logging in was itself refused, or when the same call was refused less than
      // ten minutes ago. Another login would only go round in a circle.
      title = text("Game/Error/Oops");
      reason = text("Game/Error/auth_failed");
    } else {
      reason = APICallManager::signedOut;
      // Noted before the login starts, so that wasJustRefused knows the call if it fails again
      // afterwards. Refusals that belong to a login already replaced are not held against the
      // call.
      if (!isRenewed) refusedCalls->insert(request->path, gameClock().unixTime());
      // If a new login has been completed while the check ran, it is left standing.
      if (!isRenewed || !login.isConnected) {
        login.isConnected = false;
        if (PageManager::Instance().CurrentPageState != LOGIN_PAGE) SignInAgain();
      }
    }
    if (!request->tellsUser) return request->onFail(reason);
    // The title stays empty when the account is closed or the client signs in anew, so nothing
    // pops up then; onFail is called all the same.
    if (!title.isEmpty()) PopErrorMessage(title + "\n" + reason);
    request->onFail(request->error);
  };
  APICallManager::Instance().CheckInternetConnection({*this, onCheck});
}

/// Home comes next. But a match waits for nobody: it goes on, or is kicked off as the user has wished. And who founds a
/// club goes on with that: he reads that what he did last has come to nothing, unless it was an order, which is sent
/// again.
void AppManager::SignInAgain() {
  PageManager& pages = PageManager::Instance();
  // Page and options are read before GoToLoginPage, which replaces the current page.
  const PageState left = pages.CurrentPageState;
  const bool isFounding = left == PageState::Page_ClubCreate || left == PageState::Page_Login_Select_Team;
  // A page that already waits for the login has precedence over the one being left.
  if (FirstPageAfterLogin == PageState::Page_Empty && (isAboutMatch(left) || isFounding)) {
    FirstPageAfterLogin = left;
    FirstPageOptionsAfterLogin = pages.GetPageOptions();
    LoginManager::Instance().leadsBack = true;
  }
  GoToLoginPage();
  if (!isFounding || areOrdersUnderWay()) return;
  // Told only if the login has really led back to the page that was left; elsewhere the words
  // would make no sense.
  onceSignedIn(*this, [&pages, left] {
    if (pages.CurrentPageState == left) Order::Refusal::after(APICallManager::signedOut).tell();
  });
}

void AppManager::SendErrorLog(const QString& errorId, const QString& time, ErrorType type, const Request& request) {
  // Header values may hold bytes that aren't valid UTF-8. The dump below replaces them, where the
  // library's default would throw and lose the report.
  Json headers = Json::object();
  for (const auto& [name, value] : request.headers) headers[name.toStdString()] = value.toStdString();
  const DataManager& state = DataManager::Instance();
  APICallManager::Instance().Ask({.path = "public/log-error",
                                  .fields = {{"url", request.url},
                                             {"uuid", errorId},
                                             {"time_utc", time},
                                             {"stack", askedIn(request)},
                                             {"error_message", request.exception},
                                             {"data", forReport(request.response)},
                                             {"type", NameOf(type)},
                                             {"headers", forReport(QByteArray::fromStdString(headers.dump(
                                                             -1, ' ', false, Json::error_handler_t::replace)))},
                                             {"code", QString::number(request.code)},
                                             {"user_id", QString::number(state.USERID)},
                                             {"club_id", QString::number(ownClub().id)}},
                                  .isSilent = true});
}

// For faults that have no request behind them, so there is no id, address or reply to send.
void AppManager::SendErrorLogSimple(const QString& type, const QString& message) {
  const DataManager& state = DataManager::Instance();
  APICallManager::Instance().Ask({.path = "public/log-error",
                                  .fields = {{"type", type},
                                             {"user_id", QString::number(state.USERID)},
                                             {"club_id", QString::number(ownClub().id)},
                                             {"error_message", message}},
                                  .isSilent = true});
}

// --- The device ---

void AppManager::CheckNetworkState() {
  // Runs each frame but looks only when more than five seconds have added up. The unscaled time
  // keeps this pace independent of the speed of the game's clock.
  sinceNetworkCheck_ += gameClock().unscaledDeltaTime();
  if (sinceNetworkCheck_ <= networkCheckedEvery) return;
  sinceNetworkCheck_ = 0;
  const bool isConnected = IsNetworkStateConnected();
  const bool wasConnected = std::exchange(wasConnected_, isConnected);
  // Purchases are looked up only at the change from offline to online. The event below, in
  // contrast, is raised at each check while the network is gone, so its listeners must bear
  // repetition.
  if (isConnected && !wasConnected) CheckOpenPurchases();
  if (!isConnected) OnCheckNetworkDisconnected.raise();
}

/// What was paid while the server couldn't be reached.
void AppManager::CheckOpenPurchases() {
  if (DataManager::Instance().IsLoggedIn) ShopManager::Instance().CheckOpenPurchases();
}

// Begun at 1000, a return at 2000 is not reported, one at 2900 is. The time is stored only when
// the reply has come: after a failure the flag is released, the old time stays, and the next
// return to the game tries again. The flag keeps a second return from asking while the first is
// under way.
void AppManager::CheckAppResume() {
  if (!DataManager::Instance().IsLoggedIn) return;
  const qint64 now = gameClock().unixTime();
  if (isReportingResume_ || now - LastResume::unixTime() < resumeReportedAfter) return;
  isReportingResume_ = true;
  const auto onReply = [this, now](const Json&) {
    isReportingResume_ = false;
    LastResume::store(now);
    LoginManager::Instance().LearnWhatIsNew();
  };
  APICallManager::Instance().Ask({"user/get-resume", {{"ignore", "ignore"}, {"type", "resume"}}}, {*this, onReply},
                                 {*this, [this](const QString&) { isReportingResume_ = false; }});
}

// What lies on top takes the key, and the rest isn't asked: first the spinner, then the modal,
// then the menu, then the history. Only when the history has nothing to go back to is the user
// asked whether to quit.
void AppManager::BackPressed() {
  PageManager& pages = PageManager::Instance();
  if (pages.loadingSpinner->IsOnTop()) return pages.loadingSpinner->GoBack();
  if (!VideoAds::Instance().isVideoReady()) return;
  if (pages.modal->IsVisible()) return pages.modal->GoBack();
  if (pages.burgerMenu->MenuIsOpen()) return pages.burgerMenu->CloseMenuPanel(true);
  // The history is kept for after the login, but "back" must not lead into the game without one.
  const bool isSigningIn = pages.CurrentPageState == LOGIN_PAGE;
  // GoBackHistory is not called at all during the login, because isSigningIn is tested first; that
  // leaves the history untouched.
  if (isSigningIn || !pages.GoBackHistory()) ModalConfig::PopQuitApp();
}
