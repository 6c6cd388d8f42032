#pragma once

#include <QColor>

#include "match/MatchController.h"
#include "match/MatchEffectsPresenter.h"
#include "match/MinuteHand.h"

/// The line under the score: what it says, in whose colours, and which effects and sounds come with it. A match bar
/// shows it as it is.
class MatchCommentary : public Owner {
 public:
  struct Line {
    QString text;                               // for a label
    QColor ground, ink;                         // no ground where it is invisible
    std::optional<QColor> blinksTo;             // the ground of a goal, again and again
    bool isOfHome = false;                      // comes from the left
    const Zarvo::MatchPlayer* about = nullptr;  // his face goes with it; he belongs to the match
    bool isSad = false;                         // and shows it
  };

  /// The controller has to live longer.
  explicit MatchCommentary(MatchController& controller);

  const Line& CurrentLine() const { return line_; }
  Event<const Line&> OnLine;

  MatchEffectsPresenter effectsPresenter;
  MinuteHand minuteHand;

 private:
  void OnMatchAction(const MatchAction& action);
  void OnPauseMatch(qint64 club);
  void Show(Line line);
  void ClearOnceRead();
  void ShowEffect(MatchEffect effect, const MatchAction& action);
  double SecondsOnShow(MatchEffect effect, const MatchAction& action) const;
  void PlayAtmosphere();
  /// In the colours of that club, if it plays.
  Line LineOf(qint64 club) const;
  QString Format(const MatchAction& action);
  const Zarvo::MatchPlayer* NamedIn(const MatchAction& action);
  /// The keeper who has saved a shot, if his club tells it; else null.
  const Zarvo::MatchPlayer* KeeperPraisedIn(const MatchAction& action);

  MatchController& controller_;
  Line line_;
  double readAt_ = 0;
  std::size_t atmospheres_ = 0;  // played so far
};
