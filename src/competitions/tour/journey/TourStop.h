#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"

/// A match of the tour that is over or still to come: shirt, score, and what it has brought.
class TourStop : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TourStopBehaviour)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, score)
  WIDGET(Label, points)
  Q_PROPERTY(QString outcome READ outcome NOTIFY changed)

 public:
  void show(const TourMatch& match);
  QString outcome() const { return outcome_; }

 Q_SIGNALS:
  void changed();

 private:
  QString outcome_;
};

/// The matches of a country as stops on a journey. The next one has the middle to itself, or the prize for them all.
class TourJourney : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TourJourneyBehaviour)
  WIDGET(SceneItem, before)
  WIDGET(SceneItem, after)
  Q_PROPERTY(bool isWhole MEMBER isWhole NOTIFY changed)

 public:
  void show(const WorldTour& tour);

  bool isWhole = false;  // nothing stands in the middle

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  static void layOut(const SceneItem& side);
  static void fill(SceneItem& side, std::span<const TourMatch> matches);
};
