/*
 * Sets up the dialog without tabs: form and title come first, so the opening effect moves a form
 * that already has its height.
 */
#include "package/viewmaster/DialogViewMaster.h"

namespace {

constexpr double kBorderHeight = 30;

}  // namespace

DialogViewMaster::DialogViewMaster(const ViewInit& init) : BaseView(init), DialogFrame(*this, kBorderHeight) {}

void DialogViewMaster::bindFrameEvents() {
    onClick(getCloseButton(), [this] { close(); });
}

void DialogViewMaster::setUpFrame() {
    setUpForm();
    setTitle(getTitleName());
    setOpenEffect(getOpenEffectType());
}
