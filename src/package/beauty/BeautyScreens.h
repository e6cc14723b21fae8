#pragma once

#include "core/ui/Screen.h"
#include "package/beauty/BeautyProtocol.h"
#include "package/formation/TeamCompanionChoice.h"
#include "package/viewmaster/Tab.h"

class BeautyVo;

// The hall and its pages.
SCREEN(BeautyView, TabArgs<>)
SCREEN(BeautyListView)
SCREEN(BeautyBookView)
SCREEN(BeautyAttrView)

// One beauty, the player's own or one of the book.
SCREEN(BeautyMainView, Ref<BeautyVo>)
SCREEN(BeautySlimView, Ref<BeautyVo>)
SCREEN(BeautyAwardView, Ref<BeautyVo>)
SCREEN(BeautySkillView, Ref<BeautyVo>)
SCREEN(BeautyPatronizeView, Ref<BeautyVo>)
/// She has just been won.
SCREEN(BeautyGetView, Ref<BeautyVo>)
/// Another player's.
SCREEN(BeautyLookOtherView, Ref<BeautyVo>)

/// What slimming, or else patronage, has done for a beauty.
struct BeautyShowArgs {
    enum class Kind { Slimming, Patronage };

    Kind kind{};
    int beautyId = 0;
    int oldLv = 0, newLv = 0;
    /// Of slimming.
    int addExp = 0;
    /// A text for each attribute that has risen.
    std::vector<std::string> attrTipList;
};
SCREEN(BeautyShowView, BeautyShowArgs)
SCREEN(BeautySlimResultView, std::vector<ServerBeautySlimResult>)

// The story.
SCREEN(BeautyVisitView)
SCREEN(BeautyStoryView)
struct BeautyDialogArgs {
    int storyId = 0;
    /// The player has had the award, and plays the chapter once more.
    bool isReviewed = false;
};
SCREEN(BeautyDialogView, BeautyDialogArgs)
struct BeautyReviewArgs {
    int storyId = 0;
    /// The lines played so far.
    int lineCount = 0;
};
SCREEN(BeautyReviewView, BeautyReviewArgs)
SCREEN(BeautyBarrageView)

SCREEN(BeautyContractView)
SCREEN(BeautyChangeView, TeamCompanionChoice)
