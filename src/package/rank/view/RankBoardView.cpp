/*
 * Draws a board from the rank model: the podium if the layout has one, the rows, and the player's
 * own row. Subclasses name the board through `getRankType` and fill their own labels through
 * `showValues`, while ranks, heads and names are handled here. Events only trigger a new read of
 * the model.
 */
#include "package/rank/view/RankBoardView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/EmptyNotice.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {
constexpr TextId kNobodyOnBoard{17524};
}

void RankBoardView::addAllGlobalEventHandler() {
    // The event's type is not compared, so the arrival of any board redraws this one from its own
    // stored list.
    addGlobalEventHandler(Event::RANK_INFO_UPDATE, [this] { refreshRankList(); });
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, [this] { refreshMyRank(); });
}

void RankBoardView::active(const RankScopeArgs& args) {
    // Set before the refresh, because subclasses derive their board type from the scope.
    _scope = args.scope;
    refreshView();
}

void RankBoardView::refreshView() {
    refreshRankList();
    refreshMyRank();
}

void RankBoardView::refreshRankList() {
    const auto list = RankController::get().getModel().getRankList(getRankType(), RankSubtype::All);
    // A board that has not arrived leaves the view as it is. One that arrived empty goes on, so
    // that the notice is shown.
    if (!list) return;
    if (_podium)
        showPodium(*_podium, mapped(subTable(*list, 1, 3), [this](const auto& entry) { return getPlayer(*entry); }));
    const auto fill = [this](Widget& row, const Ref<RankInfoVo>& entry) { showEntry(row, *entry); };
    setItemsOrNotice(*_list, *list, fill, kNobodyOnBoard);
}

void RankBoardView::showEntry(Widget& row, const RankInfoVo& entry) {
    RankedPlayer player = getPlayer(entry);
    // Added here and not in `getPlayer`, which the podium uses as well and which must give the
    // bare name.
    player.name = withServer(entry, player.name);
    showRankedPlayer(row, player);
    showValues(row, entry);
    openCardOnTap(row, player.id);
}

void RankBoardView::refreshMyRank() {
    const Ref<RankInfoVo> entry = getOwnEntry();
    if (!entry) return;
    RankedPlayer player = getPlayer(*entry);
    player.name = withServer(*entry, player.name);
    // The own row is drawn without a level, unlike the others.
    player.level.reset();
    showRankedPlayer(*_own, player);
    showOwnValues(*_own, *entry);
}

RankedPlayer RankBoardView::getPlayer(const RankInfoVo& entry) const {
    return entry.getPlayer();
}

Ref<RankInfoVo> RankBoardView::getOwnEntry() const {
    return RankController::get().getModel().getMyRankInfoVo(getRankType());
}

std::string RankBoardView::withServer(const RankInfoVo& entry, std::string name) const {
    // Boards of one server show the plain name, since the server would be the same on each row.
    return _scope == RankScope::Server ? name : nameWithServer(entry.getValueByKey(RankAttrKey::ServerId), name);
}
