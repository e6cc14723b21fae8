/*
 * Runs bulk sales of gems and dragon balls in two steps: one view gathers qualities and asks for a
 * preview, the next shows the returns and sends the sale once confirmed. The two base views hold
 * the shared flow, and their subclasses supply the texts, the range of qualities and the requests.
 * The qualities sold come from the preview's arguments, not from the ticks of the first view.
 */
#include "package/bag/view/BulkSaleViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/Ticks.h"
#include "package/dragon/DragonController.h"
#include "package/hero/HeroController.h"
#include "package/hero/exclusive/HeroExclusiveController.h"
#include "package/props/PropsController.h"
#include "platform/qx/Checkbox.h"

namespace {

constexpr TextId kSellGems{613310}, kAskToSellGems{613309}, kSellGemsButton{5016}, kGrade{37033}, kGems{533224};
constexpr TextId kSellBalls{613316}, kAskToSellBalls{613315}, kSellBallsButton{613317}, kChooseQualities{605310};
constexpr int kTopGemGrade = 4;

}  // namespace

void BulkSaleChoiceView::bindAllEvents() {
    onClick("btn_cancel", &BulkSaleChoiceView::close);
    onClick("btn_ok", [this] { requestPreview({_chosen.begin(), _chosen.end()}); });
}

void BulkSaleChoiceView::showForm(const Form& form) {
    find<Label>("lab_title")->setText(lang(form.title));
    find<Button>("btn_ok")->setText(lang(form.okLabel));
    find("lab_explanation")->setVisible(static_cast<bool>(form.explanation));
    if (form.explanation) find<Label>("lab_explanation")->setText(lang(form.explanation));

    const auto boxes = findNumbered<Checkbox>("cb_quality");
    // The first box stands for the lowest quality, and the count advances only on a shown box.
    // With lowest 3 and highest 4, two boxes get 3 and 4; the count then stays at 5 and the rest
    // are hidden, without reading the name and colour tables past the highest.
    for (int quality = form.lowest; const Ref<Checkbox>& box : boxes) {
        box->setVisible(quality <= form.highest);
        if (quality > form.highest) continue;
        box->setText(form.label ? form.label(quality) : lang(ITEM_COLOR_TYPE_NAME[quality]));
        box->getCaption()->setTextColor(TINT_ITEM_COLOR_TEXT[quality++]);
    }
    // Replaces the ticks of an earlier opening before the boxes are bound to the set.
    _chosen = {form.lowest};
    bindTicks(boxes, _chosen, {.first = form.lowest});
    find("wt_body")->restack();
}

void BulkSalePreviewView::showPreview(const SellPreviewArgs& args, TextId title, TextId message) {
    // Kept until onOk, because the sale is sent only when the player confirms.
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
    // The lowest grade keeps its default of 1, so grades 1 to 4 are offered. No explanation is
    // given, which hides that label.
    showForm({.title = kSellGems, .okLabel = kSellGemsButton, .highest = kTopGemGrade, .label = [](int grade) {
                  return lang(kGrade, grade) + " " + lang(kGems);
              }});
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
    showForm({kSellBalls, kChooseQualities, kSellBallsButton, ITEM_COLOR_TYPE::BLUE, ITEM_COLOR_TYPE::PURPLE});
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
