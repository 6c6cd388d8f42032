#pragma once

#include "core/util/Json.h"

/// What has happened stays until the user has seen it: rewards, results, promotions. News are modals whose value has a
/// name on the device, a read() and a toJson():
///
///     struct LeagueLevelUpModal {
///       static constexpr auto modal = "LeagueLevelUp_ModalContent";
///       static constexpr auto news = "promotion";
///       ...
///
/// They stay open when another page comes. Until the user has closed them, the device keeps them, and home opens them
/// again.
namespace News {

template <class Value>
concept Kind = requires {
  Value::news;
};

/// Returns its number.
int keep(const char* kind, const Json& value);
/// For its turn, such as advice about a reward that is still being shown.
template <Kind Value>
void keep(const Value& value) {
  keep(Value::news, toJson(value));
}
/// The user has seen a part of it.
void change(int number, const Json& value);
/// The user has closed it.
void forget(int number);

/// Some were open when the game was closed, or somebody else signed in. Others are kept for their turn.
bool areWaiting();
void openNext();
/// The first of a kind that waits; it doesn't any more.
std::optional<Json> take(const char* kind);

/// How one that was kept is opened again.
using Open = void (*)(const Json& value);
std::map<QString, Open>& kinds();

}  // namespace News
