#include "stadium/choice/StadiumChoice.h"

#include "stadium/world/StadiumWorld.h"

void StadiumChoice::AskForRoof(const StadiumAppearance& now, OnChosen onChosen) {
  ask("Clubs/Stadium/Select your stadium roof style", now, &StadiumAppearance::grade, std::move(onChosen));
}

void StadiumChoice::AskForEnvironment(const StadiumAppearance& now, OnChosen onChosen) {
  ask("Clubs/Stadium/Select your stadium environment", now, &StadiumAppearance::environment, std::move(onChosen));
}

void StadiumChoice::ask(const char* question, const StadiumAppearance& now, int StadiumAppearance::*part,
                        OnChosen onChosen) {
  constexpr int grownUp = 22;  // so that roofs can be told apart
  header->setTerm(question);
  int number = 0;
  for (StadiumChoiceCard* card : {choice1, choice2, choice3}) {
    StadiumAppearance chosen = now;
    chosen.*part = ++number;
    card->picture->Show(island::evenLevels(grownUp), lookOf(chosen));
    card->SetLabel(part == &StadiumAppearance::grade ? nameOf(ROOF_TYPE(number)) : nameOf(ENVIRONMENT_TYPE(number)));
    card->SetButtonColor(now.*part == number ? MainButton::ButtonColors::White : MainButton::ButtonColors::Blue);
    card->ButtonClick = [onChosen, number] { onChosen(number); };
  }
}
