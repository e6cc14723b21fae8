/*
 * Shows a payout in two groups: fixed counters, each summed over one item id, and a list of the
 * items that IdlePayout selects. Title and time text follow the payout's type, while level and
 * experience come from KingData. During two of the guides, a tap on the hint closes the view and
 * moves the guide on. For the quick fight it then fires an event, so that the dialog below can
 * point at its next target.
 */
#include "package/onhook/view/OnHookFightResultView.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "core/ui/InFront.h"
#include "core/utils/TimeUtil.h"
#include "package/global/KingData.h"
#include "package/guide/GuideController.h"
#include "package/guide/GuideEvents.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/onhook/model/IdlePayout.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropItem.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr TextId kIdleTime{11617}, kQuickFightTime{11604};
constexpr int kColumns = 5;
/// As in the layout; it leaves room for long names.
constexpr double kListPadding = 12;

/// Whether a level boss keeps the player at the present level.
bool isHeldByLevelBoss() {
    const int bossId = HeroVeinController::get().getModel().getDragonDestinyBossId();
    const auto boss = ConfigManager::getLevelBossCfg(bossId);
    // The levels must be equal: a boss of level 40 holds a player at 40, but not one at 39 or 41.
    return bossId > 0 && boss && boss->lv == KingData::get().getLevel();
}

}  // namespace

void OnHookFightResultView::bindAllEvents() {
    onClick("btn_goToBreak", [this] {
        // The quick fight's dialog lies below this one.
        InFront::get().open([] { HeroController::get().openDragonBossList(); }, GuideController::get().getReading());
        close();
    });
}

void OnHookFightResultView::active(const SC_ON_HOOK_GET_AWARD& payout) {
    const bool isQuickFight = payout.type == OnHookDefine::GetAwardType::FastFight;
    _title = addUITitleEffect2(*find("wt_title"), isQuickFight ? "E10015_QM" : "E10016_QM", Vec2{200, 50});
    const std::string time = TimeUtil::getHMSByTime(payout.minutes * TimeUtil::kMinute);
    find<Label>("lab_time")->setText(lang(isQuickFight ? kQuickFightTime : kIdleTime, time));
    showPlayer();
    showCounters(payout.awards);
    showItems(IdlePayout::getListedItems(payout.awards));
    checkGuide();
}

void OnHookFightResultView::showPlayer() {
    const KingData& king = KingData::get();
    // Experience may run past the maximum, so 1200 of 1000 is shown as 1000/1000. The cap also
    // lets the comparison for the notice below hold in that case.
    const Amount exp = std::min(king.getExp(), king.getMaxExp());
    PropHead::createHead(find("wt_head"), king.getHead(), {.frameId = king.getHeadFrame(), .scale = 0.8});
    find<Label>("lab_level")->setText(fmt::format("LV.{}", king.getLevel()));
    find<ProgressBar>("pt_exp")->setProgress(exp, king.getMaxExp());
    find<Label>("lab_exp")->setText(fmt::format("{}/{}", exp, king.getMaxExp()));
    // The notice needs full experience as well as the boss; the button appears as soon as the boss
    // holds the player.
    find("lab_skillMaxNotice")->setVisible(isHeldByLevelBoss() && exp == king.getMaxExp());
    find("btn_goToBreak")->setVisible(isHeldByLevelBoss());
}

void OnHookFightResultView::showCounters(const ItemCounts& awards) {
    int slot = 0;
    for (const int tid : IdlePayout::kCountedTids) {
        // Slots count from 1 in the order of kCountedTids, so the layout needs one wt_award widget
        // per id.
        const auto counter = find(fmt::format("wt_award{}", ++slot));
        const auto item = ConfigManager::getItemConfig(tid);
        // An item may come in several entries: 30 and 20 count as 50. One that did not come gives
        // 0.
        const Amount amount = sumOf(awards, [tid](const ItemCount& award) { return award.tid == tid ? award.num : 0; });
        // A counter at 0 still shows, except that of the advance stone.
        counter->setVisible(amount != 0 || tid != IdlePayout::kAdvanceStoneTid);
        counter->find("img_icon")->setPicture(PathUtil::getItemIconPath(item->icon));
        counter->find<Label>("lab_name")->setText(item->name);
        counter->find<Label>("lab_num")->setText(amount);
    }
    // Stacked last, when it is known which counters are visible.
    find("wt_counters")->restack();
}

void OnHookFightResultView::showItems(const ItemCounts& items) {
    const auto list = find<List>("pgv_items");
    const int count = static_cast<int>(items.size());
    // An empty payout still counts as one column, which keeps the width below positive.
    const int columns = clampTo(count, 1, kColumns);
    // Few items are spread wide: the gap is 180 for one, 122.5 for two and 65 for three. From four
    // on it is 5.
    const double gap = count <= 3 ? 180 - (columns - 1) * 57.5 : 5;
    list->setColumns(columns);
    list->setItemSpacing({gap, 4});
    // The width follows the columns. Three cells of 100 would take 300, plus two gaps of 65 and
    // the padding of 24, which makes 454.
    list->setWidth(columns * list->getItemTemplate()->getWidth() + (columns - 1) * gap + 2 * kListPadding);
    const auto fill = [](Widget& cell, const ItemCount& item) {
        PropItem::createItem(cell.find("wt_icon"), item, {.isShowName = true, .scale = 0.8});
    };
    list->setItems(items, fill, ScrollPosition::Reset);
}

void OnHookFightResultView::checkGuide() {
    GuideController& guide = GuideController::get();
    // This asks which guide is running, not what kind of payout is shown. The tap handler keeps
    // the answer from before the guide moves on.
    const bool isQuickFight = guide.isGuiding(GuideId::FastFight);
    if (!isQuickFight && !guide.isGuiding(GuideId::OnhookAward)) return;
    const auto hint = find("lab4");
    const auto onTap = bind([this, isQuickFight] {
        GuideController& guide = GuideController::get();
        close();
        guide.updateStepIndex();
        if (isQuickFight) {
            // The short delay lets this view close first. OnHookFastFightView listens for the
            // event and checks its guide step again.
            TimerManager::get().delayToTime(detached([] { fireGlobalEvent(Event::GuideNextStep); }), 0.05);
            return;
        }
        guide.closeGuide();
        guide.checkNextGuide();
    });
    guide.openGuideView({.target = hint, .position = hint->getScreenRect().center() - Vec2(0, 10), .onTap = onTap});
}
