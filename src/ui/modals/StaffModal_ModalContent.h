#pragma once

#include <functional>

#include "core/config/PageStateForward.h"
#include "platform/Callback.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffPortrait.h"
#include "ui/navigation/PageOptions.h"
#include "ui/widgets/controls/MainButton.h"

/// A member of the club's staff who rises from below and says something; his speech frame slides in beside him.
class StaffSpeech : public SceneItem, public virtual AnyModalContent {
  Q_OBJECT
  Q_CLASSINFO("QML.Element", "anonymous")  // the macro for it takes no virtual base in Qt 6.8
  WIDGET(Label, mainLabel)
  WIDGET(SceneItem, frames)
  WIDGET(StaffPortrait, staffMember)
  Q_PROPERTY(bool hasSpeaker MEMBER hasSpeaker_ NOTIFY speakerChanged)

 public:
  /// Slides away first.
  void Close() override;
  bool IsMessage() const override { return true; }
  bool HasOwnEntrance() const override { return true; }

 Q_SIGNALS:
  void speakerChanged();

 protected:
  /// Shows the member of the staff who speaks; for type 0 the words stand alone.
  void ShowSpeaker(int personnelType);
  void AnimationIn();
  /// When he has slid away.
  virtual void DisableStaffModal() { AnyModalContent::Close(); }

 private:
  bool hasSpeaker_ = true;
};

/// Advice with an answer; the answer can lead to another page.
struct StaffModal {
  static constexpr auto modal = "StaffModal_ModalContent";
  int personnelType;
  QString mainText;
  QString buttonText;
  PageState pageStateLink = {};
  int slideNumber = 0;
  PageOptions pageOptions = {};
  ModalConfig::Action onAnswer = {};
  Callback<const SceneItem&> onLeaving = {};  // as the words begin to slide away: what they bring flies from them
  bool isNews = false;                        // stays when another page comes; advice goes with its page
  QPointer<MainButton> pointsAt = {};         // a button of the page, which can be pressed at once
};

/// Advice is about the page: while the menu hides that, it waits, and goes when the user does.
void openModal(const StaffModal& message, Callback<> onClosed = {});
bool isBehindMenu();

/// News that stay open when the page changes, with one answer.
StaffModal staffNews(int personnelType, const QString& mainText, const char* answer = "Misc/Buttons/Okay");

/// What has become of something, and is told only once: it stays until he has read it, also when he closes the game.
/// What its answer does besides leading to a page is lost then.
struct StaffNews : StaffModal {
  static constexpr auto news = "staff";
};
Json toJson(const StaffNews& told);
void read(const Json& json, StaffNews& told);

class StaffModal_ModalContent : public StaffSpeech, public ModalContent<StaffModal>, public ModalContent<StaffNews> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StaffModal_ModalContentBehaviour)
  WIDGET(MainButton, mainButton)
  WIDGET(MainButton, closeButton)
  WIDGET(MainButton, wayOn)  // in the place of the one on the page

 public:
  void Set(const StaffModal& message) override;
  void Set(const StaffNews& told) override { Set(static_cast<const StaffModal&>(told)); }
  bool Tells(const StaffModal& message) const override { return message.mainText == message_.mainText; }
  bool Tells(const StaffNews& told) const override { return Tells(static_cast<const StaffModal&>(told)); }
  void Close() override;
  bool IsMessage() const override { return message_.isNews; }

 protected:
  void DisableStaffModal() override;

 private:
  void PointAt(MainButton& button);

  StaffModal message_{};
  bool isAnswered_ = false;  // closing the message without an answer leads to no other page
};

/// What is said when the client cannot go on: maintenance, or an account whose club was closed. The one about
/// maintenance goes by itself when the server answers.
struct StaffRetryModal {
  static constexpr auto modal = "StaffModalNoButton_ModalContent";
  int personnelType;
  QString mainText;
  bool clubDeleted;
};

class StaffModalNoButton_ModalContent : public StaffSpeech, public ModalContent<StaffRetryModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StaffModalNoButton_ModalContentBehaviour)
  WIDGET(MainButton, retryButton)

 public:
  void Set(const StaffRetryModal& notice) override;
  bool IsAboutServer() const { return !oldClubDeleted_; }

  /// Set by the connecting page: called by "Try again".
  static Callback<>& RetryWasClicked();

 protected:
  void DisableStaffModal() override;

 private:
  void AskServer();

  bool oldClubDeleted_ = false;
};
