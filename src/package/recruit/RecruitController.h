#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class RecruitModel;
struct SC_RECRUIT_HERO;
struct SC_RECRUIT_INFO;

struct RecruitAwardArgs {
    struct Hero {
        HeroId id;
        int tid = 0;
    };

    std::vector<Hero> heroList;
    ItemCounts rewardList;
    bool noStartEff = false;
};

/// The entry point of recruiting heroes.
class RecruitController : public Controller<RecruitController, RecruitModel> {
public:
    void openRecruitView();
    /// Refuses while an earlier request is unanswered.
    void reqRecruit(int pool, int kind);

    void openRecruitAwardView2(const RecruitAwardArgs& args);

private:
    void registerSocketHandler() override;
    void onSCRecruitInfo(const SC_RECRUIT_INFO& packet);
    void onSCRecruitHero(const SC_RECRUIT_HERO& packet);
};
