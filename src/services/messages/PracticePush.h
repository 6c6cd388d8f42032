#pragma once

#include "platform/Owner.h"
#include "services/messages/PushService.h"

/// Takes its messages from the file push.jsonl of the data folder, one JSON object a line:
///
///     {"id": "1", "title": "Scout", "body": "A letter for you", "data": {"p": "Page_Inbox"}, "clicked": true}
class PracticePush : public PushService {
 public:
  void listen(std::function<void(QString)> onToken, std::function<void(Message)> onMessage) override;

  static QString file();

 private:
  void look() const;

  Owner owner_;
  std::function<void(Message)> onMessage_;
};
