// A service on this machine, for what the application sends.
#pragma once

#include <QTcpServer>
#include <QTcpSocket>

namespace tarnwick
{

/// Answers each request that ends with a JSON object, if it has an answer, and keeps it.
class HttpService : public QTcpServer
{
public:
    HttpService()
    {
        listen(QHostAddress::LocalHost);
        connect(this, &QTcpServer::newConnection, this, [this] {
            QTcpSocket *socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, this, [this, socket] {
                request += socket->readAll();
                if (request.endsWith('}'))
                    socket->write(answer);
            });
        });
    }

    static QByteArray answerWith(const QByteArray &status)
    {
        return "HTTP/1.1 " + status + "\r\nContent-Length: 0\r\n\r\n";
    }

    QByteArray answer = answerWith("200 OK");
    QByteArray request;
};

} // namespace tarnwick
