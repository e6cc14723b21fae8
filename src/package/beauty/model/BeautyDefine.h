#pragma once

#include "core/config/ConfigManager.h"
#include "core/utils/PathUtil.h"
#include "package/common/GameTypes.h"

namespace BeautyDefine {

/// After the player's id, the key under which the tutorial notes its visit to the beauties.
inline constexpr std::string_view DB_KEY_BEAUTY = "DB_KEY_BEAUTY";
/// The same for the choice to slim with all the energy at once.
inline constexpr std::string_view DB_KEY_BEAUTY_2 = "DB_KEY_BEAUTY_2";

/// The attributes that each award level adds, and the item that raises it.
inline constexpr ParamId<AttrValues> kAwardAttrs{408};
inline constexpr ParamId<int> kAwardItem{433};
/// The beauty whom the story is about.
inline constexpr ParamId<int> kStoryBeauty{438};

struct Contract {
    int beautyId = 0;
    /// In diamonds.
    Amount price = 0;
    FIELDS(beautyId, price)
};
inline constexpr ParamId<Contract> kContract{446};

/// The ground of a beauty's row; `kClosingRow` has one as well.
inline constexpr PathUtil::ById getItemBgURL{"png/beauty/beauty_item_{}.png"};
inline constexpr int kClosingRow = 9999;
inline constexpr PathUtil::ById getSkillIconURL{"png/beauty/beauty_skill_{}.png"};
inline constexpr PathUtil::ById getNameIconURL{"png/beauty/beauty_name_{}.png"};
inline constexpr PathUtil::ById getCardURL{"png/beauty/beauty_card_{}.png"};
inline constexpr PathUtil::ById getHeadURL{"png/beauty/beauty_head_{}.png"};
inline constexpr PathUtil::ById getBattleHeadURL{"png/beauty/beauty_battle_head_{}.png"};

/// Whether an item is only for beauties.
bool isBeautyMaterial(int itemTid);

}  // namespace BeautyDefine
