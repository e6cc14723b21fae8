/*
 * Fills two lists that lead to a fight: the own cities of a line, and the defenders of one city.
 * The city list reads its line from the model and is filled again when line data comes; its button
 * asks the server for a city's defenders. The defender list lives on the packet it is opened with,
 * and a newer packet simply runs active again. Its button passes the defender and city on to one
 * of two enemy screens.
 */
#include "package/mergeserver/view/MergeServerCityViews.h"

#include "core/mvc/ViewKit.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/MergeServerParts.h"
#include "package/props/view/PropHead.h"
#include "platform/qx/ProgressBar.h"

using MergeServerParts::kCityNumber, MergeServerParts::model;

namespace {

constexpr auto kUnknownName = "-----------";

/// The leaders of a city's defence have a title, a picture and a ground each; all others share the last.
constexpr std::array kLordTitles{TextId{601043}, TextId{601044}, TextId{601045}, TextId{601046}};
// fillDefender limits the place by the length of this array alone, so the titles above must be
// just as many.
constexpr std::array kGrounds{"common_3007.png", "merge_server35.png", "merge_server36.png", "merge_server37.png"};

}  // namespace

void MergeServerProgress::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MergeServerLineInfoUpdate, &MergeServerProgress::showLine);
}

void MergeServerProgress::active(const MergeLineArgs& args) {
    // Set first, because showLine looks up the line by it, both here and on later events.
    _partnerId = args.partnerId;
    find("img_top")->setPicture(
        PathUtil::getJpgPath(fmt::format("mergeserver/{}", model().getServerIndex(_partnerId))));
    find<Label>("lab_serverName")->setText(MergeServerParts::nameOf(_partnerId));
    showLine();
}

void MergeServerProgress::showLine() {
    const MergeServerLineVo* line = model().getOwnLine(_partnerId);
    // The line may not have come yet; the event then fills the list.
    if (!line) return;
    const auto cities = line->getSelfPosList();
    find<List>("pgv_list")
        ->setItems(std::vector(cities.begin(), cities.end()),
                   [this](Widget& row, const MergeCity& city) { fillCity(row, city); });
}

void MergeServerProgress::fillCity(Widget& row, const MergeCity& city) {
    const bool isLost = city.state == MergeCityState::Lost, isTaken = city.state == MergeCityState::Taken;
    // Defined by what it is not, so that a state number outside the enum counts as closed too.
    const bool isClosed = !city.isHeld() && city.state != MergeCityState::Contested;
    row.find<Label>("lab_stage")->setText(lang(kCityNumber, city.pos));
    row.find<Label>("lab_name")->setText(isClosed ? kUnknownName : city.name);
    // Progress 2 of 3 shows as 66, since the percentage is rounded down.
    row.find<ProgressBar>("pb_progress")->setValue(city.getPercent());
    row.find<Label>("lab_progress")->setText(fmt::format("{}%", city.getPercent()));

    row.find("lab_capture")->setVisible(isTaken);
    // A taken city keeps its button beside the capture label; only lost and closed ones go
    // without.
    row.find("btn_fight")->setVisible(!isLost && !isClosed);
    row.find("wt_lost")->setVisible(isLost);
    row.find("lab_closed")->setVisible(isClosed);
    setWidgetEnabled(row.find("img_icon"), !isClosed);
    // The number is copied, as the handler runs long after this row's city was passed in.
    onClick(row.find("btn_fight"),
            [this, pos = city.pos] { MergeServerController::get().reqMergeBattlePosInfo(_partnerId, pos); });
}

void MergeServerPointView::addAllGlobalEventHandler() {
    // The event carries the same packet that opens the screen, so one method serves both.
    addGlobalEventHandler(Event::MergeServerPointInfo, &MergeServerPointView::active);
}

void MergeServerPointView::active(const SC_GET_MERGE_BATTLE_POS_INFO& info) {
    find<Label>("lab_title")->setText(lang(kCityNumber, info.pos));
    find<List>("pgv_playerList")
        ->setItems<MergeDefender>(info.defenders, [this, city = info.pos](Widget& row, const MergeDefender& defender) {
            fillDefender(row, defender, city);
        });
}

void MergeServerPointView::fillDefender(Widget& row, const MergeDefender& defender, int city) {
    // Places 1 to 4 have looks of their own. Place 7 becomes 4 and shares the last, and a place
    // below 1 becomes 1, which keeps both array lookups in range.
    const int rank = std::clamp<int>(defender.pos, 1, std::ssize(kGrounds));
    row.setPicture(at(kGrounds, rank - 1));
    row.find("img_lord")->setPicture(PathUtil::getPngPath(fmt::format("merge_server/merge_lord{}", rank)));
    row.find<Label>("lab_lord")->setText(lang(at(kLordTitles, rank - 1)));
    row.find("img_state")->setVisible(defender.state == MergeDefender::Marked);
    row.find<Label>("lab_name")->setText(MergeServerParts::nameOf(defender.serverId) + defender.name);
    row.find<Label>("lab_fight")->setText(defender.fight);
    PropHead::createHead(row.find("wt_head"), defender.img, {.fit = true});
    // Defender and city are copied into the handler, so the click does not depend on the packet,
    // which a newer one may have replaced.
    onClick(row.find("btn_fight"), [defender, city] {
        // Any state other than New, not just Marked, opens the plain enemy screen.
        if (defender.state == MergeDefender::New)
            Game().UI.openUI(UI::MergeServerNewEnemyView, {defender, city});
        else
            Game().UI.openUI(UI::MergeServerEnemyView, {defender, city});
    });
}
