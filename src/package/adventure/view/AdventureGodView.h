/*
 * Declares the adventure's main screen, which keeps the floor map and the award chest as parts for
 * its whole life and redraws its sections separately.
 */
#pragma once

#include "package/adventure/view/AdventureFloorMap.h"
#include "package/common/MilestoneBox.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

class SpineAnimationRo;

/// A floor of the adventure: its cells, the heroes with their health, and what helps them.
class AdventureGodView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/adventure_god.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active();

private:
    std::string getPanelBg() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void deactive() override;

    void playEntry();
    void showFloor();
    void showKills();
    void showBlessings();
    void showHeroes();
    void callMerchant();

    // Wraps the layout's "lv_grid", which the map treats as its scroll view.
    Ref<AdventureFloorMap> _map = makePart<AdventureFloorMap>(find("lv_grid"));
    Ref<AwardChests> _chest = make<AwardChests>();
    // Set only while the entry animation plays; null before and after.
    Ref<SpineAnimationRo> _entry;
};
