// Saves what pages look like.

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QPainter>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <cstdio>

#include "account/OwnClub.h"
#include "clip_strips.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/EnumUtils.h"
#include "figure_sheets.h"
#include "match_screens/match/Match_Page.h"
#include "platform/Translations.h"
#include "platform/Workers.h"
#include "platform/device/Assets.h"
#include "platform/device/Preferences.h"
#include "platform/items/Label.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "players/small/PlayerCardController2D.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/World.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "stadium/world/StadiumPicture.h"
#include "testing/Beginner.h"
#include "testing/Life.h"
#include "testing/Sight.h"
#include "testing/modal_examples.h"
#include "testing/page_examples.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

QDir folder;
std::vector<QSize> sizes;
std::vector<QImage> taken;
Life* life = nullptr;

/// How to catch what moves.
struct {
  double seconds = 0;  // none is taken
  int rate = 0;        // stills a second
  QRect part;          // of the window; all of it when empty
} film;

QSize sizeOf(const QString& text) { return {text.section('x', 0, 0).toInt(), text.section('x', 1).toInt()}; }

QRect partOf(const QString& text) {
  const QStringList sides = text.split(',');
  return sides.size() == 4 ? QRect(sides[0].toInt(), sides[1].toInt(), sides[2].toInt(), sides[3].toInt()) : QRect();
}

/// Long words shrink, are drawn narrower, and are cut in the end.
void nameCrampedTexts(const QQuickItem& below) {
  constexpr double muchSmaller = 0.7;
  for (const QQuickItem* item : below.childItems()) {
    const auto* label = qobject_cast<const Label*>(item);
    if (label && label->isActiveInScene()) {
      const auto shown = label->childItems().first()->property("font").value<QFont>();
      const char* fault = !label->fits()                                                ? "cut"
                          : shown.pixelSize() < muchSmaller * label->font().pixelSize() ? "small"
                                                                                        : nullptr;
      if (fault) std::printf("  %s: %s\n", fault, qPrintable(label->shownText()));
    }
    nameCrampedTexts(*item);
  }
}

/// What moves on by itself, such as the loader, is caught as it stands.
enum class Moment { Settled, AsItStands };

void save(const QString& name, Moment moment = Moment::Settled) {
  for (const QSize size : sizes) {
    stage().window().resize(size);
    QCoreApplication::processEvents();
    life->picture();  // now those are asked for that this size needs
    if (moment == Moment::Settled) life->live(0.5);
    const QString file = folder.filePath(QStringLiteral("%1_%2x%3.png").arg(name).arg(size.width()).arg(size.height()));
    taken.push_back(life->look());
    if (!taken.back().save(file)) qFatal("cannot write %s", qPrintable(file));
    std::printf("%s\n", qPrintable(file));
    nameCrampedTexts(*stage().canvas());
  }
}

void saveSmall(const QString& name, const QImage& picture) {
  const QString file = folder.filePath(name + ".jpg");
  if (!picture.save(file, nullptr, 80)) qFatal("cannot write %s", qPrintable(file));
  std::printf("%s\n", qPrintable(file));
}

void saveClips(const QStringList& clips) {
  drawClipStrips(clips, [](const QString& name, const QImage& strip) { saveSmall("clip_" + name, strip); });
}

/// Each roof in a column, each of the surroundings in a row.
void saveStadium(const QString& name, const island::Levels& levels) {
  constexpr int choices = 3, smoothness = 2;
  const QSize each(640, 360);
  QImage sheet(each * choices, QImage::Format_RGB32);
  QPainter painter(&sheet);
  for (int surroundings = 0; surroundings < choices; ++surroundings) {
    for (int roof = 0; roof < choices; ++roof) {
      const StadiumAppearance look{.grade = roof + 1, .environment = surroundings + 1};
      StadiumWorld stadium(levels, lookOf(look));
      painter.drawImage(roof * each.width(), surroundings * each.height(),
                        stadium.draw(StadiumPicture::usual, each, smoothness));
    }
  }
  saveSmall("stadium_" + name, sheet);
}

/// Such as "0,25" for two of these levels, or "seats=25,parking=0" for one whose other parts are middling.
bool saveStadiums(const QString& wanted) {
  island::Levels parts = island::evenLevels(10);
  for (const QString& one : wanted.split(',')) {
    if (!one.contains('=')) {
      saveStadium(one, island::evenLevels(one.toInt()));
      continue;
    }
    const QString name = one.section('=', 0, 0);
    const UpgradeType part = ConvertStringToUpgradeType(name);
    if (ConvertUpgradeTypeToString(part) != name) {
      qCritical("no part of a stadium is called %s", qPrintable(name));
      return false;
    }
    parts.of(part) = one.section('=', 1).toInt();
  }
  if (wanted.contains('=')) saveStadium(QString(wanted).replace(',', '_'), parts);
  return true;
}

/// Everything taken so far in one picture, three in a row.
void saveSheet() {
  const QSize cell(640, 360);
  QImage sheet(3 * cell.width(), int(taken.size() + 2) / 3 * cell.height(), QImage::Format_RGB32);
  sheet.fill(Qt::black);
  QPainter painter(&sheet);
  for (std::size_t i = 0; i < taken.size(); ++i) {
    painter.drawImage(QPoint(int(i % 3) * cell.width(), int(i / 3) * cell.height()),
                      taken[i].scaled(cell, Qt::KeepAspectRatio, Qt::SmoothTransformation));
  }
  if (!sheet.save(folder.filePath("sheet.png"))) qFatal("cannot write the sheet");
  std::printf("%s\n", qPrintable(folder.filePath("sheet.png")));
}

/// The same reply with nothing in its lists.
void emptyLists(Json& json) {
  if (json.is_array()) json.clear();
  for (Json& member : json) {
    if (member.is_structured()) emptyLists(member);
  }
}

/// How a page finds the server: "loading", "failed" or "empty".
PracticeServer::Rework answersAs(const QString& state) {
  return [state](const Request& request, Answer answer) {
    if (!request.path.section('/', -1).startsWith("get-")) return answer;
    if (state == "loading") answer.delay = 60'000;
    if (state == "failed") answer = {.status = 500};
    if (state == "empty") {
      Json reply = Json::parse(answer.body.begin(), answer.body.end(), nullptr, false);
      if (reply.is_discarded()) return answer;  // a picture
      emptyLists(reply);
      answer.body = QByteArray::fromStdString(reply.dump());
    }
    return answer;
  };
}

/// What moves from now on, as a strip of stills that is read line by line. Without "--film" it does nothing.
void saveFilm(const QString& name) {
  constexpr int columns = 5, widest = 384;
  const int stills = qRound(film.seconds * film.rate);
  if (stills == 0) return;
  const QRect part = film.part.isEmpty() ? QRect({}, stage().window().size()) : film.part;
  const QSize still = part.width() > widest ? part.size() * (double(widest) / part.width()) : part.size();
  QImage strip(columns * still.width(), (stills + columns - 1) / columns * still.height(), QImage::Format_RGB32);
  strip.fill(Qt::black);
  QPainter painter(&strip);
  for (int i = 0; i < stills; ++i) {
    life->pass(1.0 / film.rate);
    QCoreApplication::processEvents();
    workers().waitForDone();
    painter.drawImage(i % columns * still.width(), i / columns * still.height(),
                      life->look().copy(part).scaled(still, Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
  }
  saveSmall("film_" + name, strip);
}

/// Those with these names; without names all. The last one stays open.
void saveModals(const QStringList& names) {
  for (const ModalExample& example : modalExamples()) {
    if (!names.isEmpty() && !names.contains(example.name)) continue;
    const QString name = QString("modal_") + example.name;
    Modal::Instance().Reset();
    example.show();
    saveFilm(name);
    life->live(1.5);
    save(name);
  }
}

/// A small card of each rarity; then the large one's front in each, and all other sides in the last one.
void saveCards() {
  Zarvo::Player player = ScriptForDefaultZarvoSelectionModel::Player();
  player.name = {.firstName = "Marcus", .lastName = "Oduya"};
  player.country = "gb";
  player.age = {27, 4};
  player.clubID = ownClub().id;
  player.appearance->kit = ownKit();
  player.skillSum = {.attack = 62, .midfield = 97, .defense = 168};
  player.sellPrice = 2'400'000;
  player.wage = 18'500;
  player.potentialCurrent = 1420;
  player.potentialLeft = 580;
  player.routine = 38.5;
  player.trainingCost = 75;
  for (int season = 14; season > 4; --season) {
    player.playerTransfer.push_back({.season = season,
                                     .goals = season % 4,
                                     .assists = season % 3,
                                     .avg_rating = 5 + season / 7.0F,
                                     .matches = 15 + season,
                                     .club = season > 11 ? ownClub() : Zarvo::Club{.name = "Corbridge"}});
  }
  player.skills = {154, 121, 98, 172, 149, 163, 44, 87, 71, 22};
  SceneItem& layer = *PageManager::Instance().topView;
  for (player.rarity = 0; player.rarity <= 6; ++player.rarity) {
    PlayerCardController2D& card = *PlayerCard::GeneratePlayerCard2D(-450 + player.rarity % 4 * 300,
                                                                     player.rarity < 4 ? 170 : -170, 1, layer, player);
    if (player.rarity == 1) card.SetSellButton();
    if (player.rarity == 2) card.SetPriceLabel(1'200'000);
    if (player.rarity == 3) {
      card.SetSellButton();
      card.sale->ShowSold();
    }
    if (player.rarity == 4) card.AnimateSkillCircleGains(3, 2, 0, 0);
  }
  life->live(0.6);
  save("card_small");
  for (QQuickItem* card : layer.childItems()) destroyItem(card);
  life->live(0.1);
  for (player.rarity = 0; player.rarity <= 6; ++player.rarity) {
    PlayerCard::GeneratePlayerCard3D(player);
    PlayerCardController3D& card = *PlayerCard::ActivePlayerCard();
    life->live(0.6);
    save(QStringLiteral("card_%1").arg(player.rarity));
    if (player.rarity == 6) saveFilm("card");
    while (player.rarity == 6 && card.currentCardSide() < card.AmountOfSides()) {
      card.CardTurn(1);
      const QString side = QStringLiteral("card_side_%1").arg(card.currentCardSide());
      saveFilm(side);
      life->live(1);
      save(side);
    }
    PlayerCard::ClosePlayerCard3D();
    life->live(0.1);
  }
}

void saveMenu() {
  Modal::Instance().Reset();
  BurgerMenu& menu = *PageManager::Instance().burgerMenu;
  menu.OpenMenuPanel();
  saveFilm("menu");
  life->live(1);
  save("menu");
  menu.CloseMenuPanel(false);
  life->live(1);
}

bool hasPage() {
  const PageManager& pages = PageManager::Instance();
  return pages.CurrentPage && pages.CurrentPage->pageState == pages.CurrentPageState && !pages.IsLoading();
}

bool isAt(PageState state) { return PageManager::Instance().CurrentPageState == state && hasPage(); }

/// Waits for the page, or the one that it leads on to, and for all that it shows.
bool settle() {
  if (!life->passUntil(hasPage)) return false;
  life->settle();
  life->live(1.5);
  return hasPage();
}

bool show(const QString& page, bool waitsForServer) {
  const std::optional<PageState> state = UtilityFunctions::EnumUtils::Parse<PageState>(page);
  if (!state) {
    qCritical("no page is called %s", qPrintable(page));
    return false;
  }
  PageManager::Instance().ShowPage(*state, pageExample(*state));
  if (waitsForServer && !life->passUntil(hasPage)) return false;
  saveFilm(page);
  if (waitsForServer) return settle();
  life->live(2);
  return true;
}

bool saveTemplate(const QString& path) {
  if (!copyTemplate(path, stage().canvas())) return false;
  life->live(1);
  save(path.section('/', -1));
  return true;
}

/// The start and the login, to the first page: home, or where a new user gets his club.
bool start(PageState first) {
  copyTemplate("Scenes/AppInitializer", stage().canvas());
  if (life->passUntil([=] { return isAt(first); }) && settle()) return true;
  qCritical("the login did not reach the first page");
  return false;
}

Match_Page* shownMatch() { return qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data()); }

bool isGoalScored() {
  if (!shownMatch()) return false;
  const auto& stats = shownMatch()->Controller().matchStats;
  return std::ranges::any_of(stats, [](const auto& ofClub) { return !ofClub.second.scoredPlayers.empty(); });
}

/// Whether nobody of the staff is speaking any more.
bool isHeardOut() {
  life->live(1);
  return !Modal::Instance().IsVisible();
}

/// From the choice of a club to the home screen behind the first match, as a new manager is led there.
bool saveRoad() {
  struct Stop {
    const char* name;
    std::function<bool()> isThere;
  };
  const std::vector<Stop> stops{
      {"2_welcome", [] { return isAt(PageState::Page_Landing_Page) && isHeardOut(); }},
      {"3_first_lesson", [] { return isAt(PageState::Page_Tactics) && Modal::Instance().IsVisible(); }},
      {"4_kick-off", [] { return isAt(PageState::Page_Next_Match) && !PageManager::Instance().IsCovered(); }},
      {"5_goal", [] { return isGoalScored() && shownMatch()->matchSlide->effects->isActive(); }},
      {"6_full_time", [] { return Sight::where().contains("PostMatch"); }},
      {"7_home", [] { return isAt(PageState::Page_ManagerHub) && isHeardOut(); }}};
  sizes.resize(1);  // the road goes on while pictures are taken
  save("1_choice_of_a_club");
  Beginner beginner(*life);
  for (const Stop& stop : stops) {
    if (!beginner.goOnUntil(stop.isThere)) {
      qCritical("the road to %s ends on %s", stop.name, qPrintable(Sight::where()));
      return false;
    }
    life->live(1.5);
    save(stop.name);
    beginner.isImpatient = isGoalScored();
  }
  return true;
}

/// Some buttons only come at the end of a show.
bool tap(const QString& button) {
  for (int second = 0; second < 15 && !Sight::whereToTap(button); ++second) {
    if (second > 5) Modal::Instance().Reset();  // the greeting of a newcomer stands in the way
    life->live(1);
  }
  const auto place = Sight::whereToTap(button);
  if (!place) qCritical("there is no button \"%s\"", qPrintable(button));
  if (place) life->tap(*place);
  return place.has_value();
}

/// Taps one button after the other; each leads to a picture of its own, and to a film if one is wished.
bool saveWay(const QStringList& buttons) {
  for (int i = 0; i < buttons.size(); ++i) {
    if (!tap(buttons[i])) return false;
    const QString name =
        QStringLiteral("tap%1_%2").arg(i + 1).arg(QString(buttons[i]).remove(QRegularExpression("\\W")));
    saveFilm(name);
    // One page may lead on to the next.
    for (int pages = 0; pages < 3; ++pages) {
      life->live(0.2);
      if (!life->passUntil([] { return !PageManager::Instance().IsLoading(); })) return false;
    }
    life->live(3);
    save(name);
  }
  return true;
}

bool savePages(const QStringList& names, const QString& serverState) {
  for (const QString& name : names) {
    if (ownClub().id != 0) takeOwnClub(Zarvo::Club(ownClub()));  // the page of a newcomer took its colours off
    if (!show(name, serverState != "loading")) {
      qCritical("%s did not open", qPrintable(name));
      return false;
    }
    Modal::Instance().Reset();  // the greeting of a newcomer stands in the way
    life->live(0.5);
    save(serverState.isEmpty() ? name : name + "_" + serverState);
  }
  return true;
}

/// From now on the match is a semi-final that the user wins on penalties, if nobody steps in.
void makeSemiFinal(World& world, qint64& id) {
  Match& match = Matches::find(world, QString::number(id));
  match.type = Match::Cup;
  match.stage = 2;
  match.round = world.round();
  const bool isHome = world.clubs()[std::size_t(match.home)].id() == ownClub().id;
  for (bool isWon = false; !isWon;) {
    match.id = world.newId();
    Match trial = match;
    MatchSimulation played = Matches::begin(world, trial).value();
    played.setManaged(ownClub().id);
    played.playOut();
    isWon = played.kicksScored(isHome) > played.kicksScored(!isHome);
  }
  id = match.id;
  world.skip(world.roundLength() / 2);  // to its kick-off
}

/// Whether there was always something new to see.
void tellVariety(const QStringList& scenes) {
  QMap<QString, int> times;
  int again = 0;
  for (qsizetype i = 0; i < scenes.size(); ++i) {
    again += scenes.mid(std::max<qsizetype>(0, i - 5), std::min<qsizetype>(5, i)).contains(scenes[i]);
    ++times[scenes[i]];
  }
  const auto most = std::ranges::max_element(times);
  const double one = 100.0 / double(scenes.size());
  std::printf("%lld scenes, %.1f %% of them \"%s\"; %.1f %% came again within five\n", scenes.size(), *most * one,
              qPrintable(most.key()), again * one);
}

/// The user's next league match, live: when it has come to a minute or to its "end", a slide of its page such as
/// "players", the next "effect", and full time without the modal that comes with it: "pitch".
bool saveMatch(const QStringList& moments, bool isSemiFinal) {
  constexpr double wholeMatch = 1200;  // seconds that none takes, not even as slowly as players see it
  const Owner owner;
  qint64 id = 0;
  APICallManager::Instance().Ask({"match/get-next-match"},
                                 {owner, [&](const Json& reply) { id = reply["data"]["match"]["l"]["match_id"]; }});
  if (!life->passUntil([&] { return id != 0; })) return false;
  if (isSemiFinal) life->server.change([&](World& world) { makeSemiFinal(world, id); });
  PageManager::Instance().ShowPage(PageState::Page_MatchCenter, MatchPage{.match = id});
  if (!life->passUntil([] { return shownMatch() && shownMatch()->Controller().matchActive; })) return false;
  for (const QString& moment : moments) {
    bool isMinute = false;
    const int minute = moment.toInt(&isMinute);
    const MatchController& match = shownMatch()->Controller();
    if (moment == "effect") {
      if (!life->passUntil([&] { return !shownMatch()->matchSlide->effects->isActive(); })) return false;
      if (!life->passUntil([&] { return shownMatch()->matchSlide->effects->isActive(); })) return false;
      if (film.seconds == 0) life->live(0.5);
    } else if (isMinute) {
      if (!life->passUntil([&] { return match.currentMinute >= minute; }, wholeMatch)) return false;
    } else if (moment == "end") {
      if (!life->passUntil([&] { return match._matchEnded; }, wholeMatch)) return false;
      tellVariety(shownMatch()->matchSlide->rendertexture->scenes());
      life->live(3);
    } else if (moment == "pitch") {
      Modal::Instance().Hide();
      life->live(1);
    } else if (const Slide* slide = shownMatch()->GetSlide(moment.toUpper())) {
      PageManager::Instance().GoToSlide(shownMatch()->row->IndexOf(*slide), false);
      life->live(1);
    }
    const QString name = QStringLiteral("match_%1_%2").arg(match._matchEnded ? "over" : "live", moment);
    saveFilm(name);
    save(name, Moment::AsItStands);
  }
  return true;
}

bool saveScreens(const QCommandLineParser& arguments) {
  if (arguments.isSet("road")) return start(PageState::Page_Login_Select_Team) && saveRoad();
  PracticeServer& server = life->server;
  const QStringList pages = arguments.positionalArguments();
  constexpr std::array firstPages{PageState::Page_ManagerHub, PageState::Page_Login_Select_Team,
                                  PageState::Page_ClubCreate};
  const PageState first = firstPages.at(arguments.value("signup").toUInt());
  if (!start(first)) return false;
  const Json answers = Json::parse(arguments.value("answers").toStdString());
  for (const auto& [call, change] : answers.items()) server.alter(QString::fromStdString(call), change);
  if (arguments.isSet("modals")) saveModals({});
  if (arguments.isSet("modal")) {
    saveModals(arguments.value("modal").split(','));
  }
  if (arguments.isSet("cards")) saveCards();
  if (arguments.isSet("round")) {
    server.change([round = arguments.value("round").toInt()](World& world) {
      while (world.roundOfSeason() != round) world.skip(world.roundLength());
    });
  }
  if (arguments.isSet("match") && !saveMatch(arguments.value("match").split(','), arguments.isSet("shoot-out")))
    return false;
  const QString state = arguments.value("state");
  if (!state.isEmpty()) server.rework(answersAs(state));
  if (!savePages(pages, state)) return false;
  if (arguments.isSet("menu")) saveMenu();
  return !arguments.isSet("tap") || saveWay(arguments.value("tap").split(','));
}

}  // namespace

int main(int argc, char** argv) {
  const QTemporaryDir data;
  if (qEnvironmentVariableIsEmpty("ZYK_DATA")) qputenv("ZYK_DATA", data.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  QCommandLineParser arguments;
  arguments.addHelpOption();
  arguments.addOptions(
      {{"answers", "What the server says instead, by call.", "JSON", "{}"},
       {"cards", "Show a player's card in each rarity, and its sides."},
       {"clip", "Show clips of the match as strips; \"all\" for every one, \"duels\" for ways to win the ball.",
        "NAME,NAME"},
       {"folder", "Where the pictures go.", "FOLDER", "pictures"},
       {"film", "Also save what moves after each step, for so long, as a strip.", "SECONDS"},
       {"film-rate", "Stills of a film a second, up to 30.", "NUMBER", "10"},
       {"film-part", "Of the window that a film shows, in pixels.", "X,Y,W,H"},
       {"figures", "Show players and staff in 3D."},
       {"language", "What the client speaks, such as ar-QA.", "CODE", Translations::fallbackLanguage},
       {"match",
        "Show a live match at these moments: 10, players, end, pitch, report. The end tells how its scenes varied.",
        "MOMENT,..."},
       {"menu", "Show the main menu."},
       {"modal", "Show these messages. The last one stays open for --tap.", "NAME,NAME"},
       {"modals", "Show each message and question."},
       {"road", "Walk the main road, as a new manager does."},
       {"round", "Of the season in which the pages are seen.", "NUMBER"},
       {"sheet", "Also save all of them in one picture, sheet.png."},
       {"shoot-out", "Let the live match be a semi-final that is won on penalties."},
       {"signup", "A new user finds a club (0), chooses one (1) or founds one (2).", "NUMBER", "0"},
       {"sizes", "Of the window, in pixels.", "WxH,WxH", "1280x720,2340x1080,1440x1080"},
       {"stadium", "Show stadiums of these levels, from 0 to 25, or one with seats=25,parking=0.", "LEVEL,..."},
       {"state", "How the pages find the server: loading, failed or empty.", "STATE"},
       {"tap", "Then tap the buttons with these words, or widgets with these names.", "BUTTON,..."},
       {"template", "Show a template instead of a page.", "PATH"}});
  arguments.addPositionalArgument("pages", "Pages such as Page_ManagerHub.", "[PAGE...]");
  arguments.process(application);
  film = {arguments.value("film").toDouble(), arguments.value("film-rate").toInt(),
          partOf(arguments.value("film-part"))};
  folder = QDir(arguments.value("folder"));
  folder.mkpath(".");
  for (const QString& size : arguments.value("sizes").split(',')) sizes.push_back(sizeOf(size));

  openAssets();
  preferences().setText("Language", arguments.value("language"));
  Stage stage;
  stage.open(sizes.front());
  Life game({.matchSpeed = arguments.isSet("match") ? Config::Setting("PRACTICE_MATCH_SPEED", "4").toDouble() : 1,
             .signup = arguments.isSet("road") ? World::ChoosesTeam : arguments.value("signup").toInt()});
  life = &game;

  bool isDone = true;
  if (arguments.isSet("clip"))
    saveClips(arguments.value("clip").split(','));
  else if (arguments.isSet("stadium"))
    isDone = saveStadiums(arguments.value("stadium"));
  else if (arguments.isSet("figures"))
    showFigureSheets([](const QString& name) { save(name); });
  else if (arguments.isSet("template"))
    isDone = saveTemplate(arguments.value("template"));
  else
    isDone = saveScreens(arguments);
  if (arguments.isSet("sheet")) saveSheet();
  preferences().flush();  // before their folder goes
  return isDone ? 0 : 1;
}
