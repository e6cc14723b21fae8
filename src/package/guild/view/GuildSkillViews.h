/*
 * Fits the shared screens SkillStepsView and SkillResetView to the guild's skills by overriding
 * their hooks. The bases call these for names, pictures, skills and requests, and each class adds
 * its own global events to learn of the answers.
 */
#pragma once

#include "package/common/SkillResetView.h"
#include "package/common/SkillStepsView.h"

/// The guild skills, which raise all heroes of a job.
class GuildSkillView : public SkillStepsView {
public:
    static constexpr auto UI_FILENAME = "ui/guildSkill.ui";
    using SkillStepsView::SkillStepsView;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    TextId getSkillName(int tab) const override;
    Ref<GuildSkillVo> getSkill(JOB type) const override;
    std::string getStepPicture(const GuildSkillVo& skill, int step) const override;
    void markSeen(JOB type) override;
    void showState(const GuildSkillVo& skill) override;
    // Only sends the request and returns true without waiting; the screen changes when
    // UpdateGuildSkill is fired.
    bool upgrade(const GuildSkillVo& skill) override;
    void openReset(JOB type) override;
};

/// Gives back what a guild skill has cost.
class GuildSkillResetView : public SkillResetView {
public:
    using SkillResetView::SkillResetView;

private:
    void addAllGlobalEventHandler() override;
    Terms getTerms() const override;
    void askForOffer(JOB type) override;
    void reset(JOB type) override;
};
