/*
 * Draws the artifact, companion and dragon places that go with a team. Both dragon functions clear
 * a slot before they fill it, so a reused row keeps nothing of the dragon shown before. They
 * differ in their source: slot records, which can show balls or skills, or a bare list of skills.
 */
#include "package/common/TeamCompanions.h"

#include "base/Ranges.h"
#include "package/artifact/ArtifactTables.h"
#include "package/common/KnownRows.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonTables.h"
#include "package/props/PropsController.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "platform/qx/Label.h"

namespace {

void showBall(const Ref<Widget>& holder, const DragonSlotInfoVo& slot, bool showTips) {
    const auto ball = PropsController::createBaseItemVo({slot.dragon_ball_tid, 1});
    ball->setDragonBallVirtualData({}, slot.dragon_ball_evolution_lvl);
    // The handler keeps a copy of the record, because a tap comes long after the caller's
    // reference has ended.
    const auto openTips = detached([slot] {
        DragonController::get().openDragonBallTipsView({.tid = slot.dragon_ball_tid,
                                                        .source = DragonBallSource::Elsewhere,
                                                        .evoLv = slot.dragon_ball_evolution_lvl});
    });
    PropItem::createItem(holder, ball, {.isShowTips = showTips, .onTap = openTips, .fit = true});
}

// The star is hidden here because showSlot() turns it on only for some options.
void clearSlot(const Widget& slot, bool isLocked) {
    slot.find("img_lock")->setVisible(isLocked);
    slot.find("lab_star")->setVisible(false);
    PropCell::clear(slot.find("wt_ball"));
}

void showSlot(const Widget& slot, const DragonSlotInfoVo& state, const DragonSlotOptions& options) {
    if (options.showsBalls) return showBall(slot.find("wt_ball"), state, options.showTips);
    const auto ball = ConfigManager::getDragonBallConfig(state.dragon_ball_tid);
    // Without a config row the slot stays unlocked and empty, as clearSlot() left it.
    if (!ball) return;
    PropSkill::createHead(slot.find("wt_ball"), ball->skill, {.showTips = options.showTips});
    if (!options.showsStars) return;
    const auto star = slot.find<Label>("lab_star");
    star->setVisible(true);
    star->setText(PropsController::createBaseItemVo({state.dragon_ball_tid, 1})->getItemStar());
}

}  // namespace

void showCompanionLook(const Widget& slot, CompanionLook look) {
    slot.find("img_lock")->setVisible(look == CompanionLook::Locked);
    slot.find("img_nil")->setVisible(look == CompanionLook::Empty);
    slot.find("img_icon")->setVisible(look == CompanionLook::Filled);
    // Hidden for each look; showArtifact() has to turn it on after this call, not before.
    slot.find("img_magicFlag")->setVisible(false);
}

void showArtifact(const Widget& slot, const TeamArtifact& artifact) {
    const auto row = ConfigManager::getArtifactCfg(artifact.id);
    showCompanionLook(slot, row ? CompanionLook::Filled : CompanionLook::Empty);
    if (!row) return;
    PropItem::createItem(slot.find("img_icon"), ItemCount{ArtifactRules::getShownItem(*row, artifact.formId), 1},
                         {.isShowTips = false, .fit = true});
    slot.find("img_magicFlag")->setVisible(artifact.formId > 0);
}

void showDragonSlots(const Widget& dragon, const std::vector<DragonSlotInfoVo>& slots,
                     const DragonSlotOptions& options) {
    int id = 0;
    for (const Ref<Widget>& slot : dragon.findNumbered("wt_skill")) {
        // Slots pair with records by slot_id, counted from 1, not by position: records with ids 3
        // and 1 fill the first and third slots and leave the others locked.
        const DragonSlotInfoVo* state = findBy(slots, &DragonSlotInfoVo::slot_id, ++id);
        clearSlot(*slot, !state);
        // A record whose ball is no known item leaves the slot open but empty.
        if (state && isKnownItem(state->dragon_ball_tid)) showSlot(*slot, *state, options);
    }
}

void showDragonSkills(const Widget& dragon, const std::vector<int>& skills) {
    std::size_t index = 0;
    for (const Ref<Widget>& slot : dragon.findNumbered("wt_skill")) {
        // Past the end of the list the skill is 0, so a list of two locks the third and fourth
        // slots, just as a 0 inside the list does.
        const int skill = atOr(skills, index++);
        clearSlot(*slot, skill == 0);
        if (skill != 0) PropSkill::createHead(slot->find("wt_ball"), skill);
    }
}
