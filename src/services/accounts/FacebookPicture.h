#pragma once

#include "platform/items/Picture.h"

/// What a friend looks like on the social network. Nothing is shown until his picture is there.
class FacebookPicture : public Picture {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit FacebookPicture(QQuickItem* parent = nullptr);

  /// Without an address the network is asked for it.
  void SetFacebookPicture(const QString& fbId, const QString& url = {});
  void Clear();

 private:
  void FadeIn(const QImage& picture);

  QString facebookId_;
};
