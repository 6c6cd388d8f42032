#include "community/friends/FriendsCenter_Page.h"

#include "account/DataManager.h"
#include "platform/Translations.h"
#include "ui/modals/Messages.h"

namespace {

Waiting::Call friendsFrom(std::size_t offset) {
  return {"user/get-friends",
          {{"offset", QString::number(offset)}, {"facebook_token", DataManager::Instance().FacebookToken}}};
}

}  // namespace

QString FriendsCenter_Page::GetPageName() const { return translations().text("Users/Friends Center"); }

Slide* FriendsCenter_Page::GetSlide(const QString& name) const {
  const std::pair<const char*, Slide*> slides[]{{"FRIENDS", friends}, {"BONUSES", bonuses}, {"GIFTS", gifts}};
  for (const auto& [known, slide] : slides) {
    if (name.trimmed().compare(QLatin1String(known), Qt::CaseInsensitive) == 0) return slide;
  }
  return nullptr;
}

void FriendsCenter_Page::componentComplete() {
  OrvanePage::componentComplete();
  friends->OnShowMore = [this] { LoadMore(); };
  friends->OnRemoved = [this] { LoadData(); };
}

void FriendsCenter_Page::LoadData() {
  waiting->Load<FriendsReply>(friendsFrom(0), [this](const FriendsReply& reply) {
    known_ = reply;
    friends->OnData(reply);
    bonuses->OnData(reply.friends);
    gifts->OnData(reply);
  });
}

void FriendsCenter_Page::LoadMore() {
  ShowLoadingOverlay();
  const auto onFail = [this](const QString& told) {
    HideLoadingOverlay();
    if (told.isEmpty()) ModalConfig::PopFailure();
  };
  const auto onReply = [this, onFail](const Json& json) {
    if (!JsonUtilityFunctions::CheckIfJTokenExists(json, "data")) return onFail({});
    HideLoadingOverlay();
    const auto reply = recordFrom<FriendsReply>(json["data"]);
    known_.total = reply.friends.empty() ? int(known_.friends.size()) : reply.total;
    known_.friends.insert(known_.friends.end(), reply.friends.begin(), reply.friends.end());
    friends->OnData(known_);
  };
  const Waiting::Call call = friendsFrom(known_.friends.size());
  APICallManager::Instance().Post(call.fields, call.path, {*this, onReply}, {*this, onFail});
}
