#include "training/result/SquadTraining.h"

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "core/util/UtilityFunctions.h"
#include "training/report/TrainingReport_Slide.h"
#include "training/result/StatOverlayScript.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

namespace {

APICallManager::Fields fieldsOf(const SquadTraining::Order& order) {
  APICallManager::Fields fields{{"camp_id", QString::number(order.camp)}, {"minigame", QString::number(order.score)}};
  if (order.bonusPack) fields.push_back({"bonus_pack_id", QString::number(*order.bonusPack)});
  if (order.skipsGame) fields.push_back({"skip", "1"});
  return fields;
}

}  // namespace

void SquadTraining::Start(const Order& order, const Callback<Outcome>& onEnd) {
  PageManager::ShowLoadingOverlay();
  const auto onReply = [order, onEnd](const Json& reply) {
    PageManager::HideLoadingOverlay();
    QString error;
    Members(reply).ifReadable("error", error);
    if (error == "not_enough_credits") return onEnd(Outcome::TooFewCredits);  // told wherever credits are missing
    if (!error.isEmpty()) {
      ModalConfig::PopFailure();
      return onEnd(Outcome::Refused);
    }
    const auto squad = recordFrom<TrainedSquad>(reply.at("data"));
    TrainingReport_Slide::trainingDataIsFromCamp = order.camp > 0;
    TrainingReport_Slide::clubValueIncrease =
        order.camp > 0 ? UtilityFunctions::CashToString(double(squad.valueGain), true) : QString();
    StatOverlayScript::Open(squad, order.score);
    onEnd(Outcome::Trained);
  };
  const auto onFail = [onEnd](const QString& told) {
    PageManager::HideLoadingOverlay();
    if (told.isEmpty()) ModalConfig::PopFailure();
    onEnd(Outcome::Unknown);
  };
  APICallManager::Instance().PostNoRepost(fieldsOf(order), "training/use-training-camp",
                                          onEnd.with<const Json&>(onReply), onEnd.with<const QString&>(onFail));
}
