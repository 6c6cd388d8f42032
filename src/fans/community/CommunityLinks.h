#pragma once

#include "core/util/Json.h"

/// Pages and groups of the social network, by their ids there.
struct CommunityLinks {
  QString news, international, national;

  bool isEmpty() const { return news.isEmpty() && international.isEmpty(); }
};

inline void read(const Json& json, CommunityLinks& links) {
  const Members member(json);
  member("news", links.news);
  member("int", links.international);
  member("national", links.national);
}
