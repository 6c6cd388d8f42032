#pragma once

#include "records/Player.h"

/// What a training has done: every player with what he has gained.
struct TrainedSquad {
  static constexpr auto call = "training/get-player-gains";

  std::vector<Zarvo::Player> players;
  qint64 valueGain = 0;  // of the whole club
};

void read(const Json& json, TrainedSquad& squad);

/// What a player has gained in all his skills together.
int totalGain(const Zarvo::Player& player);
int totalGain(const std::vector<Zarvo::Player>& players);

/// In each of his qualities.
Zarvo::Player::SkillSum gainedSums(const Zarvo::Player& player);

/// The largest gain first.
void sortByGain(std::vector<Zarvo::Player>& players);

/// As good as he was before the training, or with it on top where that isn't counted in yet.
Zarvo::Player withSumsChanged(Zarvo::Player player, int byGains);
