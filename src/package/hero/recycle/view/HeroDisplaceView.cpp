/*
 * Holds three pages behind a tab strip and redraws the one that is chosen. active() empties the
 * choice on each page before the strip opens its start tab. Later, global events reach the pages
 * through this view: a finished star back empties that page's choice, and a preview is handed on
 * to it.
 */
#include "package/hero/recycle/view/HeroDisplaceView.h"

#include "core/mvc/ViewKit.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/recycle/HeroRecycleEvents.h"
#include "package/hero/recycle/view/DisplacePage.h"
#include "package/hero/recycle/view/ResolvePage.h"
#include "package/hero/recycle/view/StarBackPage.h"
#include "package/tips/TipsController.h"

namespace {

// The order is shared with kHelp, the states of sc_pages and the numbered backgrounds, so a new
// tab has to be added at the same place in all of them.
enum Tab { kResolveTab, kDisplaceTab, kStarBackTab };
constexpr std::array kHelp{TextId{45013}, TextId{45022}, TextId{51003}};

bool isStarBackOpen(bool tells = false) {
    return FuncOpenController::get().isFuncOpen(Func_ID_HeroBack, tells);
}

}  // namespace

HeroDisplaceView::HeroDisplaceView(const ViewInit& init)
    : FullScreenBgViewMarter(init),
      _resolve(makePart<ResolvePage>(find("wt_resolve"))),
      _displace(makePart<DisplacePage>(find("wt_displace"))),
      _starBack(makePart<StarBackPage>(find("wt_starBack"))) {}

HeroDisplaceView::~HeroDisplaceView() = default;

void HeroDisplaceView::bindAllEvents() {
    onClick("btn_help", [this] {
        const Ref<Widget> button = find("btn_help");
        TipsController::get().openHelpTipsView(lang(at(kHelp, _tabs->getChosen().value())), *button);
    });
}

void HeroDisplaceView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_DISPLACE_UPDATE, &HeroDisplaceView::onDisplaced);
    addGlobalEventHandler(Event::HERO_BACK_COMPLETE, [this] { _starBack->choose({}); });
    addGlobalEventHandler(Event::HERO_BACK_PREVIEW,
                          [this](const SC_HERO_BACK_PREVIEW& preview) { _starBack->onPreview(preview); });
}

void HeroDisplaceView::active(const HeroTabArgs& args) {
    openUIEffectAction(find("wt_form"), LEFT_TO_RIGHT);
    _resolve->choose({});
    _displace->reset();
    _starBack->choose({});
    // tabIndex counts from 1, so 2 opens tab 1, the displace page. The star-back tab is gray while
    // its function is closed and is then refused, except when no tab has been chosen yet: the
    // strip can still open on it.
    _tabs->show(
        {.start = args.tabIndex - 1,
         .accepts =
             whileAlive([this](int tab) { return tab != kStarBackTab || !_tabs->getChosen() || isStarBackOpen(true); }),
         .onChosen = whileAlive([this](int tab) { showTab(tab); }),
         .onFill = detached([](Widget& tab, int index) { tab.setGray(index == kStarBackTab && !isStarBackOpen()); })});
}

void HeroDisplaceView::deactive() {
    _displace->clear();
    _starBack->clear();
}

void HeroDisplaceView::showTab(int tab) {
    _pages->setState(tab);
    // The pictures count from 1: tab 0 takes hero_displace_bg1.
    setPanelBg(PathUtil::getJpgPath(fmt::format("hero_displace_bg{}", tab + 1)));
    switch (tab) {
        case kResolveTab: return _resolve->redraw();
        case kDisplaceTab: return _displace->redraw();
        default: return _starBack->redraw();
    }
}

/// Answers both to a displaced and to a resolved hero.
void HeroDisplaceView::onDisplaced() {
    // The handler gets no word of which of the two it was, so the open tab decides. On the
    // star-back tab the displace page is reset.
    if (_tabs->getChosen() == kResolveTab)
        _resolve->choose({});
    else
        _displace->reset();
}
