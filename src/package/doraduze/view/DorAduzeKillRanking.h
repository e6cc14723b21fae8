#pragma once

#include "package/common/PagedList.h"
#include "package/common/ViewPart.h"
#include "package/doraduze/DorAduzeProtocol.h"

/// Who has beaten how many troops, and what that earns.
class DorAduzeKillRanking : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show(const SC_GET_HZ_PLAYER_KILL_LIST& ranking);
    void addPage(const SC_GET_HZ_PLAYER_KILL_LIST_BY_PAGE& page);
    /// Negative for a player who takes no part.
    void showOwn(int kills);

private:
    Ref<PagedList<DorAduzeKillInfoVo>> _players;
};
