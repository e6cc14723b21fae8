/*
 * Opens a screen as its scenario does, then pushes packets at it that the player has not asked
 * for, and watches what the client sends and how long it computes. A Tap on the link records the
 * bodies that the server really sends, apart for the login and for the opening of the screen. The
 * pushes are spoiled copies of those bodies, or made up where none was heard, and they go to
 * Network directly rather than over the link.
 */
#include <ctime>

#include "core/mvc/BaseController.h"
#include "core/mvc/ModuleDefine.h"
#include "platform/net/CNetWork.h"
#include "platform/net/Transport.h"
#include "standin/Catalogue.h"
#include "standin/Server.h"
#include "support/HostileValues.h"
#include "sweeps/HarmlessRequests.h"
#include "sweeps/SweptScreens.h"

namespace {

constexpr int kPushes = 60;
constexpr double kLongestFrame = 1;

/// The bodies of all packets that the server sends, by number.
using Heard = std::map<int, std::vector<std::string>>;

/// A link that is listened to.
class Tap : public Transport {
public:
    Tap(std::unique_ptr<Transport> link, Heard& heard) : _link(std::move(link)), _heard(heard) {}

    void connect(const std::string& host, int port) override { _link->connect(host, port); }
    void send(std::string_view bytes) override { _link->send(bytes); }
    void close() override { _link->close(); }
    State poll(std::string& received) override {
        // The caller's buffer may already hold bytes, and only those added by this poll may be
        // recorded.
        const std::size_t former = received.size();
        const State state = _link->poll(received);
        _frames.append(std::string_view(received).substr(former));
        while (const auto body = _frames.next()) _heard[wire::packetIdOf(*body)].push_back(*body);
        return state;
    }

private:
    std::unique_ptr<Transport> _link;
    // Held by reference, so the test can swap the contents of the map while the link goes on
    // writing to it. The map must outlive the link's use.
    Heard& _heard;
    // Kept between polls, as a frame may arrive in pieces.
    wire::FrameReader _frames;
};

/// The answers with which the client goes on by itself: to the fight against the opponent that the player has searched,
/// to the award of a fight that is over, to the field that he has thrown the dice for.
constexpr std::string_view kGoesOn[] = {"SC_CFDWS_REGULAR_SEASON_MATCH", "SC_BATTLE_LOG",
                                        "SC_UPDATE_YUNGYING_ARTIFACT_BEFALL"};

class PushSweep : public testing::TestWithParam<Scenario> {};

TEST_P(PushSweep, NothingThatTheServerSendsHurtsAnOpenScreen) {
    const Scenario& scenario = GetParam();
    TestGame game(optionsBeforeLogin(scenario));
    Heard atEntry, atOpening;
    enterBy(std::make_unique<Tap>(game.server().makeTransport(), atEntry), game, scenario);
    // The Tap writes to atEntry throughout. This swap puts the login's bodies aside, so that the
    // opening fills an empty map; the second swap gives both maps their proper contents, and later
    // answers join those of the login.
    std::swap(atEntry, atOpening);
    scenario.open(game);
    for (int frame = 0; frame < 40; ++frame) game.frame(0.1);  // what the scenario has begun is over
    std::swap(atEntry, atOpening);
    game.ignoreErrors();

    std::string pushed;
    const auto inner = Network::get().onSend;
    Network::get().onSend = [&](const TypeInfo& type, const void* packet) {
        EXPECT_TRUE(isHarmless(type.packetName)) << type.packetName << " was sent unasked, after " << pushed;
        if (inner) inner(type, packet);
    };
    const auto measured = [&](const auto& step) {
        // On POSIX this is processor time, so waiting for a busy machine does not count against
        // the frame.
        const std::clock_t start = std::clock();
        step();
        const double seconds = static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
        EXPECT_LT(seconds, kLongestFrame) << "a frame took too long after " << pushed;
    };

    std::vector<const TypeInfo*> all = Network::get().getServerPackets();
    std::erase_if(all, [](const TypeInfo* type) { return contains(kGoesOn, type->packetName); });
    const int family = static_cast<int>(ModuleDefine::get()
                                            .getOwnerOf(ModuleDefine::get().getScreens().at(scenario.screen.name))
                                            .controller.lock()
                                            ->getModuleID());
    std::vector<const TypeInfo*> own;
    // A packet belongs to the screen if its number divided by 1000 is the module's, as 12034
    // belongs to module 12, or if it came while the screen opened.
    for (const TypeInfo* type : all)
        if (type->packetId / 1000 == family || atOpening.contains(type->packetId)) own.push_back(type);
    // Seeded by the scenario's name, so that a failing run can be repeated.
    Random random(std::hash<std::string>()(nameOf(scenario)));
    for (int push = 0; push < kPushes; ++push) {
        // About three pushes in four come from the screen's own packets, the rest from the whole
        // list, which also serves when the screen has none.
        const auto& from = own.empty() || random.between(0, 3) == 0 ? all : own;
        const TypeInfo& type = *from[random.between(0, static_cast<int>(from.size()) - 1)];
        std::shared_ptr<void> packet;
        const std::vector<std::string>& bodies =
            atOpening.contains(type.packetId) ? atOpening[type.packetId] : atEntry[type.packetId];
        if (bodies.empty()) {
            packet = makeHostile(type, random.next());
        } else {
            // A real body with some values spoiled gets deeper into a handler than one made up
            // entirely.
            packet = type.create();
            wire::decodeBody(bodies[random.between(0, static_cast<int>(bodies.size()) - 1)], type, packet.get());
            spoil(type, packet.get(), random.next());
        }
        // Set before the delivery, since the messages above read it by reference.
        pushed = type.packetName;
        measured([&] { Network::get().deliver(type, packet.get()); });
        for (int frame = 0; frame < 3; ++frame) measured([&] { game.frame(0.05); });
        if (push % 10 == 9) measured([&] { game.frames(1); });
    }
    pushed = "the last";
    // Two more seconds of game time let what the last pushes began play out while still being
    // watched.
    for (int frame = 0; frame < 40; ++frame) measured([&] { game.frame(0.05); });
    // The hook refers to locals of this test and must be gone before they are.
    Network::get().onSend = inner;
}

INSTANTIATE_TEST_SUITE_P(, PushSweep, testing::ValuesIn(sweptScenarios()), sweepName);

}  // namespace
