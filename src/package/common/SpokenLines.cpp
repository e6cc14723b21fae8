/*
 * Shows a speaker's lines one at a time as a growing stack of cloned boxes. show() empties the
 * stack and puts up the first line; after that a touch or the timer calls goOn(), which adds a
 * line through showNextLine() or, once there are as many boxes as lines, runs onEnd.
 */
#include "package/common/SpokenLines.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "platform/engine/Action.h"

namespace {

constexpr double kSlideTime = 0.2;
constexpr double kBoxGap = 10, kStackLift = 30;

}  // namespace

void SpokenLines::setUp() {
    ScreenAdapter::get().scaleToWith(*find("wt_panel"));
    onClick(getRoot(), [this] { goOn(); });
}

void SpokenLines::show(SpokenLinesContent content) {
    _content = std::move(content);
    _boxes.clear();
    _stack->destroyChildren();
    showNextLine();
}

void SpokenLines::goOn() {
    if (!isComplete()) return showNextLine();
    if (_autoAdvance) _stack->stopAction(_autoAdvance);
    // The callback leaves the content before it runs, so a show() from inside it cannot overwrite
    // it midway.
    std::exchange(_content.onEnd, nullptr)();
}

void SpokenLines::showNextLine() {
    const std::vector<TextId>& lines = _content.lines;
    const Ref<Widget> added = _boxes.emplace_back(find(_boxes.empty() ? "wt_temp1" : "wt_temp2")->clone());
    added->setName(fmt::format("tempNode{}", _boxes.size()));
    added->setVisible(true);
    _stack->addChild(added);

    const bool isFirst = _boxes.size() == 1 && !_content.firstHighlight.empty();
    const std::string& highlight = isFirst ? _content.firstHighlight : _content.highlight;
    const double x = _stack->getWidth() / 2, top = _stack->getHeight();
    for (int i = 0; const Ref<Widget>& box : _boxes) {
        const double pitch = box->getHeight() + kBoxGap;
        // With a pitch of 100, box 1 starts at top - 70 and rests at top - 170.
        const double startY = i == 0 ? top : top - i * pitch + kStackLift;
        const double restingY = i == 0 ? top - box->getHeight() / 2 : startY - pitch;
        box->find<Label>("lab_name")->setText(_content.speaker);
        box->find<Label>("rlab_info")->setText(lang(atOr(lines, std::ssize(_boxes) - ++i), highlight));
        box->stopAllActions();
        box->setPosition(x, box == added ? startY : restingY);
        if (box == added) box->runAction(act::moveTo(kSlideTime, {x, restingY}));
    }

    if (_autoAdvance) _stack->stopAction(_autoAdvance);
    _autoAdvance = _stack->runAction(act::sequence(act::delay(_content.lineTime * (isComplete() ? 2 : 1)),
                                                   act::call(whileAlive([this] { goOn(); }))));
}
