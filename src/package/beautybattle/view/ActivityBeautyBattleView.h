#pragma once

#include "core/mvc/BaseView.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/view/ContestSkin.h"
#include "platform/qx/ScrollView.h"

class HeroBattleSo;
class SpineAnimationRo;

/// The map of the contest: twelve areas for which the camps vote and fight, and then the stage of the final.
class ActivityBeautyBattleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleView.ui";
    using BaseView::BaseView;
    void active();

protected:
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    void addAllGlobalEventHandler() override;
    void showAreas();
    /// To the area of the last fight, once the map knows its areas.
    void returnToArea();

private:
    void bindAllEvents() override;
    void setUp() override;
    void deactive() override;
    void onUpdate(double delta) override;

    // The board.
    void buildBoard();
    void showFinal();
    void showArea(Widget& node, const ContestArea& area);
    void onAreaInfo(const SC_BEAUTY_BATTLE_AREA_INFO& info);
    void onArea(int areaId);
    /// Null before the map knows its areas.
    const ContestArea* findArea(int areaId) const;
    std::vector<ContestArea> getOrdinaryAreas() const;

    // Around it.
    void onRecord();
    /// Whether another phase has begun, whose board has areas of its own.
    bool takeRecord();
    void refresh();
    void showTries();
    void showRedDot();
    void showCountdown();
    void showOutcome();
    void showHeroes();
    void buyTry();

    ContestPhase _phase{};
    ContestStage _stage{};
    /// As answered since the opening.
    std::optional<SC_BEAUTY_BATTLE_AREA_INFO> _info;
    bool _isReturning = false;

    std::vector<Ref<HeroBattleSo>> _heroes;
    std::vector<Ref<SpineAnimationRo>> _fires;
    Ref<ScrollView> _map = find<ScrollView>("lv_map");
    std::vector<Ref<Widget>> _areas = findNumbered("wt_area");
    Ref<Widget> _final = find("wt_final"), _finalIcon = find("img_final");
    Vec2 _finalPlace = _finalIcon->getPosition();
};

class ActivityBeautyBattleLSHYView : public ActivityBeautyBattleView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleView_lshy.ui";
    using ActivityBeautyBattleView::ActivityBeautyBattleView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
    void addAllGlobalEventHandler() override;
};
