// The stone array of a hero while the bag holds 2,000 magic stones.

#include "Bench.h"
#include "package/bag/BagProtocol.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/HeroModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/hero/stone/HeroStoneController.h"
#include "package/hero/stone/model/vo/HeroStoneVo.h"
#include "support/TestGame.h"

namespace {

constexpr int kStones = 2000;

ServerItem benchStone(int number) {
    // Values stay within 0 to 899 and colors within 1 to 4. They depend on the number alone, so
    // the same number gives the same stone again.
    const auto roll = [number](int type, int salt) {
        return FushiAttrVo{.type = type, .value = (number * salt) % 900, .color = 1 + number % 4};
    };
    // Division comes before the remainder, so quality moves on after every four stones and the
    // pairs repeat after twenty. Number 7 has kind 4 and quality 2, hence tid 90402.
    const int kind = 1 + number % 4, quality = 1 + number / 4 % 5;
    return {.id = ItemId{toText(100'000 + number)},
            .tid = 90000 + 100 * kind + quality,
            .num = 1,
            .fushi_attrs = {roll(151 + number % 4, 7), roll(155 + number % 16, 13)}};
}

}  // namespace

BENCH(stones) {
    TestGame game;
    SC_PACKAGE_UPDATE stones;
    for (int number = 0; number < kStones; ++number) stones.added.push_back(benchStone(number));
    game.push(stones);
    // A hero who wears none can choose among all.
    const Ref<HeroVo> hero = HeroController::get().getModel().getHeroById(HeroId{"101"});
    // Only the id is given, so the other fields of the data are at their defaults.
    for (const Ref<HeroStoneVo>& hole : hero->getStoneList()) hole->updateServerData({.id = hole->getId()});
    HeroStoneController::get().openZhenFaView(hero);
    game.settle();

    const Ref<Widget> emptyHole = game.find("wt_equip4"), backdrop = game.find("img_bg");
    const double back = timeOf([&] { backdrop->fireEvent(WidgetEvent::Clicked); });
    // Each repetition must close the list before it can open again, so both clicks are timed and
    // the backdrop's share is taken off below: 4 ms less 0.5 ms reports 3.5 ms.
    const double openAndBack = timeOf([&] {
        emptyHole->fireEvent(WidgetEvent::Clicked);
        backdrop->fireEvent(WidgetEvent::Clicked);
    });
    report("Opening the wear list with 2,000 stones", openAndBack - back, Unit::Ms, under(5));

    emptyHole->fireEvent(WidgetEvent::Clicked);
    // Number 3 is already in the bag, so the push changes a stone that is there and the bag stays
    // at 2,000.
    const SC_PACKAGE_UPDATE change{.updated = {benchStone(3)}};
    report("A bag update while it is open", timeOf([&] { game.push(change); }), Unit::Ms, under(5));
}
