#pragma once

#include "match_screens/live_tactics/LiveOrder.h"
#include "match_screens/live_tactics/LiveTacticsChangeList.h"
#include "match_screens/live_tactics/PlayerChangeRow.h"
#include "match_screens/match/MatchBar.h"
#include "tactics/page/LineUpStrength.h"
#include "tactics/page/SliderEvents.h"
#include "tactics/pitch/FlyingMan.h"
#include "tactics/pitch/TacticsField.h"
#include "ui/modals/ModalContent.h"

class LiveTactics_ModalContent;

/// The tactics of a match that is being played.
struct LiveTacticsModal {
  static constexpr auto modal = "LiveTactics_ModalContent";
  // Both live as long as the match page, with which the modal closes.
  MatchController* match;
  MatchCommentary* commentary;
  bool wasReset = false;  // the match has changed what was being planned
  /// Where they are taught: leads on after each step, and tells when all is ready to be sent.
  std::function<bool(LiveTactics_ModalContent&)> teach = {};
};

/// The team as it stands in the running match. The manager moves players and says how to play on; then one button sends
/// it all as one order. Whichever other way he leaves, everything stays as it was.
class LiveTactics_ModalContent : public SceneItem, public ModalContent<LiveTacticsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LiveTactics_ModalContentBehaviour)
  WIDGET(MatchBar, bar)
  WIDGET(TacticsField, tacticsField)
  WIDGET(FlyingMan, flyingMan)
  WIDGET(SliderEvents, tacticsSlider)
  WIDGET(LineUpStrength, strength)
  WIDGET(Label, movementsLeftText)
  WIDGET(Label, subsLeftTextValue)
  WIDGET(MainButton, atackingStyle)
  WIDGET(MainButton, focusSide)
  WIDGET(LiveTacticsChangeList, tacticsChangePanel)
  WIDGET(SceneItem, liveTacticList)  // as many rows as there are moves
  WIDGET(MainButton, refreshButton)
  WIDGET(MainButton, submit)
  WIDGET(SceneItem, resetPanel)

 public:
  using Tactics = Zarvo::MatchClub::MatchData;

  void Set(const LiveTacticsModal& opened) override;

  const std::vector<LiveOrder>& Moves() const { return moves_; }
  const Tactics& Wanted() const { return wanted_; }
  qint64 Picked() const { return picked_; }

 private:
  /// False while it fades out: the match may be gone by then.
  bool IsOpen() const { return Modal::Instance().Find<LiveTactics_ModalContent>() == this; }
  void Follow(MatchController& match);
  void Refresh(bool wasReset);
  void Submit();

  /// The button whose choices are open is lit.
  void ShowTactics(const MainButton* open = nullptr);
  void ChooseTactic(const MainButton& button, int Tactics::*tactic, const std::vector<QString>& names);
  void RecordMove(qint64 moved, qint64 displaced);
  void ShowChanges();
  void LeadOn();

  // Picking players up, and putting them down.
  const LineUp::Player* PlayerAt(LineUp::Position place) const;
  void Pick(qint64 player);
  void ClickPlace(LineUp::Position place);
  void Deselect();

  LiveTacticsModal opened_;
  std::vector<LiveOrder> moves_;
  Tactics wanted_;
  qint64 picked_ = 0;
  bool isSent_ = false;
};
