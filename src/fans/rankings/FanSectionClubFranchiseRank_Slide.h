#pragma once

#include "fans/rankings/FranchiseRanking.h"
#include "fans/support/FanHero.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The great clubs by what their fans have won for them, in the world or in a country. The user's own one is always in
/// sight.
class FanSectionClubFranchiseRank_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanSectionClubFranchiseRank_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(FanHero, hero)
  WIDGET(MainButton, sortButton)
  WIDGET(Scroller, scroller)
  WIDGET(Scroller, ownPlace)

 protected:
  void OnShow() override;

 private:
  void Restart(const QString& country);
  APICallManager::Call NextPage() const;
  void OnData(const FranchisesReply& reply);
  void ShowRows();
  void PopSortCountryModal();

  QString country_;  // empty for the world
  QStringList countries_;
  FranchiseRanking ranking_;
  bool isAtTheTop_ = true;  // a new list begins
};
