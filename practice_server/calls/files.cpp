// Pictures: of managers, some of whom have one, and of the products in the shop.

#include <QBuffer>
#include <QFileInfo>
#include <QImageReader>
#include <QPainter>

#include "account/managerFace.h"
#include "platform/items/OutsidePicture.h"
#include "practice_server/network/Router.h"

namespace {

// Answers requests for pictures with PNG bytes made in memory. answerWithFile sorts the paths: a
// manager's picture is either the one he uploaded, kept as base64 text in world.images(), or a
// portrait drawn from his id, and a product is rendered from a drawing in the resources.
// setProfileImage fills the store from which profileImage reads first.
QByteArray toPng(const QImage& image) {
  QByteArray png;
  QBuffer buffer(&png);
  image.save(&buffer, "PNG");
  return png;
}

/// The manager as he stands beside the pitch, before a colour of his own.
QByteArray portrait(qint64 userId, qint64 asking) {
  QImage image(256, 256, QImage::Format_RGB32);
  QLinearGradient wall(0, 0, 0, image.height());
  // Neighbouring ids get colours far apart: 1 gives 67, 2 gives 134, 101 gives 287. The unsigned
  // type keeps the hue from being negative.
  const int hue = int(quint64(userId) % 360 * 67 % 360);
  wall.setColorAt(0, QColor::fromHsv(hue, 130, 190));
  wall.setColorAt(1, QColor::fromHsv(hue, 190, 80));
  QPainter painter(&image);
  painter.fillRect(image.rect(), wall);
  painter.drawImage(image.rect(),
                    QImage(QStringLiteral(":/pictures/managers/%1.png").arg(managerFaceOf(userId, asking))));
  painter.end();
  return toPng(image);
}

QByteArray product(const QString& name) {
  constexpr int size = 384;
  const QString drawn = ":/pictures/shop/" + name + ".svg";
  // A name without a drawing falls back to that of the credits.
  QImageReader drawing(QFile::exists(drawn) ? drawn : ":/pictures/shop/credits1.svg");
  // Set before reading, so that the drawing is rendered at this size and not enlarged afterwards.
  // One of 100 by 50 becomes 384 by 192.
  drawing.setScaledSize(drawing.size().scaled(size, size, Qt::KeepAspectRatio));
  return toPng(drawing.read());
}

Answer profileImage(World& world, const Request& request) {
  const QString user = request["user_id"];
  if (const auto uploaded = world.images().find(user.toStdString()); uploaded != world.images().end()) {
    return {200, "image/png", QByteArray::fromBase64(QByteArray::fromStdString(uploaded->second))};
  }
  const qint64 id = user.toLongLong();
  const User* asking = world.user(request["token"]);
  const bool isUser = id >= firstUserId;  // who has uploaded nothing has none
  // An empty body with status 200 stands for no picture. An id that isn't a number is read as 0
  // and ends here too.
  return {200, "image/png", isUser || id % 5 == 0 ? QByteArray() : portrait(id, asking ? asking->profile.id : 0)};
}

Json setProfileImage(World& world, User& user, const Request& request) {
  constexpr qsizetype largest = 1 << 20;  // bytes
  // The size is checked first, so that a file over the limit is never decoded.
  if (request.file.size() > largest || readOutsidePicture(request.file).isNull()) throw Error{"invalid_request"};
  const std::string id = std::to_string(user.profile.id);
  world.images()[id] = request.file.toBase64().toStdString();
  return {{"success", true}};
}

}  // namespace

std::optional<Answer> answerWithFile(World& world, const Request& request) {
  if (request.path == "/api/v1/files/get-profile-image") return profileImage(world, request);
  // Empty means that the path is none of the files here. Under this prefix, what isn't a shop
  // picture gets a 404 instead.
  if (!request.path.startsWith("/zyk/")) return {};
  if (request.path.contains("/shop/")) {
    return Answer{200, "image/png", product(QFileInfo(request.path).completeBaseName())};
  }
  return Answer{404, "text/plain", {}};
}

Endpoints fileEndpoints() { return {{"user/set-profile-image", setProfileImage}}; }
