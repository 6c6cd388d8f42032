#pragma once

#include <any>
#include <typeindex>

#include "core/util/Json.h"

/// What a page is told when it opens: a value such as ClubPage{.club = id}, and where there are several slides, the one
/// to open at.
///
/// Push messages and other ways from outside have names and texts instead. A value that can come from there has a
/// read(), as the server's records do: see ClubPage.
class PageOptions {
 public:
  PageOptions() = default;
  template <class Value>
  requires std::is_aggregate_v<Value> PageOptions(Value told) { Add(std::move(told)); }

  /// One of the same type is replaced.
  template <class Value>
  requires std::is_aggregate_v<Value> PageOptions& Add(Value told) {
    told_[typeid(Value)] = std::move(told);
    return *this;
  }
  PageOptions& Add(const QString& name, const QString& text);

  /// As the page was told it, else with its defaults. What shall count only once the page changes here: it is told the
  /// same again when it is loaded anew, and on the way back.
  template <class Value>
  Value& Get() {
    std::any& told = told_[typeid(Value)];
    if (!told.has_value()) told = FromOutside<Value>();
    return std::any_cast<Value&>(told);
  }

  /// The slide to open at, by a name that the page knows.
  QString Slide() const { return slide_; }
  PageOptions& SetSlide(const QString& slide);
  int startSlide = 0;  // where none is named

  /// The slide that the user was on when the page was left.
  QString SlideWithHierarchyName() const { return lastSlide_; }
  PageOptions& SetCurrentSlide();

  /// What has come from outside, for the device to keep: a value ends with the program.
  friend Json toJson(const PageOptions& options);
  friend void read(const Json& json, PageOptions& options);

 private:
  template <class Value>
  Value FromOutside() const {
    Value told{};
    if constexpr (requires { read(outside_, told); }) read(outside_, told);
    return told;
  }

  std::map<std::type_index, std::any> told_;
  Json outside_ = Json::object();  // texts by their names
  QString slide_;
  QString lastSlide_;
};
