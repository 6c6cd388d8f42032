/*
 * Shows a friend's picture from a store shared by all instances, or fetches it, decodes it through
 * offLoop() and fades it in. facebookId_ says whom the item stands for now, and an answer for
 * another id isn't shown.
 */
#include "services/accounts/FacebookPicture.h"

#include "account/DataManager.h"
#include "core/config/Config.h"
#include "platform/Callback.h"
#include "platform/device/Http.h"
#include "platform/items/OutsidePicture.h"
#include "platform/motion/ItemTween.h"
#include "platform/offLoop.h"
#include "ui/widgets/clubs/DataPictures.h"

namespace {

DataPictures pictures;  // by social id

constexpr auto pictureOf = "%1/%2/picture?width=75&height=75&type=square&redirect=true";

}  // namespace

FacebookPicture::FacebookPicture(QQuickItem* parent) : Picture(parent) { setOpacity(0); }

void FacebookPicture::Clear() {
  facebookId_.clear();
  tweens().cancel(*this);
  setOpacity(0);
}

void FacebookPicture::SetFacebookPicture(const QString& fbId, const QString& url) {
  // Hides the former friend at once, so his picture isn't seen under the new id while the request
  // runs.
  Clear();
  facebookId_ = fbId;
  if (const auto known = pictures.get(fbId)) return FadeIn(*known);

  const QString network = Config::Setting("SOCIAL_GRAPH_URL");
  const QUrl address(url.isEmpty() && !network.isEmpty() ? QString(pictureOf).arg(network, fbId) : url);
  // Without an address and without the setting the URL is empty, has no scheme and ends here; the
  // item stays invisible.
  if (!address.scheme().startsWith("http")) return;
  // A row of a list may stand for somebody else by the time the picture comes: it is kept for its owner.
  const Callback<const QImage&> show(*this, [this, fbId](const QImage& picture) {
    if (facebookId_ == fbId) FadeIn(picture);
  });
  Http::send(Http::publicFile(address), [fbId, show](const Http::Reply& reply) {
    if (!reply.error.isEmpty()) return;
    offLoop([file = reply.body] { return readOutsidePicture(file); },
            [fbId, show](const QImage& picture) {
              if (picture.isNull()) return;
              // Stored before it is shown, so it is kept even if the item has moved on. Failed
              // pictures aren't stored, and the next call asks again.
              pictures.set(fbId, picture);
              show(picture);
            });
  });
}

void FacebookPicture::FadeIn(const QImage& picture) {
  setImage(picture);
  tween::fadeTo(*this, 1, 0.2);
}
