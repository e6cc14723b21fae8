/*
 * Links the camp buttons of a row to one callback and lights the chosen one. Both look buttons up
 * by enum value plus one, so the row needs a child for each entry of `kCamps`.
 */
#include "package/common/CampFilter.h"

#include "platform/qx/Widget.h"

namespace CampFilter {

namespace {
constexpr std::array kCamps{CAMP::Any, CAMP::WU, CAMP::WEI, CAMP::SHU, CAMP::GOD, CAMP::DEVIL};
}

void bind(const Widget& row, const Callback<void(CAMP)>& onTap) {
    for (const CAMP camp : kCamps) getButton(row, camp)->setClickHandler(detached([onTap, camp] { onTap(camp); }));
}

void show(const Widget& row, CAMP chosen) {
    for (const CAMP camp : kCamps) getButton(row, camp)->find("img_light")->setVisible(camp == chosen);
}

Ref<Widget> getButton(const Widget& row, CAMP camp) {
    return row.getChild(fmt::format("img{}", static_cast<int>(camp) + 1));
}

}  // namespace CampFilter
