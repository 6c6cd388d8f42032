#pragma once

#include <functional>

#include "core/util/Json.h"

/// Events that go to the game server, which passes them on. All of it is silent: the user never hears of a failure.
class Orvane_DeltaDNA {
 public:
  using Parameters = Json;  // by name: numbers, texts, booleans or null

  /// Once somebody is signed in.
  static void Init();

  /// Nothing before Init. The global parameters are added on demand.
  static void SendEvent(const QString& name, Parameters parameters = Json::object(), bool addGlobals = false);
  static void AddGlobalParam(const QString& name, const Json& value);

  /// A milestone of the tutorial, such as "tut_training".
  static void SendTutEvent(const QString& step);
  /// The finer steps: 3.1.20 is the first booster of the tutorial match.
  static void SendTutorialEvent(int part, int step, int substep);
  /// With the user's id as soon as there is one.
  static void SendEventPublic(const QString& name, const Parameters& parameters);

  /// Asks what the client should offer at a decision point: an empty engagement means nothing.
  static void RequestEngagement(const QString& decisionPoint, std::function<void(const Json& engagement)> onCompleted);
  /// The reward of the video that an engagement offered.
  static void ClaimEngagement(const QString& transaction);
  /// That of a task on the wall of offers, which has said what it brings.
  static void ClaimTask(const QString& transaction);
  /// The ticket of a video that the world tour has offered.
  static void ClaimTicket(const QString& transaction);

 private:
  static void SendEventAPI(const QString& name, const Parameters& parameters, bool ignoreGameParams = false);
  static void SendClientDevice();
};
