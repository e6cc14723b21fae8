#pragma once

#include "support/NetFixture.h"

/// The veteran's connection to the whole sample world, below the level of the client.
class SampleWorldTest : public NetFixture {
protected:
    void enter(standin::Season season = standin::Season::Opening) {
        world.cutLinks();
        session = world.accept();
        session->logIn("veteran");
        // Set before `session->enter()`, so that the season is in place on entering.
        world.account("veteran").season = season;
        packets.clear();
        session->enter();
        receive();
    }

    void send(const Packet auto& request) {
        session->receive(wire::encodeFrame(request));
        receive();
    }

    void receive() {
        // The reader lives for one call, so the output taken must end with a whole frame.
        wire::FrameReader frames;
        frames.append(session->takeOutput());
        while (const auto body = frames.next()) packets.emplace_back(*body);
    }

    /// The newest of that kind.
    template <Packet T>
    T last() const {
        for (auto packet = packets.rbegin(); packet != packets.rend(); ++packet)
            if (wire::packetIdOf(*packet) == T::kPacketId) return wire::decodeBody<T>(*packet);
        // Fails the test without stopping it; the caller goes on with a default packet.
        ADD_FAILURE() << T::kPacketName << " has not come";
        return {};
    }

    standin::Server world{clock};
    std::shared_ptr<standin::Session> session;
    std::vector<std::string> packets;
};
