/*
 * Fills the rows of the match report from their data, setting the stored properties and the labels
 * before one changed() tells the scene.
 */
#include "match_screens/report/MatchEventTitleRow.h"

#include "platform/items/RichText.h"

namespace {

// An empty name hides the picture and leaves its old sprite alone.
void showPicture(Picture& picture, const QString& sprite) {
  picture.setActive(!sprite.isEmpty());
  if (!sprite.isEmpty()) picture.setSprite(sprite);
}

}  // namespace

void MatchEventTitleRow::SetData(const ReportEvent& event) {
  isHome_ = event.isHome;
  isGoal_ = event.isGoal;
  // An event counts as open only if it has words left to unfold.
  isOpen_ = event.isOpen && event.firstHidden() < event.words.size();
  colour_ = event.colour;
  text_Min->setText(event.minute);
  penalties->setActive(event.minute.isEmpty());
  showPicture(*icon1, event.icon1);
  showPicture(*icon2, event.icon2);
  // Without a name the first words stand in, so such an event needs at least one.
  text_Name1->setText(event.name1.isEmpty() ? event.words.front() : RichText::plain(event.name1));
  text_Name2->setPlainText(event.name2);
  score->setActive(event.isGoal);
  // The kicks of a shoot-out stand below the goals, so that the scorer's name has room.
  score->setText(QString(event.score).replace("\u00A0(", "\n("));
  photo->setActive(event.player);
  if (event.player) photo->SetTexture(*event.player, Qt::transparent);
  Q_EMIT changed();
}

void MatchEventTextRow::SetData(const ReportWords& line) {
  isHome_ = line.isHome;
  isLast_ = line.isLast;
  words->setText(line.text);
  Q_EMIT changed();
}
