#include "match/ClipFigures.h"

namespace {

using Texts = std::array<const char*, 3>;

struct Outfit {
  Texts shirt, shorts, socks;
};
constexpr Texts white{"#FFFFFF", "#FFFFFF", "#FFFFFF"}, black{"#000000", "#000000", "#000000"};
constexpr Texts blackAndWhite{"#000000", "#FFFFFF", "#FFFFFF"}, greyAndWhite{"#8C949C", "#FFFFFF", "#FFFFFF"};
constexpr Texts blue{"#00128E", "#00128E", "#00128E"};
constexpr Outfit ofReferee{blackAndWhite, black, blackAndWhite}, greyReferee{greyAndWhite, black, greyAndWhite},
    ofManager{blue, black, white}, ofMedic{white, white, white};

Json kitOf(const Outfit& outfit) {
  Json kit{{"shirt_pattern", "FPlayer_Color_PT01"},
           {"polo_collar", true},
           {"shorts_pattern", "FPlayer_Color_PT07"},
           {"socks_pattern", "FPlayer_Color_PT00"}};
  for (const auto& [part, colors] :
       {std::pair("shirt", outfit.shirt), {"shorts", outfit.shorts}, {"socks", outfit.socks}}) {
    for (int i = 0; i < 3; ++i) kit[std::string(part) + "_color_" + std::to_string(i + 1)] = colors[std::size_t(i)];
  }
  return kit;
}

Json woman() {
  return Json::parse(R"({"skin_color": 1, "hair_color": "A85530", "hair_style": 16, "eye_color": "AC5D20",
    "head_type": 2, "facial_hair": 0, "gender": "female",
    "face": {"head": 0.6, "ears": 0.19, "nose_top": 0.24, "nose_mid": 0.33, "nose_base": 0.14, "nose_sides": 0.42,
             "lips_side": 0.81, "lips_inf": 0.2, "maxilars": 0.18},
    "body": {"feet": 0.35, "hands": 0.5, "gluteus": 0.25, "forearms": 0.5, "arms": 0.5, "upper_legs": 0.5,
             "legs": 0.5, "shoulders": 0.25, "lower_back": 0.4, "lower_back_belly": 0.4, "spine": 0.5, "spine1": 0.5,
             "neck": 0.5, "height": 0.5}})");
}

Json man() {
  Json man{{"skin_color", 6}, {"hair_color", "E3B955"}, {"hair_style", 18}, {"eye_color", "AC5D20"},
           {"head_type", 1},  {"facial_hair", 0},       {"gender", "male"}};
  const Json woman = ::woman();
  for (const char* half : {"face", "body"}) {
    for (const auto& [measure, value] : woman[half].items()) man[half][measure] = measure == "spine" ? 0.4 : 0.5;
  }
  return man;
}

Json oldMan() {
  Json oldMan = man();
  oldMan.update({{"skin_color", 2}, {"hair_color", "8C8C8C"}, {"hair_style", 4}, {"facial_hair", 2}});
  return oldMan;
}

Zarvo::Player make(ClipFigure figure, const Outfit& referees) {
  const bool isMedic = figure == ClipFigure::medic1 || figure == ClipFigure::medic2;
  const bool isManager = figure == ClipFigure::manager;
  Json appearance = isManager ? oldMan() : isMedic ? man() : woman();
  // Colleagues, not twins
  if (figure == ClipFigure::referee2)
    appearance.update({{"hair_color", "1B120D"}, {"hair_style", 12}, {"skin_color", 6}});
  if (figure == ClipFigure::referee3) appearance.update({{"hair_color", "E3B955"}, {"skin_color", 2}});
  if (figure == ClipFigure::phys)
    appearance.update({{"hair_color", "1B120D"}, {"hair_style", 12}, {"skin_color", 5}, {"head_type", 6}});
  if (figure == ClipFigure::medic2)
    appearance.update({{"hair_color", "5A3A22"}, {"hair_style", 4}, {"skin_color", 2}, {"head_type", 3}});
  appearance["boots"] = {{"color1", "000000"}, {"color2", "000000"}, {"color3", "000000"}, {"pattern", 1}};
  appearance["kit"] = kitOf(isManager ? ofManager : isMedic || figure == ClipFigure::phys ? ofMedic : referees);
  return Zarvo::Player::PlayerFromToken({{"id", qint64(figure)}, {"is_gk", false}, {"appearance", appearance}});
}

}  // namespace

const Zarvo::Player& playerOf(ClipFigure figure, bool isBlackTaken) {
  static std::map<std::pair<ClipFigure, bool>, Zarvo::Player> made;
  const std::pair key(figure, isBlackTaken);
  const auto known = made.find(key);
  if (known != made.end()) return known->second;
  return made.emplace(key, make(figure, isBlackTaken ? greyReferee : ofReferee)).first->second;
}
