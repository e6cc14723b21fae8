/*
 * Holds what the screens after a fight share. A subclass hands over its result with `showResult`
 * or `setResult`, then fills the awards and may start the countdown; `deactiveFrame` undoes all of
 * this on closing. The result is kept as a copy, from which the awards and the damage statistics
 * are read later.
 */
#include "package/common/ResultPopup.h"

#include "core/mvc/ViewKit.h"
#include "core/ui/InFront.h"
#include "core/utils/ScreenAdapter.h"
#include "package/battle/BattleScreens.h"
#include "package/common/Countdown.h"
#include "package/common/KnownRows.h"
#include "package/guide/GuideController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {
constexpr TextId kClosesIn{17647};
}

void ResultPopup::bindFrameEvents() {
    onClick("btn_sure", &ResultPopup::close);
    onClick(_harmButton, [this] { onHarmClickHandler(); });
}

void ResultPopup::setUpFrame() {
    ScreenAdapter::get().scaleToWith(*find("wt_container"));
}

void ResultPopup::deactiveFrame() {
    if (_countdown) stopCountdown(_countdown);
    removeTitleEffect(_title);
    _result = {};
}

void ResultPopup::showResult(const BattleResult& result, const std::string& titleEffect, Vec2 titlePosition) {
    _result = result;
    _title = addUITitleEffect(*find("img_title_anim"), titleEffect, titlePosition);
    // `closeAfter` with a notice hides this button, so it has to come after this call, which would
    // show it again.
    _harmButton->setVisible(static_cast<bool>(result.battle));
}

std::vector<ResultAward> ResultPopup::getPlainAwards() const {
    return mapped(_result.items, [](const ServerItem& item) { return ResultAward{item}; });
}

void ResultPopup::showResultAwards(std::vector<ResultAward> awards, const ResultAwardOptions& options) {
    const auto list = find<List>("pgv_item");
    // The awards are sifted before the check for emptiness, so a list that loses all its entries
    // shows the empty picture too.
    awards = knownItems(awards, [](const ResultAward& award) { return award.item.tid; });
    find("img_empty")->setVisible(awards.empty());
    list->setVisible(!awards.empty());
    const auto fill = [options](Widget& cell, const ResultAward& award) {
        PropItem::createItem(cell.find("wt_itemIcon"), PropsController::createServerItemVo(award.item),
                             {.isShowTips = options.showsTips, .isShowName = options.showsNames, .fit = true});
        // The mark is optional in a cell. It is set both ways, so that a cell filled a second time
        // doesn't keep an old mark.
        if (const auto mark = cell.findOptional("img_awardState")) mark->setVisible(award.isFirstPass);
    };
    list->setItems(std::move(awards), fill, ScrollPosition::Reset);
}

void ResultPopup::closeAfter(int seconds, std::optional<std::string> notice) {
    if (notice) _harmButton->setVisible(false);
    // The last second reads 0.
    const auto format = [notice](Seconds left) {
        // With 3 seconds left it reads 2, with 1 left it reads 0; the maximum keeps it from
        // falling to -1.
        return notice ? *notice : lang(kClosesIn, std::max<Seconds>(left - 1, 0));
    };
    startCountdown(_countdown, seconds, {detached(format), whileAlive([this] { close(); })});
}

void ResultPopup::leadBack(const std::function<void()>& step) {
    // This screen is among those to be read, so that it closes last: the modes hear that.
    InFront::get().open(step, GuideController::get().getReading());
    close();
}

void ResultPopup::onHarmClickHandler() {
    // `setResult` leaves the button as it is, so a tap can come without a record; it then does
    // nothing.
    if (_result.battle) Game().UI.openUI(UI::BattleHarmView, {.battle = _result.battle});
}
