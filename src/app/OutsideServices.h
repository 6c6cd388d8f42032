#pragma once

/// Joins the services outside of the game with it: who starts them, and who hears of what they report.
void joinOutsideServices();
