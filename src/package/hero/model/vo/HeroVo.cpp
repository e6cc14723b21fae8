/*
 * Answers the plain questions about a hero. Most getters read the template row that initWithCfg
 * loads, so a record has to be filled before they are used. Limits, attributes and strength are
 * handed to HeroCalculate at the time of the call, so they follow the setters without a refresh.
 */
#include "package/hero/model/vo/HeroVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/fashion/FashionTables.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/model/HeroModel.h"

// Makes a slot for each gift row, under the row's key. updateGiftSkills skips a position that has
// no slot, so these rows decide which gift skills a server record can fill.
HeroVo::HeroVo() {
    for (const auto gift : ConfigManager::getHeroGiftCfg())
        _loadout.giftSkillList[gift.key()] = {.skillId = atOr(gift->skill, 0).skill,
                                              .star = gift->star,
                                              .unlock_lv = gift->unlock_lv,
                                              .notice_lv = gift->notice_lv,
                                              .lockTip = gift->lockTip};
}

const std::string& HeroVo::getName() const {
    return _heroCfg->name;
}

JOB HeroVo::getJob() const {
    return _heroCfg->type;
}

CAMP HeroVo::getCamp() const {
    return _heroCfg->camp_type;
}

std::string HeroVo::getCampIcon() const {
    return HeroDefine::CAMP_FLAG_PIC(getCamp());
}

int HeroVo::getIcon() const {
    const auto figure = ConfigManager::getHeroFigureCfg(_tid);
    // The list in use holds template ids, so two heroes of one template get the same answer here.
    if (figure && contains(HeroBagController::get().getModel().getFigures().getUsingHeroTidList(), _tid))
        return figure->hero_head_res;
    if (const auto skin = ConfigManager::getFashionCfg(_fashionId)) return skin->icon;
    return _heroCfg->icon;
}

int HeroVo::getModelId() const {
    return _heroCfg->model;
}

int HeroVo::getAudio() const {
    return _heroCfg->audio;
}

int HeroVo::getChipId() const {
    return _heroCfg->chip_id;
}

int HeroVo::getInitStar() const {
    return _heroCfg->init_star;
}

int HeroVo::getMaxStar() const {
    return _heroCfg->max_star;
}

std::string HeroVo::getHeroCollectDes() const {
    return lang(_heroCfg->biographies);
}

const ItemCounts& HeroVo::getHeroCollectAward() const {
    return _heroCfg->collect_award;
}

bool HeroVo::getCanGetCollectAward() const {
    const HeroHandbook& book = HeroBagController::get().getModel().getHandbook();
    // Both questions go by template, so a second copy of the hero changes nothing.
    return book.isHandbookHas(_tid) && !book.isCollectAwardGeted(_tid);
}

int HeroVo::getMaxStep() const {
    return HeroCalculate::calMaxStepByStar(_star);
}

int HeroVo::getMaxLevel() const {
    return HeroCalculate::calMaxLevelByStarAndStep(_star, _step);
}

int HeroVo::getNextStar() const {
    // With a maximum of 10, star 9 gives 10 and star 10 stays at 10, so an unchanged star means
    // that there is no next one.
    return _star < getMaxStar() ? _star + 1 : _star;
}

double HeroVo::getAttr(int attr) const {
    return HeroCalculate::calAttr(*this, attr);
}

std::string HeroVo::getAttrStr(int attr) const {
    return HeroCalculate::getAttrStr(attr, getAttr(attr));
}

Amount HeroVo::getFight() const {
    // HeroSupportVo overrides this with the figure that the server sent.
    return HeroCalculate::calFighty(*this);
}
