#pragma once

#include "package/formation/TeamCompanionChoice.h"
#include "package/formation/view/FormationView.h"
#include "platform/qx/ListBox.h"

/// The base of the editors of modes with up to three teams: an overview of all of them, then a tab for each. A hero, an
/// artifact and a beauty serve in one team at most; a template may recur, but not within a team. Teams count from 0.
class MultiFormationView : public FormationView {
public:
    using FormationView::FormationView;
    void active(const MultiFormationArgs& args);

protected:
    /// A cell of one team.
    struct Place {
        int team = 0;
        int cell = 0;
    };

    // Tabs, marks and companions: MultiFormationView.cpp.
    void bindAllEvents() override;
    void deactive() override;
    /// An override that clears `_overView` first gets the team's tab alone.
    void initTabData() override;
    bool isTabLocked(int index) const override;
    void chooseTab(int index) override;
    void refreshBottomBtnState() override;
    void handleNextBtnClick() override;
    void handleSaveData() override { onOverViewSave(); }
    void refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) override;
    bool isHeroSelected(const HeroVo& hero) override;
    bool calculateCanSelect(const HeroVo& hero) override {
        return FormationView::calculateCanSelect(hero) && !findOtherTeam(hero);
    }
    void showArtifactWearsView() override { onItemArtifactItemClick(getTabId()); }
    void showBeautyChangeView() override;

    /// Saves all teams; here it only closes.
    virtual void onOverViewSave() { close(); }
    /// A team that sits out is not loaded, takes no hero and keeps none from the others.
    virtual bool takesPart(int /*team*/) const { return true; }
    virtual void onItemArtifactItemClick(Formation_Type type);
    /// The toast for a hero that stands in that team.
    virtual std::string getInOtherTeamTip(int team) const;

    std::vector<int> getPlayingTeams() const;
    TeamDraft& getTeam(int team);
    int getNotEmptyTeamNum();
    /// In one request. The teams that the mode could field but that do not play are saved empty.
    void saveAllTeams();
    /// The team, other than the one shown, in which the hero stands.
    std::optional<int> findOtherTeam(const HeroVo& hero);
    /// For the screen that chooses that team's `artifactId` or `beautyId`.
    TeamCompanionChoice makeChoice(Formation_Type type, int TeamDraft::*companion);
    bool isOnOverview() const { return _overView && _selectTabIndex == 0; }
    static std::string getTeamName(int team);

    // The overview: MultiFormationViewOverview.cpp.
    void onHeroItemClick(const Ref<HeroVo>& hero) override;
    virtual void updateOverView();
    virtual void refreshOverViewItem(Widget& row, int team);
    virtual void refreshItemHideState(Widget& row, int team);
    /// Into the first team that has room and lacks the template.
    virtual std::optional<Place> selectHero2(const Ref<HeroVo>& hero);
    virtual std::optional<Place> getDropIndex2(Vec2 screenPoint);
    virtual void swapPosition2(Place from, Place to);
    /// Whether two cells of different teams may exchange what they hold.
    virtual bool canExchange(Place from, Place to);
    /// Exchanges a team with the next, all but their beauties.
    virtual void swapTeams(int upper);

    std::vector<Formation_Type> _formationTypeList;
    bool _overView = true;
    /// Only derived editors give these a meaning; they move with their teams.
    std::array<bool, FormationDefine::kMaxTeams> _hideList{};

    Ref<ListBox> _rows = find<ListBox>("lv_overview");

private:
    /// The overview, or the editor of one team.
    void showPanels();
    /// The cell of each slot of a team's row.
    std::vector<int> getSlotCells(int team);
    /// A cell outside the formation has the substitute's slot.
    Ref<Widget> getOverViewHeroItem(Place place);
    void refreshSlots(const Widget& row, int team);
    void cancelSelectHero2(const Ref<HeroVo>& hero);
};
