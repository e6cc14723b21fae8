/*
 * Runs the windows of a Taotie mine: what it produces and who works there, the choice of its
 * heroes, and the report of its last fight. Production and report come by request and event, while
 * the heroes are read from the player's formations, one formation type for each mine. The mine's
 * window opens the picker and closes itself; the picker saves the chosen team as a formation and
 * then runs the callback it was given. A mine's id picks its team, its pictures and its requests
 * alike.
 */
#include "package/activity/boss/view/TaotieMineViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/activity/boss/ActivityBossController.h"
#include "package/activity/boss/ActivityBossEvents.h"
#include "package/activity/boss/view/TaotieParts.h"
#include "package/battle/BattleController.h"
#include "package/common/Figures.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTables.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamDraft.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSpeed{613118}, kProgress{613119};
constexpr TextId kNobodyToWithdraw{613136}, kWithdrawn{613137}, kAskToWithdraw{613138};
constexpr TextId kPowerWanted{613123}, kEngaged{613124}, kOneIsTooFew{613125};
constexpr TextId kTaotie{613101}, kSmallBoss{613140};
constexpr double kRequestInterval = 10;
constexpr auto kMiner = "E55024_QM", kEmptySlot = "common_1005.png";
// The saved team names this pattern and takes its positions from it, so both uses must agree.
constexpr int kPattern = 1;

struct MineTeam {
    Formation_Type type{};
    TextId mineName;
};
// Ordered by mine id, which counts from 1: mine 1 is the first entry. Moving an entry would give
// its team to another mine.
constexpr MineTeam kTeams[] = {{Formation_Type::ActivityTaotieSmallBoss_1, TextId{613102}},
                               {Formation_Type::ActivityTaotieSmallBoss_2, TextId{613103}},
                               {Formation_Type::ActivityTaotieSmallBoss_3, TextId{613104}}};

Formation_Type teamOf(int mineId) {
    // Takes ids from 1 to the length of `kTeams`; mine 3 reads entry 2.
    return at(kTeams, mineId - 1).type;
}

/// Null while nobody was ever sent there.
Ref<FormationVo> findTeam(Formation_Type type) {
    return FormationController::get().getModel().getFormationByType(type);
}

HeroList heroesIn(int mineId) {
    const Ref<FormationVo> team = findTeam(teamOf(mineId));
    // A mine without a team gives an empty list, so callers need no check for null.
    return team ? team->getHeroVoList() : HeroList();
}

/// The name of another mine in which the hero works; 0 for none.
TextId findOtherMine(const HeroVo& hero, Formation_Type own) {
    for (const MineTeam& mine : kTeams) {
        // The hero's own mine is skipped by treating its team as null, since working there already
        // is no obstacle to being chosen for it.
        const Ref<FormationVo> team = mine.type == own ? nullptr : findTeam(mine.type);
        const auto isHero = [&hero](const FormationEntry& entry) {
            // Both ids have to match, so an entry that belongs to another player does not count,
            // even with the same hero id.
            return entry.hero_id == hero.getId() && entry.player_id == KingData::get().getPlayerId();
        };
        if (team && findIf(team->getList(), isHero)) return mine.mineName;
    }
    return {};
}

std::string wordState(int state) {
    // Every state but 0 and 1 takes the third text. The mine's `buffState` and the state in a
    // report are worded alike.
    return lang(state == 0 ? TextId{613120} : state == 1 ? TextId{613121} : TextId{613122});
}

}  // namespace

// The mine.

void ActivityTaotieComeMineView::setUp() {
    Widget& building = *find("img_building");
    // Placed by the size of the building: at a width of 200 the figure stands at 180.
    addSpineToNode(building, kMiner, {.position = {building.getWidth() * 0.9, building.getHeight()}})
        ->playCustom(SpineAnimationRo::ActionName::action_1);
}

void ActivityTaotieComeMineView::bindAllEvents() {
    onClick("btn_change", [this] {
        // A copy, so that the arguments do not hang on this window while the next one opens and
        // this one closes.
        const TaotieMineArgs mine = _mine;
        ActivityBossController::get().openTaotieSelectHeroView(mine.activityId, mine.mineId, mine.power);
        close();
    });
    onClick("btn_withdraw", &ActivityTaotieComeMineView::withdraw);
}

void ActivityTaotieComeMineView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventTaotieComeMineInfo, &ActivityTaotieComeMineView::redraw);
}

void ActivityTaotieComeMineView::active(const TaotieMineArgs& args) {
    _mine = args;
    // Asks at once, as the timer would bring the first numbers only after a whole interval.
    // `_mine` has to be set before, since every request reads it.
    requestData();
    setTimer(kRequestInterval, [this] { requestData(); });
}

void ActivityTaotieComeMineView::requestData() const {
    ActivityBossController::get().reqTaotieComeMineInfo(_mine.activityId, _mine.mineId);
}

// Runs on each answer, so everything here has to replace what the last one drew. The heroes are
// not in the packet; `showHeroes` takes them from the formations each time.
void ActivityTaotieComeMineView::redraw(const SC_TAOTIE_COME_MINE_INFO& production) {
    find<List>("pgv_output")->setItems(production.collectDataList, &showTaotieCollect);
    find<List>("pgv_speed")->setItems(production.collectDataList, [](Widget& row, const TaotieCollect& collect) {
        row.find("img_icon")->setPicture(PathUtil::getItemIconPath(collect.tid));
        // The speed comes in hundredths: 250 is shown as 2.5. Dividing by 100 as an integer would
        // lose the fraction.
        row.find<Label>("lab_speed")->setText(lang(kSpeed, toText(collect.collectSpeed / 100.0)));
    });
    find("img_building")->setPicture(taotieMinePicture(_mine.mineId));
    find("img_name")->setPicture(fmt::format("taotie_come_name_{}.png", _mine.mineId));
    // The progress line speaks of the first product only; with an empty list it falls back to a
    // default `TaotieCollect`.
    const TaotieCollect first = atOr(production.collectDataList, 0, TaotieCollect());
    find<Label>("lab_progress")->setText(lang(kProgress, first.curNum, first.maxNum));
    find<Label>("lab_buff")->setText(wordState(production.buffState));
    showHeroes();
}

void ActivityTaotieComeMineView::showHeroes() {
    const HeroList heroes = heroesIn(_mine.mineId);
    int index = 0;
    for (const Ref<Widget>& slot : findNumbered("wt_slot")) {
        // Null for slots beyond the last hero: with three heroes, the slot at index 3 gets the
        // empty picture. The old head is cleared first, because the same slots are filled again on
        // each redraw.
        const Ref<HeroVo>* hero = tryAt(heroes, index++);
        PropCell::clear(slot);
        slot->setPicture(hero ? "" : kEmptySlot);
        if (hero) PropHero::createHead(slot, **hero);
    }
    // Sums the whole team, not the slots drawn, and gives the total of no heroes when the mine is
    // empty.
    find<Label>("lab_fight")->setText(sumOf(heroes, [](const Ref<HeroVo>& hero) { return hero->getFight(); }));
}

void ActivityTaotieComeMineView::withdraw() {
    TipsController& tips = TipsController::get();
    if (heroesIn(_mine.mineId).empty()) return tips.showTips(kNobodyToWithdraw);
    tips.openCustomTipsMessageView(lang(kAskToWithdraw), whileAlive([this] {
                                       // The request reads `_mine`, so it goes out before the
                                       // window closes. The message follows the sending and does
                                       // not wait for an answer.
                                       ActivityBossController::get().reqTaotieUnsetFormation(_mine.activityId,
                                                                                             _mine.mineId);
                                       TipsController::get().showTips(kWithdrawn);
                                       close();
                                   }));
}

// The heroes for it.

void ActivityTaotieComeSelectHeroView::active(const TaotieSelectHeroArgs& args) {
    // Kept before `open`, because `getContent` and `showFight` look up the mine and its wanted
    // power in it. The picker starts with the heroes already working there.
    _args = args;
    find<Label>("lab_title")->setText(lang(kPowerWanted, inSmallUnits(args.mine.power)));
    open(mapped(heroesIn(args.mine.mineId), &HeroVo::getId));
}

HeroPickerContent ActivityTaotieComeSelectHeroView::getContent(CAMP camp) const {
    HeroList heroes = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    roster().sortFuncInHeroBag(heroes);
    const Formation_Type own = teamOf(_args.mine.mineId);
    const auto rule = ConfigManager::getFormatRestrictCfg(static_cast<int>(own));
    return {.heroes = std::move(heroes),
            .separatesSworn = !rule || rule->exclbrother != 1,
            .separatesSame = true,
            .findEngagement = detached([own](const HeroVo& hero) {
                const TextId mine = findOtherMine(hero, own);
                return mine ? lang(kEngaged, lang(mine)) : "";
            })};
}

void ActivityTaotieComeSelectHeroView::showFight(Amount fight) {
    // Reaching the wanted power is enough: with 1000 wanted, 999 turns red and 1000 keeps the
    // usual colour. The base then writes the number.
    _fight->setTextColor(fight < _args.mine.power ? ColorUtil::RED : _enough);
    HeroSlotsView::showFight(fight);
}

void ActivityTaotieComeSelectHeroView::onConfirm() {
    // Refuses exactly one hero. With none chosen the loop below adds nothing and the team is sent
    // empty.
    if (getChosen().size() == 1) return TipsController::get().showTips(kOneIsTooFew);
    FormationTeam team{.type = teamOf(_args.mine.mineId), .formationId = kPattern};
    for (const HeroId& id : getChosen()) {
        const Ref<HeroVo> hero = findHero(id);
        if (!hero) continue;
        const HeroKey key = HeroKey::of(*hero);
        // The position follows the size of the team so far, not the place in the choice, so a hero
        // who is not found leaves no gap: if the second of three is missing, the third takes the
        // second position.
        team.list.push_back(
            {at(ConfigManager::getFormationCfg(kPattern)->pos, std::ssize(team.list)), key.id, key.owner});
    }
    FormationController::get().reqFormation(team, FormationSaveFlag::SaveButton);
    // Called once the request is sent, without waiting for its answer, and before the window
    // closes.
    _args.callBack();
    close();
}

// Its last fight.

void ActivityTaotieComeReportView::setUp() {
    PropHead::showFrame(*find("wt_enemyFrame"), 1);
}

void ActivityTaotieComeReportView::bindAllEvents() {
    onClick("btn_play", [this] {
        // `_battleId` is taken from the last report; while it is 0 there is nothing to play and
        // the player is told so.
        if (!_battleId) return TipsController::get().showTips(kNoTaotieRecord);
        BattleController::get().reqBattleVideo(_battleId);
    });
}

void ActivityTaotieComeReportView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventTaotieComeReportInfo, &ActivityTaotieComeReportView::redraw);
}

void ActivityTaotieComeReportView::active(const TaotieReportArgs& args) {
    ActivityBossController::get().reqTaotieMineReport(args.activityId, args.mineId);
}

void ActivityTaotieComeReportView::redraw(const SC_TAOTIE_COME_MINE_ACT_INFO& report) {
    _battleId = report.battleId;
    // One window serves two enemies: `kTaotieReport` in place of a mine's id means the Taotie
    // himself, anything else a small boss. Any result but 1 counts as lost.
    const bool isTaotie = report.mineId == kTaotieReport, isWon = report.result == 1;
    find("img_enemy")->setPicture(isTaotie ? "taotie_come_20.png" : "taotie_come_18.png");
    find<Label>("lab_enemy")->setText(lang(isTaotie ? kTaotie : kSmallBoss));
    // Against the Taotie the damage matters and is shown; for a mine it is the state that the
    // fight left.
    find<Label>("lab_state")->setText(isTaotie ? worded("本次伤害：{}", report.hurt) : wordState(report.state));
    find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHMS(report.battleTime));

    constexpr auto kWinner = "taotie_come_16.png", kLoser = "taotie_come_17.png";
    // The two signs are always opposite, so both are chosen from the player's result.
    find("img_enemySign")->setPicture(isWon ? kLoser : kWinner);
    find("img_ownSign")->setPicture(isWon ? kWinner : kLoser);
    find("img_result")->setPicture(isWon ? "taotie_come_14.png" : "taotie_come_15.png");

    // The player's own side is drawn from the current `KingData`, not from the report, so it shows
    // the name and head of today.
    const KingData& king = KingData::get();
    PropHead::createHead(find("wt_ownHead"), king.getHead(), {.frameId = king.getHeadFrame(), .fit = true});
    find<Label>("lab_own")->setText(king.getPlayerName());
}
