/*
 * Fills four panels of the season that slide in from the left: the awards of the dans, the
 * player's matches, the battles of one match and the list of zones. The awards come from the
 * tables and the battles from the arguments, so both are drawn at once. The matches and the zones
 * are requested, and drawn when the controller's event brings the answer. A tap on a match or a
 * zone goes back to the controller.
 */
#include "package/uncommonstep/view/UncommonStepListViews.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/BattleRecord.h"
#include "package/common/EmptyNotice.h"
#include "package/props/view/PropHead.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/SeasonParts.h"
#include "package/video/model/vo/VideoVo.h"
#include "platform/qx/RichText.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr TextId kOwnDan{31375}, kFirstReward{31376}, kDanReward{31377}, kNoRank{788};
constexpr TextId kSeasonMatch{31378}, kPromotionMatch{31379}, kTeam{11110}, kZone{31385};

UncommonStepController& controller() {
    return UncommonStepController::get();
}

std::string getOwnDanLine() {
    return lang(kOwnDan) + DanRules::getName(controller().getModel().getDan());
}

void showSide(const Widget& side, const std::vector<VideoVsPlayer>& players, bool hasWon) {
    // Only the first player of a side is shown. An empty side is drawn from a default player, so
    // the row still gets all its texts.
    const VideoVsPlayer player = players.empty() ? VideoVsPlayer() : players.front();
    PropHead::createHead(side.find("wt_head"), player.player_head, {.playerId = player.player_id, .fit = true});
    // State 0 marks the winner and 1 the loser. If win_side is neither left nor right, both sides
    // of the match get 1.
    side.find<StatePicture>("simg_winFlag")->setState(hasWon ? 0 : 1);
    side.find<Label>("lab_server")->setText(nameInSeason(player.player_server_id, ""));
    side.find<Label>("lab_name")->setText(player.player_name);
    side.find("wt_name")->restack();
    // A rank of 0 stands for none and is shown as words instead of a number.
    side.find<Label>("lab_rank")->setText(player.player_rank == 0 ? lang(kNoRank) : toText(player.player_rank));
    side.find<Label>("lab_lv")->setText(player.player_lvl);
    const auto dan = ConfigManager::getArenaEliteCfg(player.player_dan);
    // Visibility is set both ways, so filling the row again for a player with a known dan brings
    // back an icon hidden before.
    side.find("img_dan")->setVisible(static_cast<bool>(dan));
    if (dan) side.find("img_dan")->setPicture(DanRules::getPicturePath(dan->little_icon));
}

void fillMatch(Widget& row, const VideoVsRecord& match) {
    showSide(*row.find("wt_left"), match.atk_player, match.win_side == BATTLE_LEFT);
    showSide(*row.find("wt_right"), match.def_player, match.win_side == BATTLE_RIGHT);
    row.find<Label>("lab_time")->setText(TimeUtil::getTimeStrYMDHM(match.timestamp));
    row.find<Label>("lab_kind")
        ->setText(lang(match.type == BattleListType::UncommonStep ? kSeasonMatch : kPromotionMatch));
    // The number is copied into the handler, as the reference to the match need not last until the
    // tap.
    row.find("btn_data")->setClickHandler(detached([number = match.battle_number] {
        controller().reqGetCfdwsVideoDetails(number);
    }));
}

}  // namespace

void UncommonStepAwardView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    find<Label>("lab_ownDan")->setText(getOwnDanLine());
    _tabs->show({.onChosen = whileAlive([this](int tab) {
                     tab == 0 ? showAwardsOf(&DanCfg::first_reward, kFirstReward)
                              : showAwardsOf(&DanCfg::dan_reward, kDanReward);
                 })});
}

// The pointer to a member picks one of the two award columns, so both tabs share this code. It
// selects the dans to list as well as the awards in each row.
void UncommonStepAwardView::showAwardsOf(ItemCounts DanCfg::*award, TextId heading) {
    find<Label>("lab_heading")->setText(lang(heading));
    const auto fill = [award](Widget& row, ConfigRow<DanCfg> dan) {
        row.find("img_dan")->setPicture(DanRules::getPicturePath(dan->little_icon));
        row.find<Label>("lab_dan")->setText(lang(dan->name));
        // Unary * binds tighter than .*, so this reads (*dan).*award: the row first, then the
        // chosen column.
        showAwards(row.find("wt_awards"), *dan.*award);
    };
    // The two tabs share one list, so it goes back to the top instead of keeping the former tab's
    // position.
    find<List>("pgv_awards")->setItems(DanRules::getAwardDans(award), fill, ScrollPosition::Reset);
}

void UncommonStepFightRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateCfdwsVideoList, &UncommonStepFightRecordView::showMatches);
}

void UncommonStepFightRecordView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    find<Label>("lab_ownDan")->setText(getOwnDanLine());
    // Empties the list before the request, so that matches of an earlier opening do not stand
    // there during the wait.
    find<List>("pgv_matches")->setItemCount(0);
    // The server counts the kinds from one: tab 0 asks for 1.
    _tabs->show({.onChosen = detached([](int tab) { controller().reqGetCfdwsVideo(tab + 1); })});
}

void UncommonStepFightRecordView::showMatches(const std::vector<VideoVsRecord>& matches) {
    setItemsOrNotice(*find<List>("pgv_matches"), matches, &fillMatch, {}, ScrollPosition::Reset);
}

void UncommonStepfightVideoView::active(const SeasonBattlesArgs& args) {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    BattleRecordOptions names;
    // Without battles the names stay at their defaults, and front() is not called on an empty
    // list.
    if (!args.videoList.empty()) {
        const VideoVo& battle = *args.videoList.front();
        const std::string team = fmt::format("[{}1]", lang(kTeam));
        // The two names mirror each other around the middle. With the team text T, players A and B
        // become "A  [T1]" and "[T1]  B". The names are escaped because players' characters could
        // otherwise act as markup.
        names.leftName = fmt::format("{}  {}", escapeRichText(battle.getLeftName()), team);
        names.rightName = fmt::format("{}  {}", team, escapeRichText(battle.getRightName()));
    }
    showMatchRecord(*find("wt_match"), args.videoList, names);
}

void UncommonStepZoneListView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateCfdwsGroupList, &UncommonStepZoneListView::showZones);
}

void UncommonStepZoneListView::active() {
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    controller().reqGetCfdwsGroupList();
}

void UncommonStepZoneListView::showZones(const SC_GET_CFDWS_GROUP_LIST& zones) {
    const auto fill = [this](Widget& row, int zone) {
        // A zone without a table row keeps the picture it has but still gets its name and button.
        // The icon number is padded to two digits, so 3 leads to elitematch_zone_icon_03.png.
        if (const auto cfg = ConfigManager::getDanAreaCfg(zone))
            row.find("img_zone")
                ->setPicture(PathUtil::getIconPath(
                    fmt::format("elitematch_zone_icon/elitematch_zone_icon_{:02}.png", cfg->icon)));
        row.find<Label>("lab_zone")
            ->setText(fmt::format("{} {}", controller().getModel().getAreaName(zone), lang(kZone)));
        // Opens the record of the zone first and closes this list after it. The zone is captured
        // by value, since fill has returned by the time of the tap.
        onClick(row.find("btn_look"), [this, zone] {
            controller().openHistoryRecordView(zone);
            close();
        });
    };
    find<List>("pgv_zones")->setItems(zones.group_list, fill, ScrollPosition::Reset);
}
