#pragma once

#include <QStringList>
#include <functional>

#include "platform/Owner.h"
#include "services/accounts/PracticeAnswer.h"

/// The user's account of a social network. What it reports comes on the frame loop. This network has one member, whom
/// the setting PRACTICE_MEMBER names: two devices with the same one are linked.
class SocialNetwork {
 public:
  enum class Result { Success, Cancelled, Failed };

  static SocialNetwork& Instance();

  /// False where the device has no such network. While a screen of the network covers the game, the game is told.
  bool start(const QString& appId, std::function<void()> onReady, std::function<void(bool)> onCovered);
  bool isReady() const { return isReady_; }

  void logIn(std::function<void(Result)> onResult);
  void logOut();
  /// Empty while nobody is logged in. The device keeps the login.
  QString accessToken() const;
  /// The game is played by a member: the network counts it.
  void reportActivation();

  /// Asks friends for something; the answer is the request's id, empty when nothing was sent.
  void ask(const QStringList& friends, const QString& message, std::function<void(const QString&)> onAsked);

  PracticeAnswer answer = practiceAnswer("PRACTICE_NETWORK");

 private:
  void later(std::function<void()> call);

  Owner owner_;
  std::function<void(bool)> onCovered_;
  bool isReady_ = false;
};
