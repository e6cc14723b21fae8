/*
 * Fills the result popups of three modes: a won excursion fight, the damage done to a world or
 * cross-server boss, and the stars of a wrangle floor. Each `active` hands its `BattleResult` to
 * the popup base, and the boss and wrangle screens then pick their own figures from it by
 * attribute key. Handlers that run later get the same result back through `getResult`.
 */
#include "package/battle/view/BattleModeResultViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/crossboss/CrossBossController.h"
#include "package/worldboss/WorldBossController.h"
#include "package/wrangle/WrangleController.h"
#include "package/wrangle/model/WrangleModel.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr auto kExcursionBanner = "E24146_QM";
constexpr double kBannerY = 60;
constexpr TextId kWon{605304}, kWonUnharmed{544017}, kWonInTime{544018};

// The keys under which one kind of boss reports its figures. They let a single screen serve both
// kinds, with `active` choosing the set.
struct BossAttrs {
    RESULT_ATTR_KEY rank, damage, totalDamage;
};

constexpr BossAttrs kWorldBoss{RESULT_ATTR_KEY::WorldBossRank, RESULT_ATTR_KEY::WorldBossDamage,
                               RESULT_ATTR_KEY::WorldBossTotalDamage};
constexpr BossAttrs kCrossBoss{RESULT_ATTR_KEY::CrossBossRank, RESULT_ATTR_KEY::CrossBossDamage,
                               RESULT_ATTR_KEY::CrossBossTotalDamage};

/// What the last star was won for.
std::string describeStars(const BattleResult& result) {
    // Only the highest star is described, so three stars name the time limit and not the two
    // earlier conditions.
    switch (result.getAttrValue(RESULT_ATTR_KEY::WrangleStar)) {
        case 1: return lang(kWon);
        case 2: return lang(kWonUnharmed);
        case 3: {
            const auto floor = static_cast<int>(result.getAttrValue(RESULT_ATTR_KEY::WrangleFloor));
            // A floor of 0, as when the attribute is absent, is raised to 1 before its rounds are
            // looked up.
            return lang(kWonInTime, WrangleController::get().getModel().getFloorRound(std::max(floor, 1)));
        }
        // No stars, or a number outside 1 to 3, leaves the description empty.
        default: return "";
    }
}

}  // namespace

void BattleExcursionSuccView::active(const BattleResult& result) {
    setResult(result);
    const Ref<Widget> ground = find("img_succBg");
    // The view owns this effect and has to destroy it in `deactive`. It plays once.
    _banner = SpineAnimationRo::create(kExcursionBanner);
    _banner->setParent(ground);
    _banner->setPosition(ground->getWidth() / 2, kBannerY);
    _banner->playCustom(SpineAnimationRo::ActionName::action, {.loop = false});
}

void BattleExcursionSuccView::deactive() {
    // The member is emptied before the effect is destroyed, so a second call finds nothing to do.
    if (_banner) std::exchange(_banner, nullptr)->destroy();
}

void BattleExcursionSuccView::onHarmClickHandler() {
    // A reference of its own keeps the record alive for the statistics once the popup has closed.
    const Ref<OneBattleDataVo> battle = getResult().battle;
    close();
    Game().UI.openUI(UI::BattleHarmView, {.battle = battle});
}

void BattleWorldbossSuccView::bindAllEvents() {
    onClick("btn_back_arena", &BattleWorldbossSuccView::goBackToBoss);
}

void BattleWorldbossSuccView::active(const BattleResult& result) {
    showResult(result);
    showResultAwards(getPlainAwards());
    const BossAttrs& attrs = result.battle->is(BATTLE_TYPE::CrossBoss) ? kCrossBoss : kWorldBoss;
    // Rank 0 means unranked: the title and the number give way to the tip.
    const Amount rank = result.getAttrValue(attrs.rank);
    find("lab_rankTitle")->setVisible(rank != 0);
    find("lab_damageRank")->setVisible(rank != 0);
    find("lab_tip")->setVisible(rank == 0);
    find<Label>("lab_damageRank")->setText(rank);
    find<Label>("lab_damage1")->setText(result.getAttrValue(attrs.damage));
    find<Label>("lab_damage2")->setText(result.getAttrValue(attrs.totalDamage));
    find("wt_rank")->restack();
}

void BattleWorldbossSuccView::goBackToBoss() {
    // The kind of boss is worked out now and captured by value, so the callback does not depend on
    // the popup or its result when it runs.
    leadBack([isCrossBoss = getResult().battle->is(BATTLE_TYPE::CrossBoss)] {
        BattleController::get().closeBattleScene();
        isCrossBoss ? CrossBossController::get().openView() : WorldBossController::get().openView();
    });
}

void BattleWrangleSuccView::active(const BattleResult& result) {
    showResult(result);
    showResultAwards(getPlainAwards());
    find<Label>("lbl_desc")->setText(describeStars(result));
    find<StarBar>("spb_star")->setValue(static_cast<int>(result.getAttrValue(RESULT_ATTR_KEY::WrangleStar)));
}
