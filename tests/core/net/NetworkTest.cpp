/*
 * Runs the client's Network against a scripted server, first over an in-memory transport and at
 * the end over real sockets. Handlers registered by the fixture write what they receive into
 * heard; frames() and await() poll the network and hand over that list, leaving it empty, so each
 * expectation covers only what came since the last one. In the in-memory tests time is virtual,
 * which makes budgets, heartbeats and timeouts exact.
 */
#include "core/Config.h"
#include "core/debug/Profiler.h"
#include "core/net/Network.h"
#include "platform/device/FileUtils.h"
#include "platform/net/CNetWork.h"
#include "standin/Host.h"
#include "support/NetFixture.h"
#include "support/ScratchFolder.h"

using namespace testing;
using namespace std::string_literals;

namespace {

class NetworkTest : public NetFixture {
protected:
    NetworkTest() {
        network.init();
        on<SC_CONNECT>([this](auto& packet) { heard.push_back(fmt::format("connect {}", int(packet.result))); });
        on<SC_DISCONNECT>([this](auto& packet) { heard.push_back(fmt::format("lost {}", int(packet.reason))); });
        on<SC_SYS_PING>([this](auto&) { heard.push_back("ping"); });
        // The sample packet steers its own handler: ratio is the time in seconds that handling
        // appears to take, and flag makes the handler throw.
        on<SC_SAMPLE>([this](auto& packet) {
            clock.advance(packet.ratio);
            require(!packet.flag, "handler failed");
            heard.push_back(packet.text);
        });
    }

    template <class T>
    void on(std::function<void(const T&)> handler) {
        // The packet arrives as an untyped pointer, so the cast is valid only because the handler
        // is registered under the type number of the same T. The fixture is the owner that
        // unregisterHandlers(this) later matches.
        network.registerHandler(typeOf<T>(), this,
                                detached([handler](const void* packet) { handler(*static_cast<const T*>(packet)); }));
    }

    void connectInMemory() {
        // The transport must be in place before the connect message is sent; the address then
        // plays no part.
        CNetWork::get().setTransport(server.makeTransport());
        network.sendMsg(CS_CONNECT{"anywhere", 1});
        EXPECT_THAT(frames(1), ElementsAre("connect 0"));
    }

    std::vector<std::string> frames(int count, double seconds = 0) {
        for (; count > 0; --count) {
            // Time moves before the poll, so a timer that falls due in this frame is seen in this
            // frame.
            clock.advance(seconds);
            pollNetwork();
        }
        return std::exchange(heard, {});
    }

    std::vector<std::string> await(std::size_t count) {
        pollUntil([&] { return heard.size() >= count; });
        return std::exchange(heard, {});
    }

    Network& network = context.emplace<Network>();
    std::vector<std::string> heard;
};

TEST_F(NetworkTest, ANumberHasOneHandlerUntilItsOwnerLetsGo) {
    EXPECT_THAT([&] { on<SC_SAMPLE>({}); }, ThrowsMessage<Error>(StrEq("Repeat register packetId 999002")));
    // Another owner's key removes nothing, so the sample handler still answers.
    network.unregisterHandlers(&heard);
    network.deliver(SC_SAMPLE{.text = "still there"});
    EXPECT_THAT(heard, ElementsAre("still there"));

    network.unregisterHandlers(this);
    EXPECT_THAT(network.getServerPackets(), IsEmpty());
    network.registerHandler(typeOf<SC_SYS_PING>(), this, nullptr);
    network.deliver(SC_SYS_PING{});
    network.deliver(SC_SAMPLE{});
    EXPECT_THAT(takeLog(), ElementsAre("onSCSysPing handler is nil! packetId 10001", "packetId 10001 no handler",
                                       "packetId 999002 no handler"));
    // Each part after SC keeps its first character and is lowered from there: TOP3 becomes Top3.
    EXPECT_EQ(packetHandlerName("SC_CHAMPION_TOP3_32_low"), "onSCChampionTop332low");
}

TEST_F(NetworkTest, PacketsBeyondTheBudgetWaitInOrderAndGoWithTheConnection) {
    connectInMemory();
    // Each packet costs 3 ms of handling. A frame takes a second packet after 3 ms but no third
    // after 6 ms, so five packets need three frames, and "e" is still waiting when the connection
    // is closed.
    for (const char* text : {"a", "b", "c", "d", "e"}) server.session().send(SC_SAMPLE{.text = text, .ratio = 0.003f});
    EXPECT_THAT(frames(1), ElementsAre("a", "b"));
    EXPECT_THAT(frames(1), ElementsAre("c", "d"));
    EXPECT_TRUE(network.disconnect());
    EXPECT_THAT(frames(2), IsEmpty());
    EXPECT_FALSE(server.hasSession());
    EXPECT_FALSE(network.disconnect());
}

TEST_F(NetworkTest, ABadPacketIsSkippedAndBrokenFramingDropsTheConnection) {
    connectInMemory();
    standin::Session& session = server.session();
    // The s suffix keeps the zero bytes; as a plain C string this would end at the first one.
    session.sendBytes("\0\0\0\x05\x92\xcd\x27\x11\xa0"s);
    session.send(SC_SAMPLE{.flag = true});
    session.send(SC_CONNECT{});
    session.send(SC_SAMPLE{.text = "good"});
    session.sendBytes("\xff\xff\xff\xff");
    EXPECT_THAT(frames(2), ElementsAre("good", "lost 2"));
    // The framing error is logged first although its bytes came last: incoming data is split
    // before the waiting packets are handled. Those packets are still delivered, and "lost 2"
    // follows them.
    EXPECT_THAT(takeLog(), ElementsAre(HasSubstr("length"), "SC_SYS_PING.serverTime: expected a whole number",
                                       "handler failed", "packet 2 cannot come from the server"));
}

TEST_F(NetworkTest, HeartbeatsKeepTheLinkThroughASuspensionAndSilenceEndsIt) {
    connectInMemory();
    EXPECT_THAT(frames(11, 1), ElementsAre("ping", "ping"));
    // An hour passes without a poll, as when the app is suspended. This must not count as silence
    // from the server: the next frames bring a ping, not a loss.
    clock.advance(3600);
    EXPECT_THAT(frames(2), ElementsAre("ping"));
    server.isSilent = true;
    // Thirty silent seconds are tolerated and the next one ends the link, which is reported once.
    EXPECT_THAT(frames(30, 1), IsEmpty());
    EXPECT_THAT(frames(1, 1), ElementsAre("lost 100"));
    EXPECT_THAT(frames(60, 1), IsEmpty());
}

TEST_F(NetworkTest, HalfAPacketIsNoSignOfLife) {
    connectInMemory();
    server.session().sendBytes("\0\0\x10\0half"s);
    // No ping is heard although the server is not silent, since later data is taken as the rest of
    // the unfinished packet. Only whole packets put off the timeout.
    EXPECT_THAT(frames(40, 1), ElementsAre("lost 100"));
}

TEST_F(NetworkTest, WatchListAndTrafficProfile) {
    const ScratchFolder folder;
    context.emplace<FileUtils>(folder.path(), folder.path());
    connectInMemory();
    Logger::get().verbose = true;
    server.ignore<CS_SAMPLE>();
    network.watchList = {CS_SAMPLE::kPacketId, SC_SYS_PING::kPacketId};
    network.startProfile();
    network.sendMsg(CS_SAMPLE{});
    network.sendMsg(CS_SAMPLE{});
    frames(6, 1);
    network.stopProfile();
    // Heartbeats are sent too but are not on the watch list, so only the two samples are logged.
    // The profile counts both kinds: two samples of 12 bytes give 24.
    EXPECT_THAT(takeLog(), ElementsAre("send: 999001 CS_SAMPLE", "send: 999001 CS_SAMPLE"));
    EXPECT_EQ(readFile(folder / "send.csv"), "id, count, size(byte)\n9001, 1, 8\n999001, 2, 24\n");
    EXPECT_EQ(readFile(folder / "receive.csv"), "id, count, size(byte)\n10001, 1, 13\n");
}

TEST_F(NetworkTest, HandlersAreProfiledWhenTheSettingsSaySo) {
    const ScratchFolder folder;
    Config& config = context.ensure<Config>();
    Profiler::get().start();
    network.deliver(SC_SYS_PING{});
    // Both settings are needed along with a running profiler; the ping delivered before this line
    // leaves no entry.
    config.Debug = config.ProfilerEnabled = true;
    network.deliver(SC_SAMPLE{});
    Profiler::get().save(folder / "profile.csv");
    EXPECT_THAT(readFile(folder / "profile.csv"),
                Optional(AllOf(HasSubstr("ProtoHandler : 999002"), Not(HasSubstr("10001")))));
}

TEST_F(NetworkTest, OverRealSockets) {
    const std::string large(3'000'000, 'x');
    script.onBeforeEntry<CS_SAMPLE>([](standin::Session& session, const CS_SAMPLE& request) {
        session.send(SC_SAMPLE{.text = request.id.value});
        session.close();
    });
    std::optional<standin::Host> host(std::in_place, server);

    network.sendMsg(CS_CONNECT{"127.0.0.1", 1});  // given up for the next, with no answer of its own
    network.sendMsg(CS_CONNECT{"localhost", server.gamePort});
    EXPECT_THAT(await(1), ElementsAre("connect 0"));
    network.sendMsg(CS_SAMPLE{SampleId(large)});
    // A plain comparison keeps a failure from printing the text of three million characters, as a
    // matcher would.
    EXPECT_TRUE(await(2) == (std::vector<std::string>{large, "lost 1"}));

    host.reset();
    // With the host gone the first port has no listener, and 70,000 is above the highest port,
    // 65,535. Both must end in an answer, not an exception.
    for (const int port : {server.gamePort, 70'000}) {
        network.sendMsg(CS_CONNECT{"127.0.0.1", port});
        EXPECT_THAT(await(1), ElementsAre("connect 1"));
    }
}

}  // namespace
