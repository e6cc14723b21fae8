#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

enum class SeerPlaceTab { Summon = 1, Transform };

/// The entry point of the seer temple.
class SeerPlaceController : public Controller<SeerPlaceController> {
public:
    void openSeerPlaceViewHandler(SeerPlaceTab tab = SeerPlaceTab::Summon);

    // `HeroController` reports the course of an exchange.
    void updateChangeHeroSoruceId(const HeroId& heroId);
    void updateHeroChangeResult(int offeredTid);
    void clearChangeInfo();
};
