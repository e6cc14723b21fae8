#pragma once

#include <set>

#include "core/mvc/BaseView.h"
#include "package/friend/FriendScreens.h"
#include "package/friend/model/FriendModel.h"
#include "platform/qx/List.h"

/// Players whom the server proposes, or whom a search by name has found.
class FriendAddView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/friend_add.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void refreshCount();
    void refreshList();
    void fillRow(Widget& row, const Ref<FriendVo>& player);
    void onListCame(const FriendModel::Friends& players);
    void onFriendsAdded(const std::vector<PlayerId>& players);
    void search();

    FriendModel::Friends _recommendList;
    /// Those of the list whom the player has asked already.
    std::set<PlayerId> _clickDic;
    /// When the last search and the last refresh went out.
    std::int64_t _searchTime = 0, _refreshTime = 0;
    Ref<List> _list = find<List>("pgv1");
};
