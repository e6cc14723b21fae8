/*
 * Fills the ranking page of the betting screen from what its owner passes in. A full ranking
 * replaces the list and the player's own row; further pages are requested by the list itself and
 * handed back through addPage. Rows of other players and the own row share one routine for names,
 * kills and awards.
 */
#include "package/doraduze/view/DorAduzeKillRanking.h"

#include "core/config/ConfigManager.h"
#include "package/common/AwardRow.h"
#include "package/common/EmptyNotice.h"
#include "package/doraduze/DorAduzeController.h"
#include "package/doraduze/DorAduzeTables.h"
#include "package/doraduze/model/DorAduzeModel.h"
#include "package/doraduze/view/DorAduzeParts.h"
#include "package/global/KingData.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kNobody{1055048};

const DorAduzeModel& model() {
    return DorAduzeController::get().getModel();
}

void showKills(const Widget& row, const std::string& server, const std::string& name, int kills) {
    row.find<Label>("lab_server")->setText(server);
    row.find<Label>("lab_name")->setText(name);
    row.find<Label>("lab_kills")->setText(kills);
    const auto reward = ConfigManager::getHZKillRewardConfig(kills);
    // No kills, or no reward configured for the number, gives an empty set of awards, which
    // replaces those shown before.
    showAwards(row.find("lv_awards"), kills != 0 && reward ? reward->reward : ItemCounts());
}

void fillPlayer(Widget& row, const DorAduzeKillInfoVo& entry) {
    const DorAduzePlayerInfoVo& player = entry.player_info;
    showKills(row, model().getVsServerName(player.server_id_1), player.player_name, entry.kill_num);
    showWarrior(row.find("wt_head"), player);
}

}  // namespace

void DorAduzeKillRanking::setUp() {
    _players = PagedList<DorAduzeKillInfoVo>::create(
        find<List>("pgv1"), DorAduzeDefine::Camp_Num_Per_Page,
        detached([](int page) { DorAduzeController::get().reqKillListByPage(page); }), &fillPlayer);
    // Gives the own row a proper content until the first ranking arrives.
    showOwn(0);
}

void DorAduzeKillRanking::show(const SC_GET_HZ_PLAYER_KILL_LIST& ranking) {
    _players->show(ranking.list, ranking.player_num);
    showEmptyNotice(*find("pgv1"), ranking.list.empty(), kNobody);
    showOwn(ranking.my_kill_num);
}

void DorAduzeKillRanking::addPage(const SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE& page) {
    _players->append(page.list, page.num, page.page);
}

// A count of -1 hides the row and shows lab_noSign, 0 shows the row with its hint, and 3 shows the
// row without it.
void DorAduzeKillRanking::showOwn(int kills) {
    const Ref<Widget> row = find("wt_my");
    row->setVisible(kills >= 0);
    find("lab_noSign")->setVisible(kills < 0);
    if (kills < 0) return;
    const KingData& king = KingData::get();
    showKills(*row, model().getServerName(), king.getPlayerName(), kills);
    PropHead::createHead(row->find("wt_head"), king.getHead(), {.lv = king.getLevel(), .fit = true});
    row->find("lab_tip")->setVisible(kills == 0);
}
