#pragma once

#include "StandingCellView.h"
#include "platform/items/Label.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct ClubCardModal {
  static constexpr auto modal = "ClubCard_ModalContent";
  Standing club;
};

/// A club of the table, and what it has reached.
class ClubCard_ModalContent : public SceneItem, public ModalContent<ClubCardModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCard_ModalContentBehaviour)
  WIDGET(Label, name)
  WIDGET(MainButton, closeButton)

 public:
  explicit ClubCard_ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Set(const ClubCardModal& opened) override {
    name->setPlainText(opened.club.club);
    closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
  }
};
