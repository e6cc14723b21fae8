/*
 * Declares the victory popup, which takes a battle result and adds its own way back to the shared
 * result popup.
 */
#pragma once

#include "package/common/ResultPopup.h"
#include "package/mergeserver/MergeServerScreens.h"

/// A defender is beaten.
class BattleMergeServerSuccView : public ResultPopup {
public:
    // The layout must have btn_back and btn_harm, which the code looks up by name.
    static constexpr auto UI_FILENAME = "ui/battle_mergeserver_succ.ui";
    using ResultPopup::ResultPopup;
    void active(const BattleResult& result);

private:
    void bindAllEvents() override;
    void goBack();
};
