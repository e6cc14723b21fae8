/*
 * Plays through the seconds in which pictures lose their last outside user, and checks which of
 * them the cache map still holds.
 */
#include <gmock/gmock.h>

#include "platform/engine/UnusedPictures.h"

namespace {

TEST(UnusedPicturesTest, TheLongestUnusedGoUntilTheRestFitsTheBudget) {
    // Two of them fit.
    const int side = int(std::sqrt(UnusedPictures::kMostBytes / sizeof(Color) / 2.0));
    PathMap<Ref<Texture>> textures;
    for (const char* name : {"shown", "a", "b", "c", "d"}) textures[name] = make<Texture>(Image{side, side, {}});
    const Ref<Texture> shown = textures["shown"];
    Ref<Texture> a = textures["a"], b = textures["b"];
    const auto left = [&] {
        std::string names;
        for (const char* name : {"a", "b", "c", "d"}) names += textures.contains(name) ? name : "";
        return names;
    };

    UnusedPictures unused;
    // Calls release once per simulated second, as its second argument is the time passed.
    const auto pass = [&](double seconds) {
        for (double time = 0; time < seconds; ++time) unused.release(textures, 1);
    };
    pass(5);
    b = nullptr;
    pass(5);
    a = nullptr;
    // Here c and d have been unused for 5 + 5 + kLeastSecondsKept - 11 seconds, one short of the
    // limit. After 60 more, a and b are past it too, so only the budget still keeps them.
    pass(UnusedPictures::kLeastSecondsKept - 11);
    EXPECT_EQ(left(), "abcd") << "each is kept for a while, whatever the budget";
    pass(60);
    EXPECT_EQ(left(), "ab") << "what was used last stays";
    EXPECT_TRUE(textures.contains("shown"));
}

}  // namespace
