/*
 * Delivers the server's packets straight to the client's handlers, without a link, one test for
 * each packet type whose name starts with SC_. A packet first arrives as created, then in eight
 * hostile forms with a little game time after each.
 */
#include "platform/net/ConnectProtocol.h"
#include "standin/Catalogue.h"
#include "support/HostileValues.h"
#include "support/TestGame.h"

namespace {

constexpr int kHostileRounds = 8;

std::vector<const TypeInfo*> serverPackets() {
    std::vector<const TypeInfo*> packets;
    for (const auto& [id, type] : standin::Catalogue::ofGame().packets())
        if (type->packetName.starts_with("SC_")) packets.push_back(type);
    return packets;
}

class PacketSweep : public testing::TestWithParam<const TypeInfo*> {};

/// A reported error is fine; a crash, a hang or a sanitizer's report is not.
TEST_P(PacketSweep, ReachesItsHandlerEmptyAndHostile) {
    const TypeInfo& type = *GetParam();
    TestGame game;
    EXPECT_TRUE(Network::get().getCtrlDic().contains(type.packetId))
        << packetHandlerName(type.packetName) << " handler is nil! packetId " << type.packetId;

    game.ignoreErrors();
    Network::get().deliver(type, type.create().get());
    for (int round = 0; round < kHostileRounds; ++round) {
        // The numbers of two packets never overlap: packet 1001 uses 8008 to 8015 and packet 1002
        // starts at 8016. A failure therefore comes back with the same number.
        Network::get().deliver(type, makeHostile(type, type.packetId * kHostileRounds + round).get());
        game.advance(0.1);
    }
    game.settle();
}

INSTANTIATE_TEST_SUITE_P(Every, PacketSweep, testing::ValuesIn(serverPackets()),
                         [](const auto& test) { return std::string(test.param->packetName); });

}  // namespace
