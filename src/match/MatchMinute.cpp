#include "match/MatchMinute.h"

using Zarvo::MatchReport;

std::optional<MatchMinute> MatchMinute::toldBy(const Json& message) {
  const Members member(message);
  QString half;
  MatchMinute minute;
  member.ifReadable("half", half);
  for (const auto& [name, minutes] : MatchReport::phases) {
    if (half == name && member.ifReadable("min", minute.number)) return minute;
    ++minute.phase;
  }
  return {};
}

MatchState MatchMinute::state() const {
  static constexpr std::array states{MatchState::FIRSTHALF, MatchState::SECONDHALF, MatchState::FIRSTEXTRATIME,
                                     MatchState::SECONDEXTRATIME, MatchState::PENALTIES};
  const MatchState state = states.at(std::size_t(phase));
  return state == MatchState::SECONDHALF && number > 90 ? MatchState::INJURYTIME : state;
}

QString MatchMinute::shown() const {
  return state() == MatchState::INJURYTIME ? QStringLiteral("90' +%1").arg(number - 90) : QString::number(number) + "'";
}

static const MatchReport::Minutes& minutesOf(const MatchReport& report, int phase) {
  return report.*MatchReport::phases.at(std::size_t(phase)).second;
}

const std::vector<MatchReport::MinuteEvent>* MatchMinute::eventsIn(const MatchReport& report) const {
  const MatchReport::Minutes& minutes = minutesOf(report, phase);
  const auto found = minutes.find(number);
  return found == minutes.end() ? nullptr : &found->second;
}

std::optional<MatchMinute> MatchMinute::nextIn(const MatchReport& report) const {
  for (int later = phase; later < int(MatchReport::phases.size()); ++later) {
    const MatchReport::Minutes& minutes = minutesOf(report, later);
    const auto next = later == phase ? minutes.upper_bound(number) : minutes.begin();
    if (next != minutes.end()) return MatchMinute{later, next->first};
  }
  return {};
}
