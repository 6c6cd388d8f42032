/*
 * Builds player records for referees, medical staff and managers, so that they can be handled like
 * footballers. Each begins as the appearance from woman() or man(), has some of its entries
 * overwritten, gets a kit made from an Outfit and is then parsed by PlayerFromToken. playerOf and
 * managerOf keep the results in static maps, so a figure is built on first request and the same
 * record is returned afterwards.
 */
#include "match/ClipFigures.h"

#include "account/DataManager.h"
#include "account/managerFace.h"
#include "records/clubColour.h"

namespace {

using Texts = std::array<const char*, 3>;

// Each garment has three colours, in the order in which kitOf numbers them. The pointers own
// nothing, so their texts must live until kitOf has copied them.
struct Outfit {
  Texts shirt, shorts, socks;
  const char* pattern = "FPlayer_Color_PT01";
};
constexpr Texts white{"#FFFFFF", "#FFFFFF", "#FFFFFF"}, black{"#000000", "#000000", "#000000"};
constexpr Texts red{"#DB2126", "#DB2126", "#DB2126"}, whiteOnRed{"#DB2126", "#FFFFFF", "#FFFFFF"};
constexpr Texts blackAndWhite{"#000000", "#FFFFFF", "#FFFFFF"}, greyAndWhite{"#8C949C", "#FFFFFF", "#FFFFFF"};
constexpr Outfit ofReferee{blackAndWhite, black, blackAndWhite}, greyReferee{greyAndWhite, black, greyAndWhite},
    ofMedic{whiteOnRed, red, red, "FPlayer_Color_PT71"};  // a cross, as on his bag

/// As far as players' heads allow, they are the people of the drawn faces, in the same order.
struct ManagerLook {
  int head, skin, hair;
  const char* hairColour;
  int beard;
};
// The face number from managerFaceOf is the index here, so moving a row changes how users look.
// The table has to be filled up to managerFaces: a row left out would still compile, as zeros with
// a null hairColour.
constexpr std::array<ManagerLook, managerFaces> managers{{{11, 3, 3, "171112", 1},
                                                          {7, 1, 3, "6B3A1E", 0},
                                                          {0, 4, 6, "4A2416", 0},
                                                          {5, 0, 9, "1A1718", 0},
                                                          {3, 6, 1, "D9DEE2", 3},
                                                          {1, 0, 2, "D9A04A", 2},
                                                          {4, 0, 5, "C2542A", 0},
                                                          {9, 1, 2, "C3CBD1", 0},
                                                          {2, 3, 15, "1A1314", 0},
                                                          {8, 0, 14, "DDE2E6", 0},
                                                          {10, 2, 12, "1E1516", 0},
                                                          {0, 0, 10, "E0B45A", 0},
                                                          {9, 2, 5, "2A1B16", 5},
                                                          {10, 0, 18, "1A1718", 0},
                                                          {11, 7, 8, "171112", 2},
                                                          {2, 4, 17, "8D9499", 0}}};

Json kitOf(const Outfit& outfit) {
  Json kit{{"shirt_pattern", outfit.pattern},
           {"polo_collar", true},
           {"shorts_pattern", "FPlayer_Color_PT07"},
           {"socks_pattern", "FPlayer_Color_PT00"}};
  for (const auto& [part, colors] :
       {std::pair("shirt", outfit.shirt), {"shorts", outfit.shorts}, {"socks", outfit.socks}}) {
    // The keys count from 1 and the array from 0: the first shirt colour becomes shirt_color_1,
    // the last sock colour socks_color_3.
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
  // The variable hides the function of the same name, hence the colons.
  const Json woman = ::woman();
  for (const char* half : {"face", "body"}) {
    // Takes just the names of the measures from the woman, not their values: ears goes from 0.19
    // to 0.5. The spine alone gets 0.4, while spine1 gets 0.5 like the rest.
    for (const auto& [measure, value] : woman[half].items()) man[half][measure] = measure == "spine" ? 0.4 : 0.5;
  }
  return man;
}

Zarvo::Player make(qint64 id, Json appearance, const Json& kit) {
  appearance["boots"] = {{"color1", "000000"}, {"color2", "000000"}, {"color3", "000000"}, {"pattern", 1}};
  appearance["kit"] = kit;
  return Zarvo::Player::PlayerFromToken({{"id", id}, {"is_gk", false}, {"appearance", appearance}});
}

Zarvo::Player make(ClipFigure figure, const Outfit& referees) {
  const bool isMedic = figure == ClipFigure::medic1 || figure == ClipFigure::medic2;
  // The physio also starts from the woman. The updates below replace the entries they name and
  // leave the others, so referee3 keeps hair style 16.
  Json appearance = isMedic ? man() : woman();
  // Colleagues, not twins
  if (figure == ClipFigure::referee2)
    appearance.update({{"hair_color", "1B120D"}, {"hair_style", 12}, {"skin_color", 6}});
  if (figure == ClipFigure::referee3) appearance.update({{"hair_color", "E3B955"}, {"skin_color", 2}});
  if (figure == ClipFigure::phys)
    appearance.update({{"hair_color", "1B120D"}, {"hair_style", 12}, {"skin_color", 5}, {"head_type", 6}});
  if (figure == ClipFigure::medic2)
    appearance.update({{"hair_color", "5A3A22"}, {"hair_style", 4}, {"skin_color", 2}, {"head_type", 3}});
  // Medics and the physio wear the medical outfit whatever is passed as referees, so isBlackTaken
  // makes no difference to their looks.
  return make(qint64(figure), appearance, kitOf(isMedic || figure == ClipFigure::phys ? ofMedic : referees));
}

Zarvo::Player makeManager(const ManagerLook& look, const QColor& colour) {
  // Lies in the gap that ClipFigure leaves between -1001 and -1003. All managers share it, so the
  // id does not tell the two clubs' managers apart.
  constexpr qint64 id = -1002;
  // The parity of the head decides the body: 4 starts from the woman, 11 from the man.
  Json appearance = look.head % 2 == 0 ? woman() : man();
  appearance.update({{"head_type", look.head},
                     {"skin_color", look.skin},
                     {"hair_style", look.hair},
                     {"hair_color", look.hairColour},
                     {"facial_hair", look.beard}});
  // Needs a name of its own, because the outfit below holds pointers into this string until kitOf
  // has read them.
  const std::string coat = colour.name().toStdString();
  return make(id, appearance, kitOf({{coat.c_str(), coat.c_str(), coat.c_str()}, black, white}));
}

}  // namespace

const Zarvo::Player& playerOf(ClipFigure figure, bool isBlackTaken) {
  // A std::map leaves its elements in place when others are added, so references handed out
  // earlier stay valid.
  static std::map<std::pair<ClipFigure, bool>, Zarvo::Player> made;
  const std::pair key(figure, isBlackTaken);
  const auto known = made.find(key);
  if (known != made.end()) return known->second;
  return made.emplace(key, make(figure, isBlackTaken ? greyReferee : ofReferee)).first->second;
}

const Zarvo::Player& managerOf(const Zarvo::Club& club) {
  static std::map<std::pair<int, QRgb>, Zarvo::Player> made;
  const QColor colour = colourOf(club);
  // The colour belongs to the key because the coat is dyed with it: the same face at two clubs of
  // different colours gives two records.
  const std::pair key(managerFaceOf(club.userId, DataManager::Instance().User.id), colour.rgb());
  const auto known = made.find(key);
  if (known != made.end()) return known->second;
  return made.emplace(key, makeManager(managers[std::size_t(key.first)], colour)).first->second;
}
