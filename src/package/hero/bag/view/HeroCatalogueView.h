/*
 * Keeps the list taken on opening and the page shown from it. Levels are not stored here but asked
 * for while a card is filled, so refilling the page is enough after an upgrade.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroCatalogue.h"

class SwipeTurn;

/// The catalogue as a book, nine cards to a page.
class HeroCatalogueView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/hero_catalogue.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    int getPageCount() const;
    void refreshPage();
    void fillCard(Widget& card, HeroCatalogue::Row catalogue);
    void turnPage(int by);
    void playPageTurn(bool forward);

    std::vector<HeroCatalogue::Row> _list;
    // Counts from 1; turnPage() keeps it between 1 and getPageCount().
    int _page = 1;
    Ref<Widget> _sheet = find("wt_page"), _book = find("wt_book");
    std::vector<Ref<Widget>> _cards = findNumbered("wt_card");
    Ref<SwipeTurn> _swipe;
};
