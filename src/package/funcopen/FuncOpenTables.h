#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"
#include "package/funcopen/FuncOpenDefine.h"

/// `[1, 30]` in a table: the quantity must reach the value.
struct FuncRequirement {
    Func_Open_Type type{};
    int value = 0;
    FIELDS(type, value)
};

struct FuncRequirementSet {
    std::vector<FuncRequirement> requirement_lists;
    FIELDS(requirement_lists)
};

struct ModuleOpenCfg {
    int id = 0;
    std::string ui_name;
    /// Tells the player how to unlock the feature.
    std::string open_condition;
    int open_level = 0;
    /// Alternatives, of which one must hold.
    std::vector<FuncRequirementSet> open_limit_requirement;
    FuncOpenDisplay open_display = FuncOpenDisplay::Grey;
    /// The feature's entry on the main screen: its picture, 1 for a highlight, and where a tap leads.
    std::string icon;
    int effect = 0;
    LinkKey link_id;
    FIELDS(id, ui_name, open_condition, open_level, open_limit_requirement, open_display, icon, effect, link_id)
};
TABLE(getModuleOpenCfg, "module_open", ModuleOpenCfg)
