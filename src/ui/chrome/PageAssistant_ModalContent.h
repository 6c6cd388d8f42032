#pragma once

#include <memory>
#include <vector>

#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffPortrait.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/MainButton.h"

/// A course of help, in the user's language. What only the server knows, such as the time of a kick-off,
/// is filled in each time it is opened.
struct HelpCourse {
  struct Topic {
    QString Title;
    QStringList Advices;
  };
  int PersonnelType = 0;
  std::vector<Topic> Topics;
};

struct PageAssistantModal {
  static constexpr auto modal = "PageAssistant_ModalContent";
  std::shared_ptr<HelpCourse> course;
};

/// The help: a member of the staff explains the page that the user is on. A course has topics, and a topic some pages
/// of advice to leaf through.
class PageAssistant_ModalContent : public SceneItem, public ModalContent<PageAssistantModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PageAssistant_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, holderTopicView)
  WIDGET(SceneItem, holderInfoView)
  WIDGET(MainButton, buttonClose)
  WIDGET(StaffPortrait, staffMember)
  WIDGET(QQuickItem, buttonsTopic)  // holds a button for each topic that a course may have
  WIDGET(Label, labelTopic)
  WIDGET(Label, labelTextBody)
  WIDGET(Label, labelCounter)
  WIDGET(MainButton, buttonTextNext)
  WIDGET(MainButton, buttonTextPrevious)
  WIDGET(MainButton, buttonHome)
  WIDGET(SceneItem, canvasGroupTextBody)

 public:
  using SlideState = Slide::SlideState;

  using Topic = HelpCourse::Topic;
  using Content = HelpCourse;
  using ContentPointer = std::shared_ptr<Content>;

  /// None for a page without help, and none at all before the first lessons are over.
  static ContentPointer GetContent(PageState page, SlideState slide);
  static ContentPointer GetContentPlayerCard();

  /// Whether the user has already opened the help there.
  static bool PageAssistantShownBefore(PageState page, SlideState slide);

  /// The president introduces the help before it opens for the first time.
  static void PopPageAssistant(const ContentPointer& content);

  void Set(const PageAssistantModal& help) override;

 private:
  void ReplaceWords(const std::map<QString, QString>& told);

  void ShowTopicView();
  void ShowInfoView(const Topic& topic);
  void DrawText(int index);

  Content content_;
  Topic topic_;
  int index_ = 0;
};
