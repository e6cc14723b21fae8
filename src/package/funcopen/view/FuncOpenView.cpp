#include "package/funcopen/view/FuncOpenView.h"

#include "core/mvc/ViewKit.h"
#include "package/global/KingData.h"
#include "package/ornament/OrnamentTables.h"

void FuncOpenView::bindAllEvents() {
    onClick("okBtn", &FuncOpenView::close);
}

void FuncOpenView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UPDATE_KINGHEAD, &FuncOpenView::showHead);
}

void FuncOpenView::showHead() {
    const auto head = ConfigManager::getHeadCfg(KingData::get().getHead());
    find("img_head")->setPicture(PathUtil::getHeroIcon(head ? head->resource : 1));
}
