/*
 * Loads a club's record book once and shows it by tab, either of all time or by season. OnShow
 * keeps the book in book_, so a change of tab only builds new rows from it and asks the server
 * nothing. ShowRecords gives the first row to the large scorer and the others to the lines of the
 * list.
 */
#include "club/history/ClubRecords_Slide.h"

#include "club/ShownClub.h"
#include "platform/Translations.h"
#include "platform/scene/childrenOf.h"

namespace {

struct RecordsReply {
  Zarvo::Record records;
};

void read(const Json& json, RecordsReply& reply) {
  if (Json records; Members(json).filled("records", records)) reply.records = Zarvo::Record::RecordFromToken(records);
}

}  // namespace

void ClubRecords_Slide::OnShow() {
  tabs->OnChosen = [this](int tab) { ShowRecords(tab == 0 ? allTimeRecords(book_) : seasonRecords(book_)); };
  waiting->Load<RecordsReply>({"club/get-records", ShownClub::fieldOfWish()}, [this](const RecordsReply& reply) {
    book_ = reply.records;
    const std::vector<RecordRow> records = allTimeRecords(book_);
    const auto isNone = [](const RecordRow& row) { return row.value == RecordRow::none; };
    if (std::ranges::all_of(records, isNone)) {
      return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
    }
    tabs->setActive(!book_.first_season);  // until then both are the same
    // Draws the page for the tab that is already chosen, as no tap has called the handler yet.
    // book_ must be set before this.
    tabs->OnChosen(tabs->current());
  });
}

void ClubRecords_Slide::ShowRecords(const std::vector<RecordRow>& rows) {
  // Needs at least one row; both builders return lists of fixed length, with dashes where a record
  // is missing.
  const RecordRow& most = rows.front();
  scorer->show(most.player, "arms_up");
  scorerHeader->setTerm(most.term);
  scorerName->setPlainText(most.who);
  scorerGoals->setText(most.value);

  // Row 0 went to the scorer, so the list starts at 1: twelve rows fill eleven lines. Lines left
  // over, as after a change to the shorter season list, are switched off.
  std::size_t next = 1;
  for (ClubRecord* record : childrenOf<ClubRecord>(*records)) {
    record->setActive(next < rows.size());
    if (!record->isActive()) continue;
    const RecordRow& row = rows[next++];
    record->icon->setSprite(row.icon);
    record->header->setTerm(row.term);
    record->stat1->setPlainText(row.who);
    record->stat2->setText(row.value);
  }
  rowCount_ = int(rows.size()) - 1;
  Q_EMIT changed();
}
