/*
 * Runs an activity page with two tabs: a boss fought level by level with chests on the way, and a
 * ring of prizes to draw from. The first packet fills _boss, later ones overwrite parts of it, and
 * after each change showBoss redraws the whole boss tab from it. The ring keeps its own state: the
 * page passes it the dial packets and gives it callbacks for sending a draw and for asking again
 * when no answer comes. Red dots and the report of a visit depend on both halves, so they are
 * worked out anew whenever either of them changes.
 */
#include "package/activity/boss/view/ActivitySoloView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityScreens.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/view/PrizeRing.h"
#include "package/battle/BattleController.h"
#include "package/common/Holdings.h"
#include "package/formation/FormationController.h"
#include "package/onhook/OnHookTables.h"
#include "package/props/ItemSources.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kBossTab{25310}, kRingTab{25311}, kFightsLeft{25313}, kGreeting{25368};
constexpr TextId kNoFightLeft{25314}, kAllBeaten{25315};
enum Tab { Boss, Ring };

/// The same for every boss.
constexpr auto kFigure = "E80000_QM";

// Stopping what still runs lets a page that is opened again start the greeting from the beginning.
// The bubble stays hidden for 2 seconds, fades in for 0.3, rests for 2 and fades out for 0.3, so
// it is gone after 4.6 seconds.
void sayOnce(Widget& bubble) {
    constexpr double kRest = 2, kFade = 0.3;
    bubble.stopAllActions();
    bubble.setAlpha(0);
    bubble.runAction(act::sequence(act::delay(kRest), act::fadeIn(kFade), act::delay(kRest), act::fadeOut(kFade)));
}

}  // namespace

// The background depends on the chosen tab, which is why showContent calls refreshLook after each
// switch. As long as no tab is chosen, the comparison with Ring fails and picture 1 is taken.
HallLook ActivitySoloView::getLook() const {
    const int picture = _tabs->getChosen() == Ring ? 2 : 1;
    return {.background = PathUtil::getJpgPath(fmt::format("activity_{}_{}", getActivityId(), picture))};
}

void ActivitySoloView::setUp() {
    needsData(find("btn_battle"));
    Game().UIEffect.addSpineRo(*find("wt_hero"), kFigure, {.loop = true});
    find<Label>("wt_talk.lab1")->setText(lang(kGreeting));
    const auto request = [this](DrawKind kind) {
        ActivityBossController::get().reqDialDraw(getActivityId(), drawsOf(kind));
    };
    _ring = PrizeRing::create(*this, {.request = whileAlive(request),
                                      .onUnanswered = whileAlive([this] { requestData(); }),
                                      .sourceOfOne = ITEM_CLIENT_SOURCE_TYPE::SOURCE_ACTIVITY_SOLO_ONE,
                                      .sourceOfTen = ITEM_CLIENT_SOURCE_TYPE::SOURCE_ACTIVITY_SOLO_TENTH});
}

void ActivitySoloView::bindAllEvents() {
    onClick("btn_battle", &ActivitySoloView::fight);
}

void ActivitySoloView::addAllGlobalEventHandler() {
    hear(Event::Activity_BossInfo_Init, [this](const SC_YUNYING_BOSS& boss) {
        _boss = boss;
        showBoss();
        visitRing();
    });
    // This packet brings only the progress. The limit, the highest level, hit_state and the chests
    // stay as the first packet set them, so _boss must not be replaced as a whole here.
    hear(Event::Activity_BossInfo_Update, [this](const SC_YUNYING_BOSS_UPDATE& boss) {
        _boss.boss_id = boss.boss_id;
        _boss.pass_boss_level = boss.pass_boss_level;
        _boss.times = boss.times;
        showBoss();
    });
    // Changed targets are matched by their index field, not by their place in the list.
    hear(Event::UpdateActivityTargetUpdate, [this](const SC_ACTIVITY_YUNYING_TARGET_UPDATE& news) {
        takeChanges(_boss.target_list, news.list, &ActivityTargetAwardInfoVo::index);
        showBoss();
    });
    hear(Event::Update_Activity_Dial, [this](const SC_YUNYING_DIAL& dial) {
        _ring->show(mapped(dial.item_list,
                           [](const ActivityDialItemVo& item) {
                               return ItemCount{item.tid, item.num};
                           }),
                    dial.cost_tid);
        showRedDots();
    });
    // The ring shows the first drawn cell, or cell 1 if the list is empty. The awards are copied
    // into the callback, because it runs after the packet is gone and must not depend on the page.
    hear(Event::Update_Activity_Dial_Reward, [this](const SC_YUNYING_DIAL_DRAW& won) {
        const int cell = won.list.empty() ? 1 : won.list.front();
        _ring->reveal(cell, detached([awards = won.award_list](int source) {
                          PropsController::get().openGetItemView(source, awards);
                      }));
        showRedDots();
    });
    addGlobalEventHandler(Event::Solo_Draw_Again,
                          [this](int times) { _ring->draw(times == 1 ? DrawKind::One : DrawKind::Ten, true); });
    // Holdings decide whether a draw can be paid for, so the red dot may change, and a visit that
    // did not count before may count now.
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        _ring->showOwned();
        showRedDots();
        visitRing();
    });
}

void ActivitySoloView::requestData() {
    ActivityPage::requestData();
    ActivityBossController::get().reqDial(getActivityId());
}

void ActivitySoloView::reportVisit() {
    ActivityBossController::get().reqYunyingBossHit(getActivityId());
}

void ActivitySoloView::active() {
    // Tabs can't be switched while the ring is under way.
    _tabs->show({.titles = {lang(kBossTab), lang(kRingTab)},
                 .accepts = whileAlive([this](int) { return !_ring->isUnderWay(); }),
                 .onChosen = whileAlive([this](int tab) { showContent(tab); })});
    sayOnce(*find("wt_talk"));
}

void ActivitySoloView::deactive() {
    _ring->leave();
}

void ActivitySoloView::showContent(int tab) {
    find("wt1")->setVisible(tab == Boss);
    find("wt2")->setVisible(tab == Ring);
    refreshLook();
    // The rest concerns the ring alone; the boss tab is kept up to date by showBoss.
    if (tab != Ring) return;
    _ring->start();
    visitRing();
    showRedDots();
}

// A visit is reported only with the ring tab open, a draw within reach and hit_state 0. Since
// _boss starts with hit_state 1, nothing is reported before the first packet says otherwise.
void ActivitySoloView::visitRing() {
    if (_tabs->getChosen() == Ring && _boss.hit_state == 0 && _ring->canDraw()) reportVisit();
}

void ActivitySoloView::showBoss() {
    const auto boss = ConfigManager::getMonsterCfg(_boss.boss_id);
    find<Label>("lab_name")->setText(boss ? boss->name : "");
    find<Label>("rlab1")->setText(lang(kFightsLeft, getFightsLeft(), _boss.limit));

    // The highest level that a shown chest asks for. With chests at 5, 10 and 15 it is 15, so the
    // button turns grey from level 15 on, even if max_boss_level is 20 and fight() still lets the
    // player go on. Boxes without a target are hidden and add nothing.
    Amount last = 0;
    for (std::size_t i = 0; i < _boxes.size(); ++i) {
        const ActivityTargetAwardInfoVo* target = tryAt(_boss.target_list, i);
        _boxes[i]->setVisible(target);
        if (!target) continue;
        last = std::max(last, target->target);
        showBox(*_boxes[i], *target, i);
    }
    // Grey once all chests are reached, and yet it leads to the levels that are left.
    find("btn_battle")->setGray(last <= _boss.pass_boss_level || getFightsLeft() <= 0);
    showRedDots();
}

void ActivitySoloView::showBox(const Widget& place, const ActivityTargetAwardInfoVo& target, std::size_t index) {
    // Reaching the level exactly is enough: level 10 passed turns the chest at 10 green. Whether
    // the chest can be claimed is another matter, which the server's state decides.
    const bool isReached = _boss.pass_boss_level >= target.target;
    const auto label = place.find<Label>("lab1");
    label->setText(target.target);
    label->setTextColor(isReached ? ColorUtil::GREEN : ColorUtil::RED);
    place.find<qx::StatePicture>("simg_state")->setState(isReached ? 0 : 1);
    _chests->show(place.find("wt_chest"), getPairedChest(index),
                  {.state = target.state,
                   .onClaim = whileAlive([this, id = target.index] { claim(id); }),
                   .onLook = lookInto(
                       {.awards = PropsController::createServerItemVos(target.award_list), .state = target.state})});
}

void ActivitySoloView::showRedDots() {
    // Unlike the grey of the button, this goes by the highest level of the boss and not by the
    // last chest, so the dot stays while there are levels and fights left.
    const bool canFight = getFightsLeft() > 0 && _boss.pass_boss_level < _boss.max_boss_level;
    _tabs->setRedDot(Boss, canFight || hasClaimable(_boss.target_list));
    _tabs->setRedDot(Ring, _boss.hit_state != 1 && _ring->canDraw());
}

// A battle in progress comes before all refusals, so the player gets back to it even with no
// fights left. Otherwise a fully beaten boss is named as the reason before spent fights are. The
// start request captures the id and not the page, because the formation screen calls it later,
// when the page may be gone.
void ActivitySoloView::fight() {
    BattleController& battles = BattleController::get();
    const auto begin = [id = getActivityId()] {
        BattleController::get().reqStartBattle(BATTLE_TYPE::YUNYING_BOSS, {.id = id});
    };
    if (battles.getIsInBattleTime(BATTLE_TYPE::YUNYING_BOSS)) return begin();
    if (_boss.pass_boss_level >= _boss.max_boss_level) return TipsController::get().showTips(kAllBeaten);
    if (_boss.times >= _boss.limit) return TipsController::get().showTips(kNoFightLeft);
    FormationController::get().openFormationView2(Formation_Tab_Type::Main, detached(begin));
}
