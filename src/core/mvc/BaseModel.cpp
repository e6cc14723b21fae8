/*
 * Makes a module's model with its registered factory and files it by ID only after `init`, so
 * `getModel` called during `init` still gives the former model or null.
 */
#include "core/mvc/BaseModel.h"

#include "core/mvc/ModuleDefine.h"

Ref<BaseModel> ModelManager::createModel(ModuleID id) {
    const auto create = ModuleDefine::get().getModuleData(id).createModel;
    if (!create) return nullptr;
    const Ref<BaseModel> model = create();
    model->init();
    return _models[id] = model;
}

Ref<BaseModel> ModelManager::getModel(ModuleID id) const {
    const auto found = _models.find(id);
    return found == _models.end() ? nullptr : found->second;
}
