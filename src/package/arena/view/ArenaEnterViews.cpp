/*
 * Runs the hall in front of the arenas and its page for the score arena. The hall keeps one page
 * open at a time and replaces it when another tab is chosen. The page draws three independent
 * parts, the podium, the player's own rank with the season, and the red dot, each from models that
 * may not be filled yet. It therefore draws what is there on activation, and events repeat the
 * part whose data has arrived.
 */
#include "package/arena/view/ArenaEnterViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "core/utils/UIUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/champion/ChampionScreens.h"
#include "package/common/HeldItem.h"
#include "package/common/HelpButton.h"
#include "package/ornament/OrnamentController.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

using ArenaDefine::EnterTabIndex;

namespace {

constexpr TextId kScore{13010}, kRank{13011}, kSeason{13012}, kTimeLeft{13013}, kHelp{13016};

ArenaModel& arena() {
    return ArenaController::get().getModel();
}

// Turns a rank row into what a podium place shows. The like callback copies the id alone, so it
// stays usable after the rank list has been replaced.
PodiumPlayer toPodiumPlayer(const RankInfoVo& row) {
    const PlayerId id = row.getPlayerId();
    return {.name = row.getTextByKey(RankAttrKey::PlayerName),
            .imageId = static_cast<int>(row.getValueByKey(RankAttrKey::PlayerAvatar)),
            .skin = {static_cast<int>(row.getValueByKey(RankAttrKey::FashionId)),
                     static_cast<int>(row.getValueByKey(RankAttrKey::FashiionLV))},
            .likes = row.getValueByKey(RankAttrKey::Like),
            .canLike = !arena().hasLiked(id),
            .onLike = detached([id] { ArenaController::get().reqArenaLike(id); })};
}

}  // namespace

void ArenaEnterView::active(const ArenaEnterArgs& args) {
    // The tabs count from 0 and the enum from 1. Champion, which is 2, starts at index 1, and
    // choosing index 1 gives 2 again.
    _tabs->show({.start = static_cast<int>(args.tabIndex) - 1,
                 .onChosen = whileAlive([this](int index) { openPage(EnterTabIndex{index + 1}); })});
}

void ArenaEnterView::openPage(EnterTabIndex tab) {
    // The old page must go before the next one opens, or both would lie in the hall. It may have
    // been closed or destroyed already, hence the lock and the isShow check.
    if (const Ref<BaseView> page = _page.lock(); page && page->isShow()) page->close();
    if (tab == EnterTabIndex::Champion) {
        _page = Game().UI.openUI(UI::ChampionEnterView, {}, refOf(*this));
        return;
    }
    _page = Game().UI.openUI(UI::ArenaQualifyingView, {}, refOf(*this));
    // Only the score arena's page needs the top three. The answer is drawn when RANK_INFO_UPDATE
    // reaches the page, which is open by now.
    RankController::get().reqRankInfo(RankType::Arena, RankSubtype::TopThree);
}

void ArenaQualifyingView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_role_set", [] { OrnamentController::get().openOrnamentView(OrnamentTab::HeadFrame); });
    onClick("btn_enter", [] {
        // The hall is closed first, so it doesn't remain open behind the arena or a resumed fight.
        ArenaController::get().closeEnterView();
        ArenaController::get().openView();
    });
}

void ArenaQualifyingView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_INFO_UPDATE, &ArenaQualifyingView::showAll);
    addGlobalEventHandlers(&ArenaQualifyingView::showPodium, Event::RANK_INFO_UPDATE, Event::ARENA_LIKE_INFO_UPDATE);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &ArenaQualifyingView::showOwnRank);
    addGlobalEventHandlers(&ArenaQualifyingView::showRedDot, Event::ARENA_RECORD_LIST_UPDATE,
                           Event::ARENA_AWARD_STATE_UPDATE);
}

void ArenaQualifyingView::setUp() {
    // The order of the places matters, because showPodium gives the first rank to the first place
    // and so on.
    for (const Ref<Widget>& place : findNumbered("wt_place")) _places.push_back(makePart<PodiumPlace>(place));
    _tickets = createHeldItem(find("wt_held"), ConfigManager::getSystemParam(ArenaParts::kChallengeCost).tid,
                              detached([] { ArenaController::get().openBuyItemView(); }));
}

void ArenaQualifyingView::active() {
    showAll();
}

void ArenaQualifyingView::deactive() {
    // Empties the places when the page is left; active() fills them again through showAll.
    for (const Ref<PodiumPlace>& place : _places) place->clear();
}

void ArenaQualifyingView::showAll() {
    showPodium();
    showOwnRank();
    showRedDot();
}

void ArenaQualifyingView::showPodium() {
    const auto best = RankController::get().getModel().getRankList(RankType::Arena, RankSubtype::TopThree);
    // Before the list has arrived the podium stays as it is, and RANK_INFO_UPDATE leads back here.
    if (!best) return;
    for (std::size_t place = 0; place < _places.size(); ++place) {
        // There may be fewer ranked players than places. With two players, the place at index 2 is
        // shown with an empty player, which also replaces anyone drawn there earlier.
        if (place >= best->size()) {
            _places[place]->show({});
            continue;
        }
        PodiumPlayer player = toPodiumPlayer(*(*best)[place]);
        player.statue = getStatue();
        _places[place]->show(player);
    }
}

void ArenaQualifyingView::showOwnRank() {
    // The own rank and the arena's info come from different packets, so either half is drawn
    // without waiting for the other.
    if (const Ref<RankInfoVo> own = ArenaParts::getOwnRank()) {
        find<Label>("lbl_like")->setText(own->getValueByKey(RankAttrKey::Like));
        find<Label>("lbl_score")->setText(lang(kScore, own->getValueByKey(RankAttrKey::ArenaScore)));
        find<Label>("lbl_rank")->setText(lang(kRank, own->getRank()));
    }
    const SC_ARENA_INFO* info = arena().getArenaInfoVo();
    if (!info) return;
    find<Label>("lbl_date")
        ->setText(lang(kSeason, TimeUtil::getMDByTime4(info->beginTime), TimeUtil::getMDByTime4(info->endTime)));
    find<Label>("lbl_time")->setText(lang(kTimeLeft, TimeUtil::getRemainTime3(secondsUntil(info->endTime))));
}

void ArenaQualifyingView::showRedDot() {
    // Uses hasNews and not hasArenaRedPt, so the dot here doesn't depend on whether the arena's
    // function is open.
    UIUtil::setRedDocVisible(find("btn_enter"), arena().hasNews());
}
