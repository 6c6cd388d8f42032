#pragma once

#include <QtQml/qqmlregistration.h>

#include "core/config/PageStateForward.h"
#include "platform/scene/OptionalWidget.h"
#include "platform/scene/SceneItem.h"
#include "ui/navigation/PageOptions.h"
#include "ui/navigation/UI_Page.h"
#include "ui/widgets/controls/Tabs.h"

class Slide;

/// The base of every page: a full screen with a row of slides. Most pages are no more than a title and a slide,
/// which stand in the table of PageConfig; one with behaviour of its own has a class.
class OrvanePage : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  WIDGET(UI_Page, row)
  OPTIONAL_WIDGET(Tabs, tabs)  // they lead to the slides

 public:
  PageState pageState = {};

  /// The title in the top bar.
  virtual QString GetPageName() const;
  /// The slide that a link of the server names: that is its objectName in the template.
  Slide* GetSlide(const QString& name) const;
  /// The slide to open at when nothing else names one.
  virtual Slide* GetDefaultSlide() const { return nullptr; }

  void ShowLoadingOverlay();
  void HideLoadingOverlay();

  void RemoveSlides(const std::vector<Slide*>& slides);
  void RemoveSlide(Slide* slide) { RemoveSlides({slide}); }
  void HideSlide(Slide& slide);
  void ShowSlide(Slide& slide);

  /// Runs OnShow when it has not run yet.
  void CheckOnShow();

 protected:
  /// Runs once for each page object, when the page is first published and before its slides are laid out.
  virtual void OnShow() {}

 private:
  void BindTabs();

  bool onShowCalledAlready_ = false;
};
