#include "package/hero/companion/view/TotemGrowthViews.h"

#include "core/mvc/ViewKit.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/companion/view/AddOnRows.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLevelUp{51155}, kStepUp{51156}, kTitle{542039}, kMaterialShort{25187};

constexpr TotemEffectColors kEffectColors{
    .reached = Color::hex(0x1c94bc), .waiting = Color::hex(0x908562), .next = Color::hex(0xa54d21)};

/// The pages of the growth screen.
constexpr int kStepPage = 0, kLevelPage = 1;

HeroCompanionController& companions() {
    return HeroCompanionController::get();
}

std::string growthLabel(const TotemVo& totem) {
    return lang(totem.getIsUpStep() ? kStepUp : kLevelUp);
}

}  // namespace

void TotemDetailView::bindAllEvents() {
    onClick("btn_levelup", [this] {
        companions().openTotemUpView(_totem);
        close();
    });
    onClick("btn_putdown", &TotemDetailView::takeOff);
    onClick("btn_change", &TotemDetailView::change);
    onClick("btn_reset", [this] { companions().reqTotemResetPreview(_totem->getType()); });
}

void TotemDetailView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_TOTEM_INFO, &TotemDetailView::redraw);
}

void TotemDetailView::active(const TotemDetailArgs& args) {
    _totem = args.totemVo;
    _isSwornStage = args.isSwornStage;
    redraw();
}

void TotemDetailView::redraw() {
    const std::string label = growthLabel(*_totem);
    find<Label>("lab_title")->setText(lang(kTitle) + label);
    find<Button>("btn_levelup")->setText(label);
    find<Label>("lab_name")->setText(_totem->getName());
    showTotemStep(*find<Label>("lab_step"), _totem->getStep());
    showTotemIcon(*find("wt_icon"), *_totem);
    showAddOnAttrs(*find("wt_attrs"), _totem->getAttrList());
    showTotemEffects(findNumbered("wt_effect"), *_totem, kEffectColors);

    const bool isTop = _totem->getIsMaxLv(), isFree = !_isSwornStage;
    find("img_max")->setVisible(isTop);
    find("btn_levelup")->setVisible(isFree && !isTop);
    find("btn_reset")->setVisible(isFree && isTop);
    find("btn_putdown")->setVisible(isFree);
    find("btn_change")->setVisible(isFree);
    find("lab_sworn")->setVisible(_isSwornStage);
    find("wt_buttons")->restack();
}

void TotemDetailView::takeOff() {
    companions().reqTotemPuton(_totem->getHeroId(), 0);
    close();
}

void TotemDetailView::change() {
    if (const Ref<HeroVo> wearer = findHero(_totem->getHeroId())) companions().openTotemListView(wearer);
    close();
}

void TotemUpView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), growthCostOptions(kMaterialShort));
    onClick("btn_levelup", [this] {
        if (_cost->pay()) companions().reqTotemLevup(_totem->getType());
    });
    onClick("btn_reset", [this] { companions().reqTotemResetPreview(_totem->getType()); });
    onClick("btn_cancel", &TotemUpView::close);
}

void TotemUpView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_TOTEM_INFO, &TotemUpView::redraw);
}

void TotemUpView::active(const Ref<TotemVo>& totem) {
    _totem = totem;
    redraw();
}

void TotemUpView::redraw() {
    if (_totem->getIsMaxLv()) {
        companions().openTotemDetailView(_totem);
        return close();
    }
    const bool isStepUp = _totem->getIsUpStep();
    const auto pages = find<StateContainer>("wt_up");
    pages->setState(isStepUp ? kStepPage : kLevelPage);
    isStepUp ? showStepPage(*find("wt_stepup")) : showLevelPage(*find("wt_levup"));
    showAddOnAttrs(*find("wt_attrs"), _totem->getAttrList(), true);
    showTotemEffects(findNumbered("wt_effect"), *_totem, kEffectColors);

    find<Label>("lab_title")->setText(lang(kTitle) + growthLabel(*_totem));
    find<Button>("btn_levelup")->setText(growthLabel(*_totem));
    find("btn_reset")->setVisible(_totem->getStep() > 1 || _totem->getLv() > 1);
    find("wt_buttons")->restack();
    _cost->show(_totem->getMaterialList());
}

void TotemUpView::showLevelPage(const Widget& page) const {
    page.find<Label>("lab_name")->setText(_totem->getName());
    showTotemStep(*page.find<Label>("lab_step"), _totem->getStep());
    showTotemIcon(*page.find("wt_icon"), *_totem);
}

void TotemUpView::showStepPage(const Widget& page) const {
    for (int step = _totem->getStep(); const auto side : {"wt_before", "wt_after"}) {
        const Ref<Widget> totem = page.find(side);
        totem->find<Label>("lab_name")->setText(_totem->getName());
        showTotemStep(*totem->find<Label>("lab_step"), step);
        showTotemIcon(*totem->find("wt_icon"), *_totem, step);
        ++step;
    }
}
