#include "shop/codes/CrossPromoCodes_Slide.h"

#include "core/config/Config.h"
#include "platform/Translations.h"
#include "shop/codes/CrossPromoTemplate.h"
#include "shop/codes/PromoCodeCellView.h"

void CrossPromoCodes_Slide::OnShow() {
  games->AddKind<CrossPromoTemplate>();
  codes->AddKind<PromoCodeCellView>();
  headerLabel->setText(text("Game/Crosspromo/Play other orvane games and")
                           .replace("[orvane]", "Orvane")
                           .replace("[gametitle]", Config::GAME_NAME));
  waiting->Load<PromoGamesReply>([this](const PromoGamesReply& reply) {
    games->SetRows(reply.games);
    codes->SetRows(reply.codes);
  });
}
