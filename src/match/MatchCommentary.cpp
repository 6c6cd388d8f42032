/*
 * Turns each action of the match into the line under the score, with its colours, face, sound and
 * effect. An action gets a plate in its club's colours, then its text, then the player it is
 * about; Show publishes it and notes when it will have been read. Wishes to clear the line wait
 * for that moment, and a newer line cancels them. The controller's useMatchSequence changes much
 * of this, because clips bring pictures and sounds of their own.
 */
#include "match/MatchCommentary.h"

#include <QRandomGenerator>
#include <QRegularExpression>

#include "core/sound/SoundConfig.h"
#include "core/util/Colors.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/Tween.h"
#include "platform/scene/Look.h"
#include "platform/scene/isLegible.h"

/// For the player whom the line names.
static bool isBadNews(MatchEffect effect) {
  // A shot on or off target counts as bad too, since the line names the shooter and not the
  // keeper.
  constexpr std::array bad{MatchEffect::PENALTYMISS, MatchEffect::INJURY, MatchEffect::YELLOW, MatchEffect::YELLOWRED,
                           MatchEffect::RED,         MatchEffect::SHOTON, MatchEffect::SHOTOFF};
  return std::ranges::find(bad, effect) != bad.end();
}

MatchCommentary::MatchCommentary(MatchController& controller)
    : minuteHand(controller), controller_(controller), line_(LineOf(0)) {
  controller.OnMatchAction.add(*this, [this](const MatchAction& action) { OnMatchAction(action); });
  controller.OnMatchTextClearAction.add(*this, [this] { ClearOnceRead(); });
  controller.OnMatchTextShow.add(*this, [this](const QString& text) {
    Line line = LineOf(0);
    line.text = text;
    Show(line);
  });
  controller.OnPauseMatch.add(*this, [this](qint64 club) { OnPauseMatch(club); });
  controller.OnNewMinute.add(*this, [this] {
    // In a shoot-out the last taker's card would cover the next kick.
    if (controller_.matchState == MatchState::PENALTIES) effectsPresenter.EndEffect();
  });
  controller.OnEndMatch.add(*this, [this] { Show(LineOf(0)); });
}

MatchCommentary::Line MatchCommentary::LineOf(qint64 club) const {
  const Zarvo::MatchClubs& clubs = controller_.match.clubs;
  const bool isHome = club == clubs.home.id;
  const auto& kit = (isHome ? clubs.home : clubs.away).kit;
  // Club 0, a club that doesn't play here and one without a kit all get the neutral plate, so
  // LineOf(0) serves as the empty line.
  if (club <= 0 || !kit || (!isHome && club != clubs.away.id)) return {{}, Look::night(), Look::white(), {}, false};
  const QColor ground = UtilityFunctions::HexToColor(kit->two_colors_1);
  const QColor ink = UtilityFunctions::HexToColor(kit->two_colors_2);
  // Some clubs' colours are too much alike to read one on the other, if only where the plate gets darker.
  const bool isReadable = isLegible(ink, ground) && isLegible(ink, ground.darker(135));
  return {{}, ground, isReadable ? ink : Look::inkOn(ground), {}, isHome};
}

void MatchCommentary::OnMatchAction(const MatchAction& action) {
  // A line without words stays neutral even if the action names a club.
  Line line = LineOf(action.text.isEmpty() ? 0 : action.team);
  // The marks are looked up in the raw text, before Format gets to them. They replace the club's
  // ground, and red wins if both occur.
  if (action.text.contains("[yellow]")) line.ground = Look::reward();
  if (action.text.contains("[red]")) line.ground = Look::danger();
  if (line.ground == Look::reward() || line.ground == Look::danger()) line.ink = Look::inkOn(line.ground);
  // Comes after the ink is settled, so the goal blinks in the colour that is really used for its
  // letters.
  if (action.effect == MatchEffect::GOAL) line.blinksTo = line.ink;
  // A default QColor is invalid, which marks a plate without ground.
  if (action.effect == MatchEffect::BOOSTER) line.ground = QColor(), line.ink = Look::white();
  line.text = Format(action);
  // A praised keeper takes the place of the player named in the line, and the sad face is dropped
  // with him.
  const Zarvo::MatchPlayer* keeper = KeeperPraisedIn(action);
  line.about = keeper ? keeper : NamedIn(action);
  line.isSad = !keeper && isBadNews(action.effect);
  // Among clips a wordless action leaves the last line standing until it is read; without clips
  // the empty line replaces it at once.
  const bool isOnlySeen = controller_.useMatchSequence && action.text.isEmpty();
  isOnlySeen ? ClearOnceRead() : Show(line);

  if (action.text.isEmpty()) PlayAtmosphere();
  ShowEffect(action.effect, action);
}

QString MatchCommentary::Format(const MatchAction& action) {
  // This sentence is recognised by its English words and swapped whole for the translation; no
  // placeholders are filled in it.
  if (action.text.contains("And we are off again...")) return text("Matches/MatchText/And we are off again");
  const Zarvo::MatchClubs& clubs = controller_.match.clubs;
  // A line of neither club, such as the referee's with team 0, falls to the home club here.
  const Zarvo::MatchClub& club = action.team == clubs.away.id ? clubs.away : clubs.home;
  const QString fans =
      text("Clubs/The franchise's fans").replace("[franchise_name_medium]", RichText::plain(club.nameMed));
  // The fans are put in last, so a club's name is never searched for placeholders by
  // FormatMatchText.
  return controller_.FormatMatchText(action.text, action.score).replace("[fanclub]", fans);
}

// The first [player=id] in the text decides. Without one the effect's main player is used, unless
// the line belongs to a club that he doesn't play for: the other side's words shouldn't carry his
// face.
const Zarvo::MatchPlayer* MatchCommentary::NamedIn(const MatchAction& action) {
  static const QRegularExpression name("\\[player=(\\d+)\\]");
  const Zarvo::MatchClubs& clubs = controller_.match.clubs;
  const QRegularExpressionMatch first = name.match(action.text);
  if (first.hasMatch()) return clubs.FindPlayer(first.captured(1).toLongLong());
  const bool isOfOthers = action.p1 && action.team > 0 && clubs.FindPlayerClubId(action.p1->id) != action.team;
  return isOfOthers ? nullptr : action.p1;
}

const Zarvo::MatchPlayer* MatchCommentary::KeeperPraisedIn(const MatchAction& action) {
  const Zarvo::MatchClubs& clubs = controller_.match.clubs;
  const Zarvo::MatchPlayer* keeper = clubs.FindPlayer(action.vid.goalkeeper);
  const bool isTheirLine = keeper && clubs.FindPlayerClubId(keeper->id) == action.team;
  return action.effect == MatchEffect::SHOTON && isTheirLine ? keeper : nullptr;
}

void MatchCommentary::Show(Line line) {
  // A clearing that was planned for the line before would otherwise wipe out this one.
  tweens().cancelCalls(*this);
  line_ = std::move(line);
  const bool isNextTakerDue = controller_.matchState == MatchState::PENALTIES;
  // In a shoot-out the line counts as read after 1.9 seconds instead of 3, as the next kick
  // follows soon.
  readAt_ = gameClock().time() + (isNextTakerDue ? MatchPace::skimmedIn : MatchPace::readIn);
  OnLine.raise(line_);
}

/// The next minute, or a clip without a word, may begin before.
void MatchCommentary::ClearOnceRead() {
  const auto clear = [this] { Show(LineOf(0)); };
  if (gameClock().hasReached(readAt_)) return clear();
  tweens().cancelCalls(*this);
  // A line shown at second 10 that is to be cleared at 11 waits 2 more seconds, until 13. Repeated
  // wishes leave one call pending, as the earlier one is cancelled first.
  tween::after(*this, readAt_ - gameClock().time(), clear);
}

void MatchCommentary::ShowEffect(MatchEffect effect, const MatchAction& action) {
  if (effect == MatchEffect::NONE) return;  // what is shown may be read to its end
  // Done even if nothing new is shown below, so a whistle inside a clip still removes the card
  // before it.
  effectsPresenter.EndEffectInstant();
  const bool hasClips = controller_.useMatchSequence;
  if (effect == MatchEffect::SHOTON && !hasClips) sounds().matchSavedChance.Play();
  if (effect == MatchEffect::SHOTOFF && !hasClips) sounds().matchMissedChance.Play();
  const bool isInClip = hasClips && (effect == MatchEffect::REFBLOW || effect == MatchEffect::HALFTIME);
  if (isInClip) return;
  const double lasts = SecondsOnShow(effect, action);
  effectsPresenter.ShowMatchEffect(effect, lasts, action.p1, action.p2, controller_._matchEnded, hasClips);
}

/// A card leaves with the scene that it is about: soon others are seen.
double MatchCommentary::SecondsOnShow(MatchEffect effect, const MatchAction& action) const {
  using enum MatchEffect;
  constexpr double untilNextScene = 2.5;
  const bool hasCards = effect == YELLOW || effect == YELLOWRED || effect == RED || effect == SUBSTITUTION;
  const bool isSoonOver = hasCards || controller_.matchState == MatchState::PENALTIES;
  // Without clips, bookings and substitutions go on to the usual pace.
  if (controller_.useMatchSequence && isSoonOver) return untilNextScene;
  // With clips the pace would count on a clip's length; an action that has none gets the plain
  // reading time.
  const bool isUnseen = effect == TACTICSCHANGE || (controller_.useMatchSequence && action.vid.empty);
  return isUnseen ? MatchPace::readIn : controller_.Pace().secondsOf(effect, false);
}

/// The crowd is heard once after each of these minutes, unless clips have sounds of their own.
void MatchCommentary::PlayAtmosphere() {
  static constexpr std::array after{15, 30, 60, 75, 110};
  // The first check guards the index. One step is taken per wordless action: if the first comes in
  // minute 40, it uses up 15, and the next one 30.
  if (atmospheres_ == after.size() || controller_.currentMinute < after[atmospheres_]) return;
  // Counted among clips as well, so no missed sounds pile up if clips are turned off later.
  ++atmospheres_;
  if (!controller_.useMatchSequence) sounds().matchNoChanceAtmosphere.Play();
}

void MatchCommentary::OnPauseMatch(qint64 club) {
  const Zarvo::MatchClubs& clubs = controller_.match.clubs;
  const Zarvo::MatchClub& manager = club == clubs.away.id ? clubs.away : clubs.home;
  Line line = LineOf(club);
  // The upper bound is excluded, so one of the texts 1 to 9 is drawn.
  line.text =
      text(QStringLiteral("Matches/MatchText/manager_changes%1").arg(QRandomGenerator::global()->bounded(1, 10)))
          .replace("[managera]", RichText::plain(manager.managerName));
  Show(line);
  ShowEffect(MatchEffect::TACTICSCHANGE, {});
}
