#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/scene/SceneItem.h"
#include "ui/navigation/PageOptions.h"

/// The base of every slide. Its work begins in OnShow, which runs when the slide becomes the current one: by default
/// the first time only.
class Slide : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(bool onlyRunOnShowOnce MEMBER onlyRunOnShowOnce)
  Q_PROPERTY(SlideState slideState MEMBER slideState)

 public:
  /// Which course of the page assistant belongs to the slide.
  enum class SlideState { EMPTY_IGNORE, CLUB_OWN, CLUB_HISTORY, CLUB_PLAYERS, CLUB_FIXTURES, CLUB_STAFF };
  Q_ENUM(SlideState)

  explicit Slide(QQuickItem* parent = nullptr);

  /// What the title says after the page's own name.
  virtual QString GetSlideName() const { return {}; }
  /// How a page hands data to its slides.
  virtual void RunSlide() {}
  virtual void RunSlide(const Json&) {}

  bool IsCurrentSlide() const;
  /// Whether the slide was current at the last CheckOnShow.
  bool IsVisible() const { return isCurrent_; }

  void CheckOnShow();
  void SetSlideVisibility();
  virtual void ShowSlide() { setOpacity(1); }
  void HideSlide() { setOpacity(0); }
  /// Runs OnShow now, current or not; once only where the slide is so set.
  void PublicOnShow();

  void ShowLoadingOverlay(bool hasDimmedBackground = true);
  void HideLoadingOverlay();

  SlideState slideState = SlideState::EMPTY_IGNORE;
  bool onlyRunOnShowOnce = true;
  /// For a slide inside another one, which calls OnShow itself.
  bool CheckOnShowDisabled = false;

 protected:
  virtual void OnShow() {}
  void onEnable() override;
  void onDisable() override;

 private:
  bool isCurrent_ = false;
  bool firstOnShowHasRun_ = false;
};

/// A slide whose content is copied from a template when it is first seen or asked: most visitors of a page see only one
/// of its slides. It loads as soon as its edge comes into view.
class SlideContainer : public Slide {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString slidePrefab MEMBER slidePrefab_)
  Q_PROPERTY(bool loadsWhenArrived MEMBER loadsWhenArrived_)  // because it then speaks, or reveals something

 public:
  QString GetSlideName() const override;
  void RunSlide() override;
  void RunSlide(const Json& data) override;
  void ShowSlide() override;

  /// The slide inside; none without a template.
  Slide* AddSlide();

 protected:
  void OnShow() override;
  virtual void OnAddSlide(Slide&) {}

 private:
  QString slidePrefab_;
  bool loadsWhenArrived_ = false;
  Slide* slide_ = nullptr;
};
