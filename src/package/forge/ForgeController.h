#pragma once

#include "core/mvc/BaseController.h"
#include "package/forge/model/ForgeDefine.h"

/// The entry point of the forge.
class ForgeController : public Controller<ForgeController> {
public:
    /// Opens the forge on that tab, or turns the open forge to it.
    void onOpenView(ForgeTabIndex tab = ForgeTabIndex::Equip);
};
