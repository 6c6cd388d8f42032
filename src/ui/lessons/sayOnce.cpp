/*
 * Shows a staff message unless its event is already marked, and marks it when the message is left.
 * Behind a menu the whole call is put off until the page is uncovered. Both kinds of event go
 * through the same path, with a visitor to pick the store.
 */
#include "ui/lessons/sayOnce.h"

#include "platform/Translations.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/whenUncovered.h"

namespace {

struct IsGiven {
  bool operator()(TutorialEvent event) const { return isDone(event); }
  bool operator()(PlayerPrefsEvent event) const { return PlayerPrefsHelper::IsComplete(event); }
};

struct MarkGiven {
  void operator()(TutorialEvent event) const { markDone(event); }
  void operator()(PlayerPrefsEvent event) const { PlayerPrefsHelper::MarkAsComplete(event); }
};

}  // namespace

void sayOnce(std::variant<TutorialEvent, PlayerPrefsEvent> event, int personnelType, const QString& words,
             const char* answer, std::function<void()> onRead) {
  if (std::visit(IsGiven(), event)) return;
  if (isBehindMenu()) {  // until then the page may want to say it several times
    // Calls itself again, so the mark is checked anew and advice given in the meantime isn't
    // repeated. The answer is kept as a bare pointer until then: pass a literal, or text that
    // lives as long.
    return whenUncovered(*PageManager::Instance().CurrentPage,
                         [=] { sayOnce(event, personnelType, words, answer, onRead); });
  }
  // Holds copies, since it runs after this call has returned. The mark comes before onRead, which
  // therefore already finds the advice given.
  const auto count = [event, onRead = std::move(onRead)](const SceneItem&) {
    std::visit(MarkGiven(), event);
    if (onRead) onRead();
  };
  openOnce(StaffModal{.personnelType = personnelType,
                      .mainText = words,
                      .buttonText = text(answer),
                      .onLeaving = {Modal::Instance(), count}});
}
