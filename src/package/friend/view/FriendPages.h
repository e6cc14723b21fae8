/*
 * Declares the four tab pages of the friends screen, which follow one pattern. active() shows the
 * page and announces its list type, takeList() copies the model's list, refreshAll() draws the
 * copy and fillRow() fills one row. The copies are snapshots, so a player who joins or leaves a
 * list is not seen until takeList() runs again.
 */
#pragma once

#include "package/friend/model/FriendModel.h"
#include "package/viewmaster/TabPageView.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

// The declaration is enough for the pointer to a member that answerAll() takes.
class FriendController;

// The pages of the friends screen. Each asks for its list whenever it opens.

class FriendListView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/friend.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void takeList();
    void refreshAll();
    // For changes that leave the same friends in the list; the items are not set again.
    void refreshRows();
    void showCount();
    void fillRow(Widget& row, const Ref<FriendVo>& player);
    void setDeleteState(bool isOn);
    void giveToAll();

    /// Empty until the server's answer comes.
    FriendModel::Friends _friendList;
    /// The rows offer to remove the friend.
    bool _deleteState = false;
    // Kept because refreshRows() and setDeleteState() need it apart from a full draw; the other
    // pages look theirs up each time.
    Ref<List> _list = find<List>("pgv1");
};

class FriendGiftView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/friend_gift.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void takeList();
    void refreshAll();
    void fillRow(Widget& row, const Ref<FriendVo>& giver);
    int countWaiting() const;
    void takeAll();

    FriendModel::Friends _giftList;
};

class FriendApplicationsView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/friend_applications.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void takeList();
    void refreshAll();
    void fillRow(Widget& row, const Ref<FriendVo>& player);
    void answerAll(void (FriendController::*request)());

    FriendModel::Friends _applyList;
};

// Its only actions sit in the rows, so it binds no events of its own.
class FriendBlackView : public TabPageView {
public:
    static constexpr auto UI_FILENAME = "ui/friend_black.ui";
    using TabPageView::TabPageView;
    void active();

private:
    void addAllGlobalEventHandler() override;
    void takeList();
    void refreshAll();
    void fillRow(Widget& row, const Ref<FriendVo>& player);

    FriendModel::Friends _blackList;
};
