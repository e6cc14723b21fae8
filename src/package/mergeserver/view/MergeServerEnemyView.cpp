/*
 * Shows one defender, what beating him brings and the buff of the player's line, and starts the
 * fight. Opening only stores the arguments and asks for details; the panel stays hidden until the
 * answer arrives as an event, and showDetails then fills it from the answer, the stored arguments
 * and the model. A fight passes from onFight, which checks and asks, to arrange, which lets the
 * player set a formation before the battle request goes out.
 */
#include "package/mergeserver/view/MergeServerEnemyView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleTables.h"
#include "package/common/AttrMap.h"
#include "package/common/AttrTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/KnownRows.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationDefine.h"
#include "package/hero/HeroCalculate.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/MergeServerTables.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/MergeServerParts.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"

using MergeServerParts::kCityNumber, MergeServerParts::model;

namespace {

constexpr TextId kOwnScore{601008}, kServerScore{601034}, kLevel{37033}, kTopLevel{51152};
constexpr TextId kNoFightLeft{17065}, kAskToFight{601022};

/// An attribute of the buff, now and at the next level.
struct BuffAttr {
    int type = 0;
    double value = 0;
    /// None at the top level.
    std::optional<double> gain;
};

// Lists the attributes of the level being worked towards, each with its present value and what is
// still to gain. An attribute worth 50 now and 80 at the next level gives value 50 and gain 30.
// One that only the present level has would not be listed.
std::vector<BuffAttr> buffAttrs(const MergeBuffProgress& progress) {
    const AttrMap next(ConfigManager::getBuffCfg(progress.row->buff_id)->values);
    AttrMap current;
    // Level 0 has no row, as levels count from 1, so the present attributes stay empty.
    if (progress.level > 0)
        current.add(ConfigManager::getBuffCfg(ConfigManager::getMergeBattleBuffCfg(progress.level)->buff_id)->values);
    return mapped(next, [&](const AttrMap::Entry& attr) {
        const double value = current[attr.type];
        // At the top, progress.row is the level already reached, so the difference would be a
        // meaningless 0; no gain is given instead.
        return BuffAttr{attr.type, value, progress.isMax ? std::nullopt : std::optional(attr.value - value)};
    });
}

void fillBuffAttr(Widget& row, const BuffAttr& attr) {
    row.find<Label>("lab_attr")->setText(getAttrName(attr.type));
    row.find<Label>("lab_value")->setText(HeroCalculate::getAttrStr(attr.type, attr.value));
    // Rows have to be switched both ways, since a gain may be there for one level and gone at the
    // next.
    row.find("wt_gain")->setVisible(attr.gain.has_value());
    if (attr.gain) row.find<Label>("lab_gain")->setText(HeroCalculate::getAttrStr(attr.type, *attr.gain));
}

}  // namespace

void MergeServerEnemyView::bindFrameEvents() {
    onClick("btn_fight", &MergeServerEnemyView::onFight);
    // The defender and city are read at the click, so the request is about whatever the screen was
    // last opened with.
    bindEvent(find("rlab_record"), WidgetEvent::ElementClicked, [this] {
        MergeServerController::get().reqGetMergeBattlePlayerDefenceInfo(getRecordServer(), _args.city,
                                                                        getDefender().pos);
    });
}

void MergeServerEnemyView::addFrameEventHandlers() {
    addGlobalEventHandler(Event::MergeEnmeyDetailInfo, &MergeServerEnemyView::showDetails);
}

void MergeServerEnemyView::active(const MergeDefenderArgs& args) {
    // Stored before the request, because the answer's handler takes the defender and city from
    // here and not from the packet.
    _args = args;
    find<Label>("lab_title")->setText(lang(kCityNumber, args.city));
    // Hidden until the details come, so that a reopened screen does not show the previous
    // defender.
    find("wt_panel")->setVisible(false);
    MergeServerController::get().reqGetMergeBattlePlayerInfo(args.defender, args.city);
}

int MergeServerEnemyView::getRecordServer() const {
    // The records are asked from the partner of the player's own server, or with 0 if it has none.
    return model().getPartnerId();
}

void MergeServerEnemyView::showDetails(const SC_GET_MERGE_BATTLE_PLAYER_INFO& details) {
    find("wt_panel")->setVisible(true);
    find("img_state")->setVisible(isMarked());
    find("lab_notice")->setVisible(isMarked());
    PropHead::createHead(find("wt_head"), details.head, {.frameId = details.frame, .lv = details.level, .fit = true});
    // Name, server and power come from the stored defender; the answer brings only head, frame,
    // level, formation and heroes.
    find<Label>("lab_name")->setText(MergeServerParts::nameOf(getDefender().serverId) + getDefender().name);
    find<Label>("lab_fight")->setText(getDefender().fight);
    find("img_formation")->setPicture(PathUtil::getFormationIcon(details.formation));
    find<Label>("lab_formation")->setText(FormationDefine::getFormationName(details.formation));
    find<List>("lv_heroList")
        ->setItems(
            knownHeroes(details.heroes, &ServerOtherHero::hero_tid), [](Widget& cell, const ServerOtherHero& hero) {
                PropHero::createHead(refOf(cell), hero.hero_tid, {.star = hero.hero_star, .lv = hero.hero_level});
            });
    showAward();
    showBuff();
    // Last, because the award and buff parts above may have changed what is visible and how much
    // room it takes.
    find("wt_panel")->restack();
}

void MergeServerEnemyView::showAward() {
    // The row belongs to the city and place together, so the same place in another city can bring
    // other awards.
    const auto award = MergeServerModel::getAwardInfo(_args.city, getDefender().pos);
    // A marked defender has his own awards and his own score, both from the same row.
    showAwards(find("lv_awardList"), isMarked() ? award->fix_award : award->win_award);
    find<Label>("lab_priviteScore")->setText(lang(kOwnScore, isMarked() ? award->fx_score : award->win_my_score));
    const auto serverScore = find<Label>("lab_serScore");
    serverScore->setText(lang(kServerScore, award->buff_exp));
    // The text is set in either case, but only a marked defender shows it. The scores are
    // restacked afterwards to close the space it leaves.
    serverScore->setVisible(isMarked());
    find("wt_scores")->restack();
}

void MergeServerEnemyView::showBuff() {
    const MergeServerLineVo* line = model().getOwnLine(model().getPartnerId());
    // Until the line has come, the buff is shown as if it had no points.
    const Amount points = line ? line->getBuffPoint() : 0;
    const MergeBuffProgress progress = MergeServerModel::getBuffLvByPoint(points);
    find<Label>("lab_buffLv")
        ->setText(lang(kLevel, progress.level) + (progress.isMax ? " " + lang(kTopLevel) : std::string()));
    // Both numbers count from the start of the current level. With totals of 100 and 300, 150
    // points give a span of 200 and 50 done, shown as 50/200.
    const Amount span = progress.row->buff_exp - progress.minExp, done = points - progress.minExp;
    const auto bar = find<ProgressBar>("pb_buff");
    bar->setMaxValue(static_cast<double>(span));
    // Points can go on past the last level, so the bar is held at its maximum.
    bar->setValue(static_cast<double>(std::min(done, span)));
    find<Label>("lab_buffExp")->setText(fmt::format("{}/{}", done, span));
    find<List>("pgv_attrs")->setItems(buffAttrs(progress), &fillBuffAttr);
}

void MergeServerEnemyView::onFight() {
    // Checked before anything opens, so a player without fights left gets neither the question nor
    // the formation screen.
    if (model().getFightTime() <= 0) return TipsController::get().showTips(kNoFightLeft);
    if (!isMarked()) return arrange();
    // Only a marked defender needs a confirmation. The answer may come after this screen has gone,
    // and arrange reads its arguments, hence whileAlive.
    TipsController::get().openCustomTipsMessageView(lang(kAskToFight), whileAlive([this] { arrange(); }));
}

void MergeServerEnemyView::arrange() {
    // Built before the formation screen opens and copied into its callback, so the fight is
    // against the defender shown at this moment.
    const BattleRequest request{.id = _args.city,
                                .target = toText(getTargetServer()),
                                // This mode sends the defender's place in its stead.
                                .skip = static_cast<BATTLE_SKIP_TYPE>(getDefender().pos)};
    FormationController::get().openFormationView2(Formation_Tab_Type::Main, bind([this, request] {
                                                      // The callback runs once the formation is settled.
                                                      // This screen and the defender list are closed
                                                      // before the battle is requested, and after close()
                                                      // only the copied request is used, not the screen's
                                                      // own data.
                                                      close();
                                                      Game().UI.closeUI(UI::MergeServerPointView);
                                                      BattleController::get().reqStartBattle(BATTLE_TYPE::MergeServer,
                                                                                             request);
                                                  }));
}
