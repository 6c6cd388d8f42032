#pragma once

#include <QtQml/qqmlregistration.h>

#include <QColor>
#include <QFont>
#include <QObject>

class QJSEngine;
class QQmlEngine;

/// The look in names: no other file holds a colour, a size of type or a distance. Templates read Look.go, code
/// Look::go().
class Look : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON

#define COLOUR(name, rgb)                    \
  Q_PROPERTY(QColor name READ name CONSTANT) \
 public:                                     \
  static QColor name() { return QColor(rgb); }

  // Grounds, from the deepest to the highest
  COLOUR(ink, 0x04141C)     // text on bright faces, outlines, veils
  COLOUR(night, 0x08242F)   // wells: bars, fields, what lies below a panel
  COLOUR(panel, 0x0F3C50)   // panels, modals
  COLOUR(raised, 0x17607A)  // rows, tabs, chips on a panel
  COLOUR(rim, 0x46A6C0)     // the lit upper edge of a panel or a row

  // Text
  COLOUR(white, 0xFFFFFF)
  COLOUR(quiet, 0xB9D6DD)  // second lines, units, heads of tables

  // Meaning
  COLOUR(go, 0x58E04F)      // the one thing to do next; also "won", "better"
  COLOUR(reward, 0xFFC52E)  // what one gets: claims, prizes, premium
  COLOUR(plain, 0x1B6FC4)   // every other button
  COLOUR(danger, 0xD42F3A)  // badges, selling, "lost"; never for text on a panel
  COLOUR(own, 0xFFE14D)     // the user's own name among others

  // Things
  COLOUR(paper, 0xF4F7F8)       // the pages of the squad's book
  COLOUR(paperShade, 0x8FA5AE)  // where they bend
  COLOUR(letter, 0xFFFDF4)      // contracts
  COLOUR(wood, 0x9A5B32)        // the table of a negotiation
  COLOUR(grass, 0x2E9B4F)       // small pitches; large ones are pictures
  COLOUR(network, 0x1877F2)     // friends from the social network
#undef COLOUR

  // The user's club, from its kit
  Q_PROPERTY(QColor club READ club NOTIFY clubChanged)
  Q_PROPERTY(QColor clubSecond READ clubSecond NOTIFY clubChanged)
  Q_PROPERTY(QColor clubInk READ clubInk NOTIFY clubChanged)    // text on it
  Q_PROPERTY(QColor clubDeep READ clubDeep NOTIFY clubChanged)  // the ground of the club's own rows

  // Players
  Q_PROPERTY(QList<QColor> qualities READ qualities CONSTANT)
  Q_PROPERTY(QList<QColor> rarities READ rarities CONSTANT)
  Q_PROPERTY(QList<QColor> rarityLights READ rarityLights CONSTANT)
  Q_PROPERTY(QList<QColor> rarityDeeps READ rarityDeeps CONSTANT)
  Q_PROPERTY(QList<QColor> mentalities READ mentalities CONSTANT)
  Q_PROPERTY(QList<QColor> suits READ suits CONSTANT)

#define TYPE(name, isBlack, size)           \
  Q_PROPERTY(QFont name READ name CONSTANT) \
 public:                                    \
  static QFont name() { return face(isBlack, size); }

  // Type: text never gets smaller than `least`
  TYPE(number, true, 60)   // countdowns, scores
  TYPE(title, true, 38)    // pages, modals
  TYPE(heading, true, 28)  // panels, names of clubs and players
  TYPE(label, true, 24)    // buttons, tabs, figures in rows
  TYPE(body, false, 22)    // sentences
  TYPE(note, false, 20)    // second lines
  TYPE(tag, true, 20)      // chips, badges, figures in bars
#undef TYPE

#define MEASURE(name, value)              \
  Q_PROPERTY(int name READ name CONSTANT) \
 public:                                  \
  static constexpr int name() { return value; }

  MEASURE(least, 20)

  // The screen: wide phones have a notch at their side
  Q_PROPERTY(bool isWide READ isWide NOTIFY screenChanged)
  Q_PROPERTY(int edge READ edge NOTIFY screenChanged)

  // Distances
  MEASURE(gap, 12)    // between panels, and between things in a panel
  MEASURE(inset, 18)  // from a panel's edge to what it holds
  MEASURE(touch, 56)  // the least that a finger hits
  MEASURE(round, 16)  // corners of panels; 12 within them
  MEASURE(topBar, 80)

  // Motion, in milliseconds
  MEASURE(quick, 120)  // a press, a tab
  MEASURE(calm, 260)   // a panel, a modal
  MEASURE(count, 600)  // figures and bars that run up
  MEASURE(pulse, 900)  // one way of a pulse
  MEASURE(calls, 3)    // how often something moves to be seen; then it rests, and so does the device
#undef MEASURE

 public:
  static Look& Instance();
  static Look* create(QQmlEngine*, QJSEngine*);

  /// Puts the user's club's colours on everything that carries them.
  static void wear(const QColor& first, const QColor& second);
  /// Chooses the distances for a screen of that size, in canvas units.
  static void fitTo(QSizeF canvas);
  static bool isWide() { return Instance().isWide_; }
  static int edge() { return isWide() ? 56 : 24; }

  static QColor club() { return Instance().club_; }
  static QColor clubSecond() { return Instance().clubSecond_; }
  static QColor clubInk() { return inkOn(club()); }
  static QColor clubDeep();

  /// The text that can be read on that ground.
  Q_INVOKABLE static QColor inkOn(const QColor& ground);
  /// The ground of a skill's figure, from poor to great.
  Q_INVOKABLE static QColor skill(int value);

  static const QList<QColor>& qualities();     // none, attack, midfield, defence, goalkeeping
  static const QList<QColor>& rarities();      // frames and names, from common to mythical
  static const QList<QColor>& rarityLights();  // the light behind a card
  static const QList<QColor>& rarityDeeps();   // the ground of a player's name
  static const QList<QColor>& mentalities();   // 1 catenaccio to 7 all-out attack
  static const QList<QColor>& suits();         // how well a place suits a player: not, hardly, fairly, well

  /// Type in another size, for the few large figures that none of the styles fits.
  Q_INVOKABLE static QFont face(bool isBlack, int size);

 Q_SIGNALS:
  void clubChanged();
  void screenChanged();

 private:
  Look() = default;

  QColor club_ = 0xD8232F;
  QColor clubSecond_ = 0xFFFFFF;
  bool isWide_ = false;
};
