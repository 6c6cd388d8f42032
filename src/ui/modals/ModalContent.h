#pragma once

#include "platform/scene/Templates.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/modals/News.h"

// A member that an opener leaves out does not compile, unless the value gives it a default.
#ifdef __clang__
#pragma clang diagnostic error "-Wmissing-designated-field-initializers"
#endif

/// The content of a modal takes one value with all that it needs. The value names the template of the modal, and is all
/// that others have to know of it:
///
///     struct ReportModal {
///       static constexpr auto modal = "Report_ModalContent";
///       qint64 reportedClubId;
///     };
///
///     class Report_ModalContent : public SceneItem, public ModalContent<ReportModal> {
///       ...
///       void Set(const ReportModal& report) override;
///
/// It is opened with
///
///     openModal(ReportModal{.reportedClubId = club.id});
///
/// and whoever needs to know when it has gone, however that came about, adds what to do then:
///
///     openModal(ReportModal{.reportedClubId = club.id}, {*this, [this] { LoadData(); }});
///
/// It closes by its cross without a line of code, and by `Close()`. A modal that nobody has built yet is "coming soon".
template <class Value>
class ModalContent : public virtual AnyModalContent {
 public:
  ModalContent() { static_cast<void>(canOpenAgain); }
  virtual void Set(const Value& opened) = 0;
  /// False when it turns out that there is nothing to show: it never opens.
  virtual bool HasSomethingToShow() const { return true; }
  /// Whether it has told that already: see openOnce.
  virtual bool Tells(const Value&) const { return false; }

 private:
  static const bool canOpenAgain;  // news that were kept
};

template <class Value>
void openModal(const Value& value, Callback<> onClosed = {}) {
  if (!hasTemplate(value.modal)) return ModalConfig::PopComingSoon();
  const auto fill = [&value](SceneItem& made) {
    auto* content = dynamic_cast<ModalContent<Value>*>(&made);
    if (!content) qCritical("%s is opened with another value", value.modal);
    if (content) content->Set(value);
    return content && content->HasSomethingToShow();
  };
  ModalLayer* layer = Modal::Instance().Open(QString("Modals/") + value.modal, fill, std::move(onClosed));
  if constexpr (News::Kind<Value>) {
    if (layer) layer->news = News::keep(Value::news, toJson(value));
  }
}

template <class Value>
const bool ModalContent<Value>::canOpenAgain = [] {
  if constexpr (News::Kind<Value>) {
    News::kinds()[Value::news] = [](const Json& json) { openModal(recordFrom<Value>(json)); };
  }
  return News::Kind<Value>;
}();

/// For messages: several calls fail for one reason, and the server may repeat itself. What is open says it once.
template <class Value>
void openOnce(const Value& value, Callback<> onClosed = {}) {
  for (SceneItem* open : Modal::Instance().Contents()) {
    const auto* content = dynamic_cast<const ModalContent<Value>*>(open);
    if (content && content->Tells(value)) return;
  }
  openModal(value, std::move(onClosed));
}
