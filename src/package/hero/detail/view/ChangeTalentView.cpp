/*
 * Lets the player pick another talent of the same level, prices the swap and sends it. A pick
 * changes just `_selected`, while `_args.skillId` stays the talent in force until the hero's
 * change arrives. The list marks, the glow, the cost and the button all follow from comparing the
 * two.
 */
#include "package/hero/detail/view/ChangeTalentView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/view/TalentCell.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsTables.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAlreadyActive{602309}, kHelp{602308};
constexpr int kRecastTid = 10450;

/// By talent level: coins, and how many soul jades a talent of that level holds.
constexpr ParamId<std::vector<std::vector<Amount>>> kCoins{400}, kJades{401};
/// Of a recast into a talent that is not dearer: the amount of the recast item, and coins.
constexpr ParamId<std::vector<Amount>> kDefaultPrice{402};

// The price comes from the soul jade in the talent's cost that has a recast row. It is 0 if there
// is none, and the last one counts if there are several.
Amount jadePrice(int talentId) {
    Amount price = 0;
    for (const ItemCount& entry : HeroCalculate::getTalentCfg(talentId)->cost) {
        const auto item = ConfigManager::getItemConfig(entry.tid);
        const bool isJade = item && item->type == ITEM_TYPE::PROP && item->sub_type == ITEM_SUB_TYPE::SoulJade;
        if (const auto row = ConfigManager::getTalentRecastCfg(entry.tid); isJade && row) price = row->price;
    }
    return price;
}

/// Of a talent of that level, in the recast item.
Amount worthOf(int talentId, int level) {
    // Adds up the rows up to and including the level. With rows {1, 2}, {2, 3} and {3, 5}, a
    // talent of level 2 holds 2 + 3 = 5 jades; at a price of 10 it is worth 50.
    Amount jades = 0;
    for (const auto& entry : ConfigManager::getSystemParam(kJades))
        if (atOr(entry, 0) <= level) jades += atOr(entry, 1);
    return jadePrice(talentId) * jades;
}

Amount coinsOf(int level) {
    for (const auto& entry : ConfigManager::getSystemParam(kCoins))
        if (atOr(entry, 0) == level) return atOr(entry, 1);
    return 0;
}

// Both talents are valued at the current one's level. Going from a worth of 50 to 80 costs 30
// recast items and the coins of that level; going from 80 to 50, or to an equal worth, costs the
// default price.
ItemCounts costOf(int current, int wanted) {
    const int level = HeroSkillVo(current).getLevel();
    const Amount difference = worthOf(wanted, level) - worthOf(current, level);
    if (difference > 0) return {{kRecastTid, difference}, {Holdings::kCoinTid, coinsOf(level)}};
    const std::vector<Amount> price = ConfigManager::getSystemParam(kDefaultPrice);
    return {{kRecastTid, atOr(price, 0)}, {Holdings::kCoinTid, atOr(price, 1)}};
}

}  // namespace

void ChangeTalentView::bindAllEvents() {
    onClick("btn_choose", &ChangeTalentView::confirm);
    bindHelpButton(find("btn_help"), kHelp);
}

void ChangeTalentView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdatePeachSwornHero, &ChangeTalentView::onHeroChanged);
}

void ChangeTalentView::active(const ChangeTalentArgs& args) {
    _args = args;
    _selected = args.skillId;
    const std::vector<int> talents = HeroCalculate::getTalentIdList(HeroSkillVo(args.skillId).getLevel());
    _talents->setItems(
        talents,
        [this](Widget& cell, int talentId) {
            showTalentCell(cell, talentId);
            cell.find("img_select")->setVisible(talentId == _selected);
            if (talentId == _args.skillId)
                Game().UIEffect.addSpineRo(*cell.find("img_icon"), "E50120_QM", {.loop = true, .scale = 1.2});
            onClick(cell, [this, talentId] {
                if (talentId != _selected) select(talentId);
            });
        },
        ScrollPosition::Reset);
    showSelected();
    TimerManager::get().delayToNextFrame(whileAlive(
        [this, index = indexOf(talents, args.skillId).value_or(0)] { _talents->scrollToItem(index, 0.05); }));
}

void ChangeTalentView::select(int talentId) {
    // Set before the refresh, because the cells compare their talent with `_selected` when they
    // are drawn.
    _selected = talentId;
    _talents->refreshItems();
    showSelected();
}

void ChangeTalentView::showSelected() {
    const bool isCurrent = _selected == _args.skillId;
    showTalentPanel(*find("wt_talent"), _selected);
    _glow.show(isCurrent);
    find("wt_cost")->setVisible(!isCurrent);
    find("btn_choose")->setGray(isCurrent);
    _cost->show(isCurrent ? ItemCounts() : costOf(_args.skillId, _selected));
}

void ChangeTalentView::confirm() {
    if (_selected == _args.skillId) return TipsController::get().showTips(kAlreadyActive);
    // Payment is asked first, so a refused cost leaves no recast marked as under way. The talent
    // in force is not touched here; onHeroChanged does that.
    if (_cost->pay() && _recast.begin(_selected))
        SwornHallController::get().refreshTalent(_args.heroId, _args.pos, _selected);
}

void ChangeTalentView::onHeroChanged(const PeachSwornChange& change) {
    // The mark is taken just for this view's hero, so a change of another hero leaves a pending
    // recast in place. 0 means that none was pending.
    const int recast = change.id == _args.heroId ? _recast.take() : 0;
    if (recast == 0) return;
    // Must precede select(), which then finds the new talent to be the current one, hides the cost
    // and shows the glow that flare() animates.
    _args.skillId = recast;
    select(recast);
    _glow.flare();
}
