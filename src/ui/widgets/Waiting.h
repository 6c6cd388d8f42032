#pragma once

#include <QtQml/qqmlregistration.h>

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/refreshWhenDue.h"

/// Stands around everything that a screen can only show when the game server has answered. Until then a ball turns
/// here, with reassuring words after a while; when it fails, the reason and "Try again" stand here; when there is
/// nothing, a sentence and a way on do.
///
///     waiting->Load<SquadReply>([this](const SquadReply& squad) { ShowSquad(squad); });
///
/// The reply names its call: `static constexpr auto call = "club/get-squad";`. One with fields is told here, before
/// the function.
///
/// This stays true while the page is open: when something has come due, it is loaded again, unnoticed, and shown by the
/// same function (see refreshWhenDue). Where a reply tells when that will be, the function returns it:
///
///     waiting->Load<HubReply>([this](const HubReply& hub) {
///       ShowHub(hub);
///       return soonest({hub.toNextQuest, hub.toNextMatch});
///     });
///
/// One request is under way at a time: the answer to an older one no longer counts.
class Waiting : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(WaitingBehaviour)
  WIDGET(SceneItem, content)  // what the template puts inside
  WIDGET(MainButton, wayOn)
  WIDGET(MainButton, otherWay)
  Q_PROPERTY(Stage stage READ stage NOTIFY changed)
  Q_PROPERTY(QString words READ words NOTIFY changed)

 public:
  enum class Stage { Idle, Loading, Empty, Failed, Done };  // from Empty on there is something to see
  Q_ENUM(Stage)

  using Call = APICallManager::Call;

  static constexpr double ballAppearsAfter = 0.3;  // seconds; a quick answer needs none

  /// Asks the server, hands over the "data" of its reply, and keeps it true. A reply with "error", without "data" or
  /// that cannot be read has failed.
  template <class Reply, class Show>
  void Load(Call call, Show show) {
    Ask({.call = std::move(call), .show = DataTo<Reply>(std::move(show)), .isKeptTrue = true});
  }
  /// For a reply that names its call.
  template <class Reply, class Show>
  void Load(Show show) {
    Load<Reply>({Reply::call}, std::move(show));
  }
  /// For what time doesn't change, and for what must not change while the user works on it, such as a form.
  template <class Reply, class Show>
  void LoadOnce(Call call, Show show) {
    Ask({.call = std::move(call), .show = DataTo<Reply>(std::move(show))});
  }
  template <class Reply, class Show>
  void LoadOnce(Show show) {
    LoadOnce<Reply>({Reply::call}, std::move(show));
  }
  /// More of a list that stands here. When it can't be had, the list stays, and a message tells why.
  template <class Reply, class Show>
  void LoadMore(Call call, Show show) {
    if (!isLoading_) Ask({.call = std::move(call), .show = DataTo<Reply>(std::move(show)), .kind = Kind::More});
  }
  /// The same with the whole reply, for the few calls that tell something beside their "error".
  template <class Show>
  void LoadWhole(Call call, Show show) {
    Ask({.call = std::move(call), .show = WholeTo(std::move(show)), .kind = Kind::Whole, .isKeptTrue = true});
  }
  template <class Show>
  void LoadWholeOnce(Call call, Show show) {
    Ask({.call = std::move(call), .show = WholeTo(std::move(show)), .kind = Kind::Whole});
  }
  /// Asks for the same again.
  void Reload();

  /// Something else has to end before Load.
  void ShowLoading();
  /// Nothing has to be asked for.
  void ShowContent();
  /// It could not be had, and why; the user may try again.
  void ShowFailed(const QString& reason = {});
  /// There is nothing to show, and why. The way on is a button with these words.
  void ShowEmpty(const QString& words, const QString& wayOnText = {}, std::function<void()> onWayOn = {});
  /// A second button then, below the first.
  void OfferOtherWay(const QString& words, std::function<void()> onPress);

  bool IsLoading() const { return isLoading_; }
  Stage stage() const { return stage_; }
  QString words() const { return words_; }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  enum class Kind { Data, More, Whole };
  struct Request {
    Call call;
    std::function<DueIn(const Json& reply)> show;
    Kind kind = Kind::Data;
    bool isKeptTrue = false;

    bool hasFailed(const Json& reply) const;
  };

  template <class Show>
  static auto WholeTo(Show show) {
    return [show = std::move(show)](const Json& reply) -> DueIn {
      if constexpr (std::is_void_v<decltype(show(reply))>) {
        show(reply);
        return {};
      } else {
        return show(reply);
      }
    };
  }
  template <class Reply, class Show>
  static auto DataTo(Show show) {
    return WholeTo([show = std::move(show)](const Json& reply) { return show(recordFrom<Reply>(reply.at("data"))); });
  }
  void Ask(Request request);
  void OnReply(const Json& reply);
  void OfferRetry();
  void AwaitLine();
  void Enter(Stage stage, const QString& words = {});

  Request request_;
  std::unique_ptr<Owner> question_;  // of the request under way
  bool isLoading_ = false;
  Stage stage_ = Stage::Idle;
  QString words_;
};
