/*
 * Declares the contest's greeting, its reminder and the screen on how to win. The first two each
 * have a plain form and a derived one, which changes the layout file and the skin and inherits the
 * rest.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/beautybattle/view/ContestSkin.h"

/// Welcomes the player to his camp.
class ActivityBeautyBattleGreetView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleGreetView.ui";
    using BaseView::BaseView;
    void active(int camp);

private:
    // Virtual, so the base class's drawing code picks up the derived screen's skin.
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    void bindAllEvents() override;
};

// Needs the same widget names in its layout as the plain greeting, because the inherited code
// looks them up.
class ActivityBeautyBattleGreetLSHYView : public ActivityBeautyBattleGreetView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleGreetView_lshy.ui";
    using ActivityBeautyBattleGreetView::ActivityBeautyBattleGreetView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
};

/// Once a day it reminds the player of the contest.
class ActivityBeautyBattlePromptView : public BaseView {
public:
    // Uses the greeting's layout, so setUp() has to hide the texts that only the greeting fills.
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleGreetView.ui";
    using BaseView::BaseView;

private:
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    void bindAllEvents() override;
    void setUp() override;
};

class ActivityBeautyBattlePromptLSHYView : public ActivityBeautyBattlePromptView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleGreetView_lshy.ui";
    using ActivityBeautyBattlePromptView::ActivityBeautyBattlePromptView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
    // Only this variant does something on closing: it has an open contest screen update its stage.
    void deactive() override;
};

/// How the contest is won.
class ActivityBeautyBattleStrategyLSHYView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleStrategyView_lshy.ui";
    using BaseView::BaseView;
};
