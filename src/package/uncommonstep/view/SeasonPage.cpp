/*
 * Shows the regular season on one page: the dan and the way to the next one, a reward to claim,
 * and the tries that are left. The page keeps no data of its own, and each drawing reads the
 * season's model anew. The buttons are bound in setUp and hand over to the controllers. A full
 * drawing goes through show, which checks that the dan has a configuration before the partial
 * drawings rely on it; the counts can also be refreshed alone.
 */
#include "package/uncommonstep/view/SeasonPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/formation/FormationController.h"
#include "package/shop/ShopController.h"
#include "package/shop/model/ShopDefine.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepScreens.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/SeasonParts.h"

namespace {

constexpr TextId kNextDan{31004}, kFirstReward{31006}, kRank{31007}, kUnranked{12007}, kPurchasesLeft{18013};
constexpr TextId kSeries{31384}, kRulesTitle{17023}, kDansTitle{31383};
constexpr ParamId<RuleSections> kRules{140}, kDans{145};
constexpr BadgeOptions kClaimBadge{.offset = {10, 10}};

UncommonStepController& controller() {
    return UncommonStepController::get();
}

UncommonStepModel& season() {
    return controller().getModel();
}

}  // namespace

void SeasonPage::setUp() {
    onClick("btn_matching", [] {
        // The matching view opens only when tryReBattle reports that it has not taken over.
        if (!BattleController::get().tryReBattle(BATTLE_TYPE::UncommonStep))
            controller().openUncommonstepMatchingView();
    });
    onClick("btn_receive", [] { controller().reqGetCfdwsReward(); });
    // The purchase is handed over as a callback, so the request goes out only if checkIsCanBuyTime
    // runs it.
    onClick("btn_add", [] { controller().checkIsCanBuyTime(detached([] { controller().reqCfdwsBuyCount(); })); });
    onClick("btn_rule", [] { TipsController::get().openRuleTipsView(lang(kRulesTitle), kRules); });
    onClick("btn_stepDes", [] { TipsController::get().openRuleTipsView(lang(kDansTitle), kDans); });
    bindLinks();
}

void SeasonPage::bindLinks() {
    onClick("btn_form", [] { FormationController::get().openFormationView({.type = Formation_Tab_Type::Stage}); });
    onClick("btn_personal", [] { Game().UI.openUI(UI::UncommonStepPersonalView); });
    onClick("btn_record", [] { controller().openHistoryRecordView(); });
    onClick("btn_challenge", [] { Game().UI.openUI(UI::UncommonStepFightRecordView); });
    onClick("btn_shop", [] { ShopController::get().openShopView(SHOP_TYPE::Score_Shop_Five); });
    onClick("btn_award", [] { Game().UI.openUI(UI::UncommonStepAwardView); });
    onClick("btn_experience", [] { controller().openUncommonStepExperienceView(); });
}

void SeasonPage::show() const {
    // Without a configured dan the whole content is hidden and nothing below runs. This has to
    // stay first, as showProgress dereferences the same configuration unchecked.
    const auto dan = season().getDanConfigData();
    find("wt_convention")->setVisible(static_cast<bool>(dan));
    if (!dan) return;
    find("wt_effect")->setPicture(DanRules::getPicturePath(dan->icon));
    find("img_stepName")->setPicture(DanRules::getPicturePath(dan->name_icon));
    find("lab_nextStep")->setVisible(dan->next_id > 0);
    // A next id of 0 means that no dan follows; the label is hidden and its text emptied, so no
    // name is looked up for it.
    find<Label>("lab_nextStep")->setText(dan->next_id ? lang(kNextDan, DanRules::getName(dan->next_id)) : "");
    showProgress();
    showReward();
    showCounts();
}

// Shows one of two things in turn: the bars of experience, or the marks of a promotion series as
// soon as the model lists matches for one. Needs a configured dan, which show has checked.
void SeasonPage::showProgress() const {
    const DanCfg& dan = *season().getDanConfigData();
    const auto& matches = season().getPromotionList();
    find("wt_bars")->setVisible(matches.empty());
    find("wt_upStepResult")->setVisible(!matches.empty());
    if (matches.empty()) {
        showSeasonBars(*find("wt_bars"), dan,
                       DanRules::getSeasonBars(dan, season().getDanExp(), season().getBufferExp()));
        // At dan 1 with an empty reserve this label is hidden. A higher dan shows it even when the
        // reserve is 0.
        find("lab2")->setVisible(season().getBufferExp() > 0 || season().getDan() > 1);
    } else {
        find<Label>("lab_upStep")->setText(lang(kSeries, dan.promotion_count, dan.promotion_win_count));
        showSeries(*find("wt_upStepResult"), matches);
    }
}

// The reward belongs to the dan that getRewardDan names, which is looked up apart from the
// player's current one. If it has no configuration, the awards and the description are emptied
// instead of keeping their last content.
void SeasonPage::showReward() const {
    const auto dan = ConfigManager::getArenaEliteCfg(season().getRewardDan());
    const DanRewardState state = season().getRewardState();
    showAwards(find("wt_awards"), dan ? dan->first_reward : ItemCounts{});
    find<Label>("rlab_awardDes")->setText(dan ? lang(kFirstReward, lang(dan->name)) : "");
    const auto claim = find<Button>("btn_receive");
    // Only a claimed reward changes the caption. One that cannot be claimed yet keeps the caption
    // for claiming, but is grey and disabled like a claimed one, so the badge appears only when a
    // click would do something.
    claim->setText(lang(state == DanRewardState::Claimed ? CommonText::kClaimed : CommonText::kClaim));
    claim->setEnabled(state == DanRewardState::Claimable);
    claim->setGray(state != DanRewardState::Claimable);
    UIUtil::setRedDocVisible(claim, state == DanRewardState::Claimable, kClaimBadge);
}

void SeasonPage::showCounts() const {
    const int rank = season().getMyRank(), left = season().getChllangeCount();
    // A rank of 0 or less puts the word for unranked into the same sentence that otherwise takes
    // the number.
    find<Label>("lab_selfRank")->setText(rank > 0 ? lang(kRank, rank) : lang(kRank, lang(kUnranked)));
    find<Label>("lab_times")->setText(fmt::format("{}/{}", left, season().getMaxChllangeCount()));
    find<Label>("lab_buyTimes")->setText(lang(kPurchasesLeft, season().getResidueBuyCount()));
    // The badge on the match button stays as long as a challenge is left, so the counts must be
    // drawn again after each change.
    UIUtil::setRedDocVisible(find("btn_matching"), left > 0);
}
