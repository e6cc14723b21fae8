/*
 * Holds what the server has sent about the player's beauties and derives attribute totals and red
 * dots from it. Packets change the owned records, then go through `onBeautiesChanged`, which
 * rebuilds the totals before it tells the listeners. The checks for raising a beauty hand her
 * levels and `Holdings::count` to `BeautyRules`. Book beauties are built from the tables on each
 * request and stay apart from the owned ones, so they add nothing to the totals.
 */
#include "package/beauty/model/BeautyModel.h"

#include "base/Ranges.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/common/Holdings.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/mainUI/MainUIEvents.h"
#include "platform/device/KeyValueStore.h"

using BeautyDefine::kAwardAttrs;

namespace {

// The player's id comes first, so that players on the same device keep separate choices.
std::string oneKeyFlag() {
    return fmt::format("{}{}", KingData::get().getPlayerId(), BeautyDefine::DB_KEY_BEAUTY_2);
}

Ref<BeautyVo> makeBookBeauty(int id) {
    // The slim level has to be found first, because the top award level depends on it; skill and
    // favour have tops of their own. Without slim rows she stands at level 1 with no attributes.
    const int level = BeautyRules::getTopLevel(id);
    const auto row = BeautyRules::getSlim(id, level);
    return make<BeautyVo>(ServerBeautySlim{id, level}, row ? row->total_attr : AttrValues(),
                          ServerBeautyGrowth{BeautyRules::getTopAwardLevel(id, level),
                                             BeautyRules::getTopSkillLevel(id), BeautyRules::getTopFavorLevel(id)});
}

}  // namespace

void BeautyModel::resetData() {
    _beauties.clear();
    _totalAttrs = {};
    _energy = {};
    _stories.clear();
    _intimacy = _maxIntimacy = 0;
    _isVisitedToday = _hasBeautyInfo = _hasStoryInfo = false;
    // These marks start as true, unlike the flags above, so a reset makes the player look at
    // everything again.
    _isShowRedPt = _isShowStoryRedPt = _isShowBarrage = true;
}

void BeautyModel::parseBeautyInfo(const SC_BEAUTY_INFO& packet) {
    for (int index = 0; const ServerBeautySlim& slim : packet.beauties) {
        // Growth is matched to the beauties by position, not by id, so the index has to advance
        // with each beauty.
        const ServerBeautyGrowth growth = atOr(packet.growth, index++);
        _beauties.fill(slim.id, [&](BeautyVo& beauty) {
            beauty.setSlim(slim, packet.attrs);
            beauty.setGrowth(growth);
        });
    }
    // Set before the events, because `hasBeautyRedPt` answers false until then and listeners may
    // ask at once.
    _hasBeautyInfo = true;
    onBeautiesChanged();
    fireGlobalEvent(Event::MainUI_Update_Func);
}

void BeautyModel::parseBeautyEnergyInfo(const SC_BEAUTY_ENERGY_INFO& packet) {
    _energy = packet;
    fireGlobalEvent(Event::BEAUTY_ENERGY_INFO_UPDATE);
}

void BeautyModel::parseBeautySlim(const SC_BEAUTY_SLIM& packet) {
    // Only beauties already owned are updated; other ids are passed over. The totals are rebuilt
    // and the event fired even if none matched.
    for (const ServerBeautySlim& slim : packet.beauties)
        if (const Ref<BeautyVo> beauty = getBeautyVo(slim.id)) beauty->setSlim(slim, packet.attrs);
    onBeautiesChanged();
}

void BeautyModel::parseBeautyAward(const SC_BEAUTY_AWARD& packet) {
    const Ref<BeautyVo> beauty = getBeautyVo(packet.beautyId);
    // A level for a beauty who is not owned is dropped without an event.
    if (!beauty) return;
    beauty->setAwardLv(packet.level);
    onBeautiesChanged();
}

void BeautyModel::parseBeautySkillUpgrade(const SC_BEAUTY_SKILL_UPGRADE& packet) {
    const Ref<BeautyVo> beauty = getBeautyVo(packet.beautyId);
    if (!beauty) return;
    beauty->setSkillLv(packet.level);
    onBeautiesChanged();
}

void BeautyModel::parseBeautyPatronize(const SC_BEAUTY_PATRONIZE& packet) {
    const Ref<BeautyVo> beauty = getBeautyVo(packet.beautyId);
    if (!beauty) return;
    beauty->setPatronizeLv(packet.level);
    onBeautiesChanged();
}

void BeautyModel::onBeautiesChanged() {
    // Every hero's attributes ask for the sum.
    _totalAttrs = AttrMap(getBaseAttrList(_beauties.list()));
    _totalAttrs.add(getExtraAttrList(_beauties.list()));
    fireGlobalEvent(Event::BEAUTY_INFO_UPDATE);
}

std::vector<Ref<BeautyVo>> BeautyModel::getBeautyList() const {
    return sortedBy(_beauties.list(), &BeautyVo::getBeautyId);
}

ConfigRow<BeautySkillCfg> BeautyModel::getSkillCfgData(int beautyId, int skillLevel) const {
    return BeautyRules::getSkill(beautyId, skillLevel);
}

std::vector<Ref<BeautyVo>> BeautyModel::getBookBeautyList() const {
    std::vector<Ref<BeautyVo>> book;
    for (const BeautyCfg& row : ConfigManager::getBeautyCfg().rows()) book.push_back(makeBookBeauty(row.id));
    // The negated level puts high levels first while ids still rise: level 30 with id 2 comes
    // before level 20 with id 1, and equal levels go by id.
    sortBy(book, [](const Ref<BeautyVo>& beauty) { return std::pair(-beauty->getSlimLv(), beauty->getBeautyId()); });
    return book;
}

Ref<BeautyVo> BeautyModel::getBookBeautyVo(int beautyId) const {
    return ConfigManager::getBeautyCfg(beautyId) ? makeBookBeauty(beautyId) : nullptr;
}

AttrValues BeautyModel::getBaseAttrList(const std::vector<Ref<BeautyVo>>& beauties) {
    AttrValues total;
    for (const Ref<BeautyVo>& beauty : beauties) {
        addAttrValues(total, beauty->getSlimAttrList());
        // The parameter holds the gain of one award level, so a value of 50 at award level 3 adds
        // 150.
        for (const AttrValue& attr : ConfigManager::getSystemParam(kAwardAttrs))
            addAttrValue(total, {attr.type, attr.value * beauty->getAwardLv()});
    }
    return total;
}

AttrValues BeautyModel::getExtraAttrList(const std::vector<Ref<BeautyVo>>& beauties) {
    AttrValues total;
    for (const Ref<BeautyVo>& beauty : beauties)
        addAttrValues(total, BeautyRules::getFavorAttrs(beauty->getBeautyId(), beauty->getPatronizeLv()));
    return total;
}

bool BeautyModel::canSlim(const BeautyVo& beauty) const {
    // With false for energy only the item cost counts. `canUseEnergy` covers the other way to
    // slim, and `hasBeautyRedPt` joins the two.
    return BeautyRules::canSlim(beauty.getBeautyId(), beauty.getSlimLv(), false, Holdings::count);
}

bool BeautyModel::canRaiseAward(const BeautyVo& beauty) const {
    const bool hasItem = Holdings::count(ConfigManager::getSystemParam(BeautyDefine::kAwardItem)) > 0;
    return BeautyRules::canRaiseAward(beauty.getBeautyId(), beauty.getSlimLv(), beauty.getAwardLv(), hasItem);
}

bool BeautyModel::canRaiseSkill(const BeautyVo& beauty) const {
    return BeautyRules::canRaiseSkill(beauty.getBeautyId(), beauty.getSlimLv(), beauty.getSkillLv(), Holdings::count);
}

bool BeautyModel::canRaisePatronage(const BeautyVo& beauty) const {
    return BeautyRules::canRaiseFavor(beauty.getBeautyId(), beauty.getSlimLv(), beauty.getPatronizeLv(),
                                      Holdings::count);
}

bool BeautyModel::hasSingleBeautyRedPt(const BeautyVo& beauty) const {
    return canSlim(beauty) || canRaiseAward(beauty) || canRaiseSkill(beauty) || canRaisePatronage(beauty);
}

bool BeautyModel::canUseEnergy() const {
    // Energy is of no use once every owned beauty is at her top level, or when there is none.
    return getCurEnergy() > 0 && std::ranges::any_of(_beauties.list(), [](const Ref<BeautyVo>& beauty) {
               return beauty->getSlimLv() < BeautyRules::getTopLevel(beauty->getBeautyId());
           });
}

bool BeautyModel::isOpenBeauty(bool showTips) const {
    const FuncOpenController& features = FuncOpenController::get();
    // Before the story packet arrives both intimacy values are 0 and `isFullIntimacy` is true, so
    // the test for more than 0 keeps the hall from opening too early.
    const bool isWooed = features.isFuncOpen(Func_ID_BeautyStory) && _intimacy > 0 && isFullIntimacy();
    // The feature check comes last because it may show a tip, which is wanted only when neither
    // the story nor an owned beauty opens the hall.
    return isWooed || !_beauties.list().empty() || features.isFuncOpen(Func_ID_Beauty, showTips);
}

bool BeautyModel::hasBeautyRedPt() const {
    if (!_hasBeautyInfo || !isOpenBeauty()) return false;
    // Without beauties there is nothing to raise, so the dot depends only on whether the contract
    // has been looked at.
    if (_beauties.list().empty()) return _isShowRedPt;
    return canUseEnergy() || std::ranges::any_of(_beauties.list(), [this](const Ref<BeautyVo>& beauty) {
               return hasSingleBeautyRedPt(*beauty);
           });
}

void BeautyModel::clearIsShowRedPt() {
    // Only the first call after a reset fires the event; later visits to the page change nothing
    // and stay silent.
    if (std::exchange(_isShowRedPt, false)) fireGlobalEvent(Event::BEAUTY_INFO_UPDATE);
}

bool BeautyModel::getIsOneKeySlim() const {
    return !KeyValueStore::get().getStringForKey(oneKeyFlag()).empty();
}

void BeautyModel::setIsOneKeySlim(bool isOneKey) {
    KeyValueStore::get().setStringForKey(oneKeyFlag(), isOneKey ? "true" : "");
}
