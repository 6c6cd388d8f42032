#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>
#include <vector>

#include "platform/motion/Routine.h"
#include "platform/scene/SceneItem.h"

/// The start of the client: it makes the services that live as long as the program, one a frame, while the loader bar
/// fills; then it opens the first page and is gone.
class AppInitializer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AppInitializerBehaviour)

 protected:
  void onStart() override;

 private:
  using Step = std::function<void()>;
  static const std::vector<Step>& Steps();

  Routine Start();
  void UpdateLoader();

  int loadCounter_ = 0;
};
