/*
 * Turns a server message into a playable record and answers questions about it. `parseServerData`
 * builds the units, then the attacks in log order with their timing, and then tells the listeners.
 * Applying an attack changes the units' hit points and buffs through `calculateOneAttack`, while
 * the totals and the best hero come from the server's sums and are known before anything is
 * played. Effect textures are loaded one attack ahead of need, and their paths are remembered so
 * that they can be released together.
 */
#include "package/battle/model/vo/OneBattleDataVo.h"

#include "base/Ranges.h"
#include "core/base/TextureCache.h"
#include "core/utils/ServerClock.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleEvents.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "platform/device/FileUtils.h"

namespace {

/// A fight that began longer ago than this is joined where it stands now.
constexpr Seconds kCatchUpAfter = 6;

template <class Sides>
auto& sideOf(Sides& sides, const HeroBattleVo& unit) {
    return unit.getIsLeftSide() ? sides.left : sides.right;
}

}  // namespace

// The order matters. Pending steps are stopped before the attack list they index is replaced,
// units exist before the attacks that refer to them, and listeners hear of the new units before
// any catching up changes those.
void OneBattleDataVo::parseServerData(SC_BATTLE battle) {
    // Both lists are taken out before the rest of the message is moved into the header, which
    // therefore does not hold them.
    const auto elements = std::exchange(battle.elementList, {});
    const auto log = std::exchange(battle.logList, {});
    stopBattle();
    setHeader(std::move(battle));
    BattleController::get().getModel().trackRecord(refOf(*this));
    _hasUnplayedWave = getIsWaveBattleType();
    if (is(BATTLE_TYPE::ActivityBlackDragonTrial))
        _leftTotalDamageRealTime = _leftInitDamage = getExtNumber(getExtDataList(), 0).value_or(0);

    buildUnits(elements);
    buildAttacks(log);
    dispatchEvent(NewHerosRefresh);
    // Begun at 1000 and received at 1010, a live fight is 10 seconds old and catches up; at
    // exactly 6 seconds it does not. A replay never does, however old its start time.
    if (!getIsReplay() && serverTime() - getStartTime() > kCatchUpAfter) catchUp();
    fireGlobalEvent(Event::BATTLE_SERVER_DATA, {getBattleType()});
}

void OneBattleDataVo::buildUnits(const std::vector<BattleElement>& elements) {
    _sides.left.totalDamage = _sides.right.totalDamage = _maxDamage = _maxCure = 0;
    for (const BattleElement& element : elements) {
        Ref<HeroBattleVo>& unit = _units[element.id];
        // A unit already known by its id is parsed again in place, so references to it held
        // elsewhere stay good.
        if (!unit) unit = make<HeroBattleVo>(refOf(*this));
        unit->parseServerData(element);

        SideSummary& side = sideOf(_sides, *unit);
        side.totalDamage += element.hurt;
        _maxDamage = std::max(_maxDamage, element.hurt);
        _maxCure = std::max(_maxCure, element.cure);
        if (unit->getIsArtifact()) side.hasArtifact = true;
        if (unit->getIsBeauty()) {
            side.hasBeauty = true;
            side.beautyTid = unit->getTid();
        }
        if (unit->getIsDragon()) {
            side.hasDragon = true;
            // Fills all four slots: missing skills give 0, and skills beyond the fourth are
            // ignored.
            for (int slot = 0; slot < std::ssize(side.dragonSkills); ++slot)
                side.dragonSkills[slot] = atOr(element.skills, slot);
        }
    }
}

// Estimates the length while building: attack times, plus a blank at each change of round, less
// one second, and at least 0. Three attacks of 2 seconds over rounds 1, 1 and 2 with a blank of 1
// give -1 + 6 + 1 = 6.
void OneBattleDataVo::buildAttacks(const std::vector<BattleLogEntry>& log) {
    const double roundBlank = BattleController::get().getModel().getRoundBlankTime();
    _attacks.clear();
    _nextAttack = _nextPreload = 0;
    _battleMaxRound = 0;

    double seconds = -1;
    int round = 1;
    Sides<bool> hasDragonCast;
    Ref<AttackVo> lastDisplayed;
    for (const BattleLogEntry& entry : log) {
        const auto attack = make<AttackVo>(refOf(*this));
        attack->parseServerData(entry);
        // The flag is set only when the attacker is a dragon, because `&&` stops before the
        // exchange otherwise. So the first dragon cast of each side is told apart from its later
        // ones.
        const bool isFirstCast =
            attack->getAttackerIsDragon() && !std::exchange(sideOf(hasDragonCast, *attack->getAttacker()), true);
        attack->initSkillAction(entry.skill_id, isFirstCast);
        attack->setAttackIndex(static_cast<int>(_attacks.size()) + 1);
        _battleMaxRound = std::max(_battleMaxRound, entry.round);
        seconds += attack->getAttackTime();

        if (entry.round != round) {
            // Marks the attack before the change of round. The last attack of the whole log is not
            // marked here.
            if (!_attacks.empty()) _attacks.back()->setLastAttackInRound();
            round = entry.round;
            seconds += roundBlank;
        }
        // Whether an attack may be sped up depends on the next one that has a display, so it is
        // set when that one turns up. Attacks without a display in between are passed over.
        if (attack->getHasSkillDisplay()) {
            if (lastDisplayed) {
                const AttackVo::Relation relation = attack->getHasRelative(lastDisplayed->getAttackId());
                lastDisplayed->setCanAddSpeed(!relation.related, relation.sameAttacker);
            }
            lastDisplayed = attack;
        }
        _attacks.push_back(attack);
    }
    _clientTotalSeconds = std::max(seconds, 0.0);
}

void OneBattleDataVo::calculateOneAttack(AttackVo& attack) {
    for (const HurtVo& hurt : attack.takeRemainingHurts())
        if (const auto unit = getHeroVo(hurt.getUpdateId())) unit->setHurt(hurt);
}

// Reads the full hit list, not the remaining hits, so a second call for the same attack would
// count it again. Only hits that change the hit points of right-side units count, and healing does
// not.
void OneBattleDataVo::countRunningDamage(const AttackVo& attack) {
    if (!isShowTotalDamage()) return;
    for (const HurtVo& hurt : attack.getHurtList()) {
        const Ref<HeroBattleVo> unit = getHeroVo(hurt.getUpdateId());
        if (unit && !unit->getIsLeftSide() && hurt.getIsChangeHpType() && !hurt.getIsAddHpType())
            _leftTotalDamageRealTime += hurt.getValue();
    }
    // Held to the server's figure: with 500 at the start and a total of 300, hits adding up to 350
    // show 800, not 850.
    _leftTotalDamageRealTime = std::min(_leftTotalDamageRealTime, getTotalDamage() + _leftInitDamage);
}

Ref<HeroBattleVo> OneBattleDataVo::getHeroVo(int id) const {
    return getOr(_units, id);
}

OneBattleDataVo::Units OneBattleDataVo::getHeroList() const {
    return sortedBy(filtered(valuesOf(_units), std::not_fn(&HeroBattleVo::getIsWaitingToEnter)), &HeroBattleVo::getPos);
}

VideoSides OneBattleDataVo::getSidesHeros(const VideoUnitFilter& filter) const {
    return sidesOf(_units, filter);
}

OneBattleDataVo::Sides<std::vector<Ref<HeroVo>>> OneBattleDataVo::getSidesHerosCfg(bool withAlternates) const {
    Sides<std::vector<Ref<HeroVo>>> sides;
    for (const auto& [id, unit] : _units) {
        // Dragons have a `HeroVo` and must be left out by hand; artifacts and beauties drop out
        // below because theirs is null.
        if (unit->getIsDragon() || (unit->getIsAlternate() && !withAlternates)) continue;
        if (const auto hero = unit->getHeroLocalData()) sideOf(sides, *unit).push_back(hero);
    }
    return sides;
}

// Units are walked by ascending id, so the lowest id wins when several share a template.
std::optional<int> OneBattleDataVo::getIdByTid(int tid, BattleSide side) const {
    for (const auto& [id, unit] : _units)
        if (unit->getTid() == tid && unit->getSide() == side) return id;
    return std::nullopt;
}

int OneBattleDataVo::getLeftJobNum(JOB job) const {
    return sumOf(getSidesHeros().left,
                 [&](const auto& unit) { return !unit->getIsAlternate() && unit->getJob() == job; });
}

int OneBattleDataVo::getLeftCampNum(CAMP camp) const {
    return sumOf(getSidesHeros().left,
                 [&](const auto& unit) { return !unit->getIsAlternate() && unit->getCamp() == camp; });
}

OneBattleDataVo::Sides<OneBattleDataVo::SceneBuffs> OneBattleDataVo::getSceneShowBuffDic() const {
    Sides<SceneBuffs> sides;
    for (const auto& [id, unit] : _units) {
        if (unit->getIsDied()) continue;
        // Keyed by buff id, so a buff carried by two units of a side appears once, from the unit
        // with the higher id.
        for (const Ref<BattleBuffVo>& buff : unit->getBuffList())
            if (buff->getIsSceneEffect()) sideOf(sides, *unit)[buff->getId()] = buff;
    }
    return sides;
}

Ref<HeroBattleVo> OneBattleDataVo::getMvpHero() const {
    Units heroes = getSidesHeros({.artifacts = false, .dragons = false}).left;
    sortByDescending(heroes, &HeroBattleVo::getTotalDamage);
    return atOr(heroes, 0);
}

void OneBattleDataVo::preloadNextSkillRes() {
    // Playback may have overtaken the loading; attacks already played are not loaded.
    _nextPreload = std::max(_nextPreload, _nextAttack);
    if (_nextPreload >= _attacks.size()) return;
    for (const std::string& effect : _attacks[_nextPreload++]->getSkillEffectList()) {
        const std::string path = fmt::format("animations/{}/action.png", effect);
        // An effect without files of its own shows a placeholder.
        if (!FileUtils::get().isFileExist(path) || !_preloadedTextures.insert(path).second) continue;
        // Reached once for each path until the textures are cleared, since the set refuses a path
        // it already holds.
        TextureCache::get().addGTextureAsync(path, {}, {.priority = ResourceLoader::PRIORITY_HIGHEST});
    }
}

void OneBattleDataVo::clearAllSkillRes() {
    for (const std::string& path : std::exchange(_preloadedTextures, {})) TextureCache::get().removeTexture(path);
}
