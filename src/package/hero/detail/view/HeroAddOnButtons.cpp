/*
 * Decides for each add-on button of the hero screen how it looks, whether it has a dot, and what a
 * click does. The three entry points switch over the same add-ons and read the state of the shown
 * hero, which must be set. What counts besides the hero is the stage: a template, a demo or a
 * sworn stage closes some add-ons or hands the decision to the leader.
 */
#include "package/hero/detail/view/HeroAddOnButtons.h"

#include "core/GameMode.h"
#include "package/common/CommonTexts.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/model/FashionModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/hero/AddOnGates.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/exclusive/HeroExclusiveScreens.h"
#include "package/hero/recycle/HeroRecycleController.h"
#include "package/hero/recycle/HeroRecycleProtocol.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/model/HeroStoneModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "package/tips/TipsController.h"

using AddOn = HeroButtons::AddOn;
using HeroAddOnButtons::Look;

namespace {

constexpr TextId kLeaderHasNoExclusive{602244}, kTreasureLocked{533001};
constexpr TextId kSeatedHeroCannotReset{606504}, kLeaderCannotReset{606510};

/// The player level from which the treasure's button shows, before it works.
constexpr ParamId<std::vector<int>> kTreasureShown{305};

FashionModel& skins() {
    return FashionController::get().getModel();
}

int kingLevel() {
    return KingData::get().getLevel();
}

bool isLeader(const HeroVo& hero) {
    // Index 0 stands for a hero who is no leader.
    return SwornHallController::get().getModel().getLeaderIndex(hero.getId()) != 0;
}

/// The star at which destiny opens: the second of its function's requirements.
int getDestinyStar() {
    const auto row = ConfigManager::getModuleOpenCfg(Func_ID_HeroDestiny);
    return atOr(atOr(row->open_limit_requirement, 0).requirement_lists, 1).value;
}

// Two player levels give three looks. If the button shows from level 60 and works from level 80,
// it is hidden at 59, grey from 60 to 79 and normal from 80. A hero without a treasure, or below
// the gate's star, keeps it hidden at any level.
Look getTreasureLook(const HeroVo& hero) {
    const auto gate = ConfigManager::getSystemParam(AddOnGates::kTreasureGate);
    const std::vector<int> shownFrom = ConfigManager::getSystemParam(kTreasureShown);
    if (kingLevel() < atOr(shownFrom, 0) || !hero.isShowExclusivieTreasure() || hero.getStar() < gate.star)
        return Look::Hidden;
    return kingLevel() < gate.playerLevel ? Look::Grey : Look::Normal;
}

// The function must be open, the template must have a destiny row, and the hero must have reached
// the star.
bool hasDestiny(const HeroVo& hero) {
    return FuncOpenController::get().isFuncOpen(Func_ID_HeroDestiny) &&
           ConfigManager::getHeroDestinyCfg(hero.getTid()) && hero.getStar() >= getDestinyStar();
}

void openExclusive(const ShownHero& shown) {
    // In the sworn stage the leader's state decides, and a missing leader counts as not open.
    // Elsewhere the hero's own state decides.
    const bool isOpen =
        shown.isSwornStage() ? shown.leader && shown.leader->isOpenExclusive() : shown.hero->isPushExclusive();
    if (!isOpen)
        return TipsController::get().showTips(shown.isSwornStage() ? kLeaderHasNoExclusive : CommonText::kNotAvailable);
    Game().UI.openUI(UI::HeroExclusiveView, {shown.hero, shown.isSwornPreview, shown.leaderId});
}

void openTreasure(const ShownHero& shown) {
    // The look is worked out again at the click, so the screen opens under the same conditions
    // that make the button normal.
    if (getTreasureLook(*shown.hero) == Look::Normal)
        return (void)Game().UI.openUI(UI::ExclusiveEquipView,
                                      {shown.hero, shown.isSwornPreview, shown.leaderId, shown.swornPos});
    const int level = ConfigManager::getSystemParam(AddOnGates::kTreasureGate).playerLevel;
    // The tip names the level and appears for a level that is too low. When the level suffices but
    // the hero or its star does not, the click does nothing.
    if (kingLevel() < level) TipsController::get().showTips(kTreasureLocked, level);
}

// A seat in the hall is tested before leadership, so a hero with both gets the tip about the seat.
// A refusal ends here, before any request.
void openReset(const HeroVo& hero) {
    if (hero.isInSwornList()) return TipsController::get().showTips(kSeatedHeroCannotReset);
    if (isLeader(hero)) return TipsController::get().showTips(kLeaderCannotReset);
    HeroRecycleController::get().CSHeroBackPreview(HeroBackKind::Reset, hero.getId());
}

Look shownIf(bool condition) {
    return condition ? Look::Normal : Look::Hidden;
}

}  // namespace

Look HeroAddOnButtons::getLook(AddOn addOn, const ShownHero& shown) {
    const HeroVo& hero = *shown.hero;
    const bool isOwned = !shown.isTemplate;
    switch (addOn) {
        case AddOn::Fashion: return shownIf(isOwned && !skins().getHeroAllFashionIDs(hero.getTid()).empty());
        case AddOn::Exclusive:
            // isOpenExclusive decides whether the button is there at all, isPushExclusive whether
            // it is grey.
            if (!hero.isOpenExclusive()) return Look::Hidden;
            return hero.isPushExclusive() ? Look::Normal : Look::Grey;
        case AddOn::ZhenFa:
            return shownIf(!shown.isDemo() && FuncOpenController::get().isFuncOpen2(Func_ID_MagicStone, &hero));
        case AddOn::Treasure: return shown.isDemo() ? Look::Hidden : getTreasureLook(hero);
        case AddOn::SkillFashion:
            return shownIf(isOwned && !hero.getHeroCfg()->skill_fashion.empty() &&
                           FuncOpenController::get().isFuncOpen(Func_ID_SkillFashion));
        case AddOn::Reset:
            // A hero of level 1 has no reset button, nor has one that openReset would refuse.
            return shownIf(!shown.isDemo() && hero.getLevel() > 1 && !hero.isInSwornList() && !isLeader(hero));
        case AddOn::Destiny: return shownIf(isOwned && hasDestiny(hero));
    }
    // Reached by a value that has no case above.
    return Look::Hidden;
}

// Does not consult getLook, so a dot can be reported for a button that is hidden or grey. A caller
// that wants dots on visible buttons has to ask for both.
bool HeroAddOnButtons::hasRedDot(AddOn addOn, const ShownHero& shown) {
    const HeroVo& hero = *shown.hero;
    // What the leader supplies has no dots in the sworn stage; skins and destiny are the hero's own.
    const bool isFree = !shown.isSwornStage();
    switch (addOn) {
        case AddOn::Fashion:
            return skins().getCanUpLvRedById(hero.getTid()) || skins().getCanActivateSkinRedById(hero.getTid());
        case AddOn::Exclusive: return isFree && HeroRedDots::checkExclusiveRedDoc(hero);
        case AddOn::ZhenFa:
            // The lottery's dot takes no hero, so it lights this button whichever hero is shown.
            return isFree && (HeroRedDots::checkStoneRedDoc(hero) ||
                              HeroStoneController::get().getModel().isShowStoneLotteryRedDod());
        case AddOn::Treasure: return isFree && HeroRedDots::getExclusiveEquipRedDoc(hero);
        case AddOn::SkillFashion: return skins().getSkillFashionUpLvRedById(hero.getTid());
        case AddOn::Reset: return false;
        case AddOn::Destiny: return HeroRedDots::checkDestinyRedDoc(hero);
    }
    return false;
}

// Exclusive, Treasure and Reset check their conditions again and may answer with a tip. The other
// add-ons are passed straight on, so a new one with conditions of its own needs its check here or
// in what it calls.
void HeroAddOnButtons::open(AddOn addOn, const ShownHero& shown) {
    const int tid = shown.hero->getTid();
    switch (addOn) {
        case AddOn::Fashion: return FashionController::get().openFashionView(tid, shown.isSwornPreview);
        case AddOn::Exclusive: return openExclusive(shown);
        case AddOn::ZhenFa:
            return HeroStoneController::get().openZhenFaView(shown.hero, shown.isSwornPreview, shown.leaderId);
        case AddOn::Treasure: return openTreasure(shown);
        case AddOn::SkillFashion: return FashionController::get().openSkillFashionView(tid);
        case AddOn::Reset: return openReset(*shown.hero);
        // The cast drops the result of openUI, so that the call can stand in a return of a void
        // function.
        case AddOn::Destiny: return (void)Game().UI.openUI(UI::HeroDestinyView, shown.hero->getId());
    }
}
