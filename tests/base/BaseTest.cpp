/*
 * Tests the base layer: records read from JSON and written back, the messages of bad input,
 * callbacks and the lifetime of their owner, the report of a null reference, and the counting of
 * UTF-8 characters.
 */
#include "base/Json.h"
#include "base/Log.h"
#include "base/Object.h"
#include "base/Utf8.h"

using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

struct Cost {
    RowKey<"item_data"> tid;
    Amount num = 0;
    // The order matters, as a cost may also come as a plain array: `[3, "5000000000"]` fills `tid`
    // and then `num`. A field left out keeps its default, so `{"tid": 1}` is written with a `num`
    // of 0.
    FIELDS(tid, num)
};

struct Offer {
    TextId name;
    Id<"hero"> hero;
    std::vector<Cost> costs;
    std::map<int, double> weights;
    std::optional<bool> default_;
    FIELDS(name, hero, costs, weights, default_)
};

struct CS_EMPTY {
    PACKET(CS_EMPTY, 1)
};

TEST(Fields, ReadsAndWritesJson) {
    const auto offer = fromJson<Offer>(Json::parse(
        R"({"name": "7", "hero": 12, "costs": [[3, "5000000000"], {"tid": 1}], "weights": {"-1": "0.5"}, "default": 1})"));
    EXPECT_EQ(toJson(offer).dump(), R"({"name":7,"hero":"12","costs":[{"tid":3,"num":5000000000},{"tid":1,"num":0}],)"
                                    R"("weights":{"-1":0.5},"default":true})");
    EXPECT_EQ(typeOf<Cost>().fields[0].type().refersTo, "item_data");
    EXPECT_TRUE(typeOf<CS_EMPTY>().fields.empty());
}

TEST(Fields, ErrorsNameThePlace) {
    const std::pair<std::string, std::string> cases[] = {
        {R"({"costs": [[1, 2], [1, "x"]]})", "offers: costs[1].num: expected a whole number, found a text"},
        {R"({"name": 5000000000})", "offers: name: the number is too large"},
        {R"({"weights": {"a": 1}})", "key \"a\" is no whole number"},
        {R"({"colour": 1})", "unknown field \"colour\""},
        {"{\n\"name\": }", "line 2"},
        {std::string(5000, '['), "nested too deeply"},
    };
    for (const auto& [text, message] : cases) {
        const auto read = [&text = text] { fromJson<Offer>(Json::parse(text), {.source = "offers", .strict = true}); };
        EXPECT_THAT(read, ThrowsMessage<Error>(HasSubstr(message)));
    }
}

TEST(Json, MayBeReplacedByAPartOfItself) {
    // The name is long enough to need memory of its own. An assignment that freed the old tree
    // before it took over the part would read freed memory here.
    Json json = Json::parse(R"({"data": {"names": ["a text too long to lie inside its string"]}, "code": 0})");
    json = json["data"];
    json = json["names"];
    EXPECT_EQ(json.dump(), R"(["a text too long to lie inside its string"])");
}

TEST(Callback, BoundOutlivesDestroyAndWeakDoesNot) {
    auto owner = make<Object>();
    const WeakRef<Object> watch = owner;
    std::string calls;
    // `bind` keeps the owner alive, so `b` is still added after `destroy` and the loss of the last
    // other reference, and `watch` expires only when `bound` is cleared. `whileAlive` holds
    // nothing: its first call adds `w`, and the one after `destroy` does nothing.
    Callback<> bound = owner->bind([&] { calls += 'b'; });
    const Callback<void(int)> weak = owner->whileAlive([&] { calls += 'w'; });
    weak(1);
    owner->destroy();
    owner = nullptr;
    weak(1);
    bound();
    EXPECT_EQ(calls, "wb");
    bound = nullptr;
    EXPECT_TRUE(watch.expired());
    static_assert(!std::is_constructible_v<Callback<>, void (*)()>);
}

TEST(Guard, ReportsANullReferenceWithItsTrace) {
    Context context;
    std::string log;
    context.emplace<Logger>().sink = [&](LogLevel, std::string_view line) { log += line; };
    EXPECT_FALSE(guard([] { Ref<Object>()->destroy(); }));
    EXPECT_THAT(log, testing::AllOf(HasSubstr("null reference"), HasSubstr("BaseTest.cpp")));
}

TEST(Utf8, CountsInvalidBytesAsCharacters) {
    // The `a`, the whole character and the `z` make three. The two bytes of a character cut short
    // and the two invalid ones at the end count singly, which makes seven.
    EXPECT_EQ(utf8::length("a关\xE5\x85z\xC0\x80"), 7u);
    EXPECT_EQ(utf8::substr("a关闭z", 1, 2), "关闭");
}

}  // namespace
