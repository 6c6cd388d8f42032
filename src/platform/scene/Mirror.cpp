#include "platform/scene/Mirror.h"

#include <QMatrix4x4>
#include <QQuickItem>

#include "platform/Translations.h"

namespace {

class Upright : public QQuickTransform {
 public:
  explicit Upright(QQuickItem& item) : QQuickTransform(&item), item_(item) {
    prependToItem(&item);
    connect(&translations(), &Translations::languageChanged, this, [this] { update(); });
    connect(&item, &QQuickItem::widthChanged, this, [this] { update(); });
  }

  void applyTo(QMatrix4x4* matrix) const override {
    if (!Mirror::isOn()) return;
    matrix->translate(float(item_.width()), 0);
    matrix->scale(-1, 1);
  }

 private:
  const QQuickItem& item_;
};

}  // namespace

bool Mirror::isOn() { return translations().isRightToLeft(); }

void Mirror::keepUpright(QQuickItem& item) { new Upright(item); }

void Mirror::keepWritable(QQuickItem& field) {
  keepUpright(field);
  const auto align = [&field] { field.setProperty("horizontalAlignment", isOn() ? Qt::AlignRight : Qt::AlignLeft); };
  QObject::connect(&translations(), &Translations::languageChanged, &field, align);
  align();
}
