#pragma once

#include "platform/items/Picture.h"
#include "records/ClubKit.h"

/// A club's shirt, made of its kit's pattern and three colours.
class ShirtPicture : public Picture {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit ShirtPicture(QQuickItem* parent = nullptr) : Picture(parent) {}

  void SetKit(const Zarvo::ClubKit& kit);
};
