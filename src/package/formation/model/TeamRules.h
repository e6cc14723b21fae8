#pragma once

#include <functional>

#include "package/formation/model/FormationCondition.h"
#include "package/formation/model/TeamDraft.h"

/// Who may stand in a team, and the one-key fills.
namespace TeamRules {

using HeroTest = std::function<bool(const HeroVo&)>;

/// By star, level, camp and template.
void sortStrongestFirst(std::vector<Ref<HeroVo>>& heroes);

/// A leader with the heroes of its peach garden; empty for a hero that is sworn to none.
std::vector<HeroId> getSwornGroup(const HeroId& heroId);
/// Whether one of the player's heroes in the team, other than this one, belongs to the group.
bool hasSwornBrother(const TeamDraft& team, const HeroVo& hero, const std::vector<HeroId>& group);
/// Whether another of these heroes is sworn to this one.
bool hasSwornBrother(const std::vector<HeroId>& heroes, const HeroId& heroId);

bool meets(const TeamDraft& team, FormationCampCondition condition, bool countsSubstitute);
/// `heroes` are those that count.
bool meets(const std::vector<Ref<HeroVo>>& heroes, const FormationCondition& condition);
/// `condLang` is the mode's own wording, if it has one.
std::string getFailureText(const FormationCondition& condition, TextId condLang);

/// Fills the grid anew with the first five candidates that pass the test. The substitute stays, and the test sees it.
void fillField(TeamDraft& team, const std::vector<Ref<HeroVo>>& candidates, const HeroTest& canSelect);

struct ConditionFill {
    /// In the order of preference.
    std::vector<Ref<HeroVo>> candidates;
    /// 5, or 6 with the substitute.
    int size = FormationDefine::kFieldSize;
    /// Such a hero is not placed, but counts as offered.
    HeroTest isDead;
};

// These two empty the team and then propose one that tries to meet the conditions.
void singCondOneKey(TeamDraft& team, const ConditionFill& fill, const std::optional<FormationCondition>& condition);
void mixCondSelect(TeamDraft& team, const ConditionFill& fill, const std::optional<FormationCondition>& first,
                   const std::optional<FormationCondition>& second);

/// Whether the hero is of the condition's camp or job.
bool matches(const HeroVo& hero, const FormationCondition& condition);

}  // namespace TeamRules
