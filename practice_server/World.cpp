/*
 * Keeps the world as one JSON tree that is read from a file or made from a seed, and can be
 * written back as a whole. The constructor loads it or calls make(), which draws the clubs one
 * after the other from the world's random generator; names, strengths and kits depend on the order
 * of these draws. Users are entered under their token and given one of the clubs. Changes stay in
 * memory until save() is called.
 */
#include "practice_server/World.h"

#include <QDateTime>
#include <QFile>
#include <QSaveFile>
#include <array>

#include "practice_server/Names.h"

namespace {

constexpr int clubsInLeague = 18;
constexpr qint64 firstClubId = 4'300'000'001;  // ids of the real server don't fit 32 bits either

struct Colours {
  const char *one, *two, *three;
};
constexpr std::array kitColours{Colours{"D81E2C", "FFFFFF", "7A0C14"}, Colours{"1455C0", "FFFFFF", "0A2F6E"},
                                Colours{"F5C518", "1A1A1A", "1A1A1A"}, Colours{"0E7A3B", "FFFFFF", "06401E"},
                                Colours{"FFFFFF", "1A1A1A", "C8102E"}, Colours{"6A1B9A", "F5C518", "3B0A59"},
                                Colours{"F36F21", "16212C", "16212C"}, Colours{"6EC1E4", "FFFFFF", "12416A"},
                                Colours{"1A1A1A", "D81E2C", "D81E2C"}};

Json makeKit(World& world, int number) {
  // The colours repeat after nine clubs: numbers 0 and 9 wear the same ones, though the pattern of
  // the shirt is drawn for each.
  const Colours& colours = kitColours[number % kitColours.size()];
  char pattern[24];
  std::snprintf(pattern, sizeof pattern, "FPlayer_Color_PT%02d", world.pick(0, 15));
  Json kit;
  for (const char* part : {"shirt", "shorts", "socks"}) {
    const std::string name = part;
    kit[name + "_color_1"] = name == "shorts" ? colours.two : colours.one;
    kit[name + "_color_2"] = colours.two;
    kit[name + "_color_3"] = colours.three;
    // JSON makes a string of its own from the buffer, which ends with this function.
    kit[name + "_pattern"] = name == "shirt" ? pattern : "FPlayer_Color_PT00";
  }
  kit["polo_collar"] = false;
  kit["single_color"] = colours.one;
  kit["two_colors_1"] = colours.one;
  kit["two_colors_2"] = colours.two;
  return kit;
}

Json makeClub(World& world, int number) {
  const std::string city = Names::city(world.random());
  const int strength = world.pick(48, 74);
  Json club{{"id", firstClubId + number},
            {"user_id", 7'000'000'001 + number},
            {"name", Names::club(world.random(), city)},
            {"name_short", city.substr(0, 3)},
            {"name_medium", city},
            {"manager_name", Names::person(world.random())},
            {"manager_country", "gb"},
            {"country", "gb"},
            {"city", city},
            {"stadium", city + " Park"},
            {"cash", 2'500'000},
            {"fans", world.pick(2000, 30000)},
            {"division", 1},
            {"group", 1},
            {"league_division", 5},
            {"league_type", "ll"},
            {"manager_reputation_level", world.pick(1, 12)},
            {"created", now() - 90 * 86400}};
  // Each line lies at most 4 from the common strength, so between 44 and 78. The players' skills
  // are later drawn around these four values.
  club["team_strength"] = {{"a", strength + world.pick(-4, 4)},
                           {"m", strength + world.pick(-4, 4)},
                           {"d", strength + world.pick(-4, 4)},
                           {"g", strength + world.pick(-4, 4)}};
  club["kit"] = makeKit(world, number);
  club["club_form"] = Json::array();
  static constexpr std::array outcomes{0, 1, 3};
  for (int i = 0; i < 5; ++i) club["club_form"].push_back(outcomes[world.pick(0, 2)]);
  return club;
}

}  // namespace

// A negative amount takes money away, and nothing stops the account from falling below zero. It
// must already hold a number.
void pay(Json& account, qint64 amount) { account = account.get<qint64>() + amount; }

qint64 now() { return QDateTime::currentSecsSinceEpoch(); }

World::World(unsigned seed, QString file) : file_(std::move(file)), random_(seed) {
  QFile saved(file_);
  if (!file_.isEmpty() && saved.open(QIODevice::ReadOnly)) {
    // Without exceptions a broken text gives a value that is no object, and so make() below takes
    // over, as it does when there is no file. The state of the random generator isn't saved: a
    // loaded world draws from the seed again.
    data_ = Json::parse(saved.readAll().toStdString(), nullptr, false);
    if (!data_.is_object()) qCritical("the world's file cannot be read; a new world is made");
  }
  if (!data_.is_object()) make();
  // All sections are there from the start: a new member of an object moves the others, and references to them die.
  for (const char* section : {"users", "squads", "matches"}) {
    if (!data_.contains(section)) data_[section] = Json::object();
  }
}

void World::make() {
  data_ = Json::object();
  for (int i = 0; i < clubsInLeague; ++i) data_["clubs"].push_back(makeClub(*this, i));
  save();
}

// QSaveFile puts the new file in place of the old one only with commit(), so a failure before that
// leaves the last saved world as it was. The caller isn't told of a failure; it is only logged.
void World::save() const {
  if (file_.isEmpty()) return;
  QSaveFile file(file_);
  const QByteArray text = QByteArray::fromStdString(data_.dump(1));
  if (!file.open(QIODevice::WriteOnly) || file.write(text) != text.size() || !file.commit()) {
    qCritical("the world could not be saved: %s", qPrintable(file.errorString()));
  }
}

// Null for an unknown token. The pointer leads into the tree, so don't keep it when another user
// is added.
Json* World::user(const QString& token) {
  const auto found = data_["users"].find(token.toStdString());
  return found == data_["users"].end() ? nullptr : &*found;
}

Json& World::addUser(const QString& token) {
  // Counted before the new entry exists: the first user gets club 0, the eighteenth club 17, and
  // the nineteenth shares club 0 with the first. A token that is already known starts afresh with
  // new credits and perhaps another club.
  const int club = int(data_["users"].size()) % clubsInLeague;
  Json& user = data_["users"][token.toStdString()];
  user = {{"club", club},
          {"credits", 250},
          {"profile",
           {{"id", clubs()[club]["user_id"]},
            {"name", clubs()[club]["manager_name"]},
            {"language", "en-GB"},
            {"language_unity", "English"},
            {"tutorial_done", true},
            {"created", now()}}}};
  return user;
}

// Picks what may be shown of a club in short; cash and strength stay out. The club must have every
// one of these keys, as those from makeClub() do, because a constant object cannot add a missing
// one.
Json teamInfo(const Json& club) {
  Json info;
  for (const char* key :
       {"id", "user_id", "name", "name_short", "name_medium", "manager_name", "country", "stadium", "kit"}) {
    info[key] = club[key];
  }
  return info;
}
