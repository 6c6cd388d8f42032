#pragma once

#include "stadium/StadiumReply.h"

struct StadiumEditModal {
  static constexpr auto modal = "StadiumEdit_ModalContent";
  StadiumAppearance appearance;
  std::function<void()> OnChangeName = {};     // the club has another one by then
  std::function<void()> OnChangeVisuals = {};  // the server knows the new ones by then
};
