#pragma once

#include <set>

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
    static void members(auto&& each, auto& self) {
      each("last", self.last), each("lastDay", self.lastDay), each("days", self.days), each("isBack", self.isBack);
    }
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
    static void members(auto&& each, auto& self) {
      each("underWay", self.underWay), each("next", self.next), each("lastId", self.lastId);
    }
  } quests;

  struct LoginGift {
    std::size_t number = 0;
    int ready = 0;  // round; 0 before the first one
    int today = -1, days = 0;
    static void members(auto&& each, auto& self) {
      each("number", self.number), each("ready", self.ready), each("today", self.today), each("days", self.days);
    }
  } loginGift;
  std::set<std::string> tutorialGifts;  // that he has taken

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
    static void members(auto&& each, auto& self) { each("daysLeft", self.daysLeft), each("paid", self.paid); }
  };
  /// Cash from the shop. It comes along to his next club for a day.
  struct BoughtCash {
    qint64 amount = 0, until = 0;  // Unix time
    qint64 stillNew(qint64 now) const { return now < until ? amount : 0; }
    static void members(auto&& each, auto& self) { each("amount", self.amount), each("until", self.until); }
  };
  struct Shop {
    std::set<std::string> receipts;     // that have been rewarded
    std::map<std::string, int> bought;  // the last round of each product, by its id
    std::set<qint64> players;           // whom he has bought for money
    BoughtCash cash;
    std::map<std::string, int> chests;  // the round from which each can be opened again
    std::vector<Agents> agents;         // of the last seasons in which he has looked
    Loyalty loyalty;
    std::map<std::string, bool> videos;  // whether he has been paid for watching it
    int lastAdvice = -1;                 // the day on which he was last told of a sale, or asked for stars
    static void members(auto&& each, auto& self) {
      each("receipts", self.receipts), each("bought", self.bought), each("chests", self.chests);
      each("players", self.players), each("cash", self.cash);
      each("agents", self.agents), each("loyalty", self.loyalty), each("videos", self.videos);
      each("lastAdvice", self.lastAdvice);
    }
  } shop;
  std::map<std::string, qint64> lastBought;  // Unix time, of what gets dearer with every purchase
  std::set<std::string> promoCodes;          // games whose code he has used, and "for" games that he has a code for
  struct Bank {
    int day = -1, helped = 0;  // so many times on that day
    static void members(auto&& each, auto& self) { each("day", self.day), each("helped", self.helped); }
  } bank;

  struct Youth {
    std::optional<std::map<std::string, int>> searches;  // rounds, by kind; none before the first search, a present
    int goodwill = 0;
    static void members(auto&& each, auto& self) { each("searches", self.searches), each("goodwill", self.goodwill); }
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
    static void members(auto&& each, auto& self) {
      each("next", self.next), each("nextCamp", self.nextCamp);
      each("wonCamps", self.wonCamps), each("gains", self.gains);
    }
  } training;

  /// The match on which he learns: a line-up, and the clubs as the client is told.
  struct FirstMatch {
    Json places, clubs;
    static void members(auto&& each, auto& self) { each("places", self.places), each("clubs", self.clubs); }
  } firstMatch;

  std::set<std::string> friends, blocked;  // user ids
  struct FriendGifts {
    int received = 0;                    // from other users
    std::map<std::string, int> sent;     // to managers of the world, who answer: rounds, by user id
    std::map<std::string, int> lastDay;  // on which he sent one, by user id
    std::string lastRequest;             // of the social network, to send them
    static void members(auto&& each, auto& self) {
      each("received", self.received), each("sent", self.sent);
      each("lastDay", self.lastDay), each("lastRequest", self.lastRequest);
    }
  } friendGifts;

  std::multiset<std::string> fanChests;  // won with his fan club, season by season, until he takes them

  bool isKnown() const { return profile.id != 0; }
  bool hasClub() const { return clubNumber.has_value(); }
  int club() const { return clubNumber.value(); }  // throws when there is none

  static void members(auto&& each, auto& self) {
    each("profile", self.profile), each("clubNumber", self.clubNumber), each("credits", self.credits);
    each("visits", self.visits), each("quests", self.quests), each("loginGift", self.loginGift);
    each("tutorialGifts", self.tutorialGifts), each("shop", self.shop), each("promoCodes", self.promoCodes);
    each("lastBought", self.lastBought), each("bank", self.bank), each("youth", self.youth),
        each("training", self.training);
    each("firstMatch", self.firstMatch), each("friends", self.friends), each("blocked", self.blocked);
    each("friendGifts", self.friendGifts), each("fanChests", self.fanChests);
  }
};
