/*
 * Tracks the collection award of each template ever owned, and builds the sample heroes that the
 * book displays. Both setters end in announce(), which works out afresh which camps have an award
 * waiting and then fires the event, so the red-dot queries only look into a ready set. The display
 * side is static and rests on config, the clock and opened functions, not on what the player owns.
 */
#include "package/hero/bag/model/HeroHandbook.h"

#include "base/Error.h"
#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "core/utils/TimeUtil.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/HeroBagProtocol.h"
#include "package/hero/model/vo/HeroDemoVo.h"

namespace {

constexpr int kUnclaimed = 0, kClaimed = 1;

// A combination not listed gives no stars, which keeps the hero out of the book: a maximum of 5
// with a start of 5 is one such case.
std::vector<int> shownStars(const HeroCfg& hero) {
    if (hero.max_star >= 10) return {5, 6, 10};
    if (hero.max_star == 9 && hero.init_star == 5) return {5, 6};
    if (hero.max_star == 9 && hero.init_star == 4) return {4, 5, 6};
    if (hero.max_star == 5 && hero.init_star == 4) return {4};
    if (hero.max_star <= 3) return {hero.init_star};
    return {};
}

}  // namespace

void HeroHandbook::setHeroHandbook(const std::vector<ServerHandbookEntry>& entries) {
    _collectStates.clear();
    for (const auto [tid, state] : entries) _collectStates[tid] = state;
    announce();
}

void HeroHandbook::setCollectAwardGeted(int tid) {
    if (!isHandbookHas(tid)) return;
    _collectStates[tid] = kClaimed;
    announce();
}

// False for a template never owned as well; isHandbookHas tells the two apart.
bool HeroHandbook::isCollectAwardGeted(int tid) const {
    return getOr(_collectStates, tid) == kClaimed;
}

bool HeroHandbook::isReleased(const HeroCfg& hero, Timestamp now) {
    if (!hero.begin_time.empty()) {
        const std::vector<int>& date = at(hero.begin_time.front(), 0);
        // Only the first date counts, and at that exact moment the hero is still hidden.
        if (TimeUtil::getTimeByDate(at(date, 0), at(date, 1), at(date, 2)) >= now) return false;
    }
    return hero.show_funcId <= 0 || FuncOpenController::get().isFuncOpen(hero.show_funcId);
}

HeroList HeroHandbook::getDemoHeroListByCamp(CAMP camp) {
    HeroList heroes;
    for (const HeroCfg& hero : ConfigManager::getHeroConfig().rows())
        if (hero.camp_type == camp && isReleased(hero))
            for (const int star : shownStars(hero)) heroes.push_back(make<HeroDemoVo>(hero.id, star));
    return heroes;
}

// Rebuilds the set rather than removing one camp, because a camp may have other awards unclaimed
// after one is taken. Templates without config, or of a camp without a tab, raise no dot.
void HeroHandbook::announce() {
    _campsWithAward.clear();
    for (const auto& [tid, state] : _collectStates) {
        const auto hero = ConfigManager::getHeroConfig(tid);
        if (state == kUnclaimed && hero && contains(HeroDefine::kCampTabs, hero->camp_type))
            _campsWithAward.insert(hero->camp_type);
    }
    fireGlobalEvent(Event::Hero_Collect_Award_Update);
}
