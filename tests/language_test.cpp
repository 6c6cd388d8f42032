#include <QFile>
#include <QFontDatabase>
#include <QRawFont>

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "club/achievements/ClubAchievements_Slide.h"
#include "core/config/PageState.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/items/Fonts.h"
#include "platform/items/RichText.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/LanguageSelect_ModalContent.h"

class LanguageTest : public HubTest {
 protected:
  Found<LanguageSelect_ModalContent> choice() const { return onTop<LanguageSelect_ModalContent>(); }

  /// The button of a language in the choice, by what is written on it.
  Found<FlagButton> button(const QString& name) const {
    for (auto* button : choice()->findChildren<FlagButton*>()) {
      if (button->isActiveInScene() && button->labelText->text() == name) return button;
    }
    return nullptr;
  }

  void choose(const QString& name) {
    chooseLanguage();
    const auto isChosen = [](const FlagButton* button) {
      return button->isActiveInScene() && button->ButtonColor() == MainButton::ButtonColors::White;
    };
    ASSERT_TRUE(passUntil([&] { return std::ranges::any_of(choice()->findChildren<FlagButton*>(), isChosen); }));
    pass(1);
    choice()->scroller->setPosition(0);
    const auto isInSight = [&] {
      const FlagButton* found = button(name);
      return found && choice()->scroller->contains(
                          choice()->scroller->mapFromItem(found, {found->width() / 2, found->height() / 2}));
    };
    while (!isInSight()) {
      choice()->scroller->setPosition(choice()->scroller->position() + 75);
      ASSERT_LT(choice()->scroller->normalizedPosition(), 1.1);
    }
    const QPointer<ManagerHub_Slide> before(hub());
    tap(*button(name));
    ASSERT_TRUE(passUntil([&] { return !before && hub() && hub()->fixtures->GetNumberOfCells() > 0; }));
    pass(1);
    EXPECT_FALSE(Modal::Instance().IsVisible());
  }

  QStringList textsThatAreCut() {
    look();
    QStringList cut;
    for (const auto* label : PageManager::Instance().findChildren<Label*>()) {
      if (label->isActiveInScene() && !label->fits()) cut.append(label->shownText());
    }
    return cut;
  }
};

TEST_F(LanguageTest, TheWholeClientSpeaksAnotherLanguageAtATap) {
  const auto middleOnScreen = [](const SceneItem& item) { return item.mapToScene({item.width() / 2, 0}).x(); };
  const double place = middleOnScreen(*hub()->nextMatch);
  EXPECT_EQ(textsThatAreCut(), QStringList());

  choose("Deutsch");
  EXPECT_EQ(hub()->nextMatch->btnKickoff->labelText->text(), "Zum Spiel");
  EXPECT_EQ(topBar().buttonCash->labelText->text(),
            UtilityFunctions::CashToString(double(DataManager::Instance().CASH), true));
  EXPECT_EQ(textsThatAreCut(), QStringList());
  EXPECT_DOUBLE_EQ(middleOnScreen(*hub()->nextMatch), place);

  choose("العربية");
  EXPECT_EQ(server.requests("user/set-language").back()["language"], "ar-QA");
  EXPECT_EQ(DataManager::Instance().LANGUAGE, "ar-QA");
  EXPECT_EQ(hub()->nextMatch->btnKickoff->labelText->text(), "إلى المباراة");
  EXPECT_EQ(textsThatAreCut(), QStringList());
  EXPECT_DOUBLE_EQ(middleOnScreen(*hub()->nextMatch), 1280 - place);

  choose("English");  // which shows that taps find their way in the mirrored client, too
  EXPECT_DOUBLE_EQ(middleOnScreen(*hub()->nextMatch), place);
}

TEST_F(LanguageTest, WhatAnOldClubHasAchievedCanBeReadToTheEnd) {
  const Json done{{"type", "play_ball"}, {"claimed_time", 1766000000}, {"current_value", 10000}, {"goal_value", 10000}};
  server.alter("club/get-achievements2", {{"data", {{"achievements", Json::array({done})}}}});
  for (const QString& language : LocalizeHelper::OwnLanguages()) {
    translations().setLanguage(language);
    open<ClubAchievements_Slide>(PageState::Page_Achievements);
    EXPECT_EQ(textsThatAreCut(), QStringList()) << language.toStdString();
  }
}

TEST_F(LanguageTest, AMirroredClientFillsEachWindow) {
  translations().setLanguage("ar-QA");
  QWindow& window = stage().window();
  const QSize before = window.size();
  for (const QSize size : {QSize(1560, 720), before}) {
    window.resize(size);
    QCoreApplication::processEvents();
    EXPECT_DOUBLE_EQ(stage().canvas()->mapToScene({0, 0}).x(), size.width());
  }
}

TEST_F(LanguageTest, ALanguageWithoutTextsSpeaksEnglish) {
  translations().setLanguage("sv-SE");
  EXPECT_EQ(hub()->nextMatch->btnKickoff->labelText->text(), "To the match");
}

TEST(LanguagesTest, CapitalsFollowTheLanguage) {
  const struct {
    const char *language, *text, *capitals;
  } cases[]{{"tr-TR", "istatistik", "İSTATİSTİK"},
            {"tr-TR", "<name>Holbridge</name> ligi", "HOLBRIDGE LİGİ"},
            {"gr-GR", "επισκόπηση", "ΕΠΙΣΚΟΠΗΣΗ"},
            {"en-GB", "Boots &amp; all", "BOOTS &amp; ALL"}};
  for (const auto& [language, text, capitals] : cases) {
    translations().setLanguage(language);
    EXPECT_EQ(RichText::toHtml("<uppercase>" + QString(text), 20, "#ffffff"), capitals);
  }
}

TEST(LanguagesTest, EachOfferedLanguageHasTextsThatOurFontsCanWrite) {
  const QString minus(QChar(0x2212));  // begins negative amounts in Norwegian
  for (const QString& language : LocalizeHelper::OwnLanguages()) {
    QFile file(":/texts/" + language + ".json");
    ASSERT_TRUE(file.open(QIODevice::ReadOnly)) << qPrintable(language);
    const QString texts = file.readAll() + minus;
    const QSet<QChar> letters(texts.begin(), texts.end());
    translations().setLanguage(language);
    for (const QFont& font : {Fonts::text(false), Fonts::text(true), Fonts::title()}) {
      std::vector<QRawFont> faces;
      for (const QString& family : font.families()) {
        QFont face(family);
        face.setWeight(QFont::Weight(font.weight()));
        faces.push_back(QRawFont::fromFont(face, QFontDatabase::Any));
      }
      for (const QChar letter : letters) {
        if (letter.isSpace()) continue;
        EXPECT_TRUE(std::any_of(faces.begin(), faces.end(), [&](auto& face) { return face.supportsCharacter(letter); }))
            << qPrintable(language) << " has no " << std::hex << int(letter.unicode()) << " in "
            << qPrintable(font.toString());
      }
    }
  }
}

TEST_F(LanguageTest, OnlyLanguagesOfThisGameAreOffered) {
  server.fail("user/get-languages", {.body = R"({"data": {"languages": [{"suffix": "pt-BR", "language": "Português"},
                                     {"suffix": "en-GB", "language": "English", "country": "en"}]}})"});
  chooseLanguage();
  ASSERT_TRUE(passUntil([&] { return choice()->scroller->GetNumberOfCells() > 0; }));
  const auto* row = qobject_cast<LanguageButton*>(choice()->scroller->CellViewAt(0));
  EXPECT_EQ(choice()->scroller->GetNumberOfCells(), 1);
  EXPECT_EQ(row->buttonLeft->labelText->text(), "English");
  EXPECT_FALSE(row->buttonRight->isActive());
}
