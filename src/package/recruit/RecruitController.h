#pragma once

#include "core/mvc/BaseController.h"
#include "package/recruit/RecruitScreens.h"

class RecruitModel;

/// Recruits heroes from four pools, and shows the heroes that any feature has granted.
class RecruitController : public Controller<RecruitController, RecruitModel> {
public:
    void openRecruitView();
    void closeRecruitView();
    void openRecruitRuleView();
    void openRecruitScoreView();
    void openRecruitAwardView(const RecruitAwardArgs& args);
    void closeRecruitAwardView();
    /// Shows the heroes one by one.
    void openRecruitAwardView2(const RecruitAwardArgs& args);
    void openHeroTipsView(int heroTid);

    /// The press of a draw button: uses a free draw, or sees to the price and to room for the heroes. `again` is the
    /// button of a result screen, which leaves the free draw alone.
    void reqRecruitHero(RecruitDefine::RecruitType pool, RecruitDefine::RecruitExtract kind, bool again = false);
    /// Refuses while an earlier draw is unanswered, however long that takes; closing the recruit screen ends the wait.
    void reqRecruit(RecruitDefine::RecruitType pool, RecruitDefine::RecruitExtract kind);

private:
    void registerSocketHandler() override;
    void disconnect() override;
    void onSCRecruitInfo(const SC_RECRUIT_INFO& packet);
    void onSCRecruitHero(const SC_RECRUIT_HERO& packet);

    void recruitAdvanced(bool isTen, bool again);
    void offerForDiamonds(Amount price, bool isTen, std::string question);
    bool checkRoom(int heroes);
    void reqRecruitIfRoom(RecruitDefine::RecruitType pool, RecruitDefine::RecruitExtract kind);
};
