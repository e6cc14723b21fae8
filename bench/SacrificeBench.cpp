// The sacrifice screen of the real client, drawn into the null back end, with 30 and with 500 developed heroes.

#include "Bench.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRecords.h"
#include "package/hero/model/HeroModel.h"
#include "platform/qx/List.h"
#include "support/TestGame.h"

namespace {

// Puts the heroes into the model before the view opens, and settles so that the opening is over
// before a caller starts its clock. Ids are distinct, while tids repeat after six heroes and
// levels after 56: number 57 gets tid 30509 (57 % 6 = 3) and level 201.
void openFullScreen(TestGame& game, int heroCount) {
    constexpr std::array tids{10501, 20510, 30508, 30509, 40509, 50509};
    std::vector<ServerHero> heroes;
    for (int number = 0; number < heroCount; ++number)
        heroes.push_back({.id = HeroId{fmt::format("bench{}", number)},
                          .hero_tid = tids[number % tids.size()],
                          .hero_level = 200 + number % 56,
                          .hero_step = 6,
                          .hero_star = 10});
    HeroController::get().getModel().replaceHeroes(heroes);
    HeroController::get().openHeroSacrificeView();
    game.settle();
}

/// Until the frame that shows the heroes afresh.
double listing(int heroes) {
    TestGame game;
    openFullScreen(game, heroes);
    return timeOf([&] {
        // The event alone is not enough to time: the frame after it belongs to the measurement, so
        // work put off until then counts too.
        fireGlobalEvent(Event::HERO_INFO_ALL);
        game.frames(1);
    });
}

/// Ten units a frame, there and back.
double scrollingFrame(int heroes) {
    TestGame game;
    openFullScreen(game, heroes);
    const Ref<List> cells = game.find<List>("pgv_heroes");
    Vec2 step{0, 10};
    return timeOf([&] {
        const Vec2 offset = cells->getOffset() + step;
        // The turn takes effect in the next call, as this offset is already computed. With a
        // largest offset of 995, a step from 990 asks for 1000 and leaves -10 behind.
        if (offset.y <= 0 || offset.y >= cells->getMaxOffset().y) step.y = -step.y;
        cells->scrollTo(offset);
        game.frames(1);
    });
}

}  // namespace

BENCH(sacrifice) {
    report("The sacrifice screen's list of 500 heroes", listing(500), Unit::Ms, under(5));
    const auto [few, many] = timesOf(scrollingFrame, 30, 500);
    report("Scrolling frame with 30 heroes", few, Unit::Us);
    // A ratio, so a slow machine does not fail it: 20 µs against 24 µs is just within 1.2.
    report("  with 500", many / few, Unit::Times, atMost(1.2));
}
