/*
 * Lets the player pick fallen heroes and pay to revive them. active() takes the list of fallen
 * ids, showTab() filters it by camp, and a tap on a cell goes through toggle(), which updates the
 * selection, the price and the marks. The selection is kept as ids, apart from the visible list,
 * so it survives a change of tab and the price also counts heroes on other tabs.
 */
#include "package/dup/expedition/view/ExpeditionReViveView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/Recharge.h"
#include "package/common/TabStrip.h"
#include "package/dup/DupTexts.h"
#include "package/dup/expedition/DupExpeditionController.h"
#include "package/dup/expedition/model/DupExpeditionModel.h"
#include "package/dup/expedition/model/vo/HeroExpeditionVo.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kRevivesLeft{607404}, kPrice{607405}, kTooMany{607406}, kHelp{607407}, kNoneSelected{607408};
constexpr TextId kNoRevivesLeft{607409}, kAllCamps{965060};
constexpr int kMostSelected = 6;
/// Those of the tabs after the first.
constexpr std::array kTabCamps{CAMP::WU, CAMP::WEI, CAMP::SHU, CAMP::GOD, CAMP::DEVIL};
// Earlier camps come first among heroes of equal star and level.
constexpr std::array kCampOrder{CAMP::GOD, CAMP::DEVIL, CAMP::WEI, CAMP::SHU, CAMP::WU, CAMP::Common, CAMP::GMHero};

Ref<HeroExpeditionVo> getExpedition() {
    return DupExpeditionController::get().getModel().getExpeditionInfo();
}

// Sort key for descending order: star, level, camp, then template. The camp's place is negated so
// that an earlier place gives the larger key: WEI at place 2 yields -2 and comes before SHU with
// -3. A camp outside the list gets -7 and so comes last.
auto getRank(const Ref<HeroVo>& hero) {
    const int campPlace = indexOf(kCampOrder, hero->getCamp()).value_or(kCampOrder.size());
    return std::tuple(hero->getStar(), hero->getLevel(), -campPlace, hero->getTid());
}

}  // namespace

void ExpeditionReViveView::bindAllEvents() {
    onClick("btn_revive", &ExpeditionReViveView::revive);
    bindHelpButton(find("btn_help"), kHelp);
}

void ExpeditionReViveView::active(const ExpeditionReviveArgs& args) {
    _fallen = args.fallen;
    // A selection left from an earlier opening must not carry over to the new list.
    _selected.clear();
    showTabs(find<List>("pgv_camps"), addRange(std::vector{lang(kAllCamps)}, mapped(kTabCamps, &HeroDefine::CAMP_NAME)),
             whileAlive([this](int tab) { showTab(tab); }));
    showPrice();
}

void ExpeditionReViveView::showTab(int tab) {
    std::vector<Ref<HeroVo>> heroes;
    for (const HeroId& id : _fallen) {
        // An id that no longer leads to a hero is left out.
        const Ref<HeroVo> hero = findHero(id);
        // Tab 0 shows every camp. The others are shifted by one, so tab 1 reads entry 0, which is
        // WU.
        if (hero && (tab == 0 || hero->getCamp() == at(kTabCamps, tab - 1))) heroes.push_back(hero);
    }
    if (heroes.size() > 2) sortByDescending(heroes, &getRank);
    setItemsOrNotice(
        *_heroes, std::move(heroes), [this](Widget& cell, const Ref<HeroVo>& hero) { fillHero(cell, hero); },
        DupText::kNoHeroes, ScrollPosition::Reset);
    find<Label>("lab_times")
        ->setText(lang(kRevivesLeft, getExpedition()->getReviveTime(), getExpedition()->getReviveMaxTime()));
}

void ExpeditionReViveView::fillHero(Widget& cell, const Ref<HeroVo>& hero) {
    PropHero::createHead(cell.find("wt_head"), *hero);
    cell.find("img_selected")->setVisible(contains(_selected, hero->getId()));
    // The click keeps the hero's id and not the cell, which may show another hero later.
    onClick(cell, [this, id = hero->getId()] { toggle(id); });
}

void ExpeditionReViveView::toggle(const HeroId& id) {
    // Erasing doubles as the test: a count of 0 means that the hero was not selected and is to be
    // added. The limit is checked only then, so a hero can still be deselected when six are
    // chosen.
    if (std::erase(_selected, id) == 0) {
        if (std::ssize(_selected) >= kMostSelected) return TipsController::get().showTips(kTooMany);
        _selected.push_back(id);
    }
    showPrice();
    // Redraws the cells so that their marks follow the new selection.
    _heroes->refreshItems();
}

Amount ExpeditionReViveView::getPrice() const {
    // The price is per hero: at 50 diamonds, three selected heroes cost 150.
    return getExpedition()->getRevivePrice() * std::ssize(_selected);
}

void ExpeditionReViveView::showPrice() {
    find<Label>("lab_price")->setText(lang(kPrice, getPrice()));
}

// An empty selection or a lack of revives only shows a tip and leaves the dialog open for another
// try.
void ExpeditionReViveView::revive() {
    if (_selected.empty()) return TipsController::get().showTips(kNoneSelected);
    if (getExpedition()->getReviveTime() <= 0) return TipsController::get().showTips(kNoRevivesLeft);
    // The request goes out only if the diamonds suffice for the whole selection.
    if (checkDiamondsOrAsk(getPrice())) DupExpeditionController::get().reqReviveHero(_selected);
    close();
}
