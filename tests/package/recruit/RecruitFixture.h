/*
 * Runs a game for the recruiting tests and gives them two shortcuts that push server messages into
 * it, for bag counts and for free draws.
 */
#pragma once

#include "package/bag/BagController.h"
#include "package/bag/BagProtocol.h"
#include "package/bag/model/BagModel.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/model/RecruitModel.h"
#include "standin/Server.h"
#include "support/Steps.h"

/// The veteran, who has 7 elite orders.
class RecruitFixture : public testing::Test {
protected:
    /// Changes the count of a stack that the player has.
    void hold(int tid, Amount count) {
        // Reuses the id of the stack already in the bag, so the player must have one with this
        // template.
        const ItemId id = BagController::get().getModel().getBagItemVoByTID(tid)->getID();
        game.push(SC_PACKAGE_UPDATE{.updated = {{.id = id, .tid = tid, .num = count}}});
    }
    void setFree(bool normal, bool advanced) {
        // Negating the flag sends time 0 for a free pool and 1 for one that is not.
        game.push(SC_RECRUIT_INFO{
            {{RecruitDefine::RECRUIT_TYPE_NORMAL, !normal}, {RecruitDefine::RECRUIT_TYPE_ADVANCE, !advanced}}});
    }

    TestGame game;
    RecruitController& recruit = RecruitController::get();
};
