#include "practice_server/world/World.h"

#include <QDateTime>
#include <QFile>
#include <QSaveFile>
#include <condition_variable>
#include <mutex>
#include <numeric>
#include <thread>

#include "practice_server/world/Inbox.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

constexpr qint64 firstClubId = 4'300'000'001;  // ids of the real server don't fit 32 bits either
constexpr int currentForm = 3;                 // to be raised when an old file no longer makes sense
constexpr qint64 firstUserId = 7'000'000'000;

std::string nameOf(const Club& club) { return club.card["name"]; }

/// Two teams of each country that everybody knows there.
Json makeFranchise(Dice& dice, int number) {
  const std::string city = Names::city(dice);
  return {{"id", 1000 + number},
          {"name", Names::club(dice, city)},
          {"name_short", city.substr(0, 3)},
          {"name_medium", city},
          {"nickname", city},
          {"country", Names::countries[std::size_t(number) % Names::countries.size()]},
          {"active", true},
          {"kit", makeKit(dice, number)}};
}

Club makeClub(World& world, int number) {
  Dice& dice = world.dice();
  std::string city, name;
  do {
    city = Names::city(dice);
    name = Names::club(dice, city);
  } while (std::ranges::find(world.clubs(), name, nameOf) != world.clubs().end());
  const std::string country = Names::countries[std::size_t(number) % Names::countries.size()];
  Club club;
  club.league = number / Rules::clubsInLeague;
  club.cash = Rules::startCash(club.league);
  const Json& franchise = world.franchises()[std::size_t(number) % world.franchises().size()];
  club.card = {{"id", firstClubId + number},
               {"user_id", firstUserId - 1 - number},
               {"name", name},
               {"name_short", city.substr(0, 3)},
               {"name_medium", city},
               {"manager_name", Names::person(dice)},
               {"manager_country", country},
               {"country", country},
               {"city", city},
               {"stadium", city + " Park"},
               {"fans", Rules::usualFans(club.league) + dice.pick(-2000, 2000)},
               {"group", 1},
               {"franchise_id", franchise["id"]},
               {"manager_reputation_level", dice.pick(1, 3) + club.league},
               {"created", world.now() - (3 + number * 37 % 90) * 86400},
               {"kit", makeKit(dice, number)}};
  club.ladder = Rules::ladderStart + 45 * (club.league - Rules::firstLeague) + number * 37 % 121 - 60;
  makeSquad(world, club);
  return club;
}

}  // namespace

/// Keeps the newest state that was handed over and writes it once it has time.
class World::Saver {
 public:
  explicit Saver(QString file) : file_(std::move(file)), thread_([this] { work(); }) {}
  ~Saver() {
    {
      const std::scoped_lock lock(mutex_);
      isEnding_ = true;
    }
    wake_.notify_one();
    thread_.join();
  }

  void save(const State& state) {
    {
      const std::scoped_lock lock(mutex_);
      next_ = state;
    }
    wake_.notify_one();
  }

  /// Until all is written.
  void wait() {
    std::unique_lock lock(mutex_);
    rest_.wait(lock, [this] { return !next_ && !isWriting_; });
  }

 private:
  void work() {
    std::unique_lock lock(mutex_);
    while (true) {
      wake_.wait(lock, [this] { return next_ || isEnding_; });
      if (!next_) return;
      const State state = std::move(*std::exchange(next_, std::nullopt));
      isWriting_ = true;
      lock.unlock();
      write(state);
      lock.lock();
      isWriting_ = false;
      rest_.notify_all();
    }
  }

  void write(const State& state) const {
    QSaveFile file(file_);
    const std::string text = Json(state).dump();
    if (!file.open(QIODevice::WriteOnly) || file.write(text.data(), qint64(text.size())) != qint64(text.size()) ||
        !file.commit()) {
      qCritical("the world could not be saved: %s", qPrintable(file.errorString()));
    }
  }

  QString file_;
  std::mutex mutex_;
  std::condition_variable wake_, rest_;
  std::optional<State> next_;
  bool isEnding_ = false, isWriting_ = false;
  std::thread thread_;
};

World::World(Options options) : signup(options.signup), options_(std::move(options)) {
  if (!options_.clock) options_.clock = &QDateTime::currentSecsSinceEpoch;
  if (!options_.file.isEmpty()) {
    read();
    saver_ = std::make_unique<Saver>(options_.file);
  }
  if (state_.clubs.empty()) make();
  for (Match& match : matches()) {
    if (match.isLive) Matches::finish(*this, match);
  }
  lastLook_ = now();
  while (isRoundOver()) live();  // whoever logs in finds the world of today
}

World::~World() { save(); }

void World::read() {
  QFile file(options_.file);
  if (!file.open(QIODevice::ReadOnly)) return;
  try {
    const Json saved = Json::parse(file.readAll().toStdString());
    if (saved.value("form", 0) == currentForm)
      saved.get_to(state_);
    else
      qInfo("the world's file is from another version; a new world is made");
  } catch (const Json::exception& error) {
    qCritical("the world's file cannot be read; a new world is made: %s", error.what());
    state_ = {};
  }
}

void World::make() {
  state_.form = currentForm;
  state_.dice.state = options_.seed;
  state_.lastId = 43'000'000'000;
  state_.roundStarted = now();
  for (int i = 0; i < 2 * int(Names::countries.size()); ++i) state_.franchises.push_back(makeFranchise(dice(), i));
  for (int i = 0; i < int(Rules::leagues.size()) * Rules::clubsInLeague; ++i) clubs().push_back(makeClub(*this, i));
  Season::begin(*this);
  while (state_.round < Rules::roundsBeforeStart) {
    Season::playRound(*this);
    ++state_.round;
  }
  touch();
}

void World::save() {
  isTouched_ = false;
  lastSave_ = options_.clock();
  if (saver_) saver_->save(state_);
}

void World::keepNow() {
  save();
  if (saver_) saver_->wait();
}

qint64 World::now() const { return options_.clock() + state_.ahead; }

void World::keep() {
  if (isTouched_ && options_.clock() > lastSave_) save();
}

void World::wait() { state_.roundStarted += now() - std::exchange(lastLook_, now()); }

void World::live() {
  lastLook_ = now();
  if (!isRoundOver()) return;
  const qint64 season = qint64(Rules::roundsInSeason) * options_.roundLength;
  state_.roundStarted = std::max(state_.roundStarted, now() - season);
  Season::playRound(*this);
  state_.roundStarted = startOf(state_.round + 1);
  ++state_.round;
  if (roundOfSeason() == 0) Season::turn(*this);
  touch();
}

void World::skip(qint64 seconds) {
  for (; seconds > 0; seconds -= options_.roundLength) {
    state_.ahead += std::min<qint64>(seconds, options_.roundLength);
    live();
  }
}

Json* World::user(const QString& token) {
  const auto found = users().find(token.toStdString());
  return found == users().end() ? nullptr : &found->second;
}

Json& World::addUser(const QString& token) {
  qint64 last = firstUserId;  // some before him may have closed their accounts
  for (const auto& [key, other] : users()) last = std::max(last, other["profile"]["id"].get<qint64>());
  Json& user = users()[token.toStdString()];
  user = {{"credits", 250},
          {"profile",
           {{"id", last + 1},
            {"name", ""},
            {"language", "en-GB"},
            {"language_unity", "English"},
            {"tutorial_done", signup == GivesClub},  // a new user without a club is shown around
            {"created", now()}}}};
  if (signup == GivesClub) giveClub(user);
  return user;
}

void World::giveClub(Json& user) {
  // The best free one of the first league, so that the international cup is open to a new manager.
  const auto club = std::ranges::min_element(clubs(), {}, [](const Club& one) {
    return std::tuple(one.isManaged, one.league != Rules::firstLeague, Season::lastPlace(one));
  });
  if (club->isManaged) throw std::runtime_error("every club has its manager");
  club->isManaged = true;
  for (Player& player : club->squad) player.listedUntil = 0;  // from now on nobody is sold without being asked
  club->card["user_id"] = user["profile"]["id"];
  user["club"] = club - clubs().begin();
  user["profile"]["name"] = club->card["manager_name"];
  club->sponsor = {round() + Rules::roundsInDay, Rules::sponsorMoney(club->league), Rules::roundsInDay};
  club->staff[YouthCoach] = club->staff[Secretary] = 0;
  club->nextStaff = round() + 1;
  Inbox::fromStaff(*this, *club, Inbox::News::Welcome);
  Inbox::present(*this, *club, Inbox::News::Present, {{"type", "credits"}, {"amount", 10}});
}

Club* World::findClub(qint64 id) {
  const qint64 number = id - firstClubId;
  return number >= 0 && number < qint64(clubs().size()) ? &clubs()[std::size_t(number)] : nullptr;
}

void pay(Club& club, Account account, qint64 amount) {
  club.cash += amount;
  club.books.today[account] += amount;
  club.books.season[account] += amount;
}

void pay(Json& credits, qint64 amount) { credits = credits.get<qint64>() + amount; }

Json teamInfo(const Club& club) {
  Json info;
  for (const char* key :
       {"id", "user_id", "name", "name_short", "name_medium", "manager_name", "country", "stadium", "kit"}) {
    info[key] = club.card[key];
  }
  return info;
}

void winCamp(World& world, Json& user, int camp) {
  user["won_camps"].push_back({{"id", world.newId()}, {"camp_id", camp}});
}

/// Each level of the manager gives one, to make a member of the staff better.
static int boostersLeft(const Club& club, int level) {
  int spent = 0;
  for (const int member : club.staff) spent += std::max(0, member - 1);
  return level - 1 - spent;
}

Json managerLevel(const Club& club) {
  int level = 1, experience = club.experience;
  for (; experience >= Rules::experienceFor(level); ++level) experience -= Rules::experienceFor(level);
  const int next = Rules::experienceFor(level);
  return {{"xp", experience},
          {"current", {{"level", level}, {"xp", 0}}},
          {"next", {{"level", level + 1}, {"xp", next}}},
          {"percent", 100 * experience / next},
          {"spent_levels", 0},
          {"available_boosters", boostersLeft(club, level)}};
}

Json clubCard(const World& world, const Club& club) {
  Json card = club.card;
  const Rules::League& league = Rules::leagues[club.league];
  card["division"] = card["league_division"] = club.isInLeague() ? league.division : 0;
  card["league_type"] = league.type;
  card["cash"] = club.cash;
  card["club_form"] = club.form;
  card["manager_level"] = managerLevel(club);
  card["team_strength"] = lineStrengths(club);
  return card;
}
