#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/artifact/ArtifactScreens.h"
#include "package/artifact/view/ArtifactPage.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

class ArtifactVo;

/// The artifact that the player is working on. Beneath the figure lie its unlock tasks or, once every artifact is
/// activated, its development.
class ArtifactView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/artifact.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(std::optional<int> artifactId);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;
    std::string getPanelBg() const override;

    void choose(std::optional<int> artifactId);
    void setPageVisible();
    void refreshArtifactInfo();
    void setArtifactNameAndLvl();
    void turn(int by);

    void onActivated(int artifactId);
    void onRefined(int refineLv);
    void playGrowth();

    std::vector<Ref<ArtifactVo>> _artifactList;
    /// Null while no artifact is activated or being activated.
    Ref<ArtifactVo> _artifact;
    Ref<ArtifactPage> _page;
    Ref<Widget> _stand = find("wt_figure");
    Ref<SpineAnimationRo> _figure;
};
