#pragma once

class QQuickItem;

/// In a language that is read from the right the whole canvas is mirrored: layouts, motion and swipes follow without
/// knowing. What has a right way round of its own (letters, faces, flags) is turned back where it is drawn.
namespace Mirror {

bool isOn();

/// Turns the item back, now and whenever the language changes.
void keepUpright(QQuickItem& item);
/// The same for a field that one writes in: its lines begin where reading does, even before the first letter.
void keepWritable(QQuickItem& field);

}  // namespace Mirror
