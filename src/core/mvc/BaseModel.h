#pragma once

#include <map>

#include "core/base/EventBus.h"

enum class ModuleID;

/// A feature's state and rules, free of widgets. Its controller fills it; it announces changes with `fireGlobalEvent`.
class BaseModel : public EventDispatcher {
public:
    /// Runs once, right after construction, when callbacks can be bound.
    virtual void init() {}
};

/// Makes each feature's model and keeps it for the run.
class ModelManager : public LazyService<ModelManager> {
public:
    /// Null for a feature without a model.
    Ref<BaseModel> createModel(ModuleID id);
    Ref<BaseModel> getModel(ModuleID id) const;

private:
    std::map<ModuleID, Ref<BaseModel>> _models;
};
