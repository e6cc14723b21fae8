/*
 * Keeps the stack count of one buff and the mark that shows it. A new buff picks its mark at once;
 * addStack raises the count and tries again only while there is no mark.
 */
#include "package/battle/model/vo/BattleBuffVo.h"

#include "base/Ranges.h"

BattleBuffVo::BattleBuffVo(ConfigRow<BuffCfg> cfg, int casterSkillFashionId) : _cfg(cfg) {
    chooseMark(casterSkillFashionId);
}

void BattleBuffVo::addStack(int casterSkillFashionId) {
    setCount(_count + 1);
    if (!_mark) chooseMark(casterSkillFashionId);
}

// A buff whose own buff_effect_show is 0 or less gets no mark, even if the caster's skin lists
// one.
void BattleBuffVo::chooseMark(int casterSkillFashionId) {
    if (_cfg->buff_effect_show <= 0) return;
    const auto* skin = casterSkillFashionId > 0
                           ? findBy(_cfg->buff_display, &BuffCfg::SkinMark::skill_fashion_id, casterSkillFashionId)
                           : nullptr;
    _mark = ConfigManager::getBuffSceneShowCfg(skin ? skin->mark : _cfg->buff_effect_show);
}

void BattleBuffVo::setCount(int count) {
    // With a limit of 3, a count of 5 becomes 3 and -1 becomes 0. The counter buff has only the
    // lower bound.
    _count = std::max(0, getId() == kCounterBuffId ? count : std::min(count, _cfg->max_overlying));
}

// Other positions, and a buff without a mark, give 0.
double BattleBuffVo::getBuffBodyYPos(double modelHeight) const {
    constexpr int kTop = 1, kMiddle = 2;
    if (getBodyPos() == kTop) return modelHeight;
    return getBodyPos() == kMiddle ? modelHeight / 2 : 0;
}

double BattleBuffVo::getFadeoutTime() const {
    const auto mark = ConfigManager::getBuffSceneShowCfg(_cfg->buff_effect_show);
    return mark ? mark->fadeout_time : 0;
}
