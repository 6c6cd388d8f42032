#include "match3d/stadium/Stadium.h"

#include "match/ClipFigures.h"
#include "testing/Play.h"

TEST(StadiumTest, WhoIsTooNearToBeSeenLeavesNoCardInTheAir) {
  const MovingClip clip("yellow");
  MovingClip::Moment moment = clip.at(2);
  const auto holdsCard = [](const MovingClip::Person& person) { return person.prop.name == "yellow"; };
  moment.people = {*std::ranges::find_if(moment.people, holdsCard)};
  std::vector<Performer> performers{{{.role = "referee", .player = &playerOf(ClipFigure::referee)}, false}};
  const auto isCardSeenFrom = [&](float metres) {
    moment.camera.target = moment.people[0].crown + QVector3D(0, 0.3f, 0);
    moment.camera.eye = moment.camera.target + QVector3D(metres, 0, 0);
    const auto picture = [&] { return Stadium::Instance().draw(moment, performers, 0, {320, 180}); };
    const QImage with = picture();
    const Prop card = std::exchange(moment.people[0].prop, {});
    const QImage without = picture();
    moment.people[0].prop = card;
    return with != without;
  };
  EXPECT_TRUE(isCardSeenFrom(4));
  EXPECT_FALSE(isCardSeenFrom(1.5f));
}
