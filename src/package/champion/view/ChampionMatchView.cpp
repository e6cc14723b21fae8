#include "package/champion/view/ChampionMatchView.h"

#include "core/GameMode.h"
#include "core/mvc/NotBuiltScreen.h"
#include "package/champion/ChampionEvents.h"

using ChampionDefine::HallTab;

namespace {

constexpr AudioId kTurnPage{2009};

UIName pageOf(HallTab tab) {
    switch (tab) {
        case HallTab::Guess: return UI::ChampionGuessView;
        case HallTab::Top32: return UI::ChampionTop32View;
        case HallTab::Rank: return UI::ChampionRankView;
        default: return UI::ChampionMyMatchView;
    }
}

}  // namespace

void ChampionMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Champion_Change_Tab,
                          [this](HallTab tab) { _tabs->choose(static_cast<int>(tab) - 1); });
}

void ChampionMatchView::active(const ChampionMatchArgs& args) {
    _tabs->show({.start = static_cast<int>(args.tabIndex) - 1,
                 .sound = kTurnPage,
                 .onChosen = whileAlive([this](int index) { openPage(HallTab{index + 1}); })});
}

void ChampionMatchView::openPage(HallTab tab) {
    if (const Ref<BaseView> page = _page.lock(); page && page->isShow()) page->close();
    _page = isBuilt(pageOf(tab)) ? Game().UI.openUI(pageOf(tab), refOf(*this)) : nullptr;
}
