#pragma once

#include <QImage>
#include <QStringList>
#include <functional>

using SaveStrip = std::function<void(const QString& name, const QImage& strip)>;

/// Clips of the match, each as strips of eight moments in two rows: one for each camera, since a scene may also go on in
/// several ways. Players are those of the practice server's world. "all" stands for one strip of every clip there is,
/// "duels" for each way to win the ball.
void drawClipStrips(const QStringList& clips, const SaveStrip& save);
