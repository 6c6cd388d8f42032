#pragma once

#include "core/net/APICallManager.h"

/// What the server has told in the last ten seconds: nobody has to ask for it again. Whatever the server is told to do
/// makes all of it old.
class LastAnswers {
 public:
  using Json = APICallManager::Json;

  struct Answer {
    APICallManager::Call call;
    qint64 at;  // Unix time
    std::shared_ptr<const Json> reply;
  };

  static LastAnswers& Instance();

  void Add(APICallManager::Call call, std::shared_ptr<const Json> reply);
  void Forget() { answers_.clear(); }
  /// Null when the server has to be asked.
  const Answer* Find(const APICallManager::Call& call) const;

 private:
  std::vector<Answer> answers_;
};
