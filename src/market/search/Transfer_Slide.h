#pragma once

#include "market/results/TransferResults.h"
#include "market/search/FilterButton.h"
#include "market/search/SkillChoice.h"
#include "market/search/TransferLessons.h"
#include "market/search/TransferReply.h"
#include "market/search/TransferSearch.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The transfer market. At the left stands the player who is to be replaced, at the right what the new one must bring;
/// then the market shows who fits. The search is kept for the next visit.
class Transfer_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Transfer_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, filters)
  WIDGET(Label, referenceCaption)
  WIDGET(PlayerCardController2D, playerCard)
  WIDGET(MainButton, buttonSelectPlayer)
  WIDGET(SkillChoice, attack)
  WIDGET(SkillChoice, midfield)
  WIDGET(SkillChoice, defense)
  WIDGET(SkillChoice, goalkeeper)
  WIDGET(FilterButton, buttonMinAge)
  WIDGET(FilterButton, buttonMaxAge)
  WIDGET(FilterButton, buttonPrice)
  WIDGET(FilterButton, buttonRarity)
  WIDGET(FilterButton, buttonPlayerTypes)
  WIDGET(MainButton, buttonClear)
  WIDGET(MainButton, buttonSearch)
  WIDGET(TransferResults, results)
  Q_PROPERTY(bool isWeakest READ isWeakest NOTIFY referenceChanged)

 public:
  const TransferSearch& CurrentSearch() const { return search_; }
  /// Whether the player to beat is the one whom the server suggests.
  bool isWeakest() const { return isWeakest_; }
  /// Forgets what was searched for before.
  void BeginAnew();

 Q_SIGNALS:
  void referenceChanged();

 protected:
  void componentComplete() override;
  void OnShow() override;
  void onDisable() override;

 private:
  std::array<SkillChoice*, 4> Positions() const { return {attack, midfield, defense, goalkeeper}; }

  void LoadData();
  void LoadSearch();
  void OnData(const TransferReply& reply);
  void ShowReference(const Zarvo::Player& player);
  void UpdateWeakest(const Zarvo::Player& player);
  void ReplaceReference();
  void ShowSearch();
  void TogglePosition(TransferSearch::Position position);

  // What is behind the filters.
  void AskForSkill(TransferSearch::Position position);
  void AskForAge(bool isLeast);
  void AskForPrice();
  void AskForRarity();
  void AskForTypes();

  void SearchForPlayers();
  void ClearFilters();

  TransferSearch search_;
  int skillCap_ = 0;  // the best quality that can be searched for
  TransferLessons lessons_{*this};
  bool isWeakest_ = true;
};
