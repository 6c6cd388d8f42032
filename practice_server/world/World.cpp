#include "practice_server/world/World.h"

#include <QDateTime>
#include <QFileInfo>
#include <QScopeGuard>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "platform/device/replaceFile.h"
#include "practice_server/world/Clubs.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Players.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

static constexpr std::size_t roundsRemembered = 2 * Rules::roundsInSeason;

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
    const QString error = replaceFile(file_, Json(state).dump());
    if (!error.isEmpty()) qCritical("the world could not be saved: %s", qPrintable(error));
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
  do live();
  while (isRoundOver());  // plays the rounds that came due while the program didn't run
}

World::~World() { save(); }

/// Gives a file another name, and tells where it lies then. None that was set aside before is overwritten.
static QString setAside(const QString& file) {
  int number = 1;
  const auto name = [&] { return QStringLiteral("%1.old-%2").arg(file).arg(number); };
  while (QFile::exists(name())) ++number;
  if (!QFile::rename(file, name())) {
    throw std::runtime_error("a saved world can neither be read nor renamed: " + file.toStdString());
  }
  return QFileInfo(name()).absoluteFilePath();
}

void World::read() {
  QFile file(options_.file);
  if (!file.exists()) return;
  try {
    if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error(file.errorString().toStdString());
    const Json saved = Json::parse(file.readAll().toStdString());
    if (saved.value("form", 0) != State::currentForm) throw std::runtime_error("it is of another version of the game");
    state_ = saved.get<State>();
    for (Club& club : clubs()) {  // earlier worlds kept those of users only, and the first of them in another order
      if (club.results.empty()) club.results = Matches::resultsOf(*this, numberOf(club));
      std::ranges::stable_sort(club.results, {}, &Club::Result::time);
      const bool isOfToday = club.deeds.contains("matches") || !club.deeds.contains("play_ball");
      if (isOfToday || !club.isManaged) continue;  // they counted more
      club.deeds["youth_finds"] = club.deeds["youth_bias"];
      club.deeds["matches"] = club.deeds["play_ball"];
      club.deeds["wins"] = club.deeds["powerhouse"];
    }
    for (const Transfer& transfer : transfers()) {  // they didn't know yet either who has been paid for
      if (Player* player = findPlayer(*this, transfer.player)) player->hasMadeName = true;
    }
  } catch (const std::exception& error) {
    file.close();
    qWarning("The saved practice world cannot be read: %s. It now lies in %s, and a new world begins.", error.what(),
             qPrintable(setAside(options_.file)));
  }
}

void World::make() {
  state_.dice.state = options_.seed;
  state_.roundStarted = now();
  for (int i = 0; i < 2 * int(Names::countries.size()); ++i) state_.franchises.push_back(makeFranchise(dice(), i));
  for (int i = 0; i < int(Rules::leagues.size()) * Rules::clubsInLeague; ++i) clubs().push_back(makeClub(*this, i));
  Season::begin(*this);
  while (state_.round < Rules::roundsBeforeStart) {
    Season::playRound(*this);
    ++state_.round;
  }
  // Only now it is known how long ago those rounds were.
  for (Club& club : clubs()) club.results = Matches::resultsOf(*this, numberOf(club));
  touch();
}

void World::save() {
  isTouched_ = false;
  nextSave_.setRemainingTime(3000);
  if (saver_) saver_->save(state_);
}

void World::keepNow() {
  save();
  if (saver_) saver_->wait();
}

qint64 World::now() const { return roundEnded_ ? *roundEnded_ : options_.clock() + state_.ahead; }

void World::keep() {
  if (isTouched_ && nextSave_.hasExpired()) save();
}

int World::roundAt(qint64 unixTime) const {
  const auto later = std::ranges::upper_bound(state_.starts, timeAt(unixTime));
  return state_.round - int(state_.starts.end() - later);
}

void World::wait() { state_.roundStarted += now() - std::exchange(lastLook_, now()); }

/// The device's clock was ahead, and is right again. What the world waits for comes as soon as it would have come, and
/// nothing has happened later than now.
void World::setBack(qint64 seconds) {
  const auto hasBeen = [now = now()](qint64 time) { return std::min(time, now); };
  const auto isToCome = [=, now = now()](qint64 time) { return time <= now ? time : std::max(now, time - seconds); };
  state_.roundStarted -= seconds;
  for (qint64& start : state_.starts) start = hasBeen(start);
  for (Match& match : matches()) match.ended = hasBeen(match.ended);
  for (Transfer& transfer : transfers()) transfer.time = hasBeen(transfer.time);
  for (Club& club : clubs()) {
    for (Club::Result& result : club.results) result.time = hasBeen(result.time);
    for (Json& message : club.messages) message["time"] = hasBeen(message["time"]);
    if (club.stadium.contains("until")) club.stadium["until"] = isToCome(club.stadium["until"]);
    for (qint64* time : {&club.tour.startsAt, &club.earlierTour.nextAt, &club.earlierTour.country.startsAt}) {
      *time = isToCome(*time);
    }
    club.tour.packUntil = std::min(club.tour.packUntil, now() + Rules::packSeconds);
  }
  touch();
}

void World::live() {
  const qint64 latest = std::max(lastLook_, state_.roundStarted);
  if (now() < latest) setBack(latest - now());
  lastLook_ = now();
  if (!isRoundOver()) return;
  const qint64 season = qint64(Rules::roundsInSeason) * options_.roundLength;
  state_.roundStarted = std::max(state_.roundStarted, now() - season);
  roundEnded_ = startOf(state_.round + 1);
  const auto isOver = qScopeGuard([this] { roundEnded_.reset(); });
  Season::playRound(*this);
  state_.roundStarted = *roundEnded_;
  ++state_.round;
  if (state_.starts.size() == roundsRemembered) state_.starts.erase(state_.starts.begin());
  state_.starts.push_back(state_.roundStarted);
  if (roundOfSeason() == 0) Season::turn(*this);
  touch();
}

void World::skip(qint64 seconds) {
  for (; seconds > 0; seconds -= options_.roundLength) {
    state_.ahead += std::min<qint64>(seconds, options_.roundLength);
    live();
  }
}

User* World::user(const QString& token) {
  const auto found = users().find(token.toStdString());
  return found == users().end() ? nullptr : &found->second;
}

User& World::addUser(const QString& token) {
  qint64& last = state_.lastUser;
  last = std::max(last, firstUserId);
  for (const auto& [key, other] : users()) last = std::max(last, other.profile.id);  // earlier worlds didn't keep it
  User& user = users()[token.toStdString()] = {};
  user.credits = 250;
  user.profile.id = ++last;
  user.profile.created = now();
  user.profile.hasDoneTutorial = signup == GivesClub;  // a new user without a club is shown around
  if (signup == GivesClub) giveClub(user);
  return user;
}

void World::giveClub(User& user, bool isFounder) {
  const auto isAbroad = [&](const Club& one) {
    return std::ranges::any_of(Season::matches(*this, Match::InternationalGroup),
                               [number = numberOf(one)](const Match* match) { return match->has(number); });
  };
  // The best free one of the first league, so that the international cup is open to a new manager. A founder
  // begins outside of it, and can pay whoever joins him in his first days.
  const auto isDear = [](const Club& one) {
    return wagesOf(one) + Rules::newcomersWages > Rules::wageBudget(one.league);
  };
  const auto club = std::ranges::min_element(clubs(), {}, [&](const Club& one) {
    return std::tuple(one.isManaged, one.wasLeft, one.league != Rules::firstLeague, isFounder && isAbroad(one),
                      isFounder && isDear(one), isFounder ? -lineStrengths(one).all() : Season::lastPlace(one));
  });
  if (club->isManaged) throw std::runtime_error("every club has its manager");
  club->isManaged = true;
  club->marks = Json::object();                               // it was others who won then
  for (Player& player : club->squad) player.listedUntil = 0;  // from now on nobody is sold without being asked
  club->card["user_id"] = user.profile.id;
  club->results = Matches::resultsOf(*this, numberOf(*club));  // what its table tells is in its records, too
  user.clubNumber = int(club - clubs().begin());
  user.profile.name = club->card["manager_name"];
  club->sponsor = {round() + Rules::roundsInDay, Rules::sponsorMoney(club->league), Rules::roundsInDay};
  club->staff[YouthCoach] = club->staff[Secretary] = 0;
  club->nextStaff = round() + 1;
  Inbox::fromStaff(*this, *club, Inbox::News::Welcome);
  Inbox::present(*this, *club, Inbox::News::Present, {{"type", "credits"}, {"amount", 10}});
}

void World::leaveClub(User& user) {
  Club& club = clubOf(user);
  user.clubNumber.reset();
  club.isManaged = false;
  club.wasLeft = true;
  const qint64 manager = managerIdOf(numberOf(club));
  club.card.update({{"user_id", manager},
                    {"manager_name", Names::manager(dice(), manager)},
                    {"manager_country", club.card["country"]}});
  // What was meant for its manager, or done by him, isn't the next one's.
  club.experience = club.friends = 0;
  club.deeds.clear();
  club.messages.clear();
  club.prizes = Json::array();
  club.evaluation = {};
  club.isPromisedMidfielder = false;
  if (!club.isInLeague()) club.tour = {.inLeagueSince = round()};  // nobody else would earn it its place
}

Club* World::findClub(qint64 id) {
  const qint64 number = id - firstClubId;
  return number >= 0 && number < qint64(clubs().size()) ? &clubs()[std::size_t(number)] : nullptr;
}

void pay(Club& club, Account account, qint64 amount) {
  club.cash += amount;
  club.warnings.richest = std::max(club.warnings.richest, club.cash);
  club.books.today[account] += amount;
  club.books.season[account] += amount;
}

void winCamp(World& world, User& user, int camp) {
  user.training.wonCamps.push_back({world.newId(), std::size_t(camp)});
}
