/*
 * Draws the attribute rows and icon cells of skins and leads to where a skin can be obtained. The
 * functions keep no state: callers pass the data and callbacks in anew at each redraw.
 */
#include "package/fashion/view/SkinParts.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/common/AttrTexts.h"
#include "package/link/LinkEvents.h"
#include "package/props/PropsTables.h"

namespace {

constexpr TextId kValueAndGain{53015};
constexpr int kAttrColumns = 2;
constexpr double kAttrHeight = 38, kAttrGap = 12;

std::string textOf(const SkinAttr& entry) {
    const int type = entry.attr.type;
    const auto value = [type](Amount amount) { return setAttrPercentStr(type, static_cast<double>(amount), true); };
    const std::string text = getAttrName(type) + " " + value(entry.attr.value);
    // Without a gain, the value stands alone.
    return entry.gain > 0 ? lang(kValueAndGain, text, value(entry.gain)) : text;
}

}  // namespace

void showSkinAttrs(const Ref<List>& list, std::vector<SkinAttr> attrs) {
    // Rounded up, so 3 attributes take 2 rows and 2 * 50 - 12 = 88 in height, the last row having
    // no gap. An empty list would come to -12 and is held at 0.
    const int rows = (static_cast<int>(attrs.size()) + kAttrColumns - 1) / kAttrColumns;
    list->setHeight(std::max(rows * (kAttrHeight + kAttrGap) - kAttrGap, 0.0));
    list->setItems(std::move(attrs), [](Widget& row, const SkinAttr& entry) {
        row.find("img_icon")->setPicture(getAttrIconPath(entry.attr.type));
        row.find<RichLabel>("rlab_attr")->setText(textOf(entry));
    });
}

void showSkinCells(const Ref<List>& list, SkinCells cells) {
    // Copied first, because `cells` is moved into the handler within the same call.
    std::vector<int> ids = cells.ids;
    list->setItems(std::move(ids), [cells = std::move(cells)](Widget& cell, int id) {
        const auto icon = cell.find<Picturebox>("img_icon");
        icon->setPicture(PathUtil::getItemIconPath(cells.icon(id)));
        icon->setGray(!cells.isOwned(id));
        cell.find("img_select")->setVisible(id == cells.selected);
        cell.setClickHandler(detached([onTap = cells.onTap, id] { onTap(id); }));
    });
}

void openSkinSource(int itemTid, int shopLink) {
    // Only the first source of the item counts; unless it equals the shop link, it is taken as an
    // activity id.
    const int source = atOr(ConfigManager::getItemConfig(itemTid)->source, 0);
    if (source == shopLink)
        fireGlobalEvent(Event::LINK_OPEN_VIEW, {.linkId = shopLink});
    else
        ActivityController::get().openActivityViewById(source);
}
