/*
 * Fills the championship's entrance page, the arena's podium page that leads there, and a small
 * screen with the player's portrait. ChampionEnterView draws at once from what the models hold and
 * then sends its requests; the update events draw it again, either whole or just the likes. Its
 * podium places are gathered once in setUp and are matched by position with the entries of the
 * model's ranking, so their order matters. ArenaChampionTop3View leaves the drawing to its base
 * class and adds requests and buttons.
 */
#include "package/champion/view/ChampionEnterViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/champion/ChampionController.h"
#include "package/champion/ChampionEvents.h"
#include "package/champion/model/ChampionModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/RowPaths.h"
#include "package/formation/FormationController.h"
#include "package/global/GlobalEvents.h"
#include "package/global/KingData.h"
#include "package/ornament/OrnamentController.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/vo/RankInfoVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kUnranked{12007}, kTimeLeft{13013};
constexpr ParamId<RuleSections> kArenaRules{151};

const ChampionModel& cup() {
    return ChampionController::get().getModel();
}

// The arena's model remembers who has been liked, for the championship's podium too. That is why
// ChampionEnterView also listens for the arena's like event.
bool canLike(const PlayerId& player) {
    return !ArenaController::get().getModel().hasLiked(player);
}

// The tap handler keeps its own copy of the player's id, because the entry belongs to the model's
// list and may be replaced before the tap comes.
PodiumPlayer toPodiumPlayer(const ChampionHallEntry& entry) {
    return {.name = entry.player_name,
            .imageId = entry.player_image,
            .skin = {entry.fashion_id, entry.fashion_lv},
            .likes = entry.worship_count,
            .canLike = canLike(entry.player_id),
            .onLike = detached([id = entry.player_id] { ChampionController::get().reqWorshipPlayer(id); })};
}

// Rank 0 means that the player has no rank and gives the text of kUnranked; any other rank is
// shown as its number.
std::string toRankText(int rank) {
    return rank == 0 ? lang(kUnranked) : toText(rank);
}

void openHeadFrames() {
    OrnamentController::get().openOrnamentView(OrnamentTab::HeadFrame);
}

void openLineUp() {
    FormationController::get().openFormationView2(Formation_Tab_Type::Championships);
}

}  // namespace

void ChampionEnterView::bindAllEvents() {
    onClick("btn_enter", [] { ChampionController::get().openArenaChampionMatchView(); });
    onClick("btn_rank", [] { ChampionController::get().openArenaChanpionRankView(); });
    onClick("btn_formation", &openLineUp);
    onClick("btn_role_set", &openHeadFrames);
    onClick("btn_help", [] { ChampionController::get().openRules(); });
}

void ChampionEnterView::addAllGlobalEventHandler() {
    // A change of the championship can touch the podium, the ranks and the countdown together, so
    // everything is drawn again.
    addGlobalEventHandler(Event::Champion_Update_Info, &ChampionEnterView::showAll);
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, &ChampionEnterView::showOwnLikes);
    // Both events end in the same method: the count comes from the championship's entry, but
    // whether the button is open comes from the arena's model.
    addGlobalEventHandlers(&ChampionEnterView::showLikes, Event::ARENA_LIKE_INFO_UPDATE,
                           Event::Champion_Update_Worship);
    // The result itself is not drawn here; it only sets off a new request for the base
    // information.
    addGlobalEventHandler(Event::Champion_Top3_Result, [] { ChampionController::get().reqChampionBaseInfo(); });
}

void ChampionEnterView::setUp() {
    // The order found here is the order of the podium: index 0 later gets the first entry of the
    // ranking.
    for (const Ref<Widget>& place : findNumbered("wt_rank")) _places.push_back(makePart<PodiumPlace>(place));
}

void ChampionEnterView::active() {
    // Drawing before the requests lets the page show the data already at hand while the answers
    // are on their way.
    showAll();
    ChampionController::get().reqChampionBaseInfo();
    RankController::get().reqMyRankInfo(RankType::Arena);
}

void ChampionEnterView::deactive() {
    // Ends the countdown that showState has started on this label. The two must name the same
    // label, or the countdown would go on after the page is left.
    stopCountdown(find<Label>("lab_remainTime"));
    for (const Ref<PodiumPlace>& place : _places) place->clear();
}

void ChampionEnterView::showAll() {
    showOwnLikes();
    showHall();
    showState();
}

void ChampionEnterView::showOwnLikes() {
    // The player's own rank may not be there yet; the likes then read 0.
    const Ref<RankInfoVo> own = ArenaParts::getOwnRank();
    find<Label>("lab_likeNum")->setText(own ? own->getValueByKey(RankAttrKey::Like) : 0);
}

void ChampionEnterView::showHall() {
    for (std::size_t place = 0; place < _places.size(); ++place) {
        // A ranking may be shorter than the podium. With two entries and three places, the third
        // gets no entry and is shown with nullopt, so no earlier player stays on it.
        const ChampionHallEntry* entry = tryAt(cup().getRankList(), place);
        _places[place]->show(entry ? std::optional(toPodiumPlayer(*entry)) : std::nullopt);
    }
}

// Relies on the ranking standing in the same order as at the last showHall, since the counts go to
// the places by index alone. A place without an entry is passed over.
void ChampionEnterView::showLikes() {
    for (std::size_t place = 0; place < _places.size(); ++place)
        if (const ChampionHallEntry* entry = tryAt(cup().getRankList(), place))
            _places[place]->showLikes(entry->worship_count, canLike(entry->player_id));
}

void ChampionEnterView::showState() {
    find<Label>("lab_curStep")->setText(cup().getStateTitle());
    find<Label>("lab_myRank")->setText(toRankText(cup().getNowRank()));
    find<Label>("lab_best")->setText(toRankText(cup().getHistoryRank()));
    find<Label>("lab_time")
        ->setText(fmt::format("{}-{}", TimeUtil::getMDByTime4(cup().getBeginTime()),
                              TimeUtil::getMDByTime4(cup().getEndTime())));
    // The time left is the model's stamp minus the server's time, so a wrong clock on the device
    // does no harm: a stamp of 5000 at server time 4940 gives 60 seconds. showState runs on each
    // update and starts the countdown anew from the current stamp.
    startCountdown(find<Label>("lab_remainTime"), cup().getTimeStamp() - serverTime(),
                   {.format = detached([](Seconds left) { return lang(kTimeLeft, TimeUtil::getRemainTime3(left)); })});
}

void ArenaChampionTop3View::active() {
    // The base class opens its page first; the two requests then ask for the top three and for the
    // player's own rank.
    ArenaQualifyingView::active();
    RankController::get().reqRankInfo(RankType::Arena, RankSubtype::TopThree);
    RankController::get().reqMyRankInfo(RankType::Arena);
}

void ArenaChampionTop3View::bindAllEvents() {
    onClick("btn_role_set", &openHeadFrames);
    onClick("btn_formation", &openLineUp);
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kArenaRules); });
    onClick("btn_enter", [] {
        // The entrance is closed before the match hall opens, so that it does not stay behind it.
        ArenaController::get().closeEnterView();
        ChampionController::get().openArenaChampionMatchView();
    });
}

void ChampionView::bindAllEvents() {
    onClick("okBtn", &ChampionView::close);
}

void ChampionView::addAllGlobalEventHandler() {
    // The header's active() draws the head on opening; this event draws it again when the player
    // changes it while the screen is open.
    addGlobalEventHandler(Event::UPDATE_KINGHEAD, &ChampionView::showHead);
}

void ChampionView::showHead() {
    find("img_head")->setPicture(PathUtil::getHeadIcon(KingData::get().getHead()));
}
