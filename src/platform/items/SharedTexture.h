#pragma once

#include <QSGImageNode>
#include <memory>

class QImage;
class QQuickWindow;

/// Several places often show the same picture. They share its texture: that of a background takes 10 MB.
std::shared_ptr<QSGTexture> textureOf(const QImage& image, QQuickWindow& window);

/// Lets the node show the texture and hold it for as long, in the thread that draws. Without a node it makes one.
QSGImageNode* showTexture(QSGImageNode* node, const std::shared_ptr<QSGTexture>& texture, QQuickWindow& window);
