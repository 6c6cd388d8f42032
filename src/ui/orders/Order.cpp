/*
 * Turns server replies and failed calls into refusals, and refusals into the sentences that the
 * user reads. A reply goes through `in`, a call that failed through `after`; both yield a reason
 * code that `reason` maps to a text and a speaker. `tell` shows it, unless the user has been told
 * elsewhere. Before an order is sent, `checkOffer` compares the current offer with the one on the
 * screen and calls one of its two callbacks, if need be after a new sign-in.
 */
#include "ui/orders/Order.h"

#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/TooManyPlayersModal.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using enum Order::Refusal::Why;

const OrderProof Order::sendAgain{.way = OrderProof::Way::SendAgain};
const OrderProof Order::setAgain{.way = OrderProof::Way::SetAgain};
const OrderProof Order::deleteAgain{.way = OrderProof::Way::ClaimAgain};

OrderProof Order::claimAgain(const ToldLater& told) { return {.way = OrderProof::Way::ClaimAgain, .told = told}; }
OrderProof Order::claimIfOpen(const ToldLater& told) { return {.way = OrderProof::Way::SendAgain, .told = told}; }

namespace {

/// Missing money has its own messages in AppManager, which lead to the shop.
bool isTold(const Order::Refusal& refusal) {
  return refusal.why == Told || refusal.says("not_enough_credits") || refusal.says("not_enough_cash");
}

/// The error is a text, or an object that names a limit: {"ladder_max_reached": 5}.
void readWord(const Json& error, Order::Refusal& refusal) {
  if (!error.is_object()) return read(error, refusal.word);
  // An empty object names no error, so the word stays empty, but the refusal stands.
  if (error.empty()) return;
  refusal.word = QString::fromStdString(error.begin().key());
  read(*error.begin(), refusal.limit);
}

}  // namespace

// An error inside the data takes precedence over one beside it. A missing `success` counts as
// true, so {"success": false} alone is refused without a word, while an error refuses even when
// `success` is true.
std::optional<Order::Refusal> Order::Refusal::in(const Json& reply) {
  const Json data = dataOf(reply);  // rewards may come as a list
  const Json& told = data.is_object() && CheckIfJTokenExists(data, "error") ? data : reply;
  const bool hasError = CheckIfJTokenExists(told, "error");
  bool hasWorked = true;
  if (data.is_object()) Members{data}.ifReadable("success", hasWorked);
  if (hasWorked && !hasError) return {};
  Refusal refusal{.why = Refused, .reply = reply};
  if (hasError) readWord(told["error"], refusal);
  return refusal;
}

Order::Refusal Order::Refusal::by(RefusalWord word) {
  return {.why = Refused, .word = QString::fromLatin1(word.word.data(), qsizetype(word.word.size()))};
}

Order::Refusal Order::Refusal::after(const QString& failure) {
  if (failure == APICallManager::stopped) return {.why = Told};
  // Only these two failures prove that nothing was carried out. After any other the outcome is
  // open, hence NoAnswer.
  const bool isSure = failure == APICallManager::unsent || failure == APICallManager::signedOut;
  return {.why = isSure ? NotArrived : NoAnswer, .isFree = true};
}

QString Order::field(const char* name) const {
  const auto found = std::ranges::find(call.fields, name, &std::pair<QString, QString>::first);
  return found == call.fields.end() ? QString() : found->second;
}

void Order::tellWorked() { openModal(StaffNews{staffNews(StaffMembers::SECRETARY, text("Game/Orders/Worked"))}); }

const Reason& Order::Refusal::reason(const QString& call) const {
  using StaffMembers::SECRETARY;
  static constexpr Reason notArrived{"", SECRETARY, "Game/Orders/Not arrived"},
      notSent{"", SECRETARY, "Game/Orders/Not sent"}, noAnswer{"", SECRETARY, "Game/Orders/No answer"},
      changed{"", SECRETARY, "Game/Orders/Changed", true}, overtaken{"", SECRETARY, "Game/Orders/Overtaken", true},
      unclear{"", SECRETARY, "Game/Orders/Unclear", true};
  switch (why) {
    case NotArrived:
      // The same code has two sentences: `after` sets `isFree`, whereas a failed check in
      // `checkOffer` leaves it false.
      return isFree ? notSent : notArrived;
    case NoAnswer:
      return noAnswer;
    case Changed:
      return changed;
    case Overtaken:
      return overtaken;
    case Unclear:
      return unclear;
    default:
      return reasonFor(word, call);
  }
}

bool Order::Refusal::isNews() const { return !isTold(*this) && reason().isNews; }

QString Order::Refusal::words(const QString& call) const {
  return isTold(*this) ? QString() : text(reason(call).term).replace("[amount]", limit);
}

void Order::Refusal::tell(const QString& player) const {
  if (isTold(*this)) return;
  // Open pages may show outdated data after these. For Changed, `checkOffer` has already made them
  // due.
  if (wasAnswered() || why == Unclear) comesDueIn(0);
  int tooMany = 0;
  const bool isSquadFull = says("squad_is_full") || says("max_squad_size_exceeded");
  // Without a readable count the ordinary staff message below is shown instead.
  if (isSquadFull && Members(reply)("data", "count", tooMany)) return openModal(TooManyPlayersModal{tooMany});
  openModal(staffNews(reason().speaker, words().replace("[player]", player)));
}

std::map<QString, const ProofFor*>& ProofFor::all() {
  // Created at the first call, so that static objects of other files can use it whatever the order
  // of initialization.
  static std::map<QString, const ProofFor*> proofs;
  return proofs;
}

OrderProof ProofFor::find(const Order& order) {
  const auto found = all().find(order.call.path);
  // A path without an entry gets a default proof, which has no `holds`.
  if (found == all().end()) return {};
  OrderProof proof = found->second->make_(order);
  proof.told = found->second->told_;
  return proof;
}

QString ToldLater::inWords() const { return text(words.name).replace("[amount]", amount); }

void onceSignedIn(const Owner& owner, std::function<void()> act) {
  constexpr double pause = 0.5;  // seconds
  if (PageManager::Instance().CurrentPageState != PageState::Page_Connecting) return act();
  tween::after(owner, pause, [&owner, act = std::move(act)] { onceSignedIn(owner, act); });
}

void checkOffer(const OrderProof& onlyIf, const Callback<const Json&>& goOn,
                const Callback<const Order::Refusal&>& onRefused) {
  // Nothing to compare: the order goes on at once, within this call, with an empty object.
  if (!onlyIf.holds) return goOn(Json::object());
  const auto compare = [isAsGood = onlyIf.holds, goOn, onRefused](const Json& offered) {
    const Json told = dataOf(offered);
    // A comparison that can't decide counts as a worse offer, so nothing is sent on a doubt.
    if (isAsGood(told, {}).value_or(false)) return goOn(told);
    comesDueIn(0);  // whatever is open shows what holds
    onRefused({.why = Changed, .reply = offered});
  };
  const auto onFail = [=](const QString& reason) {
    if (reason != APICallManager::signedOut) {
      return onRefused({.why = reason == APICallManager::stopped ? Told : NotArrived});
    }
    // Static, so that the wait for the sign-in outlasts the screen that asked. The whole check
    // then starts anew, because the offer may have changed meanwhile.
    static const Owner client;
    onceSignedIn(client, [=] { checkOffer(onlyIf, goOn, onRefused); });
  };
  APICallManager::Instance().Ask(onlyIf.question, goOn.with<const Json&>(compare), goOn.with<const QString&>(onFail));
}
