/*
 * Runs the two screens on which a ball grows, over a base that keeps the arguments, draws the
 * materials and offers a change of ball. Each active() calls open() first, because the slot
 * lookup, the material counts and the requests all read _args. The upgrade screen closes once its
 * upgrade is sent. The evolution screen stays open and draws itself again from the model or the
 * bag when DRAGON_EVO_SUCC arrives.
 */
#include "package/dragon/view/DragonBallGrowthViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/model/DragonModel.h"
#include "package/dragon/view/DragonBallLists.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using DragonDefine::UpgradeType;

namespace {

constexpr TextId kShort{25187}, kNotAwakened{544016};
constexpr TextId kEvolutionLevel{613326}, kDragonTooLow{613327};

constexpr std::size_t kMostMaterials = 2;
constexpr auto kEvolved = "E10057_QM";

DragonModel& dragon() {
    return DragonController::get().getModel();
}

void tellShort() {
    TipsController::get().showTips(kShort);
}

/// A ball, its attributes and its skill.
void showBall(const Widget& panel, const Ref<ItemVo>& ball) {
    showBallHead(panel, ball);
    const auto row = ConfigManager::getDragonBallConfig(ball->getTID());
    // A ball without a config row keeps its cell and name, and the part about attributes and skill
    // is hidden.
    panel.find("wt_about")->setVisible(static_cast<bool>(row));
    if (!row) return;
    showAttrSlots(*panel.find("wt_attrs"), row->attr, attrValueText);
    panel.find<RichLabel>("rlab_des")->setText(HeroSkillVo(row->skill).getDes());
    panel.find("lv_des")->restack();
}

// Skill id 0 marks an evolution level that has no skill yet, for which a fixed text stands in.
std::string describeEvolutionSkill(int skillId) {
    return skillId == 0 ? lang(kNotAwakened) : HeroSkillVo(skillId).getDes();
}

}  // namespace

void DragonBallGrowthView::bindFrameEvents() {
    // The ball that grows is no material for itself.
    const auto held = [this](int tid) {
        // With 3 copies in the bag and one of them growing, 2 count as material. A ball in a slot
        // is not deducted, so there all 3 count.
        const bool isOwnCopy = !isSlotted() && tid == _args.tid;
        return Holdings::count(tid) - (isOwnCopy ? 1 : 0);
    };
    _materials = CostSlot::create(
        findNumbered("wt_cost"),
        {.onShort = detached(&tellShort), .onTap = {}, .held = held, .text = [](Amount has, Amount needed) {
             return fmt::format("{}/{}", has, needed);
         }});
    onClick("btn_change", [this] {
        // The slot is fetched before the view closes and handed to the chooser. It is null for a
        // ball of the bag, or when no slot holds this template any more.
        const Ref<DragonSlotInfoVo> slot = getSlot();
        if (!slot) return;
        close();
        DragonController::get().openDragonBallChooseView(slot);
    });
}

void DragonBallGrowthView::open(const DragonBallGrowthArgs& args) {
    _args = args;
    showChangeButton();
}

Ref<DragonSlotInfoVo> DragonBallGrowthView::getSlot() const {
    // Looked up by template on each call and not kept, so the answer follows the model after a
    // slot has changed.
    return isSlotted() ? dragon().getDragonSlotInfoVo2(_args.tid) : nullptr;
}

void DragonBallGrowthView::showChangeButton() {
    const auto button = find("btn_change");
    button->setVisible(isSlotted());
    const Ref<DragonSlotInfoVo> slot = getSlot();
    // The check for a slot comes first, as its id is read only when there is one.
    UIUtil::setRedDocVisible(button, slot && dragon().checkInlayDragonBall(slot->slot_id));
}

// Draws at most two entries: a cost of three items shows the first two, a cost of one leaves the
// second entry unfilled here. The cost slot gets the same shortened list, so its counts line up
// with the entries.
void DragonBallGrowthView::showMaterials(const ItemCounts& cost) {
    const ItemCounts shown(cost.begin(), cost.begin() + std::min(cost.size(), kMostMaterials));
    for (int index = 0; const Ref<Widget>& entry : findNumbered("wt_cost")) {
        const ItemCount* material = tryAt(shown, index++);
        if (!material) continue;
        const Ref<ItemVo> item = PropsController::createBaseItemVo({material->tid, 1});
        PropItem::createItem(entry->find("wt_item"), item, {.fit = true});
        entry->find<Label>("lab_name")->setText(item->getName());
        entry->find<Label>("lab_name")->setTextColor(TINT_ITEM_COLOR_TEXT[item->getQuality()]);
    }
    _materials->show(shown);
    find("wt_costs")->restack();
    find("wt_buttons")->restack();
}

// Tests the whole list it is given, including entries that showMaterials() leaves out.
bool DragonBallGrowthView::checkHeld(const ItemCounts& cost) {
    if (isCostHeld(cost, Holdings::count)) return true;
    tellShort();
    return false;
}

void DragonBallUpgradeView::bindAllEvents() {
    onClick("btn_upgrade", &DragonBallUpgradeView::upgrade);
    onClick("btn_unlock", &DragonBallUpgradeView::unlockEvolution);
}

void DragonBallUpgradeView::active(const DragonBallGrowthArgs& args) {
    open(args);
    const auto row = ConfigManager::getDragonBallConfig(args.tid);
    // A next_id of 0 marks the last level, and only there can evolution be unlocked. So one of
    // three states shows: the next ball with the upgrade button, the unlock button with
    // unlock_cost, or the label for the top.
    const bool isTop = row->next_id == 0, canUnlock = isTop && row->offersEvolution();
    showBall(*find("wt_now"), PropsController::createBaseItemVo({args.tid, 1}));
    find("wt_next")->setVisible(!isTop);
    if (!isTop) showBall(*find("wt_next"), PropsController::createBaseItemVo({row->next_id, 1}));
    find("lab_top")->setVisible(isTop && !canUnlock);
    find("wt_evolves")->setVisible(canUnlock);
    find("btn_upgrade")->setVisible(!isTop);
    find("btn_unlock")->setVisible(canUnlock);
    showMaterials(canUnlock ? row->unlock_cost : row->item);
    find("wt_balls")->restack();
}

void DragonBallUpgradeView::upgrade() {
    // When pay() fails, nothing is sent and the view stays open. After a request it closes, since
    // _args still names the ball that is to be replaced.
    if (!_materials->pay()) return;
    DragonController::get().reqDragonBallUpgrade(_args.type, _args.tid);
    close();
}

void DragonBallUpgradeView::unlockEvolution() {
    // The cost is tested first, so that a shortage never begins the mark. The request goes out
    // only if begin() agrees.
    if (checkHeld(ConfigManager::getDragonBallConfig(_args.tid)->unlock_cost) && _asking.begin(find("btn_unlock")))
        DragonController::get().reqDragonUnlockEvolution(_args.type, _args.tid);
}

void DragonBallEvolutionView::bindAllEvents() {
    onClick("btn_evolve", &DragonBallEvolutionView::evolve);
}

void DragonBallEvolutionView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::DRAGON_EVO_SUCC, [this] {
        // The mark ends before the redraw, so that refresh() has the last word on whether
        // btn_evolve is enabled.
        _asking.end();
        refresh();
    });
}

void DragonBallEvolutionView::active(const DragonBallGrowthArgs& args) {
    open(args);
    // Forgets the level of an earlier showing, which would otherwise look like a rise on the first
    // refresh.
    _shownLevel.reset();
    refresh();
}

void DragonBallEvolutionView::deactive() {
    Game().UIEffect.removeSpine(*find("wt_effect"), kEvolved);
}

Ref<ItemVo> DragonBallEvolutionView::getBall() const {
    // A ball of the bag is found by item id, because two of the same template can differ in
    // evolution level. A slotted one is rebuilt from its slot.
    if (!isSlotted()) return BagController::get().getModel().getBagItemVoById(_args.itemId);
    const Ref<DragonSlotInfoVo> slot = getSlot();
    return slot ? createSlottedBall(*slot) : nullptr;
}

void DragonBallEvolutionView::refresh() {
    const Ref<ItemVo> ball = getBall();
    if (!ball) return close();
    const int level = ball->getDragonBallEvoLv();
    // On the first refresh the level is compared with itself, so nothing has risen. Later, a shown
    // 2 against a new 3 plays the effect.
    const bool hasRisen = _shownLevel.value_or(level) != level;
    // The exchange stands first so that it runs on each refresh and clears the flag: a fresh
    // unlocking plays the effect once.
    if (std::exchange(_args.isJustUnlocked, false) || hasRisen)
        Game().UIEffect.addSpineRo(*find("wt_effect"), kEvolved);
    _shownLevel = level;

    showChangeButton();
    showBall(*find("wt_now"), ball);
    find<Label>("lab_level")->setText(lang(kEvolutionLevel, level));

    const auto evolution = DragonRules::getEvolution(_args.tid, level);
    // A next_lvl of 0 marks the top, which is why the next row is looked up further down only when
    // this is false.
    const bool isTop = evolution->next_lvl == 0;
    // A dragon exactly at the limit is high enough: with a limit of 30, level 29 disables the
    // button and level 30 does not.
    const bool isDragonTooLow = dragon().getDragonLevel() < evolution->dragon_lvl_limit;
    find("lab_limit")->setVisible(isDragonTooLow);
    find<Label>("lab_limit")->setText(lang(kDragonTooLow, evolution->dragon_lvl_limit));
    find<RichLabel>("rlab_nowSkill")->setText(describeEvolutionSkill(evolution->skill_id));
    find("wt_next")->setVisible(!isTop);
    find("lab_top")->setVisible(isTop);
    if (!isTop)
        find<RichLabel>("rlab_nextSkill")
            ->setText(describeEvolutionSkill(DragonRules::getEvolution(_args.tid, evolution->next_lvl)->skill_id));
    showMaterials(evolution->cost);
    setWidgetEnabled(find("btn_evolve"), !isTop && !isDragonTooLow);
}

void DragonBallEvolutionView::evolve() {
    // The cost is that of the level on screen, as noted by the last refresh.
    if (checkHeld(DragonRules::getEvolution(_args.tid, _shownLevel.value_or(0))->cost) &&
        _asking.begin(find("btn_evolve")))
        DragonController::get().reqDragonEvolution(_args);
}
