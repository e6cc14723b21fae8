#pragma once

#include "base/Context.h"
#include "package/viewmaster/Tab.h"

class ModuleDefine;

/// One small screen on each frame, written as a feature would write it.

struct SampleGoalArgs {
    int chapter = 1;
};

enum class SampleTab { Daily, Weekly, Feats };

SCREEN(SampleDialog)
SCREEN(SampleTabDialog, TabArgs<SampleGoalArgs>)
SCREEN(SampleBackdrop)
SCREEN(SampleFullScreen)
SCREEN(SampleFullScreenTabs, TabArgs<SampleGoalArgs>)
SCREEN(SampleDailyPage, SampleGoalArgs)
SCREEN(SampleWeeklyPage, SampleGoalArgs)
SCREEN(SampleFeatsPage)
SCREEN(SamplePanelPage, SampleGoalArgs)
SCREEN(SampleUnregisteredPage)
SCREEN(WidgetSheet)

/// What the tests make the samples do, and what the samples saw.
struct SampleState : LazyService<SampleState> {
    bool hasTabs = true, hasDailyTab = true, hasBrokenTab = false, refusesFeats = false;
    bool weeklyRed = true, featsRed = false;
    bool isNight = false;
    int closeCallbacks = 0;
};

void registerSampleScreens(ModuleDefine& modules);
