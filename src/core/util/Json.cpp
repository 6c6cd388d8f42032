#include "core/util/Json.h"

namespace {

/// Copying or reading a value goes one call deeper at each level: without a limit a reply could end the program.
constexpr int deepestLevel = 100;

/// The most brackets that are open at once; those inside of texts don't count.
int levels(const QByteArray& json) {
  int open = 0, most = 0;
  bool isInText = false;
  for (qsizetype i = 0; i < json.size(); ++i) {
    const char c = json[i];
    if (c == '"')
      isInText = !isInText;
    else if (isInText)
      i += c == '\\';  // what follows is no end of the text
    else if (c == '{' || c == '[')
      most = std::max(most, ++open);
    else if (c == '}' || c == ']')
      --open;
  }
  return most;
}

}  // namespace

std::optional<Json> JsonUtilityFunctions::parseObject(const QByteArray& text, QString& problem) {
  if (levels(text) > deepestLevel) {
    problem = "nested too deeply";
    return std::nullopt;
  }
  try {
    Json json = Json::parse(text.begin(), text.end());
    if (json.is_object()) return json;
    problem = "no JSON object";
  } catch (const Json::parse_error& error) {
    // The library's own words quote the reply, and there may be a login token in it.
    problem = QStringLiteral("unreadable from byte %1 on").arg(error.byte);
  } catch (const Json::exception&) {
    problem = "a number without measure";
  }
  return std::nullopt;
}
