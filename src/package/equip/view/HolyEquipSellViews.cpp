#include "package/equip/view/HolyEquipSellViews.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/LastTick.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipDefine.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/props/PropsController.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kChooseQualities{605310}, kStars{32515};
constexpr TextId kLastChoice{58028}, kNothingToSell{32548};

/// The texts of the two kinds of sale: the title, and the questions about one piece and about several.
struct SaleTexts {
    TextId title, askForOne, askForSeveral;
};
constexpr SaleTexts kFlagSale{TextId{540224}, TextId{540221}, TextId{540220}};
constexpr SaleTexts kHolyEquipSale{TextId{32571}, TextId{32541}, TextId{32540}};

EquipModel& model() {
    return EquipController::get().getModel();
}

}  // namespace

void HolyEquipSellChooseView::setUp() {
    const auto bind = [this](const std::vector<Ref<Checkbox>>& boxes, auto getChosen, auto setChosen) {
        for (int value = 1; const Ref<Checkbox>& box : boxes) {
            onClick(box, [&box = *box, getChosen, setChosen, value] {
                if (!restoreLastTick(box, std::invoke(getChosen, model()).size(), kLastChoice))
                    std::invoke(setChosen, model(), value, box.isChecked());
            });
            ++value;
        }
    };
    bind(_stars, &EquipModel::getHolyEquipChooseSellStar, &EquipModel::setHolyEquipChooseSellStar);
    bind(_steps, &EquipModel::getHolyEquipChooseSellStep, &EquipModel::setHolyEquipChooseSellStep);
}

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
    Form form{kFlagSale.title, kChooseQualities, CommonText::kConfirm, {}};
    for (int quality = ITEM_COLOR_TYPE::GREEN; quality <= ITEM_COLOR_TYPE::RED; ++quality)
        form.qualities.push_back({quality, lang(ITEM_COLOR_TYPE_NAME[quality])});
    showForm(form);
}

void HolyEquipSellChooseView::showHolyEquip() {
    for (int star = 1; const Ref<Checkbox>& box : _stars) {
        box->setText(lang(kStars, star));
        box->setChecked(contains(model().getHolyEquipChooseSellStar(), star++));
    }
    for (int step = 1; const Ref<Checkbox>& box : _steps) {
        box->setText(lang(at(EquipDefine::HOLY_EQUIP_STEP_NAME, step - 1)));
        box->setChecked(contains(model().getHolyEquipChooseSellStep(), step++));
    }
    showForm({kHolyEquipSale.title, {}, CommonText::kConfirm, {}});
}

void HolyEquipSellChooseView::requestPreview(const std::vector<int>& qualities) {
    if (_isFlag)
        HeroCompanionController::get().reqFlagAllSellPreview(qualities);
    else
        requestHolyEquipPreview();
}

void HolyEquipSellChooseView::requestHolyEquipPreview() {
    const std::vector<int>&stars = model().getHolyEquipChooseSellStar(), &steps = model().getHolyEquipChooseSellStep();
    const ItemVos pieces = BagController::get().getModel().getBagItemListByType(ITEM_TYPE::EQUIP_UP);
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
