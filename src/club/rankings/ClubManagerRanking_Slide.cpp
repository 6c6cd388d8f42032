#include "club/rankings/ClubManagerRanking_Slide.h"

#include "account/OwnClub.h"
#include "club/countries/SortByCountry_ModalContent.h"
#include "club/inviteToChoose.h"
#include "club/rankings/RankingCellView.h"
#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

constexpr std::size_t podiumPlaces = 3;

}  // namespace

void ClubManagerRanking_Slide::OnShow() {
  using enum ManagerRankingSortingOption;
  const auto told = PageManager::Instance().GetPageOptions().Get<RankingPage>();
  if (told.isOfManagers) currentSelectedSortingOption_ = MANAGER_REPUTATION;
  currentSelectedCountrySuffix_ = told.country.toLower();
  for (Scroller* list : {scroller, ownPlace}) {
    list->AddKind<RankingCellView>(goToClubOf);
  }
  scroller->AddKind<ShowMoreCellView>();
  countryButton->ButtonClick = [this] { ChooseCountry(); };
  lists->choose(int(currentSelectedSortingOption_));
  lists->OnChosen = [this](int list) {
    currentSelectedSortingOption_ = ManagerRankingSortingOption(list);
    Restart();
  };
  Restart();
}

void ClubManagerRanking_Slide::Restart() {
  const bool isWorld = currentSelectedCountrySuffix_.isEmpty();
  countryButton->flag->setSprite(
      isWorld ? "icons/worldTour" : ConfigManager::Instance().flagConfig.GetFlagSprite(currentSelectedCountrySuffix_));
  countryButton->SetLabel(isWorld ? text("Clubs/Global") : LocalizeHelper::CountryName(currentSelectedCountrySuffix_));
  ranking_ = {};
  isAtTheTop_ = true;
  Q_EMIT changed();
  waiting->Load<RankingReply>(NextPage(), [this](const RankingReply& reply) {
    ranking_ = {};
    podium->setActive(false);
    ShowRanking(reply);
  });
}

APICallManager::Call ClubManagerRanking_Slide::NextPage() const {
  const bool isWorld = currentSelectedCountrySuffix_.isEmpty();
  const qint64 franchise = isWorld ? 0 : PageManager::Instance().GetPageOptions().Get<RankingPage>().franchise;
  return {areManagers() ? "user/get-manager-reputation" : "club/get-clubs-ranks",
          {{"franchise_id", QString::number(franchise)},
           {"country", currentSelectedCountrySuffix_},
           {"limit", QString::number(Ranking::pageSize + 1)},
           {"offset", QString::number(ranking_.clubs().size())}}};
}

void ClubManagerRanking_Slide::ShowRanking(const RankingReply& reply) {
  if (reply.isUpdating) return waiting->ShowEmpty(text("Tournaments/season_update"));
  countrySuffixes_ = QStringList{QString()} + reply.countries;
  ranking_.add(reply);
  if (ranking_.clubs().empty()) {
    const bool isOfFans = PageManager::Instance().GetPageOptions().Get<RankingPage>().franchise > 0;
    return isOfFans ? inviteToChoose(*waiting) : waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  }
  ShowPodium();
  ShowPlaces();
}

void ClubManagerRanking_Slide::ShowPodium() {
  if (podium->isActive()) return;
  podium->setActive(true);
  const std::array winners{first, second, third};
  for (std::size_t i = 0; i < winners.size(); ++i) {
    PodiumPlace& place = *winners[i];
    place.setActive(i < ranking_.clubs().size());
    if (!place.isActive()) continue;
    const Zarvo::Club& club = ranking_.clubs()[i];
    place.flag->setSprite(
        ConfigManager::Instance().flagConfig.GetFlagSprite(areManagers() ? club.managerCountry : club.country));
    place.name->setPlainText(areManagers() ? club.managerName : club.nameMed);
    place.note->setPlainText(areManagers() ? club.nameMed : club.managerName);
    place.figure->setText(
        areManagers() ? club.ManagerReputationString()
                      : UtilityFunctions::FormatNumber(club.strenght.value_or(Zarvo::Club::Strenght()).total()));
    place.cheer(i, club, club.listRank);
    place.clickBehaviour->OnButtonClick = [id = club.id] { goToClub(id); };
  }
}

void ClubManagerRanking_Slide::ShowPlaces() {
  const auto what = areManagers() ? RankedClub::What::Manager : RankedClub::What::Club;
  Scroller::Rows rows;
  for (std::size_t i = podiumPlaces; i < ranking_.clubs().size(); ++i) {
    rows.push_back(std::make_shared<RankedClub>(ranking_.clubs()[i], what));
  }
  if (ranking_.goesOn()) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] {
      waiting->LoadMore<RankingReply>(NextPage(), [this](const RankingReply& reply) { ShowRanking(reply); });
    }));
  }
  scroller->SetRows(std::move(rows), !std::exchange(isAtTheTop_, false));
  const auto own = ranking_.ownBelow(ownClub().id, currentSelectedCountrySuffix_);
  ownPlace->setActive(own.has_value());
  if (own) ownPlace->SetRows({std::make_shared<RankedClub>(*own, what)});
}

void ClubManagerRanking_Slide::ChooseCountry() {
  openModal(SortByCountryModal{.countries = countrySuffixes_,
                               .selected = currentSelectedCountrySuffix_,
                               .onSelection = {*this, [this](const QString& country) {
                                                 currentSelectedCountrySuffix_ = country;
                                                 Restart();
                                               }}});
}
