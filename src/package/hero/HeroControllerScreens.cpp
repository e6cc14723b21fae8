#include "base/Numbers.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/friend/FriendController.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenTables.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroControllerKit.h"
#include "package/hero/model/vo/HeroHolyVo.h"

using namespace HeroControllerKit;

namespace {

constexpr TextId kHolyLocked{13475};
constexpr TextId kSacrificeLocked{901};
constexpr ParamId<int> kHolyLevel{273};
constexpr ParamId<int> kSacrificeLevel{168};

constexpr std::array kBaseCardAttrs{ATTR::ATK, ATTR::HP, ATTR::DEF, ATTR::SPEED};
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

AttrMap rounded(const AttrMap& totals, std::span<const int> attrs) {
    AttrMap shown;
    for (const int attr : attrs) shown.set(attr, static_cast<double>(rounding(totals[attr])));
    return shown;
}

}  // namespace

void HeroController::openHeroBagView(HeroBagPage page, std::optional<int> subTab) {
    if (page < HeroBagPage::Heroes || page > HeroBagPage::Dragon) page = HeroBagPage::Heroes;
    if (page == HeroBagPage::Holy && kingLevel() < ConfigManager::getSystemParam(kHolyLevel))
        return TipsController::get().showTips(kHolyLocked);
    if (page == HeroBagPage::Dragon) {
        DragonController& dragon = DragonController::get();
        if (kingLevel() < dragon.getModel().getDragonUnlockLv()) return;
        if (!dragon.getModel().isUnlockAllTask()) return dragon.openDragonSupportTaskView();
    }
    notBuiltScreen("herodetail", UI::HeroBagView, {page, subTab});
}

void HeroController::showHeroUpFightEffectView(Amount oldFight, Amount addFight, const AttrMap& addAttrList) {
    if (addFight <= 0 || Game().UI.getIsOpenUI(UI::HeroFightUpEffectView)) return;
    // Nobody asked for it, so nobody is told that it is missing.
    if (!isBuilt(UI::HeroFightUpEffectView)) return notBuilt("herodetail");
    Game().UI.openUI(UI::HeroFightUpEffectView, {oldFight, addFight, addAttrList});
}

void HeroController::showMyHeroInfo(const Ref<HeroVo>& hero) {
    const Ref<HeroHolyVo> holy = getModel().getHolies().getHolyVo(hero->getCamp());
    showHeroInfo({.heroVo = hero,
                  .guild_skill_lv = KingData::get().getGuildLvl(),
                  .holy_lv = holy ? holy->getLv() : 0,
                  .holy_step = holy ? holy->getStep() : 0,
                  .attr_list = rounded(HeroCalculate::calHeroAttrList(*hero), kCardAttrs)});
}

void HeroController::showMyBaseHeroInfo(const Ref<HeroVo>& hero) {
    const auto bare = make<HeroVo>();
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

int HeroController::getHeroSacrificeUnlockLevel() const {
    return ConfigManager::getSystemParam(kSacrificeLevel);
}

void HeroController::openHeroSacrificeView(int tabIndex) {
    if (kingLevel() < getHeroSacrificeUnlockLevel()) return TipsController::get().showTips(kSacrificeLocked);
    notBuiltScreen("herodetail", UI::HeroSacrificeView, {tabIndex});
}

bool HeroController::isDisplaceOpen() const {
    return kingLevel() >= ConfigManager::getModuleOpenCfg(Func_ID_HeroDisplace)->open_level;
}

void HeroController::openHeroDisplaceView(int tabIndex) {
    if (!isDisplaceOpen())
        return TipsController::get().showTips(ConfigManager::getModuleOpenCfg(Func_ID_HeroDisplace)->open_condition);
    notBuiltScreen("herodetail", UI::HeroDisplaceView, {tabIndex});
}

void HeroController::openCatalogueView() {
    if (FuncOpenController::get().isFuncOpen(Func_ID_Catalogue, true))
        notBuiltScreen("herodetail", UI::HeroCatalogueView);
}

void HeroController::closeHeroBagView() {
    Game().UI.closeUI(UI::HeroBagView);
}

void HeroController::openHeroView(const HeroViewArgs& args) {
    notBuiltScreen("herodetail", UI::HeroView, args);
}

void HeroController::openHeroView(const Ref<HeroVo>& hero) {
    openHeroView({.id = hero->getId(), .tid = hero->getTid()});
}

void HeroController::openHeroAttrTipsView(int heroTid, int star) {
    notBuiltScreen("herodetail", UI::HeroAttrTipsView, {.tid = heroTid, .star = star});
}

void HeroController::openTalentListView() {
    notBuiltScreen("herodetail", UI::HeroTalentListView);
}

void HeroController::openSelectHeroView(const HeroSelectViewArgs& args) {
    notBuiltScreen("herodetail", UI::HeroSelectView, args);
}

void HeroController::showHeroInfo(const HeroInfoViewArgs& args) {
    notBuiltScreen("herodetail", UI::HeroInfoView, args);
}

void HeroController::showOtherKingHero(const PlayerId& playerId, const HeroId& heroId) {
    FriendController::get().reqGetHeroInfo(playerId, heroId);
}

void HeroController::closeHeroSacrificeTipsView() {
    Game().UI.closeUI(UI::HeroSacrificeTipsView);
}

void HeroController::openHeroFuseView(std::optional<int> tid, std::optional<int> star) {
    notBuiltScreen("herodetail", UI::HeroFuseView, {tid, star});
}

void HeroController::openCatalogueUpgradeView(int catalogueId) {
    notBuiltScreen("herodetail", UI::HeroCatalogueUpgradeView, catalogueId);
}

void HeroController::openFigureChangeView() {
    notBuiltScreen("herodetail", UI::HeroFigureChangeView);
}
