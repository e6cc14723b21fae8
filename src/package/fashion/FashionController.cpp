/*
 * Connects the fashion screens with the model and the server, for two kinds of looks that run side
 * by side: hero fashions and skill fashions. The req methods only send a message and change
 * nothing locally; the model is updated when the server's packets reach the onSC handlers, which
 * registerSocketHandler() has to bind first. Between them stand the openers for the views and
 * lookups that join the config tables with what the player owns.
 */
#include "package/fashion/FashionController.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/config/ConfigManager.h"
#include "package/common/KnownKeys.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/FashionProtocol.h"
#include "package/fashion/FashionTables.h"
#include "package/fashion/model/FashionModel.h"
#include "package/hero/HeroTables.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSkinWon{11280}, kSkinWorn{352};

/// Adds of each look the owned variants, or else the first; the looks come in the order of their first variants.
template <class Ids, class Row, class IsOwned>
void addLooks(std::vector<int>& list, const Ids& ids, const ConfigGetter<Row>& table, IsOwned isOwned) {
    std::vector<int> types;
    // Types are collected in order of first appearance. With ids 11, 12 and 21 of types 1, 1 and
    // 2, and only 12 owned, types is 1, 2 and the list gains 12, then 21 for the look not owned.
    for (const int id : ids) insertUnique(types, table(id)->type);
    for (const int type : types) {
        // Each type came from one of the ids, so variants holds at least one entry and front() is
        // valid.
        const auto variants = filtered(ids, [&](int id) { return table(id)->type == type; });
        const auto owned = filtered(variants, isOwned);
        if (owned.empty())
            list.push_back(variants.front());
        else
            appendAll(list, owned);
    }
}

}  // namespace

void FashionController::registerSocketHandler() {
    handle(&FashionController::onSCSendHeroFashion, &FashionController::onSCUpdateHeroFashion,
           &FashionController::onSCGetHeroFashion, &FashionController::onSCChangeHeroFashion,
           &FashionController::onSCHeroFashionDirect);
    handle(&FashionController::onSCSendHeroSkillFashion, &FashionController::onSCUpdateHeroSkillFashion,
           &FashionController::onSCGetHeroSkillFashion, &FashionController::onSCChangeHeroSkillfashion);
}

void FashionController::openFashionView(int heroTid, bool isPreview) {
    Game().UI.openUI(UI::FashionView, {heroTid, isPreview});
    getModel().setFashionNotRed(heroTid);
}

void FashionController::openSkillFashionView(int heroTid) {
    Game().UI.openUI(UI::SkillFashionView, heroTid);
}

void FashionController::openFashionTipsView(const FashionTipsArgs& args) {
    Game().UI.openUI(UI::FashionTipsView, args);
}

void FashionController::openFashionAwardView(int heroTid, int fashionId) {
    Game().UI.openUI(UI::FashionAwardView, {heroTid, fashionId});
}

std::vector<int> FashionController::getHeroFashionList(int heroTid) const {
    // The list starts with 0, the entry for no fashion, so it is not empty even for a hero without
    // any; getSkillFashionList() has no such entry.
    std::vector<int> list{0};
    addLooks(list, getModel().getHeroAllFashionIDs(heroTid), ConfigManager::getFashionCfg,
             [this](int id) { return getModel().getFashionVoByFashionId(id) != nullptr; });
    return list;
}

ConfigRow<FashionCfg> FashionController::getFashionCfgByItemTid(int itemTid) const {
    // Searches through the table, since its rows are keyed by fashion id and not by item.
    return ConfigManager::getFashionCfg().findIf([itemTid](const FashionCfg& skin) { return skin.tid == itemTid; });
}

int FashionController::getFashionHeroIcon(int heroTid, int fashionId) const {
    // When knownSkin() gives 0 the hero's own icon is used, so heroTid needs a config row in that
    // case.
    const int skin = knownSkin(fashionId);
    return skin != 0 ? ConfigManager::getFashionCfg(skin)->icon : ConfigManager::getHeroConfig(heroTid)->icon;
}

int FashionController::getFashionHeroModel(int heroTid, int fashionId) const {
    const int skin = knownSkin(fashionId);
    return skin != 0 ? ConfigManager::getFashionCfg(skin)->model : ConfigManager::getHeroConfig(heroTid)->model;
}

std::vector<int> FashionController::getSkillFashionList(int heroTid) const {
    std::vector<int> list;
    if (const auto hero = ConfigManager::getHeroConfig(heroTid))
        addLooks(list, hero->skill_fashion, ConfigManager::getSkillFashionConfig,
                 [this](int id) { return getModel().getSkillFashionVoById(id) != nullptr; });
    return list;
}

ConfigRow<SkillFashionCfg> FashionController::getSkillFashionIdByItemTid(int itemTid) const {
    return ConfigManager::getSkillFashionConfig().findIf(
        [itemTid](const SkillFashionCfg& skin) { return skin.tid == itemTid; });
}

Ref<SkillFashionVo> FashionController::getHaveSkillFashionByItemTid(int itemTid) const {
    // The item's first value is the hero's tid. The result is the first skill fashion in that
    // hero's configured order that the player owns, or null if there is none. The item and the
    // hero both need a config row.
    const int heroTid = at(ConfigManager::getItemConfig(itemTid)->value, 0);
    for (const int id : ConfigManager::getHeroConfig(heroTid)->skill_fashion)
        if (const Ref<SkillFashionVo> skin = getModel().getSkillFashionVoById(id)) return skin;
    return nullptr;
}

bool FashionController::getIsAwaken(int skillFashionId, int level, int position) const {
    const auto skin = ConfigManager::getSkillFashionConfig(skillFashionId);
    // Position 0 never matches, as awaken 0 is ruled out. With a single row for level 5 and awaken
    // 2, position 2 is awakened from level 5 on, and at level 4 the answer is false.
    return skin && std::ranges::any_of(skin->lv_attr, [&](const auto& row) {
               return row.first <= level && row.second.awaken != 0 && row.second.awaken == position;
           });
}

void FashionController::reqChangeHeroFashion(int tid, int fashionId) {
    sendMsg(CS_CHANGE_HERO_FASHION{tid, fashionId});
}

void FashionController::reqSkinUpgrade(int tid, int fashionId) {
    sendMsg(CS_UP_HERO_FASHION{tid, fashionId});
}

void FashionController::reqSellHeroFashion(int tid, int fashionId) {
    sendMsg(CS_SELL_HERO_FASHION{tid, fashionId});
}

void FashionController::reqShareFashion(int fashionId, ChatDefine::channelID channel) {
    sendMsg(CS_SHARE_FASHION{fashionId, channel});
}

void FashionController::reqChangeHeroSkillFashion(int tid, int id) {
    sendMsg(CS_CHANGE_HERO_SKILL_FASHION{tid, id});
}

void FashionController::reqUpHeroSkillFashion(int tid, int id) {
    sendMsg(CS_UP_HERO_SKILL_FASHION{tid, id});
}

void FashionController::reqSellHeroSkillFashion(int tid, int id) {
    sendMsg(CS_SELL_HERO_SKILL_FASHION{tid, id});
}

void FashionController::onSCSendHeroFashion(const SC_SEND_HERO_FASHION& packet) {
    // Send and update packets for hero fashions go through the same model call, unlike those for
    // skill fashions, which have one each.
    getModel().updateFashion(packet.list);
}

void FashionController::onSCUpdateHeroFashion(const SC_UPDATE_HERO_FASHION& packet) {
    getModel().updateFashion(packet.list);
}

void FashionController::onSCGetHeroFashion(const SC_GET_HERO_FASHION& packet) {
    // The award window opens only for a known skin; the tip comes in either case.
    if (knownSkin(packet.fashionId) != 0) openFashionAwardView(packet.hero_tid, packet.fashionId);
    TipsController::get().showTips(kSkinWon);
}

void FashionController::onSCChangeHeroFashion(const SC_CHANGE_HERO_FASHION& packet) {
    if (packet.result == kSuccess) TipsController::get().showTips(kSkinWorn);
}

void FashionController::onSCSendHeroSkillFashion(const SC_SEND_HERO_SKILL_FASHION& packet) {
    getModel().initSkillFashion(packet.list);
}

void FashionController::onSCUpdateHeroSkillFashion(const SC_UPDATE_HERO_SKILL_FASHION& packet) {
    getModel().updateSkillFashion(packet.list);
}

void FashionController::onSCGetHeroSkillFashion(const SC_GET_HERO_SKILL_FASHION& packet) {
    openSkillFashionView(packet.hero_tid);
}

void FashionController::onSCChangeHeroSkillfashion(const SC_CHANGE_HERO_SKILLFASHION& packet) {
    // Any other result is passed over without a message. On success only the event is fired, with
    // the hero's tid; the model is not changed here.
    if (packet.result == kSuccess) fireGlobalEvent(Event::Hero_Change_SkillFashion, packet.hero_tid);
}

void FashionController::onSCHeroFashionDirect(const SC_HERO_FASHION_DIRECT& packet) {
    getModel().parseHeroFashionDirect(packet.prices);
}
