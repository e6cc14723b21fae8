#include "package/hero/companion/view/ViceHeroPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/EmptyNotice.h"
#include "package/common/LongPress.h"
#include "package/common/Ticks.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/hero/companion/model/HeroCompanionModel.h"
#include "package/hero/companion/view/ViceItems.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kNoneFits{53028}, kFull{12053}, kCount{12054};
constexpr TextId kResolve{611003}, kAskToResolve{611006}, kNothingToResolve{611005}, kKeepOne{540036};

/// Its sources stand for those of the vice generals.
constexpr int kManual = 10004;

/// Of the first box.
constexpr int kFirstQuality = ITEM_COLOR_TYPE::BLUE;

HeroCompanionModel& companions() {
    return HeroCompanionController::get().getModel();
}

ItemVos getCandidates(const ViceSelectArgs& args) {
    const BagModel& bag = BagController::get().getModel();
    ItemVos items = args.mainHeroState
                        ? filtered(bag.getAllBagItemBySubType(ITEM_TYPE::VICE_HERO, static_cast<int>(args.selectCamp)),
                                   std::not_fn(&ItemVo::isViceChip))
                        : bag.getBagItemsByTID(args._selectTid);
    sortBy(items, [](const Ref<ItemVo>& item) { return std::pair(item->getTID(), -item->getViceLv()); });
    return items;
}

}  // namespace

void ViceHeroSelect::bindAllEvents() {
    onClick("btn_source", [] { PropsController::get().openProItemSourceView({.tid = kManual}); });
    onClick("btn_choose", [this] {
        const ViceChoice choice{_args.mainHeroState, _args.pos, _args.list};
        fireGlobalEvent(Event::SELECT_VICE_HERO, choice);
        close();
    });
}

void ViceHeroSelect::active(const ViceSelectArgs& args) {
    _args = args;
    find("lab_tips")->setVisible(!args.mainHeroState);
    find("wt_body")->restack();
    setItemsOrNotice(
        *_list, getCandidates(args), [this](Widget& cell, const Ref<ItemVo>& item) { fill(cell, item); }, kNoneFits,
        qx::ScrollPosition::Reset);
    showCount();
}

void ViceHeroSelect::fill(Widget& cell, const Ref<ItemVo>& item) {
    PropItem::createItem(cell.find("wt_item"), item, {.isShowTips = false, .fit = true});
    cell.find("img_select")->setVisible(contains(_args.list, item->getID()));
    bindPress(refOf(cell), {.onTap = whileAlive([this, id = item->getID()] { tap(id); }),
                            .onLongPress = detached([item] { TipsController::get().openViceView(item); })});
}

void ViceHeroSelect::tap(const ItemId& id) {
    if (std::erase(_args.list, id) == 0) {
        if (std::ssize(_args.list) >= _args.maxSelectNum) return TipsController::get().showTips(kFull);
        _args.list.push_back(id);
    }
    _list->refreshItems();
    showCount();
}

void ViceHeroSelect::showCount() {
    find<Label>("lab_num")->setText(lang(kCount, _args.list.size(), _args.maxSelectNum));
}

void HeroViceLibView::active() {
    _tabs->show({.onChosen = whileAlive([this](int tab) { showCamp(at(HeroDefine::kCampTabs, tab)); })});
}

void HeroViceLibView::showCamp(CAMP camp) {
    ItemVos generals;
    for (const ConfigRow<ViceCfg> row : ConfigManager::getViceHeroCfg())
        if (row->camp_type == camp)
            generals.push_back(createViceItem(row.key(), static_cast<int>(row->level_up.size())));
    sortByDescending(generals, &ItemVo::getQuality);
    const auto fill = [](Widget& cell, const Ref<ItemVo>& general) {
        constexpr double kScale = 0.9;
        PropItem::createItem(cell.find("wt_item"), general, {.scale = kScale})
            .setGrayEnabled(!companions().checkAlreadyGet(general->getTID()));
    };
    _list->setItems(generals, fill, qx::ScrollPosition::Reset);
}

void ViceHeroResolveView::bindAllEvents() {
    onClick("btn_ok", &ViceHeroResolveView::onOk);
    onClick("btn_cancel", &ViceHeroResolveView::close);
}

void ViceHeroResolveView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_INFO_ALL, &ViceHeroResolveView::active);  // with it the choice begins anew
}

void ViceHeroResolveView::active() {
    const auto boxes = findNumbered<Checkbox>("wt_choose");
    for (int quality = kFirstQuality; const Ref<Checkbox>& box : boxes) {
        box->setText(lang(ITEM_COLOR_TYPE_NAME[quality]));
        box->getCaption()->setTextColor(TINT_ITEM_COLOR_TEXT[quality]);
        ++quality;
    }
    bindTicks(boxes, companions().getViceHeroResolveSelectQuality(), {.first = kFirstQuality, .keepsOne = kKeepOne});
}

void ViceHeroResolveView::onOk() {
    const std::set<int>& chosen = companions().getViceHeroResolveSelectQuality();
    const ItemVos items = BagController::get().getModel().getBagItemListByType(ITEM_TYPE::VICE_HERO);
    if (std::ranges::none_of(items, [&](const Ref<ItemVo>& item) { return chosen.contains(item->getQuality()); }))
        return TipsController::get().showTips(kNothingToResolve);
    HeroCompanionController::get().reqSellAllVicePreview({chosen.begin(), chosen.end()});
    close();
}

void ViceHeroReslovePreview::active(const SellPreviewArgs& args) {
    showPreview(args, kResolve, kAskToResolve);
}

void ViceHeroReslovePreview::requestSale(const std::vector<int>& qualities) {
    HeroCompanionController::get().reqResloveViceHero(qualities);
}
