#pragma once

#include <QImage>

/// An opaque picture of a film, with anything in it. They follow each other so quickly that each is drawn where an
/// earlier one was: fresh memory of that size costs a quarter of the whole drawing.
QImage filmPicture(QSize pixels);
