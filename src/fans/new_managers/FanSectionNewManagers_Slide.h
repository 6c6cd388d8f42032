#pragma once

#include "fans/section/FanSectionReply.h"
#include "fans/support/FanHero.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/lists/Scroller.h"

struct FanSectionNewManagerScrollerData : ScrollerData {
  int place = 0;
  Zarvo::Club club;
};

/// A manager who has joined the fans, and when. His envelope writes to him.
class FanSectionNewManagerRanksCellView : public CellView, public ScrollerCellView<FanSectionNewManagerScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanSectionNewManagerRanksCellViewBehaviour)
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(Label, managerPosAndName)
  WIDGET(Label, signUpDate)
  WIDGET(MainButton, sendMessage)

 public:
  void SetData(const FanSectionNewManagerScrollerData& row) override;
};

/// The managers who have joined the fans of a great club lately.
class FanSectionNewManagers_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanSectionNewManagers_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(FanHero, hero)
  WIDGET(Scroller, scroller)

 protected:
  void OnShow() override;

 private:
  void OnData(const FanSectionReply& reply);
};
