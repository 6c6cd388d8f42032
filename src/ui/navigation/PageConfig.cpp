#include "ui/navigation/PageConfig.h"

#include <algorithm>
#include <array>
#include <map>

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"

namespace PageConfig {
namespace {

using BG = BackgroundConfig::Backgrounds;
using enum PageState;

/// Each state has its row here, in the order of the states.
constexpr std::array<PageUIDefinition, std::size_t(PageState::Count)> table{{
    {Page_Empty},
    {Page_Loading},
    {Page_Connecting, "Connecting_Slide", "", BG::CONNECTING, false},
    {Page_Login_Select_Team, "TeamSelect_Slide", "", BG::STADIUM_DEFAULT, false},
    {Page_Next_Match, "NextMatch_Slide", "Matches/NextMatch/NextMatch"},
    {Page_MatchRedirect, "MatchRedirect_Page", "Matches/Match Center"},
    {Page_PreMatch, "PreMatch_Page", "Matches/Prematch"},
    {Page_MatchCenter, "Match_Page", "Matches/Match Center", BG::STADIUM_DEFAULT, false},
    {Page_Squad, "Squad_Slide", "Players/Squad"},
    {Page_Tactics, "Tactics_Page", "Matches/Tactics/Tactics"},
    {Page_Youth, "Youth_Slide", "Players/Youth/YouthAcademy"},
    {Page_Training, "Training_Slide", "Players/Training/Training", BG::TRAINING},
    {Page_Training_Report, "TrainingReport_Slide", "Players/TrainingTrainingReport", BG::TRAINING},
    {Page_Training_Camp, "TrainingCamp_Slide", "Players/Training/TrainingCamp", BG::TRAINING},
    {Page_Training_Personal, "TrainingPersonal_Slide", "Players/Training/PersonalTraining", BG::TRAINING},
    {Page_Tournaments, "Tournaments_Slide", "Tournaments/Tournaments"},
    {Page_Tournaments_League, "League_Page", "Tournaments/TourneyNames/League"},
    {Page_Tournaments_League_Top_Players, "LeagueTopPlayers_Slide",
     "Tournaments/TourneyNames/League - Players/Stats/Top Players"},
    {Page_Tournaments_Cup, "Cup_Schedule_Slide", "Tournaments/TourneyNames/Cup"},
    {Page_Tournaments_ChampionsLeagueHub, "ChampionsLeagueHub_Slide", "Tournaments/TourneyNames/Champions League"},
    {Page_Tournaments_CL_Knockout, "ChampionsLeagueKnockOut_Slide", "Tournaments/TourneyNames/Champions League"},
    {Page_Tournaments_CL_GroupView, "ChampionsLeagueGroupView_Page", "Tournaments/TourneyNames/Champions League"},
    {Page_Tournaments_CL_NotQualified, "ChampionsLeagueNotQualified_Slide",
     "Tournaments/TourneyNames/Champions League"},
    {Page_Transfer, "Transfer_Slide", "Players/Transfer/Transfer"},
    {Page_TransferSelectSuggestedPlayer, "TransferSelect_Slide", "Players/Transfer/Select Player"},
    {Page_Club, "Club_Page"},
    {Page_Club_Finances, "Finances_Page"},
    {Page_Club_Transfers, "ClubTransfer_Slide", "Clubs/Club - Clubs/Transfers"},
    {Page_Club_HistoryStats, "ClubStats_Slide", "Clubs/Club - Clubs/Stats"},
    {Page_Club_Manager_Ranks, "ClubManagerRanking_Slide", "Clubs/Ranking"},
    {Page_ClubRecords, "ClubRecords_Slide", "Clubs/Records"},
    {Page_FanSection, "FanSection_Slide", "Clubs/FanSection/Fan Section"},
    {Page_Fan_Franchise_Ranks, "FanSectionClubFranchiseRank_Slide", "Clubs/Fan Rank"},
    {Page_Fan_Manager_Ranks, "FanClubManagerRank_Slide", "Clubs/Manager Ranks"},
    {Page_Fan_Menu, "FanMenu_Slide", "Clubs/FanSection/Fan Section"},
    {Page_Fan_League, "FanLeague_Slide", "Tournaments/TourneyNames/Fan League"},
    {Page_Inbox, "Inbox_Slide", "Users/Inbox/Inbox"},
    {Page_InboxCompose, "ComposeMessage_Slide", "Users/Inbox/Compose"},
    {Page_Settings, "Settings_Page", "Users/Settings/Settings"},
    {Page_Achievements, "ClubAchievements_Slide", "Clubs/Club - Clubs/Achievements"},
    {Page_Friends_Center, "FriendsCenter_Page", "Users/Friends Center"},
    {Page_Fan_Community, "FanMenuCommunity_Slide", "Clubs/FanSection/Community"},
    {Page_Training_Redirect, "TrainingRedirect_Slide", "Players/Training/Training", BG::TRAINING},
    {Page_Club_Own_Hub, "ClubOwnHub_Slide", "Clubs/Club"},
    {Page_Club_Own_Stadium, "ClubOwnStadium_Slide", "Clubs/Stadiums/stadium", BG::CONNECTING},
    {Page_Club_Own_History},
    {Page_Club_Own_Overview},
    {Page_Club_Own_Staff, "ClubStaff_Slide", "Staff/Staff"},
    {Page_Tournaments_SuperLeague, "League_Page", "Tournaments/TourneyNames/Super League"},
    {Page_Landing_Page, "LandingPage_Slide", "", BG::LANDING},
    {Page_ManagerHub, "ManagerHub_Slide", "Game/Overview", BG::CONNECTING},
    {Page_Tournaments_Super_League_Top_Players, "LeagueTopPlayers_Slide",
     "Tournaments/TourneyNames/Super League - Players/Stats/Top Players"},
    {Page_League_Redirect, "LeagueRedirect_Slide"},
    {Page_World_Tour, "WorldTour_Slide", "Tournaments/TourneyNames/World Tour"},
    {Page_Ladder_Ranks, "LadderRanks_Slide"},
    {Page_Ladder_Match, "LadderMatch_Slide", "Tournaments/TourneyNames/Ladder Match"},
    {Page_New_Managers, "FanSectionNewManagers_Slide", "Clubs/FanSection/New managers"},
    {Page_Offers, "Offers_Slide", "Game/Offers/Free Offers"},
    {Page_Negotiation_Game, "MinigameHandshake", "Clubs/Finances/Sponsor"},
    {Page_Server_Select, "ServerSelect_Slide", "", BG::CONNECTING, false},
    {Page_ClubCreate, "CreateClub_Slide", "", BG::STADIUM_DEFAULT, false},
    {Page_KitSelecion, "KitSelection_Slide"},
    {Page_Cross_Promo, "CrossPromoCodes_Slide", "Game/Shop/playother"},
    {Page_New_World_Tour, "WorldTourNew_Slide", "Tournaments/TourneyNames/World Tour"},
    {Page_Club_Stadium, "ClubStadium_Slide", "Clubs/Stadiums/stadium", BG::CONNECTING},
}};

constexpr bool hasRowForEachState() {
  for (std::size_t i = 0; i < table.size(); ++i) {
    if (table[i].pageState != PageState(i)) return false;
  }
  return true;
}
static_assert(hasRowForEachState(), "a PageState has no row in the table above, or not in its place");

std::map<PageState, PageUIDefinition> added;

}  // namespace

const std::vector<PageUIDefinition>& pages() {
  static const std::vector<PageUIDefinition> built = [] {
    std::vector<PageUIDefinition> rows;
    std::ranges::copy_if(table, std::back_inserter(rows), &PageUIDefinition::loadPath);
    return rows;
  }();
  return built;
}

const PageUIDefinition* GetPageUIDefinition(PageState state) {
  if (const auto page = added.find(state); page != added.end()) return &page->second;
  const auto row = std::size_t(state);
  return row < table.size() && table[row].loadPath ? &table[row] : nullptr;
}

QString titleOf(const PageUIDefinition& page) {
  QStringList words = QString(page.title).split(" - ");
  for (QString& word : words) word = text(word);
  return words.join(" - ");
}

void PreLoadPagePrefabs(const std::vector<PageState>& states) {
  for (const PageState state : states) {
    if (const PageUIDefinition* page = GetPageUIDefinition(state)) loadTemplate(page->loadPath);
  }
}

void AddPage(const PageUIDefinition& page) { added.insert_or_assign(page.pageState, page); }
void RemoveAddedPages() { added.clear(); }

}  // namespace PageConfig
