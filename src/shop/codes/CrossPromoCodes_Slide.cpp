#include "shop/codes/CrossPromoCodes_Slide.h"

#include "shop/codes/CrossPromoTemplate.h"
#include "shop/codes/PromoCodeCellView.h"

void CrossPromoCodes_Slide::OnShow() {
  games->AddKind<CrossPromoTemplate>();
  codes->AddKind<PromoCodeCellView>();
  waiting->Load<PromoGamesReply>([this](const PromoGamesReply& reply) {
    games->SetRows(reply.games);
    codes->SetRows(reply.codes);
  });
}
