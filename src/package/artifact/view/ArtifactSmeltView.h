#pragma once

#include "core/mvc/BaseView.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "package/artifact/ArtifactTables.h"

/// Smelts all that the player holds of a material into artifact spirit.
class ArtifactSmeltView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ArtifactSmeltView.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void addMaterial();
    void smelt();
    void onSmelted(const ItemCounts& products);
    void burst();
    void shine();
    void countUp();
    void showChosen();
    void showSpirit(Amount count);

    std::optional<ArtifactRules::Fusion> _chosen;
    /// From the request to the end of what its answer plays.
    bool _isSmelting = false;
    Amount _spiritBefore = 0, _spiritWon = 0;
    Ref<SpineAnimationRo> _burst, _light;
    Timer::Handle _count = 0;
};
