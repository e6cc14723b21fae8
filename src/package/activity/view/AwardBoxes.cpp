/*
 * Places chests evenly along a bar and fills it so that it arrives at each chest just as the value
 * reaches that chest's target. `create` keeps the area and the pattern widget; `show` clones the
 * pattern when there are more boxes than places, and hides places left over from a longer list.
 */
#include "package/activity/view/AwardBoxes.h"

#include "base/Ranges.h"
#include "core/utils/Common.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

/// Chests of growing worth.
constexpr auto kFirst = "E51085_QM", kMiddle = "E51086_QM", kLast = "E51087_QM";

/// How far the bar is filled, in boxes: 2.5 lies halfway between the second and the third.
double reach(Amount value, const std::vector<AwardBox>& boxes) {
    Amount from = 0;
    for (std::size_t index = 0; index < boxes.size(); ++index) {
        const Amount to = boxes[index].target;
        // With targets 100, 200 and 400, a value of 300 gives 2 + (300 - 200) / (400 - 200) = 2.5.
        // Equal targets cannot divide by zero, since a value that has reached the first has
        // reached the second too.
        if (value < to)
            return static_cast<double>(index) + static_cast<double>(value - from) / static_cast<double>(to - from);
        from = to;
    }
    return static_cast<double>(boxes.size());
}

}  // namespace

Ref<AwardBoxes> AwardBoxes::create(const Ref<Widget>& area) {
    const auto boxes = make<AwardBoxes>();
    boxes->_area = area;
    boxes->_pattern = area->find("wt_box");
    return boxes;
}

void AwardBoxes::show(Amount value, const std::vector<AwardBox>& boxes) {
    const double count = static_cast<double>(boxes.size());
    // A negative value counts as 0, and the maximum stays at 1 if there are no boxes.
    _area->find<ProgressBar>("pb_boxes")->setProgress(reach(std::max<Amount>(value, 0), boxes), std::max(count, 1.0));

    while (_places.size() < boxes.size()) {
        const Ref<Widget> place = _places.emplace_back(_pattern->clone());
        place->setName(fmt::format("wt_box{}", _places.size()));
        _area->addChild(place);
    }
    const Rect bar = _area->find("pb_boxes")->getBoundingBox();
    for (std::size_t index = 0; index < _places.size(); ++index) {
        const Ref<Widget>& place = _places[index];
        place->setVisible(index < boxes.size());
        if (index >= boxes.size()) continue;
        const bool isLast = index + 1 == boxes.size();
        // The last box is tested first, so a single box gets the last chest.
        const std::string chest = isLast ? kLast : index == 0 ? kFirst : kMiddle;
        // Four boxes on a bar 400 wide stand at 100, 200, 300 and 400 from its start.
        place->setPositionX(bar.x + bar.width * static_cast<double>(index + 1) / count);
        place->find<Label>("lab_target")->setText(Common::getMoneyUnit(boxes[index].target));
        _chests->show(place->find("wt_chest"), boxes[index].chest.empty() ? chest : boxes[index].chest,
                      boxes[index].box);
    }
}
