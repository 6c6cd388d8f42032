#pragma once

#include <QHash>
#include <QString>

#include <vector>

#include "presentation3d/model/Appearance.h"

/// A thing near a hand. It follows the hand's place, not its turn.
struct Held {
  QString thing;
  QString joint;
  QVector3D offset;  // metres: to his left, up, forwards
  QVector3D turn;    // degrees: pitch, yaw, roll
  float size = 1;
};

/// Somebody who doesn't play: how they look, stand and what they carry.
struct Person {
  Appearance appearance;
  Outfit outfit;
  QString pose = "FP_Pose_00";
  float turn = 0;  // degrees, to his left
  std::vector<Held> holds;
};

/// Staff and managers, from a text file that says how to write them.
class People {
 public:
  /// Throws std::runtime_error that names the line which it doesn't understand.
  explicit People(const QString& file);

  /// In the order of the file.
  const QStringList& names() const { return names_; }
  Person at(const QString& name) const { return people_.value(name); }

 private:
  void read(const QStringList& words);
  void describe(Person& person, const QStringList& words) const;
  void wear(Outfit& outfit, const QString& what, const std::vector<QColor>& colours) const;

  struct SetPart {
    QString part;
    std::vector<int> colours;  // which of the set's
  };
  QHash<QString, std::vector<SetPart>> sets_;
  QHash<QString, Person> people_;
  QStringList names_;
  QString set_;  // the one that is being read
};
