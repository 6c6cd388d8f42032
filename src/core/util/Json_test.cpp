/*
 * Pins down which JSON values count as missing, which raise an error and which are merely logged.
 * The parser reports failure through its problem text, while the readers of members and lists
 * throw. Lists of records may lose a bad element, but lists of plain numbers may not.
 */
#include "core/util/Json.h"

#include <gtest/gtest.h>

#include "testing/Play.h"

using JsonUtilityFunctions::parseObject;

TEST(ParseObject, RefusesWhatIsTooDeepButNotBracketsInATextAndNeverQuotesTheReply) {
  // A thousand brackets go well past the limit of 100 levels; within a text the same brackets are
  // no nesting.
  const QByteArray open(1000, '['), closed(1000, ']');
  struct Case {
    QByteArray text;
    bool isRead;
  };
  // 1e999 is too large for a double, which the library reports as another exception than a syntax
  // error. The empty list parses well but is no object.
  for (const Case& one : {Case{R"({"deep": )" + open + closed + "}", false},
                          {R"({"text": "\"[ \\)" + open + "\"}", true},
                          {R"({"token": "secret)", false},
                          {R"({"token": "secret" 5})", false},
                          {R"({"number": 1e999})", false},
                          {"[]", false},
                          {"", false}}) {
    QString problem;
    EXPECT_EQ(parseObject(one.text, problem).has_value(), one.isRead) << one.text.left(30).data();
    EXPECT_EQ(problem.isEmpty(), one.isRead);
    EXPECT_FALSE(problem.contains("secret"));
  }
}

TEST(ParseObject, ReadsEveryKindOfValueAndOfTwoWithOneNameTheLast) {
  const QByteArray text =
      R"({"a": [], "b": {"c": [1, -2, 0.5, "x", {"d": null}, [true]], "e": {}}, "a": false, "f": 3})";
  QString problem;
  const auto json = parseObject(text, problem);
  ASSERT_TRUE(json) << problem.toStdString();
  // The second "a" replaces the value of the first but keeps its place in front of "b".
  EXPECT_EQ(json->dump(), R"({"a":false,"b":{"c":[1,-2,0.5,"x",{"d":null},[true]],"e":{}},"f":3})");
}

TEST(Members, WhatTheServerDoesNotHaveLeavesTheFieldAsItWas) {
  const Json json = Json::parse(R"({"name": "", "goals": [], "franchise": [], "level": "", "isLive": []})");
  QString name = "Rovers";
  std::vector<int> goals{1, 2};
  // An optional follows the type within it: for an optional number [] means nothing, for an
  // optional list it would be a value.
  std::optional<int> franchise;
  int level = 3;
  bool isLive = true;
  const Members member(json);
  EXPECT_TRUE(member("name", name) && member("goals", goals));
  EXPECT_TRUE(name.isEmpty() && goals.empty()) << "these are values";
  EXPECT_FALSE(member("franchise", franchise) || member("level", level) || member("isLive", isLive));
  EXPECT_TRUE(!franchise && level == 3 && isLive);
}

namespace {
struct Rival {
  int rank = 0;
};
// The list templates find this overload through the namespace of Rival, so it has to stand beside
// the type.
void read(const Json& json, Rival& rival) { Members{json}("rank", rival.rank); }
}  // namespace

TEST(ListOfRecords, OneBadRecordTakesNobodyTheOthers) {
  std::vector<Rival> rivals;
  // "best" and "nobody" each fail and are logged; null is skipped without a word, hence two
  // entries.
  read(Json::parse(R"([{"rank": 1}, {"rank": "best"}, "nobody", null, {"rank": 3}])"), rivals);
  ASSERT_EQ(rivals.size(), 2u);
  EXPECT_EQ(rivals[1].rank, 3);
  EXPECT_EQ(takeLog().size(), 2) << "it tells of each";
  EXPECT_ANY_THROW(read(Json::parse(R"([{"rank": "best"}])"), rivals)) << "there are rivals, whoever they are";
  takeLog();
  std::vector<int> goals;
  EXPECT_ANY_THROW(read(Json::parse(R"([1, "many", 2])"), goals)) << "each belongs to its place";
}

TEST(Members, AnObjectWithoutMembersMayComeAsAnEmptyList) {
  int goals = 3;
  // Members keeps a reference to its JSON, so a temporary like this one is good only within the
  // same expression.
  EXPECT_FALSE(Members(Json::array())("goals", goals));
  EXPECT_EQ(goals, 3);
  EXPECT_ANY_THROW(Members(Json::parse("[1]")));

  std::map<QString, std::map<QString, int>> goalsByClub;
  // The club with [] still gets its entry, holding an empty map.
  read(Json::parse(R"({"1": {"Ada": 2}, "2": []})"), goalsByClub);
  EXPECT_EQ(goalsByClub.size(), 2u);
  EXPECT_EQ(goalsByClub["1"]["Ada"], 2);
}
