#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/Figures.h"
#include "package/common/RequestMark.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/dup/tower/model/vo/TowerVo.h"

enum class TowerPurchase;
struct DiamondQuestionOptions;

/// The details of a tower's floor: its guard, its awards and the records there, and the ways to fight, to sweep and to
/// watch others. Its layout includes "ui/towerFloorInfo.ui".
class TowerFloorView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    virtual const TowerVo& getTower() const = 0;
    virtual BATTLE_TYPE getBattleType() const = 0;
    virtual void reqBuySweep() = 0;
    /// How the purchase is asked for.
    virtual DiamondQuestionOptions getSweepQuestion() = 0;
    virtual void reqVideo() = 0;

    struct Floor {
        int number = 0;
        RowKey<"hero_model"> guard;
        Amount power = 0;
        ItemCounts firstAwards, awards;
    };
    void showFloor(const Floor& floor);
    /// A line without a record keeps what it says.
    void showRecords(std::vector<TypeValue> records);
    void showSweepButton();
    /// News of the tries.
    void onTries();
    void fight();

    int getFloor() const { return _floor; }
    /// Whether this is the first fight for the floor, as of the opening.
    bool isFirstFight() const { return _isFirstFight; }

private:
    void bindFrameEvents() override;
    void deactiveFrame() override;
    void showRecord(std::size_t line, const std::string& value);
    void sweep();
    void startFight();

    int _floor = 0;
    bool _isFirstFight = false;
    HeroFigure _guard;
    RequestMark _sweeping{*this};
};

class TowerFloorInfoView : public TowerFloorView {
public:
    static constexpr auto UI_FILENAME = "ui/TowerInfo.ui";
    using TowerFloorView::TowerFloorView;
    void active(const TowerFloorArgs& args);

private:
    void addAllGlobalEventHandler() override;
    const TowerVo& getTower() const override;
    BATTLE_TYPE getBattleType() const override { return BATTLE_TYPE::TowerDup; }
    void reqBuySweep() override;
    DiamondQuestionOptions getSweepQuestion() override;
    void reqVideo() override;
    void checkGuide();
};

/// Also shows what earns the floor's stars.
class HightTowerInfoView : public TowerFloorView {
public:
    static constexpr auto UI_FILENAME = "ui/advance_tower_info.ui";
    using TowerFloorView::TowerFloorView;
    void active(const TowerFloorArgs& args);

private:
    void addAllGlobalEventHandler() override;
    const TowerVo& getTower() const override;
    BATTLE_TYPE getBattleType() const override { return BATTLE_TYPE::HightTower; }
    void reqBuySweep() override;
    DiamondQuestionOptions getSweepQuestion() override;
    void reqVideo() override;
    void showStars(const std::vector<int>& metTypes);
};
