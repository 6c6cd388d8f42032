#pragma once

#include "players/binder/Binder.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The club's players: as a book of cards, or as lists of their skills or of their season. One button chooses the view
/// and the order, and the device remembers both. A tap on a player opens his card.
class Squad_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Squad_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Binder, binder)
  WIDGET(SceneItem, squadListView)  // the statistics
  WIDGET(Scroller, simpleSquadScroller)
  WIDGET(SceneItem, squadListAdvancedView)  // the skills
  WIDGET(Scroller, advancedSquadScroller)
  WIDGET(Label, playerCount)
  WIDGET(MainButton, buttonFilter)
  Q_PROPERTY(int displayOption READ displayOption NOTIFY viewChanged)
  Q_PROPERTY(int sortingOption READ sortingOption NOTIFY viewChanged)

 public:
  enum DisplayOption { BOOK, LIST, STATS };
  Q_ENUM(DisplayOption)

  int displayOption() const;
  int sortingOption() const { return int(order_); }

 Q_SIGNALS:
  void viewChanged();

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  void OpenFilter();
  /// After a sale or a training the list stays where it is.
  void ShowPlayers(bool keepsPosition = false);
  void ShowView();
  std::vector<Zarvo::Player> SortedPlayers() const;
  void FillSquadSimpleData(const std::vector<Zarvo::Player>& sorted, bool keepsPosition);
  void FillSquadAdvancedData(const std::vector<Zarvo::Player>& sorted, bool keepsPosition);
  void RemovePlayerElementFromData(qint64 playerId);
  void OnPlayerTrained(const Zarvo::Player& player);

  // A hand shows new managers how to go on: by a swipe, or with the player of a lesson.
  void SetupTutorialHand();
  void CompleteTutorial();

  std::vector<Zarvo::Player> savedPlayerList_;
  SortingOption order_ = SortingOption::DONT_SORT;  // of the players shown: lessons have an order of their own
  TutorialHand hand_;
  qint64 taughtPlayer_ = 0;  // whom a lesson is about: he comes first until his card is opened
};
