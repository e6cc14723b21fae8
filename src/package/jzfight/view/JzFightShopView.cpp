/*
 * Fills two screens: a shop whose goods need a number of stars, and a list of reports about a
 * city. The shop leaves listing and buying to _goods and adds the star limit through the callbacks
 * given to it. The report list asks the server on opening and is filled when the answer comes as
 * an event.
 */
#include "package/jzfight/view/JzFightShopView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/common/NotableFight.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kTitle{608931}, kOpensAtStars{18051}, kStarsNeeded{608955};
constexpr TextId kNoReports{608944};
/// By the type of a report, from 1.
constexpr std::array kReportTitles{TextId{608934}, TextId{608935}, TextId{608936}};

int getStars() {
    return JzFightController::get().getModel().getTotleStarNum();
}

}  // namespace

void JzFightShopView::active() {
    find<Label>("lab_title")->setText(lang(kTitle));
    find("wt_starLimit")->setVisible(true);
    find<Label>("lab_star")->setText(getStars());
    _goods->open(SHOP_TYPE::JZFight);
}

// Writes the limit only for goods that ask for more stars than the player has: with 10 stars, a
// limit of 10 is open and 11 is locked.
void JzFightShopView::markLocked(Widget& cell, const ShopItemVo& goods) {
    if (goods.journey_shop_star > getStars())
        cell.find<RichLabel>("rlab_limit")->setText(lang(kOpensAtStars, goods.journey_shop_star));
}

void JzFightShopView::soldOutLast(ShopItemVos& goods) {
    // false sorts before true, so goods still on sale come first, each group by its sort value:
    // sold 1, open 5 and open 3 become open 3, open 5, sold 1.
    sortBy(goods, [](const ShopItemVo& offer) { return std::pair(offer.getIsSellFinish(), offer.sort); });
}

void JzFightShopView::buy(const ShopItemVo& goods) {
    // Sold-out goods skip the star check and go on to _goods->buy, whatever their limit.
    if (!goods.getIsSellFinish() && goods.journey_shop_star > getStars())
        return TipsController::get().showTips(kStarsNeeded, goods.journey_shop_star);
    _goods->buy(goods);
}

void JzFightVideoView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateVideoInfo, &JzFightVideoView::showReports);
}

void JzFightVideoView::active(const JzFightCityArgs& args) {
    JzFightController::get().reqJourneyViewReport(args.nowFloor, args.cityId);
}

void JzFightVideoView::showReports(const SC_JOURNEY_VIEW_REPORT& answer) {
    const auto fill = [](Widget& row, const JourneyReport& report) {
        // Types 1 to 3 map to indices 0 to 2; a type above them leaves the title empty.
        const TextId* title = tryAt(kReportTitles, report.video_type - 1);
        showNotableFight(row, {.battleId = report.battle_id,
                               .title = title ? lang(*title) : "",
                               .name = report.player_name,
                               .content = worded("通关战力：{}", report.fight),
                               .head = report.head_id,
                               .headFrame = report.head_bg});
    };
    setItemsOrNotice(*find<List>("pgv_video"), answer.reportList, fill, kNoReports);
}
