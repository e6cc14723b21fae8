/*
 * Edits the conditions for joining a team through two drop-downs and a checkbox. A choice runs
 * through choose into show, which stores the conditions and rewrites the labels. The stored
 * indexes count from 1, while the drop-downs and option lists count from 0.
 */
#include "package/teamarena/view/TeamTerms.h"

#include "core/mvc/ViewKit.h"
#include "package/teamarena/model/vo/TeamArenaVo.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kNoLimit{54079};

std::vector<std::string> fightOptions() {
    return mapped(TeamArenaRules::getFightLimits(),
                  [](Amount fight) { return TeamArenaRules::wordFightLimit(fight, kNoLimit); });
}

std::vector<std::string> levelOptions() {
    return mapped(TeamArenaRules::getLevelLimits(),
                  [](int level) { return TeamArenaRules::wordLevelLimit(level, kNoLimit); });
}

}  // namespace

void TeamTerms::setUp() {
    _fights = DropDown::create(find("wt_fights"));
    _levels = DropDown::create(find("wt_levels"));
    onClick(find("wt2")->find("btn_change"), [this] {
        _fights->open({.options = fightOptions(),
                       .chosen = _chosen.fightIndex - 1,
                       .onChosen = whileAlive([this](int option) { choose(&TeamConditions::fightIndex, option); })});
    });
    onClick(find("wt3")->find("btn_change"), [this] {
        _levels->open({.options = levelOptions(),
                       .chosen = _chosen.levelIndex - 1,
                       .onChosen = whileAlive([this](int option) { choose(&TeamConditions::levelIndex, option); })});
    });
    // Gives the labels and the checkbox a defined state before a screen supplies its own
    // conditions.
    show({});
}

void TeamTerms::show(const TeamConditions& conditions) {
    _chosen = conditions;
    find("wt2")->find<Label>("lab_value")->setText(atOr(fightOptions(), conditions.fightIndex - 1));
    find("wt3")->find<Label>("lab_value")->setText(atOr(levelOptions(), conditions.levelIndex - 1));
    find<Checkbox>("cb1")->setChecked(conditions.verify);
}

TeamConditions TeamTerms::get() const {
    // The checkbox is read live, because ticking it doesn't update _chosen.
    return {_chosen.fightIndex, _chosen.levelIndex, find<Checkbox>("cb1")->isChecked()};
}

void TeamTerms::choose(int TeamConditions::*index, int option) {
    // Starts from get, not _chosen, so that show doesn't undo a fresh tick.
    TeamConditions conditions = get();
    // Picking option 2 stores 3, and show then reads entry 2 of the list.
    conditions.*index = option + 1;
    show(conditions);
}
