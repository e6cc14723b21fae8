/*
 * Runs two screens: one hires the contract's beauty for diamonds, the other picks a beauty to
 * accompany a team. The first reads the contract from the system parameters both when shown and
 * when clicked, and sends the purchase to the controller. The second lists the whole book, then
 * looks up each beauty among the owned ones to show her real skill level.
 */
#include "package/beauty/view/BeautyDeals.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/global/KingData.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kPrice{606111}, kTooExpensive{606142};
constexpr TextId kLevel{37033}, kInTeam{606277}, kAskToMove{606278};

}  // namespace

void BeautyContractView::bindAllEvents() {
    onClick("btn_hire", [] {
        const BeautyDefine::Contract contract = ConfigManager::getSystemParam(BeautyDefine::kContract);
        // Tested here so that a player who is short gets a tip and no request is sent; exactly the
        // price is enough.
        if (KingData::get().getDiamond() < contract.price) return TipsController::get().showTips(kTooExpensive);
        BeautyController::get().reqBeautyBuy(contract.beautyId);
    });
}

void BeautyContractView::active() {
    const BeautyDefine::Contract contract = ConfigManager::getSystemParam(BeautyDefine::kContract);
    find("img_card")->setPicture(BeautyDefine::getCardURL(contract.beautyId));
    find<Label>("lab_price")->setText(lang(kPrice, contract.price));
    find("wt_price")->restack(Fit::Self);
    // Showing this page counts as having looked at the contract, which puts out the dot of a
    // player without beauties.
    BeautyController::get().getModel().clearIsShowRedPt();
}

void BeautyChangeView::active(const TeamCompanionChoice& choice) {
    // The choice is started before the rows are filled, because each row ends in `showChoice`.
    startChoice(choice);
    const auto book = BeautyController::get().getModel().getBookBeautyList();
    find<List>("pgv1")->setItems(
        book, [this](Widget& row, const Ref<BeautyVo>& beauty) { fill(row, beauty->getBeautyId()); });
}

void BeautyChangeView::fill(Widget& row, int beautyId) {
    const Ref<BeautyVo> owned = BeautyController::get().getModel().getBeautyVo(beautyId);
    // Book beauties carry their top skill level, so the level is taken from the owned record; one
    // not owned is shown at level 1.
    const int level = owned ? owned->getSkillLv() : 1;
    // Without a rung the icon and texts are left alone, but the row still gets its choice below.
    if (const auto rung = BeautyRules::getSkill(beautyId, level)) {
        const auto skill = ConfigManager::getHeroSkillConfig(rung->skill_id);
        PropSkill::createHead(row.find("wt_icon"), rung->skill_id);
        row.find<Label>("lab_name")->setText(fmt::format("{} {}", skill->name, lang(kLevel, level)));
        row.find<RichLabel>("rlab_desc")->setText(skill->des);
    }
    showChoice(row, beautyId, static_cast<bool>(owned));
}

std::string BeautyChangeView::getTeamMark(int number) const {
    return lang(kInTeam, number);
}

std::string BeautyChangeView::getMoveQuestion() const {
    return lang(kAskToMove);
}
