#pragma once

#include "home/HubReply.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

class DailyQuests;

/// A card of the box of daily quests: a quest with its reward and how far it has come, or an empty place. The first
/// empty place of a visit counts down to the next quest; the others are locked.
class DailyQuest : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(DailyQuestBehaviour)
  WIDGET(SceneItem, canvas)
  WIDGET(SceneItem, quest)
  WIDGET(Label, questDescription)
  WIDGET(Label, rewardLabel)
  WIDGET(SceneItem, progressBarObj)
  WIDGET(MainButton, claimBtn)
  WIDGET(MainButton, closeBtn)
  WIDGET(Picture, padlockIcon)
  WIDGET(Label, nextQuestAvailableLabel)
  Q_PROPERTY(double progress READ progress NOTIFY changed)
  Q_PROPERTY(QString progressText READ progressText NOTIFY changed)

 public:
  void SetQuest(DailyQuests& box, const HubReply::Quest& quest);
  void SetCountdown(qint64 endsAt);  // Unix time
  void SetLocked();

  qint64 QuestID() const { return quest_.id; }
  double progress() const { return quest_.goal > 0 ? quest_.current / quest_.goal : 0; }
  QString progressText() const;

  void Appear();
  /// The quest is done with: the card shrinks away, and the cards beside it close up.
  void HideThisObject();

  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void changed();

 private:
  void ShowEmpty();
  void ClaimQuest();
  void AskToSkip();

  DailyQuests* box_ = nullptr;
  HubReply::Quest quest_;
  bool isEmpty_ = true;
  bool isLeaving_ = false;
};

/// What a quest asks, in the user's language.
QString questDescription(const HubReply::Quest& quest);
/// Opens the screen on which a quest is done.
void goToQuest(const HubReply::Quest& quest);

/// The three places for quests.
class DailyQuests : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(DailyQuestsBehaviour)
  WIDGET(QQuickItem, dailyQuestsHolder)

 public:
  static constexpr int places = 3;

  void Show(const HubReply& reply);
  DailyQuest& SpawnEmptyQuest();

  /// While a claimed card leaves, no other one can be claimed.
  bool isAnimating = false;

 private:
  DailyQuest& AddCard();

  std::optional<std::vector<HubReply::Quest>> shown_;
  qint64 nextQuestAt_ = 0;  // Unix time
  bool firstEmptyHasSpawned_ = false;
};
