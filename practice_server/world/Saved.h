#pragma once

#include <optional>

#include "practice_server/Json.h"

/// A record that lists its members once, and so can be written to the world's file and read from it:
///
///     static void members(auto&& each, auto& self) { each("id", self.id); }
///
/// What the file doesn't know yet keeps its start value.
template <typename T>
concept Saved = requires(T& record) {
  T::members([](const char*, auto&) {}, record);
};

template <Saved T>
void to_json(Json& json, const T& record) {
  json = Json::object();
  T::members(
      [&](const char* name, const auto& member) {
        if (Json value = member; !value.is_null()) json[name] = std::move(value);
      },
      record);
}

template <Saved T>
void from_json(const Json& json, T& record) {
  T::members(
      [&](const char* name, auto& member) {
        if (const auto found = json.find(name); found != json.end()) found->get_to(member);
      },
      record);
}

/// What there may not be is null.
template <typename T>
struct nlohmann::adl_serializer<std::optional<T>> {
  static void to_json(Json& json, const std::optional<T>& value) {
    if (value)
      json = *value;
    else
      json = nullptr;
  }
  static void from_json(const Json& json, std::optional<T>& value) {
    value.reset();
    if (!json.is_null()) json.get_to(value.emplace());
  }
};
