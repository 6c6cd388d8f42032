#pragma once

#include <QtQml/qqmlregistration.h>

#include <map>

#include "core/config/PageStateForward.h"
#include "platform/scene/Look.h"
#include "records/Club.h"

/// The club that the current page is about. The top bar names it, and the pages about its past wear its colours. Only
/// the reply for a club's main page tells them; they are remembered for the other pages.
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

  /// Whether a page can be told to show a rival.
  static bool canBeOf(PageState page);

  void remember(const Zarvo::Club& rival);
  /// True also on all pages that are about no club.
  static bool isOwn();
  /// None on the pages of the user's own club, or when nothing has been told of it yet.
  const Zarvo::Club* rival() const;

  QColor colour() const;
  QColor second() const;
  QColor ink() const { return Look::inkOn(colour()); }

 Q_SIGNALS:
  void changed();

 private:
  PageClub();

  std::map<qint64, Zarvo::Club> rivals_;  // by number: "back" leads to earlier ones
};
