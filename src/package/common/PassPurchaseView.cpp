#include "package/common/PassPurchaseView.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/ActivityController.h"
#include "package/common/CommonTexts.h"
#include "package/global/KingData.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kPrice{42027};

}  // namespace

void PassPurchaseView::bindFrameEvents() {
    onClick("btn_buy", &PassPurchaseView::ask);
    for (int index = 0; const Ref<Widget>& area : _areas) {
        _pickers.push_back(QuantityPicker::create(area));
        onClick(area->find("img_radioBg"), [this, index] { choose(index); });
        ++index;
    }
}

void PassPurchaseView::showChoices(std::vector<Choice> choices) {
    _choices = std::move(choices);
    _choice = 0;
    for (int index = 0; index < std::ssize(_areas); ++index) {
        const Choice* choice = tryAt(_choices, index);
        _areas[index]->setVisible(choice != nullptr);
        if (!choice) continue;
        const auto label = _areas[index]->find<Label>("lab_num");
        const auto onChange = [this, label, step = choice->step](Amount steps) {
            label->setText(steps * step);
            redraw();
        };
        _pickers[index]->reset({.most = choice->most, .onChange = whileAlive(onChange)});
    }
    choose(0);
}

void PassPurchaseView::choose(int choice) {
    _choice = choice;
    for (int index = 0; index < std::ssize(_areas); ++index)
        _areas[index]->find("img_radioFlag")->setVisible(index == choice);
    redraw();
}

void PassPurchaseView::redraw() {
    const Amount steps = getSteps();
    find<Label>("blab_curLv")->setText(getLevelAfter(0));
    find<Label>("blab_targetLv")->setText(getLevelAfter(steps * _choices.at(_choice).step));
    find<Label>("lab_costNum")->setText(lang(kPrice, getPrice(steps)));
}

void PassPurchaseView::ask() {
    const Amount steps = getSteps(), amount = steps * _choices.at(_choice).step, price = getPrice(steps);
    if (steps <= 0) return;
    TipsController::get().openCustomTipsMessageView(lang(_choices.at(_choice).ask, price, amount),
                                                    whileAlive([this, price, amount] { finish(price, amount); }));
}

void PassPurchaseView::finish(Amount price, Amount amount) {
    if (KingData::get().getDiamond() >= price) {
        buy(amount);
        return close();
    }
    TipsController::get().openCustomTipsMessageView(lang(CommonText::kAskToRecharge), whileAlive([this] {
                                                        ActivityController::get().openWelfareViewByCharge();
                                                        close();
                                                        leaveToRecharge();
                                                    }));
}
