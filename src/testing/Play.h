#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QStringList>

#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "testing/Hands.h"

/// Texts in failed expectations are readable.
inline void PrintTo(const QString& text, std::ostream* stream) { *stream << '"' << text.toStdString() << '"'; }

/// A client without a screen, played by hand.
class Play : public testing::Test, protected Hands {};

/// Warnings and errors of the log since the last call. A test that leaves any behind fails.
QStringList takeLog();
