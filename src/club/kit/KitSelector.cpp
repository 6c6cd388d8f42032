/*
 * Holds the kit being edited and passes it to the player model and the three part pictures. A
 * change made in the panel goes through Dress alone, while a whole new kit goes through SetOutfit,
 * which also gives the panel a fresh copy. Either way kit_ is replaced first, so GetKit returns
 * the latest design.
 */
#include "club/kit/KitSelector.h"

#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

void KitSelector::SetSelector(const std::optional<Zarvo::ClubKit>& kit) {
  using enum KIT_PANEL_TYPE;
  playerModel->SetPlayer3DCard(ScriptForDefaultZarvoSelectionModel::Player());
  // The panel has already shown this change on its own copy, so it needn't be set again.
  panel->OnKitChange = [this](const Zarvo::ClubKit& changed) { Dress(changed); };
  shuffleButton->ButtonClick = [this] { SetOutfit(shuffledKit(kit_)); };
  for (const auto& [button, part] :
       {std::pair(shirtButton, SHIRT), std::pair(shortsButton, SHORTS), std::pair(socksButton, SOCKS)}) {
    button->ButtonClick = [this, part = part] { ShowPart(part); };
  }
  // Must be set before SetOutfit, which opens the part named here.
  part_ = SHIRT;
  SetOutfit(kit ? *kit : shuffledKit(Zarvo::ClubKit::CreateDefault()));
  PlayStretchingAnimation();
}

void KitSelector::SetOutfit(const Zarvo::ClubKit& kit) {
  Dress(kit);
  ShowPart(part_);
}

void KitSelector::PlayStretchingAnimation() { playerModel->PlayerAnimPose("FP_presentation_03"); }

void KitSelector::Dress(const Zarvo::ClubKit& kit) {
  kit_ = kit;
  playerModel->SetShirtOnActivePlayer(kit);
  for (PhotoShootRequester* part : {shirt, shorts, socks}) part->SetTexture(kit);
}

void KitSelector::ShowPart(KIT_PANEL_TYPE type) {
  part_ = type;
  const std::array buttons{shirtButton, shortsButton, socksButton};
  // The buttons stand in the order of KIT_PANEL_TYPE, because the index is compared with the
  // enum's value.
  for (std::size_t i = 0; i < buttons.size(); ++i) {
    buttons[i]->SetButtonColor(i == std::size_t(type) ? MainButton::ButtonColors::White
                                                      : MainButton::ButtonColors::Black);
  }
  panel->SetPanel(type, kit_);
}
