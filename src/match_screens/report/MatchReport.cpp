#include "match_screens/report/MatchReport.h"

#include "match_screens/report/MatchIcons.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "records/clubColour.h"

using Zarvo::MatchIcon;

namespace {

bool isImportant(MatchIcon icon) {
  using enum MatchIcon;
  static constexpr std::array important{GOAL, RED, YELLOW, YELLOWRED, PENALTY, PENALTYMISS};
  return std::ranges::find(important, icon) != important.end();
}

std::vector<QString> wordsOf(const MatchProgress::MatchEvent& event, const Zarvo::MatchClub& club,
                             const MatchController& match) {
  const QString fans =
      text("Clubs/The franchise's fans").replace("[franchise_name_medium]", RichText::plain(club.nameMed));
  std::vector<QString> words;
  for (const auto& content : event.text) {
    for (const auto& line : content.texts) {
      if (!line.text.isEmpty())
        words.push_back(match.FormatMatchText(line.text, event.score).replace("[fanclub]", fans));
    }
  }
  return words;
}

}  // namespace

std::vector<ReportEvent> reportOf(const MatchController& match) {
  std::vector<ReportEvent> report;
  const auto& [home, away] = match.match.clubs;
  for (const auto& [minute, events] : match.matchEvents) {
    for (const MatchProgress::MatchEvent& event : events) {
      const Zarvo::MatchClub& club = event.club == away.id ? away : home;
      std::vector<QString> words = wordsOf(event, club, match);
      if (words.empty()) continue;
      ReportEvent& row = report.emplace_back();
      if (!minute.isInShootOut()) row.minute = minute.shown();
      row.isHome = &club == &home;
      row.isGoal = event.eventIcon1 == MatchIcon::GOAL || event.eventIcon1 == MatchIcon::PENALTY;
      row.isImportant = isImportant(event.eventIcon1);
      row.colour = colourOf(club);
      row.icon1 = pictureOf(event.eventIcon1);
      row.icon2 = pictureOf(event.eventIcon2);
      row.name1 = event.playerName1;
      row.name2 = event.playerName2;
      row.player = event.player1;
      row.score = event.score;
      row.number = int(report.size()) - 1;
      row.words = std::move(words);
    }
  }
  return report;
}
