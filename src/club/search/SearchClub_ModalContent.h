#pragma once

#include "platform/items/InputField.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

struct SearchClubModal {
  static constexpr auto modal = "SearchClub_ModalContent";
};

/// Finds clubs by their name, their manager's name or their number, a second after the last letter. A tap on one opens
/// it.
class SearchClub_ModalContent : public SceneItem, public ModalContent<SearchClubModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SearchClub_ModalContentBehaviour)
  WIDGET(InputField, searchfield)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)

 public:
  void Set(const SearchClubModal&) override;

 private:
  void OnTextChanged(const QString& text);
  void DoSearch(const QString& name);
};
