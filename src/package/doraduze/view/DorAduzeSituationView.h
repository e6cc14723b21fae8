#pragma once

#include <optional>
#include <set>

#include "core/mvc/BaseView.h"
#include "package/common/PagedList.h"
#include "package/common/TabStrip.h"
#include "package/doraduze/DorAduzeProtocol.h"
#include "package/doraduze/DorAduzeScreens.h"

/// A route in the battle: the fights under way, who waits for the next, and the fights that are over.
class DorAduzeSituationView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/doraduze_situation.ui";
    using BaseView::BaseView;
    void active(const DorAduzeSituationArgs& args);

private:
    using Tab = DorAduzeDefine::SituationTab;
    /// Two who wait for a fight, of whom either may be missing.
    struct WaitingPair {
        std::optional<DorAduzePlayerInfoVo> first, second;
    };

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;

    void onFights(const SC_GET_HZ_BATTLE_INFO_BY_TROOP& route);
    void onHistory(const SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP& route);
    void onPage(const SC_GER_HZ_VS_LIST_BY_PAGE& page);
    void onPage(const SC_GER_HZ_SURPLUS_PLAYER_LIST_BY_PAGE& page);
    void onPage(const SC_GET_HISTORY_HZ_BATTLE_INFO_BY_TROOP_BY_PAGE& page);

    void choosePage(Tab tab);
    void request(Tab tab);
    void requestAgain();
    void showOutcome(int winner);
    static std::vector<WaitingPair> toPairs(const DorAduzeSurplusVo& waiting);

    /// Each side of a route, as its answers name them.
    template <class Route>
    void showHeader(const Route& route);

    int _route = 0;
    /// Those that show nothing yet, or what was before the last turn of the battle.
    std::set<Tab> _unasked;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<PagedList<DorAduzeVsInfoVo>> _fights, _history;
    Ref<PagedList<WaitingPair>> _waiting;
};
