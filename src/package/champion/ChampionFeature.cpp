#include "core/mvc/ModuleDefine.h"
#include "package/champion/ChampionController.h"
#include "package/champion/model/ChampionModel.h"

void registerChampionFeature(ModuleDefine& modules) {
    modules.addController<ChampionController>(ModuleID::Champion);
}
