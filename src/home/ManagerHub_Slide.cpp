/*
 * Loads the home screen's reply and deals it out to the match box, the quests, the panel and the
 * list of fixtures. OnShow() registers the kinds of cells before it loads, since the rows need
 * them. Each answer passes through ShowHub(), and whenDue() then tells the waiting widget when the
 * next one is due. When Facebook is done, only the panel is drawn again, from the reply at hand.
 */
#include "home/ManagerHub_Slide.h"

#include "app/FacebookConnectionSystem.h"
#include "platform/Translations.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/lessons/FirstMatchReport.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/clubs/ManagerHubFixtureCell.h"
#include "ui/widgets/lists/ShowMoreCellView.h"
#include "ui/widgets/ownLeague.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// The kick-off opens or is missed, a match or the break between two seasons ends, a quest comes.
DueIn whenDue(const HubReply& hub) {
  // In a league but without a next match: the season is over, and the new one has no time that
  // could be counted down.
  const bool isOver = !hub.nextMatch && hub.leagueStatus == LeagueStatus::ENTERED;
  const bool isLive = hub.nextMatch && hub.nextMatch->isLive;
  const bool awaitsQuest = int(hub.quests.size()) < DailyQuests::places;
  // What doesn't apply enters as 0. With a match in 300 seconds, two quests and the next one in
  // 100, the candidates are 300, 100 and 0.
  return soonest({hub.nextMatch ? hub.nextMatch->secondsLeft() : 0, awaitsQuest ? hub.toNextQuest : 0,
                  isLive || isOver ? underWay : 0});
}

void goToFixtures() { goToOwnClub("Fixtures"); }

/// The last match that was played; the next ones stand below it.
int newestIn(const HubReply& reply) {
  if (!reply.matches) return 0;
  const auto& matches = *reply.matches;
  const auto newest = std::find_if(matches.rbegin(), matches.rend(),
                                   [](const Zarvo::Fixture& match) { return match.show_score || match.is_live; });
  // Turns the reverse iterator into an index. If the third of five matches is the newest, rend() -
  // newest is 3 and the result 2. If none was played, it would be -1, so the list starts at 0.
  return std::max(0, int(matches.rend() - newest) - 1);
}

}  // namespace

void ManagerHub_Slide::OnShow() {
  fixtures->AddKind<ManagerHubFixtureCell>(goToMatchOf);
  fixtures->AddKind<ShowMoreCellView>();
  goToFixturesBtn->ButtonClick = allFixtures->ButtonClick = goToFixtures;
  LoadData();
}

void ManagerHub_Slide::LoadData() {
  markDone(TutorialEvent::FIRST_MATCH_CHECK);
  FirstMatchReport::sendIfUnheard();
  Http::Fields fields;
  // Until the first match is done, the server is asked for a scripted opponent, which read() uses
  // if there is no real match.
  if (!isDone(TutorialEvent::FIRST_MATCH_DONE)) fields.emplace_back("fake_match", "1");
  waiting->Load<HubReply>({HubReply::call, fields}, [this](const HubReply& hub) {
    ShowHub(hub);
    return whenDue(hub);
  });
}

void ManagerHub_Slide::ShowHub(const HubReply& hub) {
  nextMatch->Show(hub);
  // Comes after Show(), because ShowOwnClub() looks at the kit of the match stored there.
  learnOwnClub(*this, [this] { nextMatch->ShowOwnClub(); });  // he may have changed it on another device
  quests->Show(hub);
  panel->show(hub);
  RenderFixtures(hub);
  // The handler holds a copy of the reply, as the reference ends with this call.
  FacebookConnectionSystem::OnFacebookDone() = {*this, [this, hub] { panel->show(hub); }};
  surprises_.await(hub, *giftPanel);
  using namespace Zarvo::DeltaDNA_Engage;
  // The order matters: while surprises wait, exchange() is not reached, so hasOffered_ stays false
  // and a later load of the same visit can still make the offer.
  if (surprises_.areWaiting() || std::exchange(hasOffered_, true)) return;  // one offer at a time
  Engage(DecisionPoints::MANAGER_HUB);
}

void ManagerHub_Slide::RenderFixtures(const HubReply& reply) {
  const auto matches = reply.matches.value_or(std::vector<Zarvo::Fixture>());
  Scroller::Rows rows;
  for (const Zarvo::Fixture& match : matches) rows.push_back(std::make_shared<ManagerHubCellData>(match));
  // Taken before the "Show More" row is added, which would make an empty list look filled.
  const bool hasMatches = !rows.empty();
  noMatchesLabel->setActive(!hasMatches);
  // Here a missing list differs from an empty one: the button needs a list that was sent, even if
  // nothing is in it.
  goToFixturesBtn->setActive(!hasMatches && reply.matches && reply.leagueStatus == LeagueStatus::ENTERED);
  // Without a next match, the box above says already what the club is waiting for.
  const bool isWaiting = reply.nextMatch && reply.leagueStatus != LeagueStatus::ENTERED;
  noMatchesLabel->setText(isWaiting ? reply.whyNoMatches() : text("Game/No matches played yet this season"));
  if (hasMatches) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), goToFixtures));
  }
  // The index counts matches, and it fits the rows because they keep that order and the extra row
  // stands last.
  fixtures->SetRowsFrom(newestIn(reply), std::move(rows));
}
