/*
 * Checks what is left of a shop reply once it is read and pruned, where the shop begins, when the
 * next offer ends and whether a product has got worse. The tests vary the JSON from sold() and let
 * recordFrom turn it into the structs. Only the first one also calls keep(); the others look at a
 * reply as it was read.
 */
#include "shop/counter/ShopReply.h"

#include <gmock/gmock.h>

#include "testing/Play.h"

using namespace ShopSection;
using testing::ElementsAre;

namespace {

std::vector<SectionType> typesOf(const ShopReply& reply) {
  std::vector<SectionType> types;
  for (const ShopSectionReply& section : reply.sections) types.push_back(section.type);
  return types;
}

/// A product that says what one gets.
Json sold(const char* sku) {
  return {{"sku", sku}, {"can_buy", true}, {"value", {{{"type", "credits"}, {"amount", 5}}}}};
}

}  // namespace

TEST(ShopReply, LeavesOutWhatNobodyCouldBuyOrRead) {
  Json dark = sold("dark"), broken = sold("broken"), empty = sold("empty");
  dark["value"].push_back({{"type", "something new"}, {"power", 9000}});
  broken["discount"] = "much";
  empty.erase("value");
  const Json sections{{{"section", "of tomorrow"}, {"products", {sold("a")}}},
                      {{"section", "pre_cash"}, {"products", {sold("a")}}},
                      {{"section", "credits"}, {"products", {sold("a"), dark, broken, empty, sold("unknown")}}},
                      {{"section", "cash"}, {"products", {sold("unknown")}}},
                      {{"section", "players"}, {"products", "none"}},
                      {{"products", {sold("a")}}},
                      {{"section", "special"},
                       {"crosspromo", Json::array()},
                       {"time machine", {{"available", true}}},
                       {"chest1", {{"rarity", "dear"}}},
                       {"gift1", {{"available", true}}}}};
  auto reply = recordFrom<ShopReply>({{"sections", sections}});
  // Cash falls out at this step: its only product can be read, but the store doesn't sell it, and
  // a section that is empty then goes too.
  reply.keep([](const QString& sku) { return sku != "unknown"; });

  ASSERT_THAT(typesOf(reply), ElementsAre(CREDITS, SPECIAL));
  // Of five products "a" and "dark" stay. A value of an unknown type doesn't cost "dark" its
  // place, but a discount that is no number, a missing value and an unsold SKU do.
  EXPECT_EQ(reply.sections[0].products.size(), 2u);
  EXPECT_EQ(reply.sections[0].products[1].SKU, "dark");
  ASSERT_EQ(reply.sections[1].specials.size(), 2u);
  EXPECT_EQ(reply.sections[1].specials[1].key, "gift1");
  takeLog();
}

TEST(ShopProduct, IsAsGoodAsBeforeIfNothingInItHasShrunk) {
  Json seen = sold("a");
  seen["value"][0].update({{"daily", 40}, {"days", 30}});
  const auto before = recordFrom<ShopProduct>(seen);
  EXPECT_TRUE(before.isAsGoodAs(before));
  for (const char* part : {"amount", "daily", "days"}) {
    // Starts again from what was seen, so that just one part falls to 1, from 5, 40 or 30.
    Json now = seen;
    now["value"][0][part] = 1;
    EXPECT_FALSE(recordFrom<ShopProduct>(now).isAsGoodAs(before)) << part;
  }
}

TEST(ShopReply, BeginsWithTheSectionThatIsWanted) {
  const Json sections{{{"section", "first"}, {"products", {sold("a")}}},
                      {{"section", "credits"}, {"products", {sold("a")}}},
                      {{"section", "bundles"}, {"products", {sold("a")}}}};
  const auto reply = recordFrom<ShopReply>({{"sections", sections}, {"tabs", {"first", "", "bundles"}}});
  // Bundles has a sign and is at place 2. The two requests below can't be met and fall back to
  // place 0, the first section with a sign.
  EXPECT_EQ(reply.startSection(BUNDLES), 2);
  EXPECT_EQ(reply.startSection(CREDITS), 0) << "it has no sign";
  EXPECT_EQ(reply.startSection(CASH), 0) << "there is none";
}

TEST(ShopReply, KnowsWhenTheNextOfItsOffersEnds) {
  Json offer = sold("a"), gone = sold("b"), player = sold("d");
  offer["offer_expires_in"] = 60;
  gone.update({{"offer_expires_in", 10}, {"can_buy", false}});
  player["value"] = {{{"type", "player"}, {"player", {{"free_agent", {{"expires_in", 30}}}}}}};
  const Json sections{{{"section", "credits"}, {"offer_expires_in", 90}, {"products", {sold("c"), offer, gone}}},
                      {{"section", "players"}, {"offer_expires_in", 90}, {"products", {player}}}};
  const auto reply = recordFrom<ShopReply>({{"sections", sections}});
  const ShopSectionReply &credits = reply.sections[0], &players = reply.sections[1];
  // Comparing two end times keeps the clock out of it: 90 - 60 = 30. The product that ends in 10
  // can't be bought and doesn't count.
  EXPECT_EQ(credits.offerEndsAt - credits.nextEnd(), 30);
  // The player's own time as a free agent counts here: 90 - 30 = 60.
  EXPECT_EQ(players.offerEndsAt - players.nextEnd(), 60);
  EXPECT_FALSE(credits.products[1].hasEnded());
  EXPECT_FALSE(players.products[0].isOffer()) << "he costs what such players always do";
}
