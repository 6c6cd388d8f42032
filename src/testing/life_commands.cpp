/*
 * Turns a typed line into a deed on the running client or on the practice server behind it, and
 * returns the text to show. obey cuts off the first word, finds it in the table of commands() and
 * runs that entry with the life, the folder and the remaining words. Entries act through taps and
 * waiting, through the page manager, or by changing the world inside server.change. What can't be
 * done is thrown by complain(), and the same table that serves the lookup also makes the help.
 */
#include "testing/life_commands.h"

#include <QRegularExpression>
#include <QThread>
#include <QThreadPool>
#include <array>
#include <stdexcept>

#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/EnumUtils.h"
#include "match_screens/match/Match_Page.h"
#include "platform/Translations.h"
#include "platform/Workers.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "testing/Beginner.h"
#include "testing/Sight.h"
#include "testing/life_books.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

namespace {

// Since it never returns, callers can rely on what they checked before it: pageIn reads its state
// right after, and whereToTap ends with it instead of a return.
[[noreturn]] void complain(const QString& words) { throw std::runtime_error(words.toStdString()); }

/// What follows a command: a text, or its words.
struct Words {
  // Must stay above each, which is split from it: members are initialised in order of declaration.
  // Spaces are kept here, so a text can be typed or looked for just as it was written.
  QString text;
  QStringList each = text.split(' ', Qt::SkipEmptyParts);

  // The fallback is for a missing word only. A word that is no number gives 0: number(0, 1) is 1
  // for "film" and 0 for "film soon".
  double number(int at, double otherwise = 0) const { return at < each.size() ? each[at].toDouble() : otherwise; }
  // Words are joined by single spaces, however many stood between them; past the end the result is
  // empty.
  QString from(int at) const { return each.mid(at).join(' '); }
};

struct Played {
  // Both members are references, so this must not outlive the call of obey that builds it.
  Life& life;
  const QDir& folder;

  template <class Result>
  Result ofUser(Result (*tell)(World&, const User&)) const {
    // Filled from inside server.change. If the client's token belongs to no user it stays as it
    // was built, which is an empty text for the three books.
    Result result;
    life.server.change([&](World& world) {
      if (const User* user = world.user(DataManager::ApiToken())) result = tell(world, *user);
    });
    return result;
  }
  void change(const std::function<void(World&, User&)>& change) const {
    life.server.change([&](World& world) {
      User* user = world.user(DataManager::ApiToken());
      // Checked before anything is altered, so a missing club leaves the world as it was. Deeds
      // that alter the club or its manager go through here, which also gives them the touch()
      // afterwards.
      if (!user || !user->hasClub()) complain("there is no club yet");
      change(world, *user);
      world.touch();
    });
  }
};

PageManager& pages() { return PageManager::Instance(); }

// --- What there is to see ---

/// Texts that stand side by side make a line.
QString see() {
  // Measured from the first text of the line, not from the one before, so a line can't creep down
  // the screen: with the first centre at 100, one at 114 joins and one at 115 starts anew. The
  // test is one-sided and counts on texts coming from top to bottom within a layer.
  constexpr double sameLine = 14;  // pixels
  QString all = Sight::where().simplified() + (pages().IsLoading() ? " (loading)" : "");
  std::vector<Sight::Text> line;
  // Does nothing for an empty line, so it can be called at every change of layer, the first
  // included. The sort is stable: texts with the same centre keep their order.
  const auto endLine = [&] {
    std::ranges::stable_sort(line, {}, [](const Sight::Text& text) { return text.place.center().x(); });
    QStringList words;
    for (const Sight::Text& text : line) {
      const auto* button = qobject_cast<const MainButton*>(text.button);
      // Reach goes first: a button within reach gets * whatever its state, and ~ is left for one
      // that is out of reach and not interactable.
      const char* mark = text.isWithinReach() ? "*" : button && !button->IsInteractable() ? "~" : "";
      words += mark + QString(text.words).replace('\n', " / ");
    }
    // After the sort, front() is the leftmost text, so the height printed is that one's, not that
    // of the text which began the line.
    if (!line.empty()) all += QStringLiteral("\n%1 ").arg(int(line.front().place.center().y()), 3) + words.join(" | ");
    line.clear();
  };
  const QQuickItem* layer = nullptr;
  for (const Sight::Text& text : Sight::texts()) {
    // The open line is ended before the new layer's name is written; otherwise the last texts of
    // the old layer would stand under the new heading.
    const bool isOtherLayer = text.layer != layer;
    if (isOtherLayer || (!line.empty() && text.place.center().y() - line.front().place.center().y() > sameLine))
      endLine();
    if (isOtherLayer) all += "\n-- " + Sight::nameOfLayer(text.layer);
    layer = text.layer;
    line.push_back(text);
  }
  // The loop ends a line only when another begins, so the last one is still open here.
  endLine();
  return all;
}

QString buttons() {
  QStringList lines;
  for (const SceneItem* item : Sight::tappable()) {
    // The item's own middle, mapped to the scene, so that an item nested in others is listed by
    // its place in the whole.
    const QPointF middle = item->mapToScene({item->width() / 2, item->height() / 2});
    lines += QStringLiteral("%1 %2  %3").arg(int(middle.x()), 4).arg(int(middle.y()), 4).arg(Sight::nameOf(*item));
  }
  return lines.join('\n');
}

QString savePicture(const Played& game, const QString& name) {
  // Without a name it is picture.png, so the next unnamed picture takes its place.
  const QString file = game.folder.filePath((name.isEmpty() ? "picture" : name) + ".png");
  if (!game.life.picture().save(file)) complain("cannot write " + file);
  return file;
}

/// As it moves: nothing waits for pictures, nor does time go on by more than is asked for.
QString film(const Played& game, double seconds, const QString& name) {
  constexpr double between = 0.1;
  // At least one picture and at most 600: 2 seconds give 20, 0 gives 1, and anything over a minute
  // stops at 600.
  const int count = std::clamp(int(seconds / between), 1, 600);
  for (int number = 1; number <= count; ++number) {
    game.life.live(between);
    // Padded to three digits, enough for 600, so the files sort in the order they were taken:
    // film-007.png comes before film-010.png.
    const QString file = QStringLiteral("%1-%2.png").arg(name.isEmpty() ? "film" : name).arg(number, 3, 10, QChar('0'));
    if (!game.life.look().save(game.folder.filePath(file))) complain("cannot write " + file);
  }
  return QStringLiteral("%1 pictures in %2").arg(count).arg(game.folder.path());
}

// --- What fingers do ---

void thenWait(Life& life) {
  // The shared ending of deeds such as tap, drag and page. The command touch leaves it out, so
  // that the next command still finds what happens meanwhile.
  life.live(0.7);
  life.settle();
}

PageState pageIn(const Words& words) {
  // value(0) gives an empty text if no word follows the command, where each[0] would read past the
  // list.
  const auto state = UtilityFunctions::EnumUtils::Parse<PageState>(words.each.value(0));
  if (!state) complain("there is no page " + words.each.value(0));
  return *state;
}

void showPage(const Words& words) {
  PageOptions options;
  // Pairs begin after the page's name: "Page_Squad a 1 b 2" sets a to 1 and b to 2. A last option
  // without a value is left out, as i + 1 must still be a word.
  for (int i = 1; i + 1 < words.each.size(); i += 2) options = options.Add(words.each[i], words.each[i + 1]);
  pages().ShowPage(pageIn(words), options);
}

QString learn(Life& life, PageState wanted) {
  Beginner beginner(life);
  QStringList steps;
  beginner.isImpatient = true;
  // The name is noted before the step is taken, so it is already in the list while the step runs.
  // Beginner only offers the step; take() here is what does it.
  beginner.onStep = [&](const Beginner::Step& step) {
    steps += step.name;
    step.take();
  };
  if (!beginner.goOnUntil([=] { return pages().CurrentPageState == wanted; })) complain("nothing leads there");
  return steps.join(" > ");
}

// --- Time ---

/// "90", "5 min", "2 h" or "14 days", in seconds.
double duration(const Words& words) {
  // Only the first letter of the unit counts, and what follows is not looked at: "5m", "5 min" and
  // "5 minutes" are the same.
  static const QRegularExpression form("^([\\d.]+) ?([smhd]?)");
  const QRegularExpressionMatch match = form.match(words.text);
  if (!match.hasMatch()) complain("how long? For example: 90, 5 min, 2 h, 14 days");
  constexpr std::array lengths{std::pair('m', 60), std::pair('h', 3600), std::pair('d', 86400)};
  const QString unit = match.captured(2);
  // "14 days" gives 14 and d, so 14 * 86400 = 1209600. No unit, or s, isn't in the list and leaves
  // the number as seconds.
  const auto length = std::ranges::find_if(lengths, [&](const auto& one) { return unit == QChar(one.first); });
  return match.captured(1).toDouble() * (length == lengths.end() ? 1 : length->second);
}

void goToRound(Life& life, int wanted) {
  // Refused up front: a round that no season has would never come, and the loop below would not
  // end.
  if (wanted < 0 || wanted >= Rules::roundsInSeason) complain("a season has rounds 0 to 25");
  // Asked anew on every pass, as each one moves the world on. A round that has gone by is reached
  // in the next season: from 20 to 3 it takes nine rounds. If it is that round already, no time
  // passes. The extra second puts the clock past the start of the round.
  const auto round = [&] {
    int now = 0;
    life.server.change([&](const World& world) { now = world.roundOfSeason(); });
    return now;
  };
  while (round() != wanted) life.beAway(life.secondsToNextRound() + 1);
}

QString follow(Life& life, int minute) {
  // Looked up anew each time, because the page can change while time passes and a controller kept
  // from before might be gone.
  const auto match = []() -> const MatchController* {
    const auto* page = qobject_cast<Match_Page*>(pages().CurrentPage.data());
    return page ? &page->Controller() : nullptr;
  };
  // Also stops when no match is shown any more, so the two complaints below can tell a match that
  // stands still from one that isn't there. Minute 0, which is what a missing word gives, means to
  // the end.
  const bool isThere = life.passUntil(
      [&] { return !match() || match()->_matchEnded || (minute > 0 && match()->currentMinute >= minute); });
  if (!isThere) complain("the match doesn't go on");
  if (!match()) complain("no match is shown");
  return QStringLiteral("minute %1%2").arg(match()->currentMinute).arg(match()->_matchEnded ? ", it is over" : "");
}

// --- The server ---

QString ask(Life& life, const Words& words) {
  APICallManager::Fields fields;
  for (const QString& field : words.each.mid(1)) {
    // The second section runs to the end of the word, so a value may itself hold "=": "a=b=c" is
    // field a with the value b=c. A word without "=" becomes a field with an empty value.
    fields.emplace_back(field.section('=', 0, 0), field.section('=', 1));
  }
  const Owner owner;
  // Written by the callback, so it is read only after life.load() has let the reply come in. If it
  // is still empty then, there was no answer.
  QString answer;
  APICallManager::Instance().Ask({.path = words.each.value(0), .fields = fields, .tellsUser = true},
                                 {owner, [&](const Json& reply) { answer = QString::fromStdString(reply.dump(1)); }});
  life.load();
  return answer.isEmpty() ? "no answer" : answer;
}

void fail(Life& life, const Words& words) {
  // "cut" gives no answer at all, "error" a body with an error and the status left as Answer has
  // it, and anything else is read as a status: "503 2" after the path makes two calls answer 503.
  // Without these words it is 500, once.
  const QString how = words.each.value(1, "500");
  Answer answer;
  if (how == "cut")
    answer.isCut = true;
  else if (how == "error")
    answer.body = R"({"error": "refused"})";
  else
    answer = {.status = how.toInt(), .body = R"({"status": )" + how.toLatin1() + '}'};
  life.server.fail(words.each.value(0), answer, int(words.number(2, 1)));
}

QString asked(Life& life, const QString& path) {
  QStringList lines;
  for (const Request& request : life.server.requests(path)) {
    QStringList fields;
    for (const auto& [name, value] : request.fields.asKeyValueRange()) fields += name + '=' + value;
    // Keeps what follows the last such prefix; a path without it stays whole.
    lines += request.path.section("/api/v1/", -1) + ' ' + fields.join(' ');
  }
  return lines.join('\n');
}

void maintain(Life& life, bool isOn) {
  // The same means as fail, but for every path and without end; switching it off makes the same
  // call with a count of 0.
  life.server.fail(PracticeServer::everyPath, {.body = R"({"backup": true})"}, isOn ? PracticeServer::always : 0);
}

void connect(Life& life, bool isOn) { life.server.plug(isOn); }

/// The server does what it is asked for, and nobody hears of it, or late.
void lose(Life& life, const Words& words) {
  // Shared, because the function given to rework may be copied and all copies must know that the
  // loss has happened. A plain bool captured by value would also be const in there.
  const auto isNext = std::make_shared<bool>(true);
  life.server.rework([=, path = '/' + words.each.value(0), delay = int(words.number(1) * 1000)](const Request& request,
                                                                                                Answer answer) {
    // The path is tested first, so that other requests don't use up the one loss. The slash put
    // before the path keeps "list" from matching "/playlist".
    if (!request.path.endsWith(path) || !std::exchange(*isNext, false)) return answer;
    // 1.5 seconds give a delay of 1500 and an answer that still comes; no seconds, or 0, give an
    // answer that is cut.
    answer.delay = delay;
    answer.isCut = delay == 0;
    return answer;
  });
}

/// As on the road.
void slowDown(Life& life, double seconds) {
  life.server.rework([delay = int(seconds * 1000)](const Request&, Answer answer) {
    // An answer that is already later keeps its own delay: with 2 seconds asked for, 500 becomes
    // 2000 and 3000 stays.
    answer.delay = std::max(answer.delay, delay);
    return answer;
  });
}

void improveTeam(const Played& game, int by) {
  game.change([=](World& world, User& user) {
    for (Player& player : world.clubOf(user).squad) {
      // The bounds can swallow part of a change, so the opposite command need not undo it: 195
      // made better by 10 is 200, and by -10 then 190.
      for (int& skill : player.skills) skill = std::clamp(skill + by, 1, 200);
    }
  });
}

// --- All of them ---

struct Command {
  const char* name;
  // Shown by help alone; nothing checks a typed line against it.
  const char* words;
  const char* help;
  // Returns what there is to tell, empty if nothing, and throws if the deed fails.
  std::function<QString(const Played&, const Words&)> run;
};

/// For what has nothing to tell.
template <class Deed>
auto quietly(Deed deed) {
  // Captures the deed by copy, since the wrapper stays in the table after the argument is gone.
  // Both parameters are const here, so a deed that takes auto& can read them but not alter them.
  return [deed](const Played& game, const Words& words) {
    deed(game, words);
    return QString();
  };
}

const std::vector<Command>& commands() {
  // Built on the first call and then kept, so that the iterators obey compares belong to the same
  // vector. The order here is the order in help.
  static const std::vector<Command> all{
      {"see", "", "all texts with their height on the screen; * can be tapped, ~ is a button that is off",
       [](const Played&, const Words&) { return see(); }},
      {"buttons", "", "whatever can be tapped, with its place", [](const Played&, const Words&) { return buttons(); }},
      {"picture", "[NAME]", "saves the screen to the life's folder",
       [](const Played& game, const Words& words) { return savePicture(game, words.text); }},
      {"film", "SECONDS [NAME]", "ten pictures of each second, for what moves",
       [](const Played& game, const Words& words) { return film(game, words.number(0, 1), words.from(1)); }},

      {"tap", "WORDS [#2]", "taps a text, a part of one, or a widget such as closeButton, and waits for what comes",
       quietly([](auto& game, auto& words) {
         game.life.tap(whereToTap(words.text));
         thenWait(game.life);
       })},
      {"touch", "WORDS [#2]", "the same without waiting: for what happens meanwhile",
       quietly([](auto& game, auto& words) { game.life.tap(whereToTap(words.text)); })},
      {"at", "X Y", "taps a place of the picture", quietly([](auto& game, auto& words) {
         game.life.tap(Hands::placeOf({words.number(0), words.number(1)}));
         thenWait(game.life);
       })},
      {"drag", "X Y X Y [SECONDS]", "from one place to the other", quietly([](auto& game, auto& words) {
         game.life.drag(Hands::placeOf({words.number(0), words.number(1)}),
                        Hands::placeOf({words.number(2), words.number(3)}), words.number(4, 0.3));
         thenWait(game.life);
       })},
      {"type", "TEXT", "into the field that was tapped",
       quietly([](auto& game, auto& words) { game.life.type(words.text); })},
      {"erase", "", "what stands there", quietly([](auto& game, auto&) { game.life.type(QString(40, '\b')); })},
      {"enter", "", "the key", quietly([](auto& game, auto&) {
         game.life.pressKey(Qt::Key_Return);
         thenWait(game.life);
       })},
      {"back", "", "the device's key", quietly([](auto& game, auto&) {
         game.life.pressKey(Qt::Key_Back);
         thenWait(game.life);
       })},
      {"menu", "", "opens it", quietly([](auto& game, auto&) {
         pages().burgerMenu->OpenMenuPanel();
         thenWait(game.life);
       })},
      {"page", "STATE [OPTION VALUE]", "goes to a page such as Page_Squad, wherever the player is",
       quietly([](auto& game, auto& words) {
         showPage(words);
         thenWait(game.life);
       })},
      {"learn", "STATE", "does what a new manager is shown, until that page comes; skips matches",
       [](const Played& game, const Words& words) { return learn(game.life, pageIn(words)); }},
      {"slide", "NUMBER", "of the page, from 0", quietly([](auto& game, auto& words) {
         pages().GoToSlide(int(words.number(0)), true);
         thenWait(game.life);
       })},
      {"size", "WIDTHxHEIGHT", "of the window", quietly([](auto& game, auto& words) {
         stage().window().resize(words.text.section('x', 0, 0).toInt(), words.text.section('x', 1).toInt());
         thenWait(game.life);
       })},
      {"language", "CODE", "such as ar-QA", quietly([](auto& game, auto& words) {
         translations().setLanguage(words.text);
         thenWait(game.life);
       })},

      {"live", "TIME", "lets time pass with the client open: 90, 5 min, 2 h", quietly([](auto& game, auto& words) {
         const double seconds = duration(words);
         // Above 60 seconds, 0.5 takes the place of the usual frame; 60 itself still has the usual
         // one.
         game.life.live(seconds, seconds > 60 ? 0.5 : Hands::usualFrame);
       })},
      {"away", "TIME", "lets it pass with the client in the pocket: 2 h, 14 days",
       quietly([](auto& game, auto& words) { game.life.beAway(qint64(duration(words))); })},
      {"rounds", "COUNT", "of matches, with the client open",
       quietly([](auto& game, auto& words) { game.life.liveRounds(int(words.number(0, 1))); })},
      {"until", "ROUND", "away until that round of a season, 0 to 25",
       quietly([](auto& game, auto& words) { goToRound(game.life, int(words.number(0))); })},
      {"follow", "[MINUTE]", "the match that is shown, to its end or to that minute",
       [](const Played& game, const Words& words) { return follow(game.life, int(words.number(0))); }},

      {"own", "", "what the world's books hold of the club",
       [](const Played& game, const Words&) { return game.ofUser(booksOf); }},
      {"squad", "", "its players", [](const Played& game, const Words&) { return game.ofUser(squadOf); }},
      {"matches", "", "its matches of this season",
       [](const Played& game, const Words&) { return game.ofUser(matchesOf); }},
      {"cash", "AMOUNT", "gives the club so much", quietly([](auto& game, auto& words) {
         // Replaces the sum and doesn't add to it: "cash 5000" leaves a club that had 20000 with
         // 5000.
         game.change([&](World& world, User& user) { world.clubOf(user).cash = qint64(words.number(0)); });
       })},
      {"credits", "AMOUNT", "gives the manager so many", quietly([](auto& game, auto& words) {
         // Replaces the number, too. As it goes through change(), it is refused while the manager
         // has no club, though credits belong to the user.
         game.change([&](World&, User& user) { user.credits = qint64(words.number(0)); });
       })},
      {"better", "BY", "makes the team better, or worse",
       quietly([](auto& game, auto& words) { improveTeam(game, int(words.number(0))); })},

      {"call", "PATH [FIELD=VALUE]", "what the server answers",
       [](const Played& game, const Words& words) { return ask(game.life, words); }},
      {"asked", "PATH", "what the client has asked so far",
       [](const Played& game, const Words& words) { return asked(game.life, words.text); }},
      {"fail", "PATH cut|error|STATUS [TIMES]", "the next calls of it come to nothing: no answer, or errors",
       quietly([](auto& game, auto& words) { fail(game.life, words); })},
      {"maintenance", "on|off", "the server refuses everything meanwhile",
       quietly([](auto& game, auto& words) { maintain(game.life, words.text == "on"); })},
      {"line", "on|off", "whether the device reaches the server",
       quietly([](auto& game, auto& words) { connect(game.life, words.text == "on"); })},
      {"lose", "PATH [SECONDS]", "the server does it, but its next answer is lost, or so late",
       quietly([](auto& game, auto& words) { lose(game.life, words); })},
      {"slow", "SECONDS", "every answer comes so late, as on the road; 0 ends it",
       quietly([](auto& game, auto& words) { slowDown(game.life, words.number(0)); })},
  };
  return all;
}

QString help() {
  QString text;
  for (const Command& command : commands()) {
    // A negative width aligns to the left and fills up to 32 characters; a longer entry is not cut
    // but pushes its help to the right.
    text += QStringLiteral("%1  %2\n").arg(QString(command.name) + ' ' + command.words, -32).arg(command.help);
  }
  // Added by hand, because the table has no "quit" and obey would complain of it.
  return text + QStringLiteral("%1  %2").arg("quit", -32).arg("the next command starts the client anew");
}

}  // namespace

QPointF whereToTap(const QString& wish) {
  if (const auto place = Sight::whereToTap(wish)) return *place;
  // Adds all that see() finds, so that whoever gets the message can pick a text that is there.
  complain("nothing to tap says \"" + wish + "\"\n" + see());
}

QString obey(const QString& line, Life& life, const QDir& folder) {
  // Only the first space divides: "tap Squad #2" gives the name "tap" and the text "Squad #2",
  // which Words then splits for commands that want single words.
  const QString name = line.section(' ', 0, 0);
  if (name == "help") return help();
  // The name must match in full and in the same case; a shortened one is not found.
  const auto command = std::ranges::find(commands(), name, &Command::name);
  if (command == commands().end()) complain("what is \"" + name + "\"? See help");
  return command->run({life, folder}, {line.section(' ', 1)});
}
