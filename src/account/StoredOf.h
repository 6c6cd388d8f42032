#pragma once

#include "account/DataManager.h"
#include "core/util/Json.h"
#include "platform/device/Preferences.h"

/// What the device remembers of one owner, also when the game is closed. Another owner has a value of his own, with
/// its start value. Their sibling OfUser forgets when the program ends.
///
///     StoredOfUser<QString> untoldName{"manager-name-untold"};
///     untoldName = "Ada";
///     if (untoldName.isThere()) tell(untoldName), untoldName.forget();
///
/// Records need a read() and a toJson().
template <class Value, qint64 (*owner)()>
class StoredOf {
 public:
  explicit StoredOf(const char* key) : key_(key) {}

  bool isThere() const { return preferences().has(key()); }
  operator Value() const { return value(); }
  StoredOf& operator=(const Value& value);
  void forget() { preferences().remove(key()); }

  /// The start value, too, where another version of the game has kept what can't be read.
  Value value() const;

 private:
  QString key() const { return key_ + QString::number(owner()); }

  const char* key_;
};

namespace Owners {
inline qint64 user() { return DataManager::Instance().USERID; }
inline qint64 club() { return DataManager::Instance().Club.id; }
}  // namespace Owners

template <class Value>
using StoredOfUser = StoredOf<Value, Owners::user>;
/// For what is over when the user founds another club.
template <class Value>
using StoredOfClub = StoredOf<Value, Owners::club>;

template <class Value, qint64 (*owner)()>
StoredOf<Value, owner>& StoredOf<Value, owner>::operator=(const Value& value) {
  if constexpr (std::same_as<Value, int>)
    preferences().setInt(key(), value);
  else if constexpr (std::same_as<Value, QString>)
    preferences().setText(key(), value);
  else
    preferences().setText(key(), QString::fromStdString(Json{{"value", toJson(value)}}.dump()));
  return *this;
}

template <class Value, qint64 (*owner)()>
Value StoredOf<Value, owner>::value() const {
  if constexpr (std::same_as<Value, int>) {
    return preferences().getInt(key());
  } else if constexpr (std::same_as<Value, QString>) {
    return preferences().getText(key());
  } else {
    Value value{};
    QString problem;
    const auto json = JsonUtilityFunctions::parseObject(preferences().getText(key()).toUtf8(), problem);
    if (json) Members{*json}.ifReadable("value", value);
    return value;
  }
}
