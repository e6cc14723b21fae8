#include "sweeps/play/BadLine.h"

#include "platform/net/CNetWork.h"
#include "platform/net/ConnectProtocol.h"
#include "platform/net/Http.h"
#include "standin/Server.h"

namespace {

double now() {
    return Clock::get().elapsed();
}

/// Bytes on their way, in order.
class Wire {
public:
    void put(std::string_view bytes, double lag) {
        if (!bytes.empty()) _parcels.emplace_back(now() + lag, bytes);
    }
    std::string takeArrived() {
        std::string bytes;
        // Only the front is looked at, so no parcel overtakes an earlier one. One sent at 10 with
        // a lag of 1 is due at 11, and one sent at 10.5 without lag waits behind it until then.
        for (; !_parcels.empty() && _parcels.front().first <= now(); _parcels.pop_front())
            bytes += _parcels.front().second;
        return bytes;
    }
    bool isEmpty() const { return _parcels.empty(); }

private:
    std::deque<std::pair<double, std::string>> _parcels;
};

}  // namespace

class BadLine::Socket : public Transport {
public:
    explicit Socket(BadLine& line) : _line(line), _far(line._server.makeTransport()) {}

    void connect(const std::string& host, int port) override {
        close();
        _line._isCut = _line._isSilent = false;
        _openAt = now() + _line._lag;
        if (now() >= _line._outageEnd) _far->connect(host, port);
    }

    void send(std::string_view frame) override {
        _line._requests += wire::packetIdOf(wire::bodyOf(frame)) != CS_SYS_PING::kPacketId;
        _up.put(frame, _line._lag);
    }

    State poll(std::string& received) override {
        if (_line._isCut) close();
        if (now() < _openAt) return State::Connecting;
        // A silent line still reports itself open and leaves the bytes where they are, so the
        // client can tell only from hearing nothing.
        if (_line._isSilent && !_line._isCut) return State::Open;
        _far->send(_up.takeArrived());
        std::string answers;
        const State state = _far->poll(answers);
        _down.put(answers, _line._lag);
        received += _down.takeArrived();
        // Answers still under way hide a change of state at the far end, so that the client gets
        // the last bytes before it hears of a close.
        return _down.isEmpty() ? state : State::Open;
    }

    void close() override {
        _far->close();
        _up = _down = {};
    }

private:
    BadLine& _line;
    std::unique_ptr<Transport> _far;
    Wire _up, _down;
    double _openAt = 0;
};

class BadLine::Web : public HttpBackend {
public:
    explicit Web(BadLine& line) : _line(line), _far(line._server.makeHttpBackend()) {}

    void start(int id, HttpRequest request) override {
        ++_line._requests;
        // The lag of both ways is spent before the request sets out: at 0.2 s each way it is due
        // in 0.4 s.
        _waiting[id] = {now() + 2 * _line._lag, std::move(request)};
    }
    void cancel(int id) override { _waiting.erase(id); }

    News poll() override {
        if (_waiting.empty()) return {};
        std::erase_if(_waiting, [this](const auto& entry) {
            const auto& [due, request] = entry.second;
            if (due <= now()) _far->start(entry.first, request);
            return due <= now();
        });
        return _far->poll();
    }

private:
    BadLine& _line;
    std::unique_ptr<HttpBackend> _far;
    std::map<int, std::pair<double, HttpRequest>> _waiting;
};

void BadLine::install() {
    CNetWork::get().setTransport(std::make_unique<Socket>(*this));
    HttpClient::get().setBackend(std::make_unique<Web>(*this));
}

void BadLine::cut(double outage) {
    _isCut = true;
    _outageEnd = now() + outage;
}
