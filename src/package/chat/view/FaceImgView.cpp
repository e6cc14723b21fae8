/*
 * Lets the player pick an emoticon, an item or a piece of equipment, and announces the choice as a
 * global `CHOOSE_FACE_IMG` event. `active` builds the tabs from a single table of pages. Choosing
 * a tab leads to `showFaces` or `showItems`, which hide one list and refill the other from its
 * start. Taps on bag entries go through `choose`, which also opens the tips of the item.
 */
#include "package/chat/view/FaceImgView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/chat/ChatEvents.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using ChatDefine::FaceType;

namespace {

constexpr double kItemScale = 0.8;

struct FaceInfo {
    FaceType type;
    std::string_view icon;
    TextId caption;
};
// The order matters: a tab's index is an index into this table, and the province channel keeps the
// first entry alone.
constexpr FaceInfo kPages[] = {
    {FaceType::enjoy, "mainui_1029.png", TextId{11155}},
    {FaceType::item, "mainui_1030.png", TextId{11156}},
    {FaceType::equip, "mainui_1031.png", TextId{11157}},
};

ItemVos shareableItems() {
    const BagModel& bag = BagController::get().getModel();
    return filtered(
        addRange(bag.getBagItemListByTab(BAG_TAB_INDEX::PROP), bag.getBagItemListByTab(BAG_TAB_INDEX::SPECIAL)),
        &ItemVo::isShare);
}

void choose(FaceType kind, const ItemId& id) {
    fireGlobalEvent(Event::CHOOSE_FACE_IMG, {.type = kind, .item = id});
    // The item is looked up at the moment of the tap. If the bag no longer has it, the event has
    // still gone out, and just the tips are left out.
    if (const Ref<ItemVo> item = BagController::get().getModel().getBagItemVoById(id))
        TipsController::get().openItemTips(item->getTID(), {.itemVo = item, .isInBag = false});
}

}  // namespace

void FaceImgView::active(const FaceImgArgs& args) {
    std::vector<FaceInfo> pages(std::begin(kPages), std::end(kPages));
    if (args.channel == ChatDefine::channelID::province) pages.resize(1);
    _tabs->show({.titles = mapped(pages, [](const FaceInfo& page) { return lang(page.caption); }),
                 .onChosen = whileAlive([this](int page) {
                     // `pages` is a copy of `kPages` or its beginning, so the index of a tab fits
                     // both.
                     const FaceType kind = kPages[page].type;
                     if (kind == FaceType::enjoy) return showFaces();
                     showItems(kind, kind == FaceType::item
                                         ? shareableItems()
                                         : BagController::get().getModel().getBagItemListByTab(BAG_TAB_INDEX::EQUIP));
                 }),
                 .onFill = detached([](Widget& tab, int page) {
                     for (const auto face : {"btn_down", "btn_up"})
                         tab.find(face)->find("img_icon")->setPicture(kPages[page].icon);
                 })});
}

void FaceImgView::showFaces() {
    _items->setVisible(false);
    _faces->setVisible(true);
    const auto fill = [this](Widget& cell, int index) {
        // Cell 0 shows the face after `FaceBeginCount`, and the last cell shows `FaceNum`. With
        // 100 and 130, say, 30 cells show 101 to 130.
        const int face = ChatDefine::FaceBeginCount + 1 + index;
        cell.setPicture(fmt::format("icons/faceImg/{}.png", face));
        onClick(cell, [face] { fireGlobalEvent(Event::CHOOSE_FACE_IMG, {.type = FaceType::enjoy, .face = face}); });
    };
    _faces->setRows(ChatDefine::FaceNum - ChatDefine::FaceBeginCount, fill, ScrollPosition::Reset);
}

void FaceImgView::showItems(FaceType kind, const ItemVos& items) {
    _faces->setVisible(false);
    _items->setVisible(true);
    const auto fill = [kind](Widget& cell, const Ref<ItemVo>& item) {
        PropItem::createItem(
            cell.find("wt_item"), item,
            {.onTap = detached([kind, id = item->getID()] { choose(kind, id); }), .scale = kItemScale});
    };
    _items->setItems(items, fill, ScrollPosition::Reset);
}
