/*
 * Answers whether a feature guide has something to show, and on which hero. One table pairs some
 * guides with a test of a single hero, and the three methods all read it: one tests a given hero,
 * one searches the roster, and one judges the feature as a whole.
 */
#include "base/Ranges.h"
#include "package/fashion/FashionController.h"
#include "package/fashion/model/FashionModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/guide/model/GuideModel.h"
#include "package/hero/AddOnGates.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/model/MergeServerModel.h"

using enum GuideId;

namespace {

constexpr int kViceHeroStar = 10;

using Hero = const Ref<HeroVo>&;

struct HeroTest {
    GuideId guide;
    bool (*passes)(Hero);
};

constexpr HeroTest kHeroTests[] = {
    {ExclusiveGuide, [](Hero hero) { return hero->isOpenExclusive(); }},
    {HolyEquipGuide, [](Hero hero) { return hero->isHolyEquipOpen(); }},
    {FashionGuide,
     [](Hero hero) { return !FashionController::get().getModel().getHeroAllFashionIDs(hero->getTid()).empty(); }},
    {FormationGuide, [](Hero hero) { return FuncOpenController::get().isFuncOpen2(Func_ID_MagicStone, hero.get()); }},
    {ViceHeroGuide,
     [](Hero hero) {
         return FuncOpenController::get().isFuncOpen(Fuic_ID_VICE_HEOR) && hero->getStar() >= kViceHeroStar;
     }},
    {EquipExclusiveGuide,
     [](Hero hero) {
         // The player's level, the hero's stars and the hero's own state must all allow it; the
         // first two limits come from a system parameter.
         const auto gate = ConfigManager::getSystemParam(AddOnGates::kTreasureGate);
         return KingData::get().getLevel() >= gate.playerLevel && hero->getStar() >= gate.star &&
                hero->isShowExclusivieTreasure();
     }},
    {SKillFashionGuide,
     [](Hero hero) { return !FashionController::get().getSkillFashionList(hero->getTid()).empty(); }},
};

}  // namespace

bool GuideModel::isHeroFor(GuideId guide, Hero hero) {
    const HeroTest* test = findBy(kHeroTests, &HeroTest::guide, guide);
    return test && test->passes(hero);
}

Ref<HeroVo> GuideModel::findHeroFor(GuideId guide) {
    auto heroes = filtered(roster().getAllHeroes(), [guide](Hero hero) {
        return hero->getTid() != HeroDefine::KING_HERO_TID && isHeroFor(guide, hero);
    });
    roster().sortFuncInHeroBag(heroes);
    return heroes.empty() ? nullptr : heroes.front();
}

bool GuideModel::isGuideFuncOpen(GuideId guide) {
    // An id between two features counts for the next one: 103 finds ExclusiveGuide at 104, and 1
    // finds RelicsGuide at 102. This works only while the list ascends. Above 142 nothing is
    // found, and the answer is false.
    const GuideId* feature = findIf(GuideDefine::FuncGuideIdList, [guide](GuideId each) { return each >= guide; });
    if (!feature) return false;
    if (*feature == MergeServerGuide) return MergeServerController::get().getModel().isOpen();
    // A feature without a hero test, such as DragonGuide, counts as open at once. One with a test,
    // such as FashionGuide, needs a hero in the roster who passes it.
    return !findBy(kHeroTests, &HeroTest::guide, *feature) || findHeroFor(*feature);
}
