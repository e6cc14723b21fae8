#pragma once

#include <set>

#include "core/mvc/BaseView.h"
#include "package/common/TabStrip.h"
#include "package/formation/FormationScreens.h"
#include "package/formation/model/TeamDraft.h"
#include "package/hero/model/vo/HeroVo.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"

class FormationModel;

/// The line-up editor, and the base of all its variants. It keeps a draft of each line-up that it has shown; closing
/// drops them. Tabs count from 0.
class FormationView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/formation.ui";
    using BaseView::BaseView;
    void active(const FormationArgs& args);

protected:
    /// The type of a tab that shows no single team.
    static constexpr Formation_Type kNoTeam{};
    static constexpr int kAlternateCell = FormationDefine::AlternatePos::Pos1;

    struct Tab {
        Formation_Type type = kNoTeam;
        std::string name;
    };
    /// What a touch on a hero's head does, beyond the long press that shows the hero.
    struct HeroTouch {
        Callback<> onTap;
        /// Gets the screen point at which a drag ends. Without it the head cannot be dragged.
        Callback<void(Vec2)> onDrop;
    };

    // The opening and the tabs: FormationView.cpp.
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;
    /// Fills `_tabs` and `_defaultIndex`.
    virtual void initTabData();
    /// Shows them, and chooses the first that is to be seen.
    void initTabItem();
    virtual bool isTabLocked(int index) const;
    /// Shows a tab that the strip has newly chosen.
    virtual void chooseTab(int index);
    virtual void initFilter();
    static FormationModel& getModel();
    Formation_Type getTabId() const;
    /// Made from the saved line-up when there is none yet.
    TeamDraft& getDraft(Formation_Type type);
    TeamDraft& getDraft() { return getDraft(getTabId()); }
    /// Loads and shows the chosen tab's team.
    void updateInfo();

    // The hero list: FormationViewList.cpp.
    void onClickCamp(CAMP camp);
    virtual void refreshPanel();
    /// For the chosen filter, in the order shown.
    virtual HeroList getHeroList() const;
    virtual void refreshHeroItem(Widget& item, const Ref<HeroVo>& hero);
    virtual bool isHeroSelected(const HeroVo& hero);
    virtual void onHeroItemClick(const Ref<HeroVo>& hero);
    virtual void showHero(const Ref<HeroVo>& hero);
    virtual int getMaxHeroNum() const;
    virtual std::vector<HeroId> getSwornGroup(const HeroId& heroId) const;
    bool checkSelectSwornBrother(const HeroVo& hero);
    /// Redraws the list's cells in place.
    void refreshSelectHero();

    // Touches and flying cards: FormationViewTouch.cpp.
    void bindHeroTouch(const Ref<Widget>& head, const Ref<HeroVo>& hero, const HeroTouch& touch);
    /// Shows a hero in a grid cell or an overview slot, or with null empties it.
    void showSlotHero(const Widget& slot, const Ref<HeroVo>& hero, const HeroTouch& touch, bool isAlternate = false);
    void cancelTouch();
    /// From the list to a slot; `onArrival` draws it there.
    void flyDown(const Ref<HeroVo>& hero, const Widget& slot, const Callback<>& onArrival);
    /// From a slot back to the list, or to the filter button of its camp.
    void flyUp(const Ref<HeroVo>& hero, const Widget& slot);

    // The grid: FormationViewGrid.cpp.
    /// Redraws all that depends on the team's heroes.
    void updateFormation();
    virtual void updateAlternatePos();
    virtual bool isAlternateUsable() const;
    virtual void updateCondition();
    /// The power with which the hero counts in this editor.
    virtual Amount getHeroFight(const HeroVo& hero);
    Amount getTeamFight(const TeamDraft& team);
    Ref<Widget> getCell(int cell) const;
    void takeOut(const Ref<HeroVo>& hero);

    // Artifact, beauty and dragon: FormationViewCompanions.cpp.
    virtual void showArtifactWearsView();
    virtual void showBeautyChangeView();
    virtual void updateArtifactRed();
    virtual void updateBeauty();
    virtual void refreshDragonSkill();
    void updateCompanions();

    // The bottom buttons: FormationViewActions.cpp.
    virtual void refreshBottomBtnState();
    virtual void handleOneKeyBtnClick();
    /// The candidates of the one-key fill, best first; asked once in an opening.
    virtual HeroList initAllHeroList() const;
    virtual bool calculateCanSelect(const HeroVo& hero);
    virtual void handleSaveData();
    virtual void handleBattleBtnClick();
    virtual void handleNextBtnClick() {}
    virtual void showCondition() {}
    /// Toasts the first condition that fails.
    virtual bool checkFightConditions();
    bool isSatisfyCampConditions();

    FormationArgs _args;
    Ref<TabStrip> _tabStrip = TabStrip::create(find<List>("lv_tab"));
    std::vector<Tab> _tabs;
    int _defaultIndex = 0;
    std::optional<int> _selectTabIndex;
    std::map<Formation_Type, TeamDraft> _drafts;
    CAMP _chooseCamp = CAMP::Any;
    HeroList _heroList;
    /// False while a card flies.
    bool _canClick = true;

    Ref<Widget> _bottom = find("wt_bottom");
    Ref<Widget> _save = find("btn_save"), _oneKey = find("btn_onekey");
    Ref<Widget> _battle = find("btn_battle"), _next = find("btn_next");
    Ref<Label> _hint = find<Label>("lab1"), _condition = find<Label>("lab_condition");

private:
    /// The head that a drag came from, and the card under the finger.
    struct Drag {
        Ref<Widget> source, card;
    };

    /// Says why when the tab is locked.
    bool checkTab(int index) const;
    Ref<FormationVo> getStartingLineUp(Formation_Type type) const;
    bool startsFromMain(Formation_Type type) const;
    Ref<Widget> getListItem(const HeroVo& hero) const;

    void removeDraggedCard();
    Ref<Widget> createCard(const HeroVo& hero, Vec2 screenPoint);
    void fly(const HeroVo& hero, const Widget& from, const Widget& to, const Callback<>& onArrival);

    void bindGridEvents();
    void updatePosHero();
    std::vector<int> getUsableCells();
    void dropHero(int from, Vec2 screenPoint);
    void onChangeFormationId(int formationId);
    void bindCompanionEvents();

    bool checkHasFieldHero();
    void saveData(FormationSaveFlag flag);
    void checkGuide();
    void guideSelectHero();
    void guideClickFight();

    /// Sent with the Save button and not edited since: the server's version replaces their heroes.
    std::set<Formation_Type> _awaitingServer;
    std::map<HeroKey, Amount> _cacheHeroFightDic;
    std::optional<HeroList> _allHeroList;
    Drag _drag;

    Ref<List> _heroes = find<List>("pgv_hero");
    Ref<Widget> _grid = find("wt_pos"), _cardLayer = find("wt_cards");
    Ref<Widget> _artifact = find("btn_artifact"), _beauty = find("btn_beauty"), _dragon = find("btn_dragon_skill");
    Ref<Widget> _skipNode = find("wt_skipNode");
    Ref<Label> _countdown = find<Label>("lab_uncommstartTime");
};
