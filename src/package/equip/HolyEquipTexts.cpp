/*
 * Turns a hero's counted suit pieces into one centred piece of rich text, and sets a random
 * attribute's value beside the range that HeroCalculate gives for its template.
 */
#include "package/equip/HolyEquipTexts.h"

#include "base/Ranges.h"
#include "core/config/ConfigManager.h"
#include "core/config/Lang.h"
#include "core/utils/PathUtil.h"
#include "package/equip/HolyEquipTables.h"

namespace {

constexpr TextId kSuits{58079}, kFullSuit{58080}, kHalfSuit{58081};
constexpr std::string_view kNewLine = "<br/>        ";

}  // namespace

std::string holySuitText(const HeroCalculate::SuitPieces& pieces, const HolySuitTextOptions& options) {
    struct Suit {
        ConfigRow<HolySuitCfg> row;
        int pieces = 0;
    };
    std::vector<Suit> suits;
    // A suit counts from two pieces on; ids without a config row are dropped here, so the code
    // below can use the row unchecked.
    for (const auto& [id, count] : pieces)
        if (const auto row = ConfigManager::getHolyEquipSuitCfg(id); row && count >= HolySuitCfg::kHalf)
            suits.push_back({row, count});
    if (suits.empty()) return "";
    // The order matters for the stop in the loop below: a full suit of high star has to come
    // before the lower ones.
    sortByDescending(suits, [](const Suit& suit) { return suit.row->star; });

    std::string text = lang(kSuits);
    for (int index = 0; const Suit& suit : suits) {
        const bool isFull = suit.pieces >= HolySuitCfg::kFull;
        // With breaksLines, index is 1 at the second suit, which puts the break before that icon
        // and nowhere else.
        const std::string icon = fmt::format("{}<image width=30 height=30 color=#ffffff src={}></image>",
                                             options.breaksLines && index++ == 1 ? kNewLine : "",
                                             PathUtil::getHolyEquipSuitIcon(suit.row->icon));
        text += lang(isFull ? kFullSuit : kHalfSuit, icon, suit.row->star, lang(suit.row->name));
        if (isFull) break;
    }
    return fmt::format("<font align=center color={}>{}</font>", options.color, text);
}

AttrRoll holyAttrRoll(int tid, const AttrValue& attr) {
    const HeroCalculate::AttrRange range = HeroCalculate::getHolyEquipMaxRandAttr(tid, attr.type);
    return {attr.type, attr.value, range.min, range.max};
}
