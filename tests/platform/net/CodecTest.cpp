/*
 * Checks the packet format from both sides: exact bytes and frames going out, and the decoder's
 * tolerance and complaints coming in. Most bodies are built by bodyWith from JSON text, so a test
 * can send values that a typed SC_SAMPLE could not hold; malformed bytes are written out by hand.
 * faultOf turns a decoding error into text for comparison.
 */
#include "base/Error.h"
#include "platform/net/Codec.h"
#include "support/HostileValues.h"
#include "support/SamplePackets.h"

using namespace testing;
using namespace std::string_literals;

namespace {

// Carries arbitrary JSON through the ordinary encoder, so that test bodies get genuine
// MessagePack.
struct SC_RAW {
    Json only;
    PACKET(SC_RAW, 0, only)
};

// The packet id as MessagePack: 0xce announces four bytes, highest first. The s suffix is needed
// because the text contains a zero byte, at which a plain C string would end.
const std::string kSampleNumber = "\xce\x00\x0f\x3e\x5a"s;

/// The body of an SC_SAMPLE with these values after its number.
std::string bodyWith(std::string_view fields) {
    Json values = Json::parse(fmt::format("[{}]", fields));
    values.elements().insert(values.elements().begin(), SC_SAMPLE::kPacketId);
    // Cuts the frame header and two bytes more, the one-element list mark and the id 0 of SC_RAW.
    // What remains is the inner list, which starts with the id of SC_SAMPLE and so reads as its
    // body.
    return wire::encodeFrame(SC_RAW{values}).substr(wire::kHeaderSize + 2);
}

std::string faultOf(std::string_view body) {
    try {
        wire::decodeBody<SC_SAMPLE>(body);
        return "none";
    } catch (const Error& error) {
        return error.what();
    }
}

TEST(Codec, WritesTheDocumentedBytes) {
    // The length 9 leaves out its own four bytes: 1 for the list of three, 5 for the id, 2 for the
    // text "7" and 1 for -2, which is 0xfe.
    EXPECT_EQ(wire::encodeFrame(CS_SAMPLE{SampleId("7"), -2}), "\0\0\0\x09\x93\xce\x00\x0f\x3e\x59\xa1\x37\xfe"s);
}

TEST(Codec, HostileValuesSurviveTheRoundTripAndNoPrefixOfThemPasses) {
    for (int seed = 0; seed < 60; ++seed) {
        SC_SAMPLE packet;
        fillHostile(typeOf<SC_SAMPLE>(), &packet, seed);
        const std::string body = wire::encodeFrame(packet).substr(wire::kHeaderSize);
        EXPECT_TRUE(toJson(wire::decodeBody<SC_SAMPLE>(body)) == toJson(packet)) << seed;
        // As seed stays below 60, the prefix is shorter than the body, from nothing at seed 0 up
        // to 59/60 of it.
        EXPECT_THAT(faultOf(body.substr(0, body.size() * seed / 60)), HasSubstr("cut short")) << seed;
    }
}

TEST(Codec, ToleratesNilsMissingAndSurplusFieldsNumericIdsAndRaggedColumns) {
    const auto packet = wire::decodeBody<SC_SAMPLE>(
        bodyWith(R"(3.0, null, [[12, null, 5, "a", [1, {"x": 2}]], ["b"]], ["x", 9], [1], [2, 3, [4]], null, 1)"));
    EXPECT_EQ(packet.number, 3);
    // A nil or missing kind falls back to 7, and the surplus fifth element of the first item is
    // skipped although it is nested.
    EXPECT_THAT(packet.items, ElementsAre(SampleItem{SampleId("12"), 7, 5, "a"}, SampleItem{SampleId("b")}));
    // The column of ids sets the number of rows. It has two, so the second row gets the default
    // kind 7 for the missing entry and the third value, [4], is ignored.
    EXPECT_THAT(packet.columns, ElementsAre(SampleItem{SampleId("x"), 1, 2}, SampleItem{SampleId("9"), 7, 3}));
    EXPECT_TRUE(packet.flag);
    EXPECT_FALSE(packet.level);
}

TEST(Codec, TextsThatHoldJustANumberReadAsOne) {
    const auto packet =
        wire::decodeBody<SC_SAMPLE>(bodyWith(R"("-3", "7", [], ["a"], ["+5"], [], [], "1", "0.5", "9")"));
    EXPECT_EQ(packet.number, -3);
    EXPECT_EQ(packet.text, "7");
    EXPECT_EQ(packet.columns[0].kind, 5);
    EXPECT_TRUE(packet.flag);
    EXPECT_EQ(packet.ratio, 0.5f);
    EXPECT_EQ(packet.level, 9);
}

TEST(Codec, ALoneValueStandsForAListOrARecordOfIt) {
    // Fills the last two of fifteen fields and leaves the others blank. Returns the complaint if
    // there is one, else both lists as JSON, so a single table can hold successes and failures.
    const auto read = [](std::string_view kinds, std::string_view tags) {
        const std::string body =
            bodyWith(fmt::format(R"(0, "", [], [], [], [], [], 0, 0, 0, null, [], 0, {}, {})", kinds, tags));
        if (const std::string fault = faultOf(body); fault != "none") return fault;
        const Json packet = toJson(wire::decodeBody<SC_SAMPLE>(body));
        return packet["kinds"].dump() + packet["tags"].dump();
    };
    // A lone number becomes a list of one, but a text is not parsed as a list, and a lone text is
    // no list of records. Nil gives an empty list in place of the list, yet a default element
    // inside it.
    const std::pair<std::string, std::string> cases[] = {
        {read("5", R"(["a", 6, ["b"]])"), R"([5][{"id":"a"},{"id":"6"},{"id":"b"}])"},
        {read(R"("5")", "[[], null]"), R"([5][{"id":""},{"id":""}])"},
        {read("null", "null"), "[][]"},
        {read("[]", "[]"), "[][]"},
        {read("[5, null]", "[]"), "[5,0][]"},
        {read(R"("[5, 6]")", "[]"), "SC_SAMPLE.kinds: expected a whole number"},
        {read(R"("")", "[]"), "SC_SAMPLE.kinds: expected a whole number"},
        {read("[[5]]", "[]"), "SC_SAMPLE.kinds[0]: expected a whole number"},
        {read(R"({"1": 5})", "[]"), "SC_SAMPLE.kinds: expected a list"},
        {read("[]", R"("a")"), "SC_SAMPLE.tags: expected a list"},
        {read("[]", R"([{"1": 5}])"), "SC_SAMPLE.tags[0]: expected a record"},
    };
    for (const auto& [result, expected] : cases) EXPECT_EQ(result, expected);
}

TEST(Codec, ErrorsNamePacketAndField) {
    // A list of four, the id, the number 1 and an empty text, so the bytes appended next are read
    // as the items.
    const std::string toItems = "\x94" + kSampleNumber + "\x01\xa0";
    // The 0xdd and 0xdb cases claim 4294967295 elements or bytes that never follow, and must fail
    // without room being made for them. The list of 1,000,000 nils does have all its bytes, so
    // there the limit on elements has to answer. 4000000000 exceeds a signed 32-bit number, and
    // 1e300 exceeds a float.
    const std::pair<std::string, std::string> cases[] = {
        {bodyWith(R"("1x")"), "SC_SAMPLE.number: expected a whole number"},
        {bodyWith("1.5"), "SC_SAMPLE.number: expected a whole number"},
        {bodyWith("4000000000"), "SC_SAMPLE.number: the number is too large"},
        {bodyWith("1, 2"), "SC_SAMPLE.text: expected a text"},
        {bodyWith(R"(1, "", [[], ["a", []]])"), "SC_SAMPLE.items[1].kind: expected a whole number"},
        {bodyWith(R"(1, "", [5])"), "SC_SAMPLE.items[0]: expected a record"},
        {bodyWith(R"(1, "", [], 5)"), "SC_SAMPLE.columns.id: expected a list"},
        {bodyWith(R"(1, "", [], ["a"], ["b"])"), "SC_SAMPLE.columns.kind[0]: expected a whole number"},
        {bodyWith(R"(1, "", [], [], [], [], [], 0, 1e300)"), "SC_SAMPLE.ratio: the number is not finite"},
        {toItems + "\xdd\xff\xff\xff\xff", "SC_SAMPLE.items: the packet is cut short"},
        {toItems + "\xdb\xff\xff\xff\xff", "SC_SAMPLE.items: the packet is cut short"},
        {toItems + "\xc1", "SC_SAMPLE.items: this is not MessagePack"},
        {toItems + "\xdd\x00\x0f\x42\x40"s + std::string(1'000'000, '\xc0'), "SC_SAMPLE.items: too many elements"},
        {"\x91\x05", "SC_SAMPLE: this is another packet"},
    };
    for (const auto& [body, fault] : cases) EXPECT_EQ(faultOf(body), fault);
    // The thirteen elements are the id, eleven nils and the tree. Its 100,000 nested lists also
    // end too early, so the depth limit must answer first.
    EXPECT_THAT(faultOf("\x9d" + kSampleNumber + std::string(11, '\xc0') + std::string(100'000, '\x91')),
                AllOf(StartsWith("SC_SAMPLE.tree.children[0]"), EndsWith("nested too deeply")));
    // In turn: nothing at all, an empty list, a number without a list, a text as id, and an empty
    // list with a number after it.
    for (const char* body : {"", "\x90", "\x05", "\x91\xa0", "\x90\x05"}) EXPECT_THROW(wire::packetIdOf(body), Error);
}

TEST(Codec, FramesComeWholeHoweverTheStreamIsCut) {
    wire::FrameReader reader;
    std::vector<std::string> bodies;
    // Feeding single bytes splits both lengths and contents. The third length, 0x7f000000, is over
    // two billion and breaks the reader, so the well-formed frame "d" behind it is not delivered.
    for (const char byte : "\0\0\0\2ab\0\0\0\1c\x7f\0\0\0\0\0\0\1d"s) {
        reader.append({&byte, 1});
        while (auto body = reader.next()) bodies.push_back(*body);
    }
    EXPECT_THAT(bodies, ElementsAre("ab", "c"));
    EXPECT_TRUE(reader.isBroken());
}

}  // namespace
