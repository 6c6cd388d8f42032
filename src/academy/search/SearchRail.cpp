#include "academy/search/SearchRail.h"

#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"

void SearchRail::Show(const YouthReply& reply) {
  prices_.clear();
  resting_.clear();
  for (const YouthReply::Pull& pull : reply.pulls) {
    prices_ << (pull.isFree() ? text("Players/Youth/Free")
                              : SpriteHelper::CREDIT_COIN + " " + QString::number(qint64(pull.cost)));
    resting_ << !pull.isAvailable;
  }
  Q_EMIT filled();
}
