#pragma once

#include "competitions/tour/tickets/TicketOffers.h"
#include "ui/modals/ModalContent.h"
#include "ui/orders/Order.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

struct WorldTourTicketsModal {
  static constexpr auto modal = "WorldTourTickets_ModalContent";
  TicketOffers offers;
};

/// Asks for the offers first: they change with every match and every day.
void openTicketShop();

/// Three ways to more matches: one ticket for cash or a short film, those that are missing, or room for many.
class WorldTourTickets_ModalContent : public SceneItem, public ModalContent<WorldTourTicketsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(WorldTourTickets_ModalContentBehaviour)
  WIDGET(Label, ticketCenterHeader)
  WIDGET(Label, ticketLeftDescription)
  WIDGET(Label, ticketCenterDescription)
  WIDGET(Label, footer)
  WIDGET(MainButton, ticketLeftButton)
  WIDGET(MainButton, buttonBuyTicketsWithCash)
  WIDGET(MainButton, ticketCenterButton)
  WIDGET(MainButton, ticketRightButton)
  WIDGET(SceneItem, globetrotterActive)
  WIDGET(Countdown, globetrotterCountdown)
  Q_PROPERTY(int missing MEMBER missing_ NOTIFY changed)

 public:
  void Set(const WorldTourTicketsModal& opened) override;

 Q_SIGNALS:
  void changed();

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void ShowOffers(const TicketOffers& offers);
  void UpdateVideoButton();
  void SetGlobetrotter();
  using Price = std::function<int(const TicketOffers& now)>;
  void Buy(Order order, MainButton& button, const Price& price);

  TicketOffers offers_;
  int missing_ = 1;
};
