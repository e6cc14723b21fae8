/*
 * Keeps what the server reports about chapters, tries and shop purchases, and answers the
 * questions that views ask of it. The update methods store a packet first and fire their global
 * events last, so that listeners read the new state. The chapter being fought, derived in
 * updateChapters, also decides which goods the shop shows and where the search for a stage begins.
 */
#include "package/heaven/model/HeavenModel.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/vo/HeavenVo.h"

void HeavenModel::updateChapters(const std::vector<ServerHeavenChapter>& chapters) {
    // Counted anew from this packet, so the packet has to name all open chapters, not just changed
    // ones.
    _curMaxChapter = 0;
    std::optional<int> fighting;
    for (const ServerHeavenChapter& entry : chapters) {
        Ref<HeavenVo>& chapter = _chapterList[entry.chapter];
        // A known chapter keeps its object, and with it the stages and star awards already loaded.
        if (!chapter) chapter = make<HeavenVo>(entry.chapter);
        chapter->setState(entry);
        if (chapter->getIsOpen()) ++_curMaxChapter;
        if (chapter->getIsFighting()) fighting = entry.chapter;
    }
    // With chapters 1 and 2 passed and 3 locked, nothing is being fought and the count of open
    // ones, 2, is taken. This relies on chapters opening in order from 1.
    _curFightingChapter = fighting.value_or(_curMaxChapter);
    fireGlobalEvent(Event::HeavenServerDataInit);
}

void HeavenModel::updateTimes(const SC_HEAVEN_DUP_TIMES_INFO& times) {
    _times = times;
    fireGlobalEvent(Event::HeavenCountChange);
}

void HeavenModel::updateStarAwards(const SC_HEAVEN_DUP_STAR_AWARD& packet) {
    const Ref<HeavenVo> chapter = getHeavenVo(packet.chapter);
    if (!chapter) return;
    chapter->setStarAwards(packet.awards);
    // setStarAwards has recomputed whether an award waits, so the red dot can be asked for again.
    fireGlobalEvent(Event::HeavenAwardChange, packet.chapter);
    fireGlobalEvent(Event::HeavenPrayRedDotUpdate);
}

void HeavenModel::updateDups(const SC_HEAVEN_DUP_INFO& packet) {
    const Ref<HeavenVo> chapter = getHeavenVo(packet.chapter);
    if (!chapter) return;
    chapter->setDups(packet.stages);
    fireGlobalEvent(Event::HeavenDupChange);
}

Ref<HeavenVo> HeavenModel::getHeavenVo(int chapter) const {
    return getOr(_chapterList, chapter);
}

std::vector<Ref<HeavenVo>> HeavenModel::getShowChapterList() const {
    std::vector<Ref<HeavenVo>> shown;
    // Stops at the first number that is unknown: with 1, 2 and 4 known, 4 is not listed.
    for (int number = 1; const Ref<HeavenVo> chapter = getHeavenVo(number); ++number)
        if (chapter->getShow()) shown.push_back(chapter);
    return shown;
}

Ref<HeavenDupVo> HeavenModel::getFightingDupVo(int dupId) const {
    // Searches downwards, so the newest chapter is tried first. getDupVo makes a chapter's stages
    // if need be, so this works before their packet has come.
    for (int number = _curFightingChapter; number > 0; --number)
        if (const Ref<HeavenVo> chapter = getHeavenVo(number))
            if (const Ref<HeavenDupVo> stage = chapter->getDupVo(dupId)) return stage;
    return nullptr;
}

bool HeavenModel::getHasRedPt() const {
    // While the function is closed the dot stays dark, whatever waits.
    if (!FuncOpenController::get().isFuncOpen(FUNC_ID_HEAVEN)) return false;
    const auto hasAward = [](const auto& entry) { return entry.second->getIsOpen() && entry.second->getAwardCanGet(); };
    return getCount() > 0 || std::ranges::any_of(_chapterList, hasAward) || hasPrayRedDot();
}

std::vector<HeavenGoodsCfg> HeavenModel::getShowGoodsList(int shopType) const {
    const auto shop = ConfigManager::getHeavenShopCfg(shopType);
    if (!shop) return {};
    // The comparison is strict: goods with notice_chapter 3 appear once chapter 4 is being fought.
    // Before the chapters have come the current one is 0, and goods with 0 are hidden too.
    return filtered(shop->item_list,
                    [this](const HeavenGoodsCfg& goods) { return goods.notice_chapter < _curFightingChapter; });
}

int HeavenModel::getGoodsBuyedNum(int shopType, int goodsIndex) const {
    // Looks up without inserting; a tab or goods without an entry count as 0 purchases.
    const auto* purchases = findValue(_buyedShopDic, shopType);
    const int* count = purchases ? findValue(*purchases, goodsIndex) : nullptr;
    return count ? *count : 0;
}

void HeavenModel::updateShop(const SC_HEAVEN_SHOP_INFO& packet) {
    std::map<int, int>& purchases = _buyedShopDic[packet.shopType];
    // A packet with entries is merged, and its counts replace the old ones rather than add to
    // them: {1: 2} and then {3: 1} gives both.
    if (packet.purchases.empty()) purchases.clear();
    for (const ServerHeavenPurchases& goods : packet.purchases) purchases[goods.goodsIndex] = goods.count;
    fireGlobalEvent(Event::HeavenShopChange);
}
