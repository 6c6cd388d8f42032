#include "presentation3d/items/PhotoShootRequester.h"

#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "presentation3d/model/PlayerPoses.h"
#include "presentation3d/model/fromRecords.h"

namespace {

constexpr double fadeSeconds = 0.1;
constexpr int largest = 1024;                                              // pixels
constexpr std::array moods{"smile", "content", "laugh", "smirk", "calm"};  // so that a list isn't a row of masks

}  // namespace

void PhotoShootRequester::SetTexture(const Zarvo::Player& player) {
  Shot shot{.appearance = toAppearance(player), .outfit = toOutfit(player), .pose = PlayerPoses::ofRarity(player)};
  shot.outfit.view = View(photoType);
  shot.outfit.isSubstitute = wearsVest_;
  if (!pose_.isEmpty()) {
    shot.pose = pose_;
    shot.seconds = poseSeconds_;
  } else if (photoType != FULL) {
    shot.pose = PlayerPoses::portrait;
    if (photoType == HEAD) shot.outfit.mouth = moods[std::size_t(player.id) % moods.size()];
  }
  Take(std::move(shot));
}

void PhotoShootRequester::SetTexture(const Zarvo::Player& player, const QColor& background) {
  SetBackgroundColor(background);
  SetTexture(player);
}

void PhotoShootRequester::SetTexture(const std::optional<Zarvo::ClubKit>& kit) {
  const bool isPart = photoType == SHORTS || photoType == SOCKS;
  Take({.outfit = {.kit = toKit(kit), .view = isPart ? View(photoType) : View::Shirt}, .pose = PlayerPoses::portrait});
}

void PhotoShootRequester::SetTexture(const std::optional<Zarvo::ClubKit>& kit, const QColor& background) {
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

void PhotoShootRequester::componentComplete() {
  SceneItem::componentComplete();
  connect(rawImage, &QQuickItem::widthChanged, this, &PhotoShootRequester::FitPlace);
  connect(rawImage, &QQuickItem::heightChanged, this, &PhotoShootRequester::FitPlace);
  stage().resized.add(*this, [this] { FitPlace(); });
}

/// What was shown before stays until the sharper picture is there.
void PhotoShootRequester::FitPlace() {
  if (isActiveInScene() && Pixels() != photoSize_) Show();
}

int PhotoShootRequester::Pixels() const {
  if (customRenderSize_ > 0) return customRenderSize_;
  const double side = side_ > 0 ? side_ : std::min(rawImage->width(), rawImage->height());
  return std::min(largest, qRound(side * stage().dotsPerUnit()));
}

QRect PhotoShootRequester::PartOf(int pixels) const {
  if (side_ <= 0) return {0, 0, pixels, pixels};
  const QSizeF seen = rawImage->size() * (pixels / side_);
  const int width = int(seen.width()), height = int(seen.height());
  return {(pixels - width) / 2, 0, width, height};
}

void PhotoShootRequester::Take(Shot shot) {
  if (shot_) std::tie(shot.size, shot.part) = std::tie(shot_->size, shot_->part);
  if (shot_ == shot) return;
  shot_ = std::move(shot);
  Hide();
  if (isActiveInScene()) Show();
}

void PhotoShootRequester::ReleaseRenderTexture() {
  shot_.reset();
  Hide();
}

void PhotoShootRequester::Hide() {
  photo_.reset();
  tweens().cancel(*rawImage);
  rawImage->setOpacity(0);
  rawImage->setImage({});
}

void PhotoShootRequester::Show() {
  if (!window()) return;  // while a screen is deleted, its hidden items are enabled for a moment
  photoSize_ = Pixels();
  if (!shot_ || photoSize_ <= 0) return;
  shot_->size = photoSize_;
  shot_->part = PartOf(photoSize_);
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
