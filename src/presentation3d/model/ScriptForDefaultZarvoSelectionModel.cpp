#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

const char* const ScriptForDefaultZarvoSelectionModel::jsonZarvo = R"({"data": {"player": {
  "id": 1, "name": {"first_name": "Robin", "last_name": "Field", "full_name": "Robin Field", "short_name": "R. Field"},
  "is_gk": false, "rarity": 0, "type_int": 10,
  "appearance": {
    "skin_color": 7, "hair_color": "361000", "hair_style": 28, "head_type": 5, "hair_band": 1, "eye_color": "1E946D",
    "face": {"head": 0.47, "ears": 0.23, "nose_top": 0.05, "nose_mid": 0, "nose_base": 0.03, "nose_sides": 0.71,
             "lips_side": 0.82, "lips_inf": 0.23, "maxilars": 0.1},
    "body": {"feet": 0.525, "hands": 0.57, "gluteus": 0.6, "forearms": 0.655, "arms": 0.655, "upper_legs": 0.55,
             "legs": 0.55, "shoulders": 0.495, "lower_back": 0.435, "lower_back_belly": 0.435, "spine": 0.655,
             "spine1": 0.525, "neck": 0.59, "height": 0.75, "chest": 0.3},
    "boots": {"color1": "FFFFFF", "color2": "FFFFFF", "color3": "0041FF", "pattern": 2},
    "kit": {
      "shirt_pattern": "FPlayer_Color_PT80",
      "shirt_color_1": "0011C6", "shirt_color_2": "A80000", "shirt_color_3": "000078",
      "shorts_pattern": "FPlayer_Color_PT05",
      "shorts_color_1": "A90000", "shorts_color_2": "0012C7", "shorts_color_3": "A80000",
      "socks_pattern": "FPlayer_Color_PT03",
      "socks_color_1": "0012C7", "socks_color_2": "003EC7", "socks_color_3": "0012C7",
      "polo_collar": false}}}}})";

const Zarvo::Player& ScriptForDefaultZarvoSelectionModel::Player() {
  static const auto player = Zarvo::Player::PlayerFromToken(Json::parse(jsonZarvo)["data"]["player"]);
  return player;
}
