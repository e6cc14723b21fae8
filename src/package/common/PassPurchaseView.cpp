/*
 * Lets the player pick a choice and a number of steps, shows their price and the level they lead
 * to, and asks before buying. bindFrameEvents makes a picker for each area, so it must run before
 * showChoices, which gives the pickers their ranges. A change of count or choice ends in redraw,
 * which asks the derived class for the values.
 */
#include "package/common/PassPurchaseView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/DiamondQuestion.h"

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
    // Set before the loop, because a picker calls onChange from reset, and redraw then reads
    // _choices at _choice: a leftover 1 would be out of range in a list of one.
    _choice = 0;
    for (int index = 0; index < std::ssize(_areas); ++index) {
        const Choice* choice = tryAt(_choices, index);
        _areas[index]->setVisible(choice != nullptr);
        if (!choice) continue;
        _areas[index]->find("img_radioBg")->setVisible(_choices.size() > 1);
        _areas[index]->restack();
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
    // The price goes by steps and the level by amount: 3 steps of 10 ask for getPrice(3) and
    // getLevelAfter(30).
    find<Label>("blab_targetLv")->setText(getLevelAfter(steps * _choices.at(_choice).step));
    find<Label>("lab_costNum")->setText(lang(kPrice, getPrice(steps)));
    find("wt_price")->restack(Fit::Ancestors);
}

void PassPurchaseView::ask() {
    const Amount steps = getSteps(), amount = steps * _choices.at(_choice).step, price = getPrice(steps);
    // A choice with `most` at 0 leaves the count at 0, and then there is nothing to ask.
    if (steps <= 0) return;
    // The amount is copied when the question is put, so that what is bought is what the question
    // named.
    const auto finish = [this, amount] {
        buy(amount);
        close();
    };
    const auto leave = [this] {
        close();
        leaveToRecharge();
    };
    askForDiamonds(price, whileAlive(finish),
                   {.question = lang(_choices.at(_choice).ask, price, amount), .onRecharge = whileAlive(leave)});
}
