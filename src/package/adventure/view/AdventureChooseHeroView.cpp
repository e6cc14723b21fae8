/*
 * Offers the roster, sorted, for the hero slots and sends the chosen team to the server. A team
 * with empty slots sets out only after the player has agreed.
 */
#include "package/adventure/view/AdventureChooseHeroView.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/hero/Roster.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToSetOut{30021};

}  // namespace

HeroPickerContent AdventureChooseHeroView::getContent(CAMP camp) const {
    HeroList heroes = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    sortBy(heroes, [](const Ref<HeroVo>& hero) {
        // Negated keys run from high to low: stars first, then level. Equals go by ascending camp,
        // then by the higher tid.
        return std::tuple(-hero->getStar(), -hero->getLevel(), hero->getCamp(), -hero->getTid());
    });
    return {.heroes = std::move(heroes), .separatesSworn = true};
}

void AdventureChooseHeroView::onConfirm() {
    if (std::ssize(getChosen()) == getSlotCount()) return setOut();
    TipsController::get().openCustomTipsMessageView(lang(kAskToSetOut), whileAlive([this] { setOut(); }));
}

void AdventureChooseHeroView::setOut() {
    // The answer to the question may come after this view has been hidden; nothing is sent then.
    if (!isShow()) return;
    AdventureController::get().reqAdventureChooseHeroList(getChosen());
    close();
}
