#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/FeatureState.h"

class DorAduzeModel;
struct SC_GET_PLAYER_INFO;

/// The entry point of the Doraduze war.
class DorAduzeController : public Controller<DorAduzeController, DorAduzeModel> {
public:
    void openDorAduzeView();
    /// Another player, met in the war.
    void openDorAduzePlayerInfoView(const SC_GET_PLAYER_INFO& player);

    std::optional<FeatureState> getDorAduzeState() const;
};
