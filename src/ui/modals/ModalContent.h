#pragma once

#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"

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
/// A modal that nobody has built yet is "coming soon".
template <class Value>
class ModalContent {
 public:
  virtual ~ModalContent() = default;
  virtual void Set(const Value& opened) = 0;
  /// False for a content that shows its host by itself, as soon as there is something to see.
  virtual bool showsAtOnce() const { return true; }
};

template <class Host = Modal, class Value>
void openModal(Value value) {
  if (!hasTemplate(value.modal)) return ModalConfig::PopComingSoon();
  Host& host = Host::Instance();
  host.WhenFree([&host, value = std::move(value)] {
    SceneItem* made = host.SetContent(QString("Modals/") + value.modal);
    auto* content = dynamic_cast<ModalContent<Value>*>(made);
    if (!content) return qCritical("%s is opened with another value", value.modal);
    host.Reopen = [value] { openModal<Host>(value); };
    content->Set(value);
    if (content->showsAtOnce()) host.Show();
  });
}
