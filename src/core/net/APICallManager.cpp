/*
 * Sends the client's calls to the game server and brings the replies back to whoever asked. Ask
 * and GetTexture lead through Start to Send; OnReply then re-sends after a failure, hands a
 * picture over or passes the body to Parse and Deliver. The same shared Request travels the whole
 * way and carries its count of re-sends and its deadline. Reads whose asker has gone are ended or
 * dropped, while calls that change something run on.
 */
#include "core/net/APICallManager.h"

#include <QThreadPool>
#include <algorithm>

#include "core/config/Config.h"
#include "core/util/Json.h"
#include "core/util/OGUtil.h"
#include "platform/Translations.h"
#include "platform/items/OutsidePicture.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "platform/offLoop.h"

namespace {

/// As the game server knows them.
QString platformName() {
#ifdef Q_OS_IOS
  return "IPhonePlayer";
#else
  return Config::IsForAmazon() ? "Android Amazon" : "Android";
#endif
}

constexpr int longestUpload = 120'000;  // milliseconds
constexpr int longestProbe = 5'000;

/// Seconds. The first re-send comes at once, as often only an idle connection was closed; all together last longer than
/// a short loss of the network.
double pauseAfter(int resends) { return 0.5 * resends; }

// Replaces a field that is already there. The envelope is added on every sending, so a re-send
// would otherwise carry its fields twice.
void setField(Http::Fields& fields, const QString& key, const QString& value) {
  const auto known = std::find_if(fields.begin(), fields.end(), [&](const auto& field) { return field.first == key; });
  if (known != fields.end())
    known->second = value;
  else
    fields.emplace_back(key, value);
}

/// Deadlines are told in the server's time.
void hearTime(const Http::Reply& reply) {
  for (const auto& [name, value] : reply.headers) {
    if (name.compare("date", Qt::CaseInsensitive) != 0) continue;
    // HTTP dates have English names whatever the device's language, hence the C locale. The parsed
    // value counts as local time, so the next line relabels it as UTC without shifting the hour.
    QDateTime utc = QLocale::c().toDateTime(QString::fromLatin1(value), "ddd, dd MMM yyyy hh:mm:ss 'GMT'");
    utc.setTimeSpec(Qt::UTC);
    if (utc.isValid()) gameClock().hearTime(utc, reply.took);
  }
}

}  // namespace

APICallManager& APICallManager::Instance() {
  static APICallManager instance;
  return instance;
}

QString APICallManager::WordsOf(const QString& failure) {
  // The markers stopped and signedOut are meant for code, not for the user, and so give way to the
  // general message.
  const bool hasReason = !failure.isEmpty() && failure != stopped && failure != signedOut;
  return hasReason ? failure : text("Game/Error/An Error occured when loading");
}

APICallManager::APICallManager() {
  frameLoop().eachFrame(*this, [this] { LetGoOfAbandoned(); });
}

void APICallManager::Ask(const Call& call, OnSuccess onSuccess, OnFail onFail) {
  Start({call, std::move(onSuccess), std::move(onFail)});
}

void APICallManager::GetTexture(const Call& call, Callback<const QImage&> onPicture) {
  Request request{call};
  request.isGet = true;
  // Runs after success and failure alike. A failed request passes on empty bytes, so the asker is
  // still called back instead of waiting for ever.
  request.onRequest = onPicture.with<const Request&>([onPicture](const Request& done) {
    offLoop([file = done.error.isEmpty() ? done.response : QByteArray()] { return readOutsidePicture(file); },
            onPicture);
  });
  Start(std::move(request));
}

void APICallManager::Start(Request request) {
  if (request.token.isEmpty()) request.token = ApiToken;
  // Starting at the maximum makes the first failure final. An order must not be repeated blindly,
  // as the server may have carried it out although its reply was lost.
  if (request.isSentOnce || request.isOrder) request.count = maxRepostCount;
  if (request.isOrder) request.deadline.setRemainingTime(2 * longestCall);
  if (request.file) request.deadline.setRemainingTime(longestUpload);
  Send(std::make_shared<Request>(std::move(request)));
}

void APICallManager::AddEnvelope(Request& request) {
  Fields envelope{{"APP_VERSION", QString::number(Config::APP_VERSION)}, {"DEVICE_PLATFORM", platformName()}};
  if (!request.token.isEmpty()) envelope.insert(envelope.begin(), {"token", request.token});
  for (const auto& [key, value] : envelope) {
    if (request.json)
      (*request.json)[key.toStdString()] = value.toStdString();
    else
      setField(request.fields, key, value);
  }
}

void APICallManager::Send(const RequestPointer& request) {
  // Re-sends come through here too, so each sending has a number of its own.
  request->number = ++sent_;
  AddEnvelope(*request);
  request->url = Config::API_URL() + "/" + request->path;
  QUrl url(request->url);
  Http::Request transfer;
  if (request->json) {
    transfer = {"PUT", url, "application/json", QByteArray::fromStdString(request->json->dump())};
  } else if (request->file) {
    transfer = Http::multipart(url, request->fields, *request->file);
  } else if (request->isGet) {
    url.setQuery(QString::fromLatin1(Http::encode(request->fields)));
    transfer.url = url;
  } else {
    transfer = {"POST", url, "application/x-www-form-urlencoded", Http::encode(request->fields)};
  }
  transfer.lane = request->onRequest ? Http::Lane::Pictures : Http::Lane::Calls;
  // Only what is left of the deadline: it is not set anew here, so all attempts share one span of
  // time.
  transfer.longest = int(request->deadline.remainingTime());
  // An order may stay silent for its whole time, since giving up early would leave its outcome
  // unknown.
  if (request->isOrder) transfer.longestSilence = transfer.longest;
  request->transfer = Http::send(transfer, [this, request](const Http::Reply& reply) { OnReply(request, reply); });
  underWay_.push_back(request);
}

void APICallManager::LetGoOfAbandoned() {
  // The list holds weak pointers, so it keeps no request alive; finished ones are cleared out
  // here.
  std::erase_if(underWay_, [](const auto& one) { return one.expired(); });
  for (const auto& one : underWay_) {
    const RequestPointer request = one.lock();
    // Only reads may be ended. A call that changes something on the server goes on even if nobody
    // waits for it.
    if (request->transfer && request->onlyReads() && request->isAbandoned()) {
      request->transfer->end("nobody waits for it any more");
    }
  }
}

void APICallManager::OnReply(const RequestPointer& request, const Http::Reply& reply) {
  request->code = reply.status;
  request->error = reply.error;
  request->response = reply.body;
  request->wasSent = reply.wasSent;
  request->headers = reply.headers;
  hearTime(reply);
  if (request->onlyReads() && request->isAbandoned()) return Drop(*request);
  if (reply.error.isEmpty()) {
    if (request->onRequest) return request->onRequest(*request);
    return Parse(request);
  }

  OGUtil::LogError("[API]", request->path, "failed:", reply.status, reply.error);
  const double pause = pauseAfter(request->count);
  // A re-send that could start only after the deadline is pointless. With 2 re-sends behind it the
  // pause is 1 second, so 900 milliseconds left make this failure final.
  const bool isLate = double(request->deadline.remainingTime()) <= pause * 1000;
  // 403 and 500 are answers by the server, and asking again is not expected to change them.
  const bool isFinal = request->count >= maxRepostCount || reply.status == 403 || reply.status == 500 || isLate;
  if (isFinal) return Fail(ErrorType::CALL_ERROR, request);
  ++request->count;
  tween::after(*this, pause,
               [this, request] { request->onlyReads() && request->isAbandoned() ? Drop(*request) : Send(request); });
}

void APICallManager::Fail(ErrorType type, const RequestPointer& request) {
  if (request->onRequest) return request->onRequest(*request);
  // An order that never left the device has certainly not been carried out, so its asker is told
  // just that. One that was sent goes the general way below, its outcome being open.
  if (request->isOrder && !request->wasSent) return request->onFail(unsent);
  if (!request->isSilent && OnApiError) OnApiError(type, request);
}

void APICallManager::Parse(const RequestPointer& request) {
  // Two steps in one: the outer function parses and returns an inner one that delivers. This lets
  // the parsing move to another thread while the delivery does not.
  const auto work = [this, request] {
    QString problem;
    auto reply = JsonUtilityFunctions::parseObject(request->response, problem);
    return [this, request, problem, reply = std::move(reply)] {
      if (reply) return Deliver(request, *reply);
      request->exception = problem;
      Fail(ErrorType::PARSE_ERROR, request);
    };
  };
  // Small replies are parsed and delivered on the spot. Larger ones are parsed in the thread pool
  // so that frames are not held up, and the delivery is posted back to the frame loop.
  if (request->response.size() <= parsedAtOnce) return work()();
  QThreadPool::globalInstance()->start([work] { frameLoop().post(work()); });
}

void APICallManager::Deliver(const RequestPointer& request, const Json& reply) {
  try {
    // OnApiData sees every reply first and can stop it by returning false; the asker then gets the
    // marker stopped instead of data.
    if (OnApiData && !OnApiData(reply, *request)) return request->onFail(stopped);
    if (!request->onSuccess) return;
    if (request->onSuccess.isOrphaned()) return Drop(*request);
    request->onSuccess(reply);
  } catch (const std::exception& error) {
    request->exception = error.what();
    Fail(ErrorType::SUCCESS_ERROR, request);
  }
}

void APICallManager::Drop(const Request& request) {
  OGUtil::Log("[API]", request.path, "ended, and nobody waits for it any more");
  // The signal is raised only when no other request with a handler is still awaited. The dropped
  // request itself is left out of the search, and pictures never raise it.
  const bool isAnyAwaited = std::any_of(underWay_.begin(), underWay_.end(), [&](const auto& one) {
    const RequestPointer other = one.lock();
    return other && other.get() != &request && other->onSuccess && !other->isAbandoned();
  });
  if (!request.onRequest && !isAnyAwaited) OnReplyDropped.raise();
}

void APICallManager::CheckInternetConnection(Callback<bool> onCheck) {
  Http::Request probe;
  probe.url = Config::Setting("PROBE_URL", Config::API_DOMAIN());
  probe.isPublic = true;
  probe.longest = longestProbe;
  // Any status counts as a connection, even a 404; 0 means that no answer came. The probe bypasses
  // Start, so it carries no token and is not re-sent.
  Http::send(probe, [onCheck](const Http::Reply& reply) { onCheck(reply.status != 0); });
}
