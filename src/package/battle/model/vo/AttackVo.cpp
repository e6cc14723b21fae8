/*
 * Turns one entry of a battle's log into an attack that can be played: whom it hits, which display
 * acts it out and how long it lasts. For a logged attack parseServerData comes first, since
 * initSkillAction looks at the attacker's skin when it picks the display. Units are looked up in
 * the battle at each question through a weak reference, so answers about sides and targets depend
 * on the battle still being there. The hits are held twice: one list stays whole, the other is
 * used up as hit moments pass.
 */
#include "package/battle/model/vo/AttackVo.h"

#include "base/Ranges.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"

namespace {

/// From this level on the player is spared the dragon's long first cast.
constexpr int kShortFirstCastLevel = 130;
constexpr int kPassiveSkill = 0;
constexpr int kTimelessSkillGroup = 6025;

// Seconds for an attack that begins with a revival or a talk, whatever its skill.
constexpr double kReliveTime = 1.5, kTalkTime = 2;
constexpr double kPause = 0.1, kDragonPause = 0.2;
// The share of its display's time that an attack takes at double speed.
constexpr double kOverlappedShare = 0.68, kFastShare = 0.85;

}  // namespace

// Only the record's skill id is kept here; the skill's row is chosen in initSkillAction from the
// id given there.
void AttackVo::parseServerData(const BattleLogEntry& entry) {
    _attackId = entry.id;
    _skillId = entry.skill_id;
    _round = entry.round;
    // Both lists start equal, so parsing again also refills the hits that moments had already
    // taken.
    _remainingHurts = _hurtList = mapped(entry.list, [&](const BattleHit& hit) { return HurtVo(hit, entry.id); });
}

// The skill and the first-time flag must be set before chooseDisplayId, which reads both. An id of
// 0 or less, or one without a row, clears the display too, and a display given by setDisplay is
// replaced.
void AttackVo::initSkillAction(int skillId, bool firstTime) {
    _skill = skillId > 0 ? ConfigManager::getHeroSkillConfig(skillId) : ConfigRow<SkillCfg>();
    _firstTime = firstTime;
    _displayId = _skill ? chooseDisplayId() : 0;
    _display = _skill ? SkillDisplays::get().load(_displayId) : nullptr;
}

// With display_id 100 and display_id_first 200, a first cast gives 200 at player level 129 and 100
// at level 130. The attacker's skin may then replace either one.
int AttackVo::chooseDisplayId() const {
    const bool isLongCast =
        _firstTime && _skill->display_id_first > 0 && KingData::get().getLevel() < kShortFirstCastLevel;
    const int id = isLongCast ? _skill->display_id_first : _skill->display_id;

    const Ref<HeroBattleVo> attacker = getAttacker();
    // A skill without a display id stops here, so a skin cannot give it one.
    if (id <= 0 || !attacker || attacker->getSkillFashionId() <= 0) return id;
    const auto* skin =
        findBy(_skill->skill_display, &SkillCfg::SkinDisplay::skill_fashion_id, attacker->getSkillFashionId());
    return skin && skin->display_id > 0 ? skin->display_id : id;
}

// A talk never counts, even with a display loaded. A passive skill counts only when a display id
// was chosen for it.
bool AttackVo::getHasSkillDisplay() const {
    // Only the editor gives a display to an attack without a skill.
    return _display && !getIsTalk() && (!_skill || _skill->type != kPassiveSkill || _displayId != 0);
}

// The shared default lets callers read fields without a null check. Otherwise the reference
// belongs to the current display, so don't keep it past a change of display.
const SkillDisplay& AttackVo::getDisplay() const {
    static const SkillDisplay kNone;
    return _display ? *_display : kNone;
}

// Null can mean that the battle is gone as well as that it has no such unit.
Ref<HeroBattleVo> AttackVo::findUnit(int id) const {
    const Ref<OneBattleDataVo> battle = _battle.lock();
    return battle ? battle->getHeroVo(id) : nullptr;
}

// The search runs from the back, so with several matches the last hit wins. The pointer leads into
// `_hurtList` and is valid only until the next parse.
const HurtVo* AttackVo::getFushiSkillHurtVo() const {
    const auto last = std::find_if(_hurtList.rbegin(), _hurtList.rend(), std::mem_fn(&HurtVo::getIsFushiSkillName));
    return last == _hurtList.rend() ? nullptr : &*last;
}

bool AttackVo::getIsAlternate() const {
    return findIf(_hurtList, &HurtVo::getIsAlternate) != nullptr;
}

bool AttackVo::getAttackerIsArtifact() const {
    const auto attacker = getAttacker();
    return attacker && attacker->getIsArtifact();
}

bool AttackVo::getAttackerIsDragon() const {
    const auto attacker = getAttacker();
    return attacker && attacker->getIsDragon();
}

bool AttackVo::getAttackerIsLeft() const {
    const auto attacker = getAttacker();
    return attacker && attacker->getIsLeftSide();
}

// False also covers a missing attacker or unit, so it does not by itself mean a friend.
bool AttackVo::hitsEnemy(const HurtVo& hurt) const {
    const auto attacker = getAttacker(), unit = findUnit(hurt.getHurtedId());
    return attacker && unit && unit->getSide() != attacker->getSide();
}

std::optional<int> AttackVo::getTargetId() const {
    for (const HurtVo& hurt : _hurtList)
        if (!hurt.getIsHelpParter() && hitsEnemy(hurt)) return hurt.getHurtedId();
    return std::nullopt;
}

AttackVo::RelationHeros AttackVo::getRelationHeros() const {
    RelationHeros heroes;
    // Without this check hitsEnemy would be false for each hit, and all the heroes would land
    // among the friends.
    if (!getAttacker()) return heroes;
    for (const HurtVo& hurt : _hurtList)
        if (const auto unit = findUnit(hurt.getHurtedId()); unit && unit->getIsHero())
            (hitsEnemy(hurt) ? heroes.enemies : heroes.friends).insert(unit->getId());
    return heroes;
}

std::vector<int> AttackVo::getAttackLinkedHeros() const {
    return addRange(std::vector{_attackId}, mapped(_hurtList, &HurtVo::getHurtedId));
}

// A previous attacker of 0 means no relation. After the same-attacker case, a missing unit, a
// previous artifact or a previous attacker from the other side already counts as related. Only for
// a known unit of the same side do the hits decide.
AttackVo::Relation AttackVo::getHasRelative(int previousAttackerId) const {
    if (previousAttackerId == 0) return {};
    if (previousAttackerId == _attackId) return {.related = true, .sameAttacker = true};
    const auto attacker = getAttacker(), previous = findUnit(previousAttackerId);
    return {.related = !attacker || !previous || previous->getIsArtifact() ||
                       previous->getSide() != attacker->getSide() ||
                       findIf(_hurtList, [&](const HurtVo& hurt) { return hurt.getHasRelative(previousAttackerId); })};
}

// With enemy hits on A, A and B and two moments, the first moment gets A and B and the second gets
// the other A. An index at or past `count` takes everything left, so a count of 0 gives all hits
// at once.
std::vector<HurtVo> AttackVo::getHurtListByAttackIndex(int index, int count) {
    if (index >= count) return takeRemainingHurts();

    std::vector<HurtVo> due;
    // Taking the hits empties `_remainingHurts`, so the loop can put back those not yet due, in
    // their old order, without changing the list it walks.
    for (HurtVo& hurt : takeRemainingHurts()) {
        const bool isDue = !hurt.getIsAddBuff() && !hurt.getIsDelBuff() && !hurt.getIsWards() && hitsEnemy(hurt) &&
                           !findBy(due, &HurtVo::getHurtedId, hurt.getHurtedId());
        (isDue ? due : _remainingHurts).push_back(std::move(hurt));
    }
    return due;
}

bool AttackVo::getShowTipsOnHeroBody() const {
    return _skill && _skill->showOnHeroBody == 1;
}

bool AttackVo::getHideUI() const {
    return _skill && _skill->hide_ui == 1;
}

int AttackVo::getSkillSoundId() const {
    return _skill ? _skill->sound_id.value : 0;
}

int AttackVo::getSkillSingSoundId() const {
    return _skill ? _skill->sound_id_sing.value : 0;
}

int AttackVo::getSkillMoveSoundId() const {
    return _skill ? _skill->move_sound_id.value : 0;
}

std::optional<Vec2> AttackVo::getAttackMoveTargetPos() const {
    const SkillDisplay& display = getDisplay();
    const auto attacker = getAttacker();
    // The offset is laid out for the left side; x is mirrored for an attacker on the right.
    const Vec2 offset{attacker && !attacker->getIsLeftSide() ? -display.posOffset.x : display.posOffset.x,
                      display.posOffset.y};
    if (display.posType == ATTACK_POS_TYPE::Center) return BattleDefine::BATTLESCENE_CENTER_POS + offset;

    const std::optional<int> targetId = getTargetId();
    if (!targetId) return std::nullopt;
    // This cannot be null: getTargetId only returns a unit that hitsEnemy has just found in the
    // battle.
    const Ref<HeroBattleVo> target = findUnit(*targetId);
    if (display.posType == ATTACK_POS_TYPE::Target) return target->getHitedStandPosition() + offset;
    if (display.posType == ATTACK_POS_TYPE::OneRow)
        return Vec2{BattleDefine::BATTLESCENE_CENTER_POS.x, target->getRowFrontPositionY()} + offset;
    return std::nullopt;
}

/// It has no hits, or only sets the fight up.
bool AttackVo::isInstant() const {
    // An empty list satisfies all_of, so an attack without hits is instant in any round. The round
    // matters only once there is a hit.
    return std::ranges::all_of(_hurtList, [&](const HurtVo& hurt) {
        return _round <= 0 && (hurt.getIsAddBuff() || hurt.getIsShieldBj() || hurt.getShowSkillName());
    });
}

// Revivals and talks come first because they take time even without a skill or display.
double AttackVo::getAttackTime() const {
    if (getIsRelive()) return kReliveTime;
    if (getIsTalk()) return kTalkTime;
    if (!_skill || !_display || _skill->group == kTimelessSkillGroup || getShowTipsOnHeroBody() || isInstant())
        return 0;

    const double total = _display->totalTime;
    // A dragon's attack keeps its full length at double speed too, and its last hit is not looked
    // at.
    if (getAttackerIsDragon()) return total + kDragonPause;

    // For a total of 2 seconds this is 2.1 at normal speed. At double speed it is 1.46 with
    // `_canAddSpeed`, otherwise 2 with `_isDouble` and 1.7 without.
    double time = total + kPause;
    if (BattleController::get().getModel().getIsTimeScaleX2())
        time = _canAddSpeed ? total * kOverlappedShare + kPause : _isDouble ? total : total * kFastShare;
    // The shortened time must not end before the last hit: a hit at 1.9 raises 1.7 to 2.0.
    const double lastHit = _display->getLastHitTime();
    return lastHit > 0 ? std::max(time, lastHit + kPause) : time;
}

// Set this before reading getAttackTime. The flags count only at double speed, and `isDouble` only
// when `canAddSpeed` is false.
void AttackVo::setCanAddSpeed(bool canAddSpeed, bool isDouble) {
    _canAddSpeed = canAddSpeed;
    _isDouble = isDouble;
}
