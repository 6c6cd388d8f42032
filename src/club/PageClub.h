#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/scene/Look.h"
#include "records/Club.h"

/// What the pages about a club's past wear: its own colours, also those of a rival. Only the reply for a club's main
/// page has its colours; they are remembered for the other pages.
class PageClub : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON
  Q_PROPERTY(QColor colour READ colour NOTIFY changed)
  Q_PROPERTY(QColor second READ second NOTIFY changed)
  Q_PROPERTY(QColor ink READ ink NOTIFY changed)  // text on the colour

 public:
  static PageClub& Instance();
  static PageClub* create(QQmlEngine*, QJSEngine*);

  void Remember(const Zarvo::Club& rival);
  /// None on the pages of the user's own club.
  const Zarvo::Club* rival() const;

  QColor colour() const;
  QColor second() const;
  QColor ink() const { return Look::inkOn(colour()); }

 Q_SIGNALS:
  void changed();

 private:
  PageClub();

  Zarvo::Club rival_;
};
