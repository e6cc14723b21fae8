/*
 * Runs two popups of the board. The first lets the player pick one face and sends the choice. The
 * second asks for the facts of a position when it opens and stays idle until the answer is stored
 * in `_info`. From then on it joins that answer with the board's own record of the same position,
 * which decides the fight count, the button and the price. Board updates redraw only the part that
 * comes from that record.
 */
#include "package/activity/board/view/MonopolyPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/activity/board/model/ActivityBoardModel.h"
#include "package/activity/board/model/MonopolyWay.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/LineUp.h"
#include "package/formation/FormationController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseFirst{612025};

/// What a building's state says on the fight button, and to who presses it all the same.
struct BuildingWords {
    TextId button, refusal;
};
// The row is picked by the numeric value of the building's state, so the rows must keep the order
// of that enum. The empty refusal in the middle row is what lets `fight` go on; a text there would
// block the fight.
constexpr BuildingWords kWords[] = {
    {TextId{612026}, TextId{612029}}, {TextId{612027}, {}}, {TextId{612028}, TextId{612030}}};
constexpr TextId kTooFewDiamonds{612031}, kFightBought{612032};

}  // namespace

void ActivityArtifactAdventMonopolySelectView::bindAllEvents() {
    // Faces are counted from 1, which leaves 0 free for "nothing chosen". Each handler keeps its
    // own copy of `face`, as the loop variable is gone by the time of a click.
    for (int face = 1; face <= std::ssize(_faces); ++face) onClick(at(_faces, face - 1), [this, face] { mark(face); });
    onClick("btn_ok", [this] {
        // Returns before `close`, so the popup stays open for a choice and no request with face 0
        // is sent.
        if (_chosen == 0) return TipsController::get().showTips(kChooseFirst);
        ActivityBoardController::get().reqArtifactAdventMonoplyChooseDicing(_activityId, _chosen);
        close();
    });
}

void ActivityArtifactAdventMonopolySelectView::active(const MonopolySelectArgs& args) {
    _activityId = args.activityId;
    // Clears the choice and hides all the marks: the widgets count from 1 in `mark`, so none of
    // them matches 0.
    mark(0);
}

void ActivityArtifactAdventMonopolySelectView::mark(int face) {
    _chosen = face;
    // Goes through all the faces, so the former mark disappears along with showing the new one.
    // With face 3 only the widget at index 2 is marked.
    for (int i = 0; i < std::ssize(_faces); ++i) at(_faces, i)->find("img_chosen")->setVisible(i + 1 == face);
}

void ActivityArtifactAdventMonopolyDefenseView::bindAllEvents() {
    onClick("btn_fight", &ActivityArtifactAdventMonopolyDefenseView::fight);
    onClick("btn_plus", &ActivityArtifactAdventMonopolyDefenseView::buyFight);
}

void ActivityArtifactAdventMonopolyDefenseView::addAllGlobalEventHandler() {
    hear(Event::EventAAMonoplyDefense, &ActivityArtifactAdventMonopolyDefenseView::onInfo);
    // The redraw takes nothing from the event itself but reads the controller's model, which must
    // hold the new board before the event fires.
    addGlobalEventHandler(Event::EventAAMonoplyUpdate, &ActivityArtifactAdventMonopolyDefenseView::showBuilding);
}

void ActivityArtifactAdventMonopolyDefenseView::active(const MonopolyDefenseArgs& args) {
    setActivityId(args.activityId);
    // Forgets the former building before asking for the new one. Until the answer comes,
    // `showBuilding`, `fight` and `buyFight` return at once, so a click can't act on the old
    // position.
    _info.reset();
    ActivityBoardController::get().reqArtifactAdventMonoplyPosInfo(args.activityId, args.pos);
}

void ActivityArtifactAdventMonopolyDefenseView::onInfo(const SC_SEND_POS_INFO& info) {
    // Has to come before `showBuilding` at the end, which finds the building by the position kept
    // here.
    _info = info;
    find("img_building")
        ->setPicture(
            PathUtil::getPngPath(fmt::format("activity_big/activity_monoply_{}", MonopolyWay::buildingAt(info.pos))));
    find<Label>("lab_title")->setText(lang(info.name));
    find<Label>("lab_des")->setText(lang(info.des));
    find<List>("pgv_heroes")->setItems(info.heroList, [](Widget& cell, const MonopolyDefender& defender) {
        showTeamHero(cell, {.tid = defender.tid,
                            .look = {.star = defender.star, .lv = defender.lv},
                            .health = HeroHealth{defender.hp, defender.hpMax}});
    });
    showAwards(find("lv_award"), info.awardList);
    showBuilding();
}

// Gives a copy of the board's record, or a default one while the board or the answer is absent, so
// callers need no check of their own for a missing board.
ActivityArtifactAdventMonopolyVo ActivityArtifactAdventMonopolyDefenseView::getBuilding() const {
    const auto& board = ActivityBoardController::get().getModel().getMonoplyData();
    return board && _info ? getOr(board->posDic, _info->pos) : ActivityArtifactAdventMonopolyVo{};
}

void ActivityArtifactAdventMonopolyDefenseView::showBuilding() {
    if (!_info) return;
    const ActivityArtifactAdventMonopolyVo building = getBuilding();
    find<Label>("lab_fights")->setText(building.challengesTimes);
    find<Button>("btn_fight")->setText(lang(at(kWords, static_cast<int>(building.state)).button));
    find("btn_fight")->setGray(building.state != MonopolyBuilding::Open);
}

void ActivityArtifactAdventMonopolyDefenseView::fight() {
    if (!_info) return;
    // Looks the state up anew at the click, as the board may have changed since the popup opened.
    // A refusal text ends the attempt here.
    if (const TextId refusal = at(kWords, static_cast<int>(getBuilding().state)).refusal)
        return TipsController::get().showTips(refusal);
    // Copies the activity and the position instead of using `this`: the line-up screen calls this
    // later, when the popup may be closed or show another building.
    const auto start = detached([activityId = getActivityId(), pos = _info->pos] {
        BattleController::get().reqStartBattle(BATTLE_TYPE::YunyingArtifactMonoply,
                                               {.id = activityId, .target = toText(pos)});
    });
    FormationController::get().openFormationView({.type = Formation_Tab_Type::Main, .callBack = start});
}

void ActivityArtifactAdventMonopolyDefenseView::buyFight() {
    if (!_info) return;
    // The price is that of the board at the moment of the click. The position is copied too, so
    // the purchase goes to the building the player was asked about, even if `_info` changes
    // meanwhile.
    askForDiamonds(getBuilding().challengesPrice, detached([activityId = getActivityId(), pos = _info->pos] {
                       ActivityBoardController::get().reqArtifactAdventMonoplySendBuyChallengeTimes(activityId, pos);
                       TipsController::get().showTips(kFightBought);
                   }),
                   {.onShort = kTooFewDiamonds});
}
