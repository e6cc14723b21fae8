#include "core/mvc/ModuleDefine.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"

void registerOnHookFeature(ModuleDefine& modules) {
    using namespace ConfigManager;
    modules.addTables(getOnHookLevelCfg, getOnHookChapterCfg, getOnHookAwardCfg, getOnHookFastFightCfg,
                      getHookRandomBubble, getMonsterCfg, getPassHeroCfg);
    modules.addController<OnHookController>(ModuleID::OnHook);
}
