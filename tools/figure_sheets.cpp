/*
 * Lays out sheets of players, heads, faces, staff, list rows and a match preview on the stage, and
 * calls save with a name while each one stands. Every sheet is built from parts of the client
 * itself, with players from one practice world. A Sheet object owns what lies on it and clears it
 * away at the end of its function, so save has to take its picture before it returns.
 */
#include "figure_sheets.h"

#include "core/config/ConfigManager.h"
#include "platform/items/Label.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/calls/Forms.h"
#include "presentation3d/drawing/drawScene.h"
#include "presentation3d/items/PlayerModelForMatch.h"
#include "presentation3d/model/HeadShape.h"
#include "presentation3d/model/Studio.h"
#include "presentation3d/model/fromRecords.h"
#include "ui/players/FavPos.h"
#include "ui/players/SkillCircleSetup.h"
#include "ui/players/SkillNumbers.h"

namespace {

/// Players in the kits of their clubs.
std::vector<Zarvo::Player> players(World& world, int club, int count) {
  const Club& own = world.clubs()[std::size_t(club)];
  auto squad = Zarvo::Player::PlayersFromToken(playerCards(world, own));
  // Cuts the squad to size. count must not be above the size of the squad: resize would add blank
  // players, and the next line needs an appearance in each.
  squad.resize(std::size_t(count));
  for (Zarvo::Player& player : squad) player.appearance->kit = Zarvo::ClubKit::FromJToken(own.card["kit"]);
  return squad;
}

/// What lies on the stage as long as a sheet is shown.
class Sheet {
 public:
  // The ground is made first, so it lies behind whatever is added later.
  explicit Sheet(const char* ground) : all_(new SceneItem(stage().canvas())) {
    all_->setSize(stage().canvas()->size());
    auto* picture = new Picture(all_);
    picture->setSize(all_->size());
    picture->setFit(Picture::Fit::Cover);
    picture->setSprite(ground);
  }
  // Takes down the ground and all added items together, which leaves the stage empty for the next
  // sheet.
  ~Sheet() { all_->destroy(); }

  template <class Item>
  Item& add(Item* item, QRectF place) {
    item->setParent(all_);  // ends with the sheet
    // Ownership and place in the scene are two things in Qt Quick: this one makes the item
    // visible, and its position count from the sheet's corner.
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
    // Six players from each of the first four clubs. Steps of 5 through 18 give 0, 5, 10, 15, 2, 7
    // for the first club and meet no player twice there.
    const auto squad = players(world, i / 6, 18);
    sheet.addPlayer(squad[std::size_t(i * 5 % 18)], QRectF(i % 12 * 105 + 5, i / 12 * 355 + 5, 115, 350));
  }
  save("figures_players");
}

/// Every head and every hair style, from near.
void showHeads(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  Zarvo::Player player = players(world, 0, 1).front();
  // Keeps a goalkeeper's looks out of it, so that the pictures differ by head, hair and skin only.
  player.isGoalkeeper = false;
  for (int i = 0; i < hairStyles; ++i) {
    // Heads start again when they run out, while hair styles count from 1 and each come once. Skin
    // moves in steps of 3, so that neighbours differ.
    player.appearance->head_type = i % playerHeads;
    player.appearance->hair_style = i + 1;
    player.appearance->skin_color = i * 3 % skinColours;
    auto& model = sheet.add(new PlayerModel, QRectF(i % 7 * 182 + 4, i / 7 * 179 + 4, 176, 172));
    model.setViewMode(PhotoShootRequester::HEAD);
    model.setFacing(-12);
    model.SetPlayer(player);
  }
  save("figures_heads");
}

/// One face with each mouth, each glance, and closed eyes; then as a substitute.
void showExpressions(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  const Zarvo::Player player = players(world, 0, 1).front();
  const Appearance appearance = toAppearance(player);
  // The starting point for each face: every entry is a fresh copy with one thing changed, so a
  // difference between two pictures has one cause.
  Outfit calm = toOutfit(player);
  calm.view = View::Head;
  std::vector<Outfit> outfits;
  for (const char* mouth : {"smile", "laugh", "calm", "content", "smirk", "sad", "shout"}) {
    outfits.push_back(calm);
    outfits.back().mouth = mouth;
  }
  for (std::size_t glance = 1; glance < glances.size(); ++glance) {
    outfits.push_back(calm);
    outfits.back().glance = int(glance);
  }
  outfits.push_back(calm);
  outfits.back().hasClosedEyes = true;
  outfits.push_back(calm);
  outfits.back().isSubstitute = true;
  const Studio& studio = Studio::at(Studio::Distance::Near);
  const Stance stance = Poses::all().at(PlayerPoses::portrait, -1);
  for (int i = 0; i < int(outfits.size()); ++i) {
    const Placement figure = studio.place(appearance, outfits[std::size_t(i)], stance);
    // The camera is set for each figure anew, because it depends on the mesh and on whether he is
    // a substitute.
    const Camera camera = portraitCamera(*figure.mesh, appearance, outfits[std::size_t(i)].isSubstitute);
    // Drawn at 460 and shown at 230, so each point on the sheet has four drawn ones behind it.
    sheet.add(new Picture, QRectF(i % 5 * 250 + 20, i / 5 * 236 + 8, 230, 230))
        .setImage(drawScene({camera, {figure}}, {460, 460}));
  }
  save("figures_expressions");
}

/// The staff of the club, then the faces that managers have.
void showStaff(const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  QStringList staff{"scout", "agent", "trainer"};
  // Counts down because each number is put in front: the list ends up as 1, 2, 3 and so on,
  // followed by the three names.
  for (int role = IconsConfig::staffRoles; role > 0; --role) staff.prepend(QString::number(role));
  for (int i = 0; i < staff.size(); ++i) {
    sheet.add(new Picture, QRectF(i % 6 * 210 + 10, i / 6 * 230 + 10, 220, 220)).setSprite("staff/" + staff[i]);
    // The same person again in small. The row at 490 leaves room for two rows of big pictures,
    // which end at 460, and so for up to 12 people.
    sheet.add(new Picture, QRectF(i * 100 + 90, 490, 90, 90)).setSprite("staff/small/" + staff[i]);
  }
  for (int i = 0; i < 16; ++i) {
    sheet.add(new Picture, QRectF(i * 78 + 16, 610, 76, 76)).setSprite(QStringLiteral("managers/%1").arg(i));
  }
  save("figures_staff");
}

/// A squad as lists show it.
void showList(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  const auto copy = [&](const char* name, QRectF place) {
    // The copy is made on the canvas and then moved under the sheet; without that it would outlive
    // it.
    return &sheet.add(copyTemplate(name, stage().canvas()), place);
  };
  int row = 0;
  for (const Zarvo::Player& player : players(world, 0, 9)) {
    const double y = 10 + 78 * row++;
    copy("Panel", QRectF(20, y, 1240, 72));
    // The casts in this function are not checked: the root of each template has to be of the class
    // that is asked for.
    qobject_cast<PhotoShootRequester*>(copy("Portrait", QRectF(32, y + 4, 64, 64)))->SetTexture(player);
    auto& name = sheet.add(new Label, QRectF(112, y, 230, 72));
    name.setFont(Look::heading());
    name.setPlainText(player.name.fullName);
    qobject_cast<FavPos*>(copy("FavPos", QRectF(350, y + 19, 62, 34)))
        ->SetFavPos(Zarvo::MatchPlayer::FieldPositionFromCode(player.favoritePosition));
    const auto circle = [&](int place) {
      return qobject_cast<CircleSkill*>(copy("CircleSkill", QRectF(430 + 66 * place, y + 6, 60, 60)));
    };
    SkillCircleSetup::SetSkillCircles(player.skillSum.SkillSumArray(), {circle(0), circle(1), circle(2), circle(0)},
                                      CircleSkill::Scale::PLAYER);
    for (std::size_t i = 0; i < player.skills.size(); ++i) {
      qobject_cast<SkillNumbers*>(copy("SkillNumbers", QRectF(660 + 58 * double(i), y + 14, 50, 44)))
          ->SetSkill(player.skills[i]);
    }
  }
  save("figures_list");
}

/// Two teams before their match; then the same while the opponent is not known.
void showNextMatch(World& world, const std::function<void(const QString&)>& save) {
  Sheet sheet(ground);
  auto* teams = copyTemplate<PlayerModelForMatch>("PlayerModelForMatch", stage().canvas());
  sheet.add(teams, QRectF(0, 100, 1280, 620));
  const auto home = players(world, 0, 3);
  // Three players from each side. The sheet stays up for both pictures, and only the teams are set
  // again.
  teams->SetModelsForMatch(home, players(world, 1, 3));
  save("figures_next_match");
  // An empty team stands for the unknown opponent.
  teams->SetModelsForMatch(home, {});
  save("figures_unknown_opponent");
}

}  // namespace

void showFigureSheets(const std::function<void(const QString& name)>& save) {
  // One world for all sheets, so the same club and player look alike from sheet to sheet. Each
  // function ends its sheet before the next begins, and no two overlap.
  World world{{}};
  showPlayers(world, save);
  showExpressions(world, save);
  showHeads(world, save);
  showStaff(save);
  showList(world, save);
  showNextMatch(world, save);
}
