#pragma once

#include "package/artifact/view/ArtifactPage.h"

class ArtifactVo;

/// What unlocks an artifact or, of one that is activated while others are not, what it gives.
class ArtifactUnlockView : public ArtifactPage {
public:
    static constexpr auto UI_FILENAME = "ui/artifactUnlock.ui";
    using ArtifactPage::ArtifactPage;
    void active(int artifactId) { changeArtifact(artifactId); }
    void changeArtifact(int artifactId) override;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void openEffectEnd() override { checkGuide(); }

    void refreshHallowPro();
    void showSkill();
    void checkGuide();
    void guideToClaim();
    void guideToTask();
    Ref<Widget> getTaskButton(std::string_view name) const;

    Ref<ArtifactVo> _artifact;
};
