#pragma once

#include "platform/Owner.h"
#include "services/accounts/PracticeAnswer.h"
#include "services/accounts/SocialNetwork.h"

/// A network with one member, who is whoever the setting PRACTICE_MEMBER says: the same on two devices, he links them.
class PracticeNetwork : public SocialNetwork {
 public:
  static PracticeNetwork& Instance();

  bool start(const QString& appId, std::function<void()> onReady, std::function<void(bool)> onCovered) override;
  bool isReady() const override { return isReady_; }
  void logIn(std::function<void(Result)> onResult) override;
  void logOut() override { accessToken_.clear(); }
  QString accessToken() const override { return accessToken_; }
  void ask(const QStringList& friends, const QString& message, std::function<void(const QString&)> onAsked) override;

  PracticeAnswer answer = practiceAnswer("PRACTICE_NETWORK");

 private:
  void later(std::function<void()> call);

  Owner owner_;
  std::function<void(bool)> onCovered_;
  bool isReady_ = false;
  QString accessToken_;
};
