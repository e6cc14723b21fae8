#include "core/mvc/ModuleDefine.h"
#include "package/champion/ChampionController.h"

void registerChampionFeature(ModuleDefine& modules) {
    modules.addController<ChampionController>(ModuleID::Champion);
}
