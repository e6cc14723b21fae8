/*
 * Registers listeners on two small targets and reads the order of the calls from one shared
 * string. The dispatcher does not keep a target alive, and a listener is told apart by event,
 * target and method. The harder cases change the list of listeners while a dispatch is running.
 */
#include "base/Error.h"
#include "core/base/EventDispatcher.h"
#include "core/base/TouchEvent.h"

namespace {

constexpr EventKey<std::string> kSaid{"said"};
constexpr EventKey<> kOther{"other"};

struct Ear : Object {
    Ear(std::string name, std::string& heard) : name(std::move(name)), heard(heard) {}
    void hear(const std::string& word) { heard += name + word; }

    std::string name;
    // Refers to the fixture's string, which is declared before the ears and so outlives them.
    std::string& heard;
};

struct Events : testing::Test {
    std::string say() {
        heard.clear();
        events.dispatchEvent(kSaid, "!");
        return heard;
    }

    std::string heard;
    EventDispatcher events;
    Ref<Ear> a = make<Ear>("a", heard), b = make<Ear>("b", heard);
};

TEST_F(Events, AListenerIsAMethodOnATarget) {
    // Adding b a second time changes nothing: it is called once and keeps its first place.
    for (const auto& ear : {b, a, b}) events.addEventListener(kSaid, *ear, &Ear::hear);
    EXPECT_EQ(say(), "b!a!");
    events.removeEventListener(kSaid, *b, &Ear::hear);
    EXPECT_EQ(say(), "a!");
    // This drops the last reference to the ear, and its listener goes silent without being
    // removed.
    a = nullptr;
    EXPECT_EQ(say(), "");
}

TEST_F(Events, OneRemovedDuringADispatchIsStillCalledUnlessSomethingCameBetween) {
    // Steps that the first listener takes after removing b. With none, b is still called in the
    // running dispatch; any of the others stops that. Destroying b stands last, because each round
    // registers b anew.
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[] {}, "b!"},
        {[&] { events.dispatchEvent(kOther); }, ""},
        {[&] { events.hasEventListener(kOther, *a, &Ear::hear); }, ""},
        {[&] { events.removeAllEventListener(); }, ""},
        {[&] { b->destroy(); }, ""},
    };
    for (const auto& [between, expected] : cases) {
        events.removeAllEventListener();
        events.addEventListener(kSaid, *a, [&, between = between] {
            events.removeEventListener(kSaid, *b, &Ear::hear);
            between();
        });
        events.addEventListener(kSaid, *b, &Ear::hear);
        EXPECT_EQ(say(), expected);
        EXPECT_EQ(say(), "");
    }
}

TEST_F(Events, AFailingListenerEndsOnlyThatDispatch) {
    events.addEventListener(kSaid, *a, [] { fail("broken"); });
    events.addEventListener(kSaid, *b, &Ear::hear);
    // The error leaves dispatchEvent at once, so b, which comes later, hears nothing this time.
    EXPECT_THROW(say(), Error);
    EXPECT_EQ(heard, "");
    // Without a method this removes a's lambda, which could not be named otherwise.
    events.removeEventListener(kSaid, *a);
    EXPECT_EQ(say(), "b!");
}

TEST_F(Events, AClickIsATouchThatEnds) {
    bindClickEvent(events, *a, [&] { heard += "click"; });
    for (const auto phase : {ObjectTouch::Touch_began, ObjectTouch::Touch_out, ObjectTouch::Touch_ended})
        events.dispatchEvent(Event::TouchEvent, {phase});
    EXPECT_EQ(heard, "click");
}

}  // namespace
