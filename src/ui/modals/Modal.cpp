/*
 * Keeps a stack of layers, fills them from templates and fades them together with one shared
 * shade. Open pushes a layer and fills it; closing takes it out of layers_ at once, while the item
 * itself lives on until its fade has ended, which leaving_ counts. Arrange then derives from the
 * order of layers_ alone who is awake, who is seen and where the shade lies, so a change of
 * layers_ has to be followed by a call of it.
 */
#include "ui/modals/Modal.h"

#include <ranges>

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"
#include "ui/modals/News.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

void AnyModalContent::Close() { Modal::Instance().Close(dynamic_cast<const SceneItem&>(*this)); }

// The search goes through all descendants, so crosses of nested panels are found too.
static QList<MainButton*> crossesIn(const QQuickItem& place) {
  QList<MainButton*> buttons = place.findChildren<MainButton*>();
  buttons.removeIf([](const MainButton* button) { return button->tag != "cross"; });
  return buttons;
}

MainButton* shownCross(const QQuickItem& place) {
  QList<MainButton*> seen = crossesIn(place);
  seen.removeIf([](const MainButton* button) { return !button->isActiveInScene(); });
  return seen.isEmpty() ? nullptr : seen.back();  // the last one belongs to a question within
}

// --- A layer ---

bool ModalLayer::fill(const QString& path) {
  item_ = qobject_cast<SceneItem*>(fillWithTemplate(path, holder));
  // A null item_ gives a null content_, so the one check below covers both a missing template and
  // an item that is no modal content.
  content_ = dynamic_cast<AnyModalContent*>(item_);
  if (!content_) return false;
  for (MainButton* close : crossesIn(*item_)) close->ButtonClick = [this] { content_->Close(); };
  return true;
}

void ModalLayer::appear() {
  if (content_->HasOwnEntrance()) return;
  holder->setLocalScale(0.85);
  tween::scaleTo(*holder, 1, Look::calm() / 1000.0).ease(ease::outBack);
}

void ModalLayer::rest(int above) { setEnabled(above == 0); }

void ModalLayer::disappear(std::function<void()> onGone) {
  blocksTaps = false;
  // Arrange may still be fading this very item, and its tween would work against the one that
  // follows.
  tweens().cancel(*this);
  tween::fadeTo(*this, 0, Modal::fadeTime).onEnd(std::move(onGone));
}

bool ModalLayer::outlivesPage() const { return content_->IsMessage() || content_->IsNews() || news > 0; }

void ModalLayer::end() {
  TransformExtension::Clear(holder);
  setActive(false);
  destroy();
}

void ModalLayer::goBack() {
  const MainButton* cross = shownCross(*item_);
  cross ? cross->ButtonClick() : content_->Close();
}

// --- The stack ---

Modal& Modal::Instance() { return *PageManager::Instance().modal; }

ModalLayer* Modal::Open(const QString& path, const std::function<bool(SceneItem&)>& fill, Callback<> onClosed) {
  auto* layer = qobject_cast<ModalLayer*>(fillWithTemplate("Modals/ModalLayer", this));
  // The layer isn't in layers_ yet; Drop then just ends it.
  if (!layer->fill(path)) return Drop(*layer), nullptr;
  layers_.push_back(layer);  // what it opens while it is filled lies over it
  try {
    if (!fill(*layer->item())) return Drop(*layer), nullptr;
  } catch (...) {
    Drop(*layer);
    throw;
  }
  layer->onClosed = std::move(onClosed);
  layer->appear();
  Arrange();
  // A content may close itself while it is filled. CloseLayer has then taken the layer out
  // already, the caller gets null, and openModal keeps no news for it.
  return std::ranges::count(layers_, layer) > 0 ? layer : nullptr;
}

void Modal::Drop(ModalLayer& layer) {
  std::erase(layers_, &layer);
  layer.end();
  Arrange();
}

std::vector<SceneItem*> Modal::Contents() const {
  std::vector<SceneItem*> contents;
  for (const ModalLayer* layer : layers_) contents.push_back(layer->item());
  return contents;
}

bool Modal::Shows(int news) const { return std::ranges::count(layers_, news, &ModalLayer::news) > 0; }

bool Modal::ShowsNews() const {
  return std::ranges::any_of(layers_, [](const ModalLayer* layer) { return layer->news > 0; });
}

void Modal::Hide() {
  if (IsVisible()) CloseLayer(*layers_.back());
}

ModalLayer* Modal::LayerOf(const QQuickItem& part) const {
  const auto holdsIt = [&](const ModalLayer* layer) { return layer->isAncestorOf(&part); };
  const auto found = std::ranges::find_if(layers_, holdsIt);
  return found == layers_.end() ? nullptr : *found;
}

// A layer that is fading out is no longer found, so closing it twice does nothing more.
void Modal::Close(const QQuickItem& part) {
  if (ModalLayer* layer = LayerOf(part)) CloseLayer(*layer);
}

void Modal::MarkSeen(const QQuickItem& part) {
  // With the number at 0, closing the layer later has nothing left to forget.
  if (ModalLayer* layer = LayerOf(part); layer && layer->news > 0) News::forget(std::exchange(layer->news, 0));
}

void Modal::KeepRest(const QQuickItem& part, const Json& value) {
  if (const ModalLayer* layer = LayerOf(part); layer && layer->news > 0) News::change(layer->news, value);
}

void Modal::CloseLayer(ModalLayer& layer) {
  std::erase(layers_, &layer);
  if (layer.news > 0) News::forget(layer.news);
  // Keeps IsFree() false until the fade has ended. It is counted down before onClosed, which may
  // therefore find the stack free.
  ++leaving_;
  layer.disappear([this, &layer] {
    --leaving_;
    layer.end();
    layer.onClosed();
  });
  if (!layer.content().HasOwnEntrance()) sounds().generalClose.Play();
  Arrange();
}

void Modal::LeavePage() {
  // A copy, because CloseLayer erases from layers_ during the loop.
  const std::vector<ModalLayer*> open = layers_;
  for (ModalLayer* layer : open) {
    if (!layer->outlivesPage()) CloseLayer(*layer);
  }
}

void Modal::LeaveAccount() {
  const std::vector<ModalLayer*> open = layers_;
  for (ModalLayer* layer : open) {
    // Cleared first, or CloseLayer would forget the news on the device as well.
    layer->news = 0;
    CloseLayer(*layer);
  }
}

void Modal::GoBack() {
  if (IsVisible()) layers_.back()->goBack();
}

void Modal::Reset() {
  leaving_ = 0;
  // Goes through the children instead of layers_, to reach those that are fading out too. Their
  // tweens are cancelled so that no late end counts leaving_ below 0.
  for (QQuickItem* child : childItems()) {
    auto* layer = qobject_cast<ModalLayer*>(child);
    if (!layer) continue;
    tweens().cancel(*layer);
    Drop(*layer);
  }
}

/// One shade lies right below the top, so that all that sleeps is as dark as the page. What has a ground of its own
/// hides it instead.
void Modal::Arrange() {
  // With three layers and a lit top, the lower two and the shade fade to 0. With a top that isn't
  // lit, all three layers and the shade fade to 1.
  const bool isLit = IsVisible() && layers_.back()->content().IsLit();
  for (int above = 0; auto* layer : std::views::reverse(layers_)) {
    tweens().cancel(*layer);
    tween::fadeTo(*layer, above > 0 && isLit ? 0 : 1, fadeTime);
    layer->rest(above++);
  }
  if (IsVisible()) shade->stackBefore(layers_.back());
  tweens().cancel(*shade);
  tween::fadeTo(*shade, IsVisible() && !isLit ? 1 : 0, fadeTime);
}
