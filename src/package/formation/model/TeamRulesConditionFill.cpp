/*
 * Composes a team from a ranked list of candidates under no, one or two conditions. A Filler
 * empties the team, then runs one or more passes over the same list, each adding the heroes its
 * test accepts until the team is full. Later passes skip templates already placed, so the strict
 * passes run first and the loose ones fill the gaps.
 */
#include "base/Ranges.h"
#include "package/formation/model/TeamRules.h"
#include "package/hero/model/vo/HeroVo.h"

namespace {

using TeamRules::matches;
using Condition = FormationCondition;

/// Walks over the candidates, each of which offers some of them to a team that starts empty.
class Filler {
public:
    Filler(TeamDraft& team, const TeamRules::ConditionFill& fill) : _team(team), _fill(fill) { _team.clear(); }

    void offerAll() {
        offer([](const HeroVo&) { return true; });
    }

    void offerMatching(const Condition& condition) {
        offer([&](const HeroVo& hero) { return matches(hero, condition); });
    }

    /// Anyone, but no more of the condition's kind than it allows.
    void offerWithin(const Condition& limit) {
        int offered = 0;
        // The counter moves only for heroes of the kind: with a count of 2 the third such hero is
        // refused, while others still pass.
        offer([&](const HeroVo& hero) { return !matches(hero, limit) || offered++ < limit.count; });
    }

    /// As many of the condition's kind as it asks for. They stay one short of `limit`, which is yet to be filled.
    void offerRequired(const Condition& need, const Condition* limit = nullptr) {
        int offered = 0, limited = 0;
        offer([&](const HeroVo& hero) {
            if (offered >= need.count || !matches(hero, need)) return false;
            // With a limit of 3, the first two heroes of both kinds pass and the third is refused,
            // which leaves the last one to offerUpTo.
            if (limit && matches(hero, *limit) && ++limited >= limit->count) return false;
            ++offered;
            return true;
        });
    }

    /// Anyone, until the team has reached `limit`; never past `earlierLimit`.
    void offerUpTo(const Condition& limit, const Condition* earlierLimit) {
        // Heroes from earlier passes count too. Once the limit is reached this pass accepts
        // nobody, of whatever kind; offerRest fills what remains.
        int offered = countPlaced(limit);
        offer([&](const HeroVo& hero) {
            if (offered >= limit.count) return false;
            if (earlierLimit && matches(hero, *earlierLimit) && countPlaced(*earlierLimit) >= earlierLimit->count)
                return false;
            if (matches(hero, limit)) ++offered;
            return true;
        });
    }

    /// Those on whom neither condition sets a limit.
    void offerRest(const Condition& first, const Condition& second) {
        offer([&](const HeroVo& hero) {
            return !(first.isUpperBound() && matches(hero, first)) && !(second.isUpperBound() && matches(hero, second));
        });
    }

private:
    void offer(const TeamRules::HeroTest& isWanted) {
        for (const Ref<HeroVo>& hero : _fill.candidates) {
            if (_team.size() >= _fill.size) return;
            // The template test comes first, so a duplicate does not use up the counters of a
            // pass.
            if (!_team.hasTemplate(hero->getTid()) && isWanted(*hero)) addHero(hero);
        }
    }

    void addHero(const Ref<HeroVo>& hero) {
        if (_fill.isDead && _fill.isDead(*hero)) return;
        // Five heroes get this far only when the fill's size is 6; the sixth becomes the
        // substitute.
        if (_team.size() == FormationDefine::kFieldSize) return _team.put(FormationDefine::AlternatePos::Pos1, hero);
        _team.place(hero);
    }

    int countPlaced(const Condition& condition) const {
        return sumOf(_team.getPlaced(), [&](const auto& placed) { return matches(*placed.hero, condition); });
    }

    TeamDraft& _team;
    const TeamRules::ConditionFill& _fill;
};

/// Lower bounds come first; of two others, the tighter.
bool goesBefore(const Condition& a, const Condition& b) {
    // Two lower bounds give false both ways, as do equal counts of two others, so mixCondSelect
    // then keeps the order it was given.
    if (a.isLowerBound() || b.isLowerBound()) return !b.isLowerBound();
    return a.count < b.count;
}

// The pointer refers to the argument, which must outlive its use; mixCondSelect passes its own
// local copies.
const Condition* ifUpperBound(const Condition& condition) {
    return condition.isUpperBound() ? &condition : nullptr;
}

}  // namespace

void TeamRules::singCondOneKey(TeamDraft& team, const ConditionFill& fill, const std::optional<Condition>& condition) {
    Filler filler(team, fill);
    if (!condition) return filler.offerAll();
    if (condition->isUpperBound()) return filler.offerWithin(*condition);

    // The filler has already emptied the team, so a condition of none of these kinds leaves it
    // empty.
    if (condition->isLowerBound())
        filler.offerRequired(*condition);
    else if (condition->isPreference())
        filler.offerMatching(*condition);
    else
        return;
    filler.offerAll();
}

void TeamRules::mixCondSelect(TeamDraft& team, const ConditionFill& fill, const std::optional<Condition>& first,
                              const std::optional<Condition>& second) {
    if (first && first->isExclusive()) return Filler(team, fill).offerMatching(*first);
    if (!first || !second) return singCondOneKey(team, fill, first);

    // Take at least 3 of one kind and at most 2 of another: offerRequired seeks the 3 with at most
    // one from the limited kind, offerUpTo adds anyone until two of that kind are counted, and
    // offerRest avoids it.
    const auto [early, late] = goesBefore(*second, *first) ? std::pair(*second, *first) : std::pair(*first, *second);
    Filler filler(team, fill);
    if (early.isLowerBound())
        filler.offerRequired(early, ifUpperBound(late));
    else
        filler.offerUpTo(early, nullptr);
    if (late.isLowerBound())
        filler.offerRequired(late);
    else
        filler.offerUpTo(late, ifUpperBound(early));
    filler.offerRest(early, late);
}
