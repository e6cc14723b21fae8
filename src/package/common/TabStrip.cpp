/*
 * Runs a row of tabs, either rows of a list or widgets from a layout, behind the same index-based
 * calls. show() stores the content, fills each tab and then chooses the start tab by the path a
 * tap takes. Choosing swaps the faces of the old and new tab first and reports to onChosen last.
 */
#include "package/common/TabStrip.h"

#include "base/Ranges.h"
#include "core/GameMode.h"
#include "core/ui/OpeningRequests.h"
#include "core/utils/UIUtil.h"
#include "platform/qx/Button.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr int kChosenFace = 0, kIdleFace = 1;

}  // namespace

Ref<TabStrip> TabStrip::create(const Ref<List>& list) {
    const auto strip = make<TabStrip>();
    strip->_list = list;
    // Tabs are fetched by index wherever the list is scrolled, so their rows all have to exist.
    list->setBuildsAllRows(true);
    return strip;
}

Ref<TabStrip> TabStrip::create(const std::vector<Ref<Widget>>& tabs) {
    const auto strip = make<TabStrip>();
    strip->_tabs.assign(tabs.begin(), tabs.end());
    return strip;
}

void TabStrip::show(TabStripContent content) {
    _content = std::move(content);
    // Without this reset, choose() would dismiss a start tab equal to the one chosen before.
    _chosen.reset();
    _dots.clear();
    // The widgets hold the strip, and it holds them weakly.
    if (const Ref<List> list = _list.lock()) {
        const std::string stem = list->getItemTemplate()->getName();
        const auto fillRow = [strip = refOf(*this), stem](Widget& row, int index) {
            row.setName(fmt::format("{}{}", stem, index + 1));
            strip->fill(row, index);
        };
        list->setRows(static_cast<int>(_content.titles.size()), fillRow, ScrollPosition::Reset);
    } else {
        for (int index = 0; index < getCount(); ++index) fill(*getTab(index), index);
    }
    choose(_content.start);
}

void TabStrip::fill(Widget& tab, int index) {
    const Ref<Button> idleFace = tab.find<Button>("btn_up");
    // With no title for this index, the caption from the layout stays.
    if (const std::string* title = tryAt(_content.titles, index)) {
        tab.find<Button>("btn_down")->setText(*title);
        idleFace->setText(*title);
    }
    if (_content.sound) Game().Audio.setBtnAudioId(idleFace, *_content.sound);
    if (_content.chosenSound) Game().Audio.setBtnAudioId(tab.find("btn_down"), *_content.chosenSound);
    idleFace->setClickHandler(detached([strip = refOf(*this), index] { strip->choose(index); }));
    // While nothing is chosen the comparison is false for each index, so show() first fills all
    // tabs as idle.
    refOf(tab).as<StateContainer>()->setState(index == _chosen ? kChosenFace : kIdleFace);
    UIUtil::setRedDocVisible(refOf(tab), _dots.contains(index));
    _content.onFill(tab, index);
}

void TabStrip::choose(int index) {
    if (index == _chosen || index < 0 || index >= getCount()) return;
    // A refused start tab leaves the strip with no tab chosen.
    if (_content.accepts && !_content.accepts(index)) return;
    // The first choice has no predecessor, and mark() skips the empty value. The new index is in
    // place before onChosen runs, so getChosen() already returns it there.
    mark(std::exchange(_chosen, index), false);
    mark(index, true);
    const Callback<void(int)> onChosen = _content.onChosen;  // it may show other tabs
    OpeningRequests::get().ask([&] { onChosen(index); });
}

void TabStrip::mark(std::optional<int> index, bool isChosen) const {
    if (index) getTab(*index).as<StateContainer>()->setState(isChosen ? kChosenFace : kIdleFace);
}

void TabStrip::setRedDot(int index, bool visible) {
    if (visible)
        _dots.insert(index);
    else
        _dots.erase(index);
    // The set remembers the dot too, so that a later fill() of the same tab shows it again.
    UIUtil::setRedDocVisible(getTab(index), visible);
}

Ref<Widget> TabStrip::getTab(int index) const {
    const Ref<List> list = _list.lock();
    return list ? list->getItem(index) : at(_tabs, index).lock();
}

int TabStrip::getCount() const {
    const Ref<List> list = _list.lock();
    return list ? list->getItemCount() : static_cast<int>(_tabs.size());
}

void showTabs(const Ref<List>& list, std::vector<std::string> titles, Callback<void(int)> onChosen) {
    TabStrip::create(list)->show({.titles = std::move(titles), .onChosen = std::move(onChosen)});
}
