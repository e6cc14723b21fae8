/*
 * Extends the editor of one team to several that draw on the same heroes, artifacts and beauties.
 * _formationTypeList turns a team number into the type under which getTeam finds its draft, and
 * active fills it before the base call because the tabs are built from it. While _overView is set,
 * tab 0 is the overview, and showPanels switches between that and the panels of a single team.
 * findOtherTeam tells whether a hero already stands elsewhere, which locks its list item, and
 * makeChoice does the bookkeeping when a companion moves between teams.
 */
#include "package/formation/view/MultiFormationView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/artifact/ArtifactController.h"
#include "package/beauty/BeautyController.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationTexts.h"
#include "package/tips/TipsController.h"

void MultiFormationView::bindAllEvents() {
    FormationView::bindAllEvents();
    onClick("btn_overviewSave", &MultiFormationView::onOverViewSave);
    onClick("btn1", [this] { swapTeams(0); });
    onClick("btn2", [this] { swapTeams(1); });
}

void MultiFormationView::active(const MultiFormationArgs& args) {
    _formationTypeList = subTable(args.list, 1, FormationDefine::kMaxTeams);
    // Each button swaps a team with the one after it, so two teams need only btn1 and three need
    // both.
    find("btn1")->setVisible(_formationTypeList.size() > 1);
    find("btn2")->setVisible(_formationTypeList.size() > 2);
    FormationView::active(args.editor);
    if (!_selectTabIndex) showPanels();  // the only team is locked
}

void MultiFormationView::deactive() {
    // An override of initTabData may have cleared this, and the next opening counts on it being
    // set.
    _overView = true;
    _hideList = {};
    _formationTypeList.clear();
    _rows->removeAllItems();
    FormationView::deactive();
}

std::string MultiFormationView::getTeamName(int team) {
    return lang(FormationText::kTeam) + Common::getChineseNum(team + 1);
}

std::vector<int> MultiFormationView::getPlayingTeams() const {
    std::vector<int> teams;
    // The result holds team numbers, so with team 1 of three sitting out it is 0 and 2.
    for (int team = 0; team < std::ssize(_formationTypeList); ++team)
        if (takesPart(team)) teams.push_back(team);
    return teams;
}

/// Every question about a team comes through here, so one that was never shown still answers with its saved heroes.
TeamDraft& MultiFormationView::getTeam(int team) {
    return getDraft(at(_formationTypeList, team));
}

int MultiFormationView::getNotEmptyTeamNum() {
    return sumOf(getPlayingTeams(), [this](int team) { return getTeam(team).size() > 0; });
}

void MultiFormationView::saveAllTeams() {
    std::vector<FormationTeam> blocks;
    for (const Formation_Type type : FormationDefine::getTeamList(_args.type, FormationDefine::kMaxTeams)) {
        // The mode's full list can hold types that this editor was not given. team is then empty,
        // and takesPart is not asked.
        const std::optional<int> team = indexOf(_formationTypeList, type);
        const bool isPlaying = team && takesPart(*team);
        blocks.push_back(isPlaying ? getTeam(*team).toTeam(type) : TeamDraft().toTeam(type));
    }
    FormationController::get().reqFormation(blocks);
}

std::optional<int> MultiFormationView::findOtherTeam(const HeroVo& hero) {
    // On the overview the current tab is kNoTeam, which is no team's type, so all playing teams
    // are searched. isHeroSelected relies on this there.
    for (const int team : getPlayingTeams())
        if (_formationTypeList[team] != getTabId() && getTeam(team).cellOf(hero)) return team;
    return std::nullopt;
}

void MultiFormationView::initTabData() {
    _tabs.clear();
    // The overview has to come first, because isOnOverview tests for index 0.
    if (_overView) _tabs.push_back({kNoTeam, lang(FormationText::kOverview)});
    for (const int team : getPlayingTeams()) _tabs.push_back({_formationTypeList[team], getTeamName(team)});
    _defaultIndex = 0;
}

bool MultiFormationView::isTabLocked(int index) const {
    // The base's locks count only without an overview; with one, every tab can be opened.
    return !_overView && FormationView::isTabLocked(index);
}

void MultiFormationView::chooseTab(int index) {
    FormationView::chooseTab(index);
    showPanels();
}

void MultiFormationView::showPanels() {
    for (const auto part : {"wt_overview", "btn_overviewSave"}) find(part)->setVisible(isOnOverview());
    for (const auto part : {"wt_team", "wt_bottom"}) find(part)->setVisible(!isOnOverview());
    if (isOnOverview()) updateOverView();
    refreshBottomBtnState();
    // Comes last, after refreshBottomBtnState has settled which buttons are visible.
    _bottom->restack();
}

void MultiFormationView::refreshBottomBtnState() {
    FormationView::refreshBottomBtnState();
    // With an overview and three teams, tabs 0 to 2 show the next button and tab 3 the save and
    // battle buttons as the base left them. An empty selection differs from every index, so it
    // counts as not being on the last tab.
    const bool hasNext = _overView && _formationTypeList.size() > 1 && _selectTabIndex != std::ssize(_tabs) - 1;
    _next->setVisible(hasNext);
    if (!hasNext) return;
    _save->setVisible(false);
    _battle->setVisible(false);
}

void MultiFormationView::handleNextBtnClick() {
    _tabStrip->choose(_selectTabIndex.value_or(0) + 1);
}

bool MultiFormationView::isHeroSelected(const HeroVo& hero) {
    return isOnOverview() ? findOtherTeam(hero).has_value() : FormationView::isHeroSelected(hero);
}

std::string MultiFormationView::getInOtherTeamTip(int team) const {
    return worded("队伍{}已上阵", team + 1);
}

void MultiFormationView::refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) {
    FormationView::refreshHeroItem(item, hero);
    const std::optional<int> team = findOtherTeam(*hero);
    // On the overview such a hero is marked as selected by the base call, not locked, so that a
    // tap there can still reach it.
    if (!team || isOnOverview()) return;
    item.find("wt_swornIcon")->setVisible(false);
    item.find("img_select")->setVisible(false);
    const Ref<Widget> lock = item.find("wt_lock");
    lock->setVisible(true);
    onClick(lock, [this, team] { TipsController::get().showTips(getInOtherTeamTip(*team)); });
}

// The member pointer picks the field, so the same steps serve artifactId and beautyId.
TeamCompanionChoice MultiFormationView::makeChoice(Formation_Type type, int TeamDraft::*companion) {
    TeamCompanionChoice choice{getDraft(type).*companion};
    for (const int team : getPlayingTeams()) {
        choice.teams.push_back(_formationTypeList[team]);
        choice.idByTeam[_formationTypeList[team]] = getTeam(team).*companion;
    }
    // Holds the type given at the start and not the current tab, because a choice made from the
    // overview has no team tab to go by.
    choice.onChosen = whileAlive([this, type, companion](int id, std::optional<Formation_Type> takenFrom) {
        // The giving team is cleared before the id is set, so the item is not left in both drafts.
        // In the reverse order, a takenFrom equal to type would wipe the new choice.
        if (takenFrom) getDraft(*takenFrom).*companion = 0;
        getDraft(type).*companion = id;
        isOnOverview() ? updateOverView() : updateCompanions();
    });
    return choice;
}

void MultiFormationView::onItemArtifactItemClick(Formation_Type type) {
    // Takes the type as a parameter, so it can serve a team's row on the overview as well as the
    // open tab.
    ArtifactController::get().openArtifactWearsView2(makeChoice(type, &TeamDraft::artifactId));
}

void MultiFormationView::showBeautyChangeView() {
    BeautyController::get().openChangeView2(makeChoice(getTabId(), &TeamDraft::beautyId));
}
