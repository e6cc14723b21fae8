/*
 * Fills the widgets of a profile card from player data, in four parts that a derived view calls as
 * it needs. Names, titles and ranks are looked up in config tables by id, and an id without a row
 * leads to a fallback and not to a failed lookup. The hero slots also get their tap handlers here.
 */
#include "package/kingInfo/view/KingProfileView.h"

#include "core/mvc/ViewKit.h"
#include "package/global/GlobalTables.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/kingInfo/model/KingDisplayHeroes.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/uncommonstep/DanTables.h"
#include "platform/qx/StateContainer.h"

namespace {
constexpr TextId kNotChosen{95}, kNoGuild{17043}, kDragonTier{58070};
}

void KingProfileView::showPerson(const KingProfile& player) {
    PropHead::createHead(find("wt_head"), player.head_id, {.frameId = player.head_bg, .fit = true});
    find<Label>("lab_playerName")->setText(player.name);
    find<Label>("lab_level")->setText(player.level);

    const auto title = ConfigManager::getTitleCfg(player.title_id);
    find("img_honor")->setPicture(title ? PathUtil::getTitleIcon(title->resource) : "");

    find("wt_dragon")->setVisible(player.level >= HeroDefine::DragonOpenLv);
    find<Label>("lab_dragon")->setText(lang(kDragonTier, player.dragon_destiny_lv));
}

void KingProfileView::showStanding(const KingProfile& player) {
    find<Label>("lab_guild")->setText(player.guild_name.empty() ? lang(kNoGuild) : player.guild_name);
    const auto dan = ConfigManager::getArenaEliteCfg(player.stage);
    // Stage 0 leaves the label blank even if the table has a row for it.
    find<Label>("lab_dan")->setText(player.stage != 0 && dan ? lang(dan->name) : "");
}

void KingProfileView::showHome(int provinceId, int cityId) {
    const auto province = ConfigManager::getProvinceCfg(provinceId);
    // The city is searched only in its province's own list, so a city id paired with the wrong
    // province reads as not chosen.
    const ProvinceCityCfg* city = province ? findValue(province->city_list, cityId) : nullptr;
    find<Label>("lab_province")->setText(province ? province->province_name : lang(kNotChosen));
    find<Label>("lab_city")->setText(city ? city->city_name : lang(kNotChosen));
}

void KingProfileView::showHeroes(const PlayerId& owner, const KingDisplayHeroes& heroes,
                                 const Callback<>& onEmptySlot) {
    for (int position = 0; position < KingDisplayHeroes::kCount; ++position) {
        // Widgets count from 1 and positions from 0, so position 0 fills `sc1`.
        const auto slot = find<StateContainer>(fmt::format("sc{}", position + 1));
        const Ref<HeroVo>& hero = heroes[position];
        slot->setState(hero != nullptr);
        if (hero) PropHero::createHead(slot->find("wt_heroInfo"), *hero);
        // The captures are copies, so a tap still works after the heroes and the callback passed
        // in are gone.
        onClick(slot, [owner, hero, onEmptySlot] {
            if (hero) return HeroController::get().showOtherKingHero(owner, hero->getId());
            if (onEmptySlot) onEmptySlot();
        });
    }
}
