#pragma once

#include <QImage>

/// A picture that anybody may have made, such as another manager's portrait. It is made small while it is read; null
/// when it is neither PNG nor JPEG, isn't whole, or would keep the device busy. Takes its time: offLoop is the place
/// for it.
/// As many pixels as it may have by default take up to 100 MB meanwhile.
QImage readOutsidePicture(const QByteArray& file, qint64 mostPixels = 4096 * 4096);

/// The picture, smaller when it has a longer side.
QImage atMost(int side, const QImage& picture);
