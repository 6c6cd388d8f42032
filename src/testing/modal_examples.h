#pragma once

#include <span>

/// How each message and question is opened when there is something to say. A new modal adds a row; the walk opens it
/// then, and `tools/picture --modals` shows it.
struct ModalExample {
  const char* name;
  void (*show)();  // at the home screen
};

std::span<const ModalExample> modalExamples();
