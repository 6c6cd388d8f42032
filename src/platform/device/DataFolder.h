#pragma once

#include <QString>

/// Where the client keeps its files, readable by their owner only. ZYK_DATA names another folder.
QString dataFolder();

/// Where files lie that can be made anew: a phone throws them away when it needs the room, and keeps no backup of them.
/// Within the folder that ZYK_DATA names.
QString cacheFolder();

enum class FolderClaim { Granted, Taken, NotWritable };

/// Keeps the folder for this program as long as it runs. It is taken while another has it: two that write the same
/// files would lose an account.
FolderClaim claimDataFolder();
