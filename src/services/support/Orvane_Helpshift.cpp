#include "services/support/Orvane_Helpshift.h"

#include "services/support/SupportDesk.h"

void Orvane_Helpshift::Login(qint64 userId, const QString& clubName) { supportDesk().identify(userId, clubName); }
void Orvane_Helpshift::ShowHelp() { supportDesk().showHelp(); }
