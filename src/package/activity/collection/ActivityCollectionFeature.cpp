#include "core/mvc/ModuleDefine.h"
#include "package/activity/ActivityHalls.h"
#include "package/activity/collection/ActivityCollectionController.h"
#include "package/activity/collection/view/ActivityArtifactManualView.h"
#include "package/activity/collection/view/ActivityHeroSkinView.h"

void registerActivityCollectionFeature(ModuleDefine& modules) {
    auto collections = modules.addController<ActivityCollectionController>(ModuleID::ActivityCollection);
    addActivityPage(collections, UI::ActivityHeroSkinView, {8501});
    addActivityPage(collections, UI::ActivityArtifactManualView, {8502});
}
