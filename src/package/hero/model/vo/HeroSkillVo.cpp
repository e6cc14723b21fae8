/*
 * Turns the numbers of a skill's row into an icon path, a type label and cooldown words, and
 * exposes its effects.
 */
#include "package/hero/model/vo/HeroSkillVo.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "core/utils/PathUtil.h"

namespace {

constexpr TextId kPassive{12737}, kActive{12738};
constexpr TextId kNoCooldown{12748}, kCooldown{12749}, kFirstRound{12794};

}  // namespace

std::string HeroSkillVo::getIconPath() const {
    return PathUtil::getHeroSkillIcon(getIcon());
}

std::string HeroSkillVo::getTypeStr() const {
    return lang(getIsPassiveType() ? kPassive : kActive);
}

std::string HeroSkillVo::getCooldownStr() const {
    std::string text = getCoolingRound() == 0 ? lang(kNoCooldown) : lang(kCooldown, getCoolingRound());
    // Cooling 3 with release 2 gives both texts around the separator; release 0 leaves the first
    // alone.
    if (getReleaseRount() != 0) text += reworded("，") + lang(kFirstRound, getReleaseRount());
    return text;
}

std::span<const RowKey<"effect_data">> HeroSkillVo::getEffectList() const {
    // front() needs at least one section.
    if (_cfg->sections.empty()) return {};
    return _cfg->sections.front().effect;
}
