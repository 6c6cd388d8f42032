#pragma once

#include "home/season/SeasonEvaluation.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

struct SeasonEvaluationModal {
  static constexpr auto modal = "SeasonEvaluation_Modal";
  static constexpr auto news = "season";
  Json season;  // a SeasonEvaluation, as the server tells it only once
};

inline Json toJson(const SeasonEvaluationModal& told) { return told.season; }
inline void read(const Json& json, SeasonEvaluationModal& told) { told.season = json; }

/// One competition of the season.
class SeasonResult : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonResultBehaviour)
  WIDGET(Label, words)
  Q_PROPERTY(bool isWon MEMBER isWon_ NOTIFY changed)
  Q_PROPERTY(bool isPromotion MEMBER isPromotion_ NOTIFY changed)

 public:
  void show(const SeasonOutcome& outcome);

 Q_SIGNALS:
  void changed();

 private:
  bool isWon_ = false;
  bool isPromotion_ = false;
};

/// The season is over: what it brought in each competition, what the board says about it, and the reward.
class SeasonEvaluation_Modal : public SceneItem, public ModalContent<SeasonEvaluationModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonEvaluation_ModalBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(SeasonResult, league)
  WIDGET(SeasonResult, cup)
  WIDGET(SeasonResult, champions)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(Picture, president)
  WIDGET(Label, boardComment)
  WIDGET(MainButton, claimButton)
  Q_PROPERTY(double loginShare MEMBER loginShare_ NOTIFY changed)  // of the season's days
  Q_PROPERTY(QString loginText MEMBER loginText_ NOTIFY changed)
  Q_PROPERTY(bool hasReward MEMBER hasReward_ NOTIFY changed)
  Q_PROPERTY(QString trophy MEMBER trophy_ NOTIFY changed)  // which the captain lifts
  Q_PROPERTY(bool isTold MEMBER isTold_ NOTIFY changed)     // nothing is seen before the greeting has gone

 public:
  void Set(const SeasonEvaluationModal& opened) override;
  void Close() override;

 Q_SIGNALS:
  void changed();

 protected:
  void onDisable() override;

 private:
  void ShowResults(const SeasonEvaluation::Status& reached);
  void KeepRewardBack() const;
  void ShowTeam(bool isPromotion, int boardComment);

  Json rewards_;
  double loginShare_ = 0;
  QString loginText_;
  bool hasReward_ = false;
  QString trophy_;
  bool isTold_ = false;
  bool isClaimed_ = false;
};
