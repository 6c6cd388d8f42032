#pragma once

#include <QString>

/// The markup of labels, as screens and texts write it:
///
///     b i s u  color=#09D009 (or a name, or just <#09D009>)  size=32 (+5, 80%, 2em)  br  space=2em
///     sprite=12 (with tint=1 in the text's colour)  sprite="FlagSprite" name="gb"
///     uppercase  name (in capitals that don't follow the language)  nobr  AaBb (headers)  Aabb (running text)
///
/// Tags may close in any order, or not at all.
namespace RichText {

/// What the text renderer understands. Sizes are in pixels of the label's font.
QString toHtml(const QString& text, double fontSize, const QString& color);

/// Whether there are any tags in it at all.
bool isMarkup(const QString& text);

/// Puts a text that somebody else wrote into markup: its signs are shown, never obeyed.
QString plain(const QString& text);

/// The same for a name, which keeps its letters in a title: in Turkish, "Holbridge" doesn't become "HOLBRİDGE".
QString name(const QString& text);

/// What is left to read when all markup is taken away.
QString withoutTags(const QString& markup);

}  // namespace RichText
