#pragma once

#include "market/results/AttributesScrollerController.h"
#include "market/results/WageHandler.h"
#include "platform/device/Http.h"
#include "players/binder/Binder.h"
#include "ui/widgets/Waiting.h"

struct TransferListReply {
  std::vector<Zarvo::Player> transfers;
  std::optional<double> maximumBudget;  // for wages; 0 for no limit
  double currentBudget = 0;
};
void read(const Json& json, TransferListReply& reply);

/// The players on the market that fit a search, in a book of cards or in a table with all their skills, and what the
/// wages leave room for. More players are loaded as the user turns the pages. A tap on a player opens his card, where
/// he can be bought.
class TransferResults : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TransferResultsBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Binder, binder)
  WIDGET(AttributesScrollerController, attributes)
  WIDGET(WageHandler, wages)
  WIDGET(MainButton, buttonBackToSearch)
  WIDGET(MainButton, buttonView)
  Q_PROPERTY(bool isTable READ isTable NOTIFY viewChanged)

 public:
  static constexpr int resultsPerLoad = 16;  // after fewer than that there is nobody left

  /// Whether there is anybody.
  std::function<void(bool)> OnPlayersFound;

  void Search(const Http::Fields& request, bool forGoalkeepers);
  bool isTable() const { return showsTable_; }
  /// The form opens anew, with the search as it was.
  static void BackToSearch();

 Q_SIGNALS:
  void viewChanged();

 protected:
  void componentComplete() override;

 private:
  void PlayersFound(const TransferListReply& reply);
  void ShowWages(const TransferListReply& reply);
  void ShowView();
  void SwitchView();
  void LoadAdditionalEntries();
  void OnAdditionalPlayersLoadSuccess(const TransferListReply& reply);
  /// Prices have fallen since they came.
  void AgePrices();
  /// What the list or a player's card tells now.
  void Refresh(const Zarvo::Player& now);
  void Remove(qint64 player);
  void DropEnded();
  /// When the next offer ends.
  DueIn NextEnd() const;

  static inline bool showsTable_ = false;  // as long as the program runs

  Http::Fields request_;
  std::vector<Zarvo::Player> players_;
  int received_ = 0;  // the market goes on from here
  bool hasMore_ = false;
  bool areGoalkeepers_ = false;
};
