#pragma once

#include "core/mvc/BaseView.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/view/BattleSideRows.h"

struct TeamVideoList;

/// What the statistics show of one battle.
struct BattleHarmSheet {
    std::string leftName, rightName;
    VideoSides heroes;
    /// Of any one unit, hero or not.
    Amount maxDamage = 0, maxCure = 0;

    /// Of a played record or a stored one.
    template <class Record>
    static BattleHarmSheet of(const Record& battle) {
        return {battle.getLeftName(), battle.getRightName(), battle.getSidesHeros(BattleSideRows::kHeroesOnly),
                battle.getMaxDamage(), battle.getMaxCure()};
    }
};

/// The damage and the healing that each hero did in one battle.
class BattleHarmView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/battle_harm.ui";
    using BaseView::BaseView;
    void active(const BattleHarmArgs& args);

protected:
    /// On the damage tab.
    void showSheet(BattleHarmSheet sheet);

private:
    enum class Type { Damage, Healing };

    void bindAllEvents() override;
    void setType(Type type);

    BattleHarmSheet _sheet;
};

/// The same for a match of several battles, with a tab for each. It fetches them itself.
class BattleHarmListView : public BattleHarmView {
public:
    using BattleHarmView::BattleHarmView;
    void active(const BattleHarmListArgs& args);
    /// In place of those shown, beginning with the first.
    void showBattles(std::vector<BattleHarmSheet> sheets);

private:
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void onVideoList(const TeamVideoList& list);

    TeamVideoFunType _funType{};
    std::vector<BattleHarmSheet> _sheets;
};
