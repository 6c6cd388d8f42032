#pragma once

/// The life of an order, from the tap to the counter. The device keeps it with the order, if that costs or brings
/// something: when the game is closed, the next start goes on from there.
enum class OrderState {
  Tapped,
  InLine,   // until an earlier order has ended, or until it can be sent anew
  Checked,  // the server is asked whether the offer still stands
  Sent,     // from now on it may have been carried out
  Lost,     // the answer is: LostAnswer finds out what has become of the order
  // Now its result is known, or nobody asks any more.
  PutOff,   // until the next start: the server hasn't answered, or somebody else has signed in
  Granted,  // he hasn't seen yet what it has brought
  Over
};
