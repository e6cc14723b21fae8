/*
 * Shows the first-pass award of a single wave, with a button to claim it, and a plain list of what
 * the trial can pay. The first screen is filled from the trial's record each time it becomes
 * active, and a claim goes out through the trial. The second reads its items from the system
 * parameters and needs no record.
 */
#include "package/dup/endless/view/EndlessAwardViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/dup/view/DupParts.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAwardOfWave{12068}, kNotReached{12069}, kClaim{12070}, kPassTheWaveFirst{12079};
constexpr TextId kFirstPassTitle{12067}, kAllAwardsClaimed{21517};

struct RewardGroup {
    TextId title;
    ParamId<ItemCounts> items;
};
constexpr std::array<RewardGroup, 3> kRewardGroups{
    {{TextId{12018}, {71}}, {TextId{12019}, {72}}, {TextId{12020}, {73}}}};

void fillGroup(Widget& row, const RewardGroup& group) {
    row.find<Label>("lab_groupTitle")->setText(lang(group.title));
    // Just the template ids are passed on, so the amounts in the parameter are dropped.
    showAwards(row.find("pgv_items"), mapped(ConfigManager::getSystemParam(group.items), &ItemCount::tid));
}

}  // namespace

void EndlessChatpterAward::bindAllEvents() {
    onClick(_claim, [this] {
        getTrial().reqTrialGetAward();
        close();
    });
    // A disabled button still reports clicks through this event, which lets the player learn why
    // nothing can be claimed.
    bindEvent(_claim, WidgetEvent::DisabledClicked, [] { TipsController::get().showTips(kPassTheWaveFirst); });
}

void EndlessChatpterAward::active() {
    const Ref<EndlessVo> endless = getTrial().getRecord();
    const bool isClaimable = endless->getFetchId() != 0;
    // An id of 0 means that no award is left. findWave must give null for it, which turns the text
    // to all claimed and empties the list.
    const int waveId = isClaimable ? endless->getFetchId() : endless->getNextAwardDupId();
    const TrialCfg* wave = endless->findWave(waveId);
    find<Label>("lab_title")->setText(lang(kFirstPassTitle));
    find<Label>("lab_passNum")->setText(wave ? lang(kAwardOfWave, waveId) : lang(kAllAwardsClaimed));
    showAwards(find("lv_awardList"), wave ? wave->first_award : ItemCounts{});
    _claim->setText(lang(isClaimable ? kClaim : kNotReached));
    setWidgetEnabled(_claim, isClaimable);
}

void EndlessRewardView::bindAllEvents() {
    onClick("btn_sure", &EndlessRewardView::close);
}

void EndlessRewardView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    find<List>("pgv_groups")->setItems(std::vector(kRewardGroups.begin(), kRewardGroups.end()), &fillGroup);
}
