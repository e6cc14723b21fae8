/*
 * Writes a tab's name on both of its faces and sets its icon.
 */
#include "package/activity/view/ActivityTab.h"

#include "platform/qx/Button.h"

void showActivityTab(const Widget& tab, std::string_view name, const std::string& icon) {
    for (const char* face : {"btn_down", "btn_up"}) tab.find<Button>(face)->setText(name);
    tab.find("img_tabIcon")->setPicture(icon);
}
