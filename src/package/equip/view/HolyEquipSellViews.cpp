/*
 * Handles sales of holy equipment and of war flags in two steps. The first view asks what a bulk
 * sale covers and requests a preview; the second shows the returns and sends the sale once it is
 * confirmed. A flag in each view selects between the two kinds of goods, their texts and their
 * controllers. The chosen stars and steps are kept in `EquipModel`, not in the view.
 */
#include "package/equip/view/HolyEquipSellViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Ticks.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipDefine.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kChooseQualities{605310}, kStars{32515};
constexpr TextId kLastChoice{58028}, kNothingToSell{32548};

/// The texts of the two kinds of sale: the title, and the questions about one piece and about several.
struct SaleTexts {
    // `askForOne` is filled with the piece's name, `askForSeveral` with a number.
    TextId title, askForOne, askForSeveral;
};
constexpr SaleTexts kFlagSale{TextId{540224}, TextId{540221}, TextId{540220}};
constexpr SaleTexts kHolyEquipSale{TextId{32571}, TextId{32541}, TextId{32540}};

EquipModel& model() {
    return EquipController::get().getModel();
}

}  // namespace

void HolyEquipSellChooseView::active(bool isFlag) {
    _isFlag = isFlag;
    find("wt_holyEquip")->setVisible(!isFlag);
    find("wt_qualities")->setVisible(isFlag);
    if (isFlag)
        showFlags();
    else
        showHolyEquip();
}

void HolyEquipSellChooseView::showFlags() {
    showForm({kFlagSale.title, kChooseQualities, CommonText::kConfirm, ITEM_COLOR_TYPE::GREEN, ITEM_COLOR_TYPE::RED});
}

void HolyEquipSellChooseView::showHolyEquip() {
    const auto stars = findNumbered<Checkbox>("cb_star"), steps = findNumbered<Checkbox>("cb_step");
    // Stars are labelled from 1, while the step names are indexed from 0: the first boxes get 1
    // star and entry 0.
    for (int star = 1; const Ref<Checkbox>& box : stars) box->setText(lang(kStars, star++));
    for (int step = 0; const Ref<Checkbox>& box : steps)
        box->setText(lang(at(EquipDefine::HOLY_EQUIP_STEP_NAME, step++)));
    // The ticks work on the model's own lists, which `requestHolyEquipPreview` reads later.
    bindTicks(stars, model().getHolyEquipChooseSellStar(), {.keepsOne = kLastChoice});
    bindTicks(steps, model().getHolyEquipChooseSellStep(), {.keepsOne = kLastChoice});
    showForm({.title = kHolyEquipSale.title, .okLabel = CommonText::kConfirm});
}

// `qualities` matters for flags only; for holy equipment the choice comes from the model.
void HolyEquipSellChooseView::requestPreview(const std::vector<int>& qualities) {
    if (_isFlag)
        HeroCompanionController::get().reqFlagAllSellPreview(qualities);
    else
        requestHolyEquipPreview();
}

void HolyEquipSellChooseView::requestHolyEquipPreview() {
    const std::vector<int>&stars = model().getHolyEquipChooseSellStar(), &steps = model().getHolyEquipChooseSellStep();
    const ItemVos pieces = BagController::get().getModel().getBagItemListByType(ITEM_TYPE::EQUIP_UP);
    // A piece must match in both respects: with stars {3} and steps {1}, one of 3 stars and step 2
    // does not count. If none matches, the notice appears and the view stays open for another
    // choice.
    const bool hasAny = std::ranges::any_of(pieces, [&](const Ref<ItemVo>& piece) {
        return contains(stars, piece->getItemStar()) && contains(steps, piece->getItemStep());
    });
    if (!hasAny) return TipsController::get().showTips(kNothingToSell);
    EquipController::get().CSOneKeySellPreview(stars, steps);
    close();
}

void HolyEquipSellView::active(const HolyEquipSellArgs& args) {
    _args = args;
    const SaleTexts& texts = args.isFlag ? kFlagSale : kHolyEquipSale;
    // Also decides the question: with a piece found it names that piece, otherwise it gives the
    // number, taken as 1 if the arguments have none.
    const Ref<ItemVo> piece = findHolyEquip(args.item_id);
    // A piece that has gone meanwhile has no name any more.
    showReturns(
        {.title = lang(texts.title),
         .message = piece ? lang(texts.askForOne, piece->getName()) : lang(texts.askForSeveral, args.num.value_or(1)),
         .items = PropsController::createBaseItemVos(args.award_list)});
}

void HolyEquipSellView::onOk() {
    HeroCompanionController& flags = HeroCompanionController::get();
    EquipController& equipment = EquipController::get();
    // A given id takes precedence over a bulk sale. Holy equipment with neither an id nor a number
    // sends nothing, and the view just closes.
    if (_args.isFlag && _args.item_id)
        flags.reqFlagSell(_args.item_id);
    else if (_args.isFlag)
        flags.reqFlagAllSell(_args.flagColorList);
    else if (_args.item_id)
        equipment.CSSellGod(_args.item_id);
    else if (_args.num)
        equipment.CSOneKeySell(_args.stars, _args.steps);
    close();
}
