/*
 * Leads the player through the city screen as a chain of steps. checkGuide enters the chain at one
 * of two points, chosen by the step stored in the model. Each guideTo stores its step, opens the
 * guide screen over one widget and names the method that the tap leads to. The chain for the
 * capital ends in leaveForNeighbour, the other in enterMarket.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalWarCityView.h"

// The guide comes here twice: to the player's capital, which it only has him leave, and to the city beside it.

using NationalWarDefine::GuideStep;

namespace {

constexpr TextId kAttack{606810}, kHeldTime{606811}, kMove{606812}, kMarket{606813};

NationalWarController& war() {
    return NationalWarController::get();
}

}  // namespace

void NationalWarCityView::checkGuide() {
    const GuideStep step = war().getModel().getGuideStep();
    if (step == GuideStep::LeaveCapital) guideOut();
    if (step == GuideStep::CityInfo) guideToInfo();
}

void NationalWarCityView::guideTo(GuideStep step, const Ref<Widget>& target, TextId text,
                                  void (NationalWarCityView::*next)(), bool showsFinger) {
    war().getModel().updateGuideStep(step);
    // The tap goes on only while the war screen is open and this city still shows. Otherwise the
    // chain stops here, and the stored step stays as it is.
    const auto goOn = [this, next] {
        if (Game().UI.getIsOpenUI(UI::NationalWarView) && isShow()) (this->*next)();
    };
    Game().UI.openUI(UI::NationalWarGuideView,
                     {.target = target, .text = text, .showsFinger = showsFinger, .onTap = whileAlive(goOn)});
}

void NationalWarCityView::guideOut() {
    guideTo(GuideStep::LeaveCapital, find("btn_close"), {}, &NationalWarCityView::leaveForNeighbour, true);
}

void NationalWarCityView::leaveForNeighbour() {
    // The step is stored before the event fires, so a handler that reads the model already finds
    // Neighbour.
    close();
    war().getModel().updateGuideStep(GuideStep::Neighbour);
    fireGlobalEvent(Event::NationalWar_GuideNext);
}

/// The panel stays for as long as the guide speaks of it.
void NationalWarCityView::guideToInfo() {
    // The exchange empties _hiding as it stops the delay, so no handle to a stopped callback is
    // left behind.
    stopDelayCallback(std::exchange(_hiding, nullptr));
    guideTo(GuideStep::CityInfo, _info, {}, &NationalWarCityView::guideToAttack);
}

void NationalWarCityView::guideToAttack() {
    guideTo(GuideStep::AttackButton, find("btn_attack"), kAttack, &NationalWarCityView::guideToHeldTime);
}

/// Also in a city that nobody has taken yet.
void NationalWarCityView::guideToHeldTime() {
    const NationalWarCityVo* city = war().getModel().getCityVo(_cityId);
    // An occupied_time of 0, or no record of the city, gives the present server time. The field
    // must be set before showHeldTime draws.
    _guideHeldSince = city && city->occupied_time > 0 ? city->occupied_time : serverTime();
    showHeldTime();
    guideTo(GuideStep::HeldTime, find("wt_guide"), kHeldTime, &NationalWarCityView::guideToMove);
}

void NationalWarCityView::guideToMove() {
    guideTo(GuideStep::MoveButton, find("btn_move"), kMove, &NationalWarCityView::guideToMarket);
}

void NationalWarCityView::guideToMarket() {
    // Made visible by hand, because the guide needs it as a target in whatever city this is.
    // enterMarket calls showButtons afterwards.
    find("btn_shop")->setVisible(true);
    guideTo(GuideStep::MarketButton, find("btn_shop"), kMarket, &NationalWarCityView::enterMarket, true);
}

void NationalWarCityView::enterMarket() {
    war().getModel().updateGuideStep(GuideStep::LeaveMarket);
    war().openNationalCityShop(ShopDefine::SHOP_TYPE::NationalWar2, _cityId);
    showButtons();
}
