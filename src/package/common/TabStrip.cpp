#include "package/common/TabStrip.h"

#include "platform/qx/Button.h"
#include "platform/qx/List.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr int kChosenFace = 0, kIdleFace = 1;

void markTab(const Ref<Widget>& tab, bool isChosen) {
    if (tab) tab.as<StateContainer>()->setState(isChosen ? kChosenFace : kIdleFace);
}

}  // namespace

void showTabs(const Ref<List>& strip, const std::vector<std::string>& titles, const Callback<void(int)>& onChosen) {
    const auto chosen = std::make_shared<int>(0);
    const auto fill = [&list = *strip, chosen, onChosen](Widget& tab, const std::string& title, int index) {
        tab.find<Button>("btn_down")->setText(title);
        tab.find<Button>("btn_up")->setText(title);
        markTab(refOf(tab), index == *chosen);
        tab.find("btn_up")->setClickHandler(list.whileAlive([&list, chosen, onChosen, index] {
            markTab(list.getItem(std::exchange(*chosen, index)), false);
            markTab(list.getItem(index), true);
            onChosen(index);
        }));
    };
    strip->setItems(titles, fill, ScrollPosition::Reset);
    if (!titles.empty()) onChosen(0);
}
