#pragma once

#include "club/sponsors/SponsorHead.h"
#include "club/sponsors/SponsorsReply.h"
#include "ui/widgets/panels/Stamp.h"

/// The contract on the table. The manager signs it by hand, and the sponsor stamps it.
class SponsorContract : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SponsorContractBehaviour)
  WIDGET(SponsorHead, head)
  WIDGET(Label, contractClubName)
  WIDGET(Label, contractAmountMoneyLabel)
  WIDGET(Label, contractDailyAmountMoneyLabel)
  WIDGET(Label, creditsLabel)
  WIDGET(SceneItem, signature)
  WIDGET(Stamp, stamp)

 public:
  void ShowSums(const SponsorOffer& offer, int bonus);
  void ShowSigned();
  /// Plays the signature, then calls onSigned.
  void Sign(std::function<void()> onSigned);
  /// Only for a contract that runs.
  void PutStamp(std::function<void()> onStamped);
  /// After a refusal.
  void StopSigning();
  /// Takes the signature off again, after a refusal.
  void TurnBack();

 private:
  static constexpr QVector3D rest{0, 0, 1.2}, tilt{0, 0, 3};
  static constexpr double signatureWidth = 270;
};
