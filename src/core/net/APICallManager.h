#pragma once

#include <QImage>
#include <QObject>
#include <nlohmann/json.hpp>

#include "core/net/Callback.h"
#include "platform/Event.h"
#include "platform/Http.h"

/// The only road to the game server. A request goes out with the envelope that every request carries; its reply is a
/// JSON object, which the response hook sees before whoever asked. A failed transfer is sent again up to three times,
/// except where that could do something twice.
class APICallManager : public Owner {
  Q_GADGET

 public:
  using Json = nlohmann::ordered_json;
  using Fields = Http::Fields;
  using OnSuccess = Callback<const Json&>;
  using OnFail = Callback<const QString&>;

  enum class ErrorType {
    CALL_ERROR = 10,    // no answer, or an error status
    PARSE_ERROR = 20,   // the answer is no JSON object
    SUCCESS_ERROR = 30  // the hook or the success callback threw
  };
  Q_ENUM(ErrorType)

  struct Request {
    QString apiFunction;
    Fields fields;
    bool isGet = false;
    std::optional<Json> json;
    std::optional<Http::File> file;
    bool silent = false;
    int count = 0;  // re-sends so far

    OnSuccess onSuccess;
    Callback<const Request&> onRequest;  // instead of onSuccess and onFail: the reply as it came
    OnFail onFail;                       // run by the error handler

    QString url;  // without secrets
    int code = 0;
    QString error;
    QString exception;
    QByteArray response;
    std::vector<std::pair<QByteArray, QByteArray>> headers;
  };
  using RequestPointer = std::shared_ptr<Request>;

  static APICallManager& Instance();

  void Post(Fields fields, const QString& path, OnSuccess onSuccess = {}, OnFail onFail = {});
  void Post(const QString& path, OnSuccess onSuccess = {}, OnFail onFail = {}) {
    Post(Fields(), path, onSuccess, onFail);
  }
  void PostFile(Http::File file, const QString& path, OnSuccess onSuccess = {}, OnFail onFail = {});
  /// For what must not happen twice: login, purchases, spending.
  void PostNoRepost(Fields fields, const QString& path, OnSuccess onSuccess = {}, OnFail onFail = {});
  /// For reports whose failure nobody needs to see.
  void PostSilent(Fields fields, const QString& path, OnSuccess onSuccess = {});
  void PostSilentJson(Json body, const QString& path, OnSuccess onSuccess = {});
  void Get(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail = {});
  void GetNoReget(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail = {});
  /// The picture is null when there is none, or none can be had: nobody needs a message about that.
  void GetTexture(Fields fields, const QString& path, Callback<const QImage&> onPicture);

  /// Whether anything at all can be reached.
  void CheckInternetConnection(Callback<bool> onCheck);

  /// The login token. It goes out with every request, and into no log.
  QString ApiToken;

  /// The response hook: sees every parsed reply first; false stops it there.
  std::function<bool(const Json&, const Request&)> OnApiData;
  /// Hears of every failure of a request that is not silent.
  std::function<void(ErrorType, const RequestPointer&)> OnApiError;
  /// A reply came for a screen that is gone.
  Event<> OnReplyDropped;

 private:
  static constexpr int maxRepostCount = 3;
  static constexpr int parsedAtOnce = 150 * 1024;  // bytes; longer replies are parsed off the frame loop

  static RequestPointer make(Fields fields, const QString& path, OnSuccess onSuccess, OnFail onFail);

  void addEnvelope(Request& request) const;
  void send(const RequestPointer& request);
  void onReply(const RequestPointer& request, const Http::Reply& reply);
  void fail(ErrorType type, const RequestPointer& request);
  void parse(const RequestPointer& request);
  void deliver(const RequestPointer& request, const Json& reply);
};
