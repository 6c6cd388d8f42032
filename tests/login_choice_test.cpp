#include "app/LoginTweenSystem.h"
#include "platform/scene/Templates.h"
#include "testing/Play.h"

TEST_F(Play, TheChoiceOfLoginsComesInGoesOutAndComesAgain) {
  auto* choice = copyTemplate<LoginTweenSystem>("LoginTweenSystem", stage().canvas());
  for (int time = 0; time < 2; ++time) {
    choice->setActive(true);
    pass(2);
    EXPECT_EQ(choice->letmeplayButton->opacity(), 0);
    pass(1.5);
    EXPECT_EQ(choice->letmeplayButton->opacity(), 1);
    EXPECT_EQ(choice->letmeplayButton->localPosition().x(), 289);
    choice->DoTransition();
    pass(0.7);
    EXPECT_EQ(choice->letmeplayButton->opacity(), 0);
    EXPECT_EQ(choice->logo->opacity(), 0);
    choice->setActive(false);
  }
  delete choice;
}
