#pragma once

#include "match/MatchBoosters.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// One line of ClubNotes.
class PlayerScoredRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerScoredRowBehaviour)
  WIDGET(Picture, icon)
  WIDGET(Label, playerName)
  WIDGET(Label, gameMinute)
};

/// What the score does not say, below each club: who scored and when, who was sent off, which boosters run.
class ClubNotes : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubNotesBehaviour)
  WIDGET(QQuickItem, rows)

 public:
  struct Note {
    QString icon, name, minutes;

    bool operator==(const Note&) const = default;
  };

  void show(const MatchController& controller, qint64 club, const std::vector<MatchBoosters::Running>& boosters);
  const std::vector<Note>& notes() const { return notes_; }

 private:
  std::vector<Note> notes_;
};
