#pragma once

#include "core/config/ConfigTable.h"
#include "package/hero/model/HeroDefine.h"

struct HeroFigureCfg;

/// The second images of templates: which are unlocked, which in use, and which the player has yet to look at.
class HeroFigures {
public:
    void reset() { *this = {}; }

    /// Fires `ACTIVE_HERO_FIGURE_UPDATE`.
    void parseActiveTwoImageHero(std::vector<int> unlockedTids, std::vector<int> usedTids);
    const std::vector<int>& getActivedHeroTidList() const { return _activedHeroTidList; }
    const std::vector<int>& getUsingHeroTidList() const { return _usingHeroTidList; }

    /// The figures on show; `CAMP::Any` gives those of every camp.
    static std::vector<ConfigRow<HeroFigureCfg>> getHeroFigureList(CAMP camp);

    // The marks are stored for each player, and outlive the run.
    static bool hasSingleHeroFigureRedPt(int tid);
    static bool hasCampHeroFigureRedPt(CAMP camp);
    static bool hasHeroFigureRedPt() { return hasCampHeroFigureRedPt(CAMP::Any); }
    /// Fires `HERO_FIGURE_RED_PT_UPDATE`.
    static void setSingleHeroFigureRedPt(int tid, bool viewed);

private:
    std::vector<int> _activedHeroTidList, _usingHeroTidList;
};
