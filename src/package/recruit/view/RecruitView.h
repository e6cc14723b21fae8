/*
 * Declares the recruiting screen and the widgets it keeps at hand. Each pool bundles its type, its
 * panel and two halves, so that binding, drawing and painting share one code path for three pools.
 * The pools are looked up while the view is being constructed, and the handlers refer to them for
 * as long as it lives.
 */
#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/ServerClock.h"
#include "package/recruit/model/RecruitDefine.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/Button.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

/// Where heroes are recruited: the normal, the friendship and the advanced pool, and the way to the score pool.
class RecruitView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/recruit.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    /// Half of a pool's panel: one draw, or ten.
    struct DrawButton {
        Ref<Button> button;
        /// The price, or else that it is free.
        Ref<Widget> cost, free;
        // Server time of the last tap that was let through. It starts at 0, so the first tap isn't
        // held back.
        Timestamp lastClick = 0;
    };
    struct Pool {
        RecruitDefine::RecruitType type{};
        Ref<Widget> panel;
        DrawButton one, ten;
    };

    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    // The guide needs the button's place on the screen, which is settled only when the opening
    // effect has ended.
    void openEffectEnd() override { checkGuide(); }

    Pool findPool(RecruitDefine::RecruitType type, std::string_view panel, std::string_view picture);
    void bindPool(Pool& pool);
    void draw(Pool& pool, bool isTen);

    void redraw();
    void showPools();
    void showPool(const Pool& pool);
    static void showCost(const DrawButton& half, Amount price, const std::string& icon);
    void showScore();
    void playFinished(RecruitDefine::RecruitType pool);
    void checkGuide();
    void pointAtDraw(Pool& pool);

    Pool _normal = findPool(RecruitDefine::RECRUIT_TYPE_NORMAL, "img1", "partnersummon/partnersummon_100");
    Pool _friend = findPool(RecruitDefine::RECRUIT_TYPE_FRIEND, "img2", "partnersummon/partnersummon_200");
    Pool _advanced = findPool(RecruitDefine::RECRUIT_TYPE_ADVANCE, "img3", "partnersummon/partnersummon_300");
    Ref<Checkbox> _skip = find<Checkbox>("cb_skip");
    Ref<Widget> _score = find("btn_score");
    // The closing effect last started; null before the first and after the view is closed.
    Ref<SpineAnimationRo> _finished;
    Timer::Handle _countdown = 0;
};
