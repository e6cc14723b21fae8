/*
 * Leads a new player over the map as a chain: a step notes itself in the model and opens the guide
 * view with the next step as its tap. The chain runs from attacks over moves and reward to the
 * capital, where the city and market screens take over. NationalWar_GuideNext brings it back to
 * goOnWithGuide(), which picks the neighbour or the rules by the step in the model. A city that is
 * not on the map ends the guide.
 */
#include "core/mvc/ViewKit.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/NationalWarEvents.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/view/NationalWarView.h"

// The guide's steps on the map. Those in between belong to the screens of a city and of its market.

using NationalWarDefine::GuideStep;

namespace {

constexpr TextId kAttacks{606805}, kMoves{606806}, kReward{606807}, kCapital{606808}, kNeighbour{606809};

NationalWarController& war() {
    return NationalWarController::get();
}

}  // namespace

/// It runs once on a device, even if it is broken off, and waits for the introduction to close.
void NationalWarView::checkGuide() {
    if (war().getModel().getIsOpening() && !Game().UI.getIsOpenUI(UI::NationalWarStartView) && war().getIsNeedGuide())
        guideToAttacks();
}

void NationalWarView::goOnWithGuide() {
    // Read once, as guideToNeighbour() moves the step on and the second test must still see the
    // old one.
    const GuideStep step = war().getModel().getGuideStep();
    if (step == GuideStep::Neighbour) guideToNeighbour();
    if (step == GuideStep::Rules) guideToRules();
}

void NationalWarView::guideTo(const Ref<Widget>& target, TextId text, void (NationalWarView::*next)(),
                              bool showsFinger) {
    const auto goOn = [this, next] {
        // If the map is no longer on show when the tap comes, the chain stops here instead of
        // pointing at hidden widgets.
        if (!isShow()) return war().closeGuideView();
        (this->*next)();
    };
    Game().UI.openUI(UI::NationalWarGuideView,
                     {.target = target, .text = text, .showsFinger = showsFinger, .onTap = bind(goOn)});
}

void NationalWarView::guideToAttacks() {
    // Marked at the first step and not at the last, which is what keeps a guide that breaks off
    // from starting again.
    war().setGuideFinish();
    war().getModel().updateGuideStep(GuideStep::Attacks);
    guideTo(find("wt_attack"), kAttacks, &NationalWarView::guideToMoves);
}

void NationalWarView::guideToMoves() {
    war().getModel().updateGuideStep(GuideStep::Moves);
    guideTo(find("wt_transfer"), kMoves, &NationalWarView::guideToReward);
}

void NationalWarView::guideToReward() {
    war().getModel().updateGuideStep(GuideStep::Reward);
    guideTo(find("btn_reward"), kReward, &NationalWarView::guideToCapital);
}

void NationalWarView::guideToCapital() {
    war().getModel().updateGuideStep(GuideStep::Capital);
    const NationalWarCityVo* capital = war().getModel().getMyServerCity();
    const Ref<Widget>* city = capital ? findValue(_cities, capital->id) : nullptr;
    if (!city) return war().closeGuideView();
    // Scrolls first, so the city is in view when the finger points to it.
    gotoCity(capital->id);
    guideTo((*city)->find("wt_guide"), kCapital, &NationalWarView::enterCapital, true);
}

void NationalWarView::enterCapital() {
    war().getModel().updateGuideStep(GuideStep::LeaveCapital);
    // The map moves on to the neighbour while the capital's screen opens above it. With no
    // neighbour the id is 0, and gotoCity() does nothing.
    gotoCity(getNeighbour());
    const NationalWarCityVo* capital = war().getModel().getMyServerCity();
    if (!capital) return war().closeGuideView();
    war().openNationalWarCityView(capital->id);
}

int NationalWarView::getNeighbour() const {
    const NationalWarCityVo* capital = war().getModel().getMyServerCity();
    // The first city in the capital's near list. An empty list gives 0, which is no city's id, so
    // callers simply fail to find it.
    return capital ? atOr(war().getModel().getCityCfg(capital->id).near, 0) : 0;
}

void NationalWarView::guideToNeighbour() {
    const int neighbour = getNeighbour();
    const Ref<Widget>* city = findValue(_cities, neighbour);
    if (!city) return war().closeGuideView();
    gotoCity(neighbour);
    // Set before drawCity(), which compares the id with it to show the swords.
    _guideTarget = neighbour;
    drawCity(neighbour);
    war().getModel().updateGuideStep(GuideStep::CityInfo);
    guideTo((*city)->find("wt_guide"), kNeighbour, &NationalWarView::enterNeighbour, true);
}

void NationalWarView::enterNeighbour() {
    // Cleared before the city is drawn again, so its swords are left to the model. When the guide
    // view closes later, the handler finds 0 and draws nothing.
    const int neighbour = std::exchange(_guideTarget, 0);
    war().openNationalWarCityView(neighbour);
    drawCity(neighbour);
}

void NationalWarView::guideToRules() {
    guideTo(find("btn_rule"), {}, &NationalWarView::endGuide, true);
}

void NationalWarView::endGuide() {
    war().getModel().updateGuideStep(GuideStep::Done);
    war().openRules();
    war().closeGuideView();
}
