/*
 * Shows a rune's present values beside a recast result, which can be saved or rolled again.
 * active() stores the received information in _info, and redraw() combines it with the current
 * rune from the bag model. A bag update runs redraw() with the same _info, so present values and
 * price follow the bag while the result stays. Both buttons name the rune by the package, id and
 * hero in _info.
 */
#include "package/rune/view/RuneResetView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/HelpButton.h"
#include "package/global/KingData.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneTables.h"
#include "package/rune/view/RuneRolls.h"
#include "package/rune/view/RuneRows.h"

namespace {

constexpr TextId kHelp{12651}, kRecast{12776};

}  // namespace

void RuneResetView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .held = [this](int tid) {
                                                   return tid == _coinTid ? KingData::get().getCoin()
                                                                          : Holdings::count(tid);
                                               }});
    onClick("btn_reset", &RuneResetView::recast);
    onClick("btn_save",
            [this] { RuneController::get().CSSaveRuneRecastInfo(_info.package_type, _info.id, _info.hero_id); });
    bindHelpButton(find("btn_tips"), kHelp);
}

void RuneResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &RuneResetView::redraw);
}

void RuneResetView::active(const SC_GET_RUNE_RECAST_INFO& info) {
    _info = info;
    redraw();
}

void RuneResetView::redraw() {
    const Ref<ItemVo> rune = BagController::get().getModel().getItemVoById(_info.package_type, _info.id);
    // A bag update can arrive after the rune has left its package, and then there is nothing left
    // to show.
    if (!rune) return close();
    showRuneIcon(find("wt_head")->find("wt_icon"), rune);
    find("wt_head")->find<Label>("lab_name")->setText(rune->getName());
    showPresent(*rune);
    showPending(*rune);

    const ItemCounts& cost = ConfigManager::getRuneConfig(rune->getTID())->cost;
    // This must be set before _cost->show(), because the slot's held callback compares item ids
    // with it to choose between the king's coins and the item count.
    _coinTid = atOr(cost, 1).tid;
    _cost->show(cost);
    RuneRolls::showCounter(*getRoot(), _info.count, _info.max_count, kRecast);
    // Non-empty attributes are the sign that a result is waiting to be saved.
    find("btn_save")->setVisible(!_info.attrs.empty());
    find("wt_body")->restack();
}

void RuneResetView::showPresent(const ItemVo& rune) {
    const RuneInfo present = runeInfoOf(rune);
    RuneRolls::showAttrs(*find("wt_left"), present.attrs, RuneRolls::kPresentAttrs);
    RuneRolls::showSkills(*find("wt_left"), present.skills, RuneRolls::kPresentSkills);
}

void RuneResetView::showPending(const ItemVo& rune) {
    const int attrs = RuneRolls::countAttrs(rune), skills = RuneRolls::countSkills(rune);
    RuneRolls::showAttrs(*find("wt_right"), _info.attrs, {attrs, attrs});
    // Before a roll, a rune with two skills gets {2, 2} and shows two places to be rolled. Once a
    // result exists it gets {2, 0}, so a result with one skill shows one row and hides the other
    // instead of promising more.
    RuneRolls::showSkills(*find("wt_right"), _info.skills, {skills, _info.attrs.empty() ? skills : 0});
}

void RuneResetView::recast() {
    // Payment is checked first; in the other order, a price that can't be paid would leave the
    // request marked as begun with nothing sent.
    if (!_cost->pay() || !_recasting.begin(find("btn_reset"))) return;
    RuneController::get().CSRuneRecast(_info.package_type, _info.id, _info.hero_id);
}
