/*
 * Fills a row of cells with prizes and fades them in one by one, hiding the cells left over.
 */
#include "package/common/DialRing.h"

#include "base/Ranges.h"
#include "package/props/view/PropItem.h"
#include "platform/engine/Action.h"

void showDialPrizes(const std::vector<Ref<Widget>>& cells, const std::vector<DialPrize>& prizes) {
    constexpr double kFade = 0.04, kScale = 0.8;
    for (int place = 1; const Ref<Widget>& cell : cells) {
        const DialPrize* prize = tryAt(prizes, place - 1);
        // A fade from an earlier call must not go on over the new one, or in a cell that is now
        // hidden.
        cell->stopAllActions();
        cell->setVisible(prize != nullptr);
        if (prize) {
            PropItem::createItem(cell, prize->award, {.scale = kScale}).setGrayEnabled(prize->isTaken);
            cell->setAlpha(0);
            // Each fade begins as the one before it ends: the third cell waits 0.12 seconds and is
            // fully visible at 0.16.
            cell->runAction(act::sequence(act::delay(kFade * place), act::fadeIn(kFade)));
        }
        ++place;
    }
}
