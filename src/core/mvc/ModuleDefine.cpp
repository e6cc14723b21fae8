/*
 * Keeps features by id and screens by name, and throws when either is registered twice. A screen
 * leads back to its feature through the controller type that both name. An unknown feature id
 * throws, while an unknown screen name gives null.
 */
#include "core/mvc/ModuleDefine.h"

#include "base/Error.h"

void FeatureScreens::add(ScreenEntry entry) {
    const std::string_view name = entry.name.name;
    require(_modules._screens.emplace(name, std::move(entry)).second, "screen {} is registered twice", name);
}

void ModuleDefine::add(ModuleID id, ModuleData data) {
    require(_modules.emplace(id, std::move(data)).second, "feature {} is registered twice", static_cast<int>(id));
}

ModuleData& ModuleDefine::getModuleData(ModuleID id) {
    const auto found = _modules.find(id);
    require(found != _modules.end(), "控制器路径不存在{}", static_cast<int>(id));
    return found->second;
}

const ScreenEntry* ModuleDefine::findScreen(std::string_view name) const {
    const auto found = _screens.find(name);
    return found == _screens.end() ? nullptr : &found->second;
}

const ModuleData& ModuleDefine::getOwnerOf(const ScreenEntry& screen) const {
    // Features are keyed by id, so the controller type has to be searched for.
    for (const auto& [id, data] : _modules)
        if (data.controllerType == screen.controller) return data;
    fail("the controller of {} is not registered", screen.name.name);
}
