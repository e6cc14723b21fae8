/*
 * Fits the editors of several teams to the arena, where all teams of a kind go out in one request.
 * The attack and defence views share a season check and sendTeams, which packs each playing team
 * with its flag from _hideList. The defence view also keeps _hideNum, the number of teams to hide,
 * and compares the chosen flags with it on saving. The view without an overview builds its request
 * itself and takes the flags from the model. In all three, the checks come before the request, so
 * a refused save sends nothing.
 */
#include "package/formation/view/JZArenaFormationViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/formation/FormationTexts.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/jzarena/model/JZArenaTeamRules.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

using FormationDefine::kMaxTeams;
using JZArenaDefine::FormationType;

constexpr TextId kClosed{609038}, kClosedForDefence{609080};
constexpr TextId kTooManyHidden{609072}, kTooFewHidden{609073};

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

std::string numberedTeam(int team) {
    // Teams count from 0 in the code and from 1 on screen, so team 0 is shown with the number 1.
    return lang(FormationText::kTeam) + toText(team + 1);
}

}  // namespace

bool JZArenaTeamsView::checkSeason(TextId closedNotice) {
    if (!arena().getIsNotOpen()) return true;
    TipsController::get().showTips(closedNotice);
    close();
    return false;
}

void JZArenaTeamsView::sendTeams(FormationType kind) {
    JZArenaTeams teams;
    // Stored by team number, not appended: if team 1 sits out, team 2 still goes to entry 2 and
    // entry 1 keeps its default.
    for (const int team : getPlayingTeams()) teams.at(team) = toJZArenaTeam(getTeam(team), _hideList.at(team));
    JZArenaController::get().reqJZArenaFormation(kind, teams, kind == FormationType::Defence);
}

void JZArenaAtkFormationView::initTabData() {
    JZArenaTeamsView::initTabData();
    // The tabs exist only after the base call. They are found by type because an overview tab in
    // front shifts them, putting team 0 at index 1.
    for (const int team : getPlayingTeams())
        findBy(_tabs, &Tab::type, _formationTypeList[team])->name = numberedTeam(team);
}

void JZArenaAtkFormationView::refreshBottomBtnState() {
    JZArenaTeamsView::refreshBottomBtnState();
    _oneKey->setVisible(true);
}

void JZArenaAtkFormationView::onOverViewSave() {
    // The season comes first, as a closed one shuts the editor and leaves no teams worth checking.
    if (!checkSeason(kClosed) || !checkTeams()) return;
    sendTeams(FormationType::Attack);
    _args.callBack(false);
    // The callback may already have closed the editor, so it is closed here only if it is still
    // active.
    if (isActive()) close();
}

void JZArenaDefFormationView::addAllGlobalEventHandler() {
    JZArenaTeamsView::addAllGlobalEventHandler();
    // An update refreshes only the number; the flags chosen so far in _hideList stay.
    addGlobalEventHandler(Event::JZArena_UpdateInfo, &JZArenaDefFormationView::refreshHideNum);
}

void JZArenaDefFormationView::initTabData() {
    JZArenaTeamsView::initTabData();
    // With nobody in the first team, the editor opens on that team's tab, which is index 1 because
    // the overview has index 0.
    if (_overView && getTeam(0).size() == 0) _defaultIndex = 1;

    refreshHideNum();
    for (const int team : getPlayingTeams()) _hideList.at(team) = arena().getIsHide(_formationTypeList[team]);
    // If teams must be hidden and no saved flag is set, the first team is preselected. When
    // _hideNum is 2 that makes one, so onOverViewSave answers with kTooFewHidden until a second is
    // chosen.
    if (_hideNum > 0 && !contains(_hideList, true)) _hideList.front() = true;
}

void JZArenaDefFormationView::refreshHideNum() {
    _hideNum = arena().getHideNum(_teamNum);
}

void JZArenaDefFormationView::refreshItemHideState(Widget& row, int team) {
    row.find("wt_hide")->setVisible(_hideNum > 0);
    const auto box = row.find<Checkbox>("cb1");
    box->setChecked(_hideList.at(team));
    onClick(box, [this, team] { onItemHideBtnClick(team); });
}

void JZArenaDefFormationView::onItemHideBtnClick(int team) {
    chooseHiddenTeam(_hideList, team, _hideNum);
    // chooseHiddenTeam gets the whole list and may change other flags than the tapped one, so each
    // box is set again. Row index and team number are the same.
    for (int each = 0; each < kMaxTeams; ++each)
        _rows->getItem(each)->find<Checkbox>("cb1")->setChecked(_hideList.at(each));
}

void JZArenaDefFormationView::onOverViewSave() {
    if (!checkSeason(kClosedForDefence)) return;
    const auto hidden = std::ranges::count(_hideList, true);
    // A _hideNum of 0 skips this check. With 1 needed and 2 chosen, the toast is kTooManyHidden.
    if (_hideNum > 0 && hidden != _hideNum)
        return TipsController::get().showTips(hidden > _hideNum ? kTooManyHidden : kTooFewHidden, _hideNum);
    if (!checkTeams()) return;
    sendTeams(FormationType::Defence);
    close();
}

void JZArenaFormationView::initTabData() {
    // Must come before the base call, which adds the overview tab while this is true. deactive
    // sets it to true again, so each opening clears it anew.
    _overView = false;
    MultiFormationView::initTabData();
    for (int team = 0; Tab & tab : _tabs) tab.name = numberedTeam(team++);
}

void JZArenaFormationView::refreshBottomBtnState() {
    MultiFormationView::refreshBottomBtnState();
    // The base offers the next button only with an overview, so the choice is made again here.
    // With three tabs, indexes 0 and 1 show it; at index 2 the test is 3 < 3, and save and battle
    // stay as the base left them.
    const bool hasNext = _selectTabIndex.value_or(0) + 1 < std::ssize(_tabs);
    _next->setVisible(hasNext);
    if (!hasNext) return;
    _save->setVisible(false);
    _battle->setVisible(false);
}

void JZArenaFormationView::onOverViewSave() {
    JZArenaTeams teams;
    // There are no overview rows here on which to change the flags, so they go back as the model
    // has them.
    for (const int team : getPlayingTeams())
        teams.at(team) = toJZArenaTeam(getTeam(team), arena().getIsHide(_formationTypeList[team]));

    // The table starts at 0 for one team, so three teams read entry 2.
    const int needed = at(JZArenaDefine::NeedFormationNum, JZArenaController::get().getTeamNum() - 1);
    if (getNotEmptyTeamNum() < needed) return TipsController::get().showTips(worded("需要设置{}个队伍", needed));
    const bool isDefence = _args.type == Formation_Tab_Type::JZArena_Def_2;
    JZArenaController::get().reqJZArenaFormation(isDefence ? FormationType::Defence : FormationType::Attack, teams,
                                                 true);
    close();
}
