#pragma once

#include "platform/Callback.h"
#include "stadium/StadiumReply.h"

struct StadiumEditModal {
  static constexpr auto modal = "StadiumEdit_ModalContent";
  StadiumAppearance appearance;
  Callback<> OnChangeVisuals = {};  // the server knows the new ones by then
};
