/*
 * Lists war flags by season of the national war, for choosing one for a hero and for browsing all
 * that the config holds, and shows what nation attributes amount to. The list and the atlas hand
 * their flags to showSeasons, which sorts and keeps them and sets up the tabs. A chosen tab then
 * filters the kept flags, and each screen fills its rows in its own way. The attribute card stands
 * apart and works from its arguments alone.
 */
#include "package/hero/companion/view/FlagListViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Common.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/EmptyNotice.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/model/HeroDefine.h"
#include "package/link/LinkController.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarTables.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kNoFlags{956002}, kRandomAttr{12775}, kHighest{540227};

/// The flag whose best values stand for what flags can reach.
constexpr int kTopFlag = 907010;
/// A nation attribute counts for its value to this power.
constexpr double kEffectPower = 0.45;

// The order is that of the rows on the attribute card, whose layout may have no more rows than
// there are entries here.
constexpr std::array kNationAttrs{ATTR::NATION_VALIANT, ATTR::NATION_BRAINS};

/// That of the war, if the player has a flag for it; or else the first for which he has one.
int getStartSeason(const ItemVos& flags) {
    const std::vector<int> seasons = mapped(flags, [](const auto& flag) { return flag->getFlagVo()->getSeason(); });
    const int current = NationalWarController::get().getModel().getSeason();
    // A flag of season 0 fits any season, so it also counts for the present one. In season 4,
    // flags of seasons 0 and 2 start at 4, while flags of 2 and 3 start at 2. With no war on and
    // just flags of season 0, the start is 1.
    if (current > 0 && (contains(seasons, 0) || contains(seasons, current))) return current;
    const std::vector<int> own = filtered(seasons, [](int season) { return season > 0; });
    return own.empty() ? 1 : std::ranges::min(own);
}

std::vector<std::string> linesOf(const FlagVo& flag) {
    return mapped(flag.getAttrList(), [](const AttrValue& attr) {
        return fmt::format("{}: {}", getAttrName(attr.type), attrValueText(attr));
    });
}

}  // namespace

void FlagSeasonView::bindFrameEvents() {
    onClick("btn_getmore", [] { LinkController::get().openView(LinkId::NationalWar); });
}

void FlagSeasonView::showSeasons(ItemVos flags, int start) {
    // Quality and level are negated so that the highest come first; where both are equal, the
    // lower getSort value leads.
    sortBy(flags, [](const Ref<ItemVo>& flag) {
        return std::tuple(-flag->getColor(), -flag->getFlagVo()->getLv(), flag->getSort());
    });
    // The whole sorted list is kept, as a tab filters it anew when it is chosen. It must be in
    // place before the tabs are shown.
    _flags = std::move(flags);
    std::vector<std::string> titles;
    for (const ConfigRow<NationalWarCfg> season : ConfigManager::getNationalWarConfig())
        titles.push_back(season->name1);
    // Tabs count from 0 and seasons from 1: a start of 3 selects tab 2, and choosing tab 2 shows
    // season 3. The config rows must therefore run from season 1 upwards without a gap.
    _tabs->show({.titles = std::move(titles), .start = start - 1, .onChosen = whileAlive([this](int tab) {
                                                                      showSeason(tab + 1);
                                                                  })});
}

void FlagSeasonView::showSeason(int season) {
    // Flags without a season appear under all tabs. The filter keeps the order made by
    // showSeasons.
    const ItemVos shown = filtered(_flags, [season](const Ref<ItemVo>& flag) {
        return flag->getFlagVo()->getSeason() == 0 || flag->getFlagVo()->getSeason() == season;
    });
    setItemsOrNotice(
        *_list, shown, [this](Widget& row, const Ref<ItemVo>& flag) { fill(row, flag); }, kNoFlags,
        qx::ScrollPosition::Reset);
}

// Goes through all labels of the row, not just as many as there are lines, so that a label past
// the end doesn't keep the text of another flag. Lines beyond the last label are not shown.
void FlagSeasonView::fillAttrs(const Widget& row, const std::vector<std::string>& lines) const {
    for (int index = 0; const Ref<Label>& label : row.findNumbered<Label>("lab_attr"))
        label->setText(atOr(lines, index++));
}

void FlagListView::bindAllEvents() {
    onClick("btn_atlas", [] { HeroCompanionController::get().openFlagAtlasView(); });
    onClick("btn_topPreview", [] {
        // A local flag without server data is enough here, since the card receives the finished
        // attribute map and doesn't hold the flag.
        FlagVo flag;
        flag.initLocalData(kTopFlag);
        Game().UI.openUI(UI::FlagAttrTipsView, {.attr_list = flag.getTopAttrDic(), .isTotal = true});
    });
}

void FlagListView::active(const HeroId& heroId) {
    _heroId = heroId;
    // Flags without a config row are dropped before their season is asked for.
    const ItemVos flags =
        filtered(BagController::get().getModel().getBagItemListByType(ITEM_TYPE::Flag),
                 [](const Ref<ItemVo>& flag) { return static_cast<bool>(flag->getFlagVo()->getCfg()); });
    showSeasons(flags, getStartSeason(flags));
}

void FlagListView::fill(Widget& row, const Ref<ItemVo>& item) {
    const FlagVo& flag = *item->getFlagVo();
    PropItem::createItem(row.find("wt_icon"), item, {.fit = true});
    row.find<Label>("lab_lv")->setText(fmt::format("+{}", flag.getLv()));
    fillAttrs(row, linesOf(flag));
    // The id is copied into the handler because the item parameter is a reference. The hero is
    // read from the view at the press.
    onClick(row.find("btn_putin"), [this, id = item->getID()] {
        HeroCompanionController::get().reqFlagPuton(_heroId, FlagVo::getPos(), id);
        close();
    });
}

// Makes one item for each flag in the config and starts at season 1. No server state is set here,
// so a flag stands at level 0 and shows the values of level 1.
void FlagAtlasView::active() {
    showSeasons(mapped(ConfigManager::getFlagConfig().keys(),
                       [](int tid) {
                           return PropsController::createBaseItemVo({tid, 1});
                       }),
                1);
}

void FlagAtlasView::fill(Widget& row, const Ref<ItemVo>& flag) {
    PropItem::createItem(row.find("wt_icon"), flag, {.fit = true});
    std::vector<std::string> lines = linesOf(*flag->getFlagVo());
    // Adds a numbered line in place of each random attribute that the flag could have: quality 4
    // gives three, the same number as getFlagSlotCount.
    for (int slot = 1; slot < flag->getColor(); ++slot) lines.push_back(fmt::format("{}{}", lang(kRandomAttr), slot));
    fillAttrs(row, lines);
    row.find("wt_down_tip")->setVisible(flag->getColor() > ITEM_COLOR_TYPE::GREEN);
}

void FlagAttrTipsView::active(const FlagAttrTipsArgs& args) {
    for (std::size_t index = 0; const Ref<Widget>& row : findNumbered("wt_attr")) {
        const int attr = at(kNationAttrs, index++);
        const double value = args.attr_list[attr];
        row->find("img_icon")->setPicture(getAttrIconPath(attr));
        row->find<Label>("lab_name")->setText(getAttrName(attr) + (args.isTotal ? lang(kHighest) : ""));
        row->find<Label>("lab_value")->setText(HeroCalculate::getAttrStr(attr, value));
        // The effect grows more slowly than the value: 100 to the power 0.45 is about 7.943, which
        // is shown as 7.94%. The value must not be negative, as such a power has no real result.
        const double effect = Common::numberToFloatNoRounding(std::pow(value, kEffectPower), 2);
        row->find<Label>("lab_effect")->setText(LangArg(effect).text + "%");
    }
}
