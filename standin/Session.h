#pragma once

#include <utility>

#include "base/Context.h"
#include "platform/net/Codec.h"
#include "standin/Script.h"

namespace standin {

/// One value per type, made on first use: each feature keeps its state in a struct of its own.
class StateBag {
public:
    template <class T>
    T& state() {
        std::shared_ptr<void>& value = _values[typeKey<T>()];
        if (!value) value = std::make_shared<T>();
        return *static_cast<T*>(value.get());
    }

private:
    std::map<TypeKey, std::shared_ptr<void>> _values;
};

/// Lasts as long as the server, through any number of connections.
struct Account : StateBag {
    static constexpr std::string_view kVeteran = "veteran";

    std::string name;
    AccountKind kind = AccountKind::NewPlayer;
    /// That of the last login. A reconnection keeps it.
    Season season{};
};

/// One client's connection.
class Session {
public:
    explicit Session(Server& server) : _server(server) {}

    Server& server() const { return _server; }
    /// The server's time in seconds since 1970.
    std::int64_t now() const;

    /// Until this is called the session belongs to a new player with an empty name.
    void logIn(std::string accountName) { _accountName = std::move(accountName); }
    Account& account() const;
    template <class T>
    T& state() const {
        return account().state<T>();
    }
    /// Pushes all that a player gets on entering the game.
    void enter();
    bool isInGame() const { return _isInGame; }

    template <Packet T>
    void send(const T& packet) {
        send(typeOf<T>(), &packet);
    }
    void send(const TypeInfo& type, const void* packet) { sendBytes(wire::encodeFrame(type, packet)); }
    void sendBytes(std::string_view bytes);
    /// For a handler that only adds to what the data files say. False when no rule fits.
    template <Packet T>
    bool answerFromData(const T& request) {
        return script().answerFromData(*this, typeOf<T>(), &request);
    }

    /// For what a player waits for: runs the step after so many seconds, unless the link has closed by then.
    void later(double seconds, std::function<void(Session&)> step);

    /// What was sent before still arrives.
    void close() { _open = false; }
    bool isOpen() const { return _open; }

    /// The link's side, which calls both all the time.
    void receive(std::string_view bytes);
    std::string takeOutput();

private:
    struct LaterStep {
        double time = 0;
        std::function<void(Session&)> run;
    };

    const Script& script() const;

    Server& _server;
    std::string _accountName;
    wire::FrameReader _frames;
    std::string _output;
    std::vector<LaterStep> _laterSteps;
    bool _open = true;
    bool _isInGame = false;
};

}  // namespace standin
