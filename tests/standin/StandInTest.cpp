#include "package/login/LoginProtocol.h"
#include "package/vip/VIPProtocol.h"
#include "standin/PacketList.h"
#include "support/NetFixture.h"

using namespace testing;
using standin::Season, standin::Session;

namespace {

class StandInTest : public NetFixture {
protected:
    void addData(std::string_view json) { script.addData(Json::parse(json), "sample.json"); }

    std::shared_ptr<Session> logIn(const std::string& name) {
        const auto session = server.accept();
        session->logIn(name);
        return session;
    }

    /// Each packet as its text and number.
    static std::vector<std::string> sentTo(Session& session) {
        // Takes the output away from the session, so a second call shows only what has come since.
        // Whatever comes is decoded as SC_SAMPLE, so this suits sessions that send nothing else. A
        // packet without text keeps the space in front, as in " 105".
        wire::FrameReader frames;
        frames.append(session.takeOutput());
        std::vector<std::string> packets;
        while (const auto body = frames.next()) {
            const auto packet = wire::decodeBody<SC_SAMPLE>(*body);
            packets.push_back(fmt::format("{} {}", packet.text, packet.number));
        }
        return packets;
    }

    std::vector<std::string> enter(const std::string& name) {
        const auto session = logIn(name);
        session->enter();
        return sentTo(*session);
    }

    std::vector<std::string> ask(const std::string& name, const CS_SAMPLE& request) {
        const auto session = logIn(name);
        session->enter();
        // Throws away what the entry sent, so that the result holds the answer alone.
        session->takeOutput();
        session->receive(wire::encodeFrame(request));
        return sentTo(*session);
    }
};

TEST_F(StandInTest, TheGamesPacketsAndDataFilesAreSound) {
    // Loading is the real test, as mistakes in packets or data files throw. The number then shows
    // that a packet is found by its name.
    EXPECT_EQ(standin::Script::ofGame().catalogue().named("SC_SYS_PING").packetId, 10001);
}

/// The first feature that knows the pay id hands over its goods.
TEST_F(StandInTest, NoTwoFeaturesSellUnderOnePayId) {
    standin::Server game(clock);
    const auto session = game.accept();
    session->logIn("veteran");
    session->enter();
    session->takeOutput();
    session->receive(wire::encodeFrame(CS_PAY_GOODS_LIST{}));
    wire::FrameReader frames;
    frames.append(session->takeOutput());
    std::map<PayItemId, int> counts;
    for (const PayGoodsVo& goods : wire::decodeBody<SC_PAY_GOODS_LIST>(frames.next().value()).list)
        ++counts[goods.item_id];
    // An id offered twice has the count 2 and fails. The size keeps a nearly empty list from
    // passing.
    EXPECT_THAT(counts, AllOf(SizeIs(Gt(50)), Each(Pair(_, 1))));
}

TEST_F(StandInTest, TheCatalogueRefusesDuplicates) {
    TypeInfo twin = typeOf<CS_SAMPLE>();
    twin.packetName = "CS_TWIN";
    // The list holds pointers, so the changes made to twin further down reach the second catalogue
    // too. First the number is shared and the names differ, then the other way round.
    const std::vector packets{&typeOf<CS_SAMPLE>(), &std::as_const(twin)};
    EXPECT_THAT([&] { standin::Catalogue{packets}; },
                ThrowsMessage<Error>(StrEq("CS_SAMPLE and CS_TWIN share the number 999001")));
    twin.packetName = "CS_SAMPLE";
    twin.packetId = 5;
    EXPECT_THAT([&] { standin::Catalogue{packets}; }, ThrowsMessage<Error>(StrEq("two packets are named CS_SAMPLE")));
}

TEST_F(StandInTest, ThePrintedProtocolHasTheWireOrderAndTheNamesOfEnums) {
    standin::PacketList list;
    list.add<SC_SAMPLE>();
    list.add<SC_CONNECT>();
    // SC_SAMPLE was added first, yet the description starts with SC_CONNECT: the order of adding
    // does not show.
    EXPECT_THAT(list.describe(),
                AllOf(HasSubstr("        name: text\n    columns.id: list of id\n    columns.kind: list of int32\n"),
                      StartsWith("2 SC_CONNECT\n    result: int32 (ConnectResult)\n"),
                      EndsWith("\nConnectResult: 0 Connected, 1 Failed, 2 TimedOut\n")));
}

TEST_F(StandInTest, EntryFollowsOrderAndAccountKind) {
    script.onEnter([](Session& session) { session.send(SC_SAMPLE{.text = "hook"}); }, 50);
    addData(R"({"entry": [{"for": "veteran", "send": {"SC_SAMPLE": {"text": "old"}}},
                          {"for": "new", "send": [{"SC_SAMPLE": {"text": "$account"}}, {"SC_SAMPLE": {"text": "$$5"}}]}]})");
    // Shares the order 50 with the hook and is sent before it, though added later; the rules above
    // give no order and come after both. The day began at 1750032000, and adding 86400, taking off
    // 1800 and adding 5 makes 1750116605.
    addData(R"({"order": 50, "entry": [{"send": {"SC_SAMPLE": {"number": "$today+1d-30m+5"}}}]})");
    EXPECT_THAT(enter("veteran"), ElementsAre(" 1750116605", "hook 0", "old 0"));
    EXPECT_THAT(enter("ann"), ElementsAre(" 1750116605", "hook 0", "ann 0", "$5 0"));
}

TEST_F(StandInTest, AnEntryRuleMayHoldInOneSeason) {
    addData(R"({"entry": [{"send": {"SC_SAMPLE": {"text": "always"}}},
                          {"season": "spring", "send": {"SC_SAMPLE": {"text": "kites"}}}]})");
    script.onEnter(Season::Winter, [](Session& session) { session.send(SC_SAMPLE{.text = "skates"}); });
    EXPECT_THAT(enter("ann"), ElementsAre("always 0"));
    server.account("ann").season = Season::Spring;
    EXPECT_THAT(enter("ann"), ElementsAre("always 0", "kites 0"));
    server.account("ann").season = Season::Winter;
    EXPECT_THAT(enter("ann"), ElementsAre("always 0", "skates 0"));
}

// Counts heartbeats: a ping before the entry brings none, the entry itself brings one, and a ping
// after it brings another.
TEST_F(StandInTest, WhatEndsByItselfWaitsForTheEntry) {
    int beats = 0;
    script.onHeartbeat([&](Session&) { ++beats; });
    const auto session = logIn("ann");
    const CS_SYS_PING ping;
    script.answer(*session, typeOf<CS_SYS_PING>(), &ping);
    EXPECT_EQ(beats, 0);
    session->enter();
    EXPECT_EQ(beats, 1) << "for what came in the player's absence";
    script.answer(*session, typeOf<CS_SYS_PING>(), &ping);
    EXPECT_EQ(beats, 2);
}

TEST_F(StandInTest, WhoHasNotEnteredIsRefused) {
    script.on<CS_SAMPLE>([](Session& session, const CS_SAMPLE&) { session.send(SC_SAMPLE{}); });
    const auto session = logIn("ann");
    session->receive(wire::encodeFrame(CS_SAMPLE{}));
    wire::FrameReader frames;
    frames.append(session->takeOutput());
    EXPECT_EQ(wire::decodeBody<SC_SYS_ERROR>(frames.next().value()).text, "CS_SAMPLE comes before the entry.");
    session->enter();
    session->receive(wire::encodeFrame(CS_SAMPLE{}));
    // There is one answer, not two: the refused request is not made up for after the entry.
    EXPECT_THAT(sentTo(*session), ElementsAre(" 0"));
}

TEST_F(StandInTest, TheFirstFittingReplyIsSent) {
    addData(R"({"replies": [
        {"on": "CS_SAMPLE", "when": {"id": 7}, "send": {"SC_SAMPLE": {"text": "seven", "number": "$now+60"}}},
        {"on": "CS_SAMPLE", "for": "veteran", "send": {"SC_SAMPLE": {"text": "$request.id", "number": "$request.count"}}}]})");
    clock.advance(10);
    // Both rules fit this request and the first one wins. The clock started at 1750075200, and the
    // 10 seconds it advanced plus the 60 of the rule make 1750075270.
    EXPECT_THAT(ask("veteran", {SampleId("7"), 1}), ElementsAre("seven 1750075270"));
    EXPECT_THAT(ask("veteran", {SampleId("8"), 2}), ElementsAre("8 2"));
    EXPECT_THAT(ask("ann", {SampleId("8"), 3}), IsEmpty());
    server.ignore<CS_SAMPLE>();
    EXPECT_THAT(ask("veteran", {SampleId("7"), 4}), IsEmpty());
    // An ignored request is still recorded: this was the fourth to be asked, at index 3.
    EXPECT_EQ(server.received<CS_SAMPLE>().at(3).count, 4);
}

TEST_F(StandInTest, FeaturesThatShareARequestEachTakeTheirOwn) {
    script.on<CS_SAMPLE>([](Session& session, const CS_SAMPLE&) { session.send(SC_SAMPLE{.text = "rest"}); });
    // Returning true takes the request, false leaves it to others. With count 2 the handler for 1
    // declines and the one for 2 answers; with 3 both decline and it falls to on(), though that
    // was registered first. The value of own is captured by copy, as the handler outlives its turn
    // of the loop.
    for (const int own : {1, 2})
        script.tryOn<CS_SAMPLE>([own](Session& session, const CS_SAMPLE& request) {
            if (request.count == own) session.send(SC_SAMPLE{.number = own, .text = "own"});
            return request.count == own;
        });
    EXPECT_THAT(ask("ann", {.count = 2}), ElementsAre("own 2"));
    EXPECT_THAT(ask("ann", {.count = 3}), ElementsAre("rest 0"));
}

TEST_F(StandInTest, StateOutlivesTheConnectionAndAmendsPushes) {
    struct Purse {
        int coins = 0;
    };
    addData(R"({"entry": [{"send": {"SC_SAMPLE": {"number": 100}}}]})");
    script.on<CS_SAMPLE>(
        [](Session& session, const CS_SAMPLE& request) { session.state<Purse>().coins += request.count; });
    // Changes the packet on its way out, using the purse of the account it goes to. Ann's 100
    // becomes 105 even over a new connection, while bob's purse starts from 0.
    script.amend<SC_SAMPLE>([](Session& session, SC_SAMPLE& packet) { packet.number += session.state<Purse>().coins; });
    ask("ann", {.count = 5});
    server.cutLinks();
    EXPECT_THAT(enter("ann"), ElementsAre(" 105"));
    EXPECT_THAT(enter("bob"), ElementsAre(" 100"));
}

/// As in its own program, which has no client. Its errors still reach the client's log, where they fail a test.
TEST_F(StandInTest, WhateverItRunsDoesWithoutTheClient) {
    // Throws a text that tells whether a client's context was current. It takes arguments of any
    // kind, so it serves as a timer's callback as well as in a plain call.
    const auto complain = [](auto&&...) { fail("{}", Context::tryCurrent() ? "with a client" : "alone"); };
    script.on<CS_SAMPLE>([complain](Session& session, const CS_SAMPLE&) {
        // Has to be set before complain() throws, or the timer would never be reached.
        session.later(1, complain);
        complain();
    });
    script.route("/page", [complain](standin::Server&, const standin::WebRequest&) {
        complain();
        return standin::WebResponse{};
    });
    const auto session = logIn("ann");
    session->enter();
    session->receive(wire::encodeFrame(CS_SAMPLE{}));
    EXPECT_THAT(takeLog(), ElementsAre("alone"));
    clock.advance(1);
    session->takeOutput();
    EXPECT_THAT(takeLog(), ElementsAre("alone"));
    EXPECT_EQ(server.serve({.path = "/page"}).status, 500);
    EXPECT_THAT(takeLog(), ElementsAre("alone"));
    // Once the server's code has run, the client's context must be current again.
    EXPECT_EQ(Context::tryCurrent(), &context);
}

TEST_F(StandInTest, MistakesInADataFileShowAtLoading) {
    EXPECT_THAT([&] { addData(R"({"entry": [{"season": "lent", "send": {}}]})"); },
                ThrowsMessage<Error>(HasSubstr("no season is named lent")));
    // Each case breaks one thing. What a reply takes from the request is checked at loading too:
    // $request.name fails because CS_SAMPLE has no such field, and $request.count because a number
    // cannot fill a text.
    const std::pair<const char*, const char*> cases[] = {
        {R"("on": "CS_SAMPLE", "sned": {})", "unknown field \"sned\""},
        {R"("on": "CS_NONE", "send": {})", "no packet is named CS_NONE"},
        {R"("on": "CS_SAMPLE", "for": "old", "send": {})", "not \"old\""},
        {R"("on": "CS_SAMPLE", "season": "spring", "send": {})", "a reply has no season"},
        {R"("on": "CS_SAMPLE", "when": {"cuont": 1}, "send": {})", "unknown field \"cuont\""},
        {R"("on": "CS_SAMPLE", "send": {"CS_SAMPLE": {}})", "no server packet"},
        {R"("on": "CS_SAMPLE", "send": {"SC_SAMPLE": {"items": [{"knd": 1}]}})", "SC_SAMPLE: items[0]: unknown field"},
        {R"("on": "CS_SAMPLE", "send": {"SC_SAMPLE": {"text": "$request.name"}})", "no field \"name\""},
        {R"("on": "CS_SAMPLE", "send": {"SC_SAMPLE": {"text": "$request.count"}})", "expected a text"},
        {R"("on": "CS_SAMPLE", "send": {"SC_SAMPLE": {"number": "$now+1w"}})", "no time offset"},
    };
    // In the format string, doubled braces stand for plain ones, so {{{}}} puts the case between
    // the braces of a single reply.
    for (const auto& mistake : cases)
        EXPECT_THAT([&] { addData(fmt::format(R"({{"replies": [{{{}}}]}})", mistake.first)); },
                    ThrowsMessage<Error>(AllOf(StartsWith("sample.json: "), HasSubstr(mistake.second))));
}

}  // namespace
