#include "ui/navigation/TopView.h"

#include "platform/scene/SceneItem.h"
#include "ui/navigation/PageManager.h"

namespace ZarvoHelper {

void SetParent(SceneItem& child, SceneItem& parent, double scale) {
  child.setSceneParent(&parent);
  child.setLocalScale(scale);
  child.setLocalPosition({0, 0});
}

void SetModalInTopView(SceneItem& modal) {
  SetParent(modal, *PageManager::Instance().topView);
  modal.moveToFront();
}

}  // namespace ZarvoHelper
