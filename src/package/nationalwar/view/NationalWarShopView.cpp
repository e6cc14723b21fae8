/*
 * Ties the common shop to one city of the war. The view closes when an event update leaves its
 * city without a shop. A tap on goods goes on to the common shop in a city of the player's own;
 * elsewhere it asks whether to go to the market of the random shop event, and a yes closes both
 * screens and sends the map there.
 */
#include "package/nationalwar/view/NationalWarShopView.h"

#include "core/mvc/ViewKit.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToLeave{606824};

NationalWarModel& model() {
    return NationalWarController::get().getModel();
}

void leaveFor(int cityId) {
    // Shop and city screen close first, so the map is free when the event makes it scroll.
    Game().UI.closeUI(UI::NationalWarShopView);
    Game().UI.closeUI(UI::NationalWarCityView);
    fireGlobalEvent(Event::NationalWar_GoToCity, cityId);
}

}  // namespace

void NationalWarShopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::NationalWar_UpdateEventCity, [this] {
        if (!model().getIsShopEventCity(_cityId)) close();
    });
}

void NationalWarShopView::active(const NationalWarShopArgs& args) {
    _cityId = args.cityId;
    CommonShopView::active({args.shopId});
}

void NationalWarShopView::onItemClick(const ShopItemVo& goods) {
    if (model().getIsMyCity(_cityId)) return CommonShopView::onItemClick(goods);
    const NationalWarEventCityVo* market = model().getRandomShopEvent();
    const int cityId = market ? market->id : 0;
    // The callback holds the id by value and not the view, which leaveFor() closes.
    TipsController::get().openCustomTipsMessageView(lang(kAskToLeave, model().getCityCfg(cityId).name),
                                                    detached([cityId] { leaveFor(cityId); }));
}

/// The guide waits for the shop, which slides in with its goods.
void NationalWarShopView::openEffectEnd() {
    using namespace NationalWarDefine;
    if (model().getGuideStep() != GuideStep::LeaveMarket) return;
    Game().UI.openUI(
        UI::NationalWarGuideView,
        {.target = find("btn_close"), .showsFinger = true, .onTap = detached([] {
                                                               // The step must be set before NationalWar_GuideNext
                                                               // is fired, as the map reads it there to choose what
                                                               // follows.
                                                               model().updateGuideStep(GuideStep::Rules);
                                                               Game().UI.closeUI(UI::NationalWarShopView);
                                                               Game().UI.closeUI(UI::NationalWarCityView);
                                                               fireGlobalEvent(Event::NationalWar_GuideNext);
                                                           })});
}
