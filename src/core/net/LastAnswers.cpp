#include "core/net/LastAnswers.h"

#include <algorithm>

#include "platform/motion/FrameLoop.h"

namespace {

bool isOld(const LastAnswers::Answer& answer) {
  constexpr qint64 longestTrust = 10;  // seconds
  const qint64 age = gameClock().unixTime() - answer.at;
  return age < 0 || age > longestTrust;  // the device's clock may have been put back
}

}  // namespace

LastAnswers& LastAnswers::Instance() {
  static LastAnswers answers;
  return answers;
}

void LastAnswers::Add(APICallManager::Call call, std::shared_ptr<const Json> reply) {
  // With other fields the same call may have begun something, such as a tour.
  std::erase_if(answers_, [&](const Answer& old) { return isOld(old) || old.call.path == call.path; });
  answers_.push_back({std::move(call), gameClock().unixTime(), std::move(reply)});
}

const LastAnswers::Answer* LastAnswers::Find(const APICallManager::Call& call) const {
  const auto isIt = [&](const Answer& answer) {
    return !isOld(answer) && answer.call.path == call.path && answer.call.fields == call.fields;
  };
  const auto found = std::ranges::find_if(answers_, isIt);
  return found == answers_.end() ? nullptr : &*found;
}
