/*
 * Shows the exclusive levels of one hero's equipment slots and lets the player unlock, raise or
 * reset the selected slot. active() stores the hero and the leader, then refresh() draws the
 * header, the slots and, through selectSlot(), the panel, which has one half for a locked slot and
 * one for an unlocked slot. Unlocking, raising and resetting only send requests; the screen
 * changes when HERO_EQUIP_CHANGE arrives. _slot and _material are what the panel and the requests
 * work on, while _levels remembers the drawn levels so that the answer can be compared with them.
 * A sworn hero is refused each of these requests with a tip.
 */
#include "package/hero/detail/view/HeroExclusiveView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "core/utils/UIUtil.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailTables.h"
#include "package/hero/detail/view/WornEquipTips.h"
#include "package/hero/model/vo/HeroEquipVo.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kLevel{925};
constexpr TextId kEffect{938}, kNoEffectYet{942}, kNeedsRed{935}, kNeedsStars{928}, kHelp{939};
constexpr TextId kNoEquip{931}, kEquipNotRed{932}, kNoMaterial{933}, kAskToReset{934}, kNoDiamonds{25520};

// Refusals for a sworn hero, whose slots follow the leader's.
constexpr TextId kLeaderHasNone{602238}, kLentByLeader{602239};
constexpr TextId kSwornMaterial{602242}, kSwornUpgrade{602244}, kSwornReset{602245};

// States of a slot's box; showSlot() chooses by whether a piece is worn.
constexpr int kEmptyFace = 0, kWornFace = 1;
// Goes out with the hero chooser and comes back in its answer, which is how onMaterialChosen()
// knows its own.
constexpr int kMaterialList = 1;
constexpr int kGuardSeconds = 5;

// The tap handler keeps the skill and hero given here, so the node must be drawn again whenever
// either changes.
void showSkill(const Widget& node, int skillId, const Ref<HeroVo>& hero, bool isLocked = false) {
    const Callback<> openTips =
        detached([skillId, hero] { HeroController::get().openHeroSkillTipsView(skillId, hero); });
    PropSkill::createHead(node.find("img_skillIcon"), skillId, {.showLv = true, .onTap = openTips})
        .setGrayEnabled(isLocked);
}

}  // namespace

void HeroExclusiveView::bindAllEvents() {
    // Slots count from 1 and the list from 0, so the box at _slots[2] reports slot 3. The number
    // is captured by value, so that each handler keeps its own.
    for (int slot = 1; slot <= std::ssize(_slots); ++slot) onClick(_slots[slot - 1], [this, slot] { onSlotTap(slot); });
    onClick("btn_voice", [this] { Game().Audio.playHeroSound(_hero->getTid()); });
    onClick("wt_costNode", &HeroExclusiveView::openMaterialChooser);
    onClick("btn_unLock", &HeroExclusiveView::unlock);
    onClick("btn_upgrade", &HeroExclusiveView::upgrade);
    onClick("btn_reset", &HeroExclusiveView::askToReset);
    onClick("img_skillPreview", [this] { HeroDetailController::get().openExclusiviePreview(_hero, _slot); });
    bindHelpButton(find("btn_help"), kHelp);
}

void HeroExclusiveView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_EQUIP_CHANGE, &HeroExclusiveView::onEquipChanged);
    addGlobalEventHandler(Event::SELECT_STUFF_HERO, &HeroExclusiveView::onMaterialChosen);
    // The selected slot survives this, but a chosen material does not, since selectSlot() clears
    // it.
    addGlobalEventHandler(Event::GAME_START, &HeroExclusiveView::refresh);
}

void HeroExclusiveView::active(const HeroExclusiveViewArgs& args) {
    _hero = args.hero;
    _isSwornPreview = args.isSwornPreview;
    const SwornHallModel& hall = SwornHallController::get().getModel();
    // A preview names the leader itself; otherwise the hall is asked, and only for a sworn hero.
    // For any other hero this stays null, which showSlot() and onSlotTap() take to mean that
    // nothing is borrowed.
    _leader = args.isSwornPreview         ? findHero(args.swornHeroId)
              : _hero->isPeachSwornHero() ? findHero(hall.getSwornLeadHeroId(_hero->getId()))
                                          : nullptr;
    _slot = 1;
    refresh();
}

void HeroExclusiveView::refresh() {
    showHeader();
    showSlots();
    selectSlot(_slot);
}

Vec2 HeroExclusiveView::getEquipNodePos(int slot) const {
    return at(_slots, slot - 1)->getScreenRect().center();
}

// A previewed hero counts as sworn whatever its own state, so the preview is as read-only as the
// real case.
bool HeroExclusiveView::isSworn() const {
    return _isSwornPreview || _hero->isPeachSwornHero();
}

void HeroExclusiveView::showHeader() {
    find<Label>("lab_name")->setText(_hero->getName());
    find("img_nature")->setPicture(_hero->getCampIcon());
    find("img_heroIcon")->setPicture(PathUtil::getHeroBustPath(_hero->getTid()));
    const auto stars = find<StarBar>("spb_star");
    UIUtil::setHeroSpdStar(stars, _hero->getStar(), stars->getParentWidget()->getWidth() / 2);
}

void HeroExclusiveView::showSlots() {
    for (int slot = 1; slot <= std::ssize(_slots); ++slot) showSlot(slot);
}

void HeroExclusiveView::showSlot(int slot) {
    const Ref<StateContainer>& box = _slots[slot - 1];
    const int tid = _hero->getEquipTid(slot), level = getLevel(slot);
    // Has to match what is drawn, because findRaisedSlot() takes these as the levels before the
    // change.
    _levels[slot] = level;
    box->setState(tid != 0 ? kWornFace : kEmptyFace);
    UIUtil::setRedDocVisible(box->find("wt_skill"), HeroRedDots::checkEquipExclusiveByPos(*_hero, slot));
    if (tid == 0) {
        // Marks an empty slot for which the leader does wear a piece.
        box->find("img_lock")->setVisible(_leader && _leader->getEquipTid(slot) != 0);
        // A sworn hero gets no dot here, since a tap on the slot could not lead to putting
        // anything on.
        UIUtil::setRedDocVisible(box->find("wt_empty"),
                                 !isSworn() && static_cast<bool>(HeroCalculate::hasBetterEquip(*_hero, slot)));
        return;
    }
    PropItem::createItem(box->find("wt_item"), ItemCount{tid, 1}, {.isShowTips = false, .fit = true});
    // Level 0 is unlocked but not yet raised, and a locked slot lies below 0; neither shows a
    // number.
    box->find("lab_level")->setVisible(level > 0);
    box->find<Label>("lab_level")->setText(lang(kLevel, level));
}

void HeroExclusiveView::selectSlot(int slot) {
    _slot = slot;
    // The material was picked for the slot selected before. It must be cleared ahead of
    // showPanel(), which draws the unlock half from it.
    _material = {};
    for (int index = 1; index <= std::ssize(_slots); ++index)
        _slots[index - 1]->find("img_select")->setVisible(index == slot);
    showPanel();
}

// The first tap selects and only a tap on the selected slot opens something. With slot 1 selected,
// a tap on slot 2 just moves the selection; the next tap there shows the worn piece, explains the
// leader's part if there is a leader, or else opens the equipment chooser.
void HeroExclusiveView::onSlotTap(int slot) {
    if (slot != _slot) return selectSlot(slot);
    if (_hero->getEquipTid(slot) != 0) return openWornEquipTips(_hero, slot, _isSwornPreview);
    // getWornTid() reads _slot, which equals the tapped slot by now.
    if (_leader) return TipsController::get().showTips(getWornTid(*_leader) == 0 ? kLeaderHasNone : kLentByLeader);
    EquipController::get().openEquipChangeView(_hero->getId(), slot);
}

int HeroExclusiveView::getLevel(int slot) const {
    const Ref<HeroEquipVo> equip = _hero->getEquip(slot);
    // The fallback is not 0, because 0 would bring up the upgrade half of the panel for a slot
    // that is still locked.
    return equip ? equip->getExclusiveLv() : ExclusiveRules::kNotActivated;
}

int HeroExclusiveView::getWornTid(const HeroVo& hero) const {
    return hero.getEquipTid(_slot);
}

// False for an empty slot too, so callers that need to tell a missing piece from a poor one must
// check for the piece first.
bool HeroExclusiveView::hasGoodEquip() const {
    const Ref<HeroEquipVo> equip = _hero->getEquip(_slot);
    return equip && equip->getQuality() >= ExclusiveRules::kMinQuality;
}

// Skills pair with slots by position. If the hero has no skill there, the configured one is used,
// so a locked slot can still show what it leads to.
int HeroExclusiveView::getSkillId() const {
    const Ref<HeroSkillVo> skill = _hero->getSkillByIndex(_slot);
    return skill ? skill->getId() : _hero->getCfgSkillByIndex(_slot);
}

// Looks the id up through a temporary skill; 0 means that there is no further one.
int HeroExclusiveView::getNextSkillId() const {
    return HeroSkillVo(getSkillId()).getNextSkillId();
}

void HeroExclusiveView::showPanel() {
    const int level = getLevel();
    // Level 3 adds " III" to the name, while 0 and a locked slot add nothing.
    const std::string numeral = level > 0 ? " " + Common::getRomanNum(level) : "";
    find<Label>("lab_skillName")->setText(HeroSkillVo(getSkillId()).getName() + numeral);
    find("btn_reset")->setVisible(level > 0);
    find("wt_unLockNode")->setVisible(level < 0);
    find("wt_upgradeNode")->setVisible(level >= 0);
    // The sign alone chooses the half: below 0 is locked, 0 and above is unlocked.
    level < 0 ? showUnlock() : showUpgrade();
}

void HeroExclusiveView::showUnlock() {
    showSkill(*find("wt_skillNode"), getSkillId(), _hero, true);
    const Ref<Widget> icon = find("wt_costIcon");
    if (const Ref<HeroVo> chosen = findHero(_material))
        PropHero::createHead(icon, *chosen);
    else
        PropHero::createAnyOfCamp(icon, ExclusiveRules::kMaterialStar, _hero->getCamp());

    const bool isReady = hasGoodEquip() && _material;
    const bool hasMaterial =
        !roster().getHeroListByStarCamp(ExclusiveRules::kMaterialStar, _hero->getCamp(), {_hero->getId()}).empty();
    // The two dots never show together, as this one needs the material to be missing and the
    // button's needs it chosen. They lead the player from picking a hero to unlocking.
    UIUtil::setRedDocVisible(icon, !isSworn() && hasGoodEquip() && !_material && hasMaterial);
    UIUtil::setRedDocVisible(find("btn_unLock"), !isSworn() && isReady);
    // Only the look follows the conditions; unlock() tests them again and names the one that
    // fails.
    find("btn_unLock")->setGray(!isReady);
}

void HeroExclusiveView::showUpgrade() {
    const int level = getLevel(), nextSkill = getNextSkillId();
    // The row is dereferenced unchecked, so the table needs one for each level from 0 up. A
    // next_lvl of 0 marks the last level.
    const ExclusiveCfg& row = *ConfigManager::getExclusiveCfg(level);
    const bool hasNext = row.next_lvl > 0;
    _cost->show(hasNext ? row.cost : ItemCounts());
    find("wt_costGroup")->setVisible(hasNext);
    find("wt_fullBg")->setVisible(!hasNext);

    const HeroSkillVo skill(getSkillId());
    showSkill(*find("wt_skillNode1"), skill.getId(), _hero);
    // The second skill needs both a further level and a further skill; with either missing, the
    // first stands alone.
    const bool showsNext = hasNext && nextSkill != 0;
    find("img_nextArrow")->setVisible(showsNext);
    find("wt_skillNode2")->setVisible(showsNext);
    if (showsNext) showSkill(*find("wt_skillNode2"), nextSkill, _hero);
    // Done once the arrow and the second skill have their final visibility, which the layout
    // depends on.
    find("wt_skills")->restack();

    find<RichLabel>("rlab_effect")->setText(level > 0 ? lang(kEffect, skill.getName(), level) : lang(kNoEffectYet));
    find("btn_upgrade")->setVisible(!isSworn());
    find("btn_upgrade")->setGray(getGradeupState() != GradeupState::pass);
    find("lab_swornTips")->setVisible(isSworn());
    showNotice();
    find("wt_upgradeNode")->restack();
}

// The piece must have more stars than the slot has levels: at level 3 a piece with 4 stars passes
// and one with 3 does not. The empty slot is ruled out first, because the next step reads the
// piece's stars.
HeroExclusiveView::GradeupState HeroExclusiveView::getGradeupState() const {
    if (getWornTid(*_hero) == 0) return GradeupState::needEquip;
    const bool hasStars = _hero->getEquip(_slot)->getStar() > getLevel();
    return hasGoodEquip() && hasStars ? GradeupState::pass : GradeupState::equipLvLow;
}

void HeroExclusiveView::showNotice() {
    const int level = getLevel(), next = ConfigManager::getExclusiveCfg(level)->next_lvl;
    // A missing piece counts as 0 stars, which keeps the comparisons below valid for an empty
    // slot.
    const int star = getWornTid(*_hero) != 0 ? _hero->getEquip(_slot)->getStar() : 0;
    std::string notice;
    if (!hasGoodEquip() || (next == 0 && star < level))
        notice = lang(kNeedsRed);
    else if (next > 0 && star <= level)
        notice = lang(kNeedsStars, next);
    find<Label>("lab_gradeupNotice")->setText(notice);
}

// The present material goes along under kMaterialList and the material star. The answer carries
// the same pair back as index and pos.
void HeroExclusiveView::openMaterialChooser() {
    if (isSworn()) return TipsController::get().showTips(kSwornMaterial);
    HeroDetailController::get().openSelectHeroView(
        {.selectCamp = _hero->getCamp(),
         .selectStar = ExclusiveRules::kMaterialStar,
         .maxSelectNum = 1,
         .heroId = _hero->getId(),
         .list = {{kMaterialList, {{ExclusiveRules::kMaterialStar, {_material}}}}},
         .index = kMaterialList});
}

void HeroExclusiveView::onMaterialChosen(const StuffHeroChoice& choice) {
    // Other screens choose heroes too.
    if (choice.index != kMaterialList || choice.pos != ExclusiveRules::kMaterialStar) return;
    // An empty list leaves no material, and the panel returns to the placeholder icon.
    _material = atOr(choice.list, 0);
    showPanel();
}

// The checks run from the general to the particular: hasGoodEquip() also fails for an empty slot,
// so that case is tested before it to get its own tip. The mark is begun last, so a refused tap
// does not leave a request pending.
void HeroExclusiveView::unlock() {
    TipsController& tips = TipsController::get();
    if (isSworn()) return tips.showTips(kLeaderHasNone);
    if (getWornTid(*_hero) == 0) return tips.showTips(kNoEquip);
    if (!hasGoodEquip()) return tips.showTips(kEquipNotRed);
    if (!_material) return tips.showTips(kNoMaterial);
    if (!_raising.begin(find("btn_unLock"))) return;
    // Unlocking and raising share one request; only unlocking passes a material.
    HeroDetailController::get().reqUpdgradeExclusiveEquip(_hero->getId(), _slot, _material);
}

void HeroExclusiveView::upgrade() {
    TipsController& tips = TipsController::get();
    if (isSworn()) return tips.showTips(kSwornUpgrade);
    switch (getGradeupState()) {
        // The tip names the stars needed for the next level: at level 2 it says 3.
        case GradeupState::equipLvLow: return tips.showTips(kNeedsStars, getLevel() + 1);
        case GradeupState::needEquip: return tips.showTips(kNoEquip);
        case GradeupState::pass: break;
    }
    if (!_cost->pay() || ConfigManager::getExclusiveCfg(getLevel())->next_lvl == 0) return;
    if (!_raising.begin(find("btn_upgrade"))) return;
    HeroDetailController::get().reqUpdgradeExclusiveEquip(_hero->getId(), _slot);
}

void HeroExclusiveView::askToReset() {
    if (isSworn()) return TipsController::get().showTips(kSwornReset);
    const Amount price = ConfigManager::getExclusiveCfg(getLevel())->reset_cost;
    // The slot is copied when the question is asked, so selecting another one before the answer
    // cannot redirect the reset.
    const auto reset = [this, slot = _slot] {
        HeroDetailController::get().reqResetExclusiveEquips(_hero->getId(), slot);
    };
    askForDiamonds(
        price, whileAlive(reset),
        {.question = lang(kAskToReset, price), .onShort = kNoDiamonds, .dialog = {.disableSecond = kGuardSeconds}});
}

// Answers for other heroes are ignored, and so do not end the pending mark.
void HeroExclusiveView::onEquipChanged(const HeroEquipChange& change) {
    if (change.heroId != _hero->getId()) return;
    _raising.end();
    // Must come before showSlots(), which overwrites _levels with the new levels and leaves no
    // difference to find.
    const int raisedSlot = findRaisedSlot();
    _material = {};
    showSlots();
    showPanel();
    // Follows showPanel(), because celebrate() places its effect by which skill nodes the panel
    // now shows.
    if (change.state == HeroEquipChange::State::ExclusiveUpgrade) celebrate(raisedSlot);
}

// If slot 2 was drawn at 0 and the hero now has 1 there, slot 2 is returned. Unlocking counts as a
// rise as well, from below 0 to 0. With several raised the lowest slot wins, and with none the
// selected one is used.
int HeroExclusiveView::findRaisedSlot() const {
    for (const auto& [slot, level] : _levels)
        if (getLevel(slot) > level) return slot;
    return _slot;
}

void HeroExclusiveView::celebrate(int slot) {
    // At the last level there is no next skill.
    const Ref<Widget> node = find(find("wt_skillNode2")->isVisible() ? "wt_skillNode2" : "wt_skillNode1");
    const Ref<SpineWidget> effect = Game().UIEffect.addSpineRo(*node, "E10036_QM");
    effect->setZOrder(1000);
    // The hero's id and the slot are copied now, since the selection may change while the effect
    // plays.
    effect->animation->registerOneLoopCompleteHandler(whileAlive([slot, id = _hero->getId()] {
        Game().UI.openUI(UI::HeroExclusiveGradeupView, {id, slot});
    }));
}
