#pragma once

#include <functional>
#include <set>

#include "package/common/GameTypes.h"
#include "package/props/ItemRecords.h"

/// The tabs of a course, as the protocol counts them: awards for everybody, and those of the buyers.
enum class CourseTab { Free = 1, Paid };

/// Awards for whoever has come that far: so many floors, or so many stars.
struct CourseTier {
    int goal = 0;
    ItemCounts awards;
    /// In place of them, where the server says what there is.
    ServerItems records;
};
using CourseTiers = std::vector<CourseTier>;

/// A tier as the tables of courses by stars have it.
struct StarTierCfg {
    int star_customs = 0;
    ItemCounts awards;
    FIELDS(star_customs, awards)

    operator CourseTier() const { return {star_customs, awards}; }
};

/// As the server numbers it: whatever neither lies ahead nor can be claimed has been.
inline ITEM_AWARD_STATE tierStateOf(Amount value) {
    using enum ITEM_AWARD_STATE;
    return value == 0 ? NotGet : value == 1 ? CanGet : Got;
}

/// Puts those that can be claimed first and the claimed ones last, each by their goals.
CourseTiers claimableFirst(CourseTiers tiers, const std::function<ITEM_AWARD_STATE(int goal)>& stateOf);

/// The tiers of a course, and which of them the player has claimed. `reached` is always how far he has come.
class Course {
public:
    template <class Tiers>
    explicit Course(const Tiers& tiers) : _tiers(tiers.begin(), tiers.end()) {}

    /// In place of all marks so far.
    void setClaimed(const std::vector<int>& goals) { _claimed = {goals.begin(), goals.end()}; }
    void addClaimed(int goal) { _claimed.insert(goal); }

    ITEM_AWARD_STATE getState(int goal, int reached) const;
    bool hasClaimable(int reached) const;
    /// As a list shows them.
    CourseTiers getTiers(int reached) const;

private:
    CourseTiers _tiers;
    std::set<int> _claimed;
};

/// The purchase that opens the paid tiers of a course.
struct CourseOffer {
    int payId = 0;
    /// In hundredths.
    int price = 0;
    /// What the purchase gives at once, and all that it opens.
    ItemCounts purchaseAward, unlockedAward;
    TextId title;
    /// Up to three.
    std::vector<TextId> notes;
    std::string picture;
};
