/*
 * Sells the pass for money and its levels for diamonds. The first screen shows the offer from the
 * pass model and passes its pay id on for payment. The second fills in the price, the resulting
 * level and the purchase for the shared purchase view it derives from.
 */
#include "package/nationalwar/pass/view/NationalWarScorePurchases.h"

#include "core/mvc/ViewKit.h"
#include "package/common/PassLevel.h"
#include "package/nationalwar/NationalWarController.h"
#include "package/nationalwar/model/NationalWarModel.h"
#include "package/nationalwar/pass/NationalWarPassController.h"
#include "package/nationalwar/pass/model/NationalWarPassModel.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "package/vip/VIPController.h"

namespace {

constexpr TextId kEnded{600401}, kNotOpen{600402};
/// Around the price and the number of levels.
constexpr TextId kAskForLevels{48029};
constexpr ParamId<Amount> kLevelPrice{363};

const NationalWarPassModel& model() {
    return NationalWarPassController::get().getModel();
}

}  // namespace

void NationalWarScoreBuyView::bindAllEvents() {
    onClick("btn_buy", &NationalWarScoreBuyView::buy);
}

void NationalWarScoreBuyView::active() {
    showPassOffer(*getRoot(), PropsController::createBaseItemVos(model().getDirectReward()), model().getDirectCost());
}

void NationalWarScoreBuyView::buy() {
    const NationalWarModel& war = NationalWarController::get().getModel();
    if (!war.getIsOpening()) return TipsController::get().showTips(war.getIsNotOpen() ? kNotOpen : kEnded);
    VIPController::get().sendPayByPayIDItemType(model().getDirectId());
    close();
}

void NationalWarScoreBuyLvView::active() {
    // Fixed on opening, as getLevelAfter counts from it: 12 reached and 3 bought give 15.
    _level = model().getPassLevel();
    const int left = static_cast<int>(model().getLevels().size()) - _level;
    // With 50 levels in the table and 48 reached, 2 can be bought; at the top, or between seasons,
    // none.
    showChoices({{.most = std::max(left, 0), .ask = kAskForLevels}});
}

Amount NationalWarScoreBuyLvView::getPrice(Amount steps) const {
    // The price is linear: five levels cost five times the system parameter.
    return steps * ConfigManager::getSystemParam(kLevelPrice);
}

void NationalWarScoreBuyLvView::buy(Amount amount) {
    NationalWarPassController::get().reqNationalAchievementLv(static_cast<int>(amount));
}

/// The pass with tasks stays open beneath.
void NationalWarScoreBuyLvView::leaveToRecharge() {
    Game().UI.closeUI(UI::NationalWarScoreView);
}
