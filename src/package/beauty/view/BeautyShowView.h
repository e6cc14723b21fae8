#pragma once

#include "package/beauty/BeautyScreens.h"
#include "package/beauty/view/BeautyStageView.h"

/// Celebrates what slimming or patronage has done for a beauty. A tap closes it once the hearts have burst.
class BeautyShowView : public BeautyStageView {
public:
    static constexpr auto UI_FILENAME = "ui/beauty_show.ui";
    using BeautyStageView::BeautyStageView;
    void active(const BeautyShowArgs& args);

private:
    void bindAllEvents() override;
    void showCard(const BeautyShowArgs& args);
    void playCard();
    void showStage(bool hasNewLevel);
    void playHearts();
    void showExp(int gained);

    bool _isPlaying = false;
    Vec2 _expPlace = find("wt_exp")->getPosition();
};
