/*
 * Draws ranks, bands of ranks, ranked players and the podium into widgets that the caller passes
 * in. Marks end in showMark, which sets the picture and the text together, so that a row filled
 * before keeps neither. showRankBand hands over to showRank when the first rank can stand for the
 * band, and showRankedPlayer adds head and name to the same mark.
 */
#include "package/common/RankBoard.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/config/Lang.h"
#include "package/friend/FriendController.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr TextId kNobodyYet{13001}, kNotOnBoard{13002}, kServerAndName{17530};
constexpr int kMedals = 3;
constexpr std::string_view kPlaces[]{"wt_first", "wt_second", "wt_third"};

void showMark(const Widget& row, int medal, const std::string& text) {
    const auto picture = row.find<Picturebox>("img_rank");
    picture->setVisible(medal != 0);
    // Medal 2 takes common_2002.png.
    if (medal != 0) picture->setPicture(fmt::format("common_{}.png", 2000 + medal));
    row.find<Label>("lbl_rank")->setText(text);
}

}  // namespace

void showRank(const Widget& row, int rank, TextId unranked) {
    // Rank 0 is caught first, so it gets a text and never the number 0.
    if (rank == 0) return showMark(row, 0, lang(unranked ? unranked : kNotOnBoard));
    const bool hasMedal = rank > 0 && rank <= kMedals;
    // A medal stands without a number: rank 2 passes medal 2 and an empty text, rank 12 passes
    // medal 0 and "12".
    showMark(row, hasMedal ? rank : 0, hasMedal ? "" : toText(rank));
}

void showRankBand(const Widget& row, int min, int max, BandMedal medal) {
    // A band from 1 to 3 shows medal 1 with OfFirstRank but reads "1~3" otherwise. A band from 4
    // to 4 reads "4~4" with OfFirstRank and "4" with OfSingleRank.
    const bool showsFirst = medal == BandMedal::OfFirstRank    ? min > 0 && min <= kMedals
                            : medal == BandMedal::OfSingleRank ? min == max
                                                               : false;
    if (showsFirst) return showRank(row, min);
    showMark(row, 0, fmt::format("{}~{}", min, max));
}

void showRankedPlayer(const Widget& row, const RankedPlayer& player, const RankHeadTap& headTap) {
    showRank(row, player.rank);
    PropHead::createHead(row.find("img_head"), player.head,
                         {.frameId = player.frame,
                          .lv = player.level,
                          .playerId = headTap.opensCard ? player.id : PlayerId(),
                          .funType = headTap.funType,
                          .fit = true});
    row.find<Label>("lbl_name")->setText(player.name);
}

void openCardOnTap(Widget& row, const PlayerId& playerId) {
    row.setClickHandler(detached([playerId] { FriendController::get().reqPlayerInfo(playerId); }));
}

void showPodium(const Widget& podium, const std::vector<RankedPlayer>& players, EmptyPlace emptyPlace) {
    for (int i = 0; i < kMedals; ++i) {
        const Ref<Widget> place = podium.find(at(kPlaces, i)), head = place->find("img_head");
        // Places go by position in the list, not by the rank field, so the list must come in the
        // order of the ranking.
        const RankedPlayer* player = i < std::ssize(players) ? &players[i] : nullptr;
        place->setVisible(player || emptyPlace == EmptyPlace::SaysSo);
        place->find<Label>("lbl_role_name")->setText(player ? player->name : lang(kNobodyYet));
        // An empty place has its head cleared, or that of an earlier player could stay there.
        if (player)
            PropHead::createHead(head, player->head, {.frameId = player->frame, .playerId = player->id, .fit = true});
        else
            PropHead::clear(head);
    }
}

std::string nameWithServer(Amount serverId, std::string_view name) {
    return lang(kServerAndName, serverId, name);
}

std::string nameWithZone(int serverId, const std::string& name) {
    return LoginController::get().getModel().getServerZone(serverId, {.blankForOwn = true, .asText = true}) + name;
}
