/*
 * Turns a `BattlePlan` into the packet `SC_BATTLE`: the units with their totals, and the log that
 * a client plays back. `Author` copies both teams into `_units` and plays rounds over them, and
 * each strike, heal or buff changes the unit and writes its log line in the same step. `begin`
 * opens a log entry and the hits that follow go into the last one, so it has to come first.
 * Afterwards `scriptBattle` fits the damage to the plan and takes the running time from the length
 * of the log.
 */
#include "base/Error.h"
#include "base/Ranges.h"
#include "base/Text.h"
#include "package/hero/HeroTables.h"
#include "platform/device/FileUtils.h"
#include "standin/Script.h"
#include "standin/Tables.h"
#include "standin/features/Battle.h"

// Writes a fight whose end is known beforehand. There are no combat rules here: the winners simply hit harder, and each
// attack takes the next turn of a fixed list, so that every kind of hit comes up.

namespace standin {
namespace {

using enum HURT_TYPE;

// A unit on this cell waits and neither acts nor is hit. Once it is given a fallen hero's cell it
// counts as standing.
constexpr int kSubstituteCell = 11;
constexpr int kLastRound = 8;
// Rows of buff_data.
constexpr std::array kGains{1002, 1009, 1003, 1013, 1012, 1014};
// Named apart from the other harms because `shakeOffControl` looks for these two.
constexpr int kFreeze = 1001, kStun = 1008;
constexpr std::array kHarms{kFreeze, 1006, 1005, 1007, 1004, kStun, 1010};
// There are sixteen entries, so an entry's index is odd whenever `_turn` is. The extra harm that
// `attack` gives on odd turns therefore goes with the same kinds each time, such as Crit (1) and
// Flash (3).
constexpr std::array kTurns{Normal,  Crit,     AddBuff, Flash,   Drains, Shield, Guard,         Fix,
                            Counter, ShieldBj, Wards,   GodFire, CureBj, Devour, ShowSkillName, Cure};
constexpr std::array kLingering{Blood, Venom, Firing, Evil};

/// What a skill looks like, so that its hits suit its display.
struct Look {
    int hits = 1;
    bool isMelee = true;
};

// The first of the two folders that has the file decides. Blows are counted by the commas in each
// dumped list: "[300,500]" makes two pieces, so two blows. At least one is returned, as `attack`
// divides by the number.
Look readLook(int displayId) {
    for (const char* folder : {"", "samples/"}) {
        const auto text =
            readFile(dataFolder() / fmt::format("../../content/config/battle_skill_display/{}skill_display_{}.json",
                                                folder, displayId));
        if (!text) continue;
        const Json display = Json::parse(*text);
        int hits = 0;
        if (const Json& times = display["ATTACK_ACTION_HITED_TIME"]; times.isObject())
            for (const auto& [key, list] : times.members()) hits += static_cast<int>(splitAny(list.dump(), ",").size());
        return {std::max(hits, 1), display["ATTACK_POS_TYPE"] == Json(static_cast<int>(ATTACK_POS_TYPE::Target))};
    }
    // With neither file there, the defaults of `Look` stand: one blow, at close range.
    return {};
}

// Each display is read from disk once, and the default for a missing file is remembered too. An
// unknown skill is looked up as display 0.
Look lookOf(int skillId) {
    static std::map<int, Look> looks;
    const SkillCfg* skill = findRow<ConfigManager::getHeroSkillConfig>(skillId);
    const int displayId = skill ? skill->display_id : 0;
    const auto known = looks.find(displayId);
    return known != looks.end() ? known->second : looks.emplace(displayId, readLook(displayId)).first->second;
}

// `left` goes down during the fight while `hp` keeps its starting value. The packet takes only the
// `BattleElement` part, so `left` and `buffs` stay behind.
struct Unit : BattleElement {
    Amount left = 0;
    std::vector<int> buffs;

    Amount full() const { return max_hp.value_or(hp); }
    bool isWaiting() const { return position == kSubstituteCell; }
    // Only heroes count, so dragons, artifacts and beauties are not picked as targets and cannot
    // keep a beaten side in the fight.
    bool isStanding() const { return type == BattleUnitKind::Hero && !isWaiting() && left > 0; }
};

class Author {
public:
    Author(const BattlePlan& plan, std::uint64_t seed)
        : _winner(plan.leftWins ? BATTLE_LEFT : BATTLE_RIGHT), _decidingRound(plan.decidingRound), _random(seed) {
        enlist(plan.left.units, BATTLE_LEFT);
        enlist(plan.right.units, BATTLE_RIGHT);
        // This order is the order of acting. It is not sorted again: a substitute that moves to
        // another cell still acts at its old place, and pointers to units stay valid because
        // nothing is added after this.
        sortBy(_units, &Unit::position);
    }

    void write(SC_BATTLE& battle) {
        // The opening gains are logged under round 0, since `_round` is first raised by the loop
        // below.
        for (const BattleSide side : {BATTLE_LEFT, BATTLE_RIGHT})
            for (Unit* unit : subTable(standing(side), 1, 2)) {
                begin(*unit);
                addBuff(*unit, next(kGains, _gains));
            }
        while (!isOver() && ++_round <= kLastRound) playRound();

        for (Unit& unit : _units) {
            // This must wait until the rounds are over, because `skillOf` takes the skills of
            // artifacts and beauties from here.
            if (unit.type != BattleUnitKind::Dragon) unit.skills.clear();
            if (unit.isWaiting()) unit.is_help = true;  // nobody fell whose place it could take
            battle.elementList.push_back(unit);
        }
        battle.logList = std::move(_log);
    }

private:
    static BattleSide other(BattleSide side) { return side == BATTLE_LEFT ? BATTLE_RIGHT : BATTLE_LEFT; }

    // Starts over at the end of the list: after the six gains, the seventh call gives 1002 again.
    // `taken` is the caller's counter and goes up with each call.
    static int next(std::span<const int> list, std::size_t& taken) { return list[taken++ % list.size()]; }

    void enlist(const std::vector<BattleElement>& team, BattleSide side) {
        // Numbers follow the plan's order and not the cells: the third unit of a side gets side *
        // 100 + 3.
        int id = side * 100;
        for (BattleElement element : team) {
            element.id = ++id;
            element.side = side;
            _units.push_back({element, element.hp});
        }
    }

    std::vector<Unit*> standing(BattleSide side) {
        std::vector<Unit*> units;
        for (Unit& unit : _units)
            if (unit.side == side && unit.isStanding()) units.push_back(&unit);
        return units;
    }
    // Null when nobody waits. A substitute that has moved in is no longer on the waiting cell, so
    // it is not found twice.
    Unit* substituteOf(BattleSide side) {
        return findIf(_units, [&](const Unit& unit) { return unit.side == side && unit.isWaiting(); });
    }
    bool isOver() { return standing(BATTLE_LEFT).empty() || standing(BATTLE_RIGHT).empty(); }

    void playRound() {
        for (Unit& unit : _units) {
            if (isOver()) return;
            if (const int skill = skillOf(unit)) {
                shakeOffControl(unit);
                attack(unit, skill);
            }
            // Done after each unit, so that a side whose last hero has just fallen gets its
            // revival or substitute before `isOver` is asked again.
            replaceTheFallen();
        }
        if (!isOver()) endRound();
    }

    /// 0 when it does not act in this round.
    int skillOf(const Unit& unit) const {
        // Rounds 1 to 4 take slots 0 to 3, and round 5 begins again at slot 0. Within the eight
        // rounds, artifacts act in 3 and 6, beauties in 1 and 5.
        if (unit.type == BattleUnitKind::Dragon) return atOr(unit.skills, (_round - 1) % 4);
        if (unit.type == BattleUnitKind::Artifact) return _round % 3 == 0 ? atOr(unit.skills, 0) : 0;
        if (unit.type == BattleUnitKind::Beauty) return _round % 4 == 1 ? atOr(unit.skills, 0) : 0;

        const HeroCfg* hero = findRow<ConfigManager::getHeroConfig>(unit.tid);
        if (!hero || !unit.isStanding()) return 0;
        const auto actives = filtered(hero->skill, [](int id) {
            const SkillCfg* skill = findRow<ConfigManager::getHeroSkillConfig>(id);
            return skill && skill->type != 0;
        });
        // Neighbouring numbers cast in alternate rounds. Unit 101 casts in rounds 1, 3 and 5 with
        // indexes 0, 1 and 2, and unit 102 in rounds 2 and 4 with 0 and 1; the index wraps at the
        // number of actives.
        const bool casts = !actives.empty() && (_round + unit.id) % 2 == 0;
        return casts ? actives[(_round - 1) / 2 % actives.size()] : hero->regular_atk;
    }

    void attack(Unit& attacker, int skillId) {
        const SkillCfg* skill = findRow<ConfigManager::getHeroSkillConfig>(skillId);
        // From the deciding round on, healers attack as well, so that healing does not put off the
        // end.
        if (skill && skill->des.starts_with("Heals") && _round < _decidingRound) return tend(attacker, skillId);
        const Look look = lookOf(skillId);
        const bool isRegular = skill && skill->is_normal;
        const std::vector<Unit*> targets =
            subTable(standing(other(attacker.side)), 1, isRegular || look.isMelee ? 1 : 3);
        const HURT_TYPE turn = attacker.type == BattleUnitKind::Hero ? kTurns[_turn % kTurns.size()] : Normal;

        begin(attacker, skillId);
        // For example, a loser's skill with two blows on three targets takes 0.2 * 1.4 / 2 / 2 =
        // 0.07 of a target's hit points with each blow. Two targets and three are divided alike.
        const double share = strengthOf(attacker) * (isRegular ? 1 : 1.4) / (targets.size() > 1 ? 2 : 1) / look.hits;
        // These four show in a blow itself, and only in the first one on the first target. The
        // other kinds are added by `addTurn` once the blows are done.
        const bool changesBlow = contains(std::array{Crit, Flash, Shield, Fix}, turn);
        for (int blow = 0; blow < look.hits; ++blow)
            for (Unit* target : targets) {
                const bool isTurnsBlow = target == targets.front() && blow == 0;
                strike(attacker, *target, isTurnsBlow && changesBlow ? turn : Normal, share);
            }
        // A turn that the target did not live to see falls to the next of its side.
        if (isOver() || attacker.type != BattleUnitKind::Hero) return;
        Unit& target = *standing(other(attacker.side)).front();
        if (!isRegular && turn != AddBuff && _turn % 2) addBuff(target, next(kHarms, _harms));
        addTurn(attacker, target, turn);
        ++_turn;
    }

    /// Nobody is seen to act from inside a block of ice.
    void shakeOffControl(Unit& unit) {
        // A unit that is both frozen and stunned gets an entry for each. They come before its
        // attack in the log.
        for (const int buff : {kFreeze, kStun})
            if (std::erase(unit.buffs, buff)) {
                begin(unit);
                note(unit, DelBuff, buff);
            }
    }

    void tend(Unit& healer, int skillId) {
        begin(healer, skillId);
        for (Unit* ally : standing(healer.side)) heal(healer, *ally, Cure, 0.06);
        addBuff(healer, next(kGains, _gains));
    }

    /// The share of a target's hit points that a plain blow takes.
    double strengthOf(const Unit& attacker) const {
        if (attacker.side != _winner) return 0.2;
        // Winners take 0.36 in round 1 and 0.52 in round 2. From the deciding round it is 3, which
        // even for a skill shared among targets, at the lowest roll, leaves 3 * 1.4 / 2 * 0.85 =
        // 1.78 times the full hit points.
        return _round < _decidingRound ? 0.2 + 0.16 * _round : 3;
    }

    void addTurn(Unit& attacker, Unit& target, HURT_TYPE turn) {
        switch (turn) {
            case AddBuff: return addBuff(target, next(kHarms, _harms));
            case Drains:
            case CureBj:
            case Cure: return heal(attacker, attacker, turn, turn == CureBj ? 0.16 : 0.08);
            // The target strikes back inside the attacker's own log entry, and the damage counts
            // for the target.
            case Counter: return strike(target, attacker, Counter, 0.06);
            case ShieldBj: return note(target, ShieldBj);
            case Wards:
            case GodFire:
            case Devour: return strike(attacker, target, turn, 0.05);
            case Guard:
                // The guard is the last of the side still standing. If that is the target itself,
                // nobody steps in and nothing is logged.
                if (Unit* guard = standing(target.side).empty() ? &target : standing(target.side).back();
                    guard != &target) {
                    strike(attacker, *guard, Guard, 0.05);
                    // Names the unit that was guarded. It relies on `strike` having just added a
                    // hit, which holds because a guard taken from `standing` has hit points left.
                    _log.back().list.back().params = {target.id};
                }
                return;
            case ShowSkillName:
                if (const HeroCfg* hero = findRow<ConfigManager::getHeroConfig>(attacker.tid);
                    hero && !hero->skill.empty())
                    note(attacker, ShowSkillName, atOr(hero->skill, 1, hero->skill.front()));
                return;
            default: return;
        }
    }

    /// Wounds go on hurting, the winners recover, and buffs wear off.
    void endRound() {
        // Called only while both sides stand, so neither list is empty. The recovery, the wounds
        // and the ended buffs all go into this one entry.
        Unit& winner = *standing(_winner).back();
        begin(winner);
        heal(winner, winner, Recover, 0.05);
        const auto losers = standing(other(_winner));
        // Round 1 only. With three losers the fourth kind lands on the first of them again; one
        // who falls on the way is passed over by `strike`.
        for (std::size_t i = 0; i < kLingering.size() && _round == 1; ++i)
            strike(winner, *losers[i % losers.size()], kLingering[i], 0.04);
        // Buffs last through round 1, so the opening gains go at the end of round 2 unless the
        // unit has fallen.
        for (Unit& unit : _units)
            if (_round > 1 && unit.isStanding())
                for (const int buff : std::exchange(unit.buffs, {})) note(unit, DelBuff, buff);
        replaceTheFallen();
    }

    /// The first loser to fall rises once more; after that, each side's substitute takes a fallen hero's cell.
    void replaceTheFallen() {
        // The list is emptied as it is taken, so each fall is answered once. A hero with no
        // revival and no substitute stays down.
        for (Unit* fallen : std::exchange(_fallen, {})) {
            if (fallen->side != _winner && !std::exchange(_hasRevived, true)) {
                begin(*fallen);
                heal(*fallen, *fallen, Relive, 0.25);
            } else if (Unit* substitute = substituteOf(fallen->side)) {
                substitute->position = fallen->position;
                substitute->is_help = true;
                begin(*substitute);
                note(*substitute, Alternate);
            }
        }
    }

    // Everything logged from here until the next call belongs to this entry.
    void begin(const Unit& attacker, int skillId = 0) { _log.push_back({attacker.id, skillId, _round}); }

    // Spreads the share by 15 percent either way: 0.2 of 1000 gives about 170 to 230. The least is
    // 1, so a tiny share still counts.
    Amount roll(const Unit& unit, double share) {
        return std::max<Amount>(1, static_cast<Amount>(unit.full() * share * (0.85 + 0.3 * _random.fraction())));
    }

    void strike(Unit& source, Unit& target, HURT_TYPE type, double share) {
        // An earlier blow of the same attack may have felled the target.
        if (target.left <= 0) return;
        if (type == Flash) return note(target, Flash);
        Amount damage = roll(target, share * (type == Crit ? 1.6 : type == Shield ? 0.5 : 1));
        // A winner falls only where a substitute can take its place.
        if (target.side == _winner && !substituteOf(_winner)) damage = std::min(damage, (target.left - 1) / 2);
        target.left = std::max<Amount>(0, target.left - damage);
        // The whole blow counts, also the part beyond the target's last hit points: 80 against 30
        // left is logged as 80.
        source.hurt += damage;
        _log.back().list.push_back({target.id, type, damage, target.left});
        if (target.left == 0) _fallen.push_back(&target);
    }

    void heal(Unit& source, Unit& target, HURT_TYPE type, double share) {
        const Amount amount = roll(target, share);
        // Only the hit points stop at the full value; the log and `cure` take the whole amount.
        // Fallen units are not turned away, since Relive raises them through here.
        target.left = std::min(target.full(), target.left + amount);
        source.cure += amount;
        _log.back().list.push_back({target.id, type, amount, target.left,
                                    type == Drains ? HURT_UPDATE_TYPE::Attack : HURT_UPDATE_TYPE::Target});
    }

    void addBuff(Unit& target, int buff) {
        // A buff the unit already has is neither added nor logged a second time.
        if (target.left > 0 && insertUnique(target.buffs, buff)) note(target, AddBuff, buff);
    }

    /// A hit that changes no hit points.
    void note(const Unit& target, HURT_TYPE type, int value = 0) {
        _log.back().list.push_back({target.id, type, value, target.left, HURT_UPDATE_TYPE::No_update});
    }

    BattleSide _winner;
    int _decidingRound;
    Random _random;
    std::vector<Unit> _units;
    // Filled by `strike` and emptied by `replaceTheFallen`. The pointers lead into `_units`.
    std::vector<Unit*> _fallen;
    std::vector<BattleLogEntry> _log;
    int _round = 0;
    // Both sides share these counters, which run on through the whole fight.
    std::size_t _turn = 0, _gains = 0, _harms = 0;
    bool _hasRevived = false;
};

/// Shares it out as the units have fought.
void setDamage(std::vector<BattleElement>& units, Amount damage) {
    std::vector<BattleElement*> own;
    for (BattleElement& unit : units)
        if (unit.side == BATTLE_LEFT && unit.hurt > 0) own.push_back(&unit);
    // Without any damage there is nothing to share out by, and the division below would be by
    // zero.
    if (own.empty()) return;
    const Amount dealt = sumOf(own, &BattleElement::hurt);
    Amount left = damage;
    for (BattleElement* unit : own) {
        unit->hurt = unit->hurt * damage / dealt;
        left -= unit->hurt;
    }
    // Gives the first unit what rounding left over. Three equal units sharing 100 get 33 each, and
    // the first ends with 34.
    own.front()->hurt += left;
}

}  // namespace

SC_BATTLE scriptBattle(const BattlePlan& plan, std::uint64_t seed) {
    SC_BATTLE battle{.result = plan.leftWins ? 1 : 2,
                     .battleType = plan.type,
                     .dupId = plan.dupId,
                     .skiptype = plan.skip,
                     .attack_player_info = plan.left.player,
                     .def_player_info = plan.right.player,
                     .dataList = plan.dataList};
    Author(plan, seed).write(battle);
    // Has to follow `write`, which fills the list that is changed here.
    if (plan.damage) setDamage(battle.elementList, *plan.damage);
    // One and a half seconds for each entry, rounded down: 41 entries make 61 seconds.
    battle.totalSeconds = static_cast<int>(battle.logList.size()) * 3 / 2;
    return battle;
}

}  // namespace standin
