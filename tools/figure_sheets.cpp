#include "figure_sheets.h"

#include "platform/Label.h"
#include "platform/Stage.h"
#include "platform/Templates.h"
#include "practice_server/Forms.h"
#include "presentation3d/items/PlayerModelForMatch.h"

namespace {

/// Players in the kits of their clubs.
std::vector<Zarvo::Player> players(World& world, int club, int count) {
  const Club& own = world.clubs()[std::size_t(club)];
  auto squad = Zarvo::Player::PlayersFromToken(playerCards(world, own));
  squad.resize(std::size_t(count));
  for (Zarvo::Player& player : squad) player.appearance->kit = Zarvo::ClubKit::FromJToken(own.card["kit"]);
  return squad;
}

/// What lies on the stage as long as a sheet is shown.
class Sheet {
 public:
  explicit Sheet(const char* ground) : all_(new SceneItem(stage().canvas())) {
    all_->setSize(stage().canvas()->size());
    auto* picture = new Picture(all_);
    picture->setSize(all_->size());
    picture->setFit(Picture::Fit::Cover);
    picture->setSprite(ground);
  }
  ~Sheet() { all_->destroy(); }

  template <class Item>
  Item& add(Item* item, QRectF place) {
    item->setParent(all_);  // ends with the sheet
    item->setParentItem(all_);
    item->setPosition(place.topLeft());
    item->setSize(place.size());
    return *item;
  }
  PlayerModel& addPlayer(const Zarvo::Player& player, QRectF place) {
    auto& model = add(new PlayerModel, place);
    model.SetPlayer(player);
    return model;
  }

 private:
  SceneItem* all_;
};

constexpr auto ground = "backgrounds/BG_Stadium_Default";

void showPlayers(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  for (int i = 0; i < 24; ++i) {
    const auto squad = players(world, i / 6, 18);
    sheet.addPlayer(squad[std::size_t(i * 5 % 18)], QRectF(i % 12 * 105 + 5, i / 12 * 355 + 5, 115, 350));
  }
  save("figures_players");
}

void showPortraits(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  for (int i = 0; i < 60; ++i) {
    const auto squad = players(world, i / 12, 12);
    auto* portrait = copyTemplate<PhotoShootRequester>("Portrait", stage().canvas());
    sheet.add(portrait, QRectF(i % 12 * 105 + 12, i / 12 * 140 + 15, 98, 98)).SetTexture(squad[std::size_t(i % 12)]);
  }
  save("figures_portraits");
}

/// Two teams before their match; then the same while the opponent is not known.
void showNextMatch(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  auto* teams = copyTemplate<PlayerModelForMatch>("PlayerModelForMatch", stage().canvas());
  sheet.add(teams, QRectF(0, 100, 1280, 620));
  const auto home = players(world, 0, 3);
  teams->SetModelsForMatch(home, players(world, 1, 3));
  save("figures_next_match");
  teams->SetModelsForMatch(home, {});
  save("figures_unknown_opponent");
}

}  // namespace

void showFigureSheets(const std::function<void(const QString& name)>& save) {
  World world{{}};
  showPlayers(world, save);
  showPortraits(world, save);
  showNextMatch(world, save);
}
