/*
 * Fills a list with returned heroes and items, and builds a confirmation dialog around it. The
 * derived view calls the member showReturns, which sets the texts, sorts the items unless told
 * otherwise, and hands both vectors to the free function of the same name. The ok button leads to
 * the derived view's onOk.
 */
#include "package/common/GetBackView.h"

#include "core/mvc/ViewKit.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropItem.h"

void showReturns(List& list, std::vector<ReturnedHeroCard> heroes, ItemVos items) {
    const int heroCount = static_cast<int>(heroes.size()), count = heroCount + static_cast<int>(items.size());
    // The counts are taken before the vectors move into this closure, which then owns them for the
    // cells that are filled later.
    const auto fill = [heroCount, heroes = std::move(heroes), items = std::move(items)](Widget& cell, int index) {
        if (const ReturnedHeroCard* hero = tryAt(heroes, index)) {
            PropHero::createHead(refOf(cell), hero->tid, hero->look);
            cell.setClickHandler(detached([onTap = hero->onTap] { onTap(); }));
        } else {
            // Items follow the heroes, so with two heroes the cell of index 3 shows items[1].
            const Ref<ItemVo>& item = at(items, index - heroCount);
            PropItem::createItem(refOf(cell), item, {.fit = true});
            if (const auto name = cell.findOptional<Label>("lab_name")) name->setText(item->getName());
        }
    };
    list.setRows(count, fill, ScrollPosition::Reset);
}

void GetBackView::bindFrameEvents() {
    onClick("btn_cancel", &GetBackView::close);
    onClick("btn_ok", [this] { onOk(); });
}

void GetBackView::showReturns(Returns returns) {
    find<Label>("lab_title")->setText(returns.title);
    find<RichLabel>("rlab_message")->setText(returns.message);
    find("btn_cancel")->setVisible(returns.isShowCancel);
    find("wt_buttons")->restack();
    if (!returns.okLabel.empty()) find<Button>("btn_ok")->setText(returns.okLabel);
    find("wt_body")->restack();

    if (!returns.keepsOrder) sortByDescending(returns.items, &ItemVo::getQuality);
    ::showReturns(*find<List>("pgv_awards"), std::move(returns.heroes), std::move(returns.items));
}
