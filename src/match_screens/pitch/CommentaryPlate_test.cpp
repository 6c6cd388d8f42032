#include "match_screens/pitch/CommentaryPlate.h"

#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "testing/Play.h"

class CommentaryPlateTest : public Play {
 protected:
  ~CommentaryPlateTest() override {
    delete &plate;
    translations().setLanguage(Translations::fallbackLanguage);
  }

  CommentaryPlate& plate = *copyTemplate<CommentaryPlate>("CommentaryPlate", stage().canvas());
};

TEST_F(CommentaryPlateTest, TheLittlePitchIsLitWhereTheFilmShowsTheBallInEveryLanguage) {
  plate.setWidth(650);
  const QList<QQuickItem*> parts = plate.childItems();
  const auto isPitch = [](const QQuickItem* part) { return part->property("lit").isValid(); };
  const QQuickItem& pitch = **std::ranges::find_if(parts, isPitch);
  for (const char* language : {"en-GB", "ar-QA"}) {
    SCOPED_TRACE(language);
    translations().setLanguage(language);
    for (const auto& [ball, place] : {std::pair("h5", 0.9), {"a5", 0.1}, {"a2", 0.7}}) {
      plate.DoEffects(ball, {});
      const QPointF lit((pitch.property("lit").toInt() + 0.5) / 5 * pitch.width(), 0);
      const QRectF seen = pitch.mapRectToScene(pitch.boundingRect());
      EXPECT_NEAR((pitch.mapToScene(lit).x() - seen.left()) / seen.width(), place, 0.01) << ball;
    }
  }
}

TEST_F(CommentaryPlateTest, AllRowsHaveRoomAroundThem) {
  constexpr double room = 8;
  const Zarvo::MatchPlayer speaker;
  const auto& glyphs = *plate.matchText->findChild<QQuickItem*>();
  plate.setWidth(650);  // of a tablet
  for (const char* line : {"Tor!", "Lavendrino trifft! Im Nachbarort wackeln die Tassen! 1 - 0",
                           "W. Skarsgord wollte Aufmerksamkeit. Hier ist sie, in Gelb."}) {
    plate.ShowLine({.text = line, .about = &speaker});
    frame();
    EXPECT_LE(glyphs.property("contentHeight").toDouble() + 2 * room, plate.height()) << line;
    EXPECT_EQ(glyphs.property("font").value<QFont>().pixelSize(), Look::label().pixelSize()) << line;
  }
}
