#pragma once

#include "package/artifact/view/ArtifactGrowthPages.h"
#include "package/artifact/view/ArtifactPage.h"
#include "package/common/TabStrip.h"

/// Develops an artifact by its level, its skill and its refine level, and leads to its seals and magic forms.
class ArtifactUpLvlView : public ArtifactPage {
public:
    static constexpr auto UI_FILENAME = "ui/artifactUpLvl.ui";
    using ArtifactPage::ArtifactPage;
    void active(int artifactId);
    void changeArtifact(int artifactId) override;

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override { stopAutomatic(); }

    void refresh();
    void showPage();
    void showRefineAttrs();
    void showRedDots();
    void startAutomatic();
    void stopAutomatic();
    void openSeals();

    int _id = 0;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<ArtifactLevelPage> _level = makePart<ArtifactLevelPage>(find("wt_level"));
    std::vector<Ref<ArtifactGrowthPage>> _pages{_level, makePart<ArtifactSkillPage>(find("wt_skill")),
                                                makePart<ArtifactRefinePage>(find("wt_refine"))};
    /// Of the automatic attempts; 0 while there are none.
    Timer::Handle _attempts = 0;
};
