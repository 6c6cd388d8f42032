#pragma once

#include "records/ClubKit.h"
#include "records/Player.h"
#include "ui/widgets/lists/Scroller.h"

/// What one finds in the inbox: the club's staff reports, another manager writes, or the game has news.
struct InboxMessage : ScrollerData {
  enum class Sender { Staff, Manager, Game };

  /// What a message of the staff leads to.
  struct Action {
    enum class Kind { None, Player, Club, Page, Shop, CashInjection, Claim };

    Kind kind = Kind::None;
    std::optional<Zarvo::Player> player;
    qint64 clubId = 0;
    QString clubName;
    std::optional<Zarvo::ClubKit> kit;  // the club's
    QString page, slide;                // by their names outside of the client
    QString offer;                      // what can be claimed: "cash", "credits" or something else

    QString label() const;
  };
  static constexpr std::size_t mostActions = 2;

  int id = 0;
  qint64 time = 0;  // Unix time
  bool isRead = false;
  Sender sender = Sender::Game;

  // Managers and the game. Anybody may have written this: it is never markup.
  qint64 from = 0;  // the user's id
  qint64 fromClubId = 0;
  QString fromName, fromClubName, subject, content;
  std::optional<Zarvo::ClubKit> shirt;

  // The staff
  int personnelType = 0;
  int messageType = 0;
  std::vector<std::pair<QString, QString>> replace;
  std::vector<Action> actions;
  bool isClaimed = false;  // on this visit
  bool isBeingClaimed = false;

  bool isFrom(Sender who) const { return sender == who; }
  QString senderName() const;
  /// Something that has not been claimed yet.
  bool hasGift() const {
    return !isClaimed && std::ranges::find(actions, Action::Kind::Claim, &Action::kind) != actions.end();
  }
  bool canBeAnswered() const { return sender == Sender::Manager && fromClubId != 0; }
  /// The sum that the staff names; 0 without one.
  qint64 amount() const;
  /// Markup for messages of the staff and of the game; what a manager wrote has been made plain.
  QString text() const;
};

void read(const Json& json, InboxMessage& message);

struct InboxReply {
  int totalCount = 0;
  std::vector<std::shared_ptr<InboxMessage>> messages;  // the newest first
};
/// A message that can't be read is left out.
void read(const Json& json, InboxReply& reply);
