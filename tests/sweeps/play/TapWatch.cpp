#include "sweeps/play/TapWatch.h"

#include "platform/qx/Checkbox.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/StateContainer.h"
#include "platform/qx/WidgetManager.h"
#include "support/VisibleWidgets.h"

namespace {

/// Without digits, as clocks run by themselves.
std::string wordsOf(const Label& label) {
    std::string text = label.getPlainText();
    std::erase_if(text, [](char character) { return character >= '0' && character <= '9'; });
    return text;
}

std::size_t lookOfScreen() {
    std::string look;
    for (const Ref<Widget>& widget : visibleWidgets(WidgetManager::get().getRootWidget())) {
        look += fmt::format("{} {} {} ", widget->getName(), widget->getPicture(), widget->isGray());
        if (const auto label = widget.as<Label>()) look += wordsOf(*label);
        if (const auto box = widget.as<Checkbox>()) look += box->isChecked() ? "on" : "off";
        if (const auto states = widget.as<StateContainer>()) look += std::to_string(states->getState());
        if (const auto view = widget.as<ScrollView>())
            look += fmt::format("{:.0f},{:.0f}", view->getOffset().x, view->getOffset().y);
    }
    return std::hash<std::string>()(look);
}

}  // namespace

void TapWatch::begin(const Widget& control, int requests) {
    _tap.reset();
    if (control.hasClickHandler()) _tap = Tap{control.describe(), lookOfScreen(), requests};
}

void TapWatch::end(int requests) {
    if (!_tap) return;
    Record& record = _records[_tap->control];
    ++record.taps;
    record.effects += requests != _tap->requests || lookOfScreen() != _tap->look;
    _tap.reset();
}
