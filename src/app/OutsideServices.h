#pragma once

#include "platform/Owner.h"

/// Joins the services outside of the game with it: starts them, and passes on what they report.
class OutsideServices : public Owner {
 public:
  static OutsideServices& Instance();

 private:
  OutsideServices();

  void joinStore();
  void joinMessages();
  void joinReports();
  void joinAccounts();
};
