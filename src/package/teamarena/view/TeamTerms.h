#pragma once

#include "package/common/DropDown.h"
#include "package/common/ViewPart.h"
#include "package/teamarena/TeamArenaController.h"

/// Who can join a team: "ui/teamArenaTerms.ui", a part of the screens that found a team and that change it.
class TeamTerms : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override;

    void show(const TeamConditions& conditions);
    TeamConditions get() const;

private:
    void choose(int TeamConditions::*index, int option);

    TeamConditions _chosen;
    Ref<DropDown> _fights, _levels;
};
