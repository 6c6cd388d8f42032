#pragma once

#include "platform/items/Picture.h"

/// The picture of a manager. It fades in when it is there, and never shows somebody else's meanwhile.
class ProfilePicture : public Picture {
  Q_OBJECT
  QML_ELEMENT

 public:
  ProfilePicture();

  void Clear();
  void SetPicture(const QString& userId);
  void SetPicture(qint64 userId) { SetPicture(QString::number(userId)); }

 protected:
  /// A picture is only asked for while it can be seen.
  void onEnable() override { SetPicture(userId_); }

 private:
  void SetPictureSprite(const QImage& picture);

  QString userId_;
};
