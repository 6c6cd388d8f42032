/*
 * Fills three cards with pictures of the own stadium that differ in one part only, and hands the
 * number of the tapped card to the caller. Roof and surroundings share ask(), which gets the part
 * as a pointer to a member.
 */
#include "stadium/choice/StadiumChoice.h"

#include "stadium/world/StadiumWorld.h"

void showLook(StadiumPicture& picture, const StadiumAppearance& look) {
  constexpr int grownUp = 22;
  picture.show(island::evenLevels(grownUp), lookOf(look));
}

void StadiumChoice::askForRoof(const StadiumAppearance& now, OnChosen onChosen) {
  ask("Clubs/Stadium/Select your stadium roof style", now, &StadiumAppearance::grade, std::move(onChosen));
}

void StadiumChoice::askForEnvironment(const StadiumAppearance& now, OnChosen onChosen) {
  ask("Clubs/Stadium/Select your stadium environment", now, &StadiumAppearance::environment, std::move(onChosen));
}

void StadiumChoice::ask(const char* question, const StadiumAppearance& now, int StadiumAppearance::*part,
                        OnChosen onChosen) {
  header->setTerm(question);
  int number = 0;
  for (StadiumChoiceCard* card : {choice1, choice2, choice3}) {
    StadiumAppearance chosen = now;
    chosen.*part = ++number;
    showLook(*card->picture, chosen);
    // Both parts are plain int members, so only comparing the pointers tells which names apply.
    card->SetLabel(part == &StadiumAppearance::grade ? nameOf(ROOF_TYPE(number)) : nameOf(ENVIRONMENT_TYPE(number)));
    card->SetButtonColor(now.*part == number ? MainButton::ButtonColors::White : MainButton::ButtonColors::Blue);
    // Copies are captured, as the tap comes after ask() has returned.
    card->ButtonClick = [onChosen, number] { onChosen(number); };
  }
}
