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
  ++SignedIn::number;
}

QString& DataManager::ApiToken() { return APICallManager::Instance().ApiToken; }

void DataManager::SetFranchises(const Json& data) {
  if (JsonUtilityFunctions::CheckIfJTokenExists(data, "franchises")) {
    franchisesByCountry.clear();
    for (const auto& [country, franchises] : data["franchises"].items()) {
      std::vector<Zarvo::Franchise>& list = franchisesByCountry[QString::fromStdString(country)];
      read(franchises, list);
      allFranchiseClubs.insert(allFranchiseClubs.end(), list.begin(), list.end());
    }
  }
  const Members member(data);
  member("franchises_popular", PopularFranchises);
  member("country_sort", FranchisesCountrySort);
}

void DataManager::SetTransferSearchComparison(std::shared_ptr<Zarvo::Player> player) {
  CURRENTTRANSFERSEARCHCOMPARISON = std::move(player);
  CURRENT_TRANSFER_PARAMETERS.reset();
}
