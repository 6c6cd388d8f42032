#pragma once

#include <QImage>
#include <functional>

/// Pictures that were drawn, for later starts of the game: reading them costs a tenth.
namespace Album {

/// The hash tells all that the picture depends on. Any thread may ask.
QImage drawnOnce(std::size_t hash, const std::function<QImage()>& draw);

}  // namespace Album
