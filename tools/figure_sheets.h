#pragma once

#include <QString>
#include <functional>

/// Players of the practice server's world as the client shows them: many figures, a list, two teams before a match; and
/// the staff. Each sheet is laid out on the stage, then handed over by its name.
void showFigureSheets(const std::function<void(const QString& name)>& save);
