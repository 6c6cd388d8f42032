#pragma once

#include "practice_server/world/Records.h"

/// Somebody who plays: his account, and what he has begun, bought and been given. What belongs to his club is kept with
/// it. A round is counted from the beginning of the world, and so is a day.
struct User {
  /// As the client is told at the login.
  struct Profile {
    qint64 id = 0;
    std::string name = {};
    std::string language = "en-GB", languageOfTexts = "English";
    qint64 created = 0;  // Unix time
    bool hasDoneTutorial = false, hasPlayedFirstMatch = false, hasStarterPack = false;
    std::optional<std::string> email = {}, facebookId = {};
    static void members(auto&& each, auto& self) {
      each("id", self.id), each("name", self.name), each("language", self.language);
      each("language_unity", self.languageOfTexts), each("created", self.created);
      each("tutorial_done", self.hasDoneTutorial), each("retention_started", self.hasPlayedFirstMatch);
      each("starter_pack_purchased", self.hasStarterPack);
      each("email", self.email), each("facebook_id", self.facebookId);
    }
  } profile;
  std::optional<int> clubNumber;  // none until he has chosen or founded one
  qint64 credits = 0;

  struct Visits {
    std::optional<qint64> last;  // Unix time
    int lastDay = 0, days = 0;   // of this season, from 1, and how many in it
    bool isBack = false;         // after a season or longer, until he has taken his welcome
  } visits;

  struct Quest {
    int id = 0;
    int number = 0;  // in the table of quests
    int before = 0;  // how much had been done when it began
    static void members(auto&& each, auto& self) {
      each("id", self.id), each("number", self.number), each("before", self.before);
    }
  };
  struct Quests {
    std::vector<Quest> underWay;
    int next = 0;    // round; 0 before the first ones
    int lastId = 3;  // that many begin together
  } quests;

  struct LoginGift {
    std::size_t number = 0;
    int ready = 0;  // round; 0 before the first one
    int today = -1, days = 0;
    static void members(auto&& each, auto& self) {
      each("number", self.number), each("ready", self.ready), each("today", self.today), each("days", self.days);
    }
  } loginGift;
  NameSet tutorialGifts;  // that he has taken

  /// The players without a club whom the shop offers him in a season, by what they cost there.
  struct Agents {
    int season = -1;
    std::map<std::string, Player> players;
    static void members(auto&& each, auto& self) { each("season", self.season), each("players", self.players); }
  };
  /// A pack that pays day by day.
  struct Loyalty {
    int daysLeft = 0;
    qint64 paid = 0;  // Unix time
    static void members(auto&& each, auto& self) { each("left", self.daysLeft), each("paid", self.paid); }
  };
  struct Shop {
    NameSet receipts;                   // that have been rewarded
    std::map<std::string, int> bought;  // the last round of each product, by its id
    std::map<std::string, int> chests;  // the round from which each can be opened again
    std::vector<Agents> agents;         // of the last seasons in which he has looked
    Loyalty loyalty;
    std::map<std::string, bool> videos;  // whether he has been paid for watching it
    int lastAdvice = -1;                 // the day on which he was last told of a sale, or asked for stars
  } shop;
  NameSet promoCodes;  // games whose code he has used, and "for" games that he has a code for
  struct Bank {
    int day = -1, helped = 0;  // so many times on that day
  } bank;

  struct Youth {
    std::optional<std::map<std::string, int>> searches;  // rounds, by kind; none before the first search, a present
    int goodwill = 0;
  } youth;

  struct WonCamp {
    qint64 id = 0;
    std::size_t camp = 0;
    static void members(auto&& each, auto& self) { each("id", self.id), each("camp_id", self.camp); }
  };
  struct Training {
    int next = 0, nextCamp = 0;     // rounds
    std::vector<WonCamp> wonCamps;  // that he hasn't used yet
    Json gains = Json::object();    // of the last one, as the client is told
  } training;

  /// The match on which he learns: a line-up, and the clubs as the client is told.
  struct FirstMatch {
    Json places, clubs;
    static void members(auto&& each, auto& self) { each("places", self.places), each("clubs", self.clubs); }
  } firstMatch;

  NameSet friends, blocked;  // user ids
  struct FriendGifts {
    int received = 0;                    // from other users
    std::map<std::string, int> sent;     // to managers of the world, who answer: rounds, by user id
    std::map<std::string, int> lastDay;  // on which he sent one, by user id
    std::string lastRequest;             // of the social network, to send them
  } friendGifts;

  NameSet fanChests;  // won with his fan club, until he takes them

  bool isKnown() const { return profile.id != 0; }
  bool hasClub() const { return clubNumber.has_value(); }
  int club() const { return clubNumber.value(); }  // throws when there is none

  static void members(auto&& each, auto& self) {
    each("profile", self.profile), each("club", self.clubNumber), each("credits", self.credits);
    each("last_seen", self.visits.last), each("last_day", self.visits.lastDay), each("login_days", self.visits.days);
    each("is_back", self.visits.isBack);
    each("quests", self.quests.underWay), each("next_quest", self.quests.next), each("last_quest", self.quests.lastId);
    each("login_gift", self.loginGift), each("gifts", self.tutorialGifts);
    each("receipts", self.shop.receipts), each("bought", self.shop.bought), each("chests", self.shop.chests);
    each("agents_by_season", self.shop.agents), each("loyalty", self.shop.loyalty), each("videos", self.shop.videos);
    each("last_advice", self.shop.lastAdvice);
    each("promos", self.promoCodes), each("cash_day", self.bank.day), each("cash_bought", self.bank.helped);
    each("searches", self.youth.searches), each("goodwill", self.youth.goodwill);
    each("next_training", self.training.next), each("next_camp", self.training.nextCamp);
    each("won_camps", self.training.wonCamps), each("gains", self.training.gains);
    each("first_match", self.firstMatch);
    each("friends", self.friends), each("blocked", self.blocked);
    each("gifts_received", self.friendGifts.received), each("gifts_sent", self.friendGifts.sent);
    each("last_gifts", self.friendGifts.lastDay), each("last_gift_request", self.friendGifts.lastRequest);
    each("fan_chests", self.fanChests);
  }
};
