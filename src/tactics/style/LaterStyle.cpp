#include "tactics/style/LaterStyle.h"

void LaterStyle::OnData(const LineUp& lineUp, const Tactics& tactics) {
  lineUp_ = &lineUp;
  tactics_ = tactics;
  if (style_) style_->OnData(lineUp, tactics);
}

void LaterStyle::OnNews(const Tactics& told) {
  tactics_ = told;
  if (style_) style_->Show(told);
}

void LaterStyle::OnAddSlide(Slide& slide) {
  style_ = qobject_cast<TacticsAdvanced_Slide*>(&slide);
  if (lineUp_) style_->OnData(*lineUp_, tactics_);
}
