/*
 * Ties the dialog's confirm button and counter label to the picker, which alone holds the choice.
 */
#include "package/common/HeroPickerView.h"

#include "core/mvc/ViewKit.h"

void HeroPickerView::bindFrameEvents() {
    onClick("btn_choose", [this] {
        // Copied before the dialog closes, so that what closing does to the picker cannot affect
        // it.
        const std::vector<HeroId> chosen = _picker->getChosenAsListed();
        close();
        onChosen(chosen);
    });
}

void HeroPickerView::showHeroes(HeroPickerContent content, const Texts& texts) {
    find<Button>("btn_choose")->setText(lang(texts.confirm));
    content.onChange = whileAlive([this, limit = content.limit, count = texts.count] {
        find<Label>("lab_num")->setText(lang(count, _picker->getChosen().size(), limit));
    });
    _picker->show(std::move(content));
}
