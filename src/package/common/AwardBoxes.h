#pragma once

#include "package/common/MilestoneBox.h"

/// The number that opens an award box, and the box.
struct AwardBox {
    Amount target = 0;
    Milestone box;
    /// "E51085_QM" to "E51087_QM", of growing worth; by default the first box has the first of them, and the last the
    /// last.
    std::string chest = {};
    /// Beneath it, in place of the target.
    std::string caption = {};
};

struct AwardBoxesLook {
    /// Each box stands at its target. By default they are evenly spread, whatever their targets.
    bool isByValue = false;
    /// Where the bar begins and ends; it reaches at least the last target.
    Amount from = 0, to = 0;
};

/// Shows chests along a bar, in ascending order of their targets; the bar reaches each at its number. `area` includes
/// "ui/awardBoxes.ui", in a list row say. `chests` is a member of the view, for all its rows.
void showAwardBoxes(const Ref<Widget>& area, AwardChests& chests, Amount value, const std::vector<AwardBox>& boxes,
                    const AwardBoxesLook& look = {});

/// The same for a view that has only one such bar:
///
///     Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"));
///     _boxes->show(score, {{100, {.state = ..., .awards = ..., .onClaim = ...}}, ...});
class AwardBoxes : public Object {
public:
    static Ref<AwardBoxes> create(const Ref<Widget>& area, const AwardBoxesLook& look = {},
                                  AwardChests::Lock lock = AwardChests::Lock::ThatChest);
    AwardBoxes(Ref<Widget> area, const AwardBoxesLook& look, AwardChests::Lock lock)
        : _area(std::move(area)), _look(look), _chests(make<AwardChests>(lock)) {}

    void show(Amount value, std::vector<AwardBox> boxes);
    /// For news of the number alone: the bar moves, and the boxes stay as they are.
    void showValue(Amount value);
    /// For each opening of the screen.
    void reset() { _chests->reset(); }

private:
    Ref<Widget> _area;
    AwardBoxesLook _look;
    Ref<AwardChests> _chests;
    std::vector<AwardBox> _shown;
};
