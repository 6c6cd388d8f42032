#pragma once

#include "ui/chrome/PageAssistant_ModalContent.h"

/// The member of the staff who can explain the page. A mark tells whether he has done so before.
class PageAssistantButton : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(PageAssistantButtonBehaviour)
  WIDGET(Picture, imagePageAssistant)
  Q_PROPERTY(bool isRead MEMBER isRead_ NOTIFY isReadChanged)

 public:
  /// The help that belongs to a page.
  void SetupFor(PageState page, Slide::SlideState slide);
  /// Without a content there is no button.
  void Setup(const PageAssistant_ModalContent::ContentPointer& content, bool shownBefore);

  std::function<void()> OnClick;

 Q_SIGNALS:
  void isReadChanged();

 private:
  void SetRead(bool isRead);

  bool isRead_ = false;
};
