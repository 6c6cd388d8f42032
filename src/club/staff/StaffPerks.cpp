#include "club/staff/StaffPerks.h"

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"

namespace {

using namespace StaffMembers;

struct Words {
  const char *trait, *first, *further;
};

#define BOOST(text) "Staff/StaffBooster/" text
constexpr std::array words{
    Words{"", "", ""},
    Words{"president", BOOST("Improved sponsor first"), BOOST("Improved sponsor 2-7")},
    Words{"sporting", BOOST("Lower transfer prices first"), BOOST("Lower transfer prices 2-7")},
    Words{"financial", BOOST("Lower wages first"), BOOST("Lower wages 2-7")},
    Words{"assman", BOOST("Improved team training first"), BOOST("Improved team training 2-7")},
    Words{"physio", BOOST("Chance of shorter injuries first"), BOOST("Chance of shorter injuries 2-7")},
    Words{"stadiumman", BOOST("Increased home match revenue first"), BOOST("Increased home match revenue 2-7")},
    Words{"youthcoach", BOOST("Higher youth potentials first"), BOOST("Higher youth potentials 2-7")},
    Words{"secretary", BOOST("credits added first"), BOOST("Additional credits added 2-7")}};

bool isKnown(int role) { return role >= PRESIDENT && role <= SECRETARY; }

/// Some levels bring more than a higher figure.
const char* termOf(int role, int level) {
  if (role == ASSISTANT_MANAGER && level == 7) return BOOST("Improved team training7_new");
  if (role == YOUTH_ACADEMY_COACH && level == 6) return BOOST("Higher youth potentials6_new");
  if (role == YOUTH_ACADEMY_COACH && level == 7) return BOOST("Higher youth potentials7_new");
  const Words& term = words[std::size_t(role)];
  return level == 1 ? term.first : term.further;
}

QString valueOf(const PersonnelObject& member, int level) {
  const bool isThere = level >= 1 && level <= int(member.perkLevels.size());
  return isThere ? QString::number(member.perkLevels[std::size_t(level - 1)]) : QString();
}

}  // namespace

QString StaffPerks::traitOf(int role) {
  if (!isKnown(role)) return {};
  return text(QString("Staff/Stafftrait/") + words[std::size_t(role)].trait)
      .replace("[credits]", SpriteHelper::CREDIT_COIN)
      .replace("[cash]", SpriteHelper::CASH_COIN);
}

QString StaffPerks::sentence(const PersonnelObject& member, int level) {
  if (!isKnown(member.type)) return {};
  const QString value = valueOf(member, level);
  return text(termOf(member.type, level))
      .replace("[amount]", value)
      .replace("[credits]", value + " " + SpriteHelper::CREDIT_COIN);
}

int StaffPerks::starOf(int role) {
  return role == ASSISTANT_MANAGER || role == YOUTH_ACADEMY_COACH ? PersonnelObject::highestLevel : 0;
}

QString StaffPerks::figure(const PersonnelObject& member, int level) {
  const QString value = valueOf(member, level);
  return value.isEmpty() || member.type == SECRETARY ? value : UtilityFunctions::PerCent(value);
}
