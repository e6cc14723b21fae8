/*
 * Builds the guide's tabs, each from a page, its `StrengType` and the title in that type's table
 * row.
 */
#include "package/strengthen/view/StrengthenView.h"

#include "core/mvc/ViewKit.h"
#include "package/strengthen/StrengthenTables.h"

std::vector<StrengthenView::Tab> StrengthenView::getTabList() {
    const auto tab = [](TabPageName<NoArgs> page, StrengType type) {
        return Tab{.pageName = page, .tabIndex = type, .tabName = lang(getStrengthenPage(type)->title)};
    };
    // In the order of the values of `StrengType`, from 1 to 4.
    return {tab(UI::RecommendFormatView, StrengType::recommendFormat), tab(UI::ToBeStrengthenView, StrengType::streng),
            tab(UI::GetResourceView, StrengType::resource), tab(UI::QAView, StrengType::qaview)};
}
