/*
 * Shows the temples side by side, open or closed, and leads from a tapped one to its own screen.
 * Element numbers run from 1 and match the order of `_temples`, so element 1 is at index 0.
 * `active` draws everything and starts a timer that renews only the time labels; the arrival of
 * server data redraws the whole screen, and a change of tries only the counter.
 */
#include "package/eletemple/view/EleTempleView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/CommonTexts.h"
#include "package/common/TriesRow.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/EleTempleEvents.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/eletemple/model/vo/EleTempleVo.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr ParamId<RuleSections> kRules{221};

EleTempleModel& model() {
    return EleTempleController::get().getModel();
}

// The bubble plays on every tap, even when nothing opens. A temple without a record then does
// nothing, a closed one tells when it opens, and only an open one leads on to its screen.
void enter(const Ref<Widget>& temple, int type) {
    UIUtil::playBubbleAction(temple);
    const Ref<EleTempleVo> record = model().getEleTempleVo(type);
    if (!record) return;
    if (!record->getIsOpen()) return TipsController::get().showTips(record->getOpenTimeTip());
    Game().UI.openUI(UI::EleTempleTypeView, {type});
}

}  // namespace

void EleTempleView::bindAllEvents() {
    onClick("btn_add", [] { EleTempleController::get().reqBuy(); });
    onClick("btn_rank", [] { Game().UI.openUI(UI::EleTempleRankMastView); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    // Each handler copies its widget and number, because `i` is gone by the time of a tap.
    for (std::size_t i = 0; i < _temples.size(); ++i)
        onClick(_temples[i], [temple = _temples[i], type = static_cast<int>(i) + 1] { enter(temple, type); });
}

void EleTempleView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EleTempleCountChange, &EleTempleView::showTries);
    addGlobalEventHandler(Event::EleTempleServerDataInit, &EleTempleView::redraw);
}

std::string EleTempleView::getPanelBg() const {
    return PathUtil::getJpgPath("element_main_bg_new");
}

void EleTempleView::active() {
    redraw();
    setTimer(1, [this] { showTimes(); });
}

void EleTempleView::redraw() {
    showTries();
    for (int type = 1; type <= EleTempleDefine::kElements; ++type) showTemple(type);
    showTimes();
}

void EleTempleView::showTries() {
    ::showTries(*find("wt_tries"), model().getCount(), EleTempleDefine::MAX_NUM, model().getBuyCount());
}

/// A temple that the server has not named looks closed.
void EleTempleView::showTemple(int type) const {
    const Ref<Widget>& temple = at(_temples, type - 1);
    const Ref<EleTempleVo> record = model().getEleTempleVo(type);
    // True only if a record exists, which is why `record` can be used below under `isOpen` without
    // another test.
    const bool isOpen = record && record->getIsOpen();
    temple->find<Label>("lab_name")->setText(record ? record->getEleName() : "");
    temple->find("img_building")->setGray(!isOpen);
    // The light is looked up on the screen, not inside the temple widget, so its name has to carry
    // the element number.
    find(fmt::format("img_light{}", type))->setGray(!isOpen);
    temple->find("img_closed")->setVisible(!isOpen);
    const Ref<Widget> boss = temple->find("wt_boss");
    boss->setVisible(isOpen);
    if (isOpen) PropHead::createHead(boss, record->getBossHeadId(), {.isHero = true, .fit = true});
}

void EleTempleView::showTimes() const {
    for (int type = 1; type <= EleTempleDefine::kElements; ++type) {
        const auto time = at(_temples, type - 1)->find<Label>("lab_time");
        const Ref<EleTempleVo> record = model().getEleTempleVo(type);
        time->setText(record ? record->getTimeDes() : "");
        // Green needs a record that is open; a closed temple gets red, and so does a missing one,
        // whose text is blank.
        time->setTextColor(record && record->getIsOpen() ? ColorUtil::GREEN2 : ColorUtil::RED);
    }
}
