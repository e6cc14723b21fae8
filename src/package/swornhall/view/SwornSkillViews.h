/*
 * Declares the hall's versions of two shared skill screens. The base classes hold the common
 * course, and the overrides supply the skills, pictures and requests that belong to the hall.
 */
#pragma once

#include "package/common/SkillResetView.h"
#include "package/common/SkillStepsView.h"

// Declared only by name, as it is used here just by reference; this keeps the protocol header out.
struct SC_RESET_GATHERING_SCIENCE_PANEL;

/// The science skills, which raise all heroes of a job.
class SwornSkillView : public SkillStepsView {
public:
    static constexpr auto UI_FILENAME = "ui/swornSkill.ui";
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
    // Returns whether a request was sent.
    bool upgrade(const GuildSkillVo& skill) override;
    void openReset(JOB type) override;
};

/// Gives back what a science skill has cost.
class SwornSkillResetView : public SkillResetView {
public:
    using SkillResetView::SkillResetView;
    // The job is the one that SwornSkillView::openReset() passes on.
    void active(JOB type);

private:
    void addAllGlobalEventHandler() override;
    void onOffer(const SC_RESET_GATHERING_SCIENCE_PANEL& offer);
    void onOk() override;

    JOB _type{};
};
