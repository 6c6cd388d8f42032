#include "core/net/APICallManager.h"

#include <QThreadPool>
#include <algorithm>

#include "core/config/Config.h"
#include "core/util/OGUtil.h"
#include "platform/FrameLoop.h"

namespace {

constexpr auto platformName = "Android";

void setField(Http::Fields& fields, const QString& key, const QString& value) {
  const auto known = std::find_if(fields.begin(), fields.end(), [&](const auto& field) { return field.first == key; });
  if (known != fields.end())
    known->second = value;
  else
    fields.emplace_back(key, value);
}

/// None for anything but a JSON object; `problem` then says why.
std::optional<APICallManager::Json> parseObject(const QByteArray& text, QString& problem) {
  try {
    auto json = APICallManager::Json::parse(text.begin(), text.end());
    if (json.is_object()) return json;
    problem = "the reply is no JSON object";
  } catch (const std::exception& error) {
    problem = error.what();
  }
  return std::nullopt;
}

}  // namespace

APICallManager& APICallManager::Instance() {
  static APICallManager instance;
  return instance;
}

APICallManager::RequestPointer APICallManager::make(Fields fields, const QString& path, OnSuccess onSuccess,
                                                    OnFail onFail) {
  auto request = std::make_shared<Request>();
  request->apiFunction = path;
  request->fields = std::move(fields);
  request->onSuccess = std::move(onSuccess);
  request->onFail = std::move(onFail);
  return request;
}

void APICallManager::Post(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail) {
  send(make(std::move(fields), path, std::move(onSuccess), std::move(onFail)));
}

void APICallManager::PostFile(Http::File file, const QString& path, OnSuccess onSuccess, OnFail onFail) {
  const RequestPointer request = make({}, path, std::move(onSuccess), std::move(onFail));
  request->file = std::move(file);
  send(request);
}

void APICallManager::PostNoRepost(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail) {
  const RequestPointer request = make(std::move(fields), path, std::move(onSuccess), std::move(onFail));
  request->count = maxRepostCount;
  send(request);
}

void APICallManager::PostSilent(Fields fields, const QString& path, OnSuccess onSuccess) {
  const RequestPointer request = make(std::move(fields), path, std::move(onSuccess), {});
  request->silent = true;
  send(request);
}

void APICallManager::PostSilentJson(Json body, const QString& path, OnSuccess onSuccess) {
  const RequestPointer request = make({}, path, std::move(onSuccess), {});
  request->silent = true;
  request->json = std::move(body);
  send(request);
}

void APICallManager::Get(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail) {
  const RequestPointer request = make(std::move(fields), path, std::move(onSuccess), std::move(onFail));
  request->isGet = true;
  send(request);
}

void APICallManager::GetNoReget(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail) {
  const RequestPointer request = make(std::move(fields), path, std::move(onSuccess), std::move(onFail));
  request->isGet = true;
  request->count = maxRepostCount;
  send(request);
}

void APICallManager::GetTexture(Fields fields, const QString& path, Callback<const QImage&> onPicture) {
  const RequestPointer request = make(std::move(fields), path, {}, {});
  request->isGet = true;
  request->onRequest = {*this, [onPicture](const Request& done) { onPicture(QImage::fromData(done.response)); }};
  send(request);
}

void APICallManager::addEnvelope(Request& request) const {
  Fields envelope{{"APP_VERSION", QString::number(Config::APP_VERSION)}, {"DEVICE_PLATFORM", platformName}};
  if (!ApiToken.isEmpty()) envelope.insert(envelope.begin(), {"token", ApiToken});
  for (const auto& [key, value] : envelope) {
    if (request.json)
      (*request.json)[key.toStdString()] = value.toStdString();
    else
      setField(request.fields, key, value);
  }
}

void APICallManager::send(const RequestPointer& request) {
  addEnvelope(*request);
  request->url = Config::API_URL() + "/" + request->apiFunction;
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
  Http::send(transfer, [this, request](const Http::Reply& reply) { onReply(request, reply); });
}

void APICallManager::onReply(const RequestPointer& request, const Http::Reply& reply) {
  request->code = reply.status;
  request->error = reply.error;
  request->response = reply.body;
  request->headers = reply.headers;
  if (reply.error.isEmpty()) {
    if (request->onRequest) return request->onRequest(*request);
    return parse(request);
  }

  OGUtil::LogError("[API]", request->apiFunction, "failed:", reply.status, reply.error);
  const bool isFinal = request->count >= maxRepostCount || reply.status == 403 || reply.status == 500;
  if (isFinal) return fail(ErrorType::CALL_ERROR, request);
  ++request->count;
  send(request);
}

void APICallManager::fail(ErrorType type, const RequestPointer& request) {
  if (request->onRequest) return request->onRequest(*request);
  if (!request->silent && OnApiError) OnApiError(type, request);
}

void APICallManager::parse(const RequestPointer& request) {
  const auto work = [this, request] {
    QString problem;
    auto reply = parseObject(request->response, problem);
    return [this, request, problem, reply = std::move(reply)] {
      if (reply) return deliver(request, *reply);
      request->exception = problem;
      fail(ErrorType::PARSE_ERROR, request);
    };
  };
  if (request->response.size() <= parsedAtOnce) return work()();
  QThreadPool::globalInstance()->start([work] { frameLoop().post(work()); });
}

void APICallManager::deliver(const RequestPointer& request, const Json& reply) {
  try {
    if (OnApiData && !OnApiData(reply, *request)) return;
    if (!request->onSuccess) return;
    if (request->onSuccess.isOrphaned()) {
      qInfo("OnSuccess.Target is null");
      return OnReplyDropped.raise();
    }
    request->onSuccess(reply);
  } catch (const std::exception& error) {
    request->exception = error.what();
    fail(ErrorType::SUCCESS_ERROR, request);
  }
}

void APICallManager::CheckInternetConnection(Callback<bool> onCheck) {
  const QString probe = Config::setting("PROBE_URL", Config::API_DOMAIN() + "/probe");
  Http::send({"GET", QUrl(probe), {}, {}}, [onCheck](const Http::Reply& reply) { onCheck(reply.error.isEmpty()); });
}
