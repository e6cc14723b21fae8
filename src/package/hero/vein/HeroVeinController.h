#pragma once

#include "core/mvc/BaseController.h"
#include "package/common/AttrMap.h"

class HeroVeinModel;

/// The dragon vein, and the bosses that guard the player's level caps.
class HeroVeinController : public Controller<HeroVeinController, HeroVeinModel> {
public:
    void openDragonDestinyTest(int bossId);
    void openDragonVeinAttrTipsView();
    void openDragonVeinAllAttrTipsView();
    /// The picture that explains the trial.
    void openTrialTipsView();

    void reqUpDragonDestiny(int veinId);
    void reqSendDragonDestinyTestEnd();
    int getDragonDestinyStep() const;
    /// What the vein lends the dragon.
    AttrMap getDragonDestinyToDragonAttr() const;
    bool isShowDragonDestiny() const;
    bool isShowDragonRed() const;
    void setDragonRed(bool isOn);

private:
    void registerSocketHandler() override;
};
