#pragma once

#include <set>

#include "base/Callback.h"
#include "base/Object.h"
#include "package/common/GameTypes.h"
#include "package/props/PropsDefine.h"
#include "platform/qx/Fwd.h"

struct MilestoneBoxLook {
    std::string closed = "ui/common/box_closed.png", open = "ui/common/box_open.png";
    double glowScale = 1;
};

/// A box that is won on the way to something.
struct Milestone {
    ITEM_AWARD_STATE state{};
    ItemCounts awards;
    Callback<> onClaim;
    /// The toast for a tap on the claimed box; without one, that tap shows the awards too.
    TextId claimedNotice;
    /// In place of the usual preview of the awards.
    Callback<> onLook;
    MilestoneBoxLook look;
};

/// Draws the box into an empty holder: it breathes and glows while a tap claims it, and stands open afterwards. Before
/// that a tap shows what it holds.
void showMilestoneBox(const Ref<Widget>& holder, const Milestone& milestone);

/// What an animated chest does.
struct ChestMoves {
    std::string_view shut = "action", claimable = "action2", opening = "action3", open = "action4";
};

/// The same as chests that move, beside a progress bar say. A claim opens the chest first, which ignores taps until
/// that is over. A member of the view:
///
///     _chests->show(find("wt_box1"), "E51085_QM", {.state = ..., .awards = ..., .onClaim = ...});
class AwardChests : public Object {
public:
    static constexpr double kOpeningSeconds = 1.05;
    /// What ignores taps while a chest opens.
    enum class Lock { ThatChest, AllClaims, AllChests };

    explicit AwardChests(Lock lock = Lock::ThatChest, const ChestMoves& moves = {}) : _lock(lock), _moves(moves) {}

    /// "E51085_QM" to "E51087_QM" are chests of growing worth. The look of the milestone does not count.
    void show(const Ref<Widget>& holder, const std::string& animation, const Milestone& milestone);
    /// For each opening of the screen.
    void reset() { _opening.clear(); }

private:
    bool ignoresTap(const Widget& holder, bool isClaim) const;

    Lock _lock;
    ChestMoves _moves;
    /// The holders; only compared.
    std::set<const Widget*> _opening;
};

/// For a row of chests whose worth grows with every second one; `index` counts from 0.
std::string getPairedChest(std::size_t index);
/// For a row that begins with a plain chest and goes on with two better ones before the best.
std::string getRisingChest(std::size_t index);
