#pragma once

#include <QString>
#include <functional>

/// Players of the practice server's world as the client shows them: many figures, two teams before a match, a list.
/// Each sheet is laid out on the stage, then handed over by its name.
void showFigureSheets(const std::function<void(const QString& name)>& save);
