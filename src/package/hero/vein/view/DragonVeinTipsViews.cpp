/*
 * Fills three tip popups: the dragon's bonus for every vein level, the sum that the vein lends the
 * dragon now, and a titled picture. The first two take their numbers from the vein tables, the
 * second by way of the controller, and word them through the same helper. Each popup is filled
 * when it opens and does not follow later changes.
 */
#include "package/hero/vein/view/DragonVeinTipsViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinTables.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kStepReached{608831}, kStepAhead{608832};

/// Of a step's gifts: the ground, and the text on it.
struct StepLook {
    std::string_view ground;
    Color text;
};
constexpr StepLook kReached{"ui/common/well_dark.png", Color::hex(0xf1e6d1)};
constexpr StepLook kAhead{"ui/common/well.png", Color::hex(0x645743)};

std::string valueOf(const AttrValue& attr) {
    return HeroCalculate::getAttrStr(attr.type, static_cast<double>(attr.value));
}

}  // namespace

void DragonVeinAllAttrTipsView::active() {
    const int reached = HeroVeinController::get().getDragonDestinyStep();
    const auto fill = [reached](Widget& row, int index) {
        // A step here is a whole vein level, not one of the eight steps within it. The third row
        // is level 3 and reads table row 24; it counts as reached once three levels are complete.
        const int step = index + 1;
        const bool isReached = step <= reached;
        row.find<RichLabel>("rlab_title")->setText(lang(isReached ? kStepReached : kStepAhead, step));
        showAttrSlots(row, ConfigManager::getDragonDestinyUp(step * DragonVeinRules::kStepsPerLevel)->attr_dargon,
                      valueOf);
        // Ground and text colour are set for both states, so a row that is filled again cannot
        // keep the other look.
        const StepLook& look = isReached ? kReached : kAhead;
        row.find("wt_attrs")->setPicture(look.ground);
        for (const Ref<Widget>& slot : row.findNumbered("wt_attr"))
            for (const auto part : {"lab_name", "lab_value"}) slot->find<Label>(part)->setTextColor(look.text);
        // Comes last, when the title and the slots have their content.
        row.restack(Fit::Self);
    };
    find<ListBox>("pgv1")->setRows(DragonVeinRules::getTopLevel(), fill);
}

void DragonVeinAttrTipsView::active() {
    const AttrMap lent = HeroVeinController::get().getDragonDestinyToDragonAttr();
    AttrValues shown;
    // Shows just these two rates, in this order, whatever else the sum may hold.
    for (const int attr : {ATTR::ATK_RATE, ATTR::HP_RATE}) shown.push_back({attr, static_cast<Amount>(lent[attr])});
    const Ref<Widget> slots = find("wt_attrs");
    showAttrSlots(*slots, shown, valueOf);
    slots->restack(Fit::Self);
}

void IamgeTipsView::active(const ImageTipsArgs& args) {
    find<Label>("lab_title")->setText(args.title);
    const Ref<Widget> picture = find("img_info");
    picture->setPicture(PathUtil::getPngPath(args.picture));
    // The picture takes its own size before the background is restacked, so the layout works with
    // the real measure and not the one from the screen file.
    picture->sizeToPicture();
    find("img_bg")->restack(Fit::Self);
}
