/*
 * Keeps an artifact's latest server record beside its config row, remembers the level and
 * attributes that went before, and resolves names, skills and figures through the row.
 */
#include "package/artifact/model/vo/ArtifactVo.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/common/KnownKeys.h"
#include "package/global/KingData.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/SwornHallModel.h"

void ArtifactVo::parseServerData(const ServerArtifact& record) {
    const auto cfg = ConfigManager::getArtifactCfg(record.id);
    require(cfg, "can't find the artifact_config:{}", record.id);
    _cfg = cfg;
    // Both old values are read here, before the record is overwritten. Levels 4, 5 and 5 in turn
    // leave a last level of 5, while the last attributes are still those of level 4.
    _lastLvl = getLvl();
    if (record.lv != getLvl()) _lastAttrList = getAttrList();
    _record = record;
    _record.attr_list = knownAttrs(record.attr_list);
    _tasks.assign(record.task_list);
}

ArtifactRules::Levels ArtifactVo::getLevels() const {
    return {.level = getLvl(),
            .skill = getSkillLvl(),
            .refine = getRefineLv(),
            .player = KingData::get().getLevel(),
            .hall = SwornHallController::get().getModel().getSwornHallLv()};
}

std::string ArtifactVo::getName() const {
    return lang(_cfg->name);
}

int ArtifactVo::getSkillIDByLv(int skillLevel) const {
    return getOr(_cfg->artifact_skill, skillLevel).skill;
}

int ArtifactVo::getMagicItemID() const {
    return ArtifactRules::getShownItem(*_cfg, getMagicID());
}

std::string ArtifactVo::getEffectID() const {
    // With no row for the worn form, the artifact's own effect is used.
    const auto form = ConfigManager::getArtifactMagicCfg(getMagicID());
    return form ? form->effect : _cfg->effect;
}
