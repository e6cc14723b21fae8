/*
 * Lets the player arrange his teams for the final and choose which of them sit out. _hideList is
 * true for a team that sits out; it is loaded from the contest's data on opening, read through
 * takesPart(), and sent to the server on saving. Letting a team sit out empties its draft, and
 * taking it back clears whatever the playing teams use, so a change touches both the draft and the
 * flag.
 */
#include "package/beautybattle/view/BeautyBattleFormationView.h"

#include "core/mvc/ViewKit.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/formation/FormationController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kSitsOut{614647}, kOneMustPlay{614648}, kNotPlaying{614649}, kTeamIsEmpty{614650};

}  // namespace

void ActivityBeautyBattleFormationView::active() {
    constexpr Formation_Tab_Type kEditor = Formation_Tab_Type::ActivityBeautyBattle_1;
    const auto teams = FormationDefine::getTeamList(kEditor, FormationDefine::kMaxTeams);
    const BeautyBattleData* data = contestData();
    // Filled before the base class opens, so that rows drawn from then on find the right flags.
    // Without contest data every team plays.
    for (int team = 0; team < std::ssize(teams); ++team)
        _hideList.at(team) = data && contains(data->hideIds, static_cast<int>(teams[team]));
    MultiFormationView::active({{.type = kEditor}, teams});
}

void ActivityBeautyBattleFormationView::refreshOverViewItem(Widget& row, int team) {
    MultiFormationView::refreshOverViewItem(row, team);
    const auto notice = row.find<Label>("lab_notOpen");
    notice->setText(lang(kNotPlaying));
    notice->setVisible(!takesPart(team));
}

void ActivityBeautyBattleFormationView::refreshItemHideState(Widget& row, int team) {
    row.find<Label>("lab_hide")->setText(lang(kSitsOut));
    const auto box = row.find<Checkbox>("cb1");
    // A checked box means that the team sits out, the reverse of takesPart().
    box->setChecked(!takesPart(team));
    onClick(box, [this, team] { onItemHideBtnClick(team); });
}

void ActivityBeautyBattleFormationView::onItemHideBtnClick(int team) {
    // At least one team has to play, so the last one keeps its flag and heroes and only the
    // overview is drawn again.
    if (takesPart(team) && getPlayingTeams().size() == 1) {
        TipsController::get().showTips(kOneMustPlay);
        return updateOverView();
    }
    // The flag changes last. takeBack() compares the team with the playing ones, and if it already
    // counted among them it would lose its own heroes.
    takesPart(team) ? emptyTeam(team) : takeBack(team);
    _hideList.at(team) = !_hideList.at(team);
    rebuildTabs();
}

// Only takes away, never adds. A team emptied by onItemHideBtnClick() therefore comes back empty.
void ActivityBeautyBattleFormationView::takeBack(int team) {
    TeamDraft& draft = getTeam(team);
    for (const int other : getPlayingTeams()) {
        const TeamDraft& rival = getTeam(other);
        for (const TeamDraft::Placed& taken : rival.getPlaced()) draft.remove(*taken.hero);
        // 0 stands for none, so two teams without an artifact pass through this unchanged.
        if (draft.artifactId == rival.artifactId) draft.artifactId = 0;
        if (draft.beautyId == rival.beautyId) draft.beautyId = 0;
    }
}

void ActivityBeautyBattleFormationView::emptyTeam(int team) {
    TeamDraft& draft = getTeam(team);
    draft.clear();
    draft.artifactId = draft.beautyId = 0;
}

// Neither team may end up with two heroes of one template. A hero of template 7 can't go to a team
// that has a 7, and a 9 can't come back if the source has another 9. The source cell must hold a
// hero; the target cell may be empty.
bool ActivityBeautyBattleFormationView::canExchange(Place from, Place to) {
    const TeamDraft &source = getTeam(from.team), &target = getTeam(to.team);
    const Ref<HeroVo> moved = source.heroAt(from.cell), met = target.heroAt(to.cell);
    const auto isSecond = [&](const TeamDraft::Placed& other) {
        return other.hero != moved && other.hero->getTid() == met->getTid();
    };
    return !target.hasTemplate(moved->getTid()) && !(met && std::ranges::any_of(source.getPlaced(), isSecond));
}

void ActivityBeautyBattleFormationView::swapTeams(int upper) {
    MultiFormationView::swapTeams(upper);
    rebuildTabs();
}

void ActivityBeautyBattleFormationView::rebuildTabs() {
    initTabData();
    initTabItem();
}

void ActivityBeautyBattleFormationView::onOverViewSave() {
    // With two teams playing and only one filled, 1 < 2 stops the save before anything is sent.
    if (getNotEmptyTeamNum() < std::ssize(getPlayingTeams())) return TipsController::get().showTips(kTeamIsEmpty);
    std::vector<int> hidden;
    for (int team = 0; team < std::ssize(_formationTypeList); ++team) {
        const Formation_Type type = _formationTypeList[team];
        if (!takesPart(team)) {
            // A team that sat out since the screen opened may still hold heroes; they are dropped
            // here, so it is sent empty.
            emptyTeam(team);
            hidden.push_back(static_cast<int>(type));
        }
        FormationController::get().reqFormation(getTeam(team).toTeam(type), FormationSaveFlag::Implicit);
    }
    contest().reqBeautyBattleSetMatch(hidden);
    // An open match screen holds its own copy of the teams, so it needs a new answer to show the
    // saved ones.
    if (Game().UI.getIsOpenUI(UI::ActivityBeautyBattleMatchView)) contest().reqBeautyBattleMatchInfo();
    close();
}
