#include "package/bag/view/BulkSaleViews.h"

#include "core/mvc/ViewKit.h"
#include "package/dragon/DragonController.h"
#include "package/hero/HeroController.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/props/PropsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kSellGems{613310}, kAskToSellGems{613309}, kSellGemsButton{5016}, kGrade{37033}, kGems{533224};
constexpr TextId kSellBalls{613316}, kAskToSellBalls{613315}, kSellBallsButton{613317}, kChooseQualities{605310};
constexpr int kBoxCount = 5, kTopGemGrade = 4;

}  // namespace

void BulkSaleChoiceView::bindAllEvents() {
    onClick("btn_cancel", &BulkSaleChoiceView::close);
    onClick("btn_ok", &BulkSaleChoiceView::onOk);
}

Ref<Checkbox> BulkSaleChoiceView::getBox(int index) const {
    return find<Checkbox>(fmt::format("cb_quality{}", index + 1));
}

void BulkSaleChoiceView::showForm(const Form& form) {
    _values = mapped(form.qualities, &Quality::value);
    find<Label>("lab_title")->setText(lang(form.title));
    find<Button>("btn_ok")->setText(lang(form.okLabel));
    find("lab_explanation")->setVisible(static_cast<bool>(form.explanation));
    if (form.explanation) find<Label>("lab_explanation")->setText(lang(form.explanation));

    for (int index = 0; index < kBoxCount; ++index) {
        const Quality* quality = tryAt(form.qualities, index);
        const auto box = getBox(index);
        box->setVisible(quality != nullptr);
        box->setChecked(index == 0);
        if (!quality) continue;
        box->setText(quality->label);
        box->getCaption()->setTextColor(TINT_ITEM_COLOR_TEXT[quality->value]);
    }
    find("wt_body")->restack();
}

void BulkSaleChoiceView::onOk() {
    std::vector<int> ticked;
    for (int index = 0; index < std::ssize(_values); ++index)
        if (getBox(index)->isChecked()) ticked.push_back(_values[index]);
    requestPreview(ticked);
}

void BulkSalePreviewView::showPreview(const SellPreviewArgs& args, TextId title, TextId message) {
    _qualities = args.ColorList;
    showReturns({.title = lang(title),
                 .message = lang(message, args.num),
                 .items = PropsController::createBaseItemVos(args.award_list)});
}

void BulkSalePreviewView::onOk() {
    requestSale(_qualities);
    close();
}

void GemSellView::active() {
    Form form{.title = kSellGems, .okLabel = kSellGemsButton};
    for (int grade = 1; grade <= kTopGemGrade; ++grade)
        form.qualities.push_back({grade, lang(kGrade, grade) + " " + lang(kGems)});
    showForm(form);
}

void GemSellView::requestPreview(const std::vector<int>& qualities) {
    HeroExclusiveController::get().reqSellGemPreview(qualities);
}

void GemSellPreview::active(const SellPreviewArgs& args) {
    showPreview(args, kSellGems, kAskToSellGems);
}

void GemSellPreview::requestSale(const std::vector<int>& qualities) {
    HeroExclusiveController::get().reqSellGem(qualities);
}

void DragonBallSellView::active() {
    Form form{kSellBalls, kChooseQualities, kSellBallsButton};
    for (const int quality : {ITEM_COLOR_TYPE::BLUE, ITEM_COLOR_TYPE::PURPLE})
        form.qualities.push_back({quality, lang(ITEM_COLOR_TYPE_NAME[quality])});
    showForm(form);
}

void DragonBallSellView::requestPreview(const std::vector<int>& qualities) {
    DragonController::get().reqSellDragonBallPreview(qualities);
}

void DragonBallSellPreview::active(const SellPreviewArgs& args) {
    showPreview(args, kSellBalls, kAskToSellBalls);
}

void DragonBallSellPreview::requestSale(const std::vector<int>& qualities) {
    DragonController::get().reqSellDragonBall(qualities);
}
