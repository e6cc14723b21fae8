/*
 * Runs the two screens on which a war flag grows: one raises its level, the other rolls its random
 * attributes anew. Both create their cost slot in bindAllEvents, and redraw needs it, so binding
 * has to come before active. A press first asks the cost slot to pay and then sends a request. The
 * screens don't change the flag themselves; they redraw from its FlagVo when an event reports
 * news.
 */
#include "package/hero/companion/view/FlagGrowthViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRoll.h"
#include "package/common/HelpButton.h"
#include "package/common/Holdings.h"
#include "package/common/KnownKeys.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/view/AddOnRows.h"
#include "package/props/model/vo/ItemVo.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kMaterialShort{12055}, kHelp{540208}, kRecasts{540211};

constexpr std::string_view kBackground = "flag_lvup_bg";
constexpr Color kOpenSlot = ColorUtil::BLUE, kClosedSlot = ColorUtil::GRAY6;

/// What a recast panel shows.
constexpr int kAttr = 0, kClosed = 1, kUnknown = 2;

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

}  // namespace

void FlagUpView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), growthCostOptions(kMaterialShort));
    onClick("btn_levup", [this] {
        // Without payment the press ends here and no request goes out.
        if (!_cost->pay()) return;
        // The flag is read at the press, so the request names its item and wearer as they are
        // then, not as they were at the opening.
        const FlagVo& flag = *_flag->getFlagVo();
        companions().reqFlagUp(flag.getItemId(), flag.getHeroId(), FlagVo::getPos());
    });
    onClick("btn_preView", [this] { openFlagRangeTips(*_flag->getFlagVo(), *find("btn_preView")); });
    onClick("btn_cancel", &FlagUpView::close);
    bindHelpButton(find("btn_tips"), kHelp);
}

void FlagUpView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_FLAG_WASH_SUCCESS, &FlagUpView::redraw);
    // A worn flag can change along with its hero. News of other heroes, or a flag that nobody
    // wears, causes no redraw.
    addGlobalEventHandler(Event::UPDATE_HEOR_INFO, [this](const HeroRefill& refill) {
        const FlagVo& flag = *_flag->getFlagVo();
        if (flag.getHasEquiped() && flag.getHeroId() == refill.id) redraw();
    });
}

void FlagUpView::active(const Ref<ItemVo>& flag) {
    _flag = flag;
    find("img_bg")->setPicture(PathUtil::getPngPath(kBackground));
    redraw();
}

void FlagUpView::redraw() {
    const FlagVo& flag = *_flag->getFlagVo();
    const bool isTop = flag.getIsMaxLv();
    showFlagHeader(*find("wt_header"), *_flag);
    // At the top level the gains are hidden, as there is no next level to add them.
    showAddOnAttrs(*find("wt_attrs"), flag.getFixAttrList(), !isTop);

    const int slots = getFlagSlotCount(*_flag);
    for (int slot = 1; const Ref<Widget>& line : findNumbered("wt_slot")) {
        line->setVisible(slot <= slots);
        if (slot <= slots) showFlagSlot(*line, flag, slot, kOpenSlot, kClosedSlot);
        ++slot;
    }
    find("img_empty")->setVisible(slots == 0);
    find("btn_preView")->setVisible(slots > 0);

    find("img_maxLv")->setVisible(isTop);
    find("btn_levup")->setVisible(!isTop);
    find("wt_cost")->setVisible(!isTop);
    // At the top the slot is given an empty list, so the cost of the level before doesn't stay in
    // it.
    _cost->show(isTop ? ItemCounts() : flag.getMaterialList());
    find("wt_buttons")->restack();
}

void FlagWashView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf)});
    onClick("btn_wash", [this] {
        // The order matters: the mark is set only after payment. Set before a failed payment, it
        // would wait for an answer to a request that was not sent.
        if (_cost->pay() && _washing.begin(find("btn_wash")))
            companions().reqFlagWash(_itemId, _heroId, FlagVo::getPos());
    });
    onClick("btn_save", [this] { companions().reqFlagWashSave(_itemId, _heroId, FlagVo::getPos()); });
    onClick("btn_preView", [this] { openFlagRangeTips(*_flag->getFlagVo(), *find("btn_preView")); });
    bindHelpButton(find("btn_tips"), kHelp);
}

void FlagWashView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_FLAG_WASH_SUCCESS, [this] {
        // The answer has arrived, so the mark that begin set is lifted and another roll can start.
        _washing.end();
        redraw();
    });
}

void FlagWashView::active(const Ref<ItemVo>& flag) {
    _flag = flag;
    _itemId = flag->getFlagVo()->getItemId();
    _heroId = flag->getFlagVo()->getHeroId();
    find("img_bg")->setPicture(PathUtil::getPngPath(kBackground));
    redraw();
}

void FlagWashView::redraw() {
    const FlagVo& flag = *_flag->getFlagVo();
    showFlagHeader(*find("wt_header"), *_flag);
    find("btn_preView")->setVisible(getFlagSlotCount(*_flag) > 0);
    // The layout's "sc_before" panels set the number of slots handled. It needs an "sc_after"
    // panel for each of them, because showSlot looks up both by the same number.
    for (int slot = 1; slot <= std::ssize(findNumbered("sc_before")); ++slot) showSlot(slot);

    find<Label>("lab_count")->setText(lang(kRecasts, flag.getWashedNum()));
    // Saving is offered while the flag holds a washed result; an empty list means that none is
    // waiting.
    find("btn_save")->setVisible(!flag.getWashAttrList().empty());
    find("wt_buttons")->restack();
    // Coins come first, also where both are short.
    ItemCounts cost = flag.getWashCost();
    // Works on a copy of the cost and keeps the order of the rest: item A, coins, item B become
    // coins, item A, item B.
    std::ranges::stable_partition(cost, [](const ItemCount& entry) { return entry.tid == Holdings::kCoinTid; });
    _cost->show(cost);
}

// Shows one slot before and after the wash. Without a current attribute both panels are closed,
// whatever the wash list holds. With a known current one and no pending one, the left shows its
// values and the right is unknown. The picture follows the flag's level and can differ from the
// panel's state.
void FlagWashView::showSlot(int slot) const {
    const FlagVo& flag = *_flag->getFlagVo();
    const FlagAttr* current = tryAt(flag.getRandAttrList(), slot - 1);
    const FlagAttr* pending = tryAt(flag.getWashAttrList(), slot - 1);
    const auto show = [&](std::string_view stem, const FlagAttr* attr) {
        const auto panel = find<StateContainer>(fmt::format("{}{}", stem, slot));
        panel->setVisible(slot <= getFlagSlotCount(*_flag));
        panel->find("img_state")->setPicture(flag.isSlotOpen(slot) ? "totem_img2.png" : "totem_img1.png");
        const bool isKnown = attr && isKnownAttr(attr->type);
        panel->setState(!current ? kClosed : isKnown ? kAttr : kUnknown);
        panel->find<Label>("lab_closed")->setText(flagSlotNotice(slot));
        if (current && isKnown) showAttr(*panel, *attr);
    };
    show("sc_before", current);
    show("sc_after", pending);
}

void FlagWashView::showAttr(const Widget& panel, const FlagAttr& attr) const {
    const std::vector<FlagRollCfg>& rolls = _flag->getFlagVo()->getRandRangeAttr();
    // The range is looked up by the attribute's type. If the flag's rolls have no such type, the
    // value is shown with a range from 0 to 0.
    const FlagRollCfg* roll = findBy(rolls, &FlagRollCfg::type, attr.type);
    showAttrRoll(panel, {attr.type, attr.value, roll ? roll->min_value : 0, roll ? roll->max_value : 0});
}
