#pragma once

#include "records/Record.h"

/// A club's records in words, in the order in which the page shows them.
struct RecordRow {
  static constexpr auto none = "-";

  const char* icon;
  const char* term;
  QString who;    // or when
  QString value;  // "none" until there is one
  qint64 player = 0;
};

/// "against" and the opponent.
QString against(const QString& opponent);

std::vector<RecordRow> allTimeRecords(const Zarvo::Record& book);
std::vector<RecordRow> seasonRecords(const Zarvo::Record& book);
