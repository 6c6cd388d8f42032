#pragma once

#include "stadium/StadiumReply.h"
#include "stadium/world/StadiumPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// The own stadium with this look, grown up, so that roofs and colours can be told apart.
void showLook(StadiumPicture& picture, const StadiumAppearance& look);

/// One of the things to choose from, as the own stadium would look with it.
class StadiumChoiceCard : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumChoiceCardBehaviour)
  WIDGET(StadiumPicture, picture)
};

/// Asks for the roof or for the surroundings: three pictures, one tap.
class StadiumChoice : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumChoiceBehaviour)
  WIDGET(Label, header)
  WIDGET(StadiumChoiceCard, choice1)
  WIDGET(StadiumChoiceCard, choice2)
  WIDGET(StadiumChoiceCard, choice3)

 public:
  using OnChosen = std::function<void(int)>;

  void askForRoof(const StadiumAppearance& now, OnChosen onChosen);
  void askForEnvironment(const StadiumAppearance& now, OnChosen onChosen);

 private:
  void ask(const char* question, const StadiumAppearance& now, int StadiumAppearance::*part, OnChosen onChosen);
};
