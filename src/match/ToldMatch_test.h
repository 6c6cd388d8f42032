#pragma once

#include "account/DataManager.h"
#include "match/MatchController.h"
#include "platform/device/Preferences.h"
#include "testing/Play.h"

/// For tests: small matches, told by hand.
namespace told {

constexpr qint64 homeId = 4300000001, awayId = 4300000002;
constexpr qint64 striker = 430000000111, substitute = 430000000116, rival = 430000000211;

inline Json player(qint64 id, const char* name, const char* place) {
  return {{"id", id},
          {"name", {{"last_name", name}, {"full_name", std::string("Al ") + name}}},
          {"field_position", place},
          {"match_position", place}};
}

inline Json line(const char* text) {
  return Json::array({{{"texts", Json::array({{{"text", text}, {"team", "a"}}})}}});
}

inline Json event(qint64 club, const char* text, Json change = nullptr) {
  Json event{{"club", club}, {"priority", 1}, {"content", line(text)}};
  if (!change.is_null()) event["parameters"] = Json::array({std::move(change)});
  return event;
}

inline Json goalOf(qint64 player, qint64 club) {
  return {{"shot", {{"player", player}, {"team", club}, {"target", "on"}, {"goal", true}}}};
}

inline Json minute(int number, const std::vector<Json>& events, const char* half = "half1") {
  return {{"half", half}, {"min", number}, {"min_total", number}, {"data", events}};
}

inline Json match(Json report = nullptr) {
  return {{"settings", {{"live_url", "ws://127.0.0.1:1"}, {"timeout", 1000}, {"priority_level", 2}}},
          {"clubs",
           {{"home", {{"id", homeId}, {"lineup", {player(striker, "Ace", "fc"), player(substitute, "Sub", "sub1")}}}},
            {"away", {{"id", awayId}, {"lineup", Json::array({player(rival, "Rival", "dc")})}}}}},
          {"report", std::move(report)}};
}

/// The user has the home club, and the match begins as soon as it's there.
class ToldMatch : public Play {
 protected:
  void SetUp() override {
    preferences().removeAll();
    DataManager::Instance().Club.id = homeId;
    controller.OnMatchStart.add(owner, [this] { controller.Play(); });
  }
  void TearDown() override { DataManager::ResetDataManagerInstance(); }

  void tell(const Json& message) {
    controller.LiveConnectionOnMessage(message);
    frame();
  }

  Owner owner;
  MatchController controller;
};

}  // namespace told
