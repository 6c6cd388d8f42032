#pragma once

#include "platform/Callback.h"

/// The staff decides what a personal training can do.
namespace TrainingStaff {

/// Asks how good the staff is. Without an answer it stays as it was known.
void load(const Callback<>& onLoaded);

/// The best assistant lets the user choose what each player works at.
bool teachesFocus();
/// A good youth coach has more for those who have grown up at the club.
bool teachesHomegrown();

}  // namespace TrainingStaff
