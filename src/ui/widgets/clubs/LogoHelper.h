#pragma once

#include <QImage>

#include "platform/Callback.h"
#include "platform/Event.h"
#include "ui/widgets/clubs/DataPictures.h"

/// The managers' pictures on the game server. Managers without one get a drawn face.
class LogoHelper : public Owner {
 public:
  using OnPicture = Callback<const QImage&, const QString& /* user id */>;

  static LogoHelper& Instance();

  /// The user chooses a picture of his device as his own.
  void UploadNewClubLogo();
  void Upload(const QImage& picture);
  /// The user has a new picture.
  Event<> OnSpriteGet;

  /// Always brings a picture. It is kept for the next screen that shows the same user.
  void GetLogoFromServer(const QString& userId, OnPicture onPicture);

  DataPictures pictures;  // by user id

 private:
  void OnLogoUploaded(const QImage& picture);
};
