#pragma once

#include "club/kit/KitPart.h"
#include "platform/items/Toggle.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/widgets/controls/MainButton.h"

/// What can be changed on one part of a kit: its pattern, which stands between its neighbours, its three colours, and a
/// shirt's collar.
class KitSelectonPanel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitSelectonPanelBehaviour)
  WIDGET(MainButton, patternsLeft)
  WIDGET(MainButton, patternsRight)
  WIDGET(Label, patternsT)
  WIDGET(PhotoShootRequester, patternBefore)
  WIDGET(PhotoShootRequester, patternChosen)
  WIDGET(PhotoShootRequester, patternAfter)
  WIDGET(QQuickItem, colours)  // a button for each
  WIDGET(Toggle, poloNeck)

 public:
  void SetPanel(KIT_PANEL_TYPE type, const Zarvo::ClubKit& kit);
  std::function<void(const Zarvo::ClubKit&)> OnKitChange;

 private:
  int Index() const;
  QString PatternAt(int steps) const;
  void Step(int steps);
  void Show();
  void PickColour(int number);
  void Change(QString Zarvo::ClubKit::*field, const QString& value);

  KIT_PANEL_TYPE type_ = KIT_PANEL_TYPE::SHIRT;
  Zarvo::ClubKit kit_;
};
