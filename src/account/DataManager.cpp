#include "account/DataManager.h"

#include "core/net/APICallManager.h"
#include "core/sound/SoundManager.h"

namespace {

constexpr auto mutedKey = "SoundMuted";

std::unique_ptr<DataManager>& held() {
  static std::unique_ptr<DataManager> instance;
  return instance;
}

QByteArray youthPullKey(int tier) { return "YouthPullTimeStamp_" + QByteArray::number(tier); }

}  // namespace

const QStringList DataManager::currentLanguagesZYK{"en-GB", "da-DK", "es-ES", "fr-FR", "de-DE", "pt-PT",
                                                   "it-IT", "pl-PL", "ro-RO", "gr-GR", "tr-TR", "ru-RU",
                                                   "ar-QA", "id-ID", "no-NO", "nl-NL"};
const QStringList DataManager::currentLanguagesZarvo =
    currentLanguagesZYK + QStringList{"pt-BR", "se-SE", "zh-CN", "sr-SP", "bg-BG"};

DataManager& DataManager::Instance() {
  if (!held()) held().reset(new DataManager);
  return *held();
}

void DataManager::ResetDataManagerInstance() { held().reset(new DataManager); }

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

QString DataManager::YOUTH_PULL_ALERT_TIMESTAMP(int tier) { return preferences().getText(youthPullKey(tier)); }

void DataManager::SetYouthPullAlertTimeStamp(const QString& moment, int tier) {
  preferences().setText(youthPullKey(tier), moment);
}

void DataManager::SetSoundMuted(bool isMuted) {
  soundMuted_ = isMuted;
  SoundManager::Instance().Mute(isMuted);
  preferences().setInt(mutedKey, isMuted ? 1 : 0);
}

void DataManager::SetSoundMutedFromPlayerPrefs() { SetSoundMuted(preferences().getInt(mutedKey) != 0); }
