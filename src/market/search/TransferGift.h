#pragma once

#include "platform/Callback.h"

class SceneItem;

/// Some days after his first transfer a new manager gets cash for a good midfielder. The sporting director brings it,
/// and it flies out of his message to the counter.
class TransferGift : public Owner {
 public:
  enum class Step {
    NotYet,     // the first visit to the shop announces it
    Announced,  // to new clubs only
    Promised,   // the user has read of it, and gets it whatever he has done since
    ToSpend,    // on a midfielder
    Over
  };

  static Step step();
  static bool isDue() { return step() == Step::Announced || step() == Step::Promised; }

  void bring();

 private:
  void claim(bool isAnnounced, const Callback<const SceneItem&>& onLeaving);
  void flyOut(const SceneItem& message);

  bool isInMessage_ = false;
};
