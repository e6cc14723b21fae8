/*
 * Gives the pages of shared bosses their common frame: the figure, the fight, reward and shop
 * buttons, a tab for the boss and one for targets, and the time left. What differs between
 * activities comes from a table of looks, and from values such as _fights, _targetList and
 * _integral that the page draws from. After those change, redraw sorts the targets and refreshes
 * the dots and the open tab. Until _fights is there, the fight button does nothing and the tabs
 * stay unfilled. The free functions decide whether a boss is beaten and whether a fight may start.
 */
#include "package/activity/boss/view/BossPage.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/activity/ActivityController.h"
#include "package/activity/boss/ActivityBossScreens.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"
#include "package/common/GoalRow.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kTargets{25488}, kFightsLeft{25486}, kChallenge{25487};
constexpr TextId kNoFightLeft{25388}, kBossBeaten{25389}, kOver{25390};

constexpr int kBossTab = 0, kTargetTab = 1;
constexpr auto kShopEffect = "E25121_QM";
constexpr double kShopEffectScale = 0.9;
constexpr const char* kShow = "show";
/// Where a skeleton has its feet.
constexpr double kGround = 180;

// clang-format off
constexpr BossLook kLooks[] = {
    {.activityId = 557, .effect = "E10103_QM", .offset = {0, -40}, .fight = kChallenge, .tab = kChallenge,
     .shop = SHOP_TYPE::GodHeroes},
    {.activityId = 561, .effect = "E10104_QM", .offset = {0, -40}, .scale = 0.8, .fight{25527}, .tab{25527},
     .shop = SHOP_TYPE::CallPower},
    {.activityId = 573, .effect = "E10123_QM", .offset = {0, 40}, .scale = 1.05, .fight{603084}, .tab{603084},
     .shop = SHOP_TYPE::TroubledHero},
    {.activityId = 588, .effect = "E10124_QM", .offset = {0, 40}, .scale = 1.05, .fight{603155}, .tab{603151},
     .pointsItem = 38175, .shop = SHOP_TYPE::BlackDragonChallenge},
    {.activityId = 613, .model = 900010, .offset = {0, 20}, .scale = 1.1, .fight{603276}, .tab{603276}},
    {.activityId = 645, .skeleton = "H011_QM_2", .scale = 1.2, .fight{603155}, .tab{603313},
     .pointsItem = 38238, .shop = SHOP_TYPE::MagicDragonChallenge},
    {.activityId = 660, .skeleton = "H015_QM_2", .scale = 1.3, .fight{603155}, .tab{615808},
     .pointsItem = 38248, .shop = SHOP_TYPE::WolongGod},
};
// clang-format on

std::string captionOf(TextId text) {
    // An empty id falls back to a general word for a challenge, so a look may leave its captions
    // out.
    return text ? lang(text) : reworded("挑战");
}

}  // namespace

// Does more than ask: if a battle of this type is in progress, it sends the start request itself
// and returns false, so the caller must begin a fight only on true. Otherwise false means that a
// tip has told the player why.
bool mayFightBoss(int activityId, const BossFights& fights, bool isBeaten) {
    BattleController& battles = BattleController::get();
    if (battles.getIsInBattleTime(fights.type)) {
        battles.reqStartBattle(fights.type, {.id = activityId});
        return false;
    }
    // The first reason that applies is the one shown: over, then beaten, then no fights left. An
    // empty id means that nothing stands in the way.
    const TextId refusal = !ActivityController::get().getActivityIsOpen(activityId) ? kOver
                           : isBeaten                                               ? kBossBeaten
                           : fights.getLeft() <= 0                                  ? kNoFightLeft
                                                                                    : TextId();
    if (refusal) TipsController::get().showTips(refusal);
    return !refusal;
}

bool isBeaten(const SC_YUNYING_SERVER_BOSS& boss) {
    const auto row = ConfigManager::getYunYingServerBossConfig(boss.activityId);
    // No health left is not enough, since each lower level ends that way too. With levels up to 5,
    // a boss at level 3 with 0 health is not beaten, but at level 5 it is. Without a row the
    // highest level counts as 0, and health alone decides.
    return boss.cur_hp == 0 && boss.boss_lv >= (row ? row->getHighestLevel() : 0);
}

const BossLook& BossPage::getBossLook() const {
    // Activities that have no entry in the table get _others, so the result can always be used.
    const BossLook* look = findBy(kLooks, &BossLook::activityId, getActivityId());
    return look ? *look : _others;
}

HallLook BossPage::getLook() const {
    return {.background = PathUtil::getPngPath(fmt::format("txt_cn_action_GodHeroesView_{}", getActivityId()))};
}

void BossPage::bindFrameEvents() {
    onClick("btn_fight", [this] {
        // _fights is tested first because it is dereferenced right after.
        if (_fights && mayFightBoss(getActivityId(), *_fights, isBossBeaten())) beginFight();
    });
    onClick("btn_reward", [this] {
        const auto row = ConfigManager::getYunYingServerBossConfig(getActivityId());
        Game().UI.openUI(UI::ActivityGodHeroesRankAwardView, {row ? row->hurt_award : std::vector<BossAwardBand>()});
    });
    onClick("btn_shop", [this] {
        if (getShop() != SHOP_TYPE()) ShopController::get().openCommonShopView(getShop());
    });
}

void BossPage::setUpFrame() {
    ActivityPage::setUpFrame();
    find("img_name")->setPicture(fmt::format("activity_GodHeros_{}.png", getActivityId()));
    find<Button>("btn_fight")->setText(captionOf(getBossLook().fight));
    Game().UIEffect.addSpineRo(*find("wt_shopLight"), kShopEffect, {.loop = true, .scale = kShopEffectScale});
    showFigure();
}

void BossPage::showFigure() {
    const BossLook& look = getBossLook();
    Widget& place = *find("wt_hero");
    // The centre of the place, moved by the look's offset: in a place of 400 by 300 with offset
    // (0, -40) the feet are at (200, 110). A skeleton takes only the x from it and stands at
    // kGround.
    const Vec2 feet = place.getSize().center() + look.offset;
    // Each entry of the table sets just one of effect, skeleton and model, so one figure appears.
    // A look that set two would show both, one over the other.
    if (!look.effect.empty())
        Game().UIEffect.addSpineRo(place, std::string(look.effect),
                                   {.offset = look.offset, .loop = true, .scale = look.scale});
    if (!look.skeleton.empty())
        addSpineSetRoToNode(place, std::string(look.skeleton), {kShow},
                            {.scale = look.scale, .position = {feet.x, kGround}})
            ->play(kShow);
    if (look.model != 0)
        addHeroModelByModelId(place, look.model, {.actions = {kShow}, .scale = look.scale, .position = feet});
}

void BossPage::active() {
    find<Label>("lab_header")->setText(getPointsHeader());
    _tabs->show({.titles = {captionOf(getBossLook().tab), lang(kTargets)},
                 .onChosen = whileAlive([this](int tab) { showContent(tab); })});
    countToEnd(find<Label>("rlab_endTime"), whileAlive([this] {
                   // Set at once from the time left, so a page opened after the end is closed from
                   // the start; the countdown takes care of an end that comes while the page is
                   // open.
                   setOver(getTimeLeft() <= 0);
                   showTimeLeft(find<Label>("rlab_endTime"), {.onEnd = whileAlive([this] { setOver(true); })});
               }));
}

void BossPage::deactiveFrame() {
    Game().UI.closeUI(UI::CommonShopView);
}

void BossPage::redraw() {
    // The id breaks ties, so targets in the same state keep a fixed order from one redraw to the
    // next.
    sortBy(_targetList, [](const ScoreTarget& target) { return std::pair(goalSortKey(target.state), target.id); });
    showRedDots();
    showContent(_tabs->getChosen().value_or(kBossTab));
}

void BossPage::showContent(int tab) {
    find("wt1")->setVisible(tab == kBossTab);
    find("wt2")->setVisible(tab == kTargetTab);
    // Before the fights are known only the visibility changes; redraw fills the tab later.
    if (!_fights) return;
    if (tab == kTargetTab) return showTargets();
    find<Label>("rlab_times")->setText(lang(kFightsLeft, _fights->getLeft(), _fights->limit));
}

void BossPage::showTargets() {
    // A changed number of rows is taken for a new list and scrolls back to the start. With 8
    // targets before and after a claim, the player's place is kept although the rows are sorted
    // anew.
    const bool isNewList = std::ssize(_targetList) != _targets->getItemCount();
    const auto fill = [this](Widget& row, const ScoreTarget& target) {
        row.find<Label>("lab_value")->setText(target.need);
        showAwards(row.find("pgv_awards"), target.awards);
        // The container's states must be numbered in the order of the enum.
        row.find<StateContainer>("sc_state")->setState(static_cast<int>(target.state));
        // The id is copied, because _targetList is sorted in place and a reference could come to
        // mean another target.
        onClick(row.find("btn_receive"), [this, id = target.id] { claimTarget(id); });
    };
    _targets->setItems(_targetList, fill, isNewList ? ScrollPosition::Reset : ScrollPosition::Keep);
    find<Label>("lab_points")->setText(getPointsCaption() + toText(_integral));
}

void BossPage::showRedDots() {
    // The end of the activity removes this dot, while the one for targets stays as long as
    // something can be claimed.
    _tabs->setRedDot(kBossTab, _fights && _fights->getLeft() > 0 && !_isActivityClose);
    _tabs->setRedDot(kTargetTab, hasClaimable(_targetList));
}

void BossPage::setOver(bool isOver) {
    // Set before showRedDots, which reads it.
    _isActivityClose = isOver;
    find("rlab_times")->setVisible(!isOver);
    setWidgetEnabled(find("btn_fight"), !isOver);
    showRedDots();
}
