#pragma once

#include <QImage>
#include <QStringList>
#include <functional>

/// Clips of the match, each as a strip of eight moments in two rows, with players of the practice server's world. Each
/// strip is handed over by its clip's name. "all" stands for every clip there is.
void drawClipStrips(const QStringList& clips, const std::function<void(const QString& name, const QImage&)>& save);
