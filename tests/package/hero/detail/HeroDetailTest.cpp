/*
 * Checks the hero detail logic without opening a screen: which requests the controller sends, how
 * it takes a refusal, and how the model counts and sorts fusion recipes. The fusion tests replace
 * the config tables first and then add heroes one after another, since the results depend on both.
 */
#include "base/Ranges.h"
#include "package/hero/HeroDataFixture.h"
#include "package/hero/HeroFixture.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailProtocol.h"
#include "package/hero/detail/model/HeroDetailModel.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int kZhouYu = 10501, kSunCe = 10502, kCaoCao = 20510, kHuaTuo = 40502;

using HeroDetail = HeroFixture;
using HeroFusionTest = HeroDataFixture;

}  // namespace

TEST_F(HeroDetail, NoChangeOfEquipmentSendsNothing) {
    HeroDetailController& detail = HeroDetailController::get();
    const HeroId zhaoYun{"101"};
    detail.CSUnsetHeroEquip(zhaoYun, {});
    detail.CSSetHeroEquip(zhaoYun, {});
    // Each call gives an empty text if nothing of its kind was sent, so the joined text is empty
    // only if both are.
    EXPECT_EQ(game.lastSent<CS_UNSET_HERO_EQUIP>() + game.lastSent<CS_SET_HERO_EQUIP>(), "");
    detail.reqUpdgradeExclusiveEquip(zhaoYun, 2);
    EXPECT_EQ(game.lastSent<CS_UPGRADE_EXCLUSIVE_EQUIPS>(), R"({"heroId":"101","pos":2,"materialId":0})");
}

TEST_F(HeroDetail, ALevelAboveTheSwornHallsIsRefusedWithAToast) {
    // Listening has to start before the push, or an event would pass unheard and the check for
    // none would prove nothing.
    events.hear(Event::HERO_EQUIP_CHANGE);
    game.push(SC_UPGRADE_EXCLUSIVE_EQUIPS{.result = 5});
    EXPECT_TRUE(toasts("Sworn Hall"));
    EXPECT_THAT(events.take(), IsEmpty());
}

TEST_F(HeroFusionTest, NoHeroFillsTwoPlacesOfARecipe) {
    game.setTable("hero_star_config", R"({"1": {"hero_id": 10501, "star": 5, "fixed_hero": [[10501, 5, 1]],
        "other_hero": [[5, 0, 1], [5, 1, 1]]}})");
    const HeroFusion& fusion = HeroDetailController::get().getModel().getFusion();
    // A recipe is asked for by the star it leads to, 6, while its materials stand in the row of
    // the star it starts from, 5.
    const HeroFuseEntry recipe = fusion.getFuseCfgByHeroId(kZhouYu, 6).value();
    // Four places are needed: the rising hero, one fixed copy and two others. Each added hero must
    // raise the count by exactly one. Cao Cao still finds a place at the end, so Sun Ce must not
    // take the one that is open to both of them.
    for (int owned = 0; const int tid : {kZhouYu, kZhouYu, kSunCe, kCaoCao}) {
        own(tid, true);
        EXPECT_EQ(fusion.getHeroFuseNum(recipe), (HeroFusion::Progress{4, ++owned}));
    }
}

TEST_F(HeroFusionTest, CompletableRecipesComeFirst) {
    game.setTable("hero_fuse_config", R"({"1": [10401, 4, 5], "2": [10501, 5, 6], "3": [10502, 5, 6],
        "4": [40502, 5, 6], "5": [20510, 5, 6]})");
    game.setTable("hero_star_config", R"({"1": [10401, 4], "2": [10501, 5], "3": [10502, 5], "4": [40502, 5],
        "5": [20510, 5]})");
    const HeroFusion& fusion = HeroDetailController::get().getModel().getFusion();
    EXPECT_FALSE(fusion.checkFuseRedDoc());
    for (const int tid : {kZhouYu, kSunCe, kHuaTuo}) own(tid);
    const auto sorted = fusion.getFuseHeroBySort(fusion.getFuseListByCamp(CAMP::Any));
    // The three owned heroes have completable recipes and lead the list; within each group the
    // higher id stands first here.
    EXPECT_THAT(mapped(sorted.all, &HeroFuseEntry::hero_id), ElementsAre(kHuaTuo, kSunCe, kZhouYu, kCaoCao, 10401));
    // Two of the completable recipes belong to Wu, yet the camp is named once.
    EXPECT_THAT(fusion.updateRedDocState(sorted.completable), ElementsAre(CAMP::WU, CAMP::GOD));
    EXPECT_TRUE(fusion.checkFuseRedDoc());
}
