/*
 * Declares the voting panel for one area and its LSHY variant, which differs only in layout file
 * and skin. The caller passes an area id to active, and everything later, from the check for an
 * earlier vote to the vote itself, refers to that id.
 */
#pragma once

#include "core/mvc/BaseView.h"
#include "package/beautybattle/BeautyBattleProtocol.h"
#include "package/beautybattle/view/ContestSkin.h"

/// An area that the player can vote for: what it brings, and who has done so.
class ActivityBeautyBattleVoteView : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleVoteView.ui";
    using BaseView::BaseView;
    void active(int areaId);

private:
    virtual const ContestSkin& getSkin() const { return kPlainContestSkin; }
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void showArea(const SC_BEAUTY_BATTLE_AREA_VOTE& area);
    void vote();
    bool hasVoted() const;

    // Zero until active is called.
    int _areaId = 0;
};

class ActivityBeautyBattleVoteLSHYView : public ActivityBeautyBattleVoteView {
public:
    static constexpr auto UI_FILENAME = "ui/ActivityBeautyBattleVoteView_lshy.ui";
    using ActivityBeautyBattleVoteView::ActivityBeautyBattleVoteView;

private:
    const ContestSkin& getSkin() const override { return kContestSkin; }
};
