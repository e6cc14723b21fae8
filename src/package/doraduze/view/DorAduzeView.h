#pragma once

#include "core/mvc/BaseView.h"
#include "package/doraduze/view/DorAduzeField.h"
#include "package/doraduze/view/DorAduzeScenery.h"
#include "platform/qx/Button.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"

struct DorAduzeInfoChange;

/// The map of the war, with three camps of either side. What it shows and where it leads changes with the stage.
class DorAduzeView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void fitMap();
    void onInfo(const DorAduzeInfoChange& change);
    void onMyCamp(int route) const;
    void onEnemyCamp(int route) const;
    void openFormation();
    void signUp() const;
    void judgeGuide();

    void refreshView();
    void updateCampName();
    void updateJoinBtnState();
    void updateSignBtnState();
    void updateFogState();
    void updateSituationBtnState();
    void updateTripsReward();
    void updateHead();
    void updateRoutes();
    void updateScore();
    void updateRedDots();
    /// Every second.
    void updateTime();
    void updateStateTime();

    Ref<ScrollView> _map = find<ScrollView>("lv1");
    Ref<DorAduzeField> _field = makePart<DorAduzeField>(find("wt_content"));
    Ref<DorAduzeScenery> _scenery = makePart<DorAduzeScenery>(find("wt_content"));
    DorAduzeField::Standings _battleList;
    /// How far the feats stand above the bets, whose place they take while there are none.
    Vec2 _situationPlace = find("btn_situation")->getPosition();
    Timer::Handle _timer = 0;
};
