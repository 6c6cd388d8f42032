#pragma once

#include <QImage>

#include "platform/Kept.h"
#include "platform/motion/FrameLoop.h"

/// Pictures of people by their ids, as far as they were needed lately. People change theirs: after a while they have to
/// be asked for anew.
class DataPictures {
 public:
  static constexpr qint64 lifeTime = 600;  // seconds

  /// None when there is none, or only an old one.
  std::optional<QImage> get(const QString& id) {
    const std::optional<Logo> logo = logos_.find(id);
    if (!logo || gameClock().unixTime() - logo->since > lifeTime) return {};
    return logo->picture;
  }
  void set(const QString& id, const QImage& picture) {
    logos_.insert(id, {picture, gameClock().unixTime()}, picture.sizeInBytes());
  }
  void clear() { logos_.clear(); }

 private:
  struct Logo {
    QImage picture;
    qint64 since;  // Unix time
  };

  Kept<QString, Logo> logos_;
};
