/*
 * Adapts the multi-team editor to a varying number of teams. active takes that number from the
 * given list and may then widen the list for the overview, so what follows compares with _teamNum
 * and not with the list's length.
 */
#include "package/formation/view/DanTeamsView.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTeamIsEmpty{609076};

}  // namespace

void DanTeamsView::active(const MultiFormationArgs& args) {
    _teamNum = static_cast<int>(args.list.size());
    MultiFormationArgs all = args;
    // Two teams get a list of kMaxTeams; a single team keeps its own list and has no overview.
    if (_teamNum > 1) all.list = FormationDefine::getTeamList(args.editor.type, FormationDefine::kMaxTeams);
    MultiFormationView::active(all);
    find("btn2")->setVisible(_teamNum > 2);
}

void DanTeamsView::initTabData() {
    _overView = _teamNum > 1;
    MultiFormationView::initTabData();
}

/// The first time, one row a frame.
void DanTeamsView::updateOverView() {
    if (std::exchange(_hasDrawnOverView, true)) return MultiFormationView::updateOverView();
    _rows->setItemCount(static_cast<int>(_formationTypeList.size()));
    std::vector<TimerManager::Call> steps;
    for (int team = 0; team < std::ssize(_formationTypeList); ++team)
        steps.push_back(whileAlive([this, team](double) {
            if (const Ref<Widget> row = _rows->getItem(team)) refreshOverViewItem(*row, team);
        }));
    // The selection comes last, once the rows have had their turn: three rows make four steps.
    steps.push_back(whileAlive([this](double) { refreshSelectHero(); }));
    TimerManager::get().splitToFrames(steps, 1);
}

void DanTeamsView::refreshOverViewItem(Widget& row, int team) {
    MultiFormationView::refreshOverViewItem(row, team);
    row.find("lab_notOpen")->setVisible(!takesPart(team));
}

bool DanTeamsView::checkTeams() {
    // Teams that are listed but do not take part are not required.
    if (getNotEmptyTeamNum() == _teamNum) return true;
    TipsController::get().showTips(kTeamIsEmpty, _teamNum);
    return false;
}
