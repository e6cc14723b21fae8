#pragma once

#include "package/common/MilestoneBox.h"

/// The number that opens an award box, and the box.
struct AwardBox {
    Amount target = 0;
    Milestone box;
    /// "E51085_QM" to "E51087_QM", of growing worth; by default the first box has the first of them, and the last the
    /// last.
    std::string chest = {};
};

/// Chests along a bar, evenly spread; the bar reaches each at its number. A member of the page:
///
///     Ref<AwardBoxes> _boxes = AwardBoxes::create(find("wt_boxes"));   // includes "ui/awardBoxes.ui"
///     _boxes->show(score, {{100, {.state = ..., .awards = ..., .onClaim = ...}}, ...});
class AwardBoxes : public Object {
public:
    static Ref<AwardBoxes> create(const Ref<Widget>& area);

    /// In ascending order of the targets.
    void show(Amount value, const std::vector<AwardBox>& boxes);
    /// For each opening of the screen.
    void reset() { _chests->reset(); }

private:
    Ref<Widget> _area, _pattern;
    std::vector<Ref<Widget>> _places;
    Ref<AwardChests> _chests = make<AwardChests>();
};
