#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// An achievement for a show-case: its picture, its title, and what it was earned with. Grey until the club has it.
class AchievementTile : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AchievementTileBehaviour)
  WIDGET(Picture, icon)
  WIDGET(Label, header)
  WIDGET(Label, description)
  Q_PROPERTY(bool owned MEMBER owned_ NOTIFY changed)

 public:
  /// What a season can be remembered for.
  static const QStringList& Kinds();

  void SetupInfo(const QString& kind, bool isOwned);

 Q_SIGNALS:
  void changed();

 private:
  bool owned_ = false;
};
