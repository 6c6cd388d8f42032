#include "platform/Kept.h"

#include <gtest/gtest.h>

TEST(Kept, WhatWasUsedLongestAgoGoesFirstWhoeverKeepsIt) {
  constexpr qsizetype half = RoomForKept::bytes / 2;
  Kept<QString, int> shirts;
  Kept<int, QString> faces;
  shirts.insert("old", 1, half / 2);
  shirts.insert("red", 2, half / 2);
  faces.insert(7, "Ann", half);
  EXPECT_EQ(shirts.find("old"), 1);  // now red is the one that nobody asked for
  faces.insert(8, "Bea", half / 2);
  EXPECT_FALSE(shirts.find("red"));
  EXPECT_EQ(shirts.find("old"), 1);
  EXPECT_EQ(faces.find(7), "Ann");
  faces.insert(7, "Ann, older", half);  // takes the place of the former one
  EXPECT_EQ(shirts.find("old"), 1);
  EXPECT_EQ(faces.find(7), "Ann, older");
}
