#pragma once

#include "core/mvc/BaseView.h"
#include "package/dup/endless/DupEndlessController.h"

class SpineAnimationRo;

/// Lies over the battle scene during a run: the wave, the buff, the winnings and the way out.
class EndlessBattleView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/endlessBattle.ui";
    using BaseView::BaseView;
    void active() { refresh(); }

protected:
    virtual TrialMode& getTrial() const { return DupEndlessController::get(); }

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    void refresh();
    std::string describeBuff(int buffId) const;
    std::string describeWinnings() const;
    void showAwardCorner();
    void playBanner();

    Ref<Widget> _bannerNode = find("wt_banner"), _awardButton = find("btn_award");
    Ref<SpineAnimationRo> _banner, _glow;
};
