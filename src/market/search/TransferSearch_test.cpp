/*
 * Checks searches by the text of the request they lead to. Each case starts from a player to be
 * replaced, applies the user's choices and compares the request; then the search is saved,
 * restored into a fresh one and compared again. The second text often differs, since saving drops
 * some distinctions. A separate test covers the request for further players.
 */
#include "market/search/TransferSearch.h"

#include <gmock/gmock.h>

namespace {

Zarvo::Player playerWith(int attack, int midfield, int defense, int goalkeeper = 0) {
  Zarvo::Player player;
  player.skillSum = {attack, midfield, defense, goalkeeper};
  // Any goalkeeper skill above 0 makes him a goalkeeper, and beat then ignores the other three.
  player.isGoalkeeper = goalkeeper > 0;
  return player;
}

TransferSearch better(const Zarvo::Player& player) {
  TransferSearch search;
  search.beat(player);
  return search;
}

QString asText(const Http::Fields& fields) {
  QStringList all;
  // The fields are joined in the order in which they were added, so the expected texts depend on
  // that order as well.
  for (const auto& [field, value] : fields) all << field + "=" + value;
  return all.join(' ');
}

}  // namespace

struct SearchCase {
  const char* name;
  Zarvo::Player compared;
  // Applied after beat, so it changes a search that already has the player's values.
  std::function<void(TransferSearch&)> choose;
  const char* request;
  const char* again;  // when the page is opened anew
};

// GoogleTest finds this by its name and shows the case's name in failures instead of its bytes.
void PrintTo(const SearchCase& test, std::ostream* stream) { *stream << test.name; }

class TransferSearchTest : public testing::TestWithParam<SearchCase> {};

TEST_P(TransferSearchTest, AsksForWhatIsChosenAndIsKept) {
  TransferSearch search = better(GetParam().compared);
  GetParam().choose(search);
  EXPECT_EQ(asText(search.request()), GetParam().request);
  TransferSearch next;
  // The target is fresh, so whatever shows up in its request has come through the saved
  // parameters.
  next.restore(search.parameters());
  EXPECT_EQ(asText(next.request()), GetParam().again);
}

using enum TransferSearch::Position;
// The largest qint64. It turns up in the second request even where no price was chosen, because an
// unset price is saved as this number.
#define ANY_PRICE "max_price=9223372036854775807"

// Of 51, 66 and 112 the last is the highest, so these searches open on defense. With 70 three
// times there is no position, and the request falls back on any midfielder; once restored it has a
// price, and the fallback is gone.
INSTANTIATE_TEST_SUITE_P(
    Searches, TransferSearchTest,
    testing::Values(
        SearchCase{"as it opens", playerWith(51, 66, 112), [](auto&) {}, "def_skill=112", "def_skill=112 " ANY_PRICE},
        SearchCase{"two equal qualities", playerWith(80, 80, 60), [](auto&) {}, "att_skill=80",
                   "att_skill=80 " ANY_PRICE},
        SearchCase{"three equal qualities", playerWith(70, 70, 70), [](auto&) {}, "mid_skill=1", ANY_PRICE},
        SearchCase{"a least skill", playerWith(51, 66, 112), [](auto& search) { search.setSkill(Attack, 70); },
                   "att_skill=69", "att_skill=70 " ANY_PRICE},
        SearchCase{"any goalkeeper", playerWith(51, 66, 112), [](auto& search) { search.choosePosition(Goalkeeper); },
                   "gk_skill=1", "gk_skill=1 " ANY_PRICE},
        SearchCase{"only a rarity", playerWith(51, 66, 112),
                   [](auto& search) {
                     search.choosePosition({});
                     // The rarity doesn't prevent the fallback, hence mid_skill=1 in the first
                     // request.
                     search.minRarity = 3;
                   },
                   "mid_skill=1 min_rarity=3", "min_rarity=3 " ANY_PRICE},
        SearchCase{"what the club can pay", playerWith(51, 66, 112),
                   [](auto& search) {
                     search.choosePosition({});
                     search.maxPrice = TransferSearch::affordable;
                   },
                   "affordable=1 max_price=0", "affordable=1 max_price=0"},
        SearchCase{"ages that don't cross", playerWith(51, 66, 112),
                   [](auto& search) {
                     search.choosePosition({});
                     search.setMinAge(30);
                     // The upper limit can't go below the lower one: 25 becomes 30.
                     search.setMaxAge(25);
                   },
                   "min_age=30 max_age=30", "min_age=30 max_age=30 " ANY_PRICE},
        SearchCase{"any age again", playerWith(51, 66, 112),
                   [](auto& search) {
                     search.setMinAge(20);
                     search.setMaxAge(25);
                     // Here 0 lifts the limit and isn't raised to 20 as another low number would
                     // be.
                     search.setMaxAge(0);
                     search.setMinAge(0);
                   },
                   "def_skill=112", "def_skill=112 " ANY_PRICE},
        SearchCase{"types of the other kind", playerWith(0, 0, 0, 90),
                   [](auto& search) {
                     search.types = {0, 2};
                     // Leaving the goalkeepers forgets types 0 and 2. The attack value of a
                     // goalkeeper is 0, so att_skill=0 goes out first, and after restoring there
                     // is no position left.
                     search.choosePosition(Attack);
                     search.maxPrice = 5'000'000;
                   },
                   "att_skill=0 max_price=5000000", "max_price=5000000"},
        SearchCase{"types of keepers and then by way of anybody a forward", playerWith(0, 0, 0, 90),
                   [](auto& search) {
                     search.types = {0, 2};
                     // The types have to go at this step already, as the next one no longer knows
                     // that the search was for a goalkeeper.
                     search.choosePosition({});
                     search.choosePosition(Attack);
                   },
                   "att_skill=0", ANY_PRICE},
        SearchCase{"types", playerWith(51, 66, 112),
                   [](auto& search) {
                     // Types from 3 on belong to outfield players and fit the defense that beat
                     // has chosen.
                     search.types = {3, 9};
                   },
                   "def_skill=112 player_types=3,9", "def_skill=112 player_types=3,9 " ANY_PRICE}),
    [](const auto& info) {
      std::string name = info.param.name;
      // GoogleTest allows no spaces in such names. What remains has to differ from case to case.
      std::erase_if(name, [](char letter) { return !std::isalpha(letter); });
      return name;
    });

TEST(TransferSearch, GoesOnWithTheSameWishes) {
  TransferSearch search = better(playerWith(51, 66, 112));
  search.setSkill(Attack, 70);
  // The three skills that weren't asked for are filled up with 0, while att_skill keeps its 69.
  EXPECT_EQ(asText(TransferSearch::continued(search.request(), 16)),
            "att_skill=69 mid_skill=0 def_skill=0 gk_skill=0 min_age=0 max_age=0 min_rarity=0 affordable=0 " ANY_PRICE
            " offset=16");
}
