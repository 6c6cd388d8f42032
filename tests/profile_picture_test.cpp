#include <QImageWriter>
#include <QRandomGenerator>

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "platform/device/DataFolder.h"
#include "platform/device/ImagePicker.h"
#include "platform/items/OutsidePicture.h"
#include "platform/items/Pictures.h"
#include "put.h"
#include "ui/modals/SystemMessages.h"
#include "ui/widgets/clubs/LogoHelper.h"
#include "ui/widgets/clubs/ProfilePicture.h"

class ProfilePictureTest : public HubTest {
 protected:
  void SetUp() override {
    LogoHelper::Instance().pictures.clear();
    HubTest::SetUp();
  }

  /// The user chooses this file whenever he is asked for a picture.
  void choose(const QString& file) {
    imagePicker() = [file](const QString&, const auto& onPicked) { onPicked(file); };
    LogoHelper::Instance().UploadNewClubLogo();
  }

  static std::optional<QImage> kept(qint64 user) { return LogoHelper::Instance().pictures.get(QString::number(user)); }
};

TEST_F(ProfilePictureTest, ALatePictureNeverLandsOnAnotherUsersRow) {
  auto* row = put<ProfilePicture>(stage().canvas());
  row->setSize({64, 64});
  server.fail("files/get-profile-image", {.type = "image/png", .body = {}, .delay = 300});
  row->SetPicture(7'000'000'003);  // its reply comes last
  row->SetPicture(7'000'000'004);
  ASSERT_TRUE(passUntil([&] { return kept(7'000'000'004).has_value(); }));
  pass(1);
  const QImage shown = row->image();
  ASSERT_TRUE(passUntil([&] { return kept(7'000'000'003).has_value(); }));
  pass(1);
  EXPECT_EQ(row->image(), shown);
  EXPECT_EQ(row->opacity(), 1);

  const std::size_t asked = server.requests("files/get-profile-image").size();
  row->SetPicture(7'000'000'003);  // it was kept all the same
  EXPECT_EQ(server.requests("files/get-profile-image").size(), asked);

  gameClock().setWallTime(gameClock().utcNow().addSecs(601));
  row->SetPicture(7'000'000'003);  // but he may have changed it since
  EXPECT_TRUE(passUntil([&] { return server.requests("files/get-profile-image").size() > asked; }));
  gameClock().setWallTime({});
  row->destroy();
  frame();
}

TEST_F(ProfilePictureTest, WhoHasNoPictureOrADrawingIsShownWithADrawnFace) {
  qint64 user = 7'000'000'005;
  for (const char* file : {"", R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>)"}) {
    server.fail("files/get-profile-image", {.type = "image/png", .body = file});
    LogoHelper::Instance().GetLogoFromServer(QString::number(++user), {owner, [](const QImage&, const QString&) {}});
    ASSERT_TRUE(passUntil([user] { return kept(user).has_value(); }));
    const QString face = QStringLiteral("managers/%1").arg(user % 16);
    EXPECT_EQ(*kept(user), atMost(256, Pictures::draw(face, {}))) << file;
  }
}

TEST_F(ProfilePictureTest, ANewPictureFromAFileIsShownOnTheHub) {
  const qint64 user = DataManager::Instance().USERID;
  ASSERT_TRUE(passUntil([&] { return kept(user).has_value(); }));
  QImage chosen(100, 80, QImage::Format_RGB32);
  chosen.fill(QColor(200, 30, 30));
  const QString file = dataFolder() + "/me.jpg";
  QImageWriter camera(file);
  camera.setTransformation(QImageIOHandler::TransformationRotate90);  // held upright
  ASSERT_TRUE(camera.write(chosen));
  const Owner owner;
  int changes = 0;
  LogoHelper::Instance().OnSpriteGet.add(owner, [&] { ++changes; });

  choose(file);
  ASSERT_TRUE(passUntil([&] { return changes > 0; }));
  const QImage sent = QImage::fromData(server.requests("user/set-profile-image").back().file);
  EXPECT_EQ(changes, 1);
  EXPECT_EQ(sent.size(), chosen.size().transposed());
  EXPECT_FALSE(Modal::Instance().IsVisible());
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  ASSERT_TRUE(passUntil([&] { return hub()->panel->managerPicture->opacity() == 1; }));
  EXPECT_EQ(hub()->panel->managerPicture->image().size(), sent.size());
}

TEST_F(ProfilePictureTest, APhotoIsSentAsSmallAsAnybodySeesIt) {
  const QString file = dataFolder() + "/photo.jpg";
  ASSERT_TRUE(QImage(4000, 3000, QImage::Format_RGB32).save(file));
  choose(file);
  ASSERT_TRUE(passUntil([this] { return !server.requests("user/set-profile-image").empty(); }));
  EXPECT_EQ(QImage::fromData(server.requests("user/set-profile-image").back().file).size(), QSize(512, 384));
  load();
}

TEST_F(ProfilePictureTest, WhatIsNoPictureIsNotSent) {
  choose("");
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  choose(":/texts/en-GB.json");
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  const auto message = onTop<DataError_MoadalContent>();
  ASSERT_TRUE(message);
  EXPECT_EQ(message->errorMsg->text(), "Sorry, image not found");
  EXPECT_TRUE(server.requests("user/set-profile-image").empty());
}

TEST_F(ProfilePictureTest, WhatTheServerRefusesIsSaidAndNotShown) {
  QImage noise(800, 800, QImage::Format_RGB32);  // a PNG can't make it smaller
  QRandomGenerator(1).fillRange(reinterpret_cast<quint32*>(noise.bits()), noise.width() * noise.height());
  const Owner owner;
  LogoHelper::Instance().OnSpriteGet.add(owner, [] { ADD_FAILURE() << "a refused picture is shown"; });
  LogoHelper::Instance().Upload(noise);
  EXPECT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
}
