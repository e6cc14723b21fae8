#include "package/dup/view/DupParts.h"

#include "base/Numbers.h"
#include "core/mvc/ViewKit.h"
#include "package/dup/DupTexts.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHero.h"
#include "platform/qx/ProgressBar.h"

namespace DupParts {

std::string getBannerPath(std::string_view name) {
    return fmt::format("png/activity_big/{}.png", name);
}

ItemCounts withoutCounts(const std::vector<ItemTid>& tids) {
    return mapped(tids, [](ItemTid tid) { return ItemCount{tid, 1}; });
}

std::string iconAndAmount(const ItemCount& item) {
    return lang(DupText::kIconAndAmount, ConfigManager::getItemConfig(item.tid)->icon, item.num);
}

void setButtonLook(Widget& button, ButtonLook look) {
    const bool isGreen = look == ButtonLook::Green;
    button.setPicture(isGreen ? "common_1018.png" : "common_1017.png");
    button.find<Label>(Button::kCaptionName)->setOutline(Color::hex(isGreen ? 0x124430 : 0x5a130d));
}

void showHeroHealth(Widget& cell, const HeroHealth& hero) {
    const bool isDead = hero.hp <= 0;
    PropHero::createHead(cell.find("wt_head"), hero.tid,
                         {.star = hero.star, .lv = hero.level, .isAlternate = hero.isSubstitute})
        .setGrayEnabled(isDead);
    cell.find("lab_dead")->setVisible(isDead);
    cell.find<ProgressBar>("pb_hp")->setValue(100 * fractionOf(hero.hp, hero.maxHp));
}

}  // namespace DupParts
