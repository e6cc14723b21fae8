/*
 * Compares a price with the player's diamonds and, when they fall short, offers the way to the
 * page for topping up. The check spends nothing.
 */
#include "package/common/Recharge.h"

#include "core/config/Lang.h"
#include "package/activity/ActivityController.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

void askToRecharge(Callback<> onLeave) {
    // The charge page is opened first and onLeave runs after it.
    TipsController::get().openCustomTipsMessageView(lang(CommonText::kAskToRecharge), detached([onLeave] {
                                                        ActivityController::get().openWelfareViewByCharge();
                                                        onLeave();
                                                    }));
}

bool checkDiamondsOrAsk(Amount price) {
    // A balance equal to the price is enough.
    if (KingData::get().getDiamond() >= price) return true;
    askToRecharge();
    return false;
}
