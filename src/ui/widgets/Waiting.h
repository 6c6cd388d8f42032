#pragma once

#include <QtQml/qqmlregistration.h>

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// Stands around everything that a screen can only show when the game server has answered. Until then a ball turns
/// here, with reassuring words after a while; when it fails, the reason and "Try again" stand here; when there is
/// nothing, a sentence and a way on do.
///
///     waiting->LoadOnce<SquadReply>({"club/get-squad"}, [this](const SquadReply& squad) { ShowSquad(squad); });
///
/// One request is under way at a time: the answer to an older one no longer counts.
class Waiting : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(WaitingBehaviour)
  WIDGET(SceneItem, content)  // what the template puts inside
  WIDGET(MainButton, wayOn)
  Q_PROPERTY(Stage stage READ stage NOTIFY changed)
  Q_PROPERTY(QString words READ words NOTIFY changed)

 public:
  enum class Stage { Idle, Loading, Empty, Failed, Done };  // from Empty on there is something to see
  Q_ENUM(Stage)

  using Call = APICallManager::Call;

  static constexpr double ballAppearsAfter = 0.3;  // seconds; a quick answer needs none

  /// Asks the server, and hands over the "data" of its reply. A reply with "error", without "data" or that cannot be
  /// read has failed.
  template <class Reply>
  void LoadOnce(Call call, std::function<void(const Reply&)> show) {
    load(std::move(call), dataTo(std::move(show)), Kind::Data);
  }
  /// More of a list that stands here. When it can't be had, the list stays, and a message tells why.
  template <class Reply>
  void LoadMore(Call call, std::function<void(const Reply&)> show) {
    if (!isLoading_) load(std::move(call), dataTo(std::move(show)), Kind::More);
  }
  /// Hands over the whole reply, for the few calls that tell something beside their "error".
  void LoadWholeOnce(Call call, std::function<void(const Json&)> show) {
    load(std::move(call), std::move(show), Kind::Whole);
  }
  /// Asks for the same again.
  void Reload();

  /// Something else has to end before LoadOnce.
  void ShowLoading();
  /// Nothing has to be asked for.
  void ShowContent();
  /// It could not be had, and why; he may try again.
  void ShowFailed(const QString& reason = {});
  /// There is nothing to show, and why. The way on is a button with these words.
  void ShowEmpty(const QString& words, const QString& wayOnText = {}, std::function<void()> onWayOn = {});

  bool isLoading() const { return isLoading_; }
  Stage stage() const { return stage_; }
  QString words() const { return words_; }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  using Show = std::function<void(const Json&)>;
  enum class Kind { Data, More, Whole };

  template <class Reply>
  static Show dataTo(std::function<void(const Reply&)> show) {
    return [show = std::move(show)](const Json& reply) { show(recordFrom<Reply>(reply.at("data"))); };
  }
  void load(Call call, Show show, Kind kind);
  void OnReply(const Json& reply);
  void OfferRetry();
  void enter(Stage stage, const QString& words = {});

  Call call_;
  Show show_;
  Kind kind_ = Kind::Data;
  std::unique_ptr<Owner> question_;  // of the request under way
  bool isLoading_ = false;
  Stage stage_ = Stage::Idle;
  QString words_;
};
