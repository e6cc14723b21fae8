#pragma once

#include <set>

#include "core/base/EventBus.h"
#include "package/login/model/vo/ServerVo.h"
#include "platform/qx/Fwd.h"

/// The login screen's choice of servers: the groups on the left, the chosen group's servers on the right.
class LoginServerPanel : public GlobalEventListener {
public:
    using OnChosen = Callback<void(const ServerVo&)>;

    static Ref<LoginServerPanel> create(Ref<Widget> panel, OnChosen onChosen);
    LoginServerPanel(Ref<Widget> panel, OnChosen onChosen);

    void open();
    void hide();
    void clear();

    /// Sets `img_state` and `img_recommond` below the widget.
    static void showState(Widget& area, const ServerVo& server);

private:
    /// A line of the right-hand list: a server, or one of the account's roles on it.
    struct Row {
        ServerVo server;
        std::optional<ServerRoleVo> role;
        /// In the group of the account's roles: the server's place in it.
        std::optional<int> roleServerIndex;
    };

    void onDestroy() override { removeAllGlobalEventHandler(); }
    void onListArrived(int gid);
    void showGroups(std::vector<ServerGroupVo> groups);
    void chooseGroup(int gid);
    void redraw(bool toTop);
    std::vector<Row> getRows() const;
    void fillRow(Widget& widget, const Row& row);

    Ref<Widget> _panel;
    OnChosen _onChosen;
    std::vector<ServerGroupVo> _groups;
    int _chosenGid = 0;
    /// The groups whose list has arrived since the panel opened.
    std::set<int> _loadedGids;
    std::optional<int> _expanded;
};
