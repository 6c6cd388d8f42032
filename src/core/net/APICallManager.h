#pragma once

#include <QDeadlineTimer>
#include <QImage>
#include <QObject>
#include <nlohmann/json.hpp>

#include "platform/Callback.h"
#include "platform/Event.h"
#include "platform/Guard.h"
#include "platform/device/Http.h"

/// The only road to the game server. A request goes out with the envelope that every request carries; its reply is a
/// JSON object, which the response hook sees before the caller. A failed transfer is sent again up to three times,
/// except where that could do something twice.
///
/// A request ends within half a minute and in exactly one way: with its success callback, with its failure callback, or
/// with neither when its owner is gone. Calls that only read ("club/get-fixtures") are broken off together with their
/// owner.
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
  /// What onFail gets when the server has answered with a message of its own, such as maintenance, which the user has
  /// read.
  static constexpr auto stopped = "stopped";
  /// What it gets when an order hasn't left the device, so that the server can't have carried it out.
  static constexpr auto unsent = "unsent";
  /// What it gets when the login had expired: the server has done nothing, and the user is being signed in again.
  static constexpr auto signedOut = "signed_out";
  /// For a label on the screen: the reason that onFail was given, or "something went wrong".
  static QString WordsOf(const QString& failure);

  /// What somebody asks for. Whatever is special about it stands beside it:
  ///
  ///     Ask({.path = "user/save-rating", .fields = {{"rating", "5"}}, .isSilent = true});
  struct Call {
    QString path;
    Fields fields = {};  // posted as a form
    bool isGet = false;
    bool isSentOnce = false;         // it must not happen twice
    bool isOrder = false;            // sent once, too, with twice the time: a late answer is better than none
    bool tellsUser = false;          // a message appears when it fails; onFail is run after that
    bool saysWhatIsMissing = false;  // the caller itself tells a user who can't pay
    bool isSilent = false;           // a report: nobody needs to hear of its failure
    QString token = {};              // of another account than the one that is signed in
    std::optional<Json> json = {};   // sent instead of the fields, with PUT
    std::optional<Http::File> file = {};
    Place place = Place::current();  // which asks: it goes out with the report of a fault
  };

  struct Request : Call {
    OnSuccess onSuccess = {};
    OnFail onFail = {};                       // run by the error handler
    Callback<const Request&> onRequest = {};  // instead of both: the reply as it came

    int count = 0;                         // re-sends so far
    qint64 number = 0;                     // of the last transfer; later ones have higher numbers
    QDeadlineTimer deadline{longestCall};  // for all its transfers together
    QPointer<Http::Transfer> transfer = {};

    QString url = {};  // without secrets
    int code = 0;
    QString error = {};
    QString exception = {};
    QByteArray response = {};
    bool wasSent = false;
    std::vector<std::pair<QByteArray, QByteArray>> headers = {};

    bool isAbandoned() const { return onRequest ? onRequest.isOrphaned() : onSuccess && onSuccess.isOrphaned(); }
    /// Such a request changes nothing at the server, so it can be broken off.
    bool onlyReads() const { return path.section('/', -1).startsWith("get-"); }
  };
  using RequestPointer = std::shared_ptr<Request>;

  static APICallManager& Instance();

  /// The caller shows a failure itself, unless the call says otherwise: onFail gets the reason in the user's language,
  /// where there is one, or `stopped`. An expired login is renewed all the same.
  void Ask(const Call& call, OnSuccess onSuccess = {}, OnFail onFail = {});
  /// The picture is null when there is none or it can't be loaded; no message appears then.
  void GetTexture(const Call& call, Callback<const QImage&> onPicture);

  /// Whether the device is online: any answer is enough.
  void CheckInternetConnection(Callback<bool> onCheck);

  /// The login token. It goes out with every request, and into no log.
  QString ApiToken;

  /// The response hook: sees every parsed reply first. With false the request has failed, and the user knows why.
  std::function<bool(const Json&, const Request&)> OnApiData;
  /// Hears of every failure of a request that is not silent.
  std::function<void(ErrorType, const RequestPointer&)> OnApiError;
  /// Raised when the last request under way has ended without its owner.
  Event<> OnReplyDropped;

 private:
  static constexpr int maxRepostCount = 3;
  static constexpr int parsedAtOnce = 150 * 1024;  // bytes; longer replies are parsed off the frame loop

  APICallManager();

  void Start(Request request);
  static void AddEnvelope(Request& request);
  void LetGoOfAbandoned();
  void Send(const RequestPointer& request);
  void OnReply(const RequestPointer& request, const Http::Reply& reply);
  void Fail(ErrorType type, const RequestPointer& request);
  void Parse(const RequestPointer& request);
  void Deliver(const RequestPointer& request, const Json& reply);
  void Drop(const Request& request);

  std::vector<std::weak_ptr<Request>> underWay_;
  qint64 sent_ = 0;  // transfers so far
};
