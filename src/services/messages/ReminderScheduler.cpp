/*
 * Keeps reminders as JSON texts in a preferences file and shows those whose time has come.
 * schedule writes an entry, cancel removes it, and showDue goes through what is there once a
 * second. One scheduler exists at a time, held by a static pointer so that restart can replace it;
 * a reference from Instance must not be kept across a restart.
 */
#include "services/messages/ReminderScheduler.h"

#include <QFileInfo>
#include <QPainter>
#include <QUuid>

#include "core/util/Json.h"
#include "platform/device/DataFolder.h"
#include "platform/items/Pictures.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "system/System.h"

namespace {

std::unique_ptr<ReminderScheduler>& held() {
  static std::unique_ptr<ReminderScheduler> instance;
  return instance;
}

// Id 7 becomes "7", so a later reminder with that id overwrites it. 0 and below get a new key each
// time, which cancel can't name.
QString keyOf(int id) { return id > 0 ? QString::number(id) : QUuid::createUuid().toString(QUuid::WithoutBraces); }

/// The icon on a ground in its colour, as a file that the desktop can read.
QString iconFile(const QString& icon, const QString& colour) {
  if (icon.isEmpty()) return {};
  constexpr int side = 128, sign = 88;
  // Named after the icon alone: the same icon in another colour overwrites the file.
  const QString file = dataFolder() + "/" + QFileInfo(icon).fileName() + ".png";
  QImage drawn(side, side, QImage::Format_ARGB32_Premultiplied);
  drawn.fill(Qt::transparent);
  QPainter painter(&drawn);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.setPen(Qt::NoPen);
  painter.setBrush(QColor(colour));
  painter.drawEllipse(drawn.rect());
  const QString picture = icon == "icon_gift" ? "shop/gift" : "icons/tournaments";
  // (128 - 88) / 2 leaves a margin of 20 pixels on every side.
  painter.drawImage((side - sign) / 2, (side - sign) / 2, Pictures::draw(picture, {{sign, sign}}));
  // The painter has to let go of the image before it is saved.
  painter.end();
  return drawn.save(file) ? file : QString();
}

}  // namespace

ReminderScheduler& ReminderScheduler::Instance() {
  if (!held()) restart();
  return *held();
}

void ReminderScheduler::restart() {
  // The old one goes first, so that two never share the file. Its OnShown handlers go with it.
  held().reset();
  held().reset(new ReminderScheduler);
}

ReminderScheduler::ReminderScheduler() : waiting_(dataFolder() + "/practice_reminders.json") {
  // The first check comes a second after the start, which leaves time to add handlers to OnShown.
  tween::every(owner_, 1, 1, [this] { showDue(); });
}

void ReminderScheduler::schedule(const Reminder& reminder) {
  // The time is kept in whole seconds and the colour as a name, "#ff00ff" for magenta, which
  // QColor reads back in iconFile.
  const Json kept{{"due", reminder.due.toSecsSinceEpoch()},       {"title", reminder.title.toStdString()},
                  {"text", reminder.text.toStdString()},          {"icon", reminder.icon.toStdString()},
                  {"color", reminder.color.name().toStdString()}, {"intent", reminder.intentData.toStdString()}};
  waiting_.setText(keyOf(reminder.id), QString::fromStdString(kept.dump()));
}

void ReminderScheduler::cancel(int id) { waiting_.remove(QString::number(id)); }

void ReminderScheduler::cancelAll() { waiting_.removeAll(); }

void ReminderScheduler::showDue() {
  for (const QString& key : waiting_.keys()) {
    const Json reminder = Json::parse(waiting_.getText(key).toStdString());
    const Members member(reminder);
    qint64 due = 0;
    QString title, text, icon, colour;
    member("due", due);
    member("icon", icon);
    member("color", colour);
    member("title", title);
    member("text", text);
    // One that is due in this very second is shown.
    if (due > gameClock().unixTime()) continue;
    // Removed before it is shown: a handler of OnShown that schedules the same id again keeps its
    // new entry.
    waiting_.remove(key);
    System::notify(title, text, iconFile(icon, colour));
    OnShown.raise(title, text);
  }
}
