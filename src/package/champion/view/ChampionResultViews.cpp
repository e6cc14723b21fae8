/*
 * Fills the two dialogs that close a tournament, the first three and the player's own result, and
 * keeps them from covering each other. Both listen for windows that open or close and then check
 * again whether their turn has come. The own result waits for the item window; the first three
 * wait for that and for the own result. Which pictures they show depends on the kind of tournament
 * named in the message.
 */
#include "package/champion/view/ChampionResultViews.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/props/PropsScreens.h"
#include "package/props/view/PropHead.h"

using ChampionDefine::InfoType;

namespace {

constexpr TextId kDecidedOn{37061}, kWellFought{37060};

/// What the end of a tournament brings comes together, and is shown one after the other.
void showAfter(const BaseView& view, std::initializer_list<UIName> earlier) {
    // A waiting view hides its root but stays open, so that a later close event can bring it out.
    // The isShow test keeps events of other windows from revealing a view that is not being shown.
    const bool waits = std::ranges::any_of(earlier, [](UIName name) { return Game().UI.getIsOpenUI(name); });
    view.getRoot()->setVisible(view.isShow() && !waits);
}

}  // namespace

void ChampionTop3View::addAllGlobalEventHandler() {
    addGlobalEventHandlers(
        [this] {
            showAfter(*this, {UI::GetItemView, UI::ChampionResultView});
        },
        Event::UI_OPEN, Event::UI_CLOSE);
}

void ChampionTop3View::active(const SC_CHAMPION_TOP3_RESULT& result) {
    find("img_title")
        ->setPicture(result.rankType == InfoType::UncommonStep ? "uncommon_champion15.png" : "txt_cn_arenatop_100.png");
    // Sorted as a copy, since the message is const. Players of equal rank keep the order in which
    // they came.
    std::vector<ChampionTop3Entry> best = result.rank_list;
    std::ranges::stable_sort(best, {}, &ChampionTop3Entry::rank);
    for (int index = 0; const Ref<Widget>& place : findNumbered("wt_place")) {
        // Null once the list runs out: with two entries the third place gets an empty name and a
        // cleared head.
        const ChampionTop3Entry* player = tryAt(best, index++);
        const Ref<Widget> head = place->find("wt_head");
        place->find<Label>("lab_name")->setText(player ? player->player_name : "");
        if (player)
            PropHead::createHead(head, player->player_head, {.lv = player->player_lvl, .fit = true});
        else
            PropHead::clear(head);
    }
    find<Label>("lab_time")->setText(lang(kDecidedOn, TimeUtil::getRemainTime10(result.time_stamp)));
}

void ChampionResultView::addAllGlobalEventHandler() {
    addGlobalEventHandlers([this] { showAfter(*this, {UI::GetItemView}); }, Event::UI_OPEN, Event::UI_CLOSE);
}

void ChampionResultView::active(const SC_MY_CHAMPION_RESULT& result) {
    const bool isUncommon = result.resultType == InfoType::UncommonStep;
    find("img_title")->setPicture(isUncommon ? "uncommon_champion14.png" : "txt_cn_arenachampion_1000.png");
    find("img_bg")->setPicture(PathUtil::getPngPath(isUncommon ? "uncommon_champion_flag_bg" : "bigbg_46"));
    find<Label>("lab_rank")->setText(result.rank);
    find<Label>("lab_total")->setText(result.total_count);
    find<Label>("lab_win")->setText(result.win_count);
    // The name goes into rich text, so it is escaped first; otherwise markup characters in it
    // would be read as formatting.
    find<RichLabel>("rlab_name")
        ->setText(lang(CommonText::kAlignCenter, lang(kWellFought, escapeRichText(KingData::get().getPlayerName()))));
}
