/*
 * Places chests along a progress bar and fills the bar up to a value. `BoxBar` does the arithmetic
 * in fractions from 0 to 1, for the chests and the filling alike, so the bar reaches a chest just
 * when the value reaches its target. `AwardBoxes` remembers the boxes last shown, which lets
 * `showValue` move the bar without touching them.
 */
#include "package/common/AwardBoxes.h"

#include "base/Ranges.h"
#include "core/utils/Common.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Chests of growing worth.
constexpr auto kFirst = "E51085_QM", kMiddle = "E51086_QM", kLast = "E51087_QM";

double ratio(Amount part, Amount whole) {
    // A length of zero or less gives 0, and values outside the stretch stop at its ends.
    return whole > 0 ? std::clamp(static_cast<double>(part) / static_cast<double>(whole), 0.0, 1.0) : 0;
}

/// Chests along a bar, and how far each of them and the bar itself reach, from 0 to 1.
class BoxBar {
public:
    BoxBar(const std::vector<AwardBox>& boxes, const AwardBoxesLook& look)
        : _boxes(boxes), _look(look), _length(look.to - look.from) {
        // A target beyond `to` lengthens the bar: from 0 to 100 with a box at 150, the length is
        // 150.
        for (const AwardBox& box : boxes) _length = std::max(_length, box.target - look.from);
    }

    double getPlace(std::size_t index) const {
        // Evenly spread, four boxes stand at 0.25, 0.5, 0.75 and 1, so the last one is at the end
        // of the bar.
        return _look.isByValue ? ratio(_boxes[index].target - _look.from, _length)
                               : static_cast<double>(index + 1) / static_cast<double>(_boxes.size());
    }

    double getFilled(Amount value) const {
        if (_look.isByValue) return ratio(value - _look.from, _length);
        Amount from = _look.from;
        double reached = 0;
        for (std::size_t index = 0; index < _boxes.size(); ++index) {
            const Amount to = _boxes[index].target;
            // Between two boxes the bar grows in proportion. With targets of 100 and 300 from 0, a
            // value of 200 has passed the first box at 0.5 and is halfway to the second at 1,
            // which gives 0.75. This needs ascending targets.
            if (value < to) return reached + (getPlace(index) - reached) * ratio(value - from, to - from);
            reached = getPlace(index);
            from = to;
        }
        // The value has passed each target, so this is 1, or 0 if there are no boxes.
        return reached;
    }

    std::string getChest(std::size_t index) const {
        if (!_boxes[index].chest.empty()) return _boxes[index].chest;
        // The first place is tested before the last, so a single box gets `kFirst`.
        return index == 0 ? kFirst : index + 1 == _boxes.size() ? kLast : kMiddle;
    }

private:
    // These are references, so a `BoxBar` must not outlive the boxes and the look it was made
    // from.
    const std::vector<AwardBox>& _boxes;
    const AwardBoxesLook& _look;
    Amount _length;
};

Ref<Widget> getBox(const Ref<Widget>& area, std::size_t index) {
    const std::string name = fmt::format("wt_box{}", index + 1);
    if (const Ref<Widget> box = area->getChild(name)) return box;
    // Boxes are cloned from "wt_box" on demand, and their numbered names let the next call find
    // them again.
    const Ref<Widget> box = area->find("wt_box")->clone();
    box->setName(name);
    area->addChild(box);
    return box;
}

Ref<ProgressBar> showFilled(const Widget& area, const BoxBar& along, Amount value) {
    const auto bar = area.find<ProgressBar>("pb_boxes");
    bar->setProgress(along.getFilled(value), 1);
    return bar;
}

}  // namespace

void showAwardBoxes(const Ref<Widget>& area, AwardChests& chests, Amount value, const std::vector<AwardBox>& boxes,
                    const AwardBoxesLook& look) {
    const BoxBar along(boxes, look);
    const Rect extent = showFilled(*area, along, value)->getBoundingBox();
    for (std::size_t index = 0; index < boxes.size(); ++index) {
        const AwardBox& box = boxes[index];
        const Ref<Widget> place = getBox(area, index);
        place->setVisible(true);
        // On a bar that begins at 20 and is 400 wide, a box at 0.5 stands at 220.
        place->setPositionX(extent.x + extent.width * along.getPlace(index));
        place->find<Label>("lab_target")->setText(box.caption.empty() ? Common::getMoneyUnit(box.target) : box.caption);
        chests.show(place->find("wt_chest"), along.getChest(index), box.box);
    }
    // Boxes left from a longer list are hidden, not removed. They are numbered without gaps, so
    // the first missing name ends the search.
    for (std::size_t index = boxes.size();; ++index) {
        const Ref<Widget> unused = area->getChild(fmt::format("wt_box{}", index + 1));
        if (!unused) break;
        unused->setVisible(false);
    }
}

Ref<AwardBoxes> AwardBoxes::create(const Ref<Widget>& area, const AwardBoxesLook& look, AwardChests::Lock lock) {
    return make<AwardBoxes>(area, look, lock);
}

void AwardBoxes::show(Amount value, std::vector<AwardBox> boxes) {
    _shown = std::move(boxes);
    showAwardBoxes(_area, *_chests, value, _shown, _look);
}

void AwardBoxes::showValue(Amount value) {
    showFilled(*_area, BoxBar(_shown, _look), value);
}
