/*
 * Connects the server's messages about the draw boards to events. All but one are relayed with the
 * packet as it is; the spring place configuration arrives as flat lists and is first regrouped
 * into combinations. The model's card order is also made here, at the first call for it.
 */
#include "package/activity/pick/ActivityPickController.h"

#include "package/activity/pick/ActivityPickEvents.h"
#include "package/activity/pick/model/ActivityPickModel.h"

namespace {

void onSCCfgSpringPlaceBack(const SC_CFG_SPRING_PLACE_BACK& packet) {
    SpringPlaceCombinations combinations{packet.activityId, {}};
    std::span cards(packet.cards);
    std::span<const ItemCount> awards(packet.awards);
    // The counts say how much each combination takes from the front of the flat lists: with
    // `comNum` 2 and 3, the first gets cards 1 and 2, the second cards 3 to 5. A missing count is
    // read as 0 and gives an empty group.
    for (std::size_t i = 0; i < packet.comID.size(); ++i)
        combinations.comList.push_back({packet.comID[i], takeFirst(cards, atOr(packet.comNum, i, 0)),
                                        takeFirst(awards, atOr(packet.awardNum, i, 0))});
    fireGlobalEvent(Event::EventActivityCfgSpringPlace, combinations);
}

}  // namespace

void ActivityPickController::registerSocketHandler() {
    relay(Event::EventWishTreasureInfo);
    relay(Event::EventWishTreasureDraw);
    relay(Event::EventWishDrawPanel);
    relay(Event::EventWishDrawOneResult);
    relay(Event::EventWishDrwaResetReturn);
    relay(Event::EventBdHeroInfo);
    relay(Event::EventBdHeroChoose);
    relay(Event::EventBdHeroDraw);
    relay(Event::EventBdHeroAwardDetail);
    relay(Event::EventBdHeroUltimateInfo);
    relay(Event::EventTaotieProbeDataInit);
    relay(Event::EventTaotieProbeDrawOneResult);
    relay(Event::EventTaotieProbeResetResult);
    relay(Event::EventNewYearsDay);
    relay(Event::EventNewYearsDayTwiceDraw);
    relay(Event::EventNewYearsDayRefresh);
    relay(Event::EventNewYearsDayTimesUpdate);
    relay(Event::EventActivitySpringPlaceInfo);
    relay(Event::EventActivitySpringPlaceDraw);
    handleWith(onSCCfgSpringPlaceBack);
    relay(Event::EventYunyingYlsj);
}

const std::vector<int>& ActivityPickModel::getLotteryList() {
    constexpr int kCards = 35;
    // Filled only once, with 1 to 35, so later calls give the same order; the returned reference
    // is to the model's own list.
    if (_lotteryList.empty()) {
        _lotteryList.resize(kCards);
        std::iota(_lotteryList.begin(), _lotteryList.end(), 1);
        randSort(_lotteryList);
    }
    return _lotteryList;
}
