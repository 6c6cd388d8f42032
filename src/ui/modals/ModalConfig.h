#pragma once

#include <QColor>
#include <functional>

#include "platform/SceneItem.h"
#include "ui/navigation/PageOptions.h"
#include "ui/navigation/PageState.h"

class DataError_MoadalContent;

/// What a feature puts into a modal. It finds what it was opened with under the names that the operation below gives.
class ModalContent : public SceneItem {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  virtual void Set(const PageOptions& arguments) = 0;
};

/// Builds and shows every modal of the client. A modal of a feature that is still to come says so.
namespace ModalConfig {

using Json = PageOptions::Json;
using Action = std::function<void()>;

// What the staff says. Without an action of its own the answer only closes the message.
void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText,
                   PageState pageStateLink = PageState::Page_Empty, int slideNumber = 0);
void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, Action buttonClick);
void PopStaffModalNoButton(int personnelType, const QString& mainText, bool deletedOldClub = false);

// The system's own messages and questions.
void PopErrorMessage(const QString& error, bool addRedirect = false);
void HideErrorMessage();
void PopLostConnection();
void PopComingSoon();
void PopQuitApp();
void PopConfirmModal(const QString& message, Action onConfirm, Action onCancel = {});

// Contents of the features.
void PopCashInjection();
void PopShop(int shopSection);
void CloseModalAndOpenShop(bool showTutText);
void PopBonusOffer(const Json& dataFromSales);
void PopBonusPacksClaimed(const Json& bonusPacks, bool shouldCountDown);
void PopRewardModal(const Json& data, bool returnToShop = false, int chestAmount = 0, int rarityType = 1);
void PopAchievementGift(int giftAmount, int giftRarity, const Json& data);
void PopAchievementUnlockedModal(const QString& type, int reachedLevel);
void PopRetentionRewardModal();
void PopLoginRewardModal(const QString& rewardType);
void PopLoginRewardModalDay2To4(const QString& rewardType, int whichDay, qint64 timeLeft);
void PopCancelQuestModal(const QVariant& questRow);
void PopSeasonEvaluation(const Json& data);
void PopSuperLeagueTableModal(const Json& divisionInfo, const QVariant& slide);
void PopLeagueLevelUp();
void PopLeagueUnlockedModal();
void PopWorldTourTierUpgradeModal(int rankTier);
void PopLineUpStrengthImprovement(int lineupStrength);
void PopLiveTactics(const QVariant& matchController, bool reset);
void PopCustomTrainingModal(const QVariant& player, const QVariant& callback);
void PopFilterTrainingModal(int sortingOption, std::function<void(int)> callback);
void PopSearchClubModal();
void PopReportModal(qint64 reportedClubId);
void PopClubInfoModal(std::function<void(Json)> callback, int type, const QString& inputPlaceholder,
                      const QString& secondary);
void PopClubCountryModal(const QStringList& countries, const QVariant& club, std::function<void(Json)> callback,
                         int price);
void PopClubCountryModal(const QStringList& countries, const QString& current, std::function<void(QString)> callback);
void PopColorPickerModal(std::function<void(QString, int)> callback, const QColor& initColor, int palletNum, int type,
                         const QVariant& player);
void PopStadiumColorPickerModal(std::function<void(QString, int)> callback, const QColor& initColor, int palletNum);
void PopFranchiseFanModal(const QVariant& callback);
void PopSelectClub(const Json& dataForClubs, int conflictLoginType, const QString& userAccount);
void PopInviteFriends();
void PopHelpModal();
void PopRateApp();
/// Lets the user choose the client's language, and changes to it.
void PopLanguageSelect();
void PopPageAssistant(const QVariant& content);
void OpenPageAssistant(const QVariant& content);

}  // namespace ModalConfig
