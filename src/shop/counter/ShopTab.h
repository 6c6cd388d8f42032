#pragma once

#include "ui/modals/ShopSection.h"
#include "ui/widgets/controls/MainButton.h"

/// The sign of a section: that of the open one is wide and says its name, a golden one holds an offer.
class ShopTab : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(ShopTabBehaviour)
  Q_PROPERTY(bool isExpanded READ isExpanded NOTIFY changed)
  Q_PROPERTY(QString icon MEMBER icon_ NOTIFY changed)

 public:
  void SetShopTab(ShopSection::SectionType type, const QString& name);
  void SetActive(bool isCurrent, bool hasOffer);
  /// For good: something else comes first.
  void DisableButtonClick();

  bool isExpanded() const { return isExpanded_; }

 Q_SIGNALS:
  void changed();

 private:
  QString icon_;
  bool isExpanded_ = false;
};
