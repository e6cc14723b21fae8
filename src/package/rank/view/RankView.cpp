/*
 * Fills the hall page with one row for each board of the chosen scope. On opening, `active` picks
 * the board table, hands the list its rows together with a function that fills one, and then
 * requests the first places of those same boards. A row takes its first place and its red dot from
 * the rank model, so the two rank events only have to refresh the list's items. Presses on a row
 * or its award button go back to the rank controller.
 */
#include "package/rank/view/RankView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kTitle{22074}, kThisServer{17501}, kCrossServer{17502};
constexpr TextId kNobodyYet{17504}, kFloorReached{17505}, kGuildFight{17506};

struct HallRow {
    RankType type;
    /// The picture with the board's title.
    std::string_view bg;
    bool hasTaskAwards = false;
};
// `boardsOf` hands the boards on in this order. An entry without a third value keeps
// `hasTaskAwards` false, which hides its award button.
constexpr HallRow kHallOfServer[]{{RankType::Drama, "txt_cn_rank_2", true},
                                  {RankType::TrialTower, "txt_cn_rank_3", true},
                                  {RankType::Guild, "txt_cn_rank_4"},
                                  {RankType::Arena, "txt_cn_rank_5"},
                                  {RankType::Fight, "txt_cn_rank_6", true}};
// No entry here sets `hasTaskAwards`, so across servers no row has an award button. The pictures
// are those of the matching boards of one server.
constexpr HallRow kCrossHall[]{{RankType::CrossDrama, "txt_cn_rank_2"},
                               {RankType::CrossTrialTower, "txt_cn_rank_3"},
                               {RankType::CrossGuild, "txt_cn_rank_4"},
                               {RankType::CrossFight, "txt_cn_rank_6"}};

// Any scope other than `Server` counts as cross-server, the same split that `getTabList` makes for
// the tab's name. The braces hold two pointers, which cannot become `HallRow` values, so they
// select the iterator-range constructor and copy the table.
std::vector<HallRow> boardsOf(RankScope scope) {
    if (scope == RankScope::Server) return {std::begin(kHallOfServer), std::end(kHallOfServer)};
    return {std::begin(kCrossHall), std::end(kCrossHall)};
}

bool isGuildBoard(RankType type) {
    return type == RankType::Guild || type == RankType::CrossGuild;
}

/// What the first place has reached, in rich text; 0 without one.
std::string achievementOf(RankType type, const Ref<RankInfoVo>& first) {
    // Lets the cases below ask for a number without checking `first` themselves.
    const auto value = [&first](RankAttrKey key) { return first ? first->getValueByKey(key) : 0; };
    switch (type) {
        case RankType::Drama:
        case RankType::CrossDrama: {
            const int stageId = static_cast<int>(value(RankAttrKey::Drama));
            const auto stage = OnHookController::get().getModel().getLevelCfgVo(stageId);
            // A stage id that has no level row, which may be the 0 of an empty board, gives an
            // empty text.
            return stage ? stage->getName() : "";
        }
        case RankType::TrialTower:
        case RankType::CrossTrialTower: return lang(kFloorReached, value(RankAttrKey::TowerFloor));
        case RankType::Guild:
        case RankType::CrossGuild: return lang(kGuildFight, value(RankAttrKey::GuildFight));
        case RankType::Arena: return fmt::format("{}{}", RankDefine::RankIcon_Arena, value(RankAttrKey::ArenaScore));
        // Serves both fight boards, and any type that has no case above.
        default: return fmt::format("{} {}", RankDefine::RankIcon_Fight, value(RankAttrKey::PlayerFight));
    }
}

void showFirstPlace(Widget& row, RankType type, const Ref<RankInfoVo>& first) {
    // Testing `first` before the rest keeps the null case away from `hasKey`, and makes the
    // dereference under `hasHead` valid. Guild boards show the icon instead of a head; an empty
    // board shows neither.
    const bool hasHead = first && !isGuildBoard(type) && first->hasKey(RankAttrKey::PlayerHead);
    row.find("img_icon")->setVisible(first && isGuildBoard(type));
    row.find("wt_head")->setVisible(hasHead);
    if (hasHead) PropHead::createHead(row.find("wt_head"), first->getPlayer().head, {.fit = true});

    const std::string name = first ? first->getTextByKey(RankAttrKey::PlayerName) : "";
    // An empty name stands for both an empty board and an entry without a name, so both read as
    // nobody yet.
    row.find<Label>("lab_name")->setText(name.empty() ? lang(kNobodyYet) : name);
    row.find<RichLabel>("rlab_rank")->setText(achievementOf(type, first));
}

void fillBoard(Widget& row, const HallRow& board, RankScope scope) {
    const RankModel& ranks = RankController::get().getModel();
    row.find<Picturebox>("img_bg")->setPicture(PathUtil::getPngPath(fmt::format("rank/{}", board.bg)));
    showFirstPlace(row, board.type, ranks.getRankFirstInfoVo(board.type));
    // The type and scope are copied because the press comes long after this call, when the
    // reference to `board` may no longer hold.
    row.setClickHandler(
        detached([type = board.type, scope] { RankController::get().openRankViewByType(type, scope); }));

    const Ref<Widget> awards = row.find("btn_award");
    awards->setVisible(board.hasTaskAwards);
    // The model is asked about task awards only for boards that have them; the others always get
    // their dot switched off.
    UIUtil::setRedDocVisible(awards, board.hasTaskAwards && ranks.hasTaskAwardRedPt(board.type));
    awards->setClickHandler(detached([type = board.type] { RankController::get().openAwardView(type); }));
}

}  // namespace

std::vector<RankView::Tab> RankView::getTabList() {
    const bool isCross = getParams().scope != RankScope::Server;
    return {{.pageName = UI::RankListView, .tabName = lang(isCross ? kCrossServer : kThisServer)}};
}

// Replaces the tab's name with the fixed title, so the heading is the same for both scopes.
void RankView::setTitle(std::string_view /*tabName*/) {
    DialogTabViewMaster::setTitle(lang(kTitle));
}

void RankListView::addAllGlobalEventHandler() {
    addGlobalEventHandlers([this] { _list->refreshItems(); }, Event::RANK_FIRST_INFO_UPDATE,
                           Event::RANK_TASK_AWARD_UPDATE);
}

void RankListView::active(const RankScopeArgs& args) {
    const std::vector<HallRow> boards = boardsOf(args.scope);
    // The scope is copied into the function, since the list can fill rows after `args` has gone.
    const auto fill = [scope = args.scope](Widget& row, const HallRow& board) { fillBoard(row, board, scope); };
    // Setting the items before the request shows what the model already has while the answer is on
    // its way.
    _list->setItems(boards, fill, ScrollPosition::Reset);
    RankController::get().reqRankFirstInfo(mapped(boards, &HallRow::type));
}
