#pragma once

#include "market/results/AttributesCellView.h"

/// The market as a table. Each batch from the server follows the one before, its cheapest player first. Now and then
/// the price of somebody in sight falls, once for each player.
class AttributesScrollerController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AttributesScrollerControllerBehaviour)
  WIDGET(Scroller, attributeScroller)
  Q_PROPERTY(bool areGoalkeepers MEMBER areGoalkeepers NOTIFY headChanged)

 public:
  /// Runs when the last row is asked for more.
  std::function<void()> OnShowMoreCellView;

  void Clear(bool goalkeepers);
  void FillSquadAttributeData(std::vector<Zarvo::Player> batch, bool hasMore);
  void RefreshPlayer(const Zarvo::Player& player);
  void Remove(qint64 player);
  int NumberOfEntries() const;

 Q_SIGNALS:
  void headChanged();

 protected:
  void componentComplete() override;
  void onDisable() override;

 private:
  using RowPointer = std::shared_ptr<AttributeScrollerData>;

  void Show(bool hasMore);
  void ScheduleDrop(double least, double most);
  void ReducePrices();

  std::vector<RowPointer> listData_;
  bool hasMore_ = false;
  bool areGoalkeepers = false;
};
