#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// A country of the row: the one being played is large and has its name, those behind have their points stamped on.
class FlagBehavior : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FlagBehaviour)
  WIDGET(Picture, flag)
  WIDGET(Label, countryName)
  WIDGET(SceneItem, completetionStamp)
  WIDGET(Label, pointsLabel)
  Q_PROPERTY(bool isExpanded READ isExpanded NOTIFY changed)
  Q_PROPERTY(double slot MEMBER slot_ NOTIFY changed)  // what a closed flag takes

 public:
  void Show(const QString& country);
  void SetSlot(double slot);
  void ExpandCountry();
  void CompletedCountry(int points);
  bool isExpanded() const { return isExpanded_; }

 Q_SIGNALS:
  void changed();

 private:
  bool isExpanded_ = false;
  double slot_ = 60;
};
