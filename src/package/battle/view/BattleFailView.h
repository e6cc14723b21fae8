#pragma once

#include "package/battle/BattleScreens.h"
#include "package/common/ResultPopup.h"

/// The defeat screen of every mode that has none of its own, with shortcuts to the ways of growing stronger.
class BattleFailView : public ResultPopup {
public:
    static constexpr auto UI_FILENAME = "ui/battle_fail.ui";
    explicit BattleFailView(const ViewInit& init);
    void active(const BattleFailArgs& args);

private:
    void bindAllEvents() override;
    void onHarmClickHandler() override;
    void showChallengeTimes();
    void showJourneyOutcome();

    Ref<VideoVsRecord> _videoList;
    Ref<RichLabel> _advice;
    std::string _usualAdvice;
};
