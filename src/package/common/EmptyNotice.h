#pragma once

#include "base/Ids.h"
#include "platform/qx/ListBase.h"

/// Shows or hides a picture and a line of text in the middle of an area. Without a text it says that nothing is there.
void showEmptyNotice(Widget& area, bool isEmpty, TextId text = {});

/// For a list whose items may still be on their way: it has a second before the notice shows.
void showEmptyNoticeSoon(qx::ListBase& list);

/// `setItems`, with the notice while there are none.
template <class Item, class Fill>
void setItemsOrNotice(qx::ListBase& list, std::vector<Item> items, Fill fill, TextId notice = {},
                      ScrollPosition position = ScrollPosition::Keep) {
    showEmptyNotice(list, items.empty(), notice);
    list.setItems(std::move(items), std::move(fill), position);
}
