/*
 * Finds a sale by its type in a fixed table and shows its text, its picture and the time that is
 * left. The button closes the modal and leads to where the sale applies; the end of the countdown
 * just closes it. Set decides through isKnown_ whether there is something to show.
 */
#include "shop/offers/SalesOffers_ModalContent.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/OGUtil.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

namespace {

struct Sale {
  const char *type, *term, *picture;
  PageState page;  // none for the bank
};
// A sale is shown only if its type has a row here. The cheaper and the boosted kind of a sale
// share picture and page.
constexpr std::array sales{
    Sale{"cash_price", "Push/offer_cashinjectdiscount", "shop/safeOpen", PageState::Page_Empty},
    Sale{"cash_extra", "Push/offer_cashinjectboosted", "shop/safeOpen", PageState::Page_Empty},
    Sale{"training_price", "Push/offer_personaltrainingdiscount", "icons/training", PageState::Page_Training_Personal},
    Sale{"training_ti", "Push/offer_personaltrainingboosted", "icons/training", PageState::Page_Training_Personal},
    Sale{"training_camp_price", "Push/offer_trainingcampdiscount", "tour/camp", PageState::Page_Training_Camp},
    Sale{"training_camp_ti", "Push/offer_trainingcampboosted", "tour/camp", PageState::Page_Training_Camp},
    Sale{"youth_price", "Push/offer_youthdiscount", "icons/youth", PageState::Page_Youth},
    Sale{"youth_pot", "Push/offer_youthboosted", "icons/youth", PageState::Page_Youth}};

}  // namespace

void SalesOffers_ModalContent::Set(const SalesOffersModal& opened) {
  const auto sale = std::ranges::find_if(sales, [&](const Sale& one) { return opened.type == one.type; });
  // A known sale with 0 seconds left is refused as well, so no countdown starts at its end.
  isKnown_ = sale != sales.end() && opened.expiresIn > 0;
  if (!isKnown_) return OGUtil::LogWarning("[Shop] nothing to say about the offer", opened.type);

  team->showOwn(ownKit());
  team->captain->PlayerPose("fist_high");
  secondaryHeader->setText(text(sale->term));
  mainPicture->setSprite(sale->picture);
  thanksButton->ButtonClick = [this, page = sale->page] {
    Close();
    // The bank is a modal and not a page, so Page_Empty can't go to ShowPage.
    page == PageState::Page_Empty ? openModal(CashInjectionModal{}) : PageManager::Instance().ShowPage(page);
  };
  // Listens before the countdown plays, so that its end isn't missed.
  countDownOffer->OnCountdownEnd.add(*this, [this](double) { Close(); });
  countDownOffer->ResetSeconds(double(opened.expiresIn)).Play();
}
