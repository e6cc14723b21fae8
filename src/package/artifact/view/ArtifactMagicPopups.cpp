/*
 * Shows two popups for a magic form: one describes the item that grants it, the other celebrates
 * having it. Using the item first requires every artifact to be activated; then getQuestion()
 * decides whether a confirmation about a refund comes before the caller's callback runs. Both
 * popups own a figure that active() creates and deactive() destroys, clearing the reference so
 * that a second call does nothing.
 */
#include "package/artifact/view/ArtifactMagicPopups.h"

#include <cmath>

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/artifact/view/ArtifactFigure.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/fashion/FashionController.h"
#include "package/props/PropsTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kMagicForm{15216}, kActivateAllFirst{603235};
constexpr TextId kAskToReplaceLimited{614216}, kAskToConvert{614217};

std::string ask(TextId question, const ItemCount& refund) {
    return lang(question, refund.tid.value, refund.num);
}

}  // namespace

void ArtifactMagicTipsView::bindAllEvents() {
    onClick("btn_use", &ArtifactMagicTipsView::use);
}

void ArtifactMagicTipsView::active(const ArtifactMagicTipsArgs& args) {
    _args = args;
    const auto form = ConfigManager::getArtifactMagicCfg(args.id);
    const auto item = ConfigManager::getItemConfig(form->item_id);
    find("img_bg")->setPicture(PathUtil::getPngPath("artifact_magic_tips_bg"));
    find<Label>("lab_title")->setText(item->name);
    find<RichLabel>("rlab_desc")->setText(lang(item->desc));
    _figure = addTreasureFigure(*find("wt_figure"), form->effect, false);
    // The tip lists the gains of level 0, whatever level an owned copy has reached.
    find<List>("pgv_attrs")->setItems(getOr(form->lv_up_list, 0).attr, [](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, attrGainText(attr));
    });
    find("img_line")->setVisible(args.isShowBtn);
    find("btn_use")->setVisible(args.isShowBtn);
    find("wt_body")->restack();
}

void ArtifactMagicTipsView::deactive() {
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

void ArtifactMagicTipsView::use() {
    if (!ArtifactController::get().getModel().getAllArtifactIsActivate())
        return TipsController::get().showTips(kActivateAllFirst);
    // Held as one callback so that it can run at once or wait for the player's answer.
    const Callback<> useItem = bind([this] {
        _args.callBack();
        close();
    });
    if (const auto question = getQuestion(*ConfigManager::getArtifactMagicCfg(_args.id)))
        TipsController::get().openCustomTipsMessageView(*question, useItem);
    else
        useItem();
}

std::optional<std::string> ArtifactMagicTipsView::getQuestion(const ArtifactMagicCfg& form) const {
    const ArtifactModel& model = ArtifactController::get().getModel();
    const auto forever = ConfigManager::getArtifactMagicCfg(form.to_forever);
    // A different item marks this form as the limited version of to_forever. If form 21 leads to
    // form 1, the player is asked only when form 1 is already active, and the refund comes from
    // form 21.
    if (forever->item_id != form.item_id) {
        const Ref<ArtifactMagicVo> owned = model.getArtifactMagicVoByID(form.to_forever);
        if (!owned || !owned->getIsActivate()) return std::nullopt;
        return ask(kAskToConvert, ArtifactRules::getRefund(form));
    }
    // From here on the item grants the permanent form. An active limited version of it is paid
    // back by the time it has left, while already owning the form itself leads to that form's
    // plain refund; the first match in the list decides.
    for (const Ref<ArtifactMagicVo>& owned : model.getArtifactMagicList()) {
        // Without return_item there is nothing to offer, so such a form raises no question.
        if (!owned->getIsActivate() || owned->getCfg().return_item.empty()) continue;
        if (owned->isLimited() && owned->getCfg().to_forever == _args.id)
            return ask(kAskToReplaceLimited,
                       ArtifactRules::getRefundForTimeLeft(owned->getCfg(), owned->getTime() - serverTime()));
        if (owned->getID() == _args.id) return ask(kAskToConvert, ArtifactRules::getRefund(owned->getCfg()));
    }
    return std::nullopt;
}

void ArtifactMagicAwardView::active(int magicId) {
    const auto form = ConfigManager::getArtifactMagicCfg(magicId);
    _itemTid = form->item_id;
    _figure = addTreasureFigure(*find("wt_hero"), form->effect, true);
    _figure->setZOrder(kFigureOrder);
    find<Label>("lab_name")->setText(ConfigManager::getItemConfig(form->item_id)->name);
    find<Label>("lab_hero")->setText(lang(kMagicForm));
}

void ArtifactMagicAwardView::deactive() {
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}

/// A form is shared as the skin that its item stands for.
void ArtifactMagicAwardView::share(ChatDefine::channelID channel) {
    FashionController::get().reqShareFashion(_itemTid, channel);
}
