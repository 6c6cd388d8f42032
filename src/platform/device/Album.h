#pragma once

#include <QImage>
#include <functional>

/// Pictures that were drawn, for later starts of the game: reading them costs a tenth.
namespace Album {

/// The hash tells all that the picture depends on. Any thread may ask.
QImage drawnOnce(std::size_t hash, const std::function<QImage()>& draw);

/// For a device that lacks something to draw with: what it draws now would be shown when it no longer does.
void keepNothing();

/// Gives up all pictures, for files that can't be made anew. False when there are none.
bool makeRoom();

}  // namespace Album
