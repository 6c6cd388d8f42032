#pragma once

#include <QStringList>
#include <functional>

/// Our own text files: a line is a few words, "#" begins a comment.
namespace TextFile {

/// Hands over the words of each line that has any. What the reader throws as std::runtime_error gets the file and line
/// in front.
void read(const QString& file, const std::function<void(const QStringList& words)>& read);

[[noreturn]] void fail(const QString& why);

bool isNumber(const QString& word);
/// Fails when the word is none.
float toNumber(const QString& word);

}  // namespace TextFile
