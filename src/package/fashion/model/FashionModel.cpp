/*
 * Keeps the hero skins and skill skins that the player owns, answers lookups about them and works
 * out their red dots. Each kind has its own OwnedSkins store, filled from server lists; the event
 * goes out only after the store has changed, so that listeners read the new state. Level-up and
 * activation dots are computed from the stores, the config rows and the held items whenever they
 * are asked for, while the event dot is a plain flag. Sale offers are stored without an event.
 */
#include "package/fashion/model/FashionModel.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/common/Holdings.h"
#include "package/common/KnownKeys.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/FashionProtocol.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/HeroTables.h"
#include "package/mainUI/MainUIEvents.h"

void FashionModel::updateFashion(const std::vector<ServerHeroFashions>& list) {
    for (const ServerHeroFashions& hero : list) {
        // Runs once per entry, so if a template comes twice in a list, the later entry replaces
        // the earlier one.
        _fashions.removeOfHero(hero.hero_tid);
        for (const ServerFashion& skin : hero.fashion_list)
            if (knownSkin(skin.id) != 0) guard([&] { _fashions.add(hero.hero_tid, skin); });
    }
    fireGlobalEvent(Event::Fashion_Data_Update);
}

void FashionModel::initSkillFashion(const std::vector<ServerSkillFashion>& list) {
    // Forgets the skins but not which templates' dots were seen, so a full list does not light
    // those again.
    _skillFashions.clear();
    for (const ServerSkillFashion& skin : list)
        if (isKnownRow(ConfigManager::getSkillFashionConfig, skin.id))
            guard([&] { _skillFashions.add(skin.hero_tid, skin); });
    fireGlobalEvent(Event::SkillFashion_Data_Update, {});
}

void FashionModel::updateSkillFashion(const std::vector<ServerSkillFashion>& list) {
    // Every named template is emptied before the first row is added. In a single pass, the second
    // of two rows for one template would wipe out the first.
    for (const ServerSkillFashion& skin : list) _skillFashions.removeOfHero(skin.hero_tid);
    for (const ServerSkillFashion& skin : list)
        if (isKnownRow(ConfigManager::getSkillFashionConfig, skin.id))
            guard([&] { _skillFashions.add(skin.hero_tid, skin); });
    // A template with several rows is named once for each of them.
    fireGlobalEvent(Event::SkillFashion_Data_Update,
                    mapped(list, [](const ServerSkillFashion& skin) { return skin.hero_tid.value; }));
}

// An owned skin can be at level 0 too, so this does not tell whether it is owned;
// getFashionVoByFashionId does.
int FashionModel::getFashionLvByFashionId(int id) const {
    const Ref<FashionVo> skin = _fashions.find(id);
    return skin ? skin->getLevel() : 0;
}

int FashionModel::getSkillFashionLv(int id) const {
    const Ref<SkillFashionVo> skin = _skillFashions.find(id);
    return skin ? skin->getLevel() : 0;
}

Ref<FashionVo> FashionModel::getIsHaveForeverFashion(int heroTid, int type) const {
    const Ref<FashionVo>* skin = findIf(getFashionListByHeroId(heroTid), [type](const Ref<FashionVo>& owned) {
        return owned->getIsForever() && owned->getCfg()->type == type;
    });
    return skin ? *skin : nullptr;
}

Ref<FashionVo> FashionModel::getIsHaveTimeLimitedSkinFashion(int heroTid, int type) const {
    const Ref<FashionVo>* skin = findIf(getFashionListByHeroId(heroTid), [type](const Ref<FashionVo>& owned) {
        // Goes by whether the skin has an expiry time, not by whether that time has passed.
        return !owned->getIsForever() && owned->getCfg()->type == type;
    });
    return skin ? *skin : nullptr;
}

const std::vector<RowKey<"fashion_config">>& FashionModel::getHeroAllFashionIDs(int heroTid) const {
    static const std::vector<RowKey<"fashion_config">> kNone;
    const auto hero = ConfigManager::getHeroConfig(heroTid);
    return hero ? hero->fashion : kNone;
}

// Lit while the hero owns none of his skins and an item for at least one is held. Owning one of
// three keeps it off, even if the item of another is in the bag.
bool FashionModel::getCanActivateSkinRedById(int heroTid) const {
    const auto& ids = getHeroAllFashionIDs(heroTid);
    return std::ranges::none_of(ids, [this](int id) { return _fashions.contains(id); }) &&
           std::ranges::any_of(ids, [](int id) { return Holdings::count(ConfigManager::getFashionCfg(id)->tid) > 0; });
}

bool FashionModel::getCanUpLvRedById(int heroTid) const {
    return _fashions.hasLevelUpDot(heroTid, getHeroAllFashionIDs(heroTid));
}

bool FashionModel::getSkillFashionUpLvRedById(int heroTid) const {
    const auto hero = ConfigManager::getHeroConfig(heroTid);
    return hero && _skillFashions.hasLevelUpDot(heroTid, hero->skill_fashion);
}

void FashionModel::setFashionNotRed(int heroTid) {
    // A template is marked as seen only while its dot is lit, so opening the hero earlier does not
    // suppress a dot that lights up later. Once marked, the dot is off and a second call fires
    // nothing.
    if (!getCanUpLvRedById(heroTid)) return;
    _fashions.silence(heroTid);
    fireGlobalEvent(Event::Fashion_UpLevel_Red);
}

void FashionModel::setSkillFashionNotRed(int heroTid) {
    if (!getSkillFashionUpLvRedById(heroTid)) return;
    _skillFashions.silence(heroTid);
    fireGlobalEvent(Event::SkillFashion_UpLevel_Red);
}

void FashionModel::setFashionLiuBeiRed(bool isRed) {
    // Starts out true, and the event is fired even if the value stays the same.
    _fashionLiuBeiRed = isRed;
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_FashionGodLiuBei});
}

void FashionModel::parseHeroFashionDirect(const std::vector<ServerSkinPrice>& entries) {
    for (const ServerSkinPrice& entry : entries) _dicFashionDirect[entry.fashion_id] = {entry.pay_id, entry.price};
}

int FashionModel::getFashionPayId(int fashionId) const {
    return getOr(_dicFashionDirect, fashionId).payId;
}

double FashionModel::getFashionPrice(int fashionId) const {
    return getOr(_dicFashionDirect, fashionId).price;
}
