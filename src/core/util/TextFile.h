#pragma once

#include <QHash>
#include <QStringList>
#include <functional>

/// Our own text files: a line is a few words, "#" begins a comment.
namespace TextFile {

/// Hands over the words of each line that has any. What the reader throws as std::runtime_error gets the file and line
/// in front.
void read(const QString& file, const std::function<void(const QStringList& words)>& read);

[[noreturn]] void fail(const QString& why);

/// Keeps what a file tells of a name. It can't tell of it twice: the first one would be forgotten.
template <class Told>
void keep(QHash<QString, Told>& all, const QString& name, const Told& told) {
  if (all.contains(name)) fail("a second " + name);
  all.insert(name, told);
}

bool isNumber(const QString& word);
/// Fails when the word is none.
float toNumber(const QString& word);

}  // namespace TextFile
