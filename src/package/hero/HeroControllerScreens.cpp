/*
 * Opens and closes the hero screens, and decides for some of them whether the player may enter.
 * Most methods hand their arguments straight to the UI. The gated ones compare the king's level or
 * ask another controller first, then return quietly, show a tip or open a different screen. The
 * info cards for own heroes, bare heroes and monsters differ in how their attributes are computed,
 * but all end in showHeroInfo.
 */
#include "base/Numbers.h"
#include "package/common/KnownKeys.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/friend/FriendController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/hero/companion/HeroCompanionProtocol.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/hero/recycle/HeroRecycleScreens.h"
#include "package/hero/stone/HeroStoneScreens.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSacrificeLocked{901};
// The id of a system parameter, not a level: getHeroSacrificeUnlockLevel looks up the value stored
// under 168.
constexpr ParamId<int> kSacrificeLevel{168};

// The same four attributes that open the longer list below. The bare hero card shows no others.
constexpr std::array kBaseCardAttrs{ATTR::ATK, ATTR::HP, ATTR::DEF, ATTR::SPEED};
// An attribute absent from this list does not reach the card, even if HeroCalculate gives a total
// for it.
constexpr std::array kCardAttrs{ATTR::ATK,
                                ATTR::HP,
                                ATTR::DEF,
                                ATTR::SPEED,
                                ATTR::CRITICAL,
                                ATTR::CRITICAL_HARM,
                                ATTR::CONTROL,
                                ATTR::CONTROL_DODGE,
                                ATTR::CRITICAL_DODGE,
                                ATTR::HIT,
                                ATTR::HURT_AVOID,
                                ATTR::EVADE,
                                ATTR::CURE,
                                ATTR::CURED,
                                ATTR::HARM_DEEPEN,
                                ATTR::PHYSICS_HARM,
                                ATTR::MAGIC_HARM,
                                ATTR::PHYSICS_HARM_DODGE,
                                ATTR::MAGIC_HARM_DODGE};

int kingLevel() {
    return KingData::get().getLevel();
}

// Works as a filter as well as a rounding step: only the listed attributes are copied. With
// kBaseCardAttrs, a total for CRITICAL is dropped while ATK stays.
AttrMap rounded(const AttrMap& totals, std::span<const int> attrs) {
    AttrMap shown;
    for (const int attr : attrs) shown.set(attr, static_cast<double>(rounding(totals[attr])));
    return shown;
}

}  // namespace

void HeroController::openHeroView(const HeroViewArgs& args) {
    Game().UI.openUI(UI::HeroView, args);
}

// Passes on only the id, tid and star, not the hero itself. The hero must not be null, since it is
// read at once.
void HeroController::openHeroView(const Ref<HeroVo>& hero) {
    openHeroView({.id = hero->getId(), .tid = hero->getTid(), .star = hero->getStar()});
}

void HeroController::openHeroAttrTipsView(int heroTid, int star) {
    Game().UI.openUI(UI::HeroAttrTipsView, {.tid = heroTid, .star = star});
}

// An unknown skill id opens nothing and gives no message, so callers need not test the id
// themselves.
void HeroController::openHeroSkillTipsView(int skillId, const Ref<HeroVo>& hero) {
    if (isKnownSkill(skillId)) Game().UI.openUI(UI::HeroSkillTipsView, {skillId, hero});
}

void HeroController::openHeroFuseView(std::optional<int> tid, std::optional<int> star) {
    Game().UI.openUI(UI::HeroFuseView, {tid, star});
}

// A gain that arrives while the effect is on screen is dropped, not queued. From oldFight 1000, an
// addFight of 0 or -20 returns at once, while 50 opens the view with 1000 and 50.
void HeroController::showHeroUpFightEffectView(Amount oldFight, Amount addFight, const AttrMap& addAttrList) {
    if (addFight <= 0 || Game().UI.getIsOpenUI(UI::HeroFightUpEffectView)) return;
    Game().UI.openUI(UI::HeroFightUpEffectView, {oldFight, addFight, addAttrList});
}

void HeroController::showHeroInfo(const HeroInfoViewArgs& args) {
    Game().UI.openUI(UI::HeroInfoView, args);
}

void HeroController::showMyHeroInfo(const Ref<HeroVo>& hero) {
    // The holy is looked up by the hero's camp and may be null. Its level and step then count as 0
    // on the card.
    const Ref<HeroHolyVo> holy = HeroBagController::get().getModel().getHolies().getHolyVo(hero->getCamp());
    showHeroInfo({.heroVo = hero,
                  .guild_skill_lv = KingData::get().getGuildLvl(),
                  .holy_lv = holy ? holy->getLv() : 0,
                  .holy_step = holy ? holy->getStep() : 0,
                  .attr_list = rounded(HeroCalculate::calHeroAttrList(*hero), kCardAttrs)});
}

// Builds a fresh HeroVo from the tid, level, star and step alone. Whatever else the player's hero
// carries stays out of the attributes, and the hero itself is not changed.
void HeroController::showMyBaseHeroInfo(const Ref<HeroVo>& hero) {
    const auto bare = make<HeroVo>();
    // Comes before the setters, so that nothing it fills in can overwrite the level, star and step
    // copied from the real hero.
    bare->initDataByTid(hero->getTid());
    bare->setLevel(hero->getLevel());
    bare->setStar(hero->getStar());
    bare->setStep(hero->getStep());
    bare->resetSkillList2();
    showHeroInfo({.heroVo = bare,
                  .guild_skill_lv = 0,
                  .holy_lv = 0,
                  .holy_step = 0,
                  .attr_list = rounded(HeroCalculate::calHeroBaseAttrList(*bare), kBaseCardAttrs),
                  .source = HeroDefine::Hero_Info_Source_Type::CrossBoss});
}

// Uses the base calculation, like the bare hero, but with the long attribute list. The sworn
// skill, disha and arti levels are set to 0 outright instead of being left to the defaults of the
// arguments.
void HeroController::showMonsterInfo(int tid, int star, int level) {
    const auto monster = make<HeroDemoVo>(tid, star);
    monster->setLevel(level);
    showHeroInfo({.heroVo = monster,
                  .guild_skill_lv = 0,
                  .holy_lv = 0,
                  .holy_step = 0,
                  .attr_list = rounded(HeroCalculate::calHeroBaseAttrList(*monster), kCardAttrs),
                  .swornSkillLV = 0,
                  .dishaLv = 0,
                  .artiLv = 0,
                  .artiRefLv = 0,
                  .source = HeroDefine::Hero_Info_Source_Type::CrossBoss});
}

// Opens nothing itself; it only asks FriendController to request the other player's hero.
void HeroController::showOtherKingHero(const PlayerId& playerId, const HeroId& heroId) {
    FriendController::get().reqGetHeroInfo(playerId, heroId);
}

void HeroController::openHeroBagView(HeroBagPage page, std::optional<int> subTab) {
    // A page outside the range falls back to Heroes, so the tests below see only valid pages. This
    // relies on Heroes being the first value of the enum and Dragon the last.
    if (page < HeroBagPage::Heroes || page > HeroBagPage::Dragon) page = HeroBagPage::Heroes;
    if (page == HeroBagPage::Holy && !HeroBagController::get().isHolyOpen(true)) return;
    // Two gates in order. With an unlock level of 60, a king at 59 gets no screen at all; at 60
    // with tasks still open the support task view appears instead of the bag; with all tasks done
    // the bag opens on the dragon page.
    if (page == HeroBagPage::Dragon) {
        DragonController& dragon = DragonController::get();
        if (kingLevel() < dragon.getModel().getDragonUnlockLv()) return;
        if (!dragon.getModel().isUnlockAllTask()) return dragon.openDragonSupportTaskView();
    }
    Game().UI.openUI(UI::HeroBagView, {page, subTab});
}

void HeroController::closeHeroBagView() {
    Game().UI.closeUI(UI::HeroBagView);
}

void HeroController::openCatalogueView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_Catalogue, true)) Game().UI.openUI(UI::HeroCatalogueView);
}

int HeroController::getHeroSacrificeUnlockLevel() const {
    return ConfigManager::getSystemParam(kSacrificeLevel);
}

void HeroController::openHeroSacrificeView(int tabIndex) {
    // The unlock level itself is enough: with a parameter of 30, level 29 gets the tip and level
    // 30 gets the view.
    if (kingLevel() < getHeroSacrificeUnlockLevel()) return TipsController::get().showTips(kSacrificeLocked);
    Game().UI.openUI(UI::HeroSacrificeView, {tabIndex});
}

// The same tips screen serves heroes, fragments and stones, so this closes it whichever of them it
// shows.
void HeroController::closeHeroSacrificeTipsView() {
    Game().UI.closeUI(UI::HeroSacrificeTipsView);
}

// Needs a row for Func_ID_HeroDisplace in the module table, because the result of the lookup is
// dereferenced directly.
bool HeroController::isDisplaceOpen() const {
    return kingLevel() >= ConfigManager::getModuleOpenCfg(Func_ID_HeroDisplace)->open_level;
}

void HeroController::openHeroDisplaceView(int tabIndex) {
    // The refusal text comes from the same table row as the level, so changing one there usually
    // means changing the other.
    if (!isDisplaceOpen())
        return TipsController::get().showTips(ConfigManager::getModuleOpenCfg(Func_ID_HeroDisplace)->open_condition);
    Game().UI.openUI(UI::HeroDisplaceView, {tabIndex});
}

void HeroController::openStoneTipsView(const StoneTipsArgs& args) {
    Game().UI.openUI(UI::StoneTipView, args);
}

void HeroController::openFakeStoneTipsView(const FakeStoneTipsArgs& args) {
    Game().UI.openUI(UI::FakeStoneTipView, args);
}

void HeroController::openFuShiResolveView() {
    Game().UI.openUI(UI::FuShiResolveView);
}

void HeroController::openLotteryEnterView() {
    Game().UI.openUI(UI::LotteryEnterView);
}

void HeroController::openFushiLotteryView() {
    Game().UI.openUI(UI::FushiLotteryView);
}

void HeroController::openLotteryGemView() {
    Game().UI.openUI(UI::LotteryGemView);
}

// Makes a temporary totem by feeding the values through parseServerData, in the order type, level,
// step, hero id. The tips can thus show a totem from plain numbers.
void HeroController::openTotemTipsView(int type, int level, int step, const HeroId& heroId) {
    const auto totem = make<TotemVo>(type);
    totem->parseServerData({type, level, step, heroId});
    Game().UI.openUI(UI::TotemTipsView, totem);
}

void HeroController::openFlagTipsView(const Ref<ItemVo>& flag, bool isShowBtn, bool isSwornStage) {
    Game().UI.openUI(UI::FlagTipsView, {flag, isShowBtn, isSwornStage});
}

// For a flag known only by its tid: wraps it in a temporary item with a count of 1 and turns the
// button off.
void HeroController::openFlagTipsView(int flagTid, bool isSwornStage) {
    openFlagTipsView(PropsController::createBaseItemVo({flagTid, 1}), false, isSwornStage);
}

void HeroController::openViceHeroResolveView() {
    Game().UI.openUI(UI::ViceHeroResolveView);
}

void HeroController::openDragonBossList() {
    Game().UI.openUI(UI::DragonBossListView);
}

// The screen behind this method is DragonVeinView, so search for that id when following the call.
void HeroController::openDragonDestingyView() {
    Game().UI.openUI(UI::DragonVeinView);
}

void HeroController::openDragonDestinyBattleSuccView(const Ref<VideoVsRecord>& record) {
    Game().UI.openUI(UI::DragonDestinyBattleSuccView, record);
}
