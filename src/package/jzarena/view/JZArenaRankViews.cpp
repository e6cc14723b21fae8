/*
 * Holds two screens built alike: the player's own row, and a list for the dan chosen on a strip of
 * tabs. `showDans` sets up the strip for both and reports the choice as a dan. The ranking screen
 * then sends a request and fills its list when the update event brings the answer, whereas the
 * award screen reads its bands from the model at once.
 */
#include "package/jzarena/view/JZArenaRankViews.h"

#include "core/Audio.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/global/KingData.h"
#include "package/jzarena/JZArenaController.h"
#include "package/jzarena/JZArenaEvents.h"
#include "package/jzarena/JZArenaProtocol.h"
#include "package/jzarena/model/JZArenaModel.h"
#include "package/props/view/PropHead.h"

namespace {

constexpr TextId kHelp{609039}, kUnranked{609064}, kNoGuild{849}, kOwnNoGuild{28023};

const JZArenaModel& arena() {
    return JZArenaController::get().getModel();
}

/// A tab for each dan, beginning with the player's. Dans count from 1, and tabs from 0.
void showDans(TabStrip& strip, List& list, const Callback<void(int dan)>& onChosen) {
    const int own = arena().getDan() - 1;
    // The titles are empty and only give the number of tabs; `onFill` puts a dan picture on each.
    // A player in dan 3 starts on tab 2, and choosing tab 2 reports dan 3 again.
    strip.show({.titles = std::vector<std::string>(ConfigManager::getJZArenaConfig().size()),
                .start = own,
                .sound = CommonSound::kTab,
                .chosenSound = CommonSound::kTab,
                .onChosen = detached([onChosen](int tab) { onChosen(tab + 1); }),
                .onFill = detached([](Widget& tab, int index) {
                    tab.find("img_dan")->setPicture(PathUtil::getPngPath(fmt::format("jz_arena/jz_dan{}", index + 1)));
                })});
    // With many dans, the player's own tab may lie outside the visible part of the strip.
    list.scrollToItem(own);
    Game().Audio.play(CommonSound::kTab);
}

// The dan is passed in because it belongs to the whole ranking: the card request and the icon both
// need it.
void fillRanked(Widget& row, const JZArenaRankRow& player, int dan) {
    showRank(row, player.rank);
    // Copies the id and the dan alone, so that a later tap doesn't depend on the row's record.
    const auto askForCard = [id = player.player_id, dan] {
        JZArenaController::get().reqPlayerInfo(id, dan, JZArenaDefine::CardSource::Ranking);
    };
    // A head of 0 is raised to 1.
    PropHead::createHead(row.find("img_head"), std::max(player.player_head, 1),
                         {.lv = player.level, .onTap = detached(askForCard), .fit = true});
    row.find<Label>("lbl_name")->setText(nameWithZone(player.player_server_id, player.player_name));
    row.find<Label>("lab_fight")->setText(player.player_fight);
    row.find<Label>("lab_guild")->setText(player.player_guild_name.empty() ? lang(kNoGuild) : player.player_guild_name);
    row.find("img_danIcon")->setPicture(PathUtil::getJZArenaDan(dan));
}

}  // namespace

void JZArenaRankView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
}

void JZArenaRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::JZArena_Update_Rank, &JZArenaRankView::showRanking);
}

void JZArenaRankView::active() {
    showOwnRow();
    const auto list = find<List>("pgv_rank");
    // Emptied before the request, so that the ranking of an earlier opening isn't seen while the
    // new one is under way. The notice is hidden too, because an empty list means only that no
    // answer has come yet.
    list->setItemCount(0);
    showEmptyNotice(*list, false);
    showDans(*_dans, *find<List>("lv_tab"),
             detached([](int dan) { JZArenaController::get().reqJZArenaRankInfo(dan); }));
}

void JZArenaRankView::showOwnRow() {
    const KingData& king = KingData::get();
    const Ref<Widget> row = find("wt_own");
    const int rank = arena().getRank();
    // Whatever `hasRank` rejects is shown as 0, with the text for unranked.
    showRank(*row, hasRank(rank) ? rank : 0, kUnranked);
    PropHead::createHead(row->find("img_head"), king.getHead(),
                         {.frameId = king.getHeadFrame(), .lv = king.getLevel(), .fit = true});
    row->find<Label>("lbl_name")->setText(king.kingName);
    row->find<Label>("lab_guild")->setText(king.getHasGuild() ? king.getGuildName() : lang(kOwnNoGuild));
    row->find("img_danIcon")->setPicture(PathUtil::getJZArenaDan(arena().getDan()));
}

void JZArenaRankView::showRanking(const SC_JZ_ARENA_RANK_INFO& ranking) {
    // Answers may come after the player has moved on to another tab. With tab 2 chosen, only dan 3
    // is accepted and a late answer for dan 2 is dropped. Without a chosen tab this gives 0, which
    // matches no dan, as they count from 1.
    const int dan = _dans->getChosen().value_or(-1) + 1;
    if (ranking.dan != dan) return;
    const auto fill = [dan](Widget& row, const JZArenaRankRow& player) { fillRanked(row, player, dan); };
    setItemsOrNotice(*find<List>("pgv_rank"), std::vector<JZArenaRankRow>(ranking.list), fill, kUnranked,
                     ScrollPosition::Reset);
}

void JZArenaRankAwardView::active() {
    showOwnRow();
    // Bound to the life of the view, as the callback uses `this`; the one in the ranking screen
    // only sends a request and needs no such bond.
    showDans(*_dans, *find<List>("lv_tab"), whileAlive([this](int dan) { showBands(dan); }));
}

void JZArenaRankAwardView::showOwnRow() {
    const Ref<Widget> row = find("wt_own");
    showRank(*row, arena().getRank(), kUnranked);
    row->find("img_danIcon")->setPicture(PathUtil::getJZArenaDan(arena().getDan()));
    showAwards(row->find("lv_awardList"), JZArenaModel::getRankAwardList(arena().getDan(), arena().getRank()));
}

void JZArenaRankAwardView::showBands(int dan) {
    const auto fill = [](Widget& row, const RankAwardCfg& band) {
        // A band from 1 to 1 is a single rank, while one from 4 to 10 takes its medal from its
        // first rank.
        showRankBand(row, band.min, band.max, band.min == band.max ? BandMedal::OfSingleRank : BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), band.rank_awards);
    };
    find<List>("pgv_awards")->setItems(JZArenaModel::getRankBands(dan), fill, ScrollPosition::Reset);
}
