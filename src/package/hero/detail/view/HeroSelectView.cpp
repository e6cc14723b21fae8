/*
 * Two pickers that prepare candidates, a preselection and a limit, and hand them to showHeroes of
 * their common base. Both leave out the hero they are opened for and those chosen for other slots,
 * so that one hero is not given twice. The first announces the result as a global event, the
 * second passes it to the callback it was opened with. Both need what active stores before a
 * choice can be reported.
 */
#include "package/hero/detail/view/HeroSelectView.h"

#include "base/Log.h"
#include "core/mvc/ViewKit.h"
#include "package/hero/HeroBonusTables.h"
#include "package/hero/HeroGrowthTables.h"
#include "package/hero/Roster.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/model/HeroNeed.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kFull{12053}, kCount{12054}, kConfirm{21532};
constexpr TextId kSlotFull{12754}, kSlotCount{12755}, kSlotConfirm{12026};
constexpr TextId kNoSource{58076};

void openSources(int chipTid) {
    PropsController::get().openProItemSourceView({.tid = chipTid});
}

/// The chosen ones among the candidates.
std::vector<HeroId> chosenOf(const HeroList& candidates, const std::vector<HeroId>& choice) {
    // The result follows the order of the candidates, and a chosen id that is no longer among them
    // is dropped.
    return filtered(mapped(candidates, &HeroVo::getId), [&](const HeroId& id) { return contains(choice, id); });
}

std::vector<HeroId> joined(const std::map<int, std::vector<HeroId>>& lists) {
    std::vector<HeroId> ids;
    for (const auto& [key, list] : lists) appendAll(ids, list);
    return ids;
}

bool comesLast(const HeroVo& hero) {
    return hero.isSetApart() || hero.isPeachSwornHero();
}

}  // namespace

void HeroSelectView::active(const HeroSelectViewArgs& args) {
    _args = args;
    std::vector<HeroId> excluded{args.heroId}, choice;
    // Lists under the opened index become the preselection, all others are excluded. With index 2,
    // the heroes listed under 1 cannot be picked and those under 2 start out chosen.
    for (const auto& [index, lists] : args.list) appendAll(index == args.index ? choice : excluded, joined(lists));

    const HeroNeed need{args.selectHeroId, args.selectCamp, args.selectStar};
    HeroList heroes = need.getHeroes(excluded);
    // The negated level puts the highest first within a template: 80 comes before 30.
    sortBy(heroes, [](const Ref<HeroVo>& hero) { return std::tuple(hero->getTid(), -hero->getLevel()); });
    // This has to follow the sort, which would mix the groups again. Being stable, the partition
    // keeps the sorted order inside both.
    if (!args.mainHeroState)
        std::ranges::stable_partition(heroes, [](const Ref<HeroVo>& hero) { return !comesLast(*hero); });

    // The item whose sources the plus button opens, or 0 if there is none for this camp and star.
    const int chip =
        need.isFixed() ? ConfigManager::getHeroConfig(args.selectHeroId)->chip_id.value
                       : HeroTableRules::getAnyHeroItem(static_cast<int>(args.selectCamp), args.selectStar).value_or(0);
    const auto seekMore = [chip] {
        if (chip == 0) return logInfo("Error->not found cfg");
        openSources(chip);
    };
    // The main hero is not given away, so nothing keeps him from being chosen.
    const std::vector<HeroTie> ties{HeroTie::SwornSeat, HeroTie::Busy, HeroTie::Lock};
    showHeroes({.heroes = heroes,
                .chosen = chosenOf(heroes, choice),
                .limit = args.maxSelectNum,
                .limitToast = kFull,
                .ties = args.mainHeroState ? std::vector<HeroTie>() : ties,
                .onPlus = detached(seekMore)},
               {.confirm = kConfirm, .count = kCount});
}

void HeroSelectView::onChosen(const std::vector<HeroId>& heroes) {
    // The event carries the template if one was asked for, otherwise the star: template 0 and star
    // 5 give 5.
    const int pos = _args.selectHeroId != 0 ? _args.selectHeroId : _args.selectStar;
    fireGlobalEvent(Event::SELECT_STUFF_HERO, {.index = _args.index, .list = heroes, .pos = pos});
}

void HeroUpStarChooseResView::active(const HeroUpStarChooseResArgs& args) {
    _callback = args.callback;
    std::vector<HeroId> excluded{args.id};
    for (const auto& [slot, ids] : args.list)
        if (slot != args.index) appendAll(excluded, ids);

    const Ref<HeroVo> grown = findHero(args.id);
    // Without the hero or a recipe there is no slot to fill, so the window closes before it shows
    // anything.
    if (!grown || !grown->getUpStarResList()) return close();
    const std::vector<HeroNeed> needs = getHeroNeeds(*grown->getUpStarResList());
    // Slots count from 1 and the needs from 0, so slot 1 reads the first need.
    const HeroNeed& need = at(needs, args.index - 1);
    HeroList heroes = need.getHeroes(excluded);
    // False sorts before true, so heroes with the flag come first. Then the lowest level leads
    // within a template, the reverse of the other picker.
    sortBy(heroes, [](const Ref<HeroVo>& hero) {
        return std::tuple(!hero->getIsOnlyDogFood(), hero->getTid(), hero->getLevel());
    });

    const int chip = need.tid != 0
                         ? ConfigManager::getHeroConfig(need.tid)->chip_id.value
                         : HeroTableRules::getStarUpAnyHeroItem(static_cast<int>(need.camp), need.star).value_or(0);
    // Only the number is captured, because need refers into a vector that ends with this call.
    const auto seekMore = [chip] {
        if (chip == 0) return TipsController::get().showTips(kNoSource);
        openSources(chip);
    };
    showHeroes({.heroes = heroes,
                .chosen = chosenOf(heroes, getOr(args.list, args.index)),
                .limit = need.count,
                .limitToast = kSlotFull,
                .onPlus = detached(seekMore)},
               {.confirm = kSlotConfirm, .count = kSlotCount});
}
