#include "match_screens/MatchRedirectPage.h"

#include <gtest/gtest.h>

TEST(MatchRedirect, OpensThePageThatFitsTheMatch) {
  using enum PageState;
  struct Case {
    const char* data;
    PageState page;
    bool hasMusic;
  };
  const Case cases[]{{R"({"prematch": {}})", Page_PreMatch, false},
                     {R"({"prematch": {}, "prep_status": false, "match": {}})", Page_PreMatch, false},
                     {R"({"prematch": {}, "prep_status": true})", Page_MatchCenter, true},
                     {R"({"match": {}, "is_live": true})", Page_MatchCenter, false},
                     {R"({"match": {}, "is_live": false})", Page_MatchCenter, true},
                     {R"({"match": {}, "home_team": {}})", Page_MatchCenter, false},
                     {R"({"home_team": {}})", Page_MatchCenter, true},
                     {"{}", Page_Empty, false}};
  for (const auto& [data, page, hasMusic] : cases) {
    const auto way = MatchRedirectPage::WayFor(recordFrom<MatchInfo>({{"data", Json::parse(data)}}));
    EXPECT_EQ(way.page, page) << data;
    EXPECT_EQ(way.hasMusic, hasMusic) << data;
  }
  EXPECT_EQ(MatchRedirectPage::WayFor(recordFrom<MatchInfo>({{"error", "no_match"}})).page, Page_Empty);
}
