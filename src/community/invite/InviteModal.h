#pragma once

#include "ui/widgets/controls/MainButton.h"

/// A panel on a page that asks to invite friends. Its cross puts it away.
class InviteModal : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(InviteModalBehaviour)
  WIDGET(MainButton, invite)
  WIDGET(MainButton, close)

 public:
  void CloseInviteModal() { setActive(false); }

 protected:
  void componentComplete() override;
};
