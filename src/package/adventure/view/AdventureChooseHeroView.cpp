#include "package/adventure/view/AdventureChooseHeroView.h"

#include "core/mvc/ViewKit.h"
#include "package/adventure/AdventureController.h"
#include "package/common/CampFilter.h"
#include "package/hero/Roster.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kFull{30020}, kAskToSetOut{30021}, kNobodyChosen{30056};
constexpr auto kEmptySlot = "common_1005.png";

HeroList getHeroes(CAMP camp) {
    HeroList heroes = camp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(camp);
    sortBy(heroes, [](const Ref<HeroVo>& hero) {
        return std::tuple(-hero->getStar(), -hero->getLevel(), hero->getCamp(), -hero->getTid());
    });
    return heroes;
}

}  // namespace

void AdventureChooseHeroView::bindAllEvents() {
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) {
        if (camp != _camp) show(camp, _picker->getChosen());
    }));
    onClick("btn_embattle", [this] {
        if (std::ssize(_picker->getChosen()) == std::ssize(_slots)) return TipsController::get().showTips(kFull);
        _picker->chooseMore();
    });
    onClick("btn_enter", &AdventureChooseHeroView::enter);
}

void AdventureChooseHeroView::active() {
    _placed.assign(_slots.size(), {});
    show(CAMP::Any, {});
}

void AdventureChooseHeroView::show(CAMP camp, std::vector<HeroId> chosen) {
    _camp = camp;
    CampFilter::show(*find("wt_camps"), camp);
    _picker->show({.heroes = getHeroes(camp),
                   .chosen = std::move(chosen),
                   .limit = static_cast<int>(_slots.size()),
                   .limitToast = kFull,
                   .ties = {},
                   .separatesSworn = true,
                   .onChange = whileAlive([this] { showChosen(); })});
}

void AdventureChooseHeroView::showChosen() {
    const std::vector<HeroId>& chosen = _picker->getChosen();
    for (HeroId& placed : _placed)
        if (!contains(chosen, placed)) placed = {};
    for (const HeroId& id : chosen)
        if (!contains(_placed, id)) *findBy(_placed, std::identity(), HeroId()) = id;

    Amount fight = 0;
    for (std::size_t index = 0; index < _slots.size(); ++index) {
        const Ref<HeroVo> hero = findHero(_placed[index]);
        _slots[index]->setPicture(hero ? "" : kEmptySlot);
        PropCell::clear(_slots[index]);
        if (hero) PropHero::createHead(_slots[index], *hero);
        if (hero) fight += hero->getFight();
        onClick(_slots[index], [this, id = _placed[index]] {
            if (id)
                _picker->setChosen(filtered(_picker->getChosen(), [&id](const HeroId& other) { return other != id; }));
        });
    }
    find<Label>("lab_fight")->setText(fight);
}

void AdventureChooseHeroView::enter() {
    const std::size_t count = _picker->getChosen().size();
    if (count == 0) return TipsController::get().showTips(kNobodyChosen);
    if (count == _slots.size()) return setOut();
    TipsController::get().openCustomTipsMessageView(lang(kAskToSetOut), whileAlive([this] { setOut(); }));
}

void AdventureChooseHeroView::setOut() {
    if (!isShow()) return;
    AdventureController::get().reqAdventureChooseHeroList(_picker->getChosen());
    close();
}
