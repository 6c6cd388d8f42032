#include "core/util/Json.h"

#include <span>

namespace {

/// Copying or reading a value goes one call deeper at each level: without a limit a reply could end the program.
constexpr std::size_t deepestLevel = 100;
struct TooDeep {};

/// Puts a reply together from what the parser meets. An object is made when all of its members are there: those that
/// the library makes copy everything in them each time they grow.
class Builder {
 public:
  Json take() { return std::move(values_.front().second); }

  bool null() { return add(nullptr); }
  bool boolean(bool value) { return add(value); }
  bool number_integer(Json::number_integer_t value) { return add(value); }
  bool number_unsigned(Json::number_unsigned_t value) { return add(value); }
  bool number_float(double value, const std::string&) { return add(value); }
  bool string(std::string& value) { return add(std::move(value)); }
  bool binary(Json::binary_t&) { return false; }  // no text has any

  bool start_object(std::size_t) { return open(); }
  bool start_array(std::size_t) { return open(); }
  bool key(std::string& name) {
    name_ = std::move(name);
    return true;
  }
  bool end_object() {
    Json::object_t members;
    members.reserve(inside().size());
    for (auto& [name, value] : inside()) members[std::move(name)] = std::move(value);
    return close(std::move(members));
  }
  bool end_array() {
    Json::array_t elements;
    elements.reserve(inside().size());
    for (auto& [name, value] : inside()) elements.push_back(std::move(value));
    return close(std::move(elements));
  }

  template <class Error>
  bool parse_error(std::size_t, const std::string&, const Error& error) {
    throw error;
  }

 private:
  bool add(Json value) {
    values_.emplace_back(std::move(name_), std::move(value));
    return true;
  }
  bool open() {
    if (starts_.size() == deepestLevel) throw TooDeep();
    add(nullptr);  // its place, until it ends
    starts_.push_back(values_.size());
    return true;
  }
  bool close(Json whole) {
    values_.resize(starts_.back());
    starts_.pop_back();
    values_.back().second = std::move(whole);
    return true;
  }
  /// What has been met since the innermost bracket.
  std::span<std::pair<std::string, Json>> inside() { return std::span(values_).subspan(starts_.back()); }

  std::string name_;                                  // of the next member
  std::vector<std::pair<std::string, Json>> values_;  // those of open brackets, one after the other
  std::vector<std::size_t> starts_;                   // where each open bracket's values begin
};

}  // namespace

void JsonUtilityFunctions::leaveOut(const std::exception& problem) {
  qWarning("a record of a list is left out: %s", problem.what());
}

std::optional<Json> JsonUtilityFunctions::parseObject(const QByteArray& text, QString& problem) {
  try {
    Builder builder;
    Json::sax_parse(text.begin(), text.end(), &builder);
    Json json = builder.take();
    if (json.is_object()) return json;
    problem = "no JSON object";
  } catch (const TooDeep&) {
    problem = "nested too deeply";
  } catch (const Json::parse_error& error) {
    // The library's own words quote the reply, and there may be a login token in it.
    problem = QStringLiteral("unreadable from byte %1 on").arg(error.byte);
  } catch (const Json::exception&) {
    problem = "a number without measure";
  }
  return std::nullopt;
}
