#pragma once

#include "platform/Callback.h"
#include "platform/items/Label.h"
#include "tactics/lineup/LineUp.h"
#include "tactics/style/Roles.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/lists/Scroller.h"

/// Asks who of the eleven shall take a role.
struct TacticsPlayerSelectModal {
  static constexpr auto modal = "TacticsPlayerSelect_ModalContent";
  LineUp lineUp;
  Role role;
  qint64 holder;  // the player who has it now
  Callback<qint64> onChosen;
};

/// The starters with the two values that count. Keepers stay in their goal: they can only be captain.
class TacticsPlayerSelect_ModalContent : public SceneItem, public ModalContent<TacticsPlayerSelectModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPlayerSelect_ModalContentBehaviour)
  WIDGET(Label, text_Value1)
  WIDGET(Label, text_Value2)
  WIDGET(Scroller, players)
  Q_PROPERTY(QString headerTerm MEMBER headerTerm_ NOTIFY headerChanged)

 public:
  void Set(const TacticsPlayerSelectModal& opened) override;

 Q_SIGNALS:
  void headerChanged();

 private:
  QString headerTerm_;
};
