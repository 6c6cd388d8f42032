/*
 * Keeps the stock of shouts and draws a song from it at random.
 */
#include "squad/chant/MotivationSongs.h"

#include <QRandomGenerator>

// The list is built at the first call and shared afterwards. MotivationHitSystem splits a line at
// its spaces and gives each word a lane, so a new line must have no more words than there are
// lanes; the longest here have six.
const QStringList& MotivationSongs::Lines() {
  static const QStringList lines{
      "Come on!",
      "Be smart!",
      "Keep focus!",
      "Tackle hard!",
      "Stay cool!",
      "Keep confident!",
      "Have spirit!",
      "Show determination!",
      "Prove yourself!",
      "Be proud!",
      "Take initiative!",
      "Make me proud!",
      "Keep the organization!",
      "Give your best!",
      "Never give up!",
      "Expectations are high!",
      "Show them hell!",
      "Keep it simple!",
      "Uncover your talent!",
      "Don’t be scared!",
      "Give 100 percent!",
      "Have killer instinct!",
      "Nothing is impossible!",
      "You are winners!",
      "Let’s do this!",
      "We must win today!",
      "Work as a team!",
      "You can do it!",
      "Let’s win this one!",
      "Hold your heads high!",
      "I trust in you!",
      "Fight with your hearts!",
      "Remember what we trained!",
      "Let’s score some goals!",
      "Do it for the fans!",
      "I want to see passion!",
      "Go out there to win!",
      "Make each day your masterpiece!",
      "Be there from minute one",
      "Go out and enjoy it!",
      "Don’t let the fans down!",
      "I want to see knees breaking!",
      "It’s full throttle from kick off!",
  };
  return lines;
}

// Draws from a copy and takes each chosen line out, so none comes twice and the shared list stays
// whole.
QStringList MotivationSongs::GenerateSongToChant() {
  QStringList left = Lines(), song;
  while (song.size() < 3) song.append(left.takeAt(QRandomGenerator::global()->bounded(int(left.size()))));
  return song;
}
