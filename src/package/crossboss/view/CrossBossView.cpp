/*
 * Draws the page of one cross-server boss and decides what its start button leads to. The id given
 * to active() picks the table row, and redraw() fills the page from that row and the model, then
 * again on each CROSS_BOSS_INFO_UPDATE. Whether the boss is the one open today steers the button,
 * the damage line, the state text and the figure. The figure and the shadow animations are kept
 * between redraws, so setAwake() builds them only when they are not there yet, and deactive()
 * destroys them.
 */
#include "package/crossboss/view/CrossBossView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/formation/FormationController.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

using CrossBossDefine::BossState;

namespace {

/// Each around the boss's name.
constexpr TextId kAwake{53105}, kDayEnds{53106};
constexpr TextId kBestDamage{608023}, kNotToday{608024}, kCounting{608020};
constexpr TextId kPurchasesLeft{53107}, kNoChallengeLeft{17065};
constexpr int kAdvisedStar = 10;

constexpr Vec2 kFeet{190, 20};
constexpr double kShadeScale = 3;
struct Shade {
    const char* id;
    int order;
};
constexpr Shade kShades[]{{"E10Star_5_shadow", -100}, {"E10Star_5_body", 100}};

CrossBossController& bosses() {
    return CrossBossController::get();
}

void showSkill(Widget& cell, int skillId) {
    PropSkill::createHead(refOf(cell), skillId);
}

// The head shows the hero at the same star at which a tap opens him.
void showAdvised(Widget& cell, int heroTid) {
    const auto showHero = [heroTid] { TipsController::get().openHeroCompondView(heroTid, kAdvisedStar); };
    PropHero::createHead(refOf(cell), heroTid, {.star = kAdvisedStar, .onTap = detached(showHero)});
}

}  // namespace

std::string CrossBossView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_101");
}

void CrossBossView::bindAllEvents() {
    onClick("btn_rank", [this] { bosses().openTopThreeView(_bossId); });
    onClick("btn_hurt_award", [this] { bosses().openHurtAwardView(_bossId); });
    onClick("btn_start", &CrossBossView::challenge);
    onClick("btn_add", [] { bosses().handleAddBuyTimes(); });
    onClick("btn_back", [this] { close(); });
}

void CrossBossView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CROSS_BOSS_INFO_UPDATE, &CrossBossView::redraw);
}

void CrossBossView::active(const CrossBossArgs& args) {
    _bossId = args.bossId;
    redraw();
}

void CrossBossView::deactive() {
    _figure.destroy();
    // The exchange leaves _shades empty, which is what setAwake() tests before it builds the
    // animations again.
    for (const Ref<SpineAnimationRo>& shade : std::exchange(_shades, {})) shade->destroy();
}

void CrossBossView::redraw() {
    const auto boss = ConfigManager::getCrossBossCfg(_bossId);
    // Everything below needs the row, and setAwake() relies on it being there when it looks it up
    // again.
    if (!boss) return;
    const CrossBossModel& model = bosses().getModel();
    const bool isToday = _bossId == model.getOpenBossId();

    find("img_boss_name")->setPicture(fmt::format("png/crossboss/name_2_{}.png", _bossId));
    // The skills belong to the hero entry behind monster_id; without one the list stays as it was.
    if (const auto hero = ConfigManager::getHeroConfig(boss->monster_id))
        find<List>("pgv_skill")->setItems(std::vector<int>(hero->skill.begin(), hero->skill.end()), &showSkill);
    // The grey tells only of the day: today's boss keeps his colour even when no challenge is
    // left.
    find("btn_start")->setGray(!isToday);
    const std::string best = model.getMyMaxHurt() > 0 ? lang(kBestDamage, model.getMyMaxHurt()) : "";
    find<RichLabel>("rlbl_max_hurt")->setText(isToday ? best : lang(kNotToday));
    // The state texts are built around the name, so without one neither the text nor the figure is
    // touched.
    if (const std::string name = CrossBossModel::getBossName(_bossId); !name.empty()) showState(name);

    find<List>("pgv_hero")->setItems(std::vector<int>(boss->hero_list.begin(), boss->hero_list.end()), &showAdvised);
    find<RichLabel>("rlbl_attr")->setText(lang(boss->attr_desc));
    find<Label>("lbl_remain_times")->setText(model.getRemainChallengeTimes());
    find<RichLabel>("rlbl_remain_buy_times")->setText(lang(kPurchasesLeft, model.getRemainBuyTimes()));
}

void CrossBossView::showState(const std::string& bossName) {
    const CrossBossModel& model = bosses().getModel();
    const bool isToday = _bossId == model.getOpenBossId();
    const bool isAwake = isToday && model.getBossState() == BossState::Open;
    const bool isCounting = isToday && model.getBossState() == BossState::Counting;
    // If boss 3 is today's and the page shows boss 2, both flags are false and the opening text of
    // boss 2 appears. Today's boss gets that text too in a state other than Open or Counting.
    find<RichLabel>("rlbl_time")
        ->setText(isAwake      ? lang(kAwake, bossName)
                  : isCounting ? lang(kDayEnds, bossName)
                               : model.getOpeningText(_bossId));
    setAwake(isAwake);
}

/// Asleep, the boss is a shadow.
void CrossBossView::setAwake(bool isAwake) {
    const Ref<Widget> stand = find("img_model"), shadow = find("img_shadow");
    stand->setVisible(isAwake);
    shadow->setVisible(!isAwake);
    if (isAwake) {
        for (const Ref<SpineAnimationRo>& shade : std::exchange(_shades, {})) shade->destroy();
        // An update that arrives while the boss is awake must not put a second figure on the
        // stand.
        if (_figure.set) return;
        const auto boss = ConfigManager::getHeroConfig(ConfigManager::getCrossBossCfg(_bossId)->monster_id);
        if (boss) _figure = addHeroModelByModelId(*stand, boss->model, {.actions = {"show"}, .position = kFeet});
        return;
    }
    _figure.destroy();
    shadow->setPicture(fmt::format("png/crossboss/shadow_{}.png", _bossId));
    // The picture is set on each call, but the animations only once, or they would pile up with
    // every redraw.
    if (!_shades.empty()) return;
    for (const auto& [id, order] : kShades) {
        // Half the width centres the animation: on a shadow 300 wide it stands at x 150, y 0.
        const auto shade = addSpineToNode(*shadow, id, {kShadeScale, {shadow->getWidth() / 2, 0}});
        shade->setZOrder(order);
        shade->playCustom(SpineAnimationRo::ActionName::action_1);
        _shades.push_back(shade);
    }
}

void CrossBossView::challenge() {
    const CrossBossModel& model = bosses().getModel();
    TipsController& tips = TipsController::get();
    // The day is tested before the state, because the model's state speaks of today's boss and not
    // of the one on the page.
    if (_bossId != model.getOpenBossId()) return tips.showTips(kNotToday);
    if (model.getBossState() == BossState::Counting) return tips.showTips(kCounting);
    if (model.getBossState() != BossState::Open) return tips.showTips(model.getOpeningText(_bossId));
    if (model.getRemainChallengeTimes() > 0) {
        // Boss ids count from 1 and the tabs must follow each other in the same order: boss 1
        // gives CrossBoss_1 itself, boss 3 the value two above it.
        const Formation_Tab_Type lineUp{static_cast<int>(Formation_Tab_Type::CrossBoss_1) + _bossId - 1};
        return FormationController::get().openFormationView2(
            lineUp, detached([] { BattleController::get().reqStartBattle(BATTLE_TYPE::CrossBoss); }));
    }
    // With no challenge left, the player is offered one as long as purchases remain.
    model.getRemainBuyTimes() > 0 ? bosses().offerChallenge() : tips.showTips(kNoChallengeLeft);
}
