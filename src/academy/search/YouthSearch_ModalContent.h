#pragma once

#include "academy/search/YouthWishes.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/ChoiceButton.h"

/// What the scouts are to look for: a position, a type of player, or both, for a higher price.
struct YouthSearchModal {
  static constexpr auto modal = "YouthSearch_ModalContent";

  YouthWishes wishes;
  std::array<double, 3> priceFactors;  // by the number of wishes
};

class YouthSearch_ModalContent : public SceneItem, public ModalContent<YouthSearchModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthSearch_ModalContentBehaviour)
  WIDGET(QQuickItem, positionGroup)  // a button for each choice, the first for any
  WIDGET(QQuickItem, playerGroup)
  WIDGET(SceneItem, warningHolder)
  WIDGET(Label, warningLabel)
  WIDGET(MainButton, buttonUpdate)
  WIDGET(MainButton, buttonClose)

 public:
  void Set(const YouthSearchModal& opened) override;

  static std::vector<ChoiceButton*> ButtonsIn(const QQuickItem& group);

 private:
  void Fill(const QQuickItem& group, int& chosen);
  void WarningLabelController();
  void UpdatePrefs();

  YouthSearchModal edited_;
};
