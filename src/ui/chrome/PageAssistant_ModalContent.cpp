#include "ui/chrome/PageAssistant_ModalContent.h"

#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/chrome/VisitedHelp.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

namespace {

const QStringList serverWords{"[sllow]", "[sllowplus1]", "[kickofftime]", "[finalkickofftime]",
                              "[day]",   "[maxskillsum]"};
constexpr auto usualSkillSum = "2000";

struct HelpReply {
  static constexpr auto call = "user/get-page-assistant";

  std::map<QString, QString> words;
};

void read(const Json& json, HelpReply& reply) { Members{json}.filled("replace", reply.words); }

template <class Change>
void forEachText(PageAssistant_ModalContent::Content& content, Change change) {
  for (auto& topic : content.Topics) {
    change(topic.Title);
    for (QString& advice : topic.Advices) change(advice);
  }
}

bool needsServer(PageAssistant_ModalContent::Content& content) {
  bool isNeeded = false;
  forEachText(content, [&](const QString& text) {
    for (const QString& word : serverWords) isNeeded |= text.contains(word);
  });
  return isNeeded;
}

}  // namespace

bool PageAssistant_ModalContent::PageAssistantShownBefore(PageState page, SlideState slide) {
  return VisitedHelp::Instance().has(page, slide);
}

void PageAssistant_ModalContent::PopPageAssistant(const ContentPointer& content) {
  constexpr auto introduced = PlayerPrefsEvent::PAGE_ASSISTANT_FIRST_TIME_SHOWN;
  if (PlayerPrefsHelper::IsComplete(introduced)) return openModal(PageAssistantModal{content});
  openModal(StaffModal{.personnelType = StaffMembers::PRESIDENT,
                       .mainText = text("Help/Advice_explainintro"),
                       .buttonText = text("Help/I am ready to learn"),
                       .onAnswer = {Modal::Instance(), [content] { openModal(PageAssistantModal{content}); }},
                       .onLeaving = [](const SceneItem&) { PlayerPrefsHelper::MarkAsComplete(introduced); }});
}

void PageAssistant_ModalContent::Set(const PageAssistantModal& help) {
  content_ = *help.course;
  buttonHome->ButtonClick = [this] { ShowTopicView(); };
  buttonTextNext->ButtonClick = [this] { DrawText(index_ + 1); };
  buttonTextPrevious->ButtonClick = [this] { DrawText(index_ - 1); };
  holderTopicView->setActive(false);
  holderInfoView->setActive(false);
  staffMember->show(content_.PersonnelType);

  const PageManager& pages = PageManager::Instance();
  const SlideState slide = pages.CurrentSlide ? pages.CurrentSlide->slideState : SlideState::EMPTY_IGNORE;
  VisitedHelp::Instance().add(pages.CurrentPageState, slide);
  if (!needsServer(content_)) {
    waiting->ShowContent();
    return ReplaceWords({});
  }
  waiting->LoadOnce<HelpReply>([this](const HelpReply& reply) { ReplaceWords(reply.words); });
}

// --- Words that stand for something ---

void PageAssistant_ModalContent::ReplaceWords(const std::map<QString, QString>& told) {
  std::vector<std::pair<QString, QString>> words;
  for (const QString& word : serverWords) {
    const auto found = told.find(word);
    const bool isTold = found != told.end() && !found->second.isEmpty();
    QString value = isTold ? found->second : word == "[maxskillsum]" ? usualSkillSum : "";
    if (word.startsWith("[sllow")) value = LocalizeHelper::GetFormattedLeagueNameFromAbbreviation(value);
    words.emplace_back(word, RichText::plain(value));
  }
  words.emplace_back("[franchise]", RichText::plain(ownFranchise().nameMed));
  words.emplace_back("[credits]", SpriteHelper::CREDIT_COIN);
  forEachText(content_, [&](QString& text) {
    for (const auto& [word, value] : words) text.replace(word, value);
  });
  ShowTopicView();
}

// --- Views ---

void PageAssistant_ModalContent::ShowTopicView() {
  const std::vector<Topic>& topics = content_.Topics;
  const bool isSingle = topics.size() == 1;
  buttonHome->setActive(!isSingle);
  if (isSingle) return ShowInfoView(topics.front());

  holderInfoView->setActive(false);
  holderTopicView->setActive(true);
  std::size_t index = 0;
  for (QQuickItem* item : buttonsTopic->childItems()) {
    auto* button = qobject_cast<MainButton*>(item);
    if (!button) continue;
    button->setActive(index < topics.size());
    if (index == topics.size()) continue;
    const Topic& topic = topics[index++];
    button->SetLabel(topic.Title);
    button->ButtonClick = [this, &topic] { ShowInfoView(topic); };
  }
}

void PageAssistant_ModalContent::ShowInfoView(const Topic& topic) {
  topic_ = topic;
  holderTopicView->setActive(false);
  holderInfoView->setActive(true);
  labelTopic->setText(topic.Title);
  const bool canLeaf = topic.Advices.size() > 1 || content_.Topics.size() > 1;
  using enum MainButton::ButtonColors;
  buttonTextNext->SetButtonColor(canLeaf ? Green : Grey);
  buttonTextPrevious->SetButtonColor(canLeaf ? Blue : Grey);
  buttonTextNext->SetInteractable(canLeaf);
  buttonTextPrevious->SetInteractable(canLeaf);
  DrawText(0);
}

void PageAssistant_ModalContent::DrawText(int index) {
  const int count = int(topic_.Advices.size());
  if (count == 0) return;
  index_ = (index + count) % count;
  labelTextBody->setText(topic_.Advices[index_]);
  labelCounter->setText(QStringLiteral("%1 / %2").arg(index_ + 1).arg(count));
  tweens().cancel(*canvasGroupTextBody);
  canvasGroupTextBody->setOpacity(0);
  tween::fadeTo(*canvasGroupTextBody, 1, 0.3);
}
