#pragma once

class QThreadPool;

/// Threads for what takes longer than a frame, such as drawing. Qt's own pool is kept free: the frame loop waits for it
/// whenever a picture is scaled, so it would stand behind our work, or behind a lock that it holds itself.
QThreadPool& workers();
