/*
 * Reads the options, starts the server with them and runs the event loop until the application
 * quits.
 */
#include <QCommandLineParser>
#include <QCoreApplication>
#include <QResource>
#include <cstdio>

#include "practice_server/PracticeServer.h"

int main(int argc, char** argv) {
  QCoreApplication application(argc, argv);
  QCommandLineParser arguments;
  arguments.setApplicationDescription("A small game server for playing and testing ZYK on one machine.");
  arguments.addHelpOption();
  arguments.addOptions({{"port", "Where to listen; a free port without it.", "PORT", "0"},
                        {"data", "Where the world is kept.", "FILE", "practice_world.json"},
                        {"seed", "Makes another world.", "NUMBER", "1"},
                        {"match-speed", "Plays live matches so many times faster.", "TIMES", "1"},
                        {"round", "From one round of matches to the next.", "SECONDS", "300"},
                        {"signup",
                         "A new account finds a club (0), chooses a team (1) or founds a club "
                         "(2).",
                         "NUMBER", "0"}});
  arguments.process(application);

  QResource::registerResource(QCoreApplication::applicationDirPath() + "/assets.rcc");  // the languages on offer
  // Text that is no number is read as 0, and the limits catch what that would do to speed and
  // round: they become 0.01 and 1. A signup of 7 becomes 2.
  const PracticeServer server(
      {quint16(arguments.value("port").toUInt()), arguments.value("data"), arguments.value("seed").toUInt(),
       std::max(0.01, arguments.value("match-speed").toDouble()), std::max(1, arguments.value("round").toInt()),
       std::clamp(arguments.value("signup").toInt(), 0, 2)});
  // The address has to go out before exec(), which blocks. Output to a pipe is buffered, so
  // without the flush a program that waits for this line would not get it.
  std::printf("%s\n", qPrintable(server.address()));
  std::fflush(stdout);
  return application.exec();
}
