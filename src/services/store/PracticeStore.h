#pragma once

#include <vector>

#include "platform/Owner.h"
#include "platform/Preferences.h"
#include "services/store/Store.h"

/// A store that sells everything for play money. What is paid and not confirmed lies in a file, so that it outlives the
/// program.
class PracticeStore : public Store {
 public:
  static PracticeStore& Instance();
  /// What the end of the program does to it.
  static void restart();

  void open(const QStringList& productIds, Listener& listener) override;
  bool isOpen() const override { return listener_ != nullptr; }
  const Product* product(const QString& id) const override;
  void buy(const QString& productId) override;
  void confirm(const Product& purchase) override;

  /// Off, purchases carry the unchecked payload.
  bool givesReceipts = true;
  /// The buyer changes his mind.
  bool isCancelled = false;

 private:
  PracticeStore();

  void deliver(const QString& transaction);

  Owner owner_;
  Listener* listener_ = nullptr;
  std::vector<Product> products_;
  Preferences paid_;  // product by transaction
};
