/*
 * A page with a ring of prizes and a light that walks over it between draws. The info message is
 * laid out by showRing(), which also notes in _ring which prize lies in which cell. A draw is
 * requested once price and holdings are checked; its answer is sorted best first, and runTo() uses
 * _ring to send the light to the best prize. When the light has stopped, _draw shows the awards,
 * the ring is redrawn and the walk resumes.
 */
#include "package/activity/lottery/view/ActivityMagicHeroTreasure.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/lottery/ActivityLotteryController.h"
#include "package/activity/lottery/ActivityLotteryEvents.h"
#include "package/activity/view/PrizeRing.h"
#include "package/common/DrawCourse.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/common/RunningLight.h"
#include "package/props/ItemSources.h"
#include "package/shop/ShopController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kHelp{615706}, kStillRunning{12215};
/// Where the two top prizes lie, from 0.
constexpr std::size_t kTopCells[] = {0, 6};
constexpr double kSlowing = 0.05;
/// The awards show that long after the light has stopped, and it walks on that long after the awards.
constexpr double kPauseAtPrize = 1, kRest = 2;

/// The best first.
int rankOf(const MagicHeroPrize& prize) {
    // A lower rank is better. Prizes without a quality count as 3 and so fall behind 1 and 2:
    // qualities 0, 2, 1 are ordered 1, 2, 0.
    return prize.quality > 0 ? prize.quality : 3;
}

}  // namespace

HallLook ActivityMagicHeroTreasure::getLook() const {
    return {.background = PathUtil::getPngPath("txt_cn_action_magic_hero_653"), .hasHelp = false};
}

void ActivityMagicHeroTreasure::setUp() {
    _light = RunningLight::create(find("img_select"), _cells);
    // The ring is redrawn first, as onInfo() may have stored new prizes during the draw; then the
    // light walks again after its rest.
    _draw = DrawCourse::create(*this, {.onRevealed = whileAlive([this] {
                                           showRing();
                                           _light->walk({.rest = kRest});
                                       }),
                                       .onUnanswered = whileAlive([this] { requestData(); })});
    for (const char* button : {"btn1", "btn2"}) needsData(find(button));
}

void ActivityMagicHeroTreasure::bindAllEvents() {
    onClick("btn1", [this] { draw(DrawKind::One); });
    onClick("btn2", [this] { draw(DrawKind::Ten); });
    bindHelpButton(find("btn_help"), kHelp);
}

void ActivityMagicHeroTreasure::addAllGlobalEventHandler() {
    hear(Event::UpdateMagicHeroInfo, &ActivityMagicHeroTreasure::onInfo);
    hear(Event::UpdateMagicHeroLottry, &ActivityMagicHeroTreasure::onWon);
    // A request for another draw passes the same checks as the buttons, and tells _draw that it is
    // a repeat.
    addGlobalEventHandler(Event::ONE_MORE_MAGIC_HERO, [this](DrawKind kind) { draw(kind, true); });
}

void ActivityMagicHeroTreasure::active() {
    _light->walk();
}

/// Awards that were still to come are not shown.
void ActivityMagicHeroTreasure::deactive() {
    _light->stop();
    _draw->drop();
}

void ActivityMagicHeroTreasure::onInfo(const SC_MJZB_INFO& info) {
    _info = info;
    _held = createHeldItem(find("wt_held"), info.costTid);
    // The ring must not change during a draw, because runTo() looks up the cell in _ring and the
    // player watches the light stop there.
    if (!_draw->isUnderWay()) showRing();
}

void ActivityMagicHeroTreasure::showRing() {
    std::vector<MagicHeroPrize> top, others;
    for (const MagicHeroPrize& prize : _info.itemList) (prize.quality > 0 ? top : others).push_back(prize);
    // The lowest quality number comes first, and equal ones keep the server's order.
    std::ranges::stable_sort(top, {}, &MagicHeroPrize::quality);

    _ring.assign(_cells.size(), 0);
    auto nextTop = top.begin(), nextOther = others.begin();
    // Each cell is emptied, then takes the next prize of its own kind. Cell 0 gets the best top
    // prize and cell 6 the second, while the other cells are filled in list order. Prizes beyond
    // the number of cells of their kind are not shown.
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        showRingPrize(_cells[i], std::nullopt);
        const bool isTop = contains(kTopCells, i);
        auto& next = isTop ? nextTop : nextOther;
        // This kind has run out: the cell stays empty and its id stays 0.
        if (next == (isTop ? top : others).end()) continue;
        showRingPrize(_cells[i], ItemCount{next->tid, next->num});
        _ring[i] = (next++)->id;
    }
}

void ActivityMagicHeroTreasure::draw(DrawKind kind, bool isAgain) {
    if (_draw->isUnderWay()) return TipsController::get().showTips(kStillRunning);
    const MagicHeroCost* cost = findBy(_info.costList, &MagicHeroCost::type, kind);
    // Without a price for this kind, as before the first info, nothing is sent.
    if (!cost) return;
    if (Holdings::count(_info.costTid) < cost->num) return openSourcesOf({_info.costTid, cost->num});
    ActivityLotteryController::get().reqMagicHeroLottry(getActivityId(), kind);
    _draw->begin(isAgain);
}

void ActivityMagicHeroTreasure::onWon(const SC_MJZB_DRAW& won) {
    std::vector<MagicHeroPrize> prizes;
    // Ids that the current list does not hold are left out of the awards.
    for (const int id : won.idList)
        if (const MagicHeroPrize* prize = findBy(_info.itemList, &MagicHeroPrize::id, id)) prizes.push_back(*prize);
    // The light stops on the first of these, so the order decides the target as well as how the
    // awards are listed.
    std::ranges::stable_sort(prizes, {}, &rankOf);

    // Chosen by the number of ids in the answer, not by how many of them were found in the list.
    const int source = won.idList.size() == 1 ? ITEM_CLIENT_SOURCE_TYPE::SOURCE_MAGICHERO_TREASURE_ONE
                                              : ITEM_CLIENT_SOURCE_TYPE::SOURCE_MAGICHERO_TREASURE_CONTINUE;
    const ItemCounts items = mapped(prizes, [](const MagicHeroPrize& prize) {
        return ItemCount{prize.tid, prize.num};
    });
    // The awards and the id are captured as values, because both callbacks can run after this
    // function's locals are gone.
    _draw->reveal({.show = detached([items, source] { ShopController::get().openRewardDisplayView(items, source); }),
                   .run = whileAlive([this, id = atOr(prizes, 0).id] { runTo(id); })});
}

void ActivityMagicHeroTreasure::runTo(int prizeId) {
    const auto place = std::ranges::find(_ring, prizeId);
    // Cells count from 1 for the light, so index 6 in _ring is cell 7. A prize that is not on the
    // ring sends the light to cell 1.
    const int cell = place == _ring.end() ? 1 : static_cast<int>(place - _ring.begin()) + 1;
    // The run starts from where the walk has left the light, so it does not jump. The course is
    // finished once the light has stopped.
    _light->run(dialRun(_light->getCell(), cell, {.cells = static_cast<int>(_cells.size()), .slowing = kSlowing}),
                whileAlive([this] { _draw->finish(kPauseAtPrize); }));
}
