/*
 * Keeps the saved line-ups by type and the list of substitute cells, and answers questions about
 * both. Server records are merged into the line-ups, and one event then tells listeners which
 * types changed. Queries on a line-up start from the same lookup and give an empty or zero result
 * while nothing is saved. Queries on the substitute cell reduce its record, its tasks and the
 * player's level to one slot state, except the head count, which looks at the unlocked state
 * alone.
 */
#include "package/formation/model/FormationModel.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/model/vo/ArtifactVo.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroSupportVo.h"

namespace {

using AlternateRules::SlotState;

bool isUnlocked(const AlternateInfo* cell) {
    return cell && cell->state == AlternateInfo::State::Open;
}

// Shared by the three public checks of the cell, so that they can't disagree: each compares this
// one result with a different state.
SlotState stateOf(const AlternateInfo* cell) {
    // An unlisted cell counts as hidden, which makes all three checks false or hidden without a
    // null test of their own.
    if (!cell) return SlotState::Hidden;
    // One claimable task is enough, whatever the state of the others.
    const bool isClaimable = findBy(cell->task_list, &AlternateTask::state, AlternateTask::State::Claimable);
    return AlternateRules::getSlotState(cell->id, KingData::get().getLevel(), {{isUnlocked(cell), isClaimable}});
}

}  // namespace

double FormationModel::HeroHp::getPercent() const {
    // Comes before the test of `max`, so that a dead hero shows 0 even when its maximum is
    // unknown.
    if (isDead()) return 0;
    // A hero without a health record counts as unhurt. The test of `max` also keeps the division
    // below from dividing by zero.
    if (!remaining || max <= 0) return 100;
    // Capped because the remaining health can exceed the maximum known here: 1200 of 1000 gives
    // 100, while 250 of 1000 gives 25.
    return std::min(100.0, 100 * fractionOf(*remaining, max));
}

void FormationModel::parseFormationServerData(const std::vector<ServerFormation>& records, bool isUpdate) {
    for (const ServerFormation& record : records) {
        // Creates an empty slot for a type seen for the first time. An existing line-up is updated
        // in place, so references handed out earlier see the new data; types missing from
        // `records` keep theirs.
        Ref<FormationVo>& lineUp = _formationDic[record.type];
        if (!lineUp) lineUp = make<FormationVo>();
        lineUp->parseServerData(record);
    }
    // Fired once after the loop, so that listeners never read a half-merged batch.
    fireGlobalEvent(Event::FORMATION_DATA_UPDATE, {isUpdate, mapped(records, &ServerFormation::type)});
}

Ref<FormationVo> FormationModel::getFormationByType(Formation_Type type) const {
    return getOr(_formationDic, type);
}

HeroList FormationModel::getHeroVoListByFormationType(Formation_Type type) const {
    HeroList heroes;
    if (const Ref<FormationVo> lineUp = getFormationByType(type))
        for (const FormationEntry& entry : lineUp->getList())
            if (const auto hero = findHero(entry.hero_id)) heroes.push_back(hero);
    return heroes;
}

Amount FormationModel::getFormationFight(Formation_Type type) const {
    const Ref<FormationVo> lineUp = getFormationByType(type);
    return lineUp ? lineUp->getFight() : 0;
}

std::vector<Ref<HeroSupportVo>> FormationModel::getSupportList(Formation_Type type, CAMP camp) const {
    const Ref<FormationVo> lineUp = getFormationByType(type);
    if (!lineUp) return {};
    return filtered(lineUp->getSupportList(),
                    [camp](const auto& hero) { return camp == CAMP::Any || hero->getCamp() == camp; });
}

std::vector<Ref<HeroSupportVo>> FormationModel::getSupportList2(Formation_Type type, JOB job) const {
    // The camp is left at its default, which lets every camp through, so only the job filters.
    return filtered(getSupportList(type),
                    [job](const auto& hero) { return job == JOB::None || hero->getJob() == job; });
}

FormationModel::HeroHp FormationModel::getHeroHp(Formation_Type type, const PlayerId& owner,
                                                 const HeroId& heroId) const {
    const Ref<FormationVo> lineUp = getFormationByType(type);
    if (!lineUp) return {};
    HeroHp hp;
    // Both ids must match, as a hero id alone doesn't tell whose hero it is. Without an entry
    // `remaining` stays unset, which counts as full health.
    if (const FormationHeroHp* entry = findIf(lineUp->getHeroHpList(), [&](const FormationHeroHp& entry) {
            return entry.player_id == owner && entry.hero_id == heroId;
        }))
        hp.remaining = entry->hero_hp;
    // When the line-up doesn't hold the hero, `max` stays 0 and the percentage falls back to 100
    // unless the hero is dead.
    if (const Ref<HeroVo> hero = lineUp->findHero(owner, heroId)) {
        const auto lent = hero.as<HeroSupportVo>();
        // A lent hero brings its own maximum; for others it is read from the health attribute.
        hp.max = lent ? lent->getHeroHpMax() : toInt64(hero->getAttr(HeroDefine::ATTR::HP));
    }
    return hp;
}

bool FormationModel::getHeroFormationRed() const {
    const Ref<FormationVo> lineUp = getFormationByType(Formation_Type::Main);
    // No saved main line-up means no hint, just like one that already wears an artifact.
    if (!lineUp || lineUp->getArtifactID() != 0) return false;
    const auto artifacts = ArtifactController::get().getModel().getActivateArtifactList();
    return findBy(artifacts, &ArtifactVo::getIsActivate, true) != nullptr;
}

void FormationModel::setAlternateList(std::vector<AlternateInfo> list) {
    _alternateList = std::move(list);
    // Sorted once on arrival, so that readers of the tasks can rely on the order.
    for (AlternateInfo& cell : _alternateList) sortBy(cell.task_list, &AlternateTask::task_id);
}

const AlternateInfo* FormationModel::findAlternate(int cell) const {
    return findBy(_alternateList, &AlternateInfo::id, cell);
}

int FormationModel::getMaxFormationNum() const {
    // Gives 5 while the substitute cell is locked or unlisted, and 6 once it is open.
    return FormationDefine::kFieldSize + (isUnlocked(findAlternate()) ? 1 : 0);
}

bool FormationModel::isShowAlternate(int cell) const {
    return stateOf(findAlternate(cell)) != SlotState::Hidden;
}

bool FormationModel::isOpenAlternate(int cell) const {
    return stateOf(findAlternate(cell)) == SlotState::Open;
}

bool FormationModel::getAlternateRed(int cell) const {
    return stateOf(findAlternate(cell)) == SlotState::Claimable;
}
