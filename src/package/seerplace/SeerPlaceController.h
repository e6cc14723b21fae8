#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"

class SeerPlaceModel;
struct SC_HERO_CHANGE;
struct SC_HERO_CHANGE_HANDLY;

enum class HeroExchangeChoice;
enum class SeerPlaceTab { Summon = 1, Transform };

/// The seer temple, which summons heroes and converts them.
class SeerPlaceController : public Controller<SeerPlaceController, SeerPlaceModel> {
public:
    void openSeerPlaceViewHandler(SeerPlaceTab tab = SeerPlaceTab::Summon);
    void openSeerRewardPreview(int cardType);

    void reqSeerSummon(int cardType);
    /// Notes the hero before it asks, since the answer does not name him.
    void reqExchangeHero(const HeroId& heroId);
    void reqHeroChangeHandly(HeroExchangeChoice choice, const HeroId& heroId, int offeredTid);

private:
    void registerSocketHandler() override;
    void disconnect() override;
    void onSCHeroChange(const SC_HERO_CHANGE& packet);
    void onSCHeroChangeHandly(const SC_HERO_CHANGE_HANDLY& packet);
};
