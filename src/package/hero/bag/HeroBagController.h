#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/GameTypes.h"
#include "package/hero/model/HeroDefine.h"

class HeroBagModel;
enum class HeroFigureChoice;

/// The hero bag: the handbook with its collection awards, the catalogue, the holy of each camp, and second images.
class HeroBagController : public Controller<HeroBagController, HeroBagModel> {
public:
    void openCatalogueUpgradeView(int catalogueId);
    void openFigureChangeView();
    /// Whether the player's level opens the holies. `tells` has a toast say what is missing.
    bool isHolyOpen(bool tells = false) const;
    /// The hero screen has closed over it.
    void refreshOpenHeroBagView();

    void reqGetHeroCollectAward(int tid);
    void reqUpgradeGodHeroCatalogue(int catalogueId, const std::vector<HeroId>& heroIds);
    void reqActiveTwoImageHero(int tid);
    void reqUseTwoImageHero(int tid, HeroFigureChoice image);

    void CSUnlockHoly(CAMP camp, const std::vector<HeroId>& heroIds);
    void CSHolyUpLv(CAMP camp);
    void CSHolyUpStep(CAMP camp);
    void reqResetHolyStepPreview(CAMP camp);
    void reqResetHolyStep(CAMP camp);

private:
    void addAllGlobalEventHandler() override;
    void registerSocketHandler() override;
    void registerHolyHandlers();
};
