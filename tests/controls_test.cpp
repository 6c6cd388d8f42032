/*
 * Plays with the controls of a demo page as a finger would, and checks what they report, show and
 * ask. Taps and drags go through the stage, and time moves on by frame() and pass(), so pauses
 * between taps are part of what is tested. Much of it concerns MainButton, which may ask a second
 * time before it calls ButtonClick. The rest covers labels and their rich text, which must fit a
 * given width, and the stored preferences.
 */
#include <QFile>
#include <QTextBlock>
#include <QTextDocument>

#include "core/util/InlineFlags.h"
#include "platform/device/Preferences.h"
#include "platform/items/InputField.h"
#include "platform/items/Label.h"
#include "platform/items/RichText.h"
#include "platform/items/Slider.h"
#include "platform/items/Toggle.h"
#include "platform/scene/Templates.h"
#include "put.h"
#include "testing/Play.h"
#include "testing/Touchscreen.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/lists/Carousel.h"

// Each test gets its own copy of the demo page. The page is made once the base class has set up
// the stage, and deleted before the base class goes.
class ControlsTest : public Play {
 protected:
  ~ControlsTest() override { delete page; }

  template <class Control>
  Control& find(const char* name) {
    // The name has to belong to a child of exactly this kind of control, since findChild gives
    // null for anything else.
    return *page->findChild<Control*>(name);
  }

  QQuickItem* page = copyTemplate("Demo/Controls", stage().canvas());
};

TEST_F(ControlsTest, OneOfAGroupIsOnAndASilentChangeIsNotReported) {
  frame();
  std::vector<std::pair<std::string, bool>> heard;
  Owner owner;
  for (const char* name : {"small", "large", "sound"}) {
    find<Toggle>(name).onValueChanged.add(owner, [&, name](bool isOn) { heard.emplace_back(name, isOn); });
  }
  // The change comes in two reports, first "small" going off, then "large" going on. The second
  // tap adds none, because the chosen one of a group stays on.
  tap(find<Toggle>("large"));
  tap(find<Toggle>("large"));
  // Nothing is heard of this, yet the state has changed: the tap that follows turns the sound off,
  // not on.
  find<Toggle>("sound").setOnSilently(true);
  tap(find<Toggle>("sound"));
  using Heard = std::pair<std::string, bool>;
  EXPECT_THAT(heard, testing::ElementsAre(Heard("small", false), Heard("large", true), Heard("sound", false)));
}

TEST_F(ControlsTest, ASmallButtonTakesTheFingerBesideItWhereThereIsRoom) {
  page->setVisible(false);  // so there is room
  // 0.14 inches on the glass, converted to units of the stage, so the button is equally small on
  // any density of dots.
  const double small = 0.14 * stage().dotsPerInch() / stage().dotsPerUnit();
  std::array<int, 2> taps{};
  const auto add = [&](QPointF place, int button) {
    auto* added = put<ButtonClickBehaviour>(stage().canvas());
    added->setSize({small, small});
    added->setWorldPosition(place);
    added->OnButtonClick = [&taps, button] { ++taps[std::size_t(button)]; };
    return std::unique_ptr<ButtonClickBehaviour>(added);
  };
  // The button reaches 0.5 of its size from its middle. A tap at 0.8 lies 0.3 outside and still
  // counts, one at 1.6 lies 1.1 outside and doesn't.
  const QPointF place(0, 0), besides(small * 0.8, 0);
  const auto button = add(place, 0);
  tap(place + besides);
  EXPECT_THAT(taps, testing::ElementsAre(1, 0));
  tap(place + 2 * besides);
  EXPECT_THAT(taps, testing::ElementsAre(1, 0)) << "too far away";
  // The neighbour's middle is at 1.04 sizes, so it covers 0.54 to 1.54 and the tap at 0.8 falls
  // right on it. It takes that tap only after it has been there for a while; until then neither
  // button counts it.
  const auto neighbour = add(place + 1.3 * besides, 1);
  tap(place + besides);
  EXPECT_THAT(taps, testing::ElementsAre(1, 0)) << "a second tap isn't meant for what has just come";
  pass(0.5);
  tap(place + besides);
  EXPECT_THAT(taps, testing::ElementsAre(1, 1)) << "what is there comes first";
}

TEST_F(ControlsTest, ASliderFollowsTheFingerInWholeSteps) {
  frame();
  auto& slider = find<Slider>("steps");
  int deselected = 0;
  Owner owner;
  slider.onDeselect.add(owner, [&] { ++deselected; });
  const QPointF middle = slider.worldPosition();
  drag(middle, middle + QPointF(150, 0), 0.3);
  EXPECT_EQ(slider.value(), 6);
  // This goes far beyond the end of the track, where the value stops at 7. Each drag ends in one
  // onDeselect, whatever the value.
  drag(middle, middle + QPointF(600, 0), 0.3);
  EXPECT_EQ(slider.value(), 7);
  EXPECT_EQ(deselected, 2);
}

TEST_F(ControlsTest, AFieldTakesFocusAndReportsEveryChange) {
  frame();
  auto& field = find<InputField>("name");
  QStringList texts;
  Owner owner;
  field.onChanged.add(owner, [&](const QString& text) { texts.append(text); });
  tap(field);
  EXPECT_TRUE(field.input->hasFocus());
  field.setText("Rovers");
  EXPECT_EQ(texts, QStringList{"Rovers"});
  field.setActive(false);
  EXPECT_FALSE(field.input->hasFocus());
}

TEST_F(ControlsTest, APriceAsksForTheSecondPressWhereItHurts) {
  auto& button = find<MainButton>("price");
  const auto price = [&] { return button.property("labelTextCurrency").value<Label*>()->text(); };
  // The second press is asked for from 100 on; 99 goes without it.
  button.SetLabelZarvo(99);
  EXPECT_FALSE(button.useConfirm);
  button.SetLabelZarvo(100);
  EXPECT_TRUE(button.useConfirm);
  // With -1 the words stand in place of a price and there is nothing to confirm, whereas 0 with
  // words is still an offer that asks.
  button.SetLabelCash(-1, "Sold");
  EXPECT_EQ(price(), "Sold");
  EXPECT_FALSE(button.useConfirm);
  button.SetLabelCash(0, "Free");
  EXPECT_EQ(price(), "Free");
  EXPECT_TRUE(button.useConfirm);
  // The short form is cut, not rounded: 1,259,340 would round to 1.3M but reads 1.2M. While the
  // button asks, the full sum is shown.
  button.SetLabelCash(1'259'340);
  EXPECT_EQ(price(), "<sprite=3>1.2M");
  tap(button);
  pass(0.5);
  EXPECT_EQ(price(), "<sprite=3>1,259,340") << "what he agrees to";
  // A new price doesn't end the question; it appears in full at once and turns into the short form
  // when the time for the answer has run out.
  button.SetLabelCash(1'159'340);
  EXPECT_EQ(price(), "<sprite=3>1,159,340") << "it has fallen meanwhile";
  pass(MainButton::CONFIRM_TIME_OUT + 0.5);
  EXPECT_EQ(price(), "<sprite=3>1.1M");
}

TEST_F(ControlsTest, WhoTapsOnAndOnDoesNothingForGood) {
  frame();
  auto& button = find<MainButton>("price");
  int times = 0;
  button.ButtonClick = [&] { ++times; };
  // Taps six times and returns how many of them counted. The second passed beforehand keeps a
  // series apart from the one before, and cancelling at the end takes back a question that would
  // swallow the first tap of the next.
  const auto tapOn = [&](double pause) {
    times = 0;
    pass(1);
    for (int i = 0; i < 6; ++i) {
      tap(button);
      // The tap itself takes up the two frames that are subtracted, so that the taps follow each
      // other at the given pause.
      pass(pause - 2 * usualFrame);
    }
    button.CancelConfirmAnimation(true);
    return times;
  };
  // The cases share one button and build on each other, so their order matters: "confirmed" first
  // has to clear the isFinal that "final" has set. With a question, six calm taps give 2 clicks
  // and not 3, so it isn't simply every second tap that agrees; at a high price just one gets
  // through.
  struct {
    const char* what;
    std::function<void()> begin;
    int quickly, calmly;
  } cases[]{{"any other", [&] { button.SetLabel("Next"); }, 6, 6},
            {"final", [&] { button.isFinal = true; }, 1, 6},
            {"confirmed", [&] { button.isFinal = false, button.useConfirm = true; }, 0, 2},
            {"paid", [&] { button.SetLabelZarvo(5); }, 1, 6},
            {"dearly paid", [&] { button.SetLabelZarvo(100); }, 0, 1}};
  for (const auto& [what, begin, quickly, calmly] : cases) {
    SCOPED_TRACE(what);
    begin();
    EXPECT_EQ(tapOn(0.37), quickly);
    EXPECT_EQ(tapOn(0.47), calmly);
  }
}

TEST_F(ControlsTest, TwoFingersThatDrumPayNoSoonerThanOne) {
  frame();
  auto& button = find<MainButton>("price");
  button.SetLabelZarvo(5);
  int times = 0;
  button.ButtonClick = [&] { ++times; };
  const QPointF place = button.worldPosition(), aside(button.width() * 0.4, 0);
  // The first pair of fingers drums on both halves of the button, 0.4 of its width from the
  // middle. In the second pair the right finger lands 3.6 widths away, so ten of the twenty taps
  // hit the button. Taps beside it must not make those on it look calm.
  for (const auto& [left, right] : {std::pair(place - aside, place + aside), std::pair(place, place + 9 * aside)}) {
    pass(1);
    times = 0;
    for (int i = 0; i < 20; ++i) {
      tap(i % 2 ? right : left);
      pass(0.1);
    }
    EXPECT_EQ(times, 1);
  }
}

TEST_F(ControlsTest, AFingerThatLiesThereAgreesToNothingNew) {
  frame();
  auto& button = find<MainButton>("price");
  int times = 0;
  button.ButtonClick = [&] { ++times; };
  Touchscreen glass;
  const QPointF place = button.worldPosition();
  // Changes something while finger 1 is down, and lifts it a second later at the same place.
  // Without the change this would be an ordinary press.
  const auto holdWhile = [&](const std::function<void()>& change) {
    pass(1);
    glass.press(1, place), frame();
    pass(0.5);
    change();
    pass(1);
    glass.lift(1, place), frame();
  };
  button.SetLabelZarvo(5);
  // Both prices are below 100, so no question protects the player here; the press itself has to
  // lapse when the price rises under it.
  holdWhile([&] { button.SetLabelZarvo(50); });
  EXPECT_EQ(times, 0) << "the price has risen";
  button.SetLabelZarvo(100);
  // Finger 2 taps and thereby opens the question while finger 1 still lies there. Lifting finger 1
  // must not count as the answer, so the question stays open.
  holdWhile([&] {
    glass.press(2, place), frame();
    glass.lift(2, place), frame();
  });
  EXPECT_EQ(times, 0) << "another finger has brought the question";
  EXPECT_TRUE(button.asksAgain());
}

TEST_F(ControlsTest, OneQuestionEndsAnother) {
  frame();
  auto& one = find<MainButton>("price");
  // The pointer deletes the button at the end of the test body, before the fixture deletes the
  // page that is its parent.
  const std::unique_ptr<MainButton> other(copyTemplate<MainButton>("Widgets/MainButton", page));
  for (MainButton* button : {&one, other.get()}) {
    button->useConfirm = true;
    tap(*button);
    pass(0.5);
    EXPECT_TRUE(button->asksAgain());
  }
  EXPECT_FALSE(one.asksAgain());
}

TEST_F(ControlsTest, AButtonThatNobodyConfirmedHasItsColourAgain) {
  frame();
  auto& button = find<MainButton>("price");
  // The kind differs from the template's, so the colour that returns must be the one the button
  // had when the question began.
  button.setKind("danger");  // while it is shown
  button.useConfirm = true;
  tap(button);
  pass(0.5);
  EXPECT_EQ(button.color(), Look::reward());
  pass(MainButton::CONFIRM_TIME_OUT + 0.5);
  EXPECT_EQ(button.color(), Look::danger());
}

TEST_F(ControlsTest, ACarouselGoesRound) {
  frame();
  auto& pages = find<Carousel>("pages");
  // With a single page there is nowhere to go, so the arrow is hidden. With three, the left arrow
  // leads from the first page to the last, dot 2, and the right one from there back to dot 0.
  pages.SetCarousel(1);
  EXPECT_FALSE(pages.button_Left->isActive());
  pages.SetCarousel(3);
  pass(0.5);
  tap(*pages.button_Left);
  EXPECT_EQ(pages.activeDot(), 2);
  pass(0.5);
  tap(*pages.button_Right);
  EXPECT_EQ(pages.activeDot(), 0);
}

TEST_F(ControlsTest, TwoQuickTapsOnARowCountOnce) {
  frame();
  auto& row = find<ClickableRow>("row");
  int clicks = 0;
  row.OnButtonClick = [&] { ++clicks; };
  tap(row);
  tap(row);
  EXPECT_EQ(clicks, 1);
  pass(0.2);
  tap(row);
  EXPECT_EQ(clicks, 2);
}

TEST_F(ControlsTest, AnItemKeepsItsPlaceUnderAnotherParent) {
  // The item is declared after its later parent and is therefore destroyed before it.
  SceneItem turned(stage().canvas()), item(stage().canvas());
  turned.setSize({100, 100});
  turned.setLocalPosition({200, 50});
  turned.setLocalScale(2);
  item.setSize({10, 10});
  item.setLocalPosition({-40, 30});
  item.setSceneParent(&turned);
  EXPECT_NEAR(item.worldPosition().x(), -40, 0.01);
  EXPECT_NEAR(item.worldPosition().y(), 30, 0.01);
  // The parent stands at 200 and doubles its contents, so the place inside it is (-40 - 200) / 2 =
  // -120.
  EXPECT_NEAR(item.localPosition().x(), -120, 0.01);
}

TEST(RichTextTest, SurvivesWrongNestingAndShowsForeignTextAsItIs) {
  // Each stretch of text gets a span of its own with all styles in force there, so tags that close
  // in the wrong order can't produce crossed HTML: b is bold and red, c only red, d plain.
  EXPECT_EQ(RichText::toHtml("<b>a<color=red>b</b>c</color>d", 20, "#ffffff"),
            "<span style=\"font-weight:700;\">a</span><span style=\"font-weight:700;color:red;\">b</span>"
            "<span style=\"color:red;\">c</span>d");
  EXPECT_EQ(RichText::toHtml(RichText::plain("<b>A & B</b>"), 20, "#ffffff"), "&lt;b&gt;A &amp; B&lt;/b&gt;");
  EXPECT_EQ(RichText::withoutTags("<sprite=4> 12 <size=+5>x</size>"), " 12 x");
  // Only the colour before the semicolon is taken over; the rest would otherwise become part of
  // the style attribute.
  EXPECT_EQ(RichText::toHtml("<color=red;background-image:url(/dev/zero)>a", 20, "#ffffff"),
            "<span style=\"color:red;\">a</span>");
}

TEST_F(ControlsTest, AColourThatChangesAloneIsSeen) {
  Label label(page);
  // The QML engine calls this for items that it creates; a label made in C++ has to be completed
  // by hand.
  static_cast<QQmlParserStatus&>(label).componentComplete();
  label.setPlainText("IIII");
  const auto shows = [&](Qt::GlobalColor colour) {
    label.setColor(colour);
    frame();
    const QImage picture = look().convertToFormat(QImage::Format_RGB32);
    // In this format a pixel takes four bytes and lines have no padding, so the picture can be
    // read as one run. Its alpha is full, as it is in rgb(), so whole values can be compared.
    const auto* pixels = reinterpret_cast<const QRgb*>(picture.constBits());
    return std::count(pixels, pixels + picture.width() * picture.height(), QColor(colour).rgb()) > 0;
  };
  EXPECT_TRUE(shows(Qt::magenta));
  EXPECT_TRUE(shows(Qt::cyan));
}

constexpr double narrowed = 200 / 0.75;  // letters that fill 200 units when they are drawn as narrow as can be

TEST_F(ControlsTest, ALongNameEndsInDotsWhateverItsSigns) {
  // The second name holds signs that mean something in HTML. Set as plain text, they must neither
  // vanish nor keep the name from being cut.
  for (const QString name : {"Wanderers ", "A & B <i>Wanderers</i> "}) {
    Label label(page);
    static_cast<QQmlParserStatus&>(label).componentComplete();
    label.setSize({200, 30});
    label.setPlainText(name.repeated(10));
    frame();
    EXPECT_TRUE(label.childItems().front()->property("truncated").toBool()) << name.toStdString();
    EXPECT_EQ(label.shownText(), name.repeated(10));

    // With a flag at the end, cutting off whatever sticks out would take the flag first. The text
    // itself has to become shorter, until it is at most 266.7 units wide and, drawn at 0.75, fills
    // the 200.
    label.setText(RichText::plain(name.repeated(10)) + InlineFlags::getFlag("es"));
    frame();
    EXPECT_LE(label.childItems().front()->implicitWidth(), narrowed) << "a flag behind it stays in sight";
    EXPECT_FALSE(label.fits());
  }
}

TEST_F(ControlsTest, ASentenceThatIsTooLongKeepsTheCoinAtItsBeginning) {
  Label label(page);
  static_cast<QQmlParserStatus&>(label).componentComplete();
  label.setSize({200, 30});
  label.setText("For you: <sprite=5> 10. Spend it on something that you have wanted for a long time!");
  frame();
  // The first child is the item that draws, so this is the text after shortening, with the coin
  // already turned into an image.
  const QString shown = label.childItems().front()->property("text").toString();
  EXPECT_LE(label.childItems().front()->implicitWidth(), narrowed);
  EXPECT_TRUE(shown.contains("For you:") && shown.contains("<img") && shown.contains("…")) << shown.toStdString();
}

TEST_F(ControlsTest, AFlagMakesRoomForAWholeName) {
  Label label(page);
  static_cast<QQmlParserStatus&>(label).componentComplete();
  label.setPlainText("Newmarket Town");
  // The width is measured with the name alone, before the flag is added. At 0.7 of it there isn't
  // room for both, and the flag is what gives way: the drawn text is the bare name without dots.
  label.setSize({label.preferredWidth() * 0.7, 30});
  label.setText("Newmarket Town" + InlineFlags::getFlag("es"));
  frame();
  EXPECT_EQ(label.childItems().front()->property("text").toString(), "Newmarket Town");
}

TEST(RichTextTest, ACoinStaysOnTheLineOfItsSumAndOfWhatEndsTheSentence) {
  QTextDocument page;
  page.setHtml(RichText::toHtml("Here are <nobr><sprite=4> 123.4M</nobr>!", 20, "#ffffff"));
  // Many widths are tried so that the line breaks in a different place each time. The document
  // holds an image as one replacement character, which shows the line the coin is on; the
  // exclamation mark stands outside the nobr and must stay with the sum all the same.
  for (int width = 60; width < 260; width += 10) {
    page.setTextWidth(width);
    const QTextBlock text = page.firstBlock();
    for (int i = 0; i < text.layout()->lineCount(); ++i) {
      const QTextLine line = text.layout()->lineAt(i);
      const QString words = text.text().mid(line.textStart(), line.textLength());
      EXPECT_EQ(words.contains(QChar::ObjectReplacementCharacter), words.contains("123.4M!")) << words.toStdString();
    }
  }
}

TEST(PreferencesTest, KeepsItsValuesAndItsOwnersSecret) {
  const QString file = qEnvironmentVariable("ZYK_DATA") + "/test.json";
  {
    // The block ends the first object before the file is read, so the second one knows just what
    // was stored.
    Preferences stored(file);
    stored.setInt("number", 5);
    stored.setFloat("share", 0.5);
    stored.setText("name", "Änne");
  }
  const Preferences again(file);
  EXPECT_EQ(again.getInt("number"), 5);
  // The key exists but holds text, so the given default comes back.
  EXPECT_EQ(again.getInt("name", 3), 3);
  EXPECT_EQ(again.getText("name"), "Änne");
  EXPECT_EQ(QFile::permissions(file) & (QFile::ReadGroup | QFile::ReadOther), QFile::Permissions());
}
