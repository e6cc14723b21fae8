#pragma once

#include "package/hero/model/vo/HeroVo.h"

/// The hero on the hero screen, and how it is shown. Each full redraw of the screen settles it anew and hands it to
/// every part.
struct ShownHero {
    Ref<HeroVo> hero;
    /// A template, which nobody owns.
    bool isTemplate = false;

    /// The hero sits in the peach garden, bound to a leader whose gear it borrows.
    bool isPeachSworn = false;
    /// The hero as it would be there.
    bool isSwornPreview = false;
    /// In the sworn stage, the leader; null when the roster has lost it.
    Ref<HeroVo> leader;
    HeroId leaderId;
    int swornPos = 0;

    /// Only serves as material.
    bool isMaterial() const { return hero->getIsOnlyDogFood(); }
    /// Only to be looked at.
    bool isDemo() const { return isTemplate || isMaterial(); }
    /// Empty slots tell what the leader lends, in place of opening their choosers, and show no dots.
    bool isSwornStage() const { return isPeachSworn || isSwornPreview; }
};
