#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/Course.h"

class JzFightModel;

/// The journey: floors of cities on three routes, with a boss at the end of each, that begin anew every month.
class JzFightController : public Controller<JzFightController, JzFightModel> {
public:
    /// The map; or its fight, while one runs.
    void openView();
    void openShopView();
    void openFistrPassAwardView();
    void openPassStarView();
    void openJzFightAwardView(CourseTab tab);
    void openEnemyView(int floor, int cityId);
    void openBossView(int floor, int cityId);
    void openFightVideoView(int floor, int cityId);
    void openBuffSelectView(int floor, int maxBuffNum);
    void openBuffTipsView(const std::vector<int>& buffIds);
    void openBossSkillTipsView(const std::vector<int>& skillIds);
    /// Has the open map turn to it.
    void jumpToViewByFloor(int floor);

    void reqJourneyFloorInfo(int floor);
    void reqJourneyBossCityInfo(int floor);
    void reqJourneyChooseBuff(int floor, const std::vector<int>& buffIds);
    void reqJourneyViewReport(int floor, int cityId);
    void reqJourneyPassStarPreview();
    void reqJourneyGetCourseAward(CourseTab tab, int star);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void disconnect() override;
    void onEverydayResetNotice();
};
