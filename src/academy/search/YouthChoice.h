#pragma once

#include "academy/search/ChanceBar.h"
#include "academy/search/GoodwillMeter.h"
#include "academy/search/SearchRail.h"
#include "academy/search/YouthWishes.h"
#include "ui/widgets/Countdown.h"

/// The kinds of search. Chances, price and light follow the chosen one; an offer makes it cheaper or better for a
/// while.
class YouthChoice : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthChoiceBehaviour)
  WIDGET(SearchRail, slider)
  WIDGET(ChanceBar, expectedQualitySlider)
  WIDGET(ChanceBar, chanceOfWonderKid)
  WIDGET(SceneItem, discountTimerObj)
  WIDGET(Label, offerTag)
  WIDGET(Countdown, discountTimerCountdown)
  WIDGET(MainButton, customizeSearchButton)
  WIDGET(Label, wishedPosition)
  WIDGET(Label, wishedType)
  WIDGET(SceneItem, buttonObject)  // all that a search is started with
  WIDGET(MainButton, buttonPullFree)
  WIDGET(MainButton, buttonPullPaid)
  WIDGET(Label, oldPrice)
  WIDGET(Label, freeInLabel)
  WIDGET(Countdown, searchNotReadyLabel)
  WIDGET(GoodwillMeter, goodwillHolder)
  WIDGET(SceneItem, goodwillGainBannerHolder)
  WIDGET(Label, goodwillGainTextNumberLabel)

 public:
  void Show(const YouthReply& reply, std::size_t chosen);
  /// After a search, its points fly into the meter.
  void GainGoodwill(int points, std::function<void()> onEnd);

  int TierChosen() const { return int(slider->value()); }
  std::function<void(const YouthReply::Pull&, qint64 price)> OnPull;

 protected:
  void componentComplete() override;

 private:
  const YouthReply::Pull& PullChosen() const { return reply_.pulls.at(std::size_t(TierChosen())); }
  qint64 PriceNow() const { return reply_.priceOf(PullChosen(), YouthWishes::stored().count()); }
  void SetDataForCurrentPull();
  void ShowOffer(const YouthReply::Pull& pull);
  void ShowPrice(const YouthReply::Pull& pull);
  void ShowRest(const YouthReply::Pull& pull);
  void ShowWishes();
  void ActivateCustomizeModal() const;

  YouthReply reply_;
  qint64 toldAt_ = 0;  // Unix time: its waits count from then
};
