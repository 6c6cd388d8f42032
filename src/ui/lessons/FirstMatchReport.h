#pragma once

/// The server's presents for the first days begin when it hears of the first match. It is told until it has answered,
/// be it after the next start.
namespace FirstMatchReport {

void send();
/// Again, unless the server has answered. For every visit of the home screen.
void sendIfUnheard();

}  // namespace FirstMatchReport
