#include "home/BonusPacks_ModalContent.h"

#include "core/util/Json.h"
#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "ui/modals/Modal.h"

void BonusPacks_ModalContent::Set(const PageOptions& arguments) {
  QStringList lines;
  for (const Json& pack : arguments.Data().value_or(Json::array())) {
    QString kind;
    qint64 amount = 0;
    const Members member(pack);
    member("type", kind);
    for (const char* key : {"amount", "credits", "cash"}) member(key, amount);
    const QString sign = kind == "credits" ? SpriteHelper::CREDIT_COIN : SpriteHelper::CASH_COIN;
    lines.append(sign + " " + UtilityFunctions::CashToString(double(amount), true));
  }
  rewards->setText(lines.join('\n'));
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}
