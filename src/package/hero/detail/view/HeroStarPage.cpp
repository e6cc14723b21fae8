/*
 * Shows what the next star gives and costs, and sends the request to raise the hero. A redraw
 * reads the recipe into a list of needs, chooses the fixed heroes and only then draws the slots,
 * whose counts depend on that choice. The map of chosen heroes, keyed by slots from 1, ties the
 * page together: the automatic choice and the picker write it, while the counts, the red dots and
 * the request read it.
 */
#include "package/hero/detail/view/HeroStarPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kAnyHero{12764}, kStarUp{58090}, kSlotsNotFull{12055};

/// At this star the next one opens the first talent; from there up to the next, each raises a skill.
constexpr int kTalentStar = 5, kLastSkillStar = 9;

/// Of the amounts that a new star costs.
constexpr int kDecimals = 1;

// The values are passed as states of "sc_upskill", so their order has to match the states in the
// layout.
enum UpSkill { kTalent, kSkill };

// Keeps the automatic choice from taking a hero who is set apart or in the sworn list.
bool isFree(const HeroVo& hero) {
    return !hero.isSetApart() && !hero.isInSwornList();
}

}  // namespace

void HeroStarPage::setUp() {
    // Has to exist before the first redraw, which shows the cost in it.
    _cost = CostSlot::create(std::vector{find("wt_num")},
                             {.onTap = detached(&openTipsOf), .decimals = kDecimals, .shortColor = ColorUtil::RED});
    // Each of the two states has a button of this name. The tapped one is passed on, so that the
    // request is marked on the button the player used.
    for (const std::string_view state : {"wt_normal", "wt_upres"})
        onClick(find(state)->find("btn_upstar"), [this](const qx::WidgetEventArgs& tap) { onUpStar(tap.widget); });
    find("rlab_go")->setEventHandler(
        WidgetEvent::ElementClicked,
        whileAlive([this] { HeroController::get().openHeroFuseView(hero()->getTid(), hero()->getStar() + 1); }));
    // Each handler copies the number before it is raised, so the first cell keeps 1, the second 2.
    for (int slot = 1; const Ref<Widget>& cell : getRoot()->findNumbered("wt_res"))
        onClick(cell, [this, slot = slot++] { chooseHeroes(slot); });
}

void HeroStarPage::redraw() {
    // A mark left from an earlier request would keep the next tap from sending one.
    _raising.end();
    _recipe = hero()->getUpStarResList();
    // Without a recipe the list is empty, which hides the slots.
    _needs = _recipe ? getHeroNeeds(*_recipe) : std::vector<HeroNeed>();
    refreshStars();
    refreshSkill();
    refreshCosts();
    chooseFixedHeroes();
    refreshSlots();
}

void HeroStarPage::refreshStars() {
    const int star = hero()->getStar(), next = hero()->getNextStar();
    UIUtil::setHeroSpdStar(find<StarBar>("spb_star_cur"), star);
    UIUtil::setHeroSpdStar(find<StarBar>("spb_star_new"), next);
    find<Label>("lab_lvlimit_left")->setText(HeroCalculate::calMaxLevelByStarAndStep(star));
    find<Label>("lab_lvlimit_right")->setText(HeroCalculate::calMaxLevelByStarAndStep(next));
    const TextId effect = HeroCalculate::getStarCfgByStar(next)->upstar_des;
    find<Label>("lab_effect")->setText(effect ? lang(effect) : "");
}

void HeroStarPage::refreshSkill() {
    const int star = hero()->getStar();
    const auto upgrade = hero()->getUpStarUnlockSkill();
    // At star 5 this is false and the talent is shown. From 6 to 9 the skill is shown if the
    // upgrade names a next one, and at 10 the preview is hidden.
    const bool raisesSkill = star > kTalentStar && star <= kLastSkillStar && upgrade && upgrade->nextSkillId != 0;
    const auto preview = find<StateContainer>("sc_upskill");
    preview->setVisible(star == kTalentStar || raisesSkill);
    preview->setState(raisesSkill ? kSkill : kTalent);
    getRoot()->restack();
    // From here on the upgrade is read, and it is known to exist only if a skill is raised.
    if (!raisesSkill) return;
    PropSkill::createHead(find("wt_skill1"), upgrade->skillId, {.showLv = true});
    PropSkill::createHead(find("wt_skill2"), upgrade->nextSkillId, {.showLv = true});
}

void HeroStarPage::refreshCosts() {
    const bool hasCost = _recipe && !_recipe->cost.empty();
    find<StateContainer>("sc_upres")->setState(hasCost ? 1 : 0);
    // Without a cost an empty list is shown, so that nothing of the previous recipe stays.
    _cost->show(hasCost ? _recipe->cost : ItemCounts());
    if (hasCost)
        find<Button>("wt_upres.btn_upstar")
            ->setText(lang(kStarUp, Common::getMoneyUnit(_recipe->cost[0].num, kDecimals)));

    const bool hasOther = _recipe && !_recipe->cost_other.empty();
    const auto other = find("wt_otherres1");
    other->setVisible(hasOther);
    if (!hasOther) return;
    // Only the first of the other costs has a place on the page, but onUpStar checks the whole
    // list.
    const ItemCount& item = _recipe->cost_other[0];
    PropItem::createItem(other, item, {.fit = true})
        .setItemCount(fmt::format("{}/{}", Holdings::count(item.tid), item.num));
}

// A slot without an entry counts as 0.
int HeroStarPage::getChooseResListNum(int slot) const {
    return static_cast<int>(getOr(_upStarResList, slot).size());
}

HeroStarPage::HeroIds HeroStarPage::getChosenElsewhere(int slot) const {
    // The hero himself comes first, so he is never offered as material for his own star.
    HeroIds ids{hero()->getId()};
    for (const auto& [other, chosen] : _upStarResList)
        if (other != slot) appendAll(ids, chosen);
    return ids;
}

void HeroStarPage::chooseFixedHeroes() {
    for (int slot = 1; const HeroNeed& need : _needs) {
        // Fixed needs come first, so the first open one ends the work, and its slot and those
        // after it keep the player's choice.
        if (!need.isFixed()) break;
        // Includes what this loop has just given to earlier slots, so two slots for the same
        // template do not share a hero.
        HeroList candidates = need.getHeroes(getChosenElsewhere(slot));
        // The lowest levels come first, so the least grown heroes are used up.
        sortBy(candidates, [](const Ref<HeroVo>& candidate) { return candidate->getLevel(); });
        // A locked or busy one among the first is not replaced by the next.
        if (std::ssize(candidates) > need.count) candidates.resize(static_cast<std::size_t>(need.count));
        HeroIds& chosen = _upStarResList[slot++];
        chosen.clear();
        // The list is already cut to the count, so with a need of 2 and one of the two not free,
        // the slot shows 1/2 and the player can complete it.
        for (const Ref<HeroVo>& candidate : candidates)
            if (isFree(*candidate)) chosen.push_back(candidate->getId());
    }
}

void HeroStarPage::refreshSlots() {
    bool canFillAll = true;
    for (int slot = 1; const Ref<Widget>& cell : getRoot()->findNumbered("wt_res")) {
        const HeroNeed* need = tryAt(_needs, slot - 1);
        cell->setVisible(need != nullptr);
        // The slot number stays where it is, so after the first cell without a need the remaining
        // ones are hidden too.
        if (!need) continue;
        const auto icon = cell->find("wt_icon");
        if (need->isFixed())
            PropHero::createHead(icon, need->tid, {.star = need->star});
        else
            PropHero::createAny(icon, need->star, need->camp);
        cell->find<Label>("lab_num")->setText(fmt::format("{}/{}", getChooseResListNum(slot), need->count));
        cell->find<Label>("lab_name")
            ->setText(need->isFixed() ? ConfigManager::getHeroConfig(need->tid)->name : lang(kAnyHero, need->star));

        const bool isFull = getChooseResListNum(slot) >= need->count;
        // A full slot needs no search. Otherwise the dot appears only if the slot can be
        // completed: with 1 of 2 chosen and three candidates it shows, with 2 of 2 it does not.
        const bool hasCandidates = isFull || canFill(slot);
        canFillAll = canFillAll && hasCandidates;
        UIUtil::setRedDocVisible(icon, !isFull && hasCandidates);
        ++slot;
    }
    find("wt_materials")->restack();
    UIUtil::setRedDocVisible(find("wt_normal.btn_upstar"), canFillAll);
}

bool HeroStarPage::canFill(int slot) const {
    const HeroNeed& need = at(_needs, slot - 1);
    // Heroes chosen in this slot are not excluded, so the candidates include them and are compared
    // with the whole count, not with what is still lacking.
    const HeroIds taken = getChosenElsewhere(slot);
    const HeroList candidates = need.isFixed() ? roster().getHeroListByTidStar(need.tid, need.star, taken)
                                               : roster().getHeroListByStarCampNotLock(need.star, need.camp, taken);
    return std::ssize(candidates) >= need.count;
}

void HeroStarPage::chooseHeroes(int slot) {
    // Only the slots are drawn again. A full redraw would run the automatic choice and overwrite
    // what the player has just picked for a fixed slot.
    const auto take = [this, slot](const HeroIds& chosen) {
        _upStarResList[slot] = chosen;
        refreshSlots();
    };
    Game().UI.openUI(UI::HeroUpStarChooseResView,
                     {.id = hero()->getId(), .list = _upStarResList, .index = slot, .callback = whileAlive(take)});
}

HeroStarPage::HeroIds HeroStarPage::getChosen(bool fixed) const {
    HeroIds ids;
    // The slot number advances in the initializer, also for needs of the other kind, and so stays
    // in step with the map. With slot 1 fixed and slot 2 open, false returns the heroes of slot 2
    // alone.
    for (int slot = 1; const HeroNeed& need : _needs)
        if (const HeroIds chosen = getOr(_upStarResList, slot++); need.isFixed() == fixed) appendAll(ids, chosen);
    return ids;
}

// Checks the slots first, then the costs, and marks the request last, so that a refused tap leaves
// no mark behind. The mark ends with the answer or the next redraw.
void HeroStarPage::onUpStar(const Ref<Widget>& button) {
    for (int slot = 1; const HeroNeed& need : _needs)
        if (getChooseResListNum(slot++) < need.count) return TipsController::get().showTips(kSlotsNotFull);
    if (_recipe)
        if (const auto missing = firstMissingCost(addRange(_recipe->cost, _recipe->cost_other), Holdings::count))
            return openSourcesOf(*missing);
    // While an earlier request is marked, a second tap sends nothing.
    if (!_raising.begin(button)) return;
    HeroDetailController::get().CSHeroStarUpgrade(hero()->getId(), getChosen(true), getChosen(false));
}
