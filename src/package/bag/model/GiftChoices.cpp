/*
 * Works out from a gift row and the player's current levels which choices are listed, how they
 * fall into tabs and which are locked. Being listed and being open are separate tests, so a choice
 * can be visible and still locked.
 */
#include "package/bag/model/GiftChoices.h"

#include "base/Ranges.h"
#include "core/config/Lang.h"
#include "package/global/KingData.h"

namespace GiftChoices {
namespace {

constexpr TextId kNeedsWorldLevel{53007}, kNeedsPlayerLevel{53008}, kNeedsBothLevels{53009};

}  // namespace

bool hasPages(const GiftCfg& gift) {
    // A single choice with tab index 0 makes the whole box unpaged.
    return !findBy(gift.choice_list, &GiftChoiceCfg::tab_index, 0);
}

std::vector<GiftChoiceCfg> getListed(const GiftCfg& gift) {
    const int level = KingData::get().getLevel();
    return filtered(gift.choice_list, [level](const GiftChoiceCfg& choice) { return choice.preview_lv <= level; });
}

std::vector<GiftPage> getPages(const GiftCfg& gift) {
    std::vector<GiftPage> pages;
    std::vector<int> tabIndexes;
    for (const GiftChoiceCfg& choice : getListed(gift)) {
        // Both lists grow together, so a tab's place in one is its page in the other. Tab indexes
        // 2, 1, 2 give two pages, and the third choice joins the first page.
        if (insertUnique(tabIndexes, choice.tab_index)) pages.push_back({choice.tab_name});
        pages[*indexOf(tabIndexes, choice.tab_index)].choices.push_back(choice);
    }
    return pages;
}

std::optional<std::string> getLockText(const GiftChoiceCfg& choice) {
    const bool lacksOwn = choice.person_lv > KingData::get().getLevel();
    const bool lacksWorld = choice.world_lv > KingData::get().getWorldLevel();
    if (lacksOwn && lacksWorld) return lang(kNeedsBothLevels, choice.world_lv, choice.person_lv);
    if (lacksOwn) return lang(kNeedsPlayerLevel, choice.person_lv);
    if (lacksWorld) return lang(kNeedsWorldLevel, choice.world_lv);
    return std::nullopt;
}

}  // namespace GiftChoices
