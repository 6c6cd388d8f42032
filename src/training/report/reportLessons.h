#pragma once

/// What the staff tells new managers after their first trainings, one thing at a time.
namespace ReportLessons {

/// Whether the manager has not seen a report yet; then the page shows nothing else.
bool isFirst();
void afterTraining(bool isFromCamp);

/// True after a few trainings, or some days in the game.
bool isExpert();

/// Whether all lessons are over; before that the page makes no offers.
bool areDone(bool isFromCamp);

}  // namespace ReportLessons
