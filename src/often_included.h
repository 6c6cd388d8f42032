// Compiled once for each room, since nearly every file needs them. Files still include what they use.

#include <QColor>
#include <QJsonObject>
#include <QPointer>
#include <QString>
#include <QStringList>
#include <QThreadPool>
#include <QVariant>
#include <algorithm>
#include <cmath>
#include <functional>
#include <future>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <vector>
#if __has_include(<QQuickItem>)
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>
#endif

// The largest template of all is compiled in one place, and what is most used of its parts once for each room.
extern template class nlohmann::basic_json<nlohmann::ordered_map>;

inline int oftenUsedOfJson(nlohmann::ordered_json json) {
  json["list"] = nlohmann::ordered_json::array({{{"name", "text"}, {"number", 1}, {"place", 0.5}, {"is", true}}});
  const nlohmann::ordered_json& list = json.at("list");
  for (const auto& [key, value] : json.items()) json[key] = value.dump();
  return list.is_array() && json.contains("list") ? list[0].get<int>() + int(list.get<std::string>().size()) : 0;
}
