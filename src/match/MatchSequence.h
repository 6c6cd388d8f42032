#pragma once

#include "match/MatchController.h"
#include "match/clips/ClipViewer.h"

/// Tells the minutes of a match with clips: line after line, each with its clip where it has one. Nothing is told
/// twice, and what a new minute interrupts is told in short before it.
class MatchSequence : public Owner {
 public:
  /// The controller has to live longer.
  explicit MatchSequence(MatchController& controller);

  /// What is on the pitch now.
  ClipViewer clipViewer;

 private:
  void OnMatchSequenceMin(const std::vector<MatchActions>& minute);
  void OnForceEndLiveMin();
  void Forget();
  Routine RunMatchActionsFromHere();
  void Tell(const MatchAction& action);

  MatchController& controller_;
  MatchActions actions_;
  std::size_t told_ = 0;  // of the actions
  std::size_t late_ = 0;  // the first ones belong to an earlier minute
  double lineDueAt_ = 0;  // when one sees what the first of them tells
};
