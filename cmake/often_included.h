// Compiled once for each room, since nearly every file needs them. Files still include what they use.

#include <QColor>
#include <QJsonObject>
#include <QPointer>
#include <QString>
#include <QStringList>
#include <algorithm>
#include <cmath>
#include <functional>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <vector>
#if __has_include(<QQuickItem>)
#include <QQmlEngine>
#include <QQuickItem>
#endif
