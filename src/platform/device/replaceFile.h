#pragma once

#include <QString>

/// Writes a file that only the user can read, in the place of an old one: whole, or not at all. Tells what went wrong,
/// or nothing.
QString replaceFile(const QString& path, QByteArrayView content);
