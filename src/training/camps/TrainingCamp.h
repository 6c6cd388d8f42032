#pragma once

#include "training/camps/CampPicture.h"
#include "training/camps/CampsReply.h"
#include "ui/widgets/controls/MainButton.h"

/// One of the camps: where it is, how hard each line trains there, and what it costs. A closed one says when it opens.
class TrainingCamp : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingCampBehaviour)
  WIDGET(MainButton, buttonTrain)
  WIDGET(MainButton, buttonTrainFree)
  WIDGET(Label, oldPrice)
  WIDGET(Label, inactive)
  Q_PROPERTY(QList<int> balls MEMBER balls_ NOTIFY changed)
  Q_PROPERTY(QList<int> bonusBalls MEMBER bonusBalls_ NOTIFY changed)
  Q_PROPERTY(bool isOpen MEMBER isOpen_ NOTIFY changed)
  Q_PROPERTY(bool isFree MEMBER isFree_ NOTIFY changed)
  Q_PROPERTY(QString offer MEMBER offer_ NOTIFY changed)

 public:
  void Show(const CampsReply::Camp& camp, const std::function<void()>& onStart);

 Q_SIGNALS:
  void changed();

 private:
  QList<int> balls_{0, 0, 0}, bonusBalls_{0, 0, 0};
  bool isOpen_ = false;
  bool isFree_ = false;
  QString offer_;
};
