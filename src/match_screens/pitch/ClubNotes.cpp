#include "match_screens/pitch/ClubNotes.h"

#include "core/util/LocalizeHelper.h"
#include "match_screens/pitch/BoosterCard.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"

namespace {

/// One for each scorer, in the order of their first goals.
std::vector<ClubNotes::Note> scorersOf(const MatchProgress::MatchStats& stats, const Zarvo::MatchClubs& clubs) {
  std::vector<ClubNotes::Note> scorers;
  std::vector<qint64> known;
  for (const auto& [minute, shot] : stats.scoredPlayers) {
    const auto place = std::size_t(std::ranges::find(known, shot.player) - known.begin());
    if (place < known.size()) {
      scorers[place].minutes = LocalizeHelper::Listed({scorers[place].minutes, minute.shown()});
      continue;
    }
    const Zarvo::MatchPlayer* player = clubs.FindPlayer(shot.player);
    known.push_back(shot.player);
    scorers.push_back({"icons/matchGoal", player ? player->name.lastName : QString(), minute.shown()});
  }
  return scorers;
}

}  // namespace

void ClubNotes::show(const MatchController& controller, qint64 club,
                     const std::vector<MatchBoosters::Running>& boosters) {
  const MatchProgress::MatchStats& stats = controller.Told().clubs.at(club);
  std::vector<Note> notes = scorersOf(stats, controller.match.clubs);
  for (const auto& [minute, name] : stats.redCardPlayers) notes.push_back({"icons/matchRed", name, minute.shown()});
  for (const MatchBoosters::Running& booster : boosters) {
    const BoosterCard::Kind& kind = BoosterCard::KindOf(booster.type);
    if (booster.club == club) {
      const QString until = text("Matches/until_minute").replace("[minute]", QString::number(booster.endMinute));
      notes.push_back({kind.icon, text(kind.term), until});
    }
  }
  if (notes == notes_) return;

  notes_ = std::move(notes);
  for (QQuickItem* row : rows->childItems()) destroyItem(row);
  for (const Note& note : notes_) {
    auto* row = copyTemplate<PlayerScoredRow>("Match/PlayerScoredRow", rows);
    if (!row) return;
    row->icon->setSprite(note.icon);
    row->playerName->setPlainText(note.name);
    row->gameMinute->setText(note.minutes);
  }
}
