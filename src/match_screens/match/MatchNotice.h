#pragma once

#include <set>

#include "ui/widgets/controls/MainButton.h"

/// A word about the broadcast, over the pitch: that there never was a match, that it is being prepared, has been
/// lost or did not come, or why something was refused.
class MatchNotice : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchNoticeBehaviour)
  WIDGET(Label, words)
  WIDGET(Label, loadingDots)
  WIDGET(MainButton, again)

 public:
  /// States that last. Of several the last one in this list is shown.
  enum class State { Forfeit, Preparing, Waiting, Lost, Failed };

  static constexpr double flashTime = 5;  // seconds

  void set(State state, bool isSo);
  void showFailure(const QString& reason);
  /// Shows the text for some seconds, in place of any state.
  void flash(const QString& text);
  void endFlash();

 private:
  void show();

  void showDots(int count);

  std::set<State> states_;
  QString reason_, flash_;
};
