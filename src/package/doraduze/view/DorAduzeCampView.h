#pragma once

#include "core/mvc/BaseView.h"
#include "package/common/DropDown.h"
#include "package/common/PagedList.h"
#include "package/doraduze/DorAduzeScreens.h"

struct DorAduzeJoin;
struct SC_GET_HZ_TEAM_INFO_BY_STAGE;
struct SC_GET_HZ_TEAM_PAGE_INFO;

/// The own server's troops on a route, where the player's can join them, and leave for another.
class DorAduzeCampView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_camp.ui";
    using BaseView::BaseView;
    void active(const DorAduzeCampArgs& args);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void onTroops(const SC_GET_HZ_TEAM_INFO_BY_STAGE& camp);
    void onPage(const SC_GET_HZ_TEAM_PAGE_INFO& page);
    void onJoin(const DorAduzeJoin& join);
    void showCount();
    void showOwnTroop();
    void showLineUp() const;
    void join() const;
    void chooseRoute();

    int _route = 1;
    /// Where the player's troop stands.
    int _ownRoute = DorAduzeDefine::kNoRoute;
    Ref<PagedList<DorAduzeTroopInfoVo>> _troops;
    Ref<DropDown> _choices = DropDown::create(find("wt_choices"));
};
