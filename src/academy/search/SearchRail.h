#pragma once

#include <QStringList>

#include "academy/YouthReply.h"
#include "platform/items/Slider.h"

/// The kinds of search as packs on a rail: drag or tap. The chosen one stands larger; used ones rest.
class SearchRail : public Slider {
  Q_OBJECT
  QML_NAMED_ELEMENT(SearchRailBehaviour)
  Q_PROPERTY(QStringList prices MEMBER prices_ NOTIFY filled)
  Q_PROPERTY(QList<bool> resting MEMBER resting_ NOTIFY filled)

 public:
  /// The prices are those with so many wishes.
  void show(const YouthReply& reply, int wishes);

 Q_SIGNALS:
  void filled();

 private:
  QStringList prices_;
  QList<bool> resting_;
};
