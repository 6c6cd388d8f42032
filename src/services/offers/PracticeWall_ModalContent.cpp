#include "services/offers/PracticeWall_ModalContent.h"

#include "platform/motion/Tween.h"
#include "platform/scene/childrenOf.h"

void PracticeWall_ModalContent::Set(const PracticeWallModal& opened) {
  constexpr double length = 3;  // seconds
  closeButton->ButtonClick = [this] { Close(); };
  std::size_t next = 0;
  for (MainButton* button : childrenOf<MainButton>(*tasks)) {
    button->setActive(next < opened.tasks.size());
    if (!button->isActive()) continue;
    const WallTask task = opened.tasks[next++];
    button->SetLabelZarvo(task.credits, "+");
    button->useConfirm = false;
    button->ButtonClick = [this, button, task, onDone = opened.onDone] {
      tasks->setEnabled(false);
      button->SetBusy(true);
      tween::after(*this, length, [this, task, onDone] {
        Close();
        onDone(task);
      });
    };
  }
}
