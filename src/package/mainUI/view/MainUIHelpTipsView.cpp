/*
 * Shows the figure while the model holds help tips, with either an open list of them or a passing
 * bubble for a single one. redraw settles what is visible from the model and _showHelpTip, and
 * both taps and model events lead to it. Opening the list ends the bubble, and no bubble starts
 * while the list is open.
 */
#include "package/mainUI/view/MainUIHelpTipsView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ScreenAdapter.h"
#include "package/mainUI/MainUIController.h"
#include "package/mainUI/MainUIEvents.h"
#include "package/mainUI/model/MainUIModel.h"

namespace {

constexpr auto kFigure = "E10129_QM";
constexpr double kOptionX = 120, kBottomGap = 4, kRowHeight = 60, kMargins = 48;
constexpr double kBubbleStay = 1, kBubbleFade = 2;

MainUIModel& model() {
    return MainUIController::get().getModel();
}

}  // namespace

void MainUIHelpTipsView::bindAllEvents() {
    onClick(_figure, [this] { showList(!_showHelpTip); });
    onClick("wt_box", [this] { showList(false); });
}

void MainUIHelpTipsView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MainUI_UpdateHelpTip, &MainUIHelpTipsView::onTipsChanged);
}

void MainUIHelpTipsView::setUp() {
    const Ref<Widget> all = find("wt_all");
    const ScreenAdapter& screen = ScreenAdapter::get();
    screen.scaleToWith(*all);
    // The position is scaled along with the size, and the notch is added unscaled: a y of 100 at
    // scale 1.5 with a notch of 20 becomes 170.
    all->setPosition(all->getPosition() * screen.widthScale + Vec2{0, screen.notchBottom});
}

void MainUIHelpTipsView::active() {
    Game().UIEffect.addSpineRo(*_figure, kFigure, {.offset = {0, -60}, .loop = true});
    showList(false);
}

void MainUIHelpTipsView::deactive() {
    Game().UIEffect.removeSpine(*_figure, kFigure);
}

void MainUIHelpTipsView::showList(bool open) {
    _showHelpTip = open;
    redraw();
}

void MainUIHelpTipsView::redraw() {
    const bool hasTips = !model().getHelpTips().empty();
    // When the last tip goes, an open list closes with it.
    _showHelpTip &= hasTips;
    _figure->setVisible(hasTips);
    _list->setVisible(_showHelpTip);
    find("wt_box")->setVisible(_showHelpTip);
    if (_showHelpTip) fillList();
    // With tips present and the list closed, a bubble that is still fading may finish. Otherwise
    // it is stopped and hidden.
    if (hasTips && !_showHelpTip) return;
    _bubble->stopAllActions();
    _bubble->setVisible(false);
}

void MainUIHelpTipsView::fillList() {
    // The list must be empty before the loop, because each row's place is worked out from its
    // current size.
    for (const Ref<Widget>& option : std::exchange(_tipBtnList, {})) option->destroy();
    for (const int id : model().getHelpTips()) {
        const MainUIDefine::HelpTypeData* tip = MainUIDefine::findHelpTypeData(id);
        if (!tip) continue;
        const Ref<Widget> option = _tipBtnList.emplace_back(find("btn_tipOption")->clone());
        option->setName(fmt::format("btn_tip{}", id));
        option->setVisible(true);
        // The size already includes this option, so rows stand at 64, 124 and so on. An unknown id
        // was skipped above and leaves no gap.
        option->setPosition(kOptionX, kBottomGap + kRowHeight * std::ssize(_tipBtnList));
        option->find<Label>("lab_txt")->setText(tip->getName());
        _list->addChild(option);
        onClick(option, [this, tip] {
            // The list closes first, so that a redraw caused by the callback or the removal does
            // not rebuild it and destroy this option during its own tap.
            showList(false);
            tip->clickCallBack();
            if (tip->clickRemove) model().removeHelpTips(tip->id);
        });
    }
    _list->find("img_bg")->setHeight(kRowHeight * std::ssize(_tipBtnList) + kMargins);
}

void MainUIHelpTipsView::onTipsChanged(const MainUIHelpTipChange& change) {
    redraw();
    // An id of 0 names no single tip, so only the redraw above applies.
    if (change.id == 0 || _showHelpTip || model().getHelpTips().empty()) return;
    const MainUIDefine::HelpTypeData* tip = MainUIDefine::findHelpTypeData(change.id);
    if (!tip) return;
    _bubble->find<Label>("lab_txt")->setText(tip->getName());
    // A bubble still fading would hide this one early, and leaves its alpha below 1. The new one
    // stays for 1 second and fades for 2.
    _bubble->stopAllActions();
    _bubble->setVisible(true);
    _bubble->setAlpha(1);
    _bubble->runAction(act::sequence(act::delay(kBubbleStay), act::fadeOut(kBubbleFade), act::hide()));
}
