/*
 * Fills three overlays that lie above a running battle: the opening banner, the row of results of
 * a match, and the life of a journey's boss. The banner is timed and closes itself, while
 * `BattleScene` opens the other two with the battle's extra values and closes them when it ends.
 * Those values are a plain list whose meaning depends on position, read through
 * `BattleHeaderVo::getExtNumber`. The boss's life is instead polled from the battle model.
 */
#include "package/battle/view/BattleOverlayViews.h"

#include "base/Numbers.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/BattleFightMark.h"
#include "package/common/Figures.h"
#include "package/jzfight/JzFightController.h"
#include "platform/qx/ProgressBar.h"

namespace {

constexpr double kDuelBannerSeconds = 3.2, kBannerSeconds = 2.2;

constexpr TextId kFightInProgress{609029};
constexpr int kArenaSeries = 1;
/// The results count from 1.
constexpr Amount kUndecided = 0;

// Places in the extra values of a journey fight.
constexpr int kBossIndex = 1, kStarsIndex = 2, kFirstBuffIndex = 3;
// Life is polled at this interval, as the view listens to no event of the battle.
constexpr double kLifeRefreshSeconds = 0.1;

void showDuellist(const Widget& panel, std::string_view name, int formationId) {
    panel.find<Label>("lab_name")->setText(name);
    panel.find("img_zf")->setPicture(PathUtil::getFormationIcon(formationId));
}

// An entry that is no number stays in the list as an empty one, so that each later entry keeps its
// place. A `first` beyond the end gives an empty list.
std::vector<std::optional<Amount>> readNumbers(const std::vector<Json>& dataList, int first) {
    std::vector<std::optional<Amount>> numbers;
    for (int index = first; index < std::ssize(dataList); ++index)
        numbers.push_back(BattleHeaderVo::getExtNumber(dataList, index));
    return numbers;
}

}  // namespace

void BattleStartTipView::active(const BattleViewArgs& args) {
    const OneBattleDataVo& battle = *args.battle;
    // Only duels name the two sides and show their formations, so both panels are hidden
    // otherwise.
    const bool isDuel = battle.getIsPartsOfPVP();
    find("wt_left")->setVisible(isDuel);
    find("wt_right")->setVisible(isDuel);
    if (isDuel) {
        showDuellist(*find("wt_left"), battle.getLeftName(), battle.getLeftFomation());
        showDuellist(*find("wt_right"), battle.getRightName(), battle.getRightFomation());
        play("wt_vs", "E10027_QM");
    } else if (battle.getIsPartsOfPVE()) {
        play("wt_vs", "E51145_QM");
        play("wt_red.wt_ani", "E51148_QM", 2);
    } else {
        play("wt_vs", "E51147_QM");
    }
    // The time is fixed and does not wait for the animations; `deactive` destroys whatever is
    // still playing.
    delayCallback(isDuel ? kDuelBannerSeconds : kBannerSeconds, &BattleStartTipView::close);
}

// Each effect is stored, since `deactive` can destroy only what `_animations` holds.
void BattleStartTipView::play(std::string_view holder, const std::string& animation, double scale) {
    _animations.push_back(addSpineToNode(*find(holder), animation, {.scale = scale}));
    _animations.back()->play(false);
}

void BattleStartTipView::deactive() {
    for (const auto& animation : std::exchange(_animations, {})) animation->destroy(true);
}

void BattleInfoJzView::active(const BattleInfoJzArgs& args) {
    // The arena's first value is no result.
    const auto results = readNumbers(args.dataList, args.type == kArenaSeries ? 1 : 0);
    // The marks count from 0 and the results from 1, so a result of 1 is passed on as 0. An
    // undecided or unreadable one becomes -1.
    find<List>("lv_results")->setItems(results, [](Widget& mark, const std::optional<Amount>& result) {
        showFightMark(mark, result.value_or(kUndecided) - 1);
    });
    // The first undecided result marks the current fight: 1, 2, 0 has it at index 2, which is
    // shown as fight 3.
    find<Label>("lab_txt")->setText(lang(kFightInProgress, indexOf(results, kUndecided).value_or(-1) + 1));
}

void BattleInfoJzFightBossView::active(const BattleInfoJzFightBossArgs& args) {
    const auto numberAt = [&](int index) { return BattleHeaderVo::getExtNumber(args.dataList, index); };
    find<Label>("lab_star")->setText(worded("x{}", numberAt(kStarsIndex).value_or(0)));

    std::vector<int> buffIds;
    // Entries that are no numbers are dropped here, because the ids need no fixed places.
    for (const std::optional<Amount>& id : readNumbers(args.dataList, kFirstBuffIndex))
        if (id) buffIds.push_back(toInt(*id));
    // The ids are captured by value, as the local list is gone by the time of a click.
    onClick("btn_attr", [buffIds] { JzFightController::get().openBuffTipsView(buffIds); });

    if (const std::optional<Amount> boss = numberAt(kBossIndex)) {
        // Shown once at once, or the bar would keep the layout's values until the first tick of
        // the timer.
        showLife(toInt(*boss));
        setTimer(kLifeRefreshSeconds, [this, id = toInt(*boss)] { showLife(id); });
    }
}

void BattleInfoJzFightBossView::showLife(int bossId) {
    // Looked up anew at each tick, so no reference is held to a battle or unit that may go away.
    // If either is missing, the last life shown stays.
    const auto battle = BattleController::get().getModel().getBattleDataVo(BATTLE_TYPE::JZ_FIGHT);
    const Ref<HeroBattleVo> boss = battle ? battle->getHeroVo(bossId) : nullptr;
    if (!boss) return;
    // The bar counts in percent: 250 of 1000 gives 25.
    find<ProgressBar>("pb_blood")->setValue(100 * fractionOf(boss->getHp(), boss->getHpMax()));
    find<Label>("lab_blood")->setText(fmt::format("{}/{}", boss->getHp(), boss->getHpMax()));
}
