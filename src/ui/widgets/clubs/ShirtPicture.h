#pragma once

#include "platform/items/Picture.h"
#include "records/ClubKit.h"

/// A club's shirt, made of its kit's pattern and three colours, for the pixels of its place.
class ShirtPicture : public Picture {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit ShirtPicture(QQuickItem* parent = nullptr);

  /// Without a kit the shirt is white.
  void setKit(const std::optional<Zarvo::ClubKit>& kit);

 protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  void fitPlace();

  std::optional<Zarvo::ClubKit> kit_;
};
