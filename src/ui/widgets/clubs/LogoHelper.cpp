/*
 * Brings managers' pictures from the device to the game server and from there to the screens, with
 * one shared store in between. An upload goes from the picker through decoding and PNG encoding,
 * both handed to offLoop, to the server; only a reply without "error" puts the picture into the
 * store and raises OnSpriteGet. A download ends in the same store, with a drawn face where the
 * server has no picture.
 */
#include "ui/widgets/clubs/LogoHelper.h"

#include <QBuffer>
#include <QFile>

#include "account/DataManager.h"
#include "account/managerFace.h"
#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "core/util/OGUtil.h"
#include "platform/Translations.h"
#include "platform/device/ImagePicker.h"
#include "platform/items/OutsidePicture.h"
#include "platform/items/Pictures.h"
#include "platform/offLoop.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr int keptSide = 256;                 // pixels: a ranking shows many managers
constexpr qint64 largestFile = 100'000'000;   // bytes
constexpr qint64 largestPhoto = 200'000'000;  // pixels: as the best phones take them

QByteArray toPng(const QImage& picture) {
  QByteArray png;
  QBuffer buffer(&png);
  buffer.open(QIODevice::WriteOnly);
  // RGB888 has no alpha channel, so transparency does not survive the upload.
  picture.convertToFormat(QImage::Format_RGB888).save(&buffer, "PNG");
  return png;
}

QImage keep(const QString& userId, const QImage& picture) {
  // The reduced picture is both stored and returned, so the first showing and later ones from the
  // store look the same.
  const QImage kept = atMost(keptSide, picture);
  LogoHelper::Instance().pictures.set(userId, kept);
  return kept;
}

/// For a manager without a picture. Where there is no manager, nobody's.
QImage drawnFace(const QString& userId) {
  // Text that is not a number becomes 0, so an empty or malformed id ends at the configured
  // default image, just as 0 and negative ids do.
  const qint64 user = userId.toLongLong();
  const QString picture = QStringLiteral("managers/%1").arg(managerFaceOf(user, DataManager::Instance().User.id));
  return Pictures::draw(user > 0 ? picture : ConfigManager::Instance().deaultManagerImage, {});
}

}  // namespace

LogoHelper& LogoHelper::Instance() {
  static LogoHelper instance;
  return instance;
}

void LogoHelper::UploadNewClubLogo() {
  pickImage(Config::GAME_NAME, [this](const QString& file) {
    OGUtil::Log("picture chosen", file);
    const auto read = [file] {
      QFile photo(file);
      const bool isOpen = photo.open(QIODevice::ReadOnly);
      // At most largestFile bytes are read, so a longer file arrives cut off. A file that can't be
      // opened gives a null image, which Upload answers with a message.
      return isOpen ? readOutsidePicture(photo.read(largestFile), largestPhoto) : QImage();
    };
    offLoop(read, [this](const QImage& picture) { Upload(picture); });
  });
}

void LogoHelper::Upload(const QImage& picture) {
  if (picture.isNull()) {
    OGUtil::LogError("the chosen file is no picture");
    return ModalConfig::PopErrorMessage(text("Game/Error/Image not found"));
  }
  PageManager::Instance().loadingSpinner->ShowUntilHidden();
  // The picture is captured by value because it is needed again when the reply comes, long after
  // Upload has returned.
  const auto onReply = [this, picture](const APICallManager::Json& reply) {
    PageManager::HideLoadingOverlay();
    reply.contains("error") ? ModalConfig::PopFailure() : OnLogoUploaded(picture);
  };
  offLoop([picture] { return toPng(picture); },
          [this, onReply](const QByteArray& png) {
            const Http::File file{"image", "newLogo", "image/png", png};
            APICallManager::Instance().Ask({.path = "user/set-profile-image", .tellsUser = true, .file = file},
                                           {*this, onReply});
          });
}

void LogoHelper::OnLogoUploaded(const QImage& picture) {
  // The store is filled before the event is raised, so a listener that looks the user up at once
  // finds the new picture.
  keep(QString::number(DataManager::Instance().USERID), picture);
  OnSpriteGet.raise();
}

void LogoHelper::GetLogoFromServer(const QString& userId, OnPicture onPicture) {
  APICallManager::Instance().GetTexture({"files/get-profile-image", {{"user_id", userId}}},
                                        {*this, [userId, onPicture](const QImage& picture) {
                                           // A drawn face is kept like a real picture, so a
                                           // manager without one is not asked for again while that
                                           // entry lasts, which is 600 seconds at most.
                                           onPicture(keep(userId, picture.isNull() ? drawnFace(userId) : picture),
                                                     userId);
                                         }});
}
