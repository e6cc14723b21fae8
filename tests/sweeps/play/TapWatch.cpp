/*
 * Decides whether a tap on a control had any effect, by comparing hashes of the screen from before
 * and after it. begin() stores the state in _tap, noteClicked() compares the look of the whole
 * screen at once, and end() compares the request count, the open screens and the nearby positions,
 * then adds the outcome to the control's record. They have to be called in that order for each
 * tap.
 */
#include "sweeps/play/TapWatch.h"

#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "platform/qx/Checkbox.h"
#include "platform/qx/Label.h"
#include "platform/qx/ScrollView.h"
#include "platform/qx/StateContainer.h"
#include "platform/qx/WidgetManager.h"
#include "support/VisibleWidgets.h"

namespace {

std::size_t lookOfScreen() {
    std::string look;
    for (const Ref<Widget>& widget : visibleWidgets(WidgetManager::get().getRootWidget())) {
        look += fmt::format("{} {} {} ", widget->getName(), widget->getPicture(), widget->isGray());
        if (const auto label = widget.as<Label>()) look += label->getPlainText();
        if (const auto box = widget.as<Checkbox>()) look += box->isChecked() ? "on" : "off";
        if (const auto states = widget.as<StateContainer>()) look += std::to_string(states->getState());
        if (const auto view = widget.as<ScrollView>())
            look += fmt::format("{:.0f},{:.0f}", view->getOffset().x, view->getOffset().y);
    }
    return std::hash<std::string>()(look);
}

std::size_t placesIn(const Ref<Widget>& part) {
    std::string places;
    for (const Ref<Widget>& widget : visibleWidgets(part))
        places += fmt::format("{:.0f},{:.0f} ", widget->getPositionX(), widget->getPositionY());
    return std::hash<std::string>()(places);
}

std::size_t openScreens() {
    std::string names;
    for (const Ref<BaseView>& view : Game().UI.getOpenViews()) names += view->getName().name;
    return std::hash<std::string>()(names);
}

}  // namespace

void TapWatch::begin(const Widget& control, int requests) {
    _tap.reset();
    // With no handler _tap stays empty, so noteClicked() and end() do nothing and the tap is not
    // counted.
    if (!control.hasClickHandler()) return;
    Ref<Widget> surroundings = control.getParentWidget();
    if (const Ref<Widget> above = surroundings->getParentWidget()) surroundings = above;
    _tap =
        Tap{control.describe(), WeakRef(surroundings), lookOfScreen(), placesIn(surroundings), openScreens(), requests};
}

void TapWatch::noteClicked() {
    if (_tap) _tap->hasWorked = lookOfScreen() != _tap->look;
}

void TapWatch::end(int requests) {
    if (!_tap) return;
    const Ref<Widget> surroundings = _tap->surroundings.lock();
    Record& record = _records[_tap->control];
    ++record.taps;
    // The chain gives a bool, so one tap adds 1 at most. Surroundings that are gone count as an
    // effect, and that test must stand before placesIn() uses them.
    record.effects += _tap->hasWorked || requests != _tap->requests || openScreens() != _tap->openScreens ||
                      !surroundings || placesIn(surroundings) != _tap->places;
    _tap.reset();
}
