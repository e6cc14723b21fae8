/*
 * Ties the endless trial's screens to the camp trials. Each class keeps its base's constructors
 * and behaviour and overrides getTrial to return NKTrialsController, through which the shared code
 * reaches the record, the requests and kTraits. All but the rank master also name a layout of
 * their own.
 */
#pragma once

#include "package/dup/endless/view/EndlessAwardViews.h"
#include "package/dup/endless/view/EndlessBattleView.h"
#include "package/dup/endless/view/EndlessRankViews.h"
#include "package/dup/endless/view/EndlessSelectBuffView.h"
#include "package/nktrials/NKTrialsController.h"
#include "package/nktrials/NKTrialsScreens.h"

// What a run through a camp's floors shows, and who has come how far. These are the endless trial's screens on the camp
// trials.

class NKTrialsBattleView : public EndlessBattleView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsBattle.ui";
    using EndlessBattleView::EndlessBattleView;

private:
    // The reference is not const although the method is, so the screen can send requests through
    // it as well as read. The view does not own the controller.
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

// Stands in kTraits as the buffChoice screen.
class NKTrialsSelectBuffView : public EndlessSelectBuffView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsBuff.ui";
    using EndlessSelectBuffView::EndlessSelectBuffView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

// Stands in kTraits as the chapterAward screen, and closes on a touch as registered.
class NKTrialsChatpterAward : public EndlessChatpterAward {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsChapterAward.ui";
    using EndlessChatpterAward::EndlessChatpterAward;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

// Declares no UI_FILENAME, so that name is left to the base class.
class NKTrialsRankMasterView : public EndlessRankMasterView {
public:
    using EndlessRankMasterView::EndlessRankMasterView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

// Registered as a page together with NKTrialsRankAwardView, so the two belong in one frame.
class NKTrialsRankView : public EndlessRankView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsRank.ui";
    using EndlessRankView::EndlessRankView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};

class NKTrialsRankAwardView : public EndlessRankAwardView {
public:
    static constexpr auto UI_FILENAME = "ui/nktrialsRankAward.ui";
    using EndlessRankAwardView::EndlessRankAwardView;

private:
    TrialMode& getTrial() const override { return NKTrialsController::get(); }
};
