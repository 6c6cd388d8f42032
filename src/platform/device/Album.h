#pragma once

#include <QImage>
#include <functional>

/// Pictures that a start has drawn, for the next start: reading them costs a tenth. What is drawn later isn't kept,
/// since few would ask for it again.
namespace Album {

/// The hash tells all that the picture depends on. Any thread may ask.
QImage drawnOnce(std::size_t hash, const std::function<QImage()>& draw);

}  // namespace Album
