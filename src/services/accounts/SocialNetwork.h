#pragma once

#include <QStringList>
#include <functional>

/// The user's account of a social network. What it reports comes on the frame loop.
class SocialNetwork {
 public:
  enum class Result { Success, Cancelled, Failed };

  virtual ~SocialNetwork() = default;

  /// False where the device has no such network. While a screen of the network covers the game, the game is told.
  virtual bool start(const QString& appId, std::function<void()> onReady, std::function<void(bool)> onCovered) = 0;
  virtual bool isReady() const = 0;

  virtual void logIn(std::function<void(Result)> onResult) = 0;
  virtual void logOut() = 0;
  /// Empty while nobody is logged in.
  virtual QString accessToken() const = 0;

  /// Asks friends for something; the answer is the request's id.
  virtual void ask(const QStringList& friends, const QString& message, std::function<void(const QString&)> onAsked) = 0;
};

SocialNetwork& socialNetwork();
