#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

enum class HeroExchangeChoice;
enum class SeerPlaceTab { Summon = 1, Transform };

/// The entry point of the seer temple.
class SeerPlaceController : public Controller<SeerPlaceController> {
public:
    void openSeerPlaceViewHandler(SeerPlaceTab tab = SeerPlaceTab::Summon);

    void reqSeerSummon(int kind);
    /// Notes the hero before it asks, so that the answer finds it.
    void reqExchangeHero(const HeroId& heroId);
    void reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid);

private:
    void registerSocketHandler() override;

    // The course of an exchange.
    void updateChangeHeroSoruceId(const HeroId& heroId);
    void updateHeroChangeResult(int offeredTid);
    void clearChangeInfo();
};
