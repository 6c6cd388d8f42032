#include "platform/items/Picture.h"

#include <QQuickWindow>
#include <QThreadPool>

#include "platform/Workers.h"
#include "platform/items/Plate.h"
#include "testing/Play.h"

class PictureTest : public Play {
 protected:
  QImage lookIn(QSize window) {
    stage().window().resize(window);
    QCoreApplication::processEvents();
    return look();
  }
};

TEST_F(PictureTest, IsAsSharpInAWindowThatHasGrownAsInANewOne) {
  const QSize window = stage().window().size();
  for (const QSize size : {window, window / 4}) lookIn(size);
  Picture picture(stage().canvas());
  picture.setSize({100, 100});
  picture.setSprite("icons/back");
  Plate plate(stage().canvas());
  plate.setPosition({200, 0});
  plate.setSize({100, 100});
  plate.setProperty("radius", 50);
  look();
  const QImage grown = lookIn(window);
  for (const bool isShown : {false, true}) {  // hidden, they let go of their pictures
    picture.setVisible(isShown);
    plate.setVisible(isShown);
    EXPECT_EQ(look() == grown, isShown);
  }
}

TEST_F(PictureTest, LoadsAgainWhatCameTooLate) {
  const auto load = [this] {
    look();
    workers().waitForDone();
    frame();
  };
  const QImage without = look();
  Picture picture(stage().canvas());
  picture.setSize({100, 100});
  picture.setProperty("loadsLater", true);
  picture.setSprite("icons/back");
  look();  // asks for it
  picture.setSprite("icons/news");
  workers().waitForDone();
  frame();
  picture.setSprite("icons/back");
  load();
  EXPECT_NE(look(), without);
}
