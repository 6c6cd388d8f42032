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
  void showSums(const SponsorOffer& offer, int bonus);
  void showSigned();
  /// Plays the signature, then calls onSigned.
  void sign(std::function<void()> onSigned);
  /// Only for a contract that runs.
  void putStamp(std::function<void()> onStamped);
  /// After a refusal.
  void stopSigning();
  /// Takes the signature off again, after a refusal.
  void turnBack();

 private:
  static constexpr QVector3D rest{0, 0, 1.2}, tilt{0, 0, 3};
  static constexpr double signatureWidth = 270;
};
