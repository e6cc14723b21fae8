/*
 * Lists the head frames, lets the player wear or activate one, and shows a panel with its time,
 * its attributes and the way to win it. A tap both chooses a frame and opens the panel, while the
 * choice alone decides which of the two buttons is visible. Events about frames refresh the list.
 * The dialog at the end describes a single frame with the same helpers.
 */
#include "package/ornament/view/PlayerHeadFrameView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrTexts.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/ornament/OrnamentTables.h"
#include "package/ornament/model/OrnamentModel.h"
#include "package/ornament/view/OrnamentTexts.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kInUseAlready{12343}, kNotWon{12393}, kLasts{12392}, kHowToWin{533226};

const std::string& nameOf(const PlayerHeadFrameCfg& frame) {
    return ConfigManager::getItemConfig(frame.tid)->name;
}

std::string timeOf(const PlayerHeadFrameCfg& frame, const Ref<PlayerFrameVo>& owned) {
    // An active frame that ends shows what is left of it: 600 seconds before its end that is 600,
    // however long the row's `time` is. In all other cases the row's span counts, where 0 means
    // for good.
    if (owned && owned->isActive() && owned->getTime() != 0)
        return TimeUtil::getTimeInShow2(secondsUntil(owned->getTime()));
    return frame.time == 0 ? lang(OrnamentText::kPermanent) : TimeUtil::getTimeInShow2(frame.time);
}

/// The panel of the page and the dialog have these widgets in common.
void showFrameInfo(const Widget& panel, const PlayerHeadFrameCfg& frame, const std::string& time, bool withEffect) {
    panel.find<Label>("lab_frameName")->setText(nameOf(frame));
    PropHead::showFrame(*panel.find("wt_frameIcon"), frame.id, withEffect);
    panel.find<RichLabel>("lab_des")->setText(UIUtil::setRichTextLeft(lang(kHowToWin) + lang(frame.get_des)));
    panel.find<Label>("lab_time")->setText(lang(kLasts) + time);
}

}  // namespace

void PlayerHeadFrameView::active() {
    // Only `showTips` makes the panel visible, so one left open by an earlier tap must not greet
    // the player again.
    find("wt_tips")->setVisible(false);
    startWith(KingData::get().getHeadFrame());
}

void PlayerHeadFrameView::bindAllEvents() {
    onClick("btn_change", &PlayerHeadFrameView::changeFrame);
    onClick("btn_active", &PlayerHeadFrameView::activateFrame);
    onClick("wt_tips", [this] { find("wt_tips")->setVisible(false); });
}

void PlayerHeadFrameView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&PlayerHeadFrameView::refreshList, Event::UpateHeadFrame, Event::UPDATE_HEAD_FRAME);
}

std::vector<int> PlayerHeadFrameView::getEntries() const {
    return getModel().getHeadFrameCfgList();
}

void PlayerHeadFrameView::fillRow(Widget& row, int id) {
    const Ref<PlayerFrameVo> owned = getModel().getHeadFrameVo(id);
    row.find<Label>("lab_name")->setText(nameOf(*ConfigManager::getHeadFrameCfg(id)));
    PropHead::showFrame(*row.find("wt_frame"), id, owned != nullptr);
    // A record is enough for full colour, even if the frame still waits to be activated.
    row.find("wt_body")->setGray(!owned);
    showOrnamentState(row, owned.get());
}

// Frames that are not owned can be chosen too; `activateFrame` deals with them.
void PlayerHeadFrameView::onTap(int id) {
    choose(id);
    showTips(id);
}

void PlayerHeadFrameView::refreshChoice() {
    // 0 stands in for no choice. Both buttons test `getChosen()` as well, so they stay hidden
    // then, whatever the model returns for 0.
    const Ref<PlayerFrameVo> owned = getModel().getHeadFrameVo(getChosen().value_or(0));
    // A frame that is won but not activated gets the activate button, and so does one without a
    // record, for which the click only brings a tip.
    const bool canWear = owned && owned->getState() != OrnamentState::Won;
    find("btn_change")->setVisible(getChosen() && canWear);
    find("btn_active")->setVisible(getChosen() && !canWear);
}

void PlayerHeadFrameView::showTips(int id) {
    const auto frame = ConfigManager::getHeadFrameCfg(id);
    const Ref<PlayerFrameVo> owned = getModel().getHeadFrameVo(id);
    const bool hasOwnSpan = owned && owned->getState() == OrnamentState::Won && owned->getTime() != 0;
    const Ref<Widget> panel = find("wt_tips");
    // Until activation `getTime()` is formatted as it stands, as a span. Once the frame is active,
    // `timeOf` takes it as the moment of the end and counts from now.
    showFrameInfo(*panel, *frame, hasOwnSpan ? TimeUtil::getUITimeStr(owned->getTime()) : timeOf(*frame, owned), true);

    std::string attrs;
    for (const AttrValue& attr : frame->attr)
        attrs += worded("{}:{}", getAttrName(attr.type),
                        HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value))) +
                 "<br/>";
    panel->find("wt_attrs")->setVisible(!frame->attr.empty());
    // Set even when empty, so that the attributes of the frame shown before do not linger in the
    // label.
    panel->find<RichLabel>("lab_attrs")->setText(attrs);
    panel->setVisible(true);
}

void PlayerHeadFrameView::changeFrame() {
    if (getChosen() == KingData::get().getHeadFrame()) return TipsController::get().showTips(kInUseAlready);
    OrnamentController::get().reqChangeFrame(*getChosen());
}

void PlayerHeadFrameView::activateFrame() {
    const int id = *getChosen();
    if (getModel().getHeadFrameVo(id)) return OrnamentController::get().reqActiveFrame(id);
    TipsController::get().showTips(kNotWon, nameOf(*ConfigManager::getHeadFrameCfg(id)));
}

// There is no special case for a frame that is won but not activated, so here it shows the span of
// its row.
void PlayerHeadFrameTipsView::active(int frameId) {
    const auto frame = ConfigManager::getHeadFrameCfg(frameId);
    const Ref<PlayerFrameVo> owned = OrnamentController::get().getModel().getHeadFrameVo(frameId);
    showFrameInfo(*getRoot(), *frame, timeOf(*frame, owned), false);
}
