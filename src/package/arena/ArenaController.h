#pragma once

#include "core/mvc/BaseController.h"
#include "package/arena/model/ArenaDefine.h"
#include "package/common/FeatureState.h"

class ArenaModel;

/// The entry point of the score arena and the dan arena.
class ArenaController : public Controller<ArenaController, ArenaModel> {
public:
    std::optional<FeatureState> getArenaState() const;

    void openView();
    void openEnterView(ArenaDefine::EnterTabIndex tab = ArenaDefine::EnterTabIndex::Qualifying);

private:
    void addAllGlobalEventHandler() override;
};
