#pragma once

#include <QUrl>

/// Opens a page of the web or of the device's store in another program. Anything else is refused: links come from
/// outside too, and a file or a command is none. False when nothing opens it.
bool openLink(const QUrl& link);
