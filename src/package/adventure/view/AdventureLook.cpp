/*
 * Supplies the adventure's shared picture paths and fills the head of a cell's guard from the hero
 * tables, with a frame chosen by grid id.
 */
#include "package/adventure/view/AdventureLook.h"

#include "package/adventure/model/AdventureInfoVo.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHead.h"

namespace {

// The numbers belong to the same picture series as the map's events: grid 10 gives 15 and so
// "evt_15.png".
int getHeadFrame(int gridId) {
    switch (gridId) {
        case 5: return 14;
        case 10: return 15;
        case 15: return 16;
        case 20: return 17;
        default: return 5;
    }
}

}  // namespace

std::string getEventUrl(int picture) {
    return fmt::format("png/adventure/evt/evt_{}.png", picture);
}

void showMonsterHead(const Widget& head, const AdventureGridInfoVo& grid) {
    head.find("img_head_bg")->setPicture(getEventUrl(getHeadFrame(grid.getGridId())));
    const auto hero = ConfigManager::getHeroConfig(grid.getMonsterInfoVo().tid);
    const Ref<Widget> icon = head.find("img_head");
    // Without a hero entry the icon is emptied, so a head drawn earlier doesn't stay.
    if (hero)
        PropHead::createHead(icon, hero->icon, {.isHero = true, .fit = true});
    else
        PropCell::clear(icon);
}
