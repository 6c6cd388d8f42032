#pragma once

#include "players/binder/BookLeaf.h"
#include "players/binder/PlayerOrder.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/widgets/lists/CustomSwipe.h"

/// A book of players: eight small cards a spread, dealt one after the other. It is leafed through by swipes or buttons.
/// A player who is sold leaves it. For lists that go on at the server it asks for more when its end is reached.
class Binder : public CustomSwipe {
  Q_OBJECT
  QML_NAMED_ELEMENT(BinderBehaviour)
  WIDGET(SceneItem, book)
  WIDGET(BookLeaf, leftPage)
  WIDGET(BookLeaf, singlePage)
  WIDGET(QQuickItem, cards)  // one for each place of a spread
  WIDGET(MainButton, buttonLeft)
  WIDGET(MainButton, buttonRight)
  Q_PROPERTY(bool showTransferPriceLabels MEMBER showTransferPriceLabels)
  Q_PROPERTY(bool showSellPriceIfValueSorted MEMBER showSellPriceIfValueSorted)
  Q_PROPERTY(int currentPage READ currentPage NOTIFY turned)
  Q_PROPERTY(int numberOfPages READ numberOfPages NOTIFY turned)
  Q_PROPERTY(bool goesOn READ goesOn NOTIFY turned)
  Q_PROPERTY(bool isWhole READ isWhole NOTIFY turned)

 public:
  static constexpr int cardsOnSpread = 8;
  static constexpr int lastReplySize = 15;  // a reply with so few players, or fewer, is the last one

  /// Opens the book with these players.
  void Activate(std::vector<Zarvo::Player> players, SortingOption order);
  /// More of a list that goes on.
  void UpdatePlayersData(const std::vector<Zarvo::Player>& more, bool goToNextPage);
  /// Loading more players has failed: turning the last page asks again.
  void RequestFailed() { requestForMorePlayersSent_ = false; }
  void SortPlayers(SortingOption order, bool goToFirstPage = true);
  /// The same players, one of them with new skills or a new price: nothing is dealt anew.
  void RefreshPlayer(const Zarvo::Player& player);
  void PlayerSoldNumber(qint64 playerId);
  /// The cards of a spread, dealt or not.
  std::vector<PlayerCardController2D*> Places() const;
  int CurrentPlayersInBinder() const { return int(players_.size()); }

  void NextPage();
  void PreviousPage();

  int currentPage() const { return currentPage_; }
  int numberOfPages() const { return (CurrentPlayersInBinder() + cardsOnSpread - 1) / cardsOnSpread; }
  bool goesOn() const { return currentPage_ + 1 < numberOfPages() || !isWhole(); }
  /// Before that nobody knows how many pages there are.
  bool isWhole() const { return !enableContinousLoading || continousLoadEndReached_; }

  std::function<void()> OnAdditionalPlayersRequest;
  std::function<void()> OnGoToNextPage;

  bool showTransferPriceLabels = false;
  bool showSellPriceIfValueSorted = false;
  bool enableContinousLoading = false;

 Q_SIGNALS:
  void turned();

 protected:
  void componentComplete() override;

 private:
  void GoToPage(int page);
  void RespawnCards(double delay);
  void Deal(PlayerCardController2D& card, const Zarvo::Player& player);
  void ShowPlayer(PlayerCardController2D& card, const Zarvo::Player& player);
  void ReducePrices();

  std::vector<Zarvo::Player> players_;
  SortingOption sortingOption_ = SortingOption::DONT_SORT;
  int currentPage_ = 0;
  bool requestForMorePlayersSent_ = false;
  bool continousLoadEndReached_ = false;
};
