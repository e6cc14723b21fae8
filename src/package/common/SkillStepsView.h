#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/CostSlot.h"
#include "package/common/TabStrip.h"
#include "package/guild/model/vo/GuildSkillVo.h"
#include "package/hero/model/HeroDefine.h"

/// The jobs that have such skills, in the order of the tabs.
struct SkillJob {
    JOB type{};
    TextId name;
};
inline constexpr std::array kSkillJobs{SkillJob{JOB::WARRIOR, TextId{209}}, SkillJob{JOB::MAGE, TextId{210}},
                                       SkillJob{JOB::MT, TextId{211}}, SkillJob{JOB::ASSIST, TextId{212}}};

/// The base of the screens where the skills of the jobs are raised step by step. The layout has the tabs "sc_tab1" and
/// so on, a picture "wt_step1" and so on for each step of a level, and the rest of "ui/swornSkill.ui".
class SkillStepsView : public BaseView {
public:
    using BaseView::BaseView;
    void active();

protected:
    /// By tab, each around the next level, and that level with the highest.
    virtual TextId getSkillName(int tab) const = 0;
    virtual Ref<GuildSkillVo> getSkill(JOB type) const = 0;
    virtual std::string getStepPicture(const GuildSkillVo& skill, int step) const = 0;
    /// The player has seen the skill.
    virtual void markSeen(JOB type) = 0;
    /// The face of "sc_state" and the look of its button: by default the button, what is short, or the top.
    virtual void showState(const GuildSkillVo& skill);
    /// False when nothing was sent.
    virtual bool upgrade(const GuildSkillVo& skill) = 0;
    virtual void openReset(JOB type) = 0;

    /// For the event of a raised skill.
    void redraw();
    void refreshRedDots();

    void bindFrameEvents() override;
    void addFrameEventHandlers() override;
    void deactiveFrame() override;

private:
    void chooseTab(int index);
    void refreshSteps();
    void refreshAttrs();
    void onUpgrade();

    int _tab = 0;
    Ref<GuildSkillVo> _skill;
    /// The level at the last press.
    std::optional<int> _pressedAt;
    std::vector<Ref<Widget>> _steps = findNumbered("wt_step");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<CostSlot> _cost = CostSlot::create(find("wt_cost"));
};
