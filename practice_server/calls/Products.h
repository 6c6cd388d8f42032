/*
 * Holds what the shop sells as tables that are fixed when the program is built. A Product says
 * under which id and sku it is known, in which section it stands and what up to three Contents it
 * brings. The tables are tied together by plain text and numbers: a product's section has to be in
 * sections, its sku in soldFor, and its after is the id of another product. A product that is
 * added or renamed therefore has to be followed through all of them.
 */
#pragma once

#include "practice_server/world/Rules.h"

/// What is sold in the shop.
struct Content {
  // Stays null in the places that a product doesn't fill; the four of the section "players" fill
  // none.
  const char *type = nullptr;
  // For credits_1100 these are 1,375 and 1,100, which is the bonus of 25 percent. Without a bonus
  // the second stays 0.
  qint64 amount = 0, before = 0;  // with and without the bonus
  // Set for the loyalty pack alone, from Rules, so that the numbers are kept in one place.
  qint64 daily = 0, days = 0;
};
// The rows below fill the fields by position: the "0, 0, 25" of credits_1100 are after, discount
// and bonus. A new field belongs at the end, or the values behind it move to the wrong ones.
struct Product {
  int id;
  const char *sku, *section, *name, *picture;
  std::array<Content, 3> contents = {};
  // 0 when there is none. The bundles form a chain: superstar comes after professional, and legend
  // after superstar.
  int after = 0;  // the product that has to be bought before
  int discount = 0, bonus = 0;
  // The first is a second sku, which the two products with a discount have. It stands in soldFor
  // right behind the product's own, so its price is not the lower one.
  const char *before = nullptr, *worth = nullptr;
};

namespace Products {

constexpr int starterPack = 3, kickoffPack = 4, professional = 14, superstar = 15, legend = 16;
constexpr int loyaltyPack = 20;
constexpr int daysBetweenBundles = 3;
// The length follows from the rows, which is why each has to spell out Product. The 22 skus here
// and the two in before make up the 24 entries of soldFor. What a product brings is told by its
// contents and not by its sku: cash_2m brings 2,500,000.
constexpr std::array all{
    Product{starterPack,
            "starter_pack",
            "first",
            "Game/Shop/Starter pack",
            "",
            {{{"credits", 1'100}, {"cash", 13'000'000}, {"player"}}},
            0,
            50,
            0,
            "starter_pack_before",
            "4"},
    Product{kickoffPack,
            "kickoff_pack",
            "pre_credits",
            "Game/Shop/Kick-off pack",
            "",
            {{{"credits", 150}, {"cash", 1'000'000}, {"camp"}}}},
    Product{31, "credits_100", "credits", "", "credits1.png", {{{"credits", 100}}}},
    Product{32, "credits_200", "credits", "", "credits2.png", {{{"credits", 200}}}},
    Product{33, "credits_500", "credits", "", "credits3.png", {{{"credits", 500}}}},
    Product{34, "credits_1100", "credits", "", "credits4.png", {{{"credits", 1'375, 1'100}}}, 0, 0, 25},
    Product{35, "credits_2300", "credits", "", "credits5.png", {{{"credits", 2'300}}}},
    Product{36, "credits_6000", "credits", "", "credits6.png", {{{"credits", 6'000}}}},
    Product{professional,
            "bundle_professional",
            "bundles",
            "Game/Shop/Professional",
            "credits4.png",
            {{{"credits", 500}, {"cash", 2'500'000}, {"camp"}}}},
    Product{superstar,
            "bundle_superstar",
            "bundles",
            "Game/Shop/Superstar",
            "credits5.png",
            {{{"credits", 1'400}, {"cash", 6'000'000}, {"player"}}},
            professional,
            50,
            0,
            "bundle_superstar_before"},
    Product{legend,
            "bundle_legend",
            "bundles",
            "Game/Shop/Legend",
            "credits6.png",
            {{{"credits", 6'000}, {"cash", 40'000'000}, {"player"}}},
            superstar},
    Product{loyaltyPack,
            "loyalty_pack",
            "loyalty",
            "Game/Shop/Loyalty pack",
            "",
            {{{"credits", 1'600, 0, Rules::loyaltyDaily, Rules::loyaltyDays}}}},
    Product{41, "cash_1m", "cash", "", "cash1.png", {{{"cash", 1'000'000}}}},
    Product{42, "cash_2m", "cash", "", "cash2.png", {{{"cash", 2'500'000}}}},
    Product{43, "cash_7m", "cash", "", "cash3.png", {{{"cash", 7'000'000}}}},
    Product{44, "cash_16m", "cash", "", "cash4.png", {{{"cash", 16'000'000}}}},
    Product{45, "cash_35m", "cash", "", "cash5.png", {{{"cash", 35'000'000}}}},
    Product{46, "cash_100m", "cash", "", "cash6.png", {{{"cash", 100'000'000}}}},
    Product{51, "player_reserve", "players", "", ""},
    Product{52, "player_young", "players", "", ""},
    Product{53, "player_regular", "players", "", ""},
    Product{54, "player_idol", "players", "", ""}};
// The entries are pointers to characters, so == between one of them and a product's section would
// compare addresses. Compare them as std::string_view or std::string.
constexpr std::array sections{"first", "pre_credits", "credits", "bundles", "loyalty", "cash", "players"};

/// The store has six prices and gives them out in this order, the lowest first.
constexpr std::array soldFor{"credits_100",
                             "credits_200",
                             "credits_500",
                             "credits_1100",
                             "credits_2300",
                             "credits_6000",
                             "cash_1m",
                             "cash_2m",
                             "cash_7m",
                             "cash_16m",
                             "cash_35m",
                             "cash_100m",
                             "player_reserve",
                             "kickoff_pack",
                             "starter_pack",
                             "starter_pack_before",
                             "loyalty_pack",
                             "bundle_legend",
                             "player_young",
                             "player_regular",
                             "bundle_professional",
                             "bundle_superstar",
                             "bundle_superstar_before",
                             "player_idol"};

}  // namespace Products
