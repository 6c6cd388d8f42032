#pragma once

#include "platform/scene/Widgets.h"

/// Declares a widget that not every template of the class has: null where there is none of that id.
#define OPTIONAL_WIDGET(Type, name)                     \
  Q_PROPERTY(Type* name MEMBER name FINAL STORED false) \
 public:                                                \
  Type* name = nullptr;
