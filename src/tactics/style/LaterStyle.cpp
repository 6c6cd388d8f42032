/*
 * Keeps the line-up and the tactics until the style slide exists, and passes later news straight
 * on to it.
 */
#include "tactics/style/LaterStyle.h"

#include "core/util/Replies.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/page/TacticsReply.h"

void LaterStyle::OnData(const LineUp& lineUp, const Tactics& tactics) {
  // Only the address is kept, so the caller's line-up must outlive this container.
  lineUp_ = &lineUp;
  tactics_ = tactics;
  if (style_) style_->OnData(lineUp, tactics);
}

void LaterStyle::Refresh(const Tactics& told) {
  tactics_ = told;
  if (style_) style_->Show(told);
}

void LaterStyle::OnShow() {
  SlideContainer::OnShow();
  if (lineUp_) LineUpSaver::Instance().WhenSaved({*this, [this] { LearnRoles(); }});
}

/// When the captain leaves the line-up, the server names another one.
void LaterStyle::LearnRoles() {
  // The count is taken when asking; a different one at the reply means that something was changed
  // in between.
  const auto onReply = [this, changes = LineUpSaver::Instance().ChangeCount()](const Json& reply) {
    const auto now = dataIn<TacticsReply>(reply);
    if (now && LineUpSaver::Instance().ChangeCount() == changes)
      Refresh(now->tactics);  // else it may be older than his choice
  };
  APICallManager::Instance().Ask({TacticsReply::call}, {*this, onReply});
}

void LaterStyle::OnAddSlide(Slide& slide) {
  style_ = qobject_cast<TacticsAdvanced_Slide*>(&slide);
  // Catches up on an OnData that came before the slide.
  if (lineUp_) style_->OnData(*lineUp_, tactics_);
}
