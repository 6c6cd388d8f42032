/*
 * Counts the days on which Init runs and shows a rating dialog when a limit is reached. Init has
 * to come before Run, whose CheckShow compares that day's counts with the limits; ForceRun skips
 * the check, starts the stored counts over and fills the dialog. Answer closes it and stores a yes
 * or no for good. The counts lie in the preferences, so they last from one start to the next.
 */
#include "services/support/AppRating.h"

#include <QFile>

#include "core/config/Config.h"
#include "core/util/Json.h"
#include "platform/Translations.h"
#include "platform/device/Links.h"
#include "platform/device/Preferences.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Templates.h"
#include "services/support/storePage.h"

namespace OrvaneGames {
namespace {

constexpr auto lastResumeDate = "AppRating_ResumeDate";
constexpr auto resumeCount = "AppRating_ResumeCount";
constexpr auto resumeInARow = "AppRating_ResumeInARowCount";
constexpr auto wasShown = "AppRating_WasShown";
constexpr auto neverShow = "AppRating_NeverShow_";

struct Locale {
  QString language, title, message, cancelLabel, laterLabel, rateLabel;
};

void read(const Json& json, Locale& locale) {
  const Members member(json);
  member("language", locale.language);
  member("title", locale.title);
  member("message", locale.message);
  member("cancelLabel", locale.cancelLabel);
  member("laterLabel", locale.laterLabel);
  member("rateLabel", locale.rateLabel);
}

/// The prompt speaks more languages than the game.
const Locale& localeOf(const QString& language) {
  // Read once, at the first call. The list has to contain the fallback language, since an unknown
  // code ends there.
  static const std::vector<Locale> locales = [] {
    QFile file(":/configuration/rating_prompt.json");
    std::vector<Locale> all;
    if (file.open(QIODevice::ReadOnly)) ::read(Json::parse(file.readAll().toStdString()), all);
    return all;
  }();
  const auto find = [](const QString& code) {
    return std::find_if(locales.begin(), locales.end(), [&](const Locale& one) { return one.language == code; });
  };
  const auto found = find(language);
  return found == locales.end() ? *find(Translations::fallbackLanguage) : *found;
}

QString dateText(int addDays = 0) { return gameClock().utcNow().addDays(addDays).toString("yyyy-MM-dd"); }

}  // namespace

AppRating* AppRating::Create(QQuickItem* container) {
  // Becomes null by itself when the prompt is destroyed, and the next call then makes a new one;
  // until then the container is ignored.
  static QPointer<AppRating> prompt;
  if (!prompt) prompt = copyTemplate<AppRating>("Services/AppRatingPrefab", container);
  return prompt;
}

void AppRating::Init() {
  setActive(false);
  const QString last = preferences().getText(lastResumeDate);
  if (last.isEmpty()) {
    // Not stored, because on the next day getInt falls back to 1 anyway.
    inARowCount_ = totalCount_ = 1;
  } else if (last < dateText()) {
    // A first visit on Monday gives 1, Tuesday 1 + 1 = 2, Wednesday 3; after a missed day it is 1
    // again. Dates can be compared as text because yyyy-MM-dd sorts by time.
    inARowCount_ = last == dateText(-1) ? preferences().getInt(resumeInARow, 1) + 1 : 1;
    totalCount_ = preferences().getInt(resumeCount, 1) + 1;
    preferences().setInt(resumeInARow, inARowCount_);
    preferences().setInt(resumeCount, totalCount_);
  } else {
    // This day is counted already. A new object keeps 0 in both counts, so a limit of 1 or more is
    // not reached again today.
    return;
  }
  preferences().setText(lastResumeDate, dateText());
}

bool AppRating::CheckShow() const {
  if (preferences().getInt(neverShow) == 1) return false;
  // Days in a row matter only for the first prompt; after it the total alone decides.
  const bool isFirst = preferences().getInt(wasShown) == 0;
  if (isFirst && dailyResumesInARow != -1 && inARowCount_ >= dailyResumesInARow) return true;
  return dailyResumes != -1 && totalCount_ >= dailyResumes;
}

bool AppRating::Run(const QString& appName, const QString& language) {
  if (!CheckShow()) return false;
  ForceRun(appName, language);
  return true;
}

void AppRating::ForceRun(const QString& appName, const QString& language) {
  // After LATER the total grows from 0 again: with dailyResumes at 5, the fifth further day brings
  // the prompt back.
  preferences().setInt(resumeCount, 0);
  preferences().setInt(resumeInARow, 0);
  preferences().setInt(wasShown, 1);

  const Locale& locale = localeOf(language);
  const QString name = appName.isEmpty() ? Config::GAME_NAME : appName;
  headerText->setText(QString(locale.title).replace("%@", name));
  mainText->setText(QString(locale.message).replace("%@", name));
  noBtn->SetLabel(locale.cancelLabel);
  laterBtn->SetLabel(locale.laterLabel);
  rateBtn->SetLabel(locale.rateLabel);
  noBtn->ButtonClick = [this] { Answer(Response::NO); };
  laterBtn->ButtonClick = [this] { Answer(Response::LATER); };
  rateBtn->ButtonClick = [this] { Answer(Response::YES); };
  setActive(true);
}

void AppRating::Answer(Response response) {
  if (response != Response::LATER) preferences().setInt(neverShow, 1);
  setActive(false);
  if (response == Response::YES) openLink(storePage());
  // Emptied before the call, so that the callback itself can set a new one.
  if (const auto onRespond = std::exchange(OnRespond, nullptr)) onRespond(response);
}

}  // namespace OrvaneGames
