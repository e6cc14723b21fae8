/*
 * Holds the veins' progress and the state of the level boss: its id, its guide flag and its red
 * dot. Server data is written into vein objects built from the config, so a vein exists before the
 * server has spoken of it.
 */
#include "package/hero/vein/model/HeroVeinModel.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/global/KingData.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "package/hero/vein/model/vo/DragonDestinyVo.h"
#include "package/mainUI/MainUIEvents.h"

namespace {

constexpr int kMainVein = 1;

}  // namespace

void HeroVeinModel::initDragonDestinyServerData(const std::vector<TypeValue>& veins) {
    for (const auto [id, steps] : veins) updateDragonDestiny(id, toInt(static_cast<double>(steps)));
}

void HeroVeinModel::updateDragonDestiny(int id, int steps) {
    if (const Ref<DragonDestinyVo> vein = getOr(veins(), id)) vein->parseServerData(id, steps);
}

Ref<DragonDestinyVo> HeroVeinModel::getDragonDestinyInfo() const {
    return getOr(veins(), kMainVein);
}

const AttrMap& HeroVeinModel::getDragonDestinyAttr() const {
    return getDragonDestinyInfo()->getAttrValueList();
}

bool HeroVeinModel::isDragonLvUp() const {
    return std::ranges::any_of(
        veins(), [](const auto& entry) { return entry.second->getUpLvlState() == GuildSkillVo::UpState::Ready; });
}

void HeroVeinModel::updateLvOpenBossInfo(int guide, int bossId) {
    _isGuideDone = guide == 1;
    _bossId = bossId;
    // Without a boss there is nothing to point at. This clears the flag directly, without the
    // event that setDragonRed fires.
    if (bossId == 0) _isShowDragonRed = false;
    updateDragonRedDoc();
}

void HeroVeinModel::updateDragonRedDoc() {
    const auto boss = ConfigManager::getLevelBossCfg(_bossId);
    // Only ever turns the dot off, and fires just when it was on. For a boss of level 200 and a
    // player of 180 it goes out.
    if (_isShowDragonRed && boss && boss->lv > KingData::get().getLevel()) setDragonRed(false);
}

void HeroVeinModel::setDragonRed(bool isOn) {
    _isShowDragonRed = isOn;
    fireGlobalEvent(Event::MainUI_Top_Fun_Red_Update, {Func_ID_DragonDestinyTest});
}

const std::map<int, Ref<DragonDestinyVo>>& HeroVeinModel::veins() const {
    // Filled on first use, hence the mutable map. Later calls return the same objects, which keep
    // the steps that the server reported.
    if (_dragonDestinyList.empty())
        for (const auto row : ConfigManager::getDragonDestinyCfg()) {
            const auto vein = make<DragonDestinyVo>();
            vein->initSkillData(row.key(), row->skill);
            _dragonDestinyList[row.key()] = vein;
        }
    return _dragonDestinyList;
}
