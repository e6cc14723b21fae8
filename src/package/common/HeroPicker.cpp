/*
 * Runs a list of heroes from which the player chooses. show takes the content and gives the list a
 * function that fills its cells. A tap on a hero passes through tap and mayChoose to setChosen,
 * which stores the choice, refreshes the cells and reports by onChange. The choice inside the
 * content is the shared state: the cells' marks and the rules on like and sworn heroes both depend
 * on it, so change it through setChosen.
 */
#include "package/common/HeroPicker.h"

#include "base/Ranges.h"
#include "package/common/LongPress.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/model/TeamRules.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLocked{924};

constexpr int kHeroFace = 0, kPlusFace = 1;

// Answers the first match in the order of `ties`, so that order decides which tie tellTie deals
// with when a hero has several.
const HeroTie* findTie(const HeroVo& hero, std::span<const HeroTie> ties) {
    return findIf(ties, [&](HeroTie tie) { return HeroPicker::hasTie(hero, tie); });
}

}  // namespace

Ref<HeroPicker> HeroPicker::create(const Ref<List>& list) {
    const auto picker = make<HeroPicker>();
    picker->_list = list;
    // Whether a hero is free can depend on the line-ups, so the cells are filled again when these
    // change. The choice itself is left alone.
    picker->addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, [&self = *picker] {
        if (const Ref<List> shown = self._list.lock()) shown->refreshItems();
    });
    return picker;
}

void HeroPicker::show(HeroPickerContent content) {
    _content = std::move(content);
    // The widgets hold the picker, and it holds them weakly.
    if (const Ref<List> list = _list.lock()) {
        // The plus takes one more cell after the heroes: twelve heroes make 13 cells, and index 12
        // is the plus.
        const int cells = static_cast<int>(_content.heroes.size()) + (_content.onPlus ? 1 : 0);
        const auto fillCell = [picker = refOf(*this)](Widget& cell, int index) { picker->fill(cell, index); };
        list->setRows(cells, fillCell, ScrollPosition::Reset);
    }
    _content.onChange();
}

// Takes the choice as it is, without testing it against the limit or the ties. That is up to the
// caller.
void HeroPicker::setChosen(std::vector<HeroId> chosen) {
    _content.chosen = std::move(chosen);
    if (const Ref<List> list = _list.lock()) list->refreshItems();
    _content.onChange();
}

// Fills up the choice in list order until the limit is reached, and passes over unsuitable heroes
// without a toast.
void HeroPicker::chooseMore() {
    for (const Ref<HeroVo>& hero : _content.heroes) {
        if (std::ssize(_content.chosen) >= _content.limit) break;
        if (findTie(*hero, _content.ties) || isLikeChosen(*hero) || isSwornToChosen(*hero)) continue;
        if (!_content.findEngagement(*hero).empty()) continue;
        // Written straight into the content, so that the tests for like and sworn heroes see those
        // added earlier in this same pass. The cells and onChange follow once, after the loop.
        insertUnique(_content.chosen, hero->getId());
    }
    setChosen(_content.chosen);
}

// Gives the order of the list and not that of the taps: with A, B, C listed and C, A chosen, the
// answer is A, C. A chosen hero who isn't listed is left out.
std::vector<HeroId> HeroPicker::getChosenAsListed() const {
    return filtered(mapped(_content.heroes, &HeroVo::getId),
                    [this](const HeroId& id) { return contains(getChosen(), id); });
}

void HeroPicker::fill(Widget& cell, int index) {
    const Ref<HeroVo>* const hero = tryAt(_content.heroes, index);
    refOf(cell).as<StateContainer>()->setState(hero ? kHeroFace : kPlusFace);
    if (!hero) {
        cell.setClickHandler(whileAlive([this] { _content.onPlus(); }));
        return;
    }

    // A hero who isn't free is grey and bears the lock, but his cell still takes taps, so that
    // mayChoose can tell the reason.
    const bool isFree = !findTie(**hero, _content.ties) && _content.findEngagement(**hero).empty();
    PropHero::createHead(cell.find("wt_hero"), **hero).setGrayEnabled(!isFree);
    cell.find("img_lock")->setVisible(!isFree);
    cell.find("lab_sworn")->setVisible(isSwornToChosen(**hero));
    cell.find("img_select")->setVisible(contains(getChosen(), (*hero)->getId()));
    bindPress(refOf(cell), {.onTap = whileAlive([this, hero = *hero] { tap(hero); }),
                            .onLongPress = detached([hero = *hero] { HeroController::get().showMyHeroInfo(hero); })});
}

void HeroPicker::tap(const Ref<HeroVo>& hero) {
    std::vector<HeroId> chosen = getChosen();
    if (_content.keepsChosen && contains(chosen, hero->getId())) return;
    // Erasing nothing means that the hero was not chosen yet. Only then do the rules apply; giving
    // up a chosen hero needs no permission.
    if (std::erase(chosen, hero->getId()) == 0) {
        if (!mayChoose(hero)) return;
        // Reached at the limit only without a limit toast: the earliest choice makes room. With a
        // limit of 3 and A, B, C chosen, a tap on D leaves B, C, D. The test for an empty choice
        // protects the erase if the limit is 0.
        if (!chosen.empty() && std::ssize(chosen) >= _content.limit) chosen.erase(chosen.begin());
        chosen.push_back(hero->getId());
    }
    setChosen(std::move(chosen));
}

// The first rule that fails gives the only message, so the order of the tests matters. `accepts`
// is asked last, about a hero who has passed all the others.
bool HeroPicker::mayChoose(const Ref<HeroVo>& hero) const {
    if (tellTie(*hero, _content.ties, _content.inSwornSeat)) return false;
    if (_content.limitToast && std::ssize(getChosen()) >= _content.limit) {
        TipsController::get().showTips(_content.limitToast);
        return false;
    }
    if (isLikeChosen(*hero)) {
        TipsController::get().showTips(FormationText::kSameHero);
        return false;
    }
    if (isSwornToChosen(*hero)) {
        TipsController::get().showTips(FormationText::kSwornBrother);
        return false;
    }
    if (const std::string engagement = _content.findEngagement(*hero); !engagement.empty()) {
        TipsController::get().showTips(engagement);
        return false;
    }
    return !_content.accepts || _content.accepts(hero);
}

bool HeroPicker::isLikeChosen(const HeroVo& hero) const {
    return _content.separatesSame && findIf(getChosen(), [&hero](const HeroId& id) {
               const Ref<HeroVo> chosen = findHero(id);
               // Heroes are alike if they share a template. A chosen id that no longer leads to a
               // hero matches nothing.
               return chosen && chosen->getTid() == hero.getTid();
           });
}

bool HeroPicker::isSwornToChosen(const HeroVo& hero) const {
    return _content.separatesSworn && TeamRules::hasSwornBrother(getChosen(), hero.getId());
}

bool HeroPicker::hasTie(const HeroVo& hero, HeroTie tie) {
    switch (tie) {
        case HeroTie::SwornSeat: return hero.isInSwornList();
        case HeroTie::Lock: return hero.isLock();
        case HeroTie::Busy: return hero.isBusying().has_value();
        case HeroTie::LineUp: return hero.isInFormation().has_value();
    }
    return false;
}

// Answers true if there is a tie, and has then already shown a toast or sent a request. For Busy
// and LineUp it asks to take the hero out of where he is, and the tap that led here doesn't choose
// him.
bool HeroPicker::tellTie(const HeroVo& hero, std::span<const HeroTie> ties, TextId inSwornSeat) {
    const HeroTie* const tie = findTie(hero, ties);
    if (!tie) return false;
    switch (*tie) {
        case HeroTie::SwornSeat: TipsController::get().showTips(inSwornSeat); break;
        case HeroTie::Lock: TipsController::get().showTips(kLocked); break;
        // Both optionals can be read without a test in these cases, because hasTie has just found
        // a value in them.
        case HeroTie::Busy: FormationController::get().reqOutFormationOneKey(hero.getId(), *hero.isBusying()); break;
        case HeroTie::LineUp: FormationController::get().reqOutFormationOneKey(hero.getId(), *hero.isInFormation());
    }
    return true;
}
