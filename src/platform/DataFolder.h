#pragma once

#include <QString>

/// Where the client keeps its files, readable by their owner only. ZYK_DATA names another folder.
QString dataFolder();
