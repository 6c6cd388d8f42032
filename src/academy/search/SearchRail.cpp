/*
 * Turns a reply into two lists in the order of its pulls, price texts and resting flags, and
 * signals once both are complete.
 */
#include "academy/search/SearchRail.h"

#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"

void SearchRail::show(const YouthReply& reply, int wishes) {
  prices_.clear();
  resting_.clear();
  for (const YouthReply::Pull& pull : reply.pulls) {
    prices_ << (pull.isFree() ? text("Players/Youth/Free")
                              : SpriteHelper::CREDIT_COIN + " " + QString::number(reply.priceOf(pull, wishes)));
    resting_ << !pull.isAvailable;
  }
  Q_EMIT filled();
}
