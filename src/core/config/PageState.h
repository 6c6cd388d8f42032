#pragma once

#include <QObject>

#include "core/config/PageStateForward.h"

namespace Navigation {
Q_NAMESPACE

/// The screens. Numbers and names both travel outside the client (reminders, push messages): they stay as they are.
enum class PageState : int {
  Page_Empty,
  Page_Loading,
  Page_Connecting,
  Page_Login_Select_Team,
  Page_Next_Match,
  Page_MatchRedirect,
  Page_PreMatch,
  Page_MatchCenter,
  Page_Squad,
  Page_Tactics,
  Page_Youth,
  Page_Training,
  Page_Training_Report,
  Page_Training_Camp,
  Page_Training_Personal,
  Page_Tournaments,
  Page_Tournaments_League,
  Page_Tournaments_League_Top_Players,
  Page_Tournaments_Cup,
  Page_Tournaments_ChampionsLeagueHub,
  Page_Tournaments_CL_Knockout,
  Page_Tournaments_CL_GroupView,
  Page_Tournaments_CL_NotQualified,
  Page_Transfer,
  Page_TransferSelectSuggestedPlayer,
  Page_Club,
  Page_Club_Finances,
  Page_Club_Transfers,
  Page_Club_HistoryStats,
  Page_Club_Manager_Ranks,
  Page_ClubRecords,
  Page_FanSection,
  Page_Fan_Franchise_Ranks,
  Page_Fan_Manager_Ranks,
  Page_Fan_Menu,
  Page_Fan_League,
  Page_Inbox,
  Page_InboxCompose,
  Page_Settings,
  Page_Achievements,
  Page_Friends_Center,
  Page_Fan_Community,
  Page_Training_Redirect,
  Page_Club_Own_Hub,
  Page_Club_Own_Stadium,
  Page_Club_Own_History,
  Page_Club_Own_Overview,
  Page_Club_Own_Staff,
  Page_Tournaments_SuperLeague,
  Page_Landing_Page,
  Page_ManagerHub,
  Page_Tournaments_Super_League_Top_Players,
  Page_League_Redirect,
  Page_World_Tour,
  Page_Ladder_Ranks,
  Page_Ladder_Match,
  Page_New_Managers,
  Page_Offers,
  Page_Negotiation_Game,
  Page_Server_Select,
  Page_ClubCreate,
  Page_KitSelecion,
  Page_Cross_Promo,
  Page_New_World_Tour,
  Page_Club_Stadium,

  Count,  // stays the last
};
Q_ENUM_NS(PageState)

}  // namespace Navigation
