/*
 * Shows the catalogues page by page and opens the upgrade screen for a tapped card. Swipes and
 * arrow buttons lead to turnPage(), which moves the page number within its limits and starts the
 * animation. The cards are refilled in the middle of that animation, while the sheet is faded out.
 * An upgrade event refills the present page without any animation.
 */
#include "package/hero/bag/view/HeroCatalogueView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/HelpButton.h"
#include "package/common/SwipeTurn.h"
#include "package/global/GameData.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagTables.h"
#include "package/hero/bag/model/HeroBagModel.h"

namespace {

constexpr TextId kHelp{53502};

constexpr auto kBook = "E51030_QM";
constexpr double kFadeIn = 0.3;
// Has to agree with the number of card widgets in the layout, because refreshPage() walks the
// widgets but starts each page at a multiple of this.
constexpr int kCardsOnPage = 9;
/// From this game speed on, pages turn faster.
constexpr int kQuickSpeed = 6;

struct PageTurn {
    double fadeOut, waitForward, waitBackward;
};
constexpr PageTurn kNormalTurn{0.4, 0.5, 0.8}, kQuickTurn{0.2, 0.25, 0.3};

HeroCatalogue& catalogue() {
    return HeroBagController::get().getModel().getCatalogue();
}

}  // namespace

void HeroCatalogueView::bindAllEvents() {
    _swipe = SwipeTurn::create(_book, whileAlive([this](int by) { turnPage(by); }));
    for (const std::string_view name : {"btn_left", "btn_left_area"}) onClick(name, [this] { turnPage(-1); });
    for (const std::string_view name : {"btn_right", "btn_right_area"}) onClick(name, [this] { turnPage(1); });
    bindHelpButton(find("btn_help"), kHelp);
}

void HeroCatalogueView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_CATALOGUE_UPGRADE, &HeroCatalogueView::refreshPage);
}

void HeroCatalogueView::active() {
    _list = catalogue().getCatalogueList();
    _page = 1;
    // A turn cut off by closing may have left swiping disabled.
    _swipe->setEnabled(true);
    refreshPage();
    // An old fade still running would work against the alpha set next.
    _sheet->stopAllActions();
    _sheet->setAlpha(0);
    Game().UIEffect.runFadeInAction(*_sheet, kFadeIn);
}

int HeroCatalogueView::getPageCount() const {
    // Rounds up: 9 cards give 17 / 9 = 1 page, 10 give 18 / 9 = 2. An empty list still counts as
    // one page.
    return std::max(1, (static_cast<int>(_list.size()) + kCardsOnPage - 1) / kCardsOnPage);
}

void HeroCatalogueView::refreshPage() {
    find("btn_left")->setVisible(_page > 1);
    find("btn_right")->setVisible(_page < getPageCount());
    // Page 2 starts at index 9. Past the end of the list there is no row, and the card is hidden.
    for (int index = (_page - 1) * kCardsOnPage; const Ref<Widget>& card : _cards) {
        const HeroCatalogue::Row* row = tryAt(_list, index++);
        card->setVisible(row != nullptr);
        if (row) fillCard(*card, *row);
    }
}

void HeroCatalogueView::fillCard(Widget& card, HeroCatalogue::Row first) {
    const int id = first->catalogue_id, level = catalogue().getCatalogueLevel(id);
    // The listed row serves only for its id; lock, top mark and dot depend on the level reached.
    const HeroCatalogue::Row current = HeroCatalogue::getCatalogueData(id, level);
    card.find("img_card")->setPicture(PathUtil::getCatalogueCardIcon(id));
    card.find("img_lock")->setVisible(level == 0);
    card.find("img_max")->setVisible(current && current->next_level == 0);
    UIUtil::setRedDocVisible(refOf(card), current && HeroCatalogue::canUpgrade(*current), {.offset = {10, 10}});
    onClick(card, [this, id] {
        // A swipe that ends on a card must not open it too.
        if (!_swipe->hasSwiped()) HeroBagController::get().openCatalogueUpgradeView(id);
    });
}

void HeroCatalogueView::turnPage(int by) {
    if (_page + by < 1 || _page + by > getPageCount()) return;
    // The number changes at once, but the cards follow only when the sheet has faded out.
    _page += by;
    playPageTurn(by > 0);
}

void HeroCatalogueView::playPageTurn(bool forward) {
    _swipe->setEnabled(false);
    const Ref<SpineWidget> book =
        Game().UIEffect.addSpineRo(*find("wt_turn"), kBook, {.action = forward ? "action1" : "action3"});
    // The widget is captured by plain reference; a Ref held in its own handler would keep it
    // alive.
    book->animation->registerOneLoopCompleteHandler(whileAlive([this, &book = *book] {
        book.setVisible(false);
        _swipe->setEnabled(true);
    }));

    const PageTurn& pace = GameData::get().timeScale >= kQuickSpeed ? kQuickTurn : kNormalTurn;
    _sheet->stopAllActions();
    // The refill stands after the fade-out, so the change of cards is not seen. A normal turn
    // forward takes 0.4 + 0.5 + 0.3 = 1.2 in all, a quick one backward 0.2 + 0.3 + 0.3 = 0.8.
    _sheet->runAction(act::sequence(act::fadeOut(pace.fadeOut), act::call(whileAlive([this] { refreshPage(); })),
                                    act::delay(forward ? pace.waitForward : pace.waitBackward), act::fadeIn(kFadeIn)));
}
