#pragma once

#include <QTcpServer>
#include <QTcpSocket>
#include <memory>

/// A way to a server of this machine on which a line can die without a word: it stands, but nothing comes through.
class Tunnel {
 public:
  explicit Tunnel(quint16 port) {
    QObject::connect(&entrance_, &QTcpServer::newConnection, [this, port] {
      QTcpSocket* from = entrance_.nextPendingConnection();
      auto* to = new QTcpSocket(from);
      to->connectToHost(QHostAddress::LocalHost, port);
      for (const auto& [hears, tells] : {std::pair(from, to), std::pair(to, from)}) {
        QObject::connect(hears, &QTcpSocket::readyRead, tells, [hears = hears, tells = tells, isOpen = isOpen_] {
          if (*isOpen && tells->isOpen()) tells->write(hears->readAll());
        });
      }
    });
    entrance_.listen(QHostAddress::LocalHost);
  }

  QString address(const QString& scheme = "ws") const {
    return scheme + "://127.0.0.1:" + QString::number(entrance_.serverPort());
  }
  /// Those who come later get through.
  void silence() {
    *isOpen_ = false;
    isOpen_ = std::make_shared<bool>(true);
  }

 private:
  QTcpServer entrance_;
  std::shared_ptr<bool> isOpen_ = std::make_shared<bool>(true);
};
