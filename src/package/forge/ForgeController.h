#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/forge/model/ForgeDefine.h"

enum class GemTipsButtons { None, InBag, Inlaid };

struct GemTipsArgs {
    ItemId id;
    GemTipsButtons btnType = GemTipsButtons::None;
    int tid = 0;
    /// The wearer and the hole of an inlaid gem.
    HeroId heroId;
    int pos = 0;
    bool isSwornPreview = false;
};

/// The entry point of the forge.
class ForgeController : public Controller<ForgeController> {
public:
    /// Opens the forge on that tab, or turns the open forge to it.
    void onOpenView(ForgeTabIndex tab = ForgeTabIndex::Equip);

    void openGemTipsView(const GemTipsArgs& args);

private:
    void addAllGlobalEventHandler() override;
};
