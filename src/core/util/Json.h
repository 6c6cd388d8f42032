#pragma once

#include <QByteArray>
#include <QString>
#include <array>
#include <concepts>
#include <limits>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <stdexcept>
#include <type_traits>
#include <vector>

using Json = nlohmann::ordered_json;

/// How records are read from the server's JSON. Each record names its members once:
///
///     void read(const Json& json, Franchise& franchise) {
///       const Members member(json);
///       member("id", franchise.id);
///       member("kit", franchise.kit);
///     }
///
/// A member that is missing or null leaves its field as it was. So does what the server writes for things that it does
/// not have: [] for anything but a list, "" for anything but a text. Numbers and texts are taken for each other where
/// that makes sense; a value that makes none raises an error.
namespace JsonUtilityFunctions {

/// Whether a value is there at all: null counts as missing. Further keys lead on into it, as "data", "club" do.
template <class... Keys>
bool CheckIfJTokenExists(const Json& object, const char* key, Keys... further) {
  if (!object.is_object()) return false;
  const auto member = object.find(key);
  if (member == object.end() || member->is_null()) return false;
  if constexpr (sizeof...(further) == 0)
    return true;
  else
    return CheckIfJTokenExists(*member, further...);
}

/// What a server sent. None for anything but a JSON object; `problem` then says why.
std::optional<Json> parseObject(const QByteArray& text, QString& problem);

/// The types for which [] and "" are values like others.
template <class Field>
inline constexpr bool isList = std::same_as<Field, Json>;
template <class Value>
inline constexpr bool isList<std::vector<Value>> = true;
template <class Value, std::size_t size>
inline constexpr bool isList<std::array<Value, size>> = true;
template <class Key, class Value>
inline constexpr bool isList<std::map<Key, Value>> = true;
template <class Value>
inline constexpr bool isList<std::optional<Value>> = isList<Value>;
template <class Field>
inline constexpr bool isText = std::same_as<Field, Json> || std::same_as<Field, QString>;
template <class Value>
inline constexpr bool isText<std::optional<Value>> = isText<Value>;

/// Whether the server says that there is none: it writes null, [] or "".
template <class Field>
bool isNothing(const Json& value) {
  if (value.is_array()) return value.empty() && !isList<Field>;
  if (value.is_string()) return value.get_ref<const std::string&>().empty() && !isText<Field>;
  return value.is_null();
}

template <class Value>
inline constexpr bool isRecord = std::is_class_v<Value> && !isList<Value> && !isText<Value>;

/// Tells the log.
void leaveOut(const std::exception& problem);

[[noreturn]] inline void fail(const Json& value, const char* wanted) {
  throw std::runtime_error(std::string(value.type_name()) + " where " + wanted + " was expected");
}

}  // namespace JsonUtilityFunctions

// What a JSON value means to a field of each type.

template <std::integral Number>
requires(!std::same_as<Number, bool>) void read(const Json& json, Number& number) {
  qint64 value = 0;
  if (json.is_number_float()) {
    const double exact = json.get<double>();
    if (std::abs(exact) > 9e18) JsonUtilityFunctions::fail(json, "a smaller number");
    value = qRound64(exact);
  } else if (json.is_number_unsigned() && json.get<quint64>() > quint64(std::numeric_limits<qint64>::max())) {
    JsonUtilityFunctions::fail(json, "a smaller number");
  } else if (json.is_number() || json.is_boolean()) {
    value = json.is_boolean() ? json.get<bool>() : json.get<qint64>();
  } else {
    bool isNumber = false;
    if (json.is_string()) value = QString::fromStdString(json.get<std::string>()).toLongLong(&isNumber);
    if (!isNumber) JsonUtilityFunctions::fail(json, "a whole number");
  }
  if (value < qint64(std::numeric_limits<Number>::min()) || value > qint64(std::numeric_limits<Number>::max())) {
    JsonUtilityFunctions::fail(json, "a smaller number");
  }
  number = Number(value);
}

template <std::floating_point Number>
void read(const Json& json, Number& number) {
  if (json.is_number()) {
    number = json.get<Number>();
    return;
  }
  bool isNumber = false;
  if (json.is_string()) number = Number(QString::fromStdString(json.get<std::string>()).toDouble(&isNumber));
  if (!isNumber) JsonUtilityFunctions::fail(json, "a number");
}

inline void read(const Json& json, bool& flag) {
  if (json.is_boolean()) {
    flag = json.get<bool>();
  } else if (json.is_number()) {
    flag = json.get<double>() != 0;
  } else {
    const QString text = json.is_string() ? QString::fromStdString(json.get<std::string>()).toLower() : QString();
    if (text != "true" && text != "false" && text != "1" && text != "0") JsonUtilityFunctions::fail(json, "yes or no");
    flag = text == "true" || text == "1";
  }
}

inline void read(const Json& json, QString& text) {
  if (json.is_structured()) JsonUtilityFunctions::fail(json, "a text");
  text = QString::fromStdString(json.is_string() ? json.get_ref<const std::string&>() : json.dump());
}

template <class Enumeration>
requires std::is_enum_v<Enumeration>
void read(const Json& json, Enumeration& value) {
  int number = 0;
  read(json, number);
  value = Enumeration(number);
}

inline void read(const Json& json, Json& value) { value = json; }

// These call each other, so all are declared before the first is defined.
template <class Value>
void read(const Json& json, std::vector<Value>& values);
template <class Value>
void read(const Json& json, std::vector<std::pair<QString, Value>>& pairs);
template <class Value, std::size_t size>
void read(const Json& json, std::array<Value, size>& values);

template <class Value>
void read(const Json& json, std::optional<Value>& value) {
  Value made{};
  read(json, made);
  value = std::move(made);
}

template <class Value>
void read(const Json& json, std::shared_ptr<Value>& value) {
  auto made = std::make_shared<Value>();
  read(json, *made);
  value = std::move(made);
}

/// The elements that say something. Records that cannot be read are left out, as long as there are others.
template <class Value>
std::vector<Value> listFrom(const Json& json, bool (*saysSomething)(const Json& element)) {
  if (!json.is_array()) JsonUtilityFunctions::fail(json, "a list");
  std::vector<Value> made;
  std::exception_ptr problem;
  for (const Json& element : json) {
    if (!saysSomething(element)) continue;
    try {
      read(element, made.emplace_back());
    } catch (const std::exception& error) {
      if (!JsonUtilityFunctions::isRecord<Value>) throw;
      made.pop_back();
      JsonUtilityFunctions::leaveOut(error);
      problem = std::current_exception();
    }
  }
  if (made.empty() && problem) std::rethrow_exception(problem);
  return made;
}

template <class Value>
void read(const Json& json, std::vector<Value>& values) {
  values = listFrom<Value>(json, [](const Json& element) { return !JsonUtilityFunctions::isNothing<Value>(element); });
}

/// The members of an object in its order, whatever they are called. The server writes one without members as [].
template <class Value>
void read(const Json& json, std::vector<std::pair<QString, Value>>& pairs) {
  if (!json.is_object() && !json.empty()) JsonUtilityFunctions::fail(json, "an object");
  std::vector<std::pair<QString, Value>> made;
  for (const auto& [key, element] : json.items()) {
    made.emplace_back(QString::fromStdString(key), Value{});
    if (!JsonUtilityFunctions::isNothing<Value>(element)) read(element, made.back().second);
  }
  pairs = std::move(made);
}

template <class Record>
Record recordFrom(const Json& json) {
  Record record;
  read(json, record);
  return record;
}

/// A list of records; elements without content are left out.
template <class Record>
std::vector<Record> recordsFrom(const Json& json) {
  return listFrom<Record>(json, [](const Json& element) { return element.is_structured() && !element.empty(); });
}

/// Elements that are missing or nothing leave theirs as it was.
template <class Value, std::size_t size>
void read(const Json& json, std::array<Value, size>& values) {
  if (!json.is_array()) JsonUtilityFunctions::fail(json, "a list");
  for (std::size_t i = 0; i < size && i < json.size(); ++i) {
    if (!JsonUtilityFunctions::isNothing<Value>(json[i])) read(json[i], values[i]);
  }
}

/// An object whose names are data, too.
template <class Value>
void read(const Json& json, std::map<QString, Value>& values) {
  if (!json.is_structured()) JsonUtilityFunctions::fail(json, "an object");
  std::map<QString, Value> made;
  for (const auto& [name, element] : json.items()) {
    Value& value = made[QString::fromStdString(name)];
    if (!JsonUtilityFunctions::isNothing<Value>(element)) read(element, value);
  }
  values = std::move(made);
}

/// The members of one JSON object, each with the field that it fills. The server writes one without members as [].
class Members {
 public:
  explicit Members(const Json& json) : json_(json) {
    const bool isEmptyList = json.is_array() && json.empty();
    if (!json.is_object() && !isEmptyList) JsonUtilityFunctions::fail(json, "an object");
  }

  /// Whether the member was there.
  template <class Field>
  bool operator()(const char* key, Field& field) const {
    const auto member = json_.find(key);
    if (member == json_.end() || JsonUtilityFunctions::isNothing<Field>(*member)) return false;
    read(*member, field);
    return true;
  }

  /// An empty object or list counts as missing, too: the server sends [] for what it does not have.
  template <class Field>
  bool filled(const char* key, Field& field) const {
    return JsonUtilityFunctions::CheckIfJTokenExists(json_, key) && !json_.at(key).empty() && (*this)(key, field);
  }

  /// For what comes on the side: a value that makes no sense counts as missing, too.
  template <class Field>
  bool ifReadable(const char* key, Field& field) const {
    try {
      return filled(key, field);
    } catch (const std::exception&) {
      return false;
    }
  }

  /// The member of an object within this one.
  template <class Field>
  bool operator()(const char* object, const char* key, Field& field) const {
    return JsonUtilityFunctions::CheckIfJTokenExists(json_, object) && !json_.at(object).empty() &&
           Members(json_.at(object))(key, field);
  }

 private:
  const Json& json_;
};

// How values are written down that the device keeps. Records have a toJson() of their own.

inline Json toJson(const Json& value) { return value; }
inline Json toJson(const QString& text) { return text.toStdString(); }
template <class Number>
requires std::is_arithmetic_v<Number> Json toJson(Number value) { return value; }
template <class Value>
Json toJson(const std::vector<Value>& values) {
  Json list = Json::array();
  for (const Value& value : values) list.push_back(toJson(value));
  return list;
}

/// What a reply of the game server is about; an empty object when it has nothing but an error.
inline Json dataOf(const Json& reply) {
  return JsonUtilityFunctions::CheckIfJTokenExists(reply, "data") ? reply.at("data") : Json::object();
}
