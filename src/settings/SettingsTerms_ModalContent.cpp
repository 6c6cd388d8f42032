#include "settings/SettingsTerms_ModalContent.h"

#include "core/config/paymentsEmail.h"
#include "platform/Translations.h"

namespace {

struct Section {
  const char* heading;
  std::vector<const char*> paragraphs;
  std::vector<const char*> points = {};  // after the paragraphs
};

const std::vector<Section>& sectionsOf(SettingsTermsModal::Rules rules) {
  static const std::vector<Section> terms{
      {"Introduction & Agreement",
       {"This webGame and app (\"Game\") is owned by", "Company number", "By shopping or browsing in this Game, you:"},
       {"represent and warrant that you have read and understood", "agree to be bound by these terms and conditions"}},
      {"PLEASE DO NOT USE THIS GAME IF YOU DO", {}},
      {"Intellectual Property",
       {"Unless otherwise expressly specified all intellectual", "All third party trade names and trademarks are",
        "All Real World Data and all rights in Real World Data",
        "Real World Data is included in the Game for the purpose",
        "The Company grants you permission to view, electronically",
        "Any use of materials on the Game other than for the purpose noted"}},
      {"Unlawful use", {"You shall not use this Game to send or post any message or material"}},
      {"Refund policy",
       {"Credits cannot be refunded after a purchase.",
        "If you accidentally purchased more packages than you wanted"}}};
  static const std::vector<Section> privacy{
      {"Data & Privacy Policy", {"In [gametitle] we only use"}},
      {"Cookies", {"gametitle stores your selected language", "The privacy policy of gametitle can be"}}};
  return rules == SettingsTermsModal::Terms ? terms : privacy;
}

QString heading(const char* term) {
  return QStringLiteral("<b><size=28>") + text(QStringLiteral("Users/ToU_Privacy/") + term) + "</size></b>";
}

/// On a line of its own; empty when it is about a setting that nobody has made.
QString clause(const char* term, const char* mark = "") {
  const std::array<std::pair<const char*, QString>, 4> names{{{"[gametitle]", Config::GAME_NAME},
                                                              {"[companyname]", "Orvane Games"},
                                                              {"[email]", paymentsEmail()},
                                                              {"[cvr]", Config::Setting("COMPANY_NUMBER")}}};
  QString words = text(QStringLiteral("Users/ToU_Privacy/") + term);
  for (const auto& [name, value] : names) {
    if (words.contains(name) && value.isEmpty()) return {};
    words.replace(name, value);
  }
  return QString("\n") + mark + words;
}

QString written(const std::vector<Section>& sections) {
  QString all;
  for (const Section& section : sections) {
    all += (all.isEmpty() ? "" : "\n\n") + heading(section.heading);
    for (const char* paragraph : section.paragraphs) all += clause(paragraph);
    for (const char* point : section.points) all += clause(point, "- ");
  }
  return all;
}

}  // namespace

void SettingsTerms_ModalContent::Set(const SettingsTermsModal& opened) {
  const bool isPrivacy = opened.rules == SettingsTermsModal::Privacy;
  titleTerm_ = isPrivacy ? "Users/Settings/Privacy policy" : "Users/Settings/Terms of use";
  Q_EMIT changed();
  textField->setText(written(sectionsOf(opened.rules)));
}
