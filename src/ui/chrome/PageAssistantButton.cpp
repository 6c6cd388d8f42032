#include "ui/chrome/PageAssistantButton.h"

#include "core/config/ConfigManager.h"
#include "core/util/StaffMembers.h"

void PageAssistantButton::SetupFor(PageState page, Slide::SlideState slide) {
  Setup(PageAssistant_ModalContent::GetContent(page, slide),
        PageAssistant_ModalContent::PageAssistantShownBefore(page, slide));
}

void PageAssistantButton::Setup(const PageAssistant_ModalContent::ContentPointer& content, bool shownBefore) {
  setActive(content != nullptr);
  if (!content) return;
  const int speaker = UtilityFunctions::CheckAvailablePersonnel(content->PersonnelType);
  imagePageAssistant->setSprite(ConfigManager::Instance().iconsConfig.GetStaffSpriteSmall(speaker));
  SetRead(shownBefore);
  ButtonClick = [this, content] {
    PageAssistant_ModalContent::PopPageAssistant(content);
    SetRead(true);
    if (OnClick) OnClick();
  };
}

void PageAssistantButton::SetRead(bool isRead) {
  isRead_ = isRead;
  Q_EMIT isReadChanged();
}
