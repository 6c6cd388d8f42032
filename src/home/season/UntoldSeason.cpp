/*
 * Keeps the evaluation as raw JSON in a stored value for the club; tell() leaves it there until
 * end() forgets it.
 */
#include "home/season/UntoldSeason.h"

#include "account/StoredOf.h"
#include "home/season/SeasonEvaluation_Modal.h"

static StoredOfClub<Json> untold{"season-untold"};

void UntoldSeason::keep(const Json& evaluation) { untold = evaluation; }

bool UntoldSeason::isWaiting() { return untold.isThere(); }

void UntoldSeason::end() { untold.forget(); }

void UntoldSeason::tell() { openModal(SeasonEvaluationModal{recordFrom<SeasonEvaluation>(untold)}); }
