/*
 * Builds the icon of a skill from its config row: frame, picture, quality ring and, on request, a
 * level badge. `createHead` does all of it in one call and binds the tap; `createLv` handles the
 * badge and its number together.
 */
#include "package/props/view/PropSkill.h"

#include "core/utils/ColorUtil.h"
#include "core/utils/PathUtil.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "platform/qx/Label.h"

namespace {

// The badge is centred on the top left corner, so it juts out of the square.
constexpr Vec2 kMiddle = PropSkill::kSize.center(), kBadgeCenter{0, PropSkill::kSize.height};

constexpr CellPart kFrame{"imgIcon", kMiddle, 10, CellPart::kCenter, PropSkill::kSize};
constexpr CellPart kIcon{"headIcon", kMiddle, 15};
constexpr CellPart kRing{"colorIcon", kMiddle, 18};
constexpr CellPart kLevelBadge{"lvIcon", kBadgeCenter, 20, CellPart::kCenter, Size{37, 35}};
constexpr CellPart kLevel{"label_lv", kBadgeCenter, 30};

}  // namespace

PropSkill PropSkill::createHead(const Ref<Widget>& parent, int skillId, const PropSkillOptions& options) {
    // A placeholder 240 wide gives a scale of 240 / 120 = 2.
    PropSkill cell(parent, "skill", kSize, options.place, parent->getWidth() / kSize.width);
    if (!isKnownSkill(skillId)) {
        clear(parent);
        return cell;
    }
    const SkillCfg& skill = *ConfigManager::getHeroSkillConfig(skillId);
    cell.showMark(kFrame, "common_1044.png");
    cell.showMark(kIcon, PathUtil::getHeroSkillIcon(skill.icon));
    // Quality 0 means no ring.
    cell.showMark(kRing, skill.quality != 0 ? PathUtil::getSkillColorIcon(skill.quality) : "");
    cell.createLv(options.showLv ? std::optional(skill.level) : std::nullopt);

    cell.setSwallowTouches(false);
    const Callback<> openTips = detached([skillId] { HeroController::get().openHeroSkillTipsView(skillId); });
    // Without `showTips` a given `onTap` is ignored too.
    if (options.showTips) cell.setTap(options.onTap ? options.onTap : openTips);
    return cell;
}

void PropSkill::createLv(std::optional<int> level) {
    // No level hides both badge and number, while level 0 would still show.
    showMark(kLevelBadge, level ? "common_2018.png" : "");
    if (!level) return hide(root(), kLevel);
    const auto label = showLabel(root(), kLevel, std::to_string(*level), 18);
    label->setTextColor(ColorUtil::BLACK);
    // Zero width and zero offset switch off outline and shadow.
    label->setOutline(ColorUtil::BLACK, 0);
    label->setShadow(ColorUtil::BLACK, {});
}
