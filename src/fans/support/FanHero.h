#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "records/ClubKit.h"

/// A fan who holds up the scarf of a great club, and below him a figure that counts.
class FanHero : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanHeroBehaviour)
  WIDGET(PlayerModel, fan)
  WIDGET(Label, figure)
  WIDGET(Label, note)
  Q_PROPERTY(QString club MEMBER club_ NOTIFY shown)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY shown)
  Q_PROPERTY(QColor second MEMBER second_ NOTIFY shown)

 public:
  void show(const QString& club, const std::optional<Zarvo::ClubKit>& kit);
  /// The user's own great club, or a question when he has none.
  void showOwn();

 Q_SIGNALS:
  void shown();

 private:
  QString club_;
  QColor colour_, second_;
};
