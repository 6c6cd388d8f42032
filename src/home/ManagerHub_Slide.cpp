#include "home/ManagerHub_Slide.h"

#include "account/DataManager.h"
#include "app/FacebookConnectionSystem.h"
#include "core/net/APICallManager.h"
#include "home/ManagerHubFixtureCell.h"
#include "platform/Translations.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/ShowMoreCellView.h"
#include "ui/widgets/TutorialProgress.h"

namespace {

constexpr double rowHeight = 75;

void goToFixtures() {
  DataManager::Instance().CLUBSLIDETOOPEN = "Fixtures";
  PageManager::Instance().ShowPage(PageState::Page_Club);
}

}  // namespace

QString ManagerHub_Page::GetPageName() const { return translations().text("Game/Overview"); }

Event<const HubReply&>& ManagerHub_Slide::OnLoaded() {
  static Event<const HubReply&> event;
  return event;
}

void ManagerHub_Slide::OnShow() {
  fixtures->AddKind<ManagerHubCellData>("Home/ManagerHubFixtureCell", rowHeight);
  fixtures->AddKind<ShowMoreScrollerData>("Cells/ShowMoreCellView", rowHeight);
  goToFixturesBtn->ButtonClick = goToFixtures;
  LoadData();
}

void ManagerHub_Slide::LoadData() {
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::FIRST_MATCH_CHECK);
  Http::Fields fields;
  if (!TutorialProgress::IsEventCompleted(TutorialEvent::FIRST_MATCH_DONE)) fields.emplace_back("fake_match", "1");
  ShowLoadingOverlay();
  APICallManager::Instance().Post(fields, "club/get-manager-hub",
                                  {*this, [this](const Json& reply) { OnDataSuccess(reply); }},
                                  {*this, [this](const QString& error) { OnDataFail(error); }});
}

/// From an empty home nothing leads on: closing the message loads it again.
void ManagerHub_Slide::OnDataFail(const QString& error) {
  if (error.isEmpty()) {
    ModalConfig::PopErrorMessage(translations().text("Game/Error/An Error occured when loading"));
  }
  if (!Modal::Instance().IsVisible()) return;
  Modal::Instance().OnAfterHide = [this, watch = watch()] {
    if (!watch.expired()) LoadData();
  };
}

void ManagerHub_Slide::OnDataSuccess(const Json& reply) {
  HideLoadingOverlay();
  if (!JsonUtilityFunctions::CheckIfJTokenExists(reply, "data")) return OnDataFail({});
  HubReply hub;
  read(reply["data"], hub);
  nextMatch->Show(hub);
  quests->Show(hub);
  panel->Show(hub);
  renderFixtures(hub);
  FacebookConnectionSystem::onFacebookDone() = [this, watch = watch(), hub] {
    if (!watch.expired()) panel->Show(hub);
  };
  OnLoaded().raise(hub);
  using namespace Zarvo::DeltaDNA_Engage;
  if (hub.gifts.empty()) Engage(DecisionPoints::MANAGER_HUB);  // one offer at a time
}

void ManagerHub_Slide::renderFixtures(const HubReply& reply) {
  Scroller::Rows rows;
  for (const Zarvo::Fixture& match : reply.matches.value_or(std::vector<Zarvo::Fixture>())) {
    rows.push_back(std::make_shared<ManagerHubCellData>(match));
  }
  const bool hasMatches = !rows.empty();
  noMatchesLabel->setActive(!hasMatches);
  goToFixturesBtn->setActive(!hasMatches && reply.matches && reply.leagueStatus == HubReply::LeagueStatus::ENTERED);
  // Without a next match, the box above says already what the club is waiting for.
  const bool isWaiting = reply.nextMatch && reply.leagueStatus != HubReply::LeagueStatus::ENTERED;
  noMatchesLabel->setText(isWaiting ? reply.whyNoMatches()
                                    : translations().text("Game/No matches played yet this season"));
  if (hasMatches) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(translations().text("Misc/Buttons/Show More"), goToFixtures));
  }
  fixtures->SetRows(std::move(rows));
}
