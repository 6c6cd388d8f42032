/*
 * Gives tests the steps by which somebody gets a club. expect sets the kind of signup in the
 * practice world, question and tileOf find what he has to answer or choose, confirm agrees, and
 * entersTheGame waits for the greeting. sent tells what the client has asked of the server.
 */
#pragma once

#include "NewDevice.h"
#include "core/config/PageState.h"
#include "first_steps/found_club/CreateClub_Slide.h"
#include "first_steps/team_select/TeamSelect_Slide.h"
#include "first_steps/welcome/ConfirmClub.h"
#include "platform/Translations.h"
#include "practice_server/world/World.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"

/// Somebody without a club, on a new device.
class NewManager : public NewDevice {
 protected:
  using NewDevice::NewDevice;

  void expect(World::Signup signup) {
    server.change([signup](World& world) { world.signup = signup; });
  }

  static Found<ConfirmClub> question() {
    return Modal::Instance().IsVisible() ? Modal::Instance().findChild<ConfirmClub*>() : nullptr;
  }
  // Throws when the team choice isn't the slide shown; a missing row or a place beyond its tiles
  // gives nothing.
  static Found<ClubTile> tileOf(int place) {
    const CellView* row = shown<TeamSelect_Slide>()->lists->clubs->CellViewAt(0);
    return row ? row->findChildren<ClubTile*>().value(place) : nullptr;
  }
  /// The question before the club is his, with a name in it.
  static bool isAsked() { return question() && !question()->playerName->isEmpty(); }
  void confirm() {
    tap(*question()->btnConfirm);
    live(0.3);
  }

  /// Where the president greets him.
  static bool isInTheGame() {
    return PageManager::Instance().CurrentPageState == PageState::Page_Landing_Page && opened<StaffSpeech>();
  }
  bool entersTheGame() { return passUntil(isInTheGame); }

  // Reads the latest request to that path; empty if there was none.
  QString sent(const char* path, const char* field) const {
    const auto requests = server.requests(path);
    return requests.empty() ? QString() : QString(requests.back()[field]);
  }
};
