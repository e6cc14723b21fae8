/*
 * Checks how OwnedRecords fills, lists, drops and brings back records by id. A record that someone
 * still holds must stay the same object through clear and remove.
 */
#include <gmock/gmock.h>

#include "base/Error.h"
#include "package/common/OwnedRecords.h"

namespace {

struct Horse {
    int speed = 0;
    /// Only the client knows.
    bool isSeen = false;
    void clearMarks() { isSeen = false; }
};

class Stable : public testing::Test {
protected:
    void fill(int id, int speed) {
        horses.fill(id, [speed](Horse& horse) { horse.speed = speed; });
    }
    std::vector<int> speeds() const { return mapped(horses.list(), &Horse::speed); }

    OwnedRecords<int, Horse> horses;
};

TEST_F(Stable, AHeldRecordComesBackUnderItsIdWithoutItsMarks) {
    fill(1, 10);
    fill(2, 20);
    const Ref<Horse> held = horses.find(2);
    held->isSeen = true;
    // Filling a listed record changes it in place, so its mark stays.
    fill(2, 21);
    EXPECT_TRUE(held->isSeen);

    horses.clear();
    EXPECT_FALSE(horses.contains(2));
    EXPECT_EQ(held->speed, 21);
    fill(2, 22);
    fill(1, 11);
    // The order is that of filling since the clear: 2 came first.
    EXPECT_THAT(speeds(), testing::ElementsAre(22, 11));
    EXPECT_EQ(horses.find(2), held);
    EXPECT_FALSE(held->isSeen);

    EXPECT_EQ(horses.remove(2), held);
    // The second remove finds nothing and gives an empty reference.
    EXPECT_FALSE(horses.remove(2));
    fill(2, 23);
    EXPECT_EQ(held->speed, 23);
    EXPECT_THAT(speeds(), testing::ElementsAre(11, 23));
}

TEST_F(Stable, AThingThatCannotBeReadIsNotListed) {
    // A reader that throws must not leave a half-filled entry behind.
    EXPECT_THROW(horses.fill(1, [](Horse&) { fail("no such breed"); }), Error);
    EXPECT_THAT(speeds(), testing::IsEmpty());
}

}  // namespace
