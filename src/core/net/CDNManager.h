#pragma once

#include <QImage>
#include <QPointer>

#include "platform/Callback.h"
#include "platform/items/Picture.h"

/// Files of the content server, such as the shop's pictures. Each is kept on the device for a while. What is to be done
/// with a file is added to the request that a call returns; nothing arrives before the next frame:
///
///     CDNManager::Instance().SetImageSprite("/shop/" + name, *picture, true)->OnSuccess({*this, [this] { show(); }});
class CDNManager {
 public:
  class RequestInstance {
   public:
    RequestInstance& OnSuccess(Callback<> call) { return _onSuccess.push_back(std::move(call)), *this; }
    /// A file that is no picture counts as a failure.
    RequestInstance& OnSuccessTexture(Callback<const QImage&> call);
    /// Of two pictures that are asked for one item, the later stays, whichever comes last.
    RequestInstance& SetImageSprite(Picture& image);
    /// With an error text and the server's status code.
    RequestInstance& OnFail(Callback<const QString&, qint64> call) { return _onFail.push_back(std::move(call)), *this; }

   private:
    friend class CDNManager;

    bool WantsPicture() const { return _image || !_onSuccessTexture.empty(); }
    /// Whether everybody got what he asked for.
    bool CallOnSuccess(const QByteArray& file, const QImage& picture);
    void CallOnFail(const QString& error, qint64 code);

    std::vector<Callback<>> _onSuccess;
    std::vector<Callback<const QImage&>> _onSuccessTexture;
    std::vector<Callback<const QString&, qint64>> _onFail;
    QPointer<Picture> _image;
  };
  using RequestPointer = std::shared_ptr<RequestInstance>;

  static constexpr int cacheLifeMinutes = 2160;

  static CDNManager& Instance();

  RequestPointer GetBytes(const QString& filePath, bool useCache);
  RequestPointer SetImageSprite(const QString& filePath, Picture& image, bool useCache);

  static QString GetUrl(const QString& filePath);
  /// Where the copy of a file lies; empty for a name that leads out of the cache's folder.
  static QString GetCachePath(const QString& filePath);

  static void SaveToCache(const QString& filePath, const QByteArray& file);
  /// False for a file that isn't there.
  static bool IsCacheFileExpired(const QString& path);

 private:
  void Download(const QString& filePath, bool useCache, const RequestPointer& request);
};
