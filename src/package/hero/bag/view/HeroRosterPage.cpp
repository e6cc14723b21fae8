/*
 * Wires the page's two buttons in setUp; refresh then rewrites the count label and the figure
 * button's red dot from the current data, while refreshCap touches the label alone.
 */
#include "package/hero/bag/view/HeroRosterPage.h"

#include "core/utils/UIUtil.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroFigures.h"
#include "platform/qx/Label.h"

void HeroRosterPage::setUp() {
    onClick("btn_add", [] { HeroController::get().CSUpdateMaxPosPreview(); });
    onClick("btn_figure", [] { HeroBagController::get().openFigureChangeView(); });
}

void HeroRosterPage::refresh() {
    refreshCap();
    UIUtil::setRedDocVisible(find("btn_figure"), HeroFigures::hasHeroFigureRedPt());
}

void HeroRosterPage::refreshCap() {
    // With 37 heroes and 100 places the label reads 37/100.
    find<Label>("lab_cap")->setText(fmt::format("{}/{}", roster().getHeroCount(), roster().getHeroCap()));
}
