/*
 * Shows the catalogue button while its function is open, with its red dot, and plays a book
 * animation on a tap before the catalogue view opens.
 */
#include "package/hero/bag/view/HeroHandbookPage.h"

#include "core/GameMode.h"
#include "core/timer/TimerManager.h"
#include "core/utils/UIUtil.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/hero/HeroController.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/model/HeroBagModel.h"

namespace {

constexpr auto kBook = "E51030_QM";
// Counted from the tap, so the catalogue does not wait for the book's loop to complete.
constexpr double kBookOpens = 1;

}  // namespace

void HeroHandbookPage::setUp() {
    onClick("btn_catalogue", [this] { openCatalogue(); });
}

void HeroHandbookPage::refresh() {
    _catalogue->setVisible(FuncOpenController::get().isFuncOpen(Func_ID_Catalogue));
    UIUtil::setRedDocVisible(_catalogue, HeroBagController::get().getModel().getCatalogue().isShowCatalogueRed());
}

void HeroHandbookPage::openCatalogue() {
    const Ref<SpineWidget> book = Game().UIEffect.addSpineRo(*_bookPlace, kBook);
    // Hides the book after one loop; whileAlive guards the captured reference if the widget goes
    // first.
    book->animation->registerOneLoopCompleteHandler(book->whileAlive([&book = *book] { book.setVisible(false); }));
    // The book opens even if the bag has closed meanwhile.
    TimerManager::get().delayToTime(detached([] { HeroController::get().openCatalogueView(); }), kBookOpens);
}
