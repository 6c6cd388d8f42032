/*
 * Sets up one figure of the podium: the place picks a fixed face and pose, and the club gives the
 * kit and the league's name.
 */
#include "ui/widgets/clubs/PodiumPlace.h"

#include "account/OwnClub.h"

namespace {

struct Winner {
  PlayerModelData face;
  const char* pose;
};
constexpr std::array podium{Winner{{9, 12, 5, 7, 4, true, true, false, 0}, "arms_up"},
                            Winner{{3, 9, 0, 4, 2, true, false, false, 0}, "fist_high"},
                            Winner{{1, 11, 0, 5, 2, true, false, false, 0}, "points_up"}};

}  // namespace

void PodiumPlace::cheer(std::size_t place, const Zarvo::Club& club, int rank) {
  // The table has three entries, and at() throws for a place above 2. The place is separate from
  // the rank, so two clubs that share rank 1 still get different figures.
  winner->RandomizeModel(podium.at(place).face);
  winner->SetShirtOnActivePlayer(club.kit);
  winner->PlayerPose(podium.at(place).pose);
  league->setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
  rank_ = rank;
  isOwn_ = club.id == ownClub().id;
  Q_EMIT changed();
}
