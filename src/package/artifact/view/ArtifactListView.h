#pragma once

#include "core/renderobject/SpineAnimationRo.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"

/// The gallery of all artifacts. They appear one after the other.
class ArtifactListView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/artifactList.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    void setUp() override;
    void deactive() override;
    std::string getPanelBg() const override;
    void openEffectEnd() override;

    void reveal(int artifactId);
    void choose(int artifactId);

    /// One for each row of the table.
    std::vector<Ref<Widget>> _slots = findNumbered("wt_slot");
    std::vector<Ref<SpineAnimationRo>> _figures;
    Timer::Handle _reveal = 0;
};
