/*
 * Maps each word of refusal to the staff member who tells it, the term of the sentence and whether
 * the user's screen was out of date. reasonFor searches the table at run time with the server's
 * word and the call that was refused, and gives a general reason for a word it doesn't find.
 * RefusalWord searches the same table while compiling, so code can only name words that have a row
 * here. A new word thus needs one row, which serves both.
 */
#pragma once

#include <QString>
#include <algorithm>
#include <string_view>

#include "core/util/StaffMembers.h"

/// Why the game server has refused something, as a member of the club's staff tells it.
struct Reason {
  // Several rows may share a word if their calls differ. Rows of the table must not leave it null,
  // as RefusalWord compares each one as text.
  const char* word;            // the server's; null in the general reason
  // Varies with the call as well as with the word: for "not_enough_cash" the president speaks
  // about a facility, the financial director about a player.
  int speaker;                 // of StaffMembers
  // Not unique to a word: "squad_is_full" and "max_squad_size_exceeded" share one.
  const char* term;            // may name a [player]
  // Rows that leave it out, such as "already_has_club", are no news.
  bool isNews = false;         // what the user saw on the screen is no longer true
  // Null fits every call. Otherwise it has to equal the call given to reasonFor in full, such as
  // "club/buy-cash"; a part of it doesn't match.
  const char* call = nullptr;  // the only one it is meant for

  // False only for a reason without a word. "invalid_request" shows the same term as the general
  // reason but has a row of its own, so it counts as known.
  bool isKnown() const { return word != nullptr; }
};

/// Whatever the game server may refuse with: the practice server knows no other words.
namespace Refusals {

using enum StaffMembers::PersonnelTypes;

// Names for the fourth value of a row, which would otherwise be a bare true or false. isNoNews
// equals the default, but values are given by position, so a row that names a call has to fill
// this place first.
constexpr bool isNews = true, isNoNews = false;

// The order matters where a word has several rows: reasonFor takes the first that fits, so rows
// for a certain call must stand before the one without a call, which would otherwise hide them.
// For "not_enough_credits" from "club/buy-cash" the rows for "player/pull-youth2" and
// "training/use-training-camp" are passed over and the third one fits; from a call that none of
// them names, the fourth one does, told by the secretary. The row without a call is also what a
// caller gets who gives no call.
inline constexpr Reason all[]{
    {"already_active", SECRETARY, "Game/Refused/already_active", isNews},
    {"already_claimed", SECRETARY, "Game/Refused/already_claimed", isNews},
    {"already_has_club", SECRETARY, "Game/Refused/already_has_club"},
    {"another_match_live", SECRETARY, "Matches/livematch_failtostart"},
    {"auth_failed", SECRETARY, "Game/Error/auth_failed"},
    {"bank_closed", FINANCIAL_DIRECTOR, "Game/Refused/bank_closed", isNews},
    {"builders_busy", STADIUM_MANAGER, "Game/Refused/builders_busy", isNews},
    {"camp_closed", ASSISTANT_MANAGER, "Game/Refused/camp_closed", isNews},
    {"cannot_boost", PRESIDENT, "Game/Refused/cannot_boost", isNews},
    {"cannot_upgrade", STADIUM_MANAGER, "Game/Refused/cannot_upgrade", isNews},
    {"cant_sell_player", SPORTING_DIRECTOR, "Staff/Staff_modal/toogreattalent_tosell"},
    {"club_does_not_exist", SECRETARY, "Game/Refused/club_does_not_exist", isNews},
    {"country_does_not_exist", SECRETARY, "Users/Not accepted"},
    {"extra_training_limit_reached", ASSISTANT_MANAGER, "Staff/Staff_modals/enoughPT"},
    {"franchise_inactive", SECRETARY, "Game/Refused/franchise_not_found", isNews},
    {"franchise_not_found", SECRETARY, "Game/Refused/franchise_not_found", isNews},
    {"gift_not_ready", SECRETARY, "Game/Refused/gift_not_ready", isNews},
    {"gifts_sent", SECRETARY, "Game/Refused/gifts_sent"},
    {"invalid_code", SECRETARY, "Users/Not accepted"},
    {"invalid_name", SECRETARY, "Users/names_refused", isNoNews, "user/create-club-2"},
    {"invalid_name", SECRETARY, "Game/Refused/invalid_name"},
    {"invalid_receipt", FINANCIAL_DIRECTOR, "Game/Refused/invalid_receipt"},
    {"invalid_request", SECRETARY, "Game/Refused/any"},  // what no client asks for by itself
    {"kits_too_similar", SECRETARY, "Clubs/Shirt color1 is too close to the main color"},
    {"ladder_max_reached", ASSISTANT_MANAGER, "Tournaments/ladder_dailymax", isNews},
    {"league_not_entered", ASSISTANT_MANAGER, "Game/Refused/league_not_entered"},
    {"match_not_found", SECRETARY, "Game/Error/Match could not be found", isNews},
    {"max_squad_size_exceeded", SPORTING_DIRECTOR, "Game/Refused/squad_is_full"},
    {"message_not_found", SECRETARY, "Game/Refused/message_not_found", isNews},
    {"no_boosters", PRESIDENT, "Game/Refused/no_boosters", isNews},
    {"no_club", SECRETARY, "Game/Error/Club could not be found"},
    {"no_franchise", SECRETARY, "Staff/Staff_modals/nofranchise_chosen_txt"},
    {"no_matches", SECRETARY, "Game/Refused/no_matches", isNews},
    {"no_tickets", SECRETARY, "Game/Refused/no_tickets"},
    {"no_tickets_needed", SECRETARY, "Game/Refused/no_tickets_needed", isNews},
    {"nobody_to_hire", PRESIDENT, "Game/Refused/nobody_to_hire", isNews},
    {"not_enough_cash", FINANCIAL_DIRECTOR, "Staff/Staff_modals/Not enough cash to buy player", isNoNews,
     "player/buy-player"},
    {"not_enough_cash", PRESIDENT, "Staff/Staff_modals/Not enough cash", isNoNews, "club/upgrade-facility"},
    {"not_enough_cash", FINANCIAL_DIRECTOR, "Staff/Staff_modals/We do not have cash for this transaction"},
    {"not_enough_credits", YOUTH_ACADEMY_COACH,
     "Staff/Staff_modals/We do not have enough credits to do this youth search", isNoNews, "player/pull-youth2"},
    {"not_enough_credits", ASSISTANT_MANAGER,
     "Staff/Staff_modals/We do not have enough credits to run this traning camp", isNoNews,
     "training/use-training-camp"},
    {"not_enough_credits", FINANCIAL_DIRECTOR,
     "Staff/Staff_modals/We do not have enough credits to get this cash injection", isNoNews, "club/buy-cash"},
    {"not_enough_credits", SECRETARY, "Staff/Staff_modals/We do not have credits for this transaction"},
    {"not_finished", SECRETARY, "Game/Refused/not_finished", isNews},
    {"nothing_to_claim", SECRETARY, "Game/Refused/nothing_to_claim", isNews},
    {"nothing_to_skip", STADIUM_MANAGER, "Game/Refused/nothing_to_skip", isNews},
    {"offer_over", SECRETARY, "Game/Refused/offer_over", isNews},
    {"player_not_for_sale", SPORTING_DIRECTOR, "Game/Refused/player_not_for_sale", isNews},
    {"player_not_found", SPORTING_DIRECTOR, "Game/Refused/player_not_found", isNews},
    {"quest_not_found", SECRETARY, "Game/Refused/quest_not_found", isNews},
    {"search_not_ready", YOUTH_ACADEMY_COACH, "Players/Youth/Coach while searches rest", isNews},
    {"sponsor_already_signed", FINANCIAL_DIRECTOR, "Game/Refused/sponsor_already_signed", isNews},
    {"squad_gk_too_small", SPORTING_DIRECTOR, "Staff/Staff_modals/squad_too_smallGK"},
    {"squad_is_full", SPORTING_DIRECTOR, "Game/Refused/squad_is_full"},
    {"squad_too_small", SPORTING_DIRECTOR, "Staff/Staff_modals/squad_too_small"},
    {"too_many_friendlies", ASSISTANT_MANAGER, "Staff/Staff_modals/Too many friendlies played"},
    {"training_not_ready", ASSISTANT_MANAGER, "Game/Refused/training_not_ready", isNews},
    {"user_blocked", SECRETARY, "Game/Refused/user_blocked"},
    {"user_does_not_exist", SECRETARY, "Game/Refused/user_does_not_exist", isNews},
    {"wage_bill_too_high", FINANCIAL_DIRECTOR, "Staff/Staff_modals/transferbuy_wageblock"},
};

}  // namespace Refusals

/// Newer servers may know words that the client doesn't: those have a general reason.
const Reason& reasonFor(const QString& word, const QString& call = {});

/// One of the server's words; another one doesn't compile.
struct RefusalWord {
  // Runs only while compiling and is not explicit, so a plain literal can stand where a
  // RefusalWord is expected, as in a comparison with a QString.
  template <std::size_t length>
  consteval RefusalWord(const char (&literal)[length]) : word(literal) {
    // The projection picks the word out of each row, and comparing it with a string_view compares
    // characters, not pointers. A word with several rows is found at the first; the call plays no
    // part here.
    if (std::ranges::find(Refusals::all, word, &Reason::word) == std::end(Refusals::all)) {
      throw "it belongs into the table above";
    }
  }

  // Exact and case-sensitive. A word from a newer server simply equals none of the literals.
  friend bool operator==(const QString& told, const RefusalWord& one) {
    return told == QLatin1String(one.word.data(), qsizetype(one.word.size()));
  }

  // A view of the literal's characters without the closing null, which is why operator== hands
  // over the size as well.
  std::string_view word;
};
