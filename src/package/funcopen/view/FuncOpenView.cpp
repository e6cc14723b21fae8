/*
 * Shows the player's head picture and draws it again whenever UPDATE_KINGHEAD fires, so a change
 * shows while the screen is open.
 */
#include "package/funcopen/view/FuncOpenView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/RowPaths.h"
#include "package/global/KingData.h"

void FuncOpenView::bindAllEvents() {
    onClick("okBtn", &FuncOpenView::close);
}

void FuncOpenView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_KINGHEAD, &FuncOpenView::showHead);
}

void FuncOpenView::showHead() {
    find("img_head")->setPicture(PathUtil::getHeadIcon(KingData::get().getHead()));
}
