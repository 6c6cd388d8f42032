// The advice on each page, and the member of the staff who gives it. A course is a list of topics; a topic has a title
// and its advices, all of them terms below "Help/Advice/".

#include <algorithm>

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/chrome/PageAssistant_ModalContent.h"
#include "ui/lessons/TutorialProgress.h"

namespace {

using enum PageState;
using SlideState = Slide::SlideState;
using ContentPointer = PageAssistant_ModalContent::ContentPointer;

constexpr auto anySlide = SlideState::EMPTY_IGNORE;

struct Course {
  std::vector<PageState> pages;
  SlideState slide;
  int speaker;
  QStringList topics;
};

/// The first one that fits counts.
const std::vector<Course>& courses() {
  static const std::vector<Course> all{
      {{Page_Next_Match, Page_PreMatch},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"league30: league31 league32 league33 league34 league35",
        "fixtures20: fixtures21 fixtures22 fixtures23 fixtures24 fixtures25",
        "fixtures30: fixtures31 fixtures32 fixtures33 fixtures34 fixtures35",
        "fixtures40: fixtures41 fixtures42 fixtures43 fixtures44 fixtures45 fixtures46 fixtures47"}},
      {{Page_MatchCenter},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"matchcenter10: matchcenter11 matchcenter12 matchcenter13 matchcenter14 matchcenter15",
        "matchcenter20: matchcenter21a matchcenter22a matchcenter23a",
        "matchcenter30: matchcenter31a matchcenter32a matchcenter33a matchcenter34a matchcenter35a",
        "matchcenter40: matchcenter41a matchcenter42 matchcenter43 matchcenter44"}},
      {{Page_Squad},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"squad10: squad11a squad12a squad13a", "squad20: squad21a squad22a"}},
      {{Page_Tactics},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"tactics10: tactics11 tactics12 tactics13 tactics14 tactics15 tactics16 tactics17 tactics18 tactics110 "
        "tactics111 tactics112a tactics113a tactics114 tactics115 tactics116 tactics117 tactics118 tactics119 "
        "tactics120 tactics121",
        "tactics20a: tactics21 tactics22 tactics23 tactics24 tactics25 tactics26 tactics27",
        "tactics30a: tactics28 tactics29 tactics210 tactics211"}},
      {{Page_Youth},
       anySlide,
       StaffMembers::YOUTH_ACADEMY_COACH,
       {"youth10: youth11 youth12 youth13 youth14 youth15 dnainventory33 youth17 youth18",
        "youth20: youth21 youth22 youth23", "youth30: youth31 youth32"}},
      {{Page_Training, Page_Training_Report, Page_Training_Camp, Page_Training_Personal},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"training10a: training11a training12a training13a training14a training15a",
        "training20a: training21a training22a training23a training24a training25a training26a",
        "training30a: training31a training34a_new training22a training33a training35a_new",
        "training40a: training41a training42a training43a training44a training45a player27a player28a"}},
      {{Page_Tournaments_League},
       anySlide,
       StaffMembers::PRESIDENT,
       {"league10: league11a league12 league13",
        "league20: league21 league22 league23 league24 league25 league26 league27",
        "league30: league31 league32 league33 league34 league35", "league40: league41 league42 league43 league44"}},
      {{Page_Tournaments_Cup},
       anySlide,
       StaffMembers::PRESIDENT,
       {"cup10: cup11a cup12 cup13 cup14 cup15", "cup20: cup21 cup22 cup23 cup24",
        "cup30: cup31 cup32 cup33 cup34 cup35", "cup40: cup41 cup42 cup43 league27 cup45"}},
      {{Page_Tournaments_ChampionsLeagueHub, Page_Tournaments_CL_Knockout, Page_Tournaments_CL_GroupView,
        Page_Tournaments_CL_NotQualified},
       anySlide,
       StaffMembers::PRESIDENT,
       {"cl10: cl11 cl12 cl13 cl14 cl15 cl16 cl17 cl18", "cl20: cl21 cl22 cup33 cup24 cl24 cup35",
        "cup40: cup41 cl32 cl33 cl34 league27 cl36"}},
      {{Page_Transfer},
       anySlide,
       StaffMembers::SPORTING_DIRECTOR,
       {"transfer10a: transfer11a transfer12a transfer13a transfer14a transfer15a",
        "transfer20a: finances32a transfer22a transfer23a transfer24a"}},
      {{Page_Club, Page_Club_Own_Hub},
       SlideState::CLUB_FIXTURES,
       StaffMembers::PRESIDENT,
       {"league30: league31 league32 league33 league34 league35",
        "fixtures20: fixtures21 fixtures22 fixtures23 fixtures24 fixtures25",
        "fixtures30: fixtures31 fixtures32 fixtures33 fixtures34 fixtures35",
        "fixtures40: fixtures41 fixtures42 fixtures43 fixtures44 fixtures45 fixtures46"}},
      {{Page_Club, Page_Club_Own_Hub},
       SlideState::CLUB_STAFF,
       StaffMembers::SECRETARY,
       {"staff10: staff11 staff12 staff13", "staff20: club22 club21 club23 staff23",
        "staff30: staff31 staff32a staff33a staff34a staff35a staff36", "staff40: staff41 staff42"}},
      {{Page_Club, Page_Club_Own_Hub},
       anySlide,
       StaffMembers::PRESIDENT,
       {"club10: club11 club12 club13 club14 club15 club16 club17 club18a club19a club110a club111a",
        "club20: club21 club22 club23 club24 club25", "club30: club31 club32 club33 club34", "club40: club41 club42"}},
      {{Page_Club_Finances},
       anySlide,
       StaffMembers::FINANCIAL_DIRECTOR,
       {"finances10: finances11a finances12a finances13a",
        "finances20a: finances21a finances22a finances23a finances24a finances25a finances26a finances27a",
        "finances30a: finances31a finances32a finances23a finances26a finances27a"}},
      {{Page_Club_Manager_Ranks},
       anySlide,
       StaffMembers::SECRETARY,
       {"managerRepText0: managerRepText2 managerRepText1"}},
      {{Page_FanSection},
       anySlide,
       StaffMembers::SECRETARY,
       {"fansection10: fansection111 fansection12 fansection13 fansection14",
        "fansection20: fansection21 fansection22 fansection23", "fansection30a: fansection31a fansection32a"}},
      {{Page_Fan_Franchise_Ranks},
       anySlide,
       StaffMembers::SECRETARY,
       {"fanleague20: fanleague21 fanleague22 fanleague23 fansection22",
        "franchiseranks20: franchiseranks21 franchiseranks22", "fansection30a: fansection31a fansection32a"}},
      {{Page_Fan_Manager_Ranks},
       anySlide,
       StaffMembers::SECRETARY,
       {"club30: club31 club32 club33 club34", "userrank20: userrank21a userrank22 userrank23a userrank24a"}},
      {{Page_Fan_League},
       anySlide,
       StaffMembers::SECRETARY,
       {"fanleague10: fanleague11 fanleague12a fanleague13",
        "fanleague20: fanleague21 fanleague22 fanleague23 fansection22", "fansection30a: fansection31a fansection32a"}},
      {{Page_Settings},
       anySlide,
       StaffMembers::SECRETARY,
       {"settings10: settings11 settings12 settings13 settings14",
        "settings20: club41 settings22 settings23 settings24 settings25 club42",
        "settings30: settings31 settings32 settings33", "settings40: settings41 settings42 settings43 settings44"}},
      {{Page_Achievements},
       anySlide,
       StaffMembers::SECRETARY,
       {"achievements10: achievements11 achievements12 achievements13 achievements14",
        "achievements20: achievements21 achievements22 achievements23 achievements24"}},
      {{Page_Club_Own_Stadium},
       anySlide,
       StaffMembers::STADIUM_MANAGER,
       {"stadium10: stadium11 stadium12 stadium13 stadium14",
        "stadium20: stadium21 stadium22 stadium23 stadium24 stadium25"}},
      {{Page_Tournaments_SuperLeague},
       anySlide,
       StaffMembers::PRESIDENT,
       {"league10: league11b league12 league13",
        "league20: league21 league22 league23 league24 league25 league26 league27",
        "league30: league31 league32 league33 league34 league35",
        "league40: league41 league42 league43 league44 league45"}},
      {{Page_ManagerHub},
       anySlide,
       StaffMembers::PRESIDENT,
       {"home10: home11a home12a home13a home14a home15a home16a home17a home18a home19a",
        "finances20a: finances21a finances22a finances23a finances24a finances25a finances26a finances27a",
        "home30a: staff32a home32a finances27b home34a"}},
      {{Page_New_World_Tour},
       anySlide,
       StaffMembers::ASSISTANT_MANAGER,
       {"worldtour10: fixtures24 fixtures23 worldtour13 worldtour14 worldtour15",
        "worldtour20: worldtour21 worldtour22 worldtour23"}},
  };
  return all;
}

const QStringList playerCard{
    "player10: player11a player12a player13a player14a home19a player16a player17a player18a player19a player110a "
    "player111a player112a",
    "player20: home14a home15a home16a home17a home18a home19a player27a player28a",
    "player30a: player31a player32a player33a player34a player35a"};

ContentPointer build(int speaker, const QStringList& topics) {
  const auto text = [](const QString& term) { return translations().text("Help/Advice/" + term); };
  auto content = std::make_shared<PageAssistant_ModalContent::Content>();
  content->PersonnelType = speaker;
  for (const QString& topic : topics) {
    auto& added = content->Topics.emplace_back();
    added.Title = text(topic.section(": ", 0, 0));
    for (const QString& advice : topic.section(": ", 1).split(' ')) added.Advices.append(text(advice));
  }
  return content;
}

bool isOffered() { return isDone(TutorialEvent::TACTICS_PRESET_SAVED); }

}  // namespace

ContentPointer PageAssistant_ModalContent::GetContent(PageState page, SlideState slide) {
  if (!isOffered()) return {};
  const auto fits = [&](const Course& course) {
    return std::ranges::count(course.pages, page) > 0 && (course.slide == anySlide || course.slide == slide);
  };
  const auto course = std::ranges::find_if(courses(), fits);
  return course == courses().end() ? ContentPointer() : build(course->speaker, course->topics);
}

ContentPointer PageAssistant_ModalContent::GetContentPlayerCard() {
  return isOffered() ? build(StaffMembers::ASSISTANT_MANAGER, playerCard) : ContentPointer();
}
