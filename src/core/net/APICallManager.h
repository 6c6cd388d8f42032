#pragma once

#include <QDeadlineTimer>
#include <QImage>
#include <QObject>
#include <nlohmann/json.hpp>

#include "platform/Callback.h"
#include "platform/Event.h"
#include "platform/device/Http.h"

/// The only road to the game server. A request goes out with the envelope that every request carries; its reply is a
/// JSON object, which the response hook sees before the caller. A failed transfer is sent again up to three times,
/// except where that could do something twice.
///
/// A request ends within half a minute and in exactly one way: with its success callback, with its failure callback, or
/// with neither when who asked is gone. What only reads ("club/get-fixtures") ends together with him.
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

  static inline int longestCall = 30'000;  // milliseconds
  /// What a failure says when the server talks of something else, such as maintenance: the user has read it.
  static constexpr auto stopped = "stopped";
  /// What a place of the screen's own says then: the reason that onFail was given, or that something went wrong.
  static QString wordsOf(const QString& failure);

  /// What somebody asks for. Whatever is special about it stands beside it:
  ///
  ///     Ask({.path = "user/save-rating", .fields = {{"rating", "5"}}, .isSilent = true});
  struct Call {
    QString path;
    Fields fields = {};  // posted as a form
    bool isGet = false;
    bool isSentOnce = false;        // it must not happen twice
    bool isOrder = false;           // sent once, too, with twice the time: a late answer is better than none
    bool tellsUser = false;         // a message appears when it fails; onFail is run after that
    bool isSilent = false;          // a report: nobody needs to hear of its failure
    QString token = {};             // of another account than the one that is signed in
    std::optional<Json> json = {};  // sent instead of the fields, with PUT
    std::optional<Http::File> file = {};
  };

  struct Request : Call {
    OnSuccess onSuccess = {};
    OnFail onFail = {};                       // run by the error handler
    Callback<const Request&> onRequest = {};  // instead of both: the reply as it came

    int count = 0;                         // re-sends so far
    QDeadlineTimer deadline{longestCall};  // for all its transfers together
    QPointer<Http::Transfer> transfer = {};

    QString url = {};  // without secrets
    int code = 0;
    QString error = {};
    QString exception = {};
    QByteArray response = {};
    std::vector<std::pair<QByteArray, QByteArray>> headers = {};

    bool isAbandoned() const { return onRequest ? onRequest.isOrphaned() : onSuccess && onSuccess.isOrphaned(); }
    /// Such a request changes nothing at the server: nobody misses it when it is broken off.
    bool onlyReads() const { return path.section('/', -1).startsWith("get-"); }
  };
  using RequestPointer = std::shared_ptr<Request>;

  static APICallManager& Instance();

  /// Who asks tells of a failure himself, unless the call says otherwise: onFail gets the reason in the user's words,
  /// where there is one, or `stopped`. A login that is lost is noticed all the same.
  void Ask(const Call& call, OnSuccess onSuccess = {}, OnFail onFail = {});
  /// The picture is null when there is none, or none can be had: nobody needs a message about that.
  void GetTexture(const Call& call, Callback<const QImage&> onPicture);

  /// Whether anything at all can be reached: whatever answers is enough.
  void CheckInternetConnection(Callback<bool> onCheck);

  /// The login token. It goes out with every request, and into no log.
  QString ApiToken;

  /// The response hook: sees every parsed reply first. With false the request has failed, and the user knows why.
  std::function<bool(const Json&, const Request&)> OnApiData;
  /// Hears of every failure of a request that is not silent.
  std::function<void(ErrorType, const RequestPointer&)> OnApiError;
  /// A request ended whose screen is gone, and no other is waited for.
  Event<> OnReplyDropped;

 private:
  static constexpr int maxRepostCount = 3;
  static constexpr int parsedAtOnce = 150 * 1024;  // bytes; longer replies are parsed off the frame loop

  APICallManager();

  void start(Request request);
  static void addEnvelope(Request& request);
  void letGoOfAbandoned();
  void send(const RequestPointer& request);
  void onReply(const RequestPointer& request, const Http::Reply& reply);
  void fail(ErrorType type, const RequestPointer& request);
  void parse(const RequestPointer& request);
  void deliver(const RequestPointer& request, const Json& reply);
  void drop(const Request& request);

  std::vector<std::weak_ptr<Request>> underWay_;
};
