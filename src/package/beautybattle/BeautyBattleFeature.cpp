#include "core/mvc/ModuleDefine.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/model/BeautyBattleModel.h"

void registerBeautyBattleFeature(ModuleDefine& modules) {
    modules.addController<BeautyBattleController>(ModuleID::BeautyBattle);
}
