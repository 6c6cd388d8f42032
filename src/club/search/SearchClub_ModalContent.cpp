#include "club/search/SearchClub_ModalContent.h"

#include <QRegularExpression>

#include "club/search/ClubSearchRow.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/goTo.h"

namespace {

struct SearchReply {
  std::vector<Zarvo::Club> clubs;
};

void read(const Json& json, SearchReply& reply) { reply.clubs = Zarvo::Club::ClubsFromToken(json.at("clubs")); }

/// A club's number, or enough letters of a name.
bool isEnough(const QString& text) {
  constexpr int fewestLetters = 3;
  static const QRegularExpression number("^[0-9]+$");
  return text.size() >= fewestLetters || number.match(text).hasMatch();
}

}  // namespace

void SearchClub_ModalContent::Set(const SearchClubModal&) {
  scroller->AddKind<ClubSearchRow>(goToClubOf);
  searchfield->onChanged.add(*this, [this](const QString& text) { OnTextChanged(text); });
  waiting->ShowEmpty(text("Clubs/search_how"));
  searchfield->focus();
}

void SearchClub_ModalContent::OnTextChanged(const QString& text) {
  constexpr double pause = 1;  // seconds without another letter
  tweens().cancelCalls(*this);
  if (isEnough(text)) tween::after(*this, pause, [this, text] { DoSearch(text); });
}

void SearchClub_ModalContent::DoSearch(const QString& name) {
  waiting->LoadOnce<SearchReply>({"club/search", {{"q", name}}}, [this](const SearchReply& reply) {
    if (reply.clubs.empty()) return waiting->ShowEmpty(text("Game/No clubs found"));
    std::vector<ClubSearchData> rows;
    for (const Zarvo::Club& club : reply.clubs) rows.push_back(ClubSearchData(club));
    scroller->SetRows(rows);
  });
}
