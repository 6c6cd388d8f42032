#include "presentation3d/items/PhotoShootRequester.h"

#include "platform/motion/ItemTween.h"
#include "presentation3d/model/PlayerPoses.h"
#include "presentation3d/model/fromRecords.h"

namespace {

constexpr double fadeSeconds = 0.1;
constexpr int smallSize = 160;
constexpr int fullBodySize = 512;

}  // namespace

void PhotoShootRequester::SetTexture(const Zarvo::Player& player) {
  Shot shot{toAppearance(player), toOutfit(player), PlayerPoses::ofRarity(player)};
  shot.outfit.view = View(photoType);
  if (photoType != FULL) {
    shot.pose = PlayerPoses::portrait;
  } else if (!pose_.isEmpty()) {
    shot.pose = pose_;
    shot.seconds = poseSeconds_;
  }
  take(std::move(shot));
}

void PhotoShootRequester::SetTexture(const Zarvo::Player& player, const QColor& background) {
  SetBackgroundColor(background);
  SetTexture(player);
}

void PhotoShootRequester::SetTexture(const Zarvo::ClubKit& kit) {
  const bool isPart = photoType == SHORTS || photoType == SOCKS;
  take({.outfit = {.kit = toKit(kit), .view = isPart ? View(photoType) : View::Shirt}, .pose = PlayerPoses::portrait});
}

void PhotoShootRequester::SetTexture(const Zarvo::ClubKit& kit, const QColor& background) {
  SetBackgroundColor(background);
  SetTexture(kit);
}

void PhotoShootRequester::SetBackgroundColor(const QColor& color) {
  if (backgroundColor_ == color) return;
  backgroundColor_ = color;
  Q_EMIT backgroundColorChanged();
}

void PhotoShootRequester::SetAnimationFreezePose(const QString& pose, double seconds) {
  pose_ = pose;
  poseSeconds_ = seconds;
}

void PhotoShootRequester::take(Shot shot) {
  shot.size = customRenderSize_ > 0 ? customRenderSize_ : photoType == FULL ? fullBodySize : smallSize;
  if (shot_ == shot) return;
  shot_ = std::move(shot);
  hide();
  if (isActiveInScene()) show();
}

void PhotoShootRequester::ReleaseRenderTexture() {
  shot_.reset();
  hide();
}

void PhotoShootRequester::hide() {
  photo_.reset();
  tweens().cancel(*rawImage);
  rawImage->setOpacity(0);
  rawImage->setImage({});
}

void PhotoShootRequester::show() {
  if (!shot_) return;
  photo_ = PhotoShoot::Instance().Take(*shot_);
  if (!photo_->picture.isNull()) {
    rawImage->setImage(photo_->picture);
    rawImage->setOpacity(1);
    return;
  }
  photo_->taken.add(*this, [this, awaited = photo_.get()] {
    if (photo_.get() != awaited) return;  // the row stands for somebody else by now
    rawImage->setImage(photo_->picture);
    tween::fadeTo(*rawImage, 1, fadeSeconds);
  });
}
