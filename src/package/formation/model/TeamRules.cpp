/*
 * Decides which heroes may stand together and whether a team meets a mode's demands, and fills the
 * grid automatically. Demands are judged by counting matching heroes, and the sworn checks by
 * comparing ids with a group drawn up from the sworn hall. The functions keep no state; only
 * sorting and filling change what they are given. Filling takes candidates in the order they come,
 * so a caller who wants the strongest must sort first.
 */
#include "package/formation/model/TeamRules.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/swornhall/model/vo/PeachSwornVo.h"

namespace {

constexpr TextId kNeedsOnly{608939};

}  // namespace

void TeamRules::sortStrongestFirst(HeroList& heroes) {
    sortBy(heroes, [](const Ref<HeroVo>& hero) {
        // Compared left to right, each field deciding only ties in those before it. The minus
        // signs put high stars, levels and template numbers first, while a lower camp rank wins.
        return std::tuple(-hero->getStar(), -hero->getLevel(), HeroDefine::getCampRank(hero->getCamp()),
                          -hero->getTid());
    });
}

std::vector<HeroId> TeamRules::getSwornGroup(const HeroId& heroId) {
    const SwornHallModel& hall = SwornHallController::get().getModel();
    const bool isBound = hall.isPeachSwornHero(heroId);
    // A hero that is neither bound to a leader nor a leader itself has no group, so the checks
    // built on this find no brother.
    if (!isBound && hall.getLeaderIndex(heroId) <= 0) return {};
    const HeroId leader = isBound ? hall.getSwornLeadHeroId(heroId) : heroId;
    // The leader is put in front because the hall lists only the heroes bound to that leader.
    return addRange(std::vector{leader}, mapped(valuesOf(hall.getPeachInfoByPos(leader)), &PeachSwornVo::getId));
}

bool TeamRules::hasSwornBrother(const TeamDraft& team, const HeroVo& hero, const std::vector<HeroId>& group) {
    return std::ranges::any_of(team.getPlaced(), [&](const TeamDraft::Placed& placed) {
        const HeroId& id = placed.hero->getId();
        // The hero itself is skipped, since its own group contains it. The owner check keeps a
        // lent hero with a matching id from counting as a brother.
        return id != hero.getId() && contains(group, id) && HeroKey::of(*placed.hero).isOwn();
    });
}

bool TeamRules::hasSwornBrother(const std::vector<HeroId>& heroes, const HeroId& heroId) {
    const std::vector<HeroId> group = getSwornGroup(heroId);
    return std::ranges::any_of(heroes, [&](const HeroId& id) { return id != heroId && contains(group, id); });
}

bool TeamRules::matches(const HeroVo& hero, const FormationCondition& condition) {
    return condition.isOnCamp() ? hero.getCamp() == CAMP{condition.value} : hero.getJob() == JOB{condition.value};
}

bool TeamRules::meets(const TeamDraft& team, FormationCampCondition condition, bool countsSubstitute) {
    const HeroList heroes = countsSubstitute ? team.getHeroes() : team.getFieldHeroes();
    return std::ranges::count(heroes, condition.camp, &HeroVo::getCamp) >= condition.count;
}

bool TeamRules::meets(const HeroList& heroes, const FormationCondition& condition) {
    const auto count = std::ranges::count_if(heroes, [&](const auto& hero) { return matches(*hero, condition); });
    if (condition.isUpperBound()) return count <= condition.count;
    if (condition.isLowerBound()) return count >= condition.count;
    // The size must match as well: with a count of 3, a team of five that has four fitting heroes
    // fails because of the fifth.
    if (condition.isExclusive()) return count >= condition.count && count == std::ssize(heroes);
    // Preferences never refuse a team.
    return true;
}

std::string TeamRules::getFailureText(const FormationCondition& condition, TextId condLang) {
    const CAMP camp{condition.value};
    const std::string job = HeroDefine::JOB_NAME(JOB{condition.value});
    // Tested first, so an exclusive condition uses its own text even when the caller passes
    // `condLang`.
    if (condition.isExclusive())
        return lang(kNeedsOnly, condition.isOnCamp() ? HeroDefine::CAMP_NAME2(camp) : job, condition.count);
    if (condLang) return lang(condLang);
    const std::string name = condition.isOnCamp() ? HeroDefine::CAMP_NAME(camp) : job;
    // A count of 0 is left out, as in a ban on a camp, where the text names only the camp.
    return condition.count == 0 ? lang(condition.cond, name) : lang(condition.cond, name, condition.count);
}

void TeamRules::fillField(TeamDraft& team, const HeroList& candidates, const HeroTest& canSelect) {
    // The substitute stays, so its template is still taken and the test below passes over
    // candidates that share it.
    team.clearField();
    int placed = 0;
    for (const Ref<HeroVo>& hero : candidates) {
        if (placed == FormationDefine::kFieldSize) break;
        // Only a successful placement counts towards the five; a refused candidate just gives way
        // to the next. A hero that `place` puts in the substitute cell counts too.
        if (!team.hasTemplate(hero->getTid()) && canSelect(*hero) && team.place(hero)) ++placed;
    }
}
