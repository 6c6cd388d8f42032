#pragma once

#include "market/search/TransferGift.h"
#include "platform/Owner.h"
#include "ui/lessons/TutorialHand.h"

class MainButton;
class Transfer_Slide;
struct TransferSearch;

/// What new managers learn on the market: first to replace their weakest link, and some days later to spend a gift on a
/// good midfielder. As long as a lesson waits for a tap, nothing else on the page answers. The menu is always a way
/// out.
class TransferLessons : public Owner {
 public:
  static constexpr int midfieldSkill = 70;  // that the gift is meant for

  explicit TransferLessons(Transfer_Slide& slide) : slide_(slide) {}

  /// True when the user has yet to choose the player to replace: then there is nothing to load.
  bool AsksForPlayer();
  /// The first search asks for a player who is clearly better, affordable, and stays for years.
  static void Suggest(TransferSearch& search);
  /// To be called when the page shows the player who is to be replaced.
  void PlayerShown();
  void SkillChosen();
  void SearchBegins();
  void PlayersFound(bool isAnybodyThere);

  /// Whether the gift waits for a midfielder to be searched for.
  static bool IsMidfielderWanted();

 private:
  void BringGift();
  void AskForMidfielder();
  /// Only this button answers, and a hand points at it.
  void WaitFor(MainButton& button);
  void Release();
  /// Runs the action as soon as nothing lies over the page.
  void WhenUncovered(std::function<void()> action);

  Transfer_Slide& slide_;
  TutorialHand hand_;
  TransferGift gift_;
};
