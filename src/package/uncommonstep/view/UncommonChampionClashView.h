#pragma once

#include <set>

#include "package/champion/ChampionEvents.h"
#include "package/common/MatchForm.h"
#include "package/common/TabStrip.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/view/KnockoutBracket.h"
#include "package/viewmaster/BetweenBarsView.h"
#include "platform/qx/List.h"

/// The bracket of the knockout: sixteen groups, then four, then the last four players. A decided match opens over it.
class UncommonChampionClashView : public BetweenBarsView {
public:
    static constexpr auto UI_FILENAME = "ui/uncommon_champion_match.ui";
    using BetweenBarsView::BetweenBarsView;
    void active();

private:
    using GroupType = UncommonChampionGroupType;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void chooseType(GroupType type);
    void chooseGroup(int group);
    void showGroupNumbers();
    void onGroupInfo(const SC_GET_ZZ_TOP_GROUP_INFO& info);
    void showBracket(const SC_GET_ZZ_TOP_GROUP_INFO& info);
    /// The first time that the groups of a type can be chosen, the page turns to the player's own.
    void showGroupStrip();

    void onWatchMatch(const ChampionMatchAnswer& answer);
    void showForm(bool isOpen);

    Ref<TabStrip> _types = TabStrip::create(findNumbered("sc_type"));
    Ref<List> _groups = find<List>("pgv_group");
    Ref<KnockoutBracket> _top128, _top4;
    Ref<MatchForm> _form;

    GroupType _type{};
    int _group = 1;
    /// None after a change of type.
    std::optional<int> _marked;
    std::set<GroupType> _turnedToOwn;
    BattleId _battle;
    bool _awaitsEntrance = true;
};
