#pragma once

#include "match/MatchStanding.h"
#include "platform/scene/SceneItem.h"

/// A penalty shoot-out at a glance: which kicks of either club were scored and missed, and whose turn it is.
class ShootOut : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ShootOutBehaviour)
  Q_PROPERTY(QList<int> home READ home NOTIFY changed)
  Q_PROPERTY(QList<int> away READ away NOTIFY changed)

 public:
  enum Kick { Open, Next, Scored, Missed };
  Q_ENUM(Kick)

  struct Series {
    QList<int> home, away;

    bool operator==(const Series&) const = default;
  };
  /// Five places each, and more when that decides nothing.
  static Series seriesOf(const std::vector<MatchStanding::Kick>& kicks);

  void show(const std::vector<MatchStanding::Kick>& kicks);
  const QList<int>& home() const { return series_.home; }
  const QList<int>& away() const { return series_.away; }

 Q_SIGNALS:
  void changed();

 private:
  Series series_;
};
