#pragma once

#include "package/common/SkillResetView.h"
#include "package/common/SkillStepsView.h"

struct SC_RESET_GUILD_SKILL_PANEL;

/// The guild skills, which raise all heroes of a job.
class GuildSkillView : public SkillStepsView {
public:
    static constexpr auto UI_FILENAME = "ui/guildSkill.ui";
    using SkillStepsView::SkillStepsView;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    std::vector<SkillStepsTab> getTabs() const override;
    Ref<GuildSkillVo> getSkill(JOB type) const override;
    std::string getStepPicture(const GuildSkillVo& skill, int step) const override;
    bool hasRedDot(JOB type) const override;
    void markSeen(JOB type) override;
    void showState(GuildSkillVo::UpState state) override;
    bool upgrade(const GuildSkillVo& skill) override;
    void openReset(JOB type) override;

    JOB _shown{};
};

/// Gives back what a guild skill has cost.
class GuildSkillResetView : public SkillResetView {
public:
    using SkillResetView::SkillResetView;
    void active(JOB type);

private:
    void addAllGlobalEventHandler() override;
    void onOffer(const SC_RESET_GUILD_SKILL_PANEL& offer);
    void onOk() override;

    JOB _type{};
};
