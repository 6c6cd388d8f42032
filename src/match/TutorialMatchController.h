#pragma once

#include "match/MatchController.h"

/// The match on which a new manager learns. It is played back from a report, and at some minutes it waits until he has
/// done what his assistant asks for. The device remembers how far he came, so that he comes back near there.
class TutorialMatchController : public MatchController {
 public:
  /// By the minutes before which they come.
  enum class Lesson { None, Welcome = 1, Booster = 5, Skip = 9, Reminder = 10, Mentality = 24, Substitution = 78 };

  static constexpr auto PLAYER_PREF_TUT_MATCH_TIME = "MATCH_TUTORIAL_TIME";

  TutorialMatchController();

  using MatchController::SetMatch;
  void SetMatch(qint64 thisMatchId) override;
  void SetMatchData() override;
  void GiveOrders(const std::vector<MatchOrder>& orders, Callback<bool> onAnswer) override;

  /// What the match waits for.
  Lesson CurrentLesson() const { return lesson_; }
  /// When it is done, or left out.
  void ContinueWithMatch();

  Event<Lesson> OnLesson;
  Event<> OnLessonOver;
  /// The manager has done it himself. A card may also be played after its lesson.
  Event<Lesson> OnLearnt;

  /// The player who makes room for the substitute in the last lesson. Null when there is no such player.
  const Zarvo::MatchPlayer* TiredPlayer() const { return PlayerAt(Zarvo::MatchPlayer::FCR); }

 protected:
  void OnGetMatchSuccess(Zarvo::MatchReply told) override;
  /// After a break the early lessons are given again; later on only the last one is, and then the match ends.
  void OnFirstPlay() override;
  void Advance() override;

 private:
  Routine EndSoon();
  void Reach(int minute);
  bool CanTeach(Lesson lesson) const;
  const Zarvo::MatchPlayer* PlayerAt(Zarvo::MatchPlayer::FieldPositions place) const;

  int reached_ = 0;  // the minute
  Lesson lesson_ = Lesson::None;
};
