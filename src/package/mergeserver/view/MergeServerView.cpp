/*
 * Shows the map of servers with the roads between partners, and the popup that leads into a line.
 * Opening the map drops the old roads, starts a one-second clock and requests the list; its update
 * event fills the nodes and lays the roads. A click on the partner opens MergeServerEnterView,
 * whose button goes on to the stage. Both views take the remaining time and the server records
 * from the shared model.
 */
#include "package/mergeserver/view/MergeServerView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/ServerClock.h"
#include "core/utils/UIUtil.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/mergeserver/MergeServerController.h"
#include "package/mergeserver/MergeServerEvents.h"
#include "package/mergeserver/model/MergeServerModel.h"
#include "package/mergeserver/view/MergeServerParts.h"
#include "package/tips/TipsController.h"

using MergeServerParts::model;

namespace {

constexpr TextId kTimeLeft{601000}, kEnded{25399}, kLevel{601002}, kPopupTime{819}, kPopupNotice{601019};
constexpr TextId kNotBattling{601020}, kOwnServer{601021}, kNotPartner{601048};
constexpr ParamId<RuleSections> kRules{362};
constexpr ParamId<ItemCounts> kLinkAwards{372};

constexpr auto kRoadEffect = "E51013_QM", kGateEffect = "E51014_QM";
constexpr auto kFoeMark = "merge_server42.png", kOwnMark = "merge_server45.png";
constexpr auto kLinked = "merge_server_11.png", kNotLinked = "merge_server43.png";
constexpr Color kOwnColor = ColorUtil::GREEN2, kOtherColor = Color::hex(0xf0e6d1);

constexpr double kFoeMarkShift = -5;
/// A road across the map stands a little higher than its ends.
constexpr double kAcross = 90, kAcrossRise = 20;
/// How much shorter than the middle distance a road may be and still count as one of that length.
constexpr double kLengthTolerance = 20;

double distance(const Widget& from, const Widget& to) {
    return (to.getPosition() - from.getPosition()).length();
}

}  // namespace

std::string MergeServerView::getPanelBg() const {
    return PathUtil::getPngPath("merge_server/merge_server_mainbg");
}

void MergeServerView::bindAllEvents() {
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_shop", [] { Game().UI.openUI(UI::MergeServiewShopView); });
    onClick("btn_detail", [] {
        if (!model().isBattlint()) return TipsController::get().showTips(kNotBattling);
        Game().UI.openUI(UI::MergeServerOvervview);
    });
}

void MergeServerView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::MergeServerListUpdate, &MergeServerView::showServers);
    addGlobalEventHandler(Event::MergeServerStateUpdate, &MergeServerView::showState);
}

void MergeServerView::active() {
    // showRoad leaves an existing road alone, so the old ones are destroyed here to be laid afresh
    // from the new list.
    for (const auto& [places, road] : _roads) road->destroy();
    _roads.clear();
    // Set before the first showState, which may find the battle over and stop this timer at once.
    _refreshTimer = setTimer(1, &MergeServerView::showState);
    showState();
    MergeServerController::get().reqMergeServerList();
}

/// Nobody tells the client of the end while nothing is asked for, so the map goes by the clock.
void MergeServerView::showState() {
    if (model().isBattlint() && model().getEndTimer() < serverTime()) model().setMergeState(MergeState::Over);
    // Read again after the clock may have ended the battle, so the same pass already shows the
    // end.
    const bool isBattling = model().isBattlint();
    find<RichLabel>("lab_state")
        ->setText(lang(CommonText::kAlignCenter, isBattling ? lang(kTimeLeft, model().getTimeStr()) : lang(kEnded)));
    if (!isBattling) killTimer(_refreshTimer);
}

void MergeServerView::showServers() {
    find("wt_group")->setVisible(true);
    const auto& servers = model().getServerList();
    for (int place = 0; place < std::ssize(_nodes); ++place) {
        const MergeServerRecord* server = tryAt(servers, place);
        _nodes[place]->setVisible(server != nullptr);
        if (!server) continue;
        showServer(*_nodes[place], *server);
        // A merser of 0 stands for no partner. The subtraction below turns the record into its
        // place, which holds only while getMergeInfoById points into the very list that
        // getServerList returns.
        const MergeServerRecord* partner = server->merser ? model().getMergeInfoById(server->merser) : nullptr;
        if (partner) showRoad(place, static_cast<int>(partner - servers.data()));
    }
}

void MergeServerView::showServer(Widget& node, const MergeServerRecord& server) {
    const bool isOwn = server.ser == MergeServerController::get().getServerId();
    const auto name = node.find<Label>("lab_name");
    name->setText(MergeServerParts::nameOf(server.ser));
    name->setTextColor(isOwn ? kOwnColor : kOtherColor);
    node.find<Label>("lab_lv")->setText(lang(kLevel, server.lv));
    showMark(node, server);
    const Ref<Widget> gate = node.find("img_gate");
    // The list can be updated while the map is open, so a gate that already has the effect doesn't
    // get a second one.
    if (!isOwn && !Game().UIEffect.findSpine(*gate, kGateEffect))
        Game().UIEffect.addSpineRo(*gate, kGateEffect, {.loop = true});
    onClick(node, [this, id = server.ser] { onServer(id); });
}

void MergeServerView::showMark(const Widget& node, const MergeServerRecord& server) {
    const int own = MergeServerController::get().getServerId();
    // With own server 7, a server 9 whose merser is 7 is the foe, but only during the battle. For
    // servers that are neither, the whole group is hidden.
    const bool isOwn = server.ser == own, isFoe = !isOwn && server.merser == own && model().isBattlint();
    const Ref<Widget> plate = node.find("wt_selfServer.img2"), mark = node.find("wt_selfServer.img3");
    node.find("wt_selfServer")->setVisible(isOwn || isFoe);
    plate->setVisible(isOwn);
    mark->setPicture(isFoe ? kFoeMark : kOwnMark);
    mark->sizeToPicture();
    // The plate is hidden for a foe but still serves as the anchor, with the foe's mark 5 to its
    // left.
    mark->setPositionX(plate->getPositionX() + (isFoe ? kFoeMarkShift : 0));
}

void MergeServerView::showRoad(int from, int to) {
    const Widget* const end = to < std::ssize(_nodes) ? at(_nodes, to).get() : nullptr;
    // A partner may stand in the list beyond the nodes of the map, and then there is no end to
    // draw to.
    if (!end || from == to) return;
    // Both partners name each other, so the pair is ordered: 0 to 3 and 3 to 0 share one key and
    // the second call finds the road in place.
    Ref<Widget>& road = _roads[std::minmax(from, to)];
    if (road) return;

    const Widget& start = *at(_nodes, from);
    // The layout itself gives the yardsticks, so moving nodes 0, 2 or 3 changes which animation a
    // road gets. With a middle distance of 300, a road of 281 still takes action_1 and one of 280
    // takes action_2.
    const double middle = distance(*_nodes[0], *_nodes[2]), longest = distance(*_nodes[0], *_nodes[3]);
    const double length = distance(start, *end);
    using Action = SpineAnimationRo::ActionName;
    const char* const action = length >= longest                    ? Action::action
                               : length > middle - kLengthTolerance ? Action::action_1
                                                                    : Action::action_2;
    road = _roadLayer->createChild(fmt::format("wt_road{}{}", from + 1, to + 1));
    const double heading = UIUtil::point2PointNode(*road, start.getPosition(), end->getPosition());
    // The road is placed by the midpoint of its two ends.
    road->setPosition((start.getPosition() + end->getPosition()) * 0.5 + Vec2{0, heading == kAcross ? kAcrossRise : 0});
    Game().UIEffect.addSpineRo(*road, kRoadEffect, {.action = action, .loop = true});
}

void MergeServerView::onServer(int serverId) const {
    TipsController& tips = TipsController::get();
    if (!model().isBattlint()) return tips.showTips(kNotBattling);
    if (serverId == MergeServerController::get().getServerId()) return tips.showTips(kOwnServer);
    // Without a record of the player's own server there is no partner to compare with, so the
    // click does nothing.
    if (!model().getMergeInfoById(MergeServerController::get().getServerId())) return;
    if (serverId != model().getPartnerId()) return tips.showTips(kNotPartner);
    Game().UI.openUI(UI::MergeServerEnterView, {serverId});
}

void MergeServerEnterView::bindAllEvents() {
    onClick("btn_enter", [this] {
        // Passes the partner on before this popup closes.
        Game().UI.openUI(UI::MergeServerStageView, {_partnerId});
        close();
    });
}

void MergeServerEnterView::active(const MergeLineArgs& args) {
    _partnerId = args.partnerId;
    setTimer(1, &MergeServerEnterView::showTime);
    // Fills the label now instead of leaving it until the first tick.
    showTime();
    find<RichLabel>("lab_notice")->setText(lang(CommonText::kAlignCenter, lang(kPopupNotice)));
    showAwards(find("lv_awardList"), ConfigManager::getSystemParam(kLinkAwards));

    const MergeServerRecord* own = model().getMergeInfoById(MergeServerController::get().getServerId());
    const Ref<Widget> state = find("img_state");
    // If the own record is missing, the popup shows the servers as not linked.
    state->setPicture(own && own->isLink == 1 ? kLinked : kNotLinked);
    state->sizeToPicture();
}

void MergeServerEnterView::showTime() {
    find<Label>("lab_time")->setText(lang(kPopupTime, model().getTimeStr()));
}
