/*
 * Adds the camp trials' own rules to the shared support pages: friends' heroes above a power limit
 * keep a part of their attributes, and the player may lend heroes of the present camp only. Limit
 * and camp are read from the model's record at each use, so a new packet shows at the next redraw.
 */
#include "package/nktrials/view/NKTrialsSupportViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/HelpButton.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/nktrials/model/NKTrialsModel.h"
#include "package/nktrials/model/vo/NKTrialsVo.h"

namespace {

constexpr TextId kFullPowerUpTo{613533}, kHelp{613546};

const NKTrialsVo& record() {
    return *NKTrialsController::get().getModel().getNKTrialVo();
}

/// How much of its attributes a hero of that power keeps.
std::string describeShare(Amount fight) {
    // With a limit of 5000, a hero of 8000 shows 62.5 and one of 4000 shows 100. Equal powers take
    // the division and show 100.0.
    const Amount most = record().getMaxFight();
    return worded(
        "{}%属性",
        most > fight ? "100" : fmt::format("{:.1f}", 100.0 * static_cast<double>(most) / static_cast<double>(fight)));
}

}  // namespace

void NKTrialsFriendListView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void NKTrialsFriendListView::redraw() {
    find<Label>("lab_maxFight")->setText(lang(kFullPowerUpTo, record().getMaxFight()));
    EndlessFriendListView::redraw();
}

void NKTrialsFriendListView::fillSupport(Widget& row, const SupportFriendVo& support) {
    // The base fills the row first; the share is this mode's addition.
    EndlessFriendListView::fillSupport(row, support);
    row.find<Label>("lab_share")->setText(describeShare(support.getFight()));
}

void NKTrialsSelfListView::active() {
    int camp = 0;
    // Counts up before comparing, so the first flag stands for camp 1. Only the present camp's
    // flag keeps its colours.
    for (const Ref<Widget>& flag : findNumbered("img_camp")) flag->setGray(CAMP{++camp} != record().getCamp());
    EndlessSelfListView::active();
}

std::vector<Ref<HeroVo>> NKTrialsSelfListView::getHeroes() const {
    // Narrows the base's choice of heroes, so its own conditions still hold.
    return filtered(EndlessSelfListView::getHeroes(),
                    [](const Ref<HeroVo>& hero) { return hero->getCamp() == record().getCamp(); });
}
