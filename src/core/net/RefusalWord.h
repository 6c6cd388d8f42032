/*
 * Lists the words of refusal and wraps a literal in a type that checks it against that list while
 * compiling. Code that compares the server's answer with a RefusalWord therefore can't contain a
 * misspelt word: the constructor looks the literal up, and operator== then compares the text at
 * run time. A word has to be in the table before code can name it.
 */
#pragma once

#include <QString>
#include <algorithm>
#include <array>
#include <string_view>

/// Whatever the game server may refuse with. The client has a sentence for each of these words: see reasonFor.
inline constexpr auto refusals = std::to_array<std::string_view>({
    "already_active",
    "already_claimed",
    "already_has_club",
    "another_match_live",
    "auth_failed",
    "bank_closed",
    "builders_busy",
    "camp_closed",
    "cannot_boost",
    "cannot_upgrade",
    "cant_sell_player",
    "club_does_not_exist",
    "country_does_not_exist",
    "extra_training_limit_reached",
    "franchise_inactive",
    "franchise_not_found",
    "gift_not_ready",
    "gifts_sent",
    "invalid_code",
    "invalid_name",
    "invalid_receipt",
    "invalid_request",  // what no client asks for by itself
    "kits_too_similar",
    "ladder_max_reached",
    "league_not_entered",
    "match_not_found",
    "max_squad_size_exceeded",
    "message_not_found",
    "no_boosters",
    "no_club",
    "no_franchise",
    "no_matches",
    "no_tickets",
    "no_tickets_needed",
    "nobody_to_hire",
    "not_enough_cash",
    "not_enough_credits",
    "not_finished",
    "nothing_to_claim",
    "nothing_to_skip",
    "offer_over",
    "player_not_for_sale",
    "player_not_found",
    "quest_not_found",
    "search_not_ready",
    "sponsor_already_signed",
    "squad_gk_too_small",
    "squad_is_full",
    "squad_too_small",
    "too_many_friendlies",
    "training_not_ready",
    "user_blocked",
    "user_does_not_exist",
    "wage_bill_too_high",
});

/// One of them; another one doesn't compile.
struct RefusalWord {
  // Takes a literal as an array, whose length the compiler deduces; being consteval, it can't be
  // given a word that is only known at run time.
  template <std::size_t length>
  consteval RefusalWord(const char (&literal)[length]) : word(literal) {
    // A throw that is reached during constant evaluation is a compile error, so nothing is ever
    // thrown at run time. "no_club" is found and compiles, "no_clubs" is not.
    if (std::ranges::find(refusals, word) == refusals.end()) throw "it belongs into the table above";
  }

  // Compares the whole word, case included, and views the characters without copying them.
  friend bool operator==(const QString& told, const RefusalWord& one) {
    return told == QLatin1String(one.word.data(), qsizetype(one.word.size()));
  }

  // Points into the literal, which lives as long as the program.
  std::string_view word;
};
