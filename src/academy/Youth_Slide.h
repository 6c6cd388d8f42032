#pragma once

#include "academy/cards/YouthCards.h"
#include "academy/search/YouthChoice.h"
#include "academy/search/YouthCoach.h"
#include "ui/navigation/Slide.h"
#include "ui/orders/Order.h"
#include "ui/widgets/Waiting.h"

struct YouthPage {
  bool isWelcome = false;  // after a new user's first search
};

/// The youth academy. The user chooses a kind of search and pays; three young players turn their cards, each to be kept
/// or sold; what the search earns in goodwill flies into the meter.
class Youth_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Youth_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(YouthChoice, prePullOverlay)
  WIDGET(YouthCoach, coach)
  WIDGET(YouthCards, youthCards)

 protected:
  void componentComplete() override;
  void onEnable() override;
  void onDisable() override;
  void OnShow() override { LoadData(); }

 private:
  void LoadData();
  void OnData(const YouthReply& reply);
  void RememberRests() const;

  void StartYouthPull(const YouthReply::Pull& pull, qint64 price);
  void YouthPullSuccess(const FoundPlayers& found, int tier);
  void TellOfLostPull();
  void FailPull();
  void PostPullAnimation();
  void ReloadAfterLook();
  void AfterFirstPull();

  YouthReply reply_;
  int gainedGoodwillAmount_ = 0;
  std::optional<Order> unseen_;  // the search whose players he hasn't seen yet
};
