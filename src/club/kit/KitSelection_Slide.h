#pragma once

#include "club/kit/KitSelector.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// Opened for one of the club's kits.
class KitSelection_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitSelection_PageBehaviour)

 public:
  static constexpr auto OPTS_KIT_TYPE = "primary";

  explicit KitSelection_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};

/// The user changes what his club wears at home, away or in goal. The server refuses kits that look alike.
class KitSelection_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitSelection_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(KitSelector, kitSelector)
  WIDGET(MainButton, confirm)
  WIDGET(MainButton, cancel)
  WIDGET(SceneItem, error)

 public:
  enum class KIT_TYPE { PRIMARY, SECONDARY, KEEPERARY };

  explicit KitSelection_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}

  static KIT_TYPE kitType();

 protected:
  void OnShow() override;

 private:
  void SendKit();
};
