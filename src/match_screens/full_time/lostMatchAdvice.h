#pragma once

/// New managers are not left alone with their first defeats.
namespace LostMatch {

/// After the first one the assistant says what would help, after the second the president pays for it.
void advise(qint64 match);

}  // namespace LostMatch
