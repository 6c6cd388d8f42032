/*
 * Keeps unseen news in one stored list and opens them again through the function registered for
 * their kind. openNext marks an entry as opening; the modal it opens calls keep(), which
 * recognises the mark and reuses the number instead of adding a second entry. Changes are made on
 * a copy of the list, which is then written back whole.
 */
#include "ui/modals/News.h"

#include <QScopeGuard>

#include "account/StoredOf.h"
#include "ui/modals/Modal.h"

namespace News {
namespace {

struct Kept {
  int number = 0;
  QString kind;
  Json value;
  qint64 club = Owners::club();  // which it is about: whoever has another one by now hears no more of it
};

Json toJson(const Kept& news) {
  return {{"number", news.number}, {"kind", news.kind.toStdString()}, {"value", news.value}, {"club", news.club}};
}

void read(const Json& json, Kept& news) {
  const Members member(json);
  member("number", news.number);
  member("kind", news.kind);
  member("value", news.value);
  member("club", news.club);
}

StoredOfUser<std::vector<Kept>> untold{"news-untold"};
std::optional<Kept> opening;  // keeps its place among the others

/// The first that isn't open, of one kind or of any.
std::optional<Kept> next(const char* kind = nullptr) {
  const auto canOpen = [kind](const Kept& news) {
    // Without a kind, just those with a registered opener count, so at() in openNext finds one.
    // Others wait for take().
    const bool isIt = kind ? news.kind == kind : kinds().contains(news.kind);
    // News with club 0 never grow old.
    const bool isOld = news.club != 0 && news.club != Owners::club();
    return isIt && !isOld && !Modal::Instance().Shows(news.number);
  };
  const std::vector<Kept> all = untold;
  const auto found = std::ranges::find_if(all, canOpen);
  return found == all.end() ? std::nullopt : std::optional(*found);
}

}  // namespace

std::map<QString, Open>& kinds() {
  static std::map<QString, Open> all;
  return all;
}

int keep(const char* kind, const Json& value) {
  if (opening && opening->kind == kind) {
    const int number = std::exchange(opening, {})->number;
    return change(number, value), number;
  }
  std::vector<Kept> all = untold;
  // New entries go to the end, so the last number is the highest: after 2 and 5 comes 6. Numbers
  // start at 1, as 0 marks a layer without news.
  const int number = all.empty() ? 1 : all.back().number + 1;
  all.push_back({number, kind, value});
  untold = all;
  return number;
}

void change(int number, const Json& value) {
  std::vector<Kept> all = untold;
  const auto news = std::ranges::find(all, number, &Kept::number);
  if (news == all.end()) return;
  news->value = value;
  untold = all;
}

void forget(int number) {
  std::vector<Kept> all = untold;
  std::erase_if(all, [number](const Kept& news) { return news.number == number; });
  all.empty() ? untold.forget() : void(untold = all);
}

bool areWaiting() { return next().has_value(); }

void openNext() {
  opening = next();
  if (!opening) return;
  // If no modal took the entry over, it is forgotten, or it would come up first again each time.
  const auto forgetUnlessOpen = qScopeGuard([] {
    if (opening) forget(std::exchange(opening, {})->number);
  });
  // A copy, because keep() empties `opening` during the call.
  const Kept news = *opening;
  kinds().at(news.kind)(news.value);
}

std::optional<Json> take(const char* kind) {
  const std::optional<Kept> news = next(kind);
  if (!news) return {};
  forget(news->number);
  return news->value;
}

}  // namespace News
