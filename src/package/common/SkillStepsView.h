#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/model/HeroDefine.h"

/// A tab: the skill of a job.
struct SkillStepsTab {
    JOB type{};
    /// Around the next level, and that level with the highest.
    TextId skillName;
    TextId tabName;
};

/// The base of the screens where the skills of the jobs are raised step by step. The layout has the tabs "sc_tab1" and
/// so on, a picture "wt_step1" and so on for each step of a level, and the rest of "ui/swornSkill.ui".
class SkillStepsView : public BaseView {
public:
    using BaseView::BaseView;
    void active();

protected:
    virtual std::vector<SkillStepsTab> getTabs() const = 0;
    virtual Ref<GuildSkillVo> getSkill(JOB type) const = 0;
    virtual std::string getStepPicture(const GuildSkillVo& skill, int step) const = 0;
    virtual bool hasRedDot(JOB type) const = 0;
    /// The player has seen the skill.
    virtual void markSeen(JOB type) = 0;
    /// The face of "sc_state" and the look of its button: by default the button, what is short, or the top.
    virtual void showState(GuildSkillVo::UpState state);
    /// False when nothing was sent.
    virtual bool upgrade(const GuildSkillVo& skill) = 0;
    virtual void openReset(JOB type) = 0;

    /// For the event of a raised skill.
    void redraw();
    void refreshRedDots();
    /// For what the player holds: the cost follows by itself.
    void refreshState();

    void bindFrameEvents() override;
    void deactiveFrame() override;

private:
    void chooseTab(int index);
    void refreshSteps();
    void refreshAttrs();
    void onUpgrade();

    SkillStepsTab _tab;
    Ref<GuildSkillVo> _skill;
    /// The level at the last press.
    std::optional<int> _pressedAt;
    std::vector<Ref<Widget>> _steps = findNumbered("wt_step");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));
};
