/*
 * Turns ids and names into resource paths through constants that hold a pattern and fill it when
 * called. An entry's type limits what a caller may pass: one type takes numbers only, the other
 * takes names as well. The result is plain text, built anew on each call, and no entry checks that
 * the picture exists. The entries are compile-time constants without shared state, so they need no
 * set-up and no order of calls. The frame for a hero's quality is a real function because it has
 * to limit its number first.
 */
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

/// Where pictures lie. Each entry is called like a function: `PathUtil::getItemIconPath(3)` is "icons/item/3.png".
namespace PathUtil {

/// A path whose "{}" takes a number.
struct ById {
    // A view and not a copy, so the text must outlive the object; the entries below use literals,
    // which last for the whole run.
    std::string_view pattern;
    std::string operator()(std::int64_t id) const;
};

/// A path whose "{}" takes a name or a number.
struct ByName {
    // Only the first "{}" is replaced, so a pattern has room for one value.
    std::string_view pattern;
    std::string operator()(std::string_view name) const;
    // Spares callers the conversion of ids: `getBattleBg(12)` gives
    // "battle/battle_bg/12/b_bg.jpg".
    std::string operator()(std::int64_t id) const;
};

// Icons.
inline constexpr ByName getIconPath{"icons/{}"};
inline constexpr ById getItemIconPath{"icons/item/{}.png"};
// The same pattern as `getItemIconPath`, so a hero and an item with equal ids share one picture.
inline constexpr ById getHeroIcon{"icons/item/{}.png"};
inline constexpr ById getAvatarPath{"avatar/{}.png"};
inline constexpr ByName getFuntionIcon{"icons/functionicon/icon_{}.png"};
// Unlike the entry above, this one adds no "icon_" before the name.
inline constexpr ByName getFuntionIcon2{"icons/functionicon2/{}.png"};
inline constexpr ById getHeroSkillIcon{"icons/hero_skill/{}.png"};
inline constexpr ById getActivityIcon{"icons/action_icon/action_icon{}.png"};
inline constexpr ById getHolyEquipSuitIcon{"icons/holy_eqm_icon/{}.png"};
inline constexpr ByName getHolyEquipIcon{"icons/holy_eqm/{}.png"};
inline constexpr ByName getNationalCityIcon{"icons/national_icon/{}.png"};
inline constexpr ByName getNationalCityArea{"icons/national_area/{}.png"};
inline constexpr ById getCatalogueNameIcon{"icons/hero_catalogue/name_{}.png"};
// A jpg, while the name and the card beside it are png.
inline constexpr ById getCatalogueBustIcon{"icons/hero_catalogue/bust_{}.jpg"};
inline constexpr ById getCatalogueCardIcon{"icons/hero_catalogue/card_{}.png"};
inline constexpr ByName getBuffIcon{"icons/bigbufficon/{}.png"};
inline constexpr ByName getCampicon{"icons/campicon/campicon_{}.png"};
inline constexpr ByName getFormationIcon{"icons/form_icon/form_icon_{}.png"};
inline constexpr ByName getTitleIcon{"icons/title/txt_cn_honor_{}.png"};
inline constexpr ById getHeroName{"icons/heroName/{}.png"};
inline constexpr ById getGuideIcon{"icons/guide/guide_icon_{}.png"};
inline constexpr ById getGuideName{"icons/guide/guide_name_{}.png"};
// The id continues the digits before it: 3 gives "common_60003.png".
inline constexpr ById getSkillColorIcon{"common_6000{}.png"};
inline constexpr ById getSkillIcon{"icons/skill/{}.png"};

// Battle grounds, by map id.
inline constexpr ByName getBattleBg{"battle/battle_bg/{}/b_bg.jpg"};
// The pictures of one map share a folder and differ in file name and ending, so a new map needs
// its own folder named after its id.
inline constexpr ById getOnHookFg{"battle/battle_bg/{}/map_bg.png"};
inline constexpr ById getOnHookBg{"battle/battle_bg/{}/m_bg.jpg"};

// Large pictures.
inline constexpr ByName getJpgPath{"jpg/{}.jpg"};
inline constexpr ByName getPngPath{"png/{}.png"};
inline constexpr ByName getCrosswarBg{"png/crossground/{}.png"};
inline constexpr ById getTaskNoticeIcon{"png/quest/quest_item_icon_{}.png"};
inline constexpr ByName getTaskTogglePngPath{"png/taskToggle/{}.png"};
// The counterpart of the entry above for jpg pictures; the caller has to know which kind a name
// belongs to.
inline constexpr ByName getTaskToggleJpgPath{"jpg/taskToggle/{}.jpg"};
inline constexpr ByName getHeroBustPath{"png/partner/{}.png"};
inline constexpr ByName getHeroNewBustPath{"png/partner/new/{}.png"};
// Lies in the folder of the hero busts; the prefix keeps equal ids apart, as in "5.png" and
// "npc_5.png".
inline constexpr ById getNpcBustPath{"png/partner/npc_{}.png"};
inline constexpr ById getHeavenPrayStatue{"png/heaven/heaven_pray_{}.png"};
inline constexpr ById getWorldBossName{"png/world_boss/boss_name_{}.png"};
inline constexpr ById getWorldBossShadow{"png/world_boss/boss_shadow_{}.png"};
inline constexpr ById getBulletinWallpaper{"png/bulletin_wallpaper/bulletinWallpaper{}.png"};
inline constexpr ById getChineseChess{"png/ActivityChineseChess/ActivityChineseChessActor{}.png"};
inline constexpr ById getLineLineTreasure{"png/ActivityLineLineTreasureTask/ActivityLineLineTreasureTask_{}.png"};
inline constexpr ById getJZArenaDan{"png/jz_arena/jz_arena_dan{}.png"};
inline constexpr ById getNKTrials{"png/nktrials/NKTrialsFlag{}.png"};
inline constexpr ByName getSpringPlaceBG{"png/ActivitySpringPlace/{}.png"};
inline constexpr ByName getBattleOfTheGodsAndDevilsPNG{"png/BattleOfTheGodsAndDevils/{}.png"};
inline constexpr ByName getCustomizedGiftPNG{"png/CustomizedGift/{}.png"};
inline constexpr ByName getRecordOfGeneralsPNG{"png/activityRecordOfGenerals/{}.png"};
inline constexpr ByName getBlossomWithRichesPNG{"png/BlossomWithRiches/{}.png"};
inline constexpr ByName getActivityWiseCounselPNG{"png/activityWiseCounsel/{}.png"};
inline constexpr ByName getActivityheroskinPNG{"png/Activityheroskin/{}.png"};

// For the callers that look the resource up in a table of their own.
inline constexpr ByName HEAD_ICON{"icons/headFrame/txt_cn_headcircle_{}.png"};
// A bare name without folder or ending: 3 gives "EHeadFrame_3_QM".
inline constexpr ByName HEADFRAMEEFF_PATH{"EHeadFrame_{}_QM"};

/// The frame of a hero's icon; qualities from 6 up share one.
std::string getHeroQualityIcon(int quality);

}  // namespace PathUtil
