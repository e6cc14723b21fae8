#pragma once

#include <array>
#include <string_view>

#include "base/Geometry.h"
#include "base/Ids.h"
#include "core/utils/ColorUtil.h"

/// The vocabulary of items. So much code speaks it that the names need no prefix.
inline namespace PropsDefine {

/// An item cell with its frame, and the picture inside it.
inline constexpr Size ITEM_SIZE{119, 119}, ITEM_ICON_SIZE{105, 105};

enum class ITEM_TYPE {
    /// A currency or another value of the player record; the sub-type is its money type.
    VIRTUAL,
    EQUIP,
    PROP,
    /// A hero chip. For chips, heroes and vice generals the sub-type is the camp.
    CHIP,
    /// A rune.
    SPECIAL,
    /// Holy equipment.
    EQUIP_UP,
    HERO,
    DRAGON_BALL,
    /// A vice general, or a chip of one.
    VICE_HERO,
    /// A gem of an exclusive treasure.
    Exclusive_Equip,
    /// A magic stone.
    FuShi,
    Flag,
    Beauty,
};

/// The numbers repeat across types, so a sub-type means something only together with its type.
namespace ITEM_SUB_TYPE {
inline constexpr int WEAPON = 1, CLOTHES = 2, SHOES = 3, CASQUE = 4;
inline constexpr int Dragon_Normal = 1, Dragon_UnlockEnvolution = 2, Dragon_Envolutioned = 3;
inline constexpr int FuShi_Attack = 1, FuShi_Defense = 2, FuShi_HP = 3, FuShi_Speed = 4;
inline constexpr int RUNE = 1;
// Of props.
inline constexpr int Fashion = 8, FakeEquipUp = 9, ArtifactMagic = 10, ChooseBox = 11, LimitedTime = 12;
inline constexpr int FashionFragment = 13, ACTIVE = 14, PAY = 15, RuneFuseItem = 16, SoulJade = 17, SkillFashion = 18;
// Of virtual items.
inline constexpr int Totem = 30;
}  // namespace ITEM_SUB_TYPE

namespace ITEM_USE_TYPE {
/// A magic stone whose attributes the player chooses.
inline constexpr int OPTION_ATTR_FUSHI = 18;
inline constexpr int VICE_CHIP = 22;
}  // namespace ITEM_USE_TYPE

/// What the use button of an item does.
enum class ItemUse {
    None,
    AtOnce,
    /// It leads to the screen that the item's link names.
    Elsewhere,
};

/// The qualities; an item's quality is also its colour.
namespace ITEM_COLOR_TYPE {
inline constexpr int WHITE = 0, GREEN = 1, BLUE = 2, PURPLE = 3, ORANGE = 4, RED = 5;
}

/// One entry for each quality. Any other number gives `none`: no text, no picture, plain white.
template <class Entry>
struct QualityTable {
    std::array<Entry, ITEM_COLOR_TYPE::RED + 1> entries;
    Entry none{};

    constexpr Entry operator[](int quality) const {
        return quality >= 0 && quality < std::ssize(entries) ? entries[quality] : none;
    }
};

/// The short name and the name.
inline constexpr QualityTable<TextId> ITEM_COLOR_TYPE_NAME{
    {TextId{981}, TextId{982}, TextId{983}, TextId{984}, TextId{985}, TextId{986}}};
inline constexpr QualityTable<TextId> ITEM_COLOR_NAME{
    {TextId{606517}, TextId{606516}, TextId{606515}, TextId{606514}, TextId{606513}, TextId{606512}}};

/// The square frame and the round one.
inline constexpr QualityTable<std::string_view> ITEM_COLOR_IMG_NAME{
    {"common_1005.png", "common_1006.png", "common_1007.png", "common_1008.png", "common_1009.png", "common_1010.png"}};
inline constexpr QualityTable<std::string_view> ITEM_COLOR_CIRCLE_IMG_NAME{{"common_50020.png", "common_50020.png",
                                                                            "common_50021.png", "common_50022.png",
                                                                            "common_50023.png", "common_50024.png"}};

// Colours come in pairs, one for labels and one for markup. `TINT_` suits a light ground and `DARK_` a dark one.
inline constexpr QualityTable<Color> ITEM_COLOR_TEXT{
    {ColorUtil::WHITE, ColorUtil::GREEN, ColorUtil::BLUE, ColorUtil::PURPLE, ColorUtil::ORANGE, ColorUtil::RED},
    ColorUtil::WHITE};
inline constexpr QualityTable<std::string_view> ITEM_COLOR_STR_TEXT{
    {ColorUtil::STR_WHITE, ColorUtil::STR_GREEN, ColorUtil::STR_BLUE, ColorUtil::STR_PURPLE, ColorUtil::STR_ORANGE,
     ColorUtil::STR_RED},
    ColorUtil::STR_WHITE};
inline constexpr QualityTable<Color> TINT_ITEM_COLOR_TEXT{
    {ColorUtil::TINT_WHITE, ColorUtil::TINT_GREEN, ColorUtil::TINT_BLUE, ColorUtil::TINT_PURPLE, ColorUtil::TINT_ORANGE,
     ColorUtil::TINT_RED},
    ColorUtil::WHITE};
inline constexpr QualityTable<std::string_view> TINT_ITEM_COLOR_STR_TEXT{
    {ColorUtil::TINT_STR_WHITE, ColorUtil::TINT_STR_GREEN, ColorUtil::TINT_STR_BLUE, ColorUtil::TINT_STR_PURPLE,
     ColorUtil::TINT_STR_ORANGE, ColorUtil::TINT_STR_RED},
    ColorUtil::STR_WHITE};
inline constexpr QualityTable<Color> DARK_ITEM_COLOR_TEXT{
    {ColorUtil::DARK_WHITE, ColorUtil::DARK_GREEN, ColorUtil::DARK_BLUE, ColorUtil::DARK_PURPLE, ColorUtil::DARK_ORANGE,
     ColorUtil::DARK_RED},
    ColorUtil::WHITE};
inline constexpr QualityTable<std::string_view> DARK_ITEM_COLOR_STR_TEXT{
    {ColorUtil::DARK_STR_WHITE, ColorUtil::DARK_STR_GREEN, ColorUtil::DARK_STR_BLUE, ColorUtil::DARK_STR_PURPLE,
     ColorUtil::DARK_STR_ORANGE, ColorUtil::DARK_STR_RED},
    ColorUtil::STR_WHITE};

/// The templates that code names.
namespace ITEM_TID {
inline constexpr int ArenaChallenge = 10103, AdventureKey = 10152;
inline constexpr int Treasure1 = 10441, Treasure2 = 10442, Gem1 = 10443, Gem2 = 10444;
inline constexpr int HongmengRune = 10456, LiuBeiSoul = 27908;
inline constexpr int LuckyTreasure = 37001, ArtifactSpirit = 38185;
}  // namespace ITEM_TID

/// The state of one claimable reward, for every feature with goals, boxes or milestones.
enum class ITEM_AWARD_STATE {
    NotGet,
    CanGet,
    Got,
    /// It can be claimed once more.
    AgainGet,
};

/// The buttons of an item's tip.
enum class TIPS_BTN_TYPE { goods_use = 1, item_sell, source, heaven_book };

constexpr TextId TIPS_BTN_TITLE(TIPS_BTN_TYPE button) {
    switch (button) {
        case TIPS_BTN_TYPE::goods_use: return TextId{617};
        case TIPS_BTN_TYPE::item_sell: return TextId{624};
        case TIPS_BTN_TYPE::source: return TextId{616};
        case TIPS_BTN_TYPE::heaven_book: return TextId{58166};
    }
    return {};
}

}  // namespace PropsDefine
