/*
 * Shows a manager's picture, at once from the shared store or later from the server. userId_ holds
 * whose picture is wanted now, and late answers are measured against it.
 */
#include "ui/widgets/clubs/ProfilePicture.h"

#include "account/DataManager.h"
#include "platform/motion/ItemTween.h"
#include "ui/widgets/clubs/LogoHelper.h"

ProfilePicture::ProfilePicture() {
  setFit(Fit::Cover);  // photos come in any shape
  Clear();
}

void ProfilePicture::Clear() {
  tweens().cancel(*this);
  setOpacity(0);
}

void ProfilePicture::SetPicture(const QString& userId) {
  // Asking again for the same user leaves the picture standing, so onEnable can repeat the call
  // without making it vanish.
  if (userId != userId_) Clear();
  userId_ = userId;
  if (userId.isEmpty()) return;
  if (const auto known = LogoHelper::Instance().pictures.get(userId)) return SetPictureSprite(*known);
  // The id is already remembered at this point, so onEnable can make up for the request once the
  // item can be seen.
  if (!isActiveInScene()) return;
  LogoHelper::Instance().GetLogoFromServer(userId, {*this, [this](const QImage& picture, const QString& owner) {
                                                      // The row may stand for another user by now.
                                                      if (owner == userId_) SetPictureSprite(picture);
                                                    }});
}

void ProfilePicture::SetPictureSprite(const QImage& picture) {
  setImage(picture);
  tween::fadeTo(*this, 1, 0.2);
}
