/*
 * Fetches files from the content server or from copies on disk, and hands them to callbacks that
 * are added after the request was returned. GetBytes chooses the source; either way the file is
 * decoded off the frame loop and ends in CallOnSuccess, while a transfer that fails ends in
 * CallOnFail. A copy that is absent, too old or damaged leads to Download, which keeps a new copy
 * only when CallOnSuccess returns true. The pending lambdas share the request, so it lives until
 * its answer even if the caller lets go of it.
 */
#include "core/net/CDNManager.h"

#include <QDir>

#include "core/config/Config.h"
#include "platform/device/DataFolder.h"
#include "platform/device/Http.h"
#include "platform/device/replaceFile.h"
#include "platform/items/OutsidePicture.h"
#include "platform/offLoop.h"

namespace {

constexpr int delivered = 200;
constexpr auto awaited = "awaitedRequest";  // property of a picture: the request that it waits for

QString downloadFolder() { return QDir::cleanPath(dataFolder()) + "/cache/"; }

/// Null for what is no picture. One of 8 by 8 pixels stands for a picture that was lost.
QImage GetTexture(const QByteArray& file) {
  const QImage picture = readOutsidePicture(file);
  return picture.size() == QSize(8, 8) ? QImage() : picture;
}

// The type_identity_t keeps the arguments out of deduction, so that Args comes from the vector
// alone. Otherwise a picture would be deduced as QImage and clash with the const QImage& of its
// callbacks.
template <class... Args>
void callAll(const std::vector<Callback<Args...>>& callbacks, std::type_identity_t<Args>... args) {
  for (const auto& callback : callbacks) callback(args...);
}

}  // namespace

CDNManager& CDNManager::Instance() {
  static CDNManager instance;
  return instance;
}

CDNManager::RequestPointer CDNManager::GetBytes(const QString& filePath, bool useCache) {
  auto request = std::make_shared<RequestInstance>();
  const QString path = useCache ? GetCachePath(filePath) : QString();
  // An empty path doesn't exist either, so a call without the cache, or with a name that leads out
  // of its folder, is downloaded.
  if (!QFile::exists(path) || IsCacheFileExpired(path)) return Download(filePath, useCache, request), request;

  struct Copy {
    QByteArray file;
    QImage picture;
  };
  const auto read = [path]() -> Copy {
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly)) return {};
    const QByteArray content = file.readAll();
    return {content, GetTexture(content)};
  };
  offLoop(read, [this, filePath, request](const Copy& copy) {
    // WantsPicture is asked only now, because the caller adds his callbacks after GetBytes has
    // returned. A copy that is no picture is good enough while nobody wants one; an unreadable
    // file arrives here empty and is fetched again.
    const bool isDamaged = copy.file.isEmpty() || (request->WantsPicture() && copy.picture.isNull());
    if (isDamaged) return Download(filePath, true, request);
    request->CallOnSuccess(copy.file, copy.picture);
  });
  return request;
}

CDNManager::RequestPointer CDNManager::SetImageSprite(const QString& filePath, Picture& image, bool useCache) {
  RequestPointer request = GetBytes(filePath, useCache);
  request->SetImageSprite(image);
  return request;
}

void CDNManager::Download(const QString& filePath, bool useCache, const RequestPointer& request) {
  Http::send(Http::publicFile(QUrl(GetUrl(filePath))), [=](const Http::Reply& reply) {
    if (!reply.error.isEmpty() || reply.status != delivered) return request->CallOnFail(reply.error, reply.status);
    offLoop([file = reply.body] { return GetTexture(file); },
            [=, file = reply.body](const QImage& picture) {
              // The callbacks come first: a file that they could not use is not kept, or it would
              // be found in the cache next time. Writing is left to the thread pool, so that the
              // frame loop doesn't wait for the disk.
              if (!request->CallOnSuccess(file, picture) || !useCache || file.isEmpty()) return;
              QThreadPool::globalInstance()->start([=] { SaveToCache(filePath, file); });
            });
  });
}

QString CDNManager::GetUrl(const QString& filePath) { return Config::CDN_URL() + "/" + filePath; }

QString CDNManager::GetCachePath(const QString& filePath) {
  // The path is cleaned before it is compared, so that "/shop/../../x" shows up as a file beside
  // the cache folder and gives an empty result.
  const QString path = QDir::cleanPath(downloadFolder() + filePath);
  return path.startsWith(downloadFolder()) ? path : QString();
}

void CDNManager::SaveToCache(const QString& filePath, const QByteArray& content) {
  const QString path = GetCachePath(filePath);
  if (path.isEmpty()) return;
  QDir().mkpath(QFileInfo(path).path());
  const QString error = replaceFile(path, content);
  if (!error.isEmpty()) qWarning("cannot keep %s: %s", qPrintable(path), qPrintable(error));
}

bool CDNManager::IsCacheFileExpired(const QString& path) {
  // With 2160 minutes a copy is old from 129,600 seconds on, which is 36 hours.
  const QFileInfo file(path);
  // Files are written at once, so the time of the last change is that of the download.
  return file.exists() && file.lastModified().secsTo(gameClock().utcNow()) >= cacheLifeMinutes * 60;
}

// --- What is done with a file ---

using RequestInstance = CDNManager::RequestInstance;

RequestInstance& RequestInstance::OnSuccessTexture(Callback<const QImage&> call) {
  _onSuccessTexture.push_back(std::move(call));
  return *this;
}

RequestInstance& RequestInstance::SetImageSprite(Picture& image) {
  _image = &image;
  // The item remembers only the request that was set last. An earlier one that ends later finds
  // another number there and leaves the item alone.
  image.setProperty(awaited, quintptr(this));
  return *this;
}

bool RequestInstance::CallOnSuccess(const QByteArray& file, const QImage& picture) {
  // An item that was destroyed meanwhile has made _image null and no longer counts as wanting a
  // picture.
  bool isDone = !WantsPicture() || !picture.isNull();
  try {
    // The item gets its picture before the callbacks run, so that one which shows it finds it in
    // place.
    if (_image && !picture.isNull() && _image->property(awaited) == quintptr(this)) _image->setImage(picture);
    callAll(_onSuccess);
    if (!picture.isNull()) callAll(_onSuccessTexture, picture);
  } catch (const std::exception& error) {
    CallOnFail(QStringLiteral("Call Success Exception\n") + error.what(), delivered);
    isDone = false;
  }
  if (!isDone) CallOnFail("Call Success Error\n", delivered);
  return isDone;
}

void RequestInstance::CallOnFail(const QString& error, qint64 code) { callAll(_onFail, error, code); }
