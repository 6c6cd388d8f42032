/*
 * Creates the one instance on first use and replaces it on a reset.
 */
#include "account/DataManager.h"

#include "account/OfUser.h"
#include "core/net/APICallManager.h"

namespace {

std::unique_ptr<DataManager>& held() {
  static std::unique_ptr<DataManager> instance;
  return instance;
}

}  // namespace

DataManager& DataManager::Instance() {
  if (!held()) held().reset(new DataManager);
  return *held();
}

void DataManager::ResetDataManagerInstance() {
  held().reset(new DataManager);
  // The new number makes each OfUser value start over at its next use.
  ++SignedIn::number;
}

QString& DataManager::ApiToken() { return APICallManager::Instance().ApiToken; }
