/*
 * Runs the screen of one city under siege. active() takes the floor, plays an entry animation,
 * shows the attributes and builds a new map; from then on touches, grid and portal updates and the
 * frame tick are passed on to that map. _map is null until a map has loaded, so these paths check
 * it first. deactive() drops only the entry animation, while the map stays until the next
 * showMap() or tearDown().
 */
#include "package/excursion/view/ExcursionSceneView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/ScreenAdapter.h"
#include "package/battle/BattleScreens.h"
#include "package/common/AttrTexts.h"
#include "package/common/Figures.h"
#include "package/common/HelpButton.h"
#include "package/common/ScreenPlacement.h"
#include "package/excursion/ExcursionController.h"
#include "package/excursion/ExcursionEvents.h"
#include "package/excursion/model/ExcursionModel.h"
#include "package/excursion/view/ExcursionMapView.h"

namespace {

constexpr TextId kHelp{542040}, kAttr{606001};
constexpr auto kEntry = "E66667_QM";
constexpr double kGuideDelay = 0.5;

}  // namespace

void ExcursionSceneView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    onClick("btn_hero", [] { ExcursionController::get().openHeroView(); });
    onClick("btn_trophy", [] { ExcursionController::get().reqExcursionBuffData(); });
    onClick("btn_menu", [this] { ExcursionController::get().openSiegeView(_floor); });
    onClick("btn_back", [this] {
        close();
        ExcursionController::get().openView();
    });
    forwardTouches();
}

void ExcursionSceneView::forwardTouches() {
    const Ref<Widget> layer = find("wt_touch");
    const auto forward = [&](WidgetEvent event, void (ExcursionMapView::*handler)(Vec2)) {
        // The map is looked up at each touch and not captured, since showMap() replaces it while
        // these bindings stay.
        bindEvent(layer, event, [this, handler](const WidgetEventArgs& touch) {
            if (_map) (_map.get()->*handler)(touch.point);
        });
    };
    forward(WidgetEvent::TouchBegan, &ExcursionMapView::onTouchBegan);
    forward(WidgetEvent::TouchMoved, &ExcursionMapView::onTouchMoved);
    forward(WidgetEvent::TouchEnded, &ExcursionMapView::onTouchEnded);
    bindEvent(layer, WidgetEvent::TouchLeaved, [this] {
        if (_map) _map->onTouchLeaved();
    });
}

void ExcursionSceneView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EXCURSION_GRID_INFO_UPDATE, [this] {
        if (_map) _map->updateMap();
    });
    addGlobalEventHandler(Event::EXCURSION_PORTAL_INFO_UPDATE, [this] {
        if (_map) _map->updatePortal();
    });
    addGlobalEventHandler(Event::EXCURSION_GRID_OPERATE, &ExcursionSceneView::onGridOperate);
    addGlobalEventHandler(Event::UI_OPEN, &ExcursionSceneView::onScreenOpened);
    addGlobalEventHandler(Event::UI_CLOSE, &ExcursionSceneView::onScreenClosed);
}

void ExcursionSceneView::setUp() {
    const ScreenAdapter& screen = ScreenAdapter::get();
    for (const char* group : {"wt_top", "wt_attrs"}) clearNotch(*find(group), screen.notchTop);
    clearNotch(*find("wt_bottom"), -screen.notchBottom);
}

void ExcursionSceneView::active(const ExcursionFloorArgs& args) {
    _floor = args.floor;
    playEntry();
    delayCallback(kGuideDelay, [] { ExcursionController::get().checkGuide(); });
    find("img_title")->setPicture(fmt::format("icons/excursion/city_s_{}.png", _floor));
    showAttrs();
    showMap();
    enableUpdate(true);
}

void ExcursionSceneView::playEntry() {
    const Ref<Widget> place = find("wt_entry");
    _entry = addSpineToNode(*place, kEntry, {1, place->getSize().center()});
    // The animation is removed after one loop. _entry becomes null before destroy() runs, so that
    // deactive() does not destroy it a second time; whileAlive() ties the callback to the life of
    // this view.
    _entry->registerOneLoopCompleteHandler(whileAlive([this] { std::exchange(_entry, nullptr)->destroy(); }));
}

/// Anew at each entry: even the same city may have been left in between, and then hides its quarters again.
void ExcursionSceneView::showMap() {
    // The old map goes first and _map is null while the new one loads, so if loadMap() throws, the
    // handlers find no map rather than a stale one.
    if (_map) std::exchange(_map, nullptr)->destroy();
    const double barHeight = find("wt_bottom")->getHeight();
    const ScreenAdapter& screen = ScreenAdapter::get();
    // Both last arguments are the height of the lower bar plus the notch on one side: with a bar
    // of 120 and a top notch of 40, the first of them is 160.
    const auto map =
        make<ExcursionMapView>(find("wt_map"), _floor, barHeight + screen.notchTop, barHeight + screen.notchBottom);
    map->loadMap(fmt::format("map_{}.tmx", _floor));
    _map = map;  // only now, since a city may have no map
}

void ExcursionSceneView::showAttrs() {
    const AttrValues& attrs = ExcursionController::get().getModel().getGridAttrList();
    const Ref<Widget> panel = find("wt_attrs");
    panel->setVisible(!attrs.empty());
    const auto lines = panel->findNumbered<Label>("lab_attr");
    for (int index = 0; const Ref<Label>& line : lines) {
        // tryAt() gives null past the end, so with two attributes and four labels the last two
        // labels are hidden. Attributes beyond the number of labels are not shown.
        const AttrValue* attr = tryAt(attrs, index++);
        line->setVisible(attr != nullptr);
        if (attr) line->setText(lang(kAttr, getAttrName(attr->type), attrValueText(*attr)));
    }
    panel->restack(Fit::Self);
}

void ExcursionSceneView::onGridOperate(const SC_EXCURSION_GRID_OPERATE& answer) {
    // The panel is refreshed from the callback given to the flight, not here, and whileAlive()
    // drops that callback if the view has gone by then.
    if (_map && answer.elementType == ExcursionDefine::ObjectType::Footprint)
        _map->flyFootprint(answer.gridId, *getRoot(), *find("img_attr"), whileAlive([this] { showAttrs(); }));
}

void ExcursionSceneView::onScreenOpened(const UIChange& screen) {
    constexpr int kBeneathBattle = 2;
    // The battle scene is reordered first and this view is placed relative to the result, two
    // below it: an order of 500 gives 498.
    if (screen.name == UI::BattleScene)
        setOrder(Game().UI.reOrder(UI::BattleScene, UI_ORDER_BATTLESCENE_UI) - kBeneathBattle);
}

void ExcursionSceneView::onScreenClosed(const UIChange& screen) {
    if (screen.name == UI::BattleScene) setOrder(Game().UI.reOrder(getName(), getOriginalOrder()));
}

void ExcursionSceneView::onUpdate(double delta) {
    if (_map) _map->update(delta);
}

void ExcursionSceneView::deactive() {
    if (_entry) std::exchange(_entry, nullptr)->destroy();
}

void ExcursionSceneView::tearDown() {
    if (_map) _map->destroy();
}
