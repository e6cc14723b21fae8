/*
 * Lets the player step through the join mode and the lowest level with two pairs of arrows. Each
 * click goes through show, which stores both values and redraws both rows, so the state and the
 * arrows stay in step.
 */
#include "package/guild/view/GuildTerms.h"

#include "core/mvc/ViewKit.h"

using namespace GuildDefine;

namespace {

constexpr TextId kLevel{37033};
constexpr int kLevelStep = 10;

void setArrow(const Ref<Widget>& arrow, bool leadsOn) {
    arrow->setEnabled(leadsOn);
    arrow->setGray(!leadsOn);
}

/// The round tens, and 1 in place of 0.
int nextLevel(int level) {
    // From 1 the sum is 11, which is taken back to 10; from 10 it is 20. This relies on levels
    // being 1 or round tens, and on a round upper limit.
    const int next = std::min(GUILD_MAX_LVL_LIMIT, level + kLevelStep);
    return next % kLevelStep == 0 ? next : next - 1;
}

}  // namespace

void GuildTerms::setUp() {
    onClick("btn_modeLeft", [this] { show(GUILD_RECRUIT::Free, _levelLimit); });
    onClick("btn_modeRight", [this] { show(GUILD_RECRUIT::ByApplication, _levelLimit); });
    onClick("btn_levelLeft", [this] { show(_mode, std::max(GUILD_MIN_LVL_LIMIT, _levelLimit - kLevelStep)); });
    onClick("btn_levelRight", [this] { show(_mode, nextLevel(_levelLimit)); });
}

void GuildTerms::show(GUILD_RECRUIT mode, int levelLimit) {
    _mode = mode;
    _levelLimit = levelLimit;
    find<Label>("lab_mode")->setText(GUILD_OPEN_RECRUIT_STR(mode));
    // Free is the left end and ByApplication the right, so just one of these two arrows is active.
    setArrow(find("btn_modeLeft"), mode != GUILD_RECRUIT::Free);
    setArrow(find("btn_modeRight"), mode == GUILD_RECRUIT::Free);
    find<Label>("lab_level")->setText(lang(kLevel, levelLimit));
    setArrow(find("btn_levelLeft"), levelLimit > GUILD_MIN_LVL_LIMIT);
    setArrow(find("btn_levelRight"), levelLimit < GUILD_MAX_LVL_LIMIT);
}
