#pragma once

/// What the staff tells new managers after their first trainings, one thing at a time.
namespace ReportLessons {

/// Whether the manager has still to see his first report: nothing distracts him from it.
bool isFirst();
void AfterTraining(bool isFromCamp);

/// Whoever has learnt all that may be offered something here.
bool areDone(bool isFromCamp);

}  // namespace ReportLessons
