#pragma once

#include "shop/counter/ShopReply.h"
#include "shop/counter/ShopTab.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/CustomSwipe.h"

/// The shop. Its sections are leafed through by their signs or by swipes. When an offer ends or something is bought, it
/// looks again what there is.
///
/// A new manager begins with his free gift, which a hand shows him.
class Shop_Modal : public CustomSwipe, public ModalContent<ShopModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(Shop_ModalBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(MainButton, helpButton)
  WIDGET(MainButton, closeButton)
  WIDGET(QQuickItem, shopTabHolder)
  WIDGET(SceneItem, shopSectionHolder)
  WIDGET(Countdown, countdown)
  WIDGET(MainButton, swipeArrowLeft)
  WIDGET(MainButton, swipeArrowRight)
  Q_PROPERTY(bool goesBack READ goesBack NOTIFY changed)
  Q_PROPERTY(bool goesOn READ goesOn NOTIFY changed)
  Q_PROPERTY(bool offerActive MEMBER offerActive_ NOTIFY changed)

 public:
  void Set(const ShopModal& opened) override;
  /// What is for sale has changed. An open shop asks anew, and stays at its section or turns to another.
  static void LoadAgain(ShopSection::SectionType section = ShopSection::NONE);

  const std::vector<ShopTab*>& ShopTabs() const { return shopTabs_; }
  SceneItem* CurrentSection() const { return section_; }
  /// Whether a section lies to the left, or to the right.
  bool goesBack() const { return current_ > 0 && !isGuided_; }
  bool goesOn() const { return current_ + 1 < int(shop_.sections.size()) && !isGuided_; }

 Q_SIGNALS:
  void changed();

 protected:
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  void GetData();
  void OnData(const ShopReply& reply);
  void CreateShopTabs();
  void OpenSection(int index);
  void SetOfferCountdown(const ShopSectionReply& section);
  void SetGuided(bool isGuided);
  void StartWithGift();

  ShopModal opened_;
  ShopReply shop_;
  std::vector<ShopTab*> shopTabs_;  // null for a section without a sign
  QPointer<SceneItem> section_;
  int current_ = -1;
  bool lacksCredits_ = false;  // which is why he has come
  bool offerActive_ = false;
  bool isGuided_ = false;
  TutorialHand hand_;
};
