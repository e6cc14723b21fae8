/*
 * Declares the screen of a single temple, which `active` binds to an element and the private
 * methods redraw in parts as events come in.
 */
#pragma once

#include "package/eletemple/EleTempleScreens.h"
#include "package/viewmaster/FullScreenBgViewMarter.h"
#include "platform/qx/List.h"

class EleTempleVo;
struct EleDupVo;

/// The temple of one element: its boss, and the ladder of its stages.
class EleTempleTypeView : public FullScreenBgViewMarter {
public:
    static constexpr auto UI_FILENAME = "ui/eletemple_duplist.ui";
    using FullScreenBgViewMarter::FullScreenBgViewMarter;
    void active(const EleTempleTypeArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void showTries();
    void showOnekey();
    void showBoss(const EleTempleVo& temple);
    void showStages();
    void fillStage(Widget& row, const EleDupVo& stage, int index);
    void sweepAll();

    // The element shown, counted from 1. `active` must replace it before anything is drawn or
    // requested.
    int _type = 1;
};
