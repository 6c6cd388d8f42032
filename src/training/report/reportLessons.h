#pragma once

/// What the staff tells new managers after their first trainings, one thing at a time.
namespace ReportLessons {

/// Whether the manager has still to see his first report: nothing distracts him from it.
bool isFirst();
void AfterTraining(bool isFromCamp);

/// After a few trainings, or some days in the game.
bool isExpert();

/// Whether all lessons are over: only then the page may offer something.
bool areDone(bool isFromCamp);

}  // namespace ReportLessons
