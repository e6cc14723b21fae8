/*
 * Lets the player pick a group and then a server, and hands the server to the owner's callback. In
 * a web build, opening the panel or choosing a group sends a request, and a global event later
 * reports that the list has arrived. The event for a server list carries no servers: it marks the
 * group as loaded and redraws, and getRows then reads the rows from LoginModel. In other builds
 * the rows come from the settings and are there at once.
 */
#include "package/login/view/LoginServerPanel.h"

#include "core/Config.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/login/LoginController.h"
#include "package/login/LoginEvents.h"
#include "package/login/model/LoginDefine.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"

using LoginDefine::SERVER_GID_MYPLAYER;
using LoginDefine::SERVER_GID_RECOMMOND;

namespace {

constexpr std::array kDots{"loginui_dot_green.png", "loginui_dot_yellow.png", "loginui_dot_red.png",
                           "loginui_dot_gray.png"};
constexpr int kGrayDot = 3;

LoginModel& model() {
    return LoginController::get().getModel();
}

void showMarks(Widget& area, int dot, std::string_view mark) {
    // A load outside the table's range gets the gray dot.
    area.find("img_state")->setPicture(atOr(kDots, dot, kDots[kGrayDot]));
    area.find("img_recommond")->setPicture(mark);
}

std::string_view recommendation(const ServerVo& server) {
    return server.recommend ? "login_icon_recommond.png" : "";
}

void fillRole(Widget& widget, const ServerRoleVo& role) {
    widget.find<Label>("lab_roleName")->setText(role.name);
    widget.find<Label>("lab_level")->setText(fmt::format("Lv.{}", role.level));
    // A role without a head picture has the id 0 and is shown with head 1.
    PropHead::createHead(widget.find("wt_head"), std::max(role.headId, 1), {.frameId = 1, .scale = 0.6});
}

}  // namespace

// The handlers for global events stay registered until onDestroy takes them off, so the owner has
// to destroy the panel when it's done with it, as LoginView does in tearDown.
Ref<LoginServerPanel> LoginServerPanel::create(Ref<Widget> widget, OnChosen onChosen) {
    const auto panel = make<LoginServerPanel>(widget, std::move(onChosen));
    LoginServerPanel* self = panel.get();
    widget->find("btn_serverlist_close")->setClickHandler(panel->whileAlive([self] { self->hide(); }));
    panel->addGlobalEventHandler(Event::LoginUpdateGroupSrvList,
                                 [self] { self->showGroups(model().getServerGroupList()); });
    panel->addGlobalEventHandler(Event::LoginUpdateRecommendSrvList,
                                 [self] { self->onListArrived(SERVER_GID_RECOMMOND); });
    panel->addGlobalEventHandler(Event::LoginUpdateRoleSrvList, [self] { self->onListArrived(SERVER_GID_MYPLAYER); });
    panel->addGlobalEventHandler(Event::LoginUpdateSrvList,
                                 [self](const LoginServerGroupChange& change) { self->onListArrived(change.group); });
    return panel;
}

LoginServerPanel::LoginServerPanel(Ref<Widget> panel, OnChosen onChosen)
    : _panel(std::move(panel)), _onChosen(std::move(onChosen)) {}

// Without web services the state itself picks the dot. In a web build the state only tells open
// from maintenance, and the dot of an open server comes from its load.
void LoginServerPanel::showState(Widget& area, const ServerVo& server) {
    if (!Config::get().IsWebServer) return showMarks(area, server.state, recommendation(server));
    if (server.state == ServerVo::kInMaintenance) showMarks(area, kGrayDot, "login_icon_maintain.png");
    if (server.state == ServerVo::kOpen) showMarks(area, server.styleStatus, recommendation(server));
}

void LoginServerPanel::open() {
    // Forgets which lists had arrived, so each opening in a web build fetches them afresh.
    clear();
    // Has to come before showGroups, which does nothing while the panel is hidden.
    _panel->setVisible(true);
    if (Config::get().IsWebServer) {
        _chosenGid = SERVER_GID_RECOMMOND;
        // The recommended servers are requested from the callback of the group request, not
        // alongside it.
        return LoginController::get().requestServerGroupList(
            detached([] { LoginController::get().requestRecommendServerList(); }));
    }
    const std::vector<ServerGroupVo> groups = LoginModel::getConfigGroupList();
    // Without groups in the settings this is 0, the default of gid.
    _chosenGid = atOr(groups, 0).gid;
    // The settings are at hand, so every group counts as loaded and chooseGroup sends no web
    // request for it.
    for (const ServerGroupVo& group : groups) _loadedGids.insert(group.gid);
    showGroups(groups);
}

void LoginServerPanel::hide() {
    _panel->setVisible(false);
}

void LoginServerPanel::clear() {
    _groups.clear();
    _loadedGids.clear();
    _expanded.reset();
    redraw(true);
}

void LoginServerPanel::showGroups(std::vector<ServerGroupVo> groups) {
    // An answer may arrive after the player has closed the panel. It is dropped here, as the next
    // opening asks again.
    if (!_panel->isVisible()) return;
    _groups = std::move(groups);
    redraw(true);
}

void LoginServerPanel::onListArrived(int gid) {
    if (!_panel->isVisible()) return;
    _loadedGids.insert(gid);
    redraw(true);
}

void LoginServerPanel::chooseGroup(int gid) {
    // Stores the new group and compares the old one in a single step. A second click on the same
    // group does nothing, even while its list is still on the way.
    if (std::exchange(_chosenGid, gid) == gid) return;
    // Redraws before the request, so the right side is empty while the list loads and doesn't keep
    // the previous group's servers.
    redraw(true);
    if (_loadedGids.contains(gid)) return;
    LoginController& login = LoginController::get();
    if (gid == SERVER_GID_RECOMMOND) return login.requestRecommendServerList();
    gid == SERVER_GID_MYPLAYER ? login.requestServerRoleList() : login.requestServerListByGroup(gid);
}

void LoginServerPanel::redraw(bool toTop) {
    _panel->find<List>("pgv_serverlist")->setItems(_groups, [this](Widget& row, const ServerGroupVo& group) {
        row.find("img_chosen")->setVisible(group.gid == _chosenGid);
        row.find<Label>("lab_name")->setText(group.name);
        row.setClickHandler(whileAlive([this, gid = group.gid] { chooseGroup(gid); }));
    });
    // Resetting suits a new list. When a server is folded open or shut, the scroll position is
    // kept so that the clicked row stays in place.
    _panel->find<List>("pgv_serverdetail")
        ->setItems(
            getRows(), [this](Widget& widget, const Row& row) { fillRow(widget, row); },
            toTop ? ScrollPosition::Reset : ScrollPosition::Keep);
}

std::vector<LoginServerPanel::Row> LoginServerPanel::getRows() const {
    const auto rowsOf = [](const std::vector<ServerVo>& servers) {
        return mapped(servers, [](const ServerVo& server) { return Row{server}; });
    };
    // The model may still hold a list from an earlier opening, which isn't shown until the new one
    // has arrived.
    if (!_loadedGids.contains(_chosenGid)) return {};
    if (!Config::get().IsWebServer) return rowsOf(LoginModel::getConfigServerListByGroup(_chosenGid));
    if (_chosenGid == SERVER_GID_RECOMMOND) return rowsOf(model().getRecommendServerList());
    if (_chosenGid != SERVER_GID_MYPLAYER) return rowsOf(model().getServerListByGroup(_chosenGid));

    std::vector<Row> rows;
    for (int index = 0; const ServerPlayerInfoVo& info : model().getServerRoleList()) {
        rows.push_back({info.serverVo, std::nullopt, index});
        // For servers A and B with two roles on B and _expanded at 1, the rows are A, B, role,
        // role. While _expanded is empty, no index equals it and no roles are added.
        if (index++ != _expanded) continue;
        for (const ServerRoleVo& role : info.roleList) rows.push_back({info.serverVo, role});
    }
    return rows;
}

void LoginServerPanel::fillRow(Widget& widget, const Row& row) {
    const bool isWeb = Config::get().IsWebServer;
    widget.find("wt_role")->setVisible(row.role.has_value());
    widget.find("wt_serverInfo")->setVisible(!row.role);
    // The first check matters: two empty optionals are equal, so without it ordinary servers would
    // be marked as chosen while nothing is expanded.
    widget.find("img_chosen")->setVisible(row.roleServerIndex && row.roleServerIndex == _expanded);
    if (row.role) fillRole(widget, *row.role);
    widget.find<Label>("lab_zone")->setText(isWeb ? lang(CommonText::kServerZone, row.server.sort) : "");
    widget.find<Label>("lab_name")->setText(row.server.name);
    showState(widget, row.server);

    widget.setClickHandler(whileAlive([this, row] {
        // Only servers in the group of the player's roles carry an index, and a click folds them
        // open or shut. A role row has none, so clicking it chooses its server, as a click on an
        // ordinary server does.
        if (!row.roleServerIndex) return _onChosen(row.server);
        _expanded = _expanded == row.roleServerIndex ? std::nullopt : row.roleServerIndex;
        redraw(false);
    }));
}
