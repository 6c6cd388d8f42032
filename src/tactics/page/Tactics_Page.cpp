#include "tactics/page/Tactics_Page.h"

#include "platform/Translations.h"
#include "tactics/lineup/LineUpSaver.h"

QString Tactics_Page::GetPageName() const { return translations().text("Matches/Tactics/Tactics"); }

void Tactics_Page::OnShow() {
  LineUpSaver::Instance().WhenSaved({*this, [this] {
                                       waiting->Load<TacticsReply>(
                                           {"tactics/get-tactics"},
                                           [this](const TacticsReply& reply) { tacticsSlide->OnData(reply); });
                                     }});
}
