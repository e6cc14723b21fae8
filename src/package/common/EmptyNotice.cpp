/*
 * Puts a notice over an empty area and takes it away once there is content. The holder is built at
 * the first empty showing, then found by its name and only shown or hidden, so an area has at most
 * one.
 */
#include "package/common/EmptyNotice.h"

#include "core/config/Lang.h"
#include "core/timer/Timer.h"
#include "platform/qx/Label.h"

namespace {

constexpr TextId kNothingHere{935000};
constexpr auto kHolderName = "wt_emptyNotice";
constexpr int kHolderOrder = 100;
constexpr double kPatience = 1;

}  // namespace

void showEmptyNotice(Widget& area, bool isEmpty, TextId text) {
    // The holder hangs on the area itself, where a list neither scrolls nor recycles it.
    Ref<Widget> holder = area.getChildByName(kHolderName).as<Widget>();
    // Stands before the return below, as this is also what hides an earlier notice.
    if (holder) holder->setVisible(isEmpty);
    if (!isEmpty) return;
    if (!holder) {
        holder = make<Widget>();
        holder->setName(kHolderName);
        holder->setSize(area.getSize());
        area.addChild(holder, kHolderOrder);
        holder->addLayout("ui/emptyNotice.ui");
    }
    holder->setPosition(area.getSize().center());
    // An unset text falls back to the general one; it is set each time, as a reused holder may
    // bear another.
    holder->find<Label>("lab_empty")->setText(lang(text ? text : kNothingHere));
}

void showEmptyNoticeSoon(qx::ListBase& list) {
    const auto show = [&list] { showEmptyNotice(list, list.getItemCount() == 0); };
    // With items there is nothing to wait for, and a notice left from before goes at once.
    if (list.getItemCount() > 0) return show();
    // Counts again when the delay is over, so items that came meanwhile keep the notice away.
    performWithDelay(refOf(list), list.whileAlive(show), kPatience);
}
