#pragma once

#include "core/util/Json.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// A small task, and what it brings. The server pays it once, by its transaction.
struct WallTask {
  QString transaction;
  int credits = 0;
};

inline void read(const Json& json, WallTask& task) {
  const Members member(json);
  member("transactionID", task.transaction);
  member("credits", task.credits);
}

struct PracticeWallModal {
  static constexpr auto modal = "PracticeWall_ModalContent";
  std::vector<WallTask> tasks;
  std::function<void(const WallTask&)> onDone;
};

/// What opens where there is no wall of offers: a tap begins a task, and a moment later it is done.
class PracticeWall_ModalContent : public SceneItem, public ModalContent<PracticeWallModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PracticeWall_ModalContentBehaviour)
  WIDGET(QQuickItem, tasks)  // a button each
  WIDGET(MainButton, closeButton)

 public:
  void Set(const PracticeWallModal& opened) override;
};
