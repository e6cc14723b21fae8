/*
 * Takes screens by name from opening to closing. Opening finds the registered entry, raises a view
 * already shown, or else reuses or builds one, gives it a layer order, shows it and runs its
 * active hook; closing undoes this and then caches or releases the view. `_loadUIs` owns the
 * views, while the lists and layers refer to them by name. Hooks and events can open or close
 * further screens midway, so the closing loops run over copies.
 */
#include "core/ui/UIManager.h"

#include "base/Log.h"
#include "core/CoreEvents.h"
#include "core/GameMode.h"
#include "core/mvc/BaseView.h"
#include "core/mvc/ModuleDefine.h"
#include "core/ui/InFront.h"
#include "core/utils/LogUtil.h"

namespace {

constexpr double kDestroyDelay = 0.01;
constexpr Color kClear{0, 0, 0, 0};

bool joinsDialogStack(int order) {
    return order == UI_ORDER_BATTLESCENE_UI || order == UI_ORDER_FULL_SCREEN_1 || order == UI_ORDER_FULL_SCREEN_2 ||
           order == UI_ORDER_DIALOG || order == UI_ORDER_TIP;
}

bool hasMask(UIStyle style) {
    return style == UIStyle::MODAL || style == UIStyle::MODAL_2 || style == UIStyle::GUIDE;
}

bool isAmong(const std::vector<UIName>& names, UIName name) {
    return std::ranges::find(names, name) != names.end();
}

const ScreenEntry& entryOf(UIName name) {
    return ModuleDefine::get().getScreens().at(name.name);
}

}  // namespace

// A view opened inside a parent skips the top list, the dialog stack and the remembered screen,
// since its parent closes it.
Ref<BaseView> UIManager::open(std::string_view name, const void* args, const Ref<BaseView>& parent) {
    logInfo("########openUI:{}", name);
    const ScreenEntry* entry = ModuleDefine::get().findScreen(name);
    if (!entry) {
        LogUtil::logError(fmt::format("ui is not exists UIDefine :{}", name));
        return nullptr;
    }
    if (!parent) InFront::get().onOpening(entry->name);
    if (const Ref<BaseView> shown = getOpenUI(entry->name)) {
        reopen(*shown, args);
        return shown;
    }

    checkCacheLimit(*entry);
    Game().Audio.play(entry->audio);
    const Ref<BaseView> view = buildOrReuse(*entry, parent);
    if (!view) return nullptr;
    if (!parent) _topUINames.push_back(entry->name);
    if (!parent && joinsDialogStack(entry->order)) _openDialogList.push_back(entry->name);
    // The base order is kept beside the raised one, because `raise` and `leaveLayer` need it to
    // find the layer again.
    view->setOrder(reOrder(entry->name, entry->order));
    view->setOriginalOrder(entry->order);
    if (hasMask(entry->style)) view->setMaskColor(entry->maskColor, true);
    view->showUI();
    try {
        view->runActive(args);
    } catch (...) {
        // A half-drawn modal might offer no way out.
        guard([&] { closeUI(entry->name); });
        throw;
    }
    if (!view->isShow()) return view;  // it has closed itself
    if (!parent) coverNotedScreen(*entry);
    fireGlobalEvent(Event::UI_OPEN, {entry->name});
    announceFrontScreen();
    return view;
}

void UIManager::reopen(BaseView& view, const void* args) {
    view.runDeactive();
    view.runActive(args);
    if (view.isShow()) raise(view);
}

Ref<BaseView> UIManager::buildOrReuse(const ScreenEntry& entry, const Ref<BaseView>& parent) {
    if (const Ref<BaseView> cached = findLoaded(entry.name); cached && entry.disableCache) {
        cached->addToParent(parent);
        cached->leaveCache();
        return cached;
    }
    const ModuleData& owner = ModuleDefine::get().getOwnerOf(entry);
    const Ref<BaseController> controller = owner.controller.lock();
    if (!controller) {
        logError("{}", owner.ctrl);
        return nullptr;
    }
    return _loadUIs[entry.name] = BaseView::build({entry, controller}, parent);
}

void UIManager::checkCacheLimit(const ScreenEntry& entry) {
    if (!entry.disableCache || entry.allwayAlive) return;
    std::erase(_cacheUINames, entry.name);
    _cacheUINames.insert(_cacheUINames.begin(), entry.name);
    // Opening a loaded screen adds no view, so nothing has to go. Otherwise, with a limit of 5, a
    // sixth name pushes out the one at the back. If that one is shown it stays, and the list runs
    // over for now.
    if (findLoaded(entry.name) || _cacheUINames.size() <= CACHE_LIMIT_COUNT) return;

    const UIName oldest = _cacheUINames.back();
    const Ref<BaseView> view = findLoaded(oldest);
    if (view && view->isShow()) return;
    _cacheUINames.pop_back();
    _loadUIs.erase(oldest);
    if (view) view->destroy();
}

void UIManager::closeUI(UIName name) {
    const Ref<BaseView> view = findLoaded(name);
    // `_closing` stops a hook or a child that calls back into `closeUI` for the same view.
    if (!view || view->_closing) return;
    name = view->getName();

    // Whatever a hook throws, the view must still leave the screen and every list.
    view->_closing = true;
    for (const Ref<BaseView>& child : std::vector(view->getChildrenList())) guard([&] { child->closeUI(); });
    leaveLayer(name, view->getOriginalOrder());
    if (view->isModal()) view->setMaskColor(kClear, false);
    std::erase(_topUINames, name);
    // Hidden before the hook runs, so code in it that asks `getOpenUI` gets null for this view.
    view->hideUI();
    guard([&] { view->runDeactive(); });
    view->_closing = false;

    if (view->getUIDefineData().disableCache) {
        view->enterCache();
        view->removeFromParent();
    } else {
        release(view);
    }
    std::erase(_openDialogList, name);
    // Comes after the lists are mended, since it may open the remembered screen and add that to
    // them.
    uncoverNotedScreen(name);
    fireGlobalEvent(Event::UI_CLOSE, {name});
    // It lives for another frame, but has let go of what its handlers would read.
    if (!view->getUIDefineData().disableCache) view->removeAllGlobalEventHandler();
    announceFrontScreen();
}

void UIManager::release(const Ref<BaseView>& view) {
    // A hook may have opened the screen anew while this view closed. The map entry then belongs to
    // the newer view and must stay.
    if (findLoaded(view->getName()) == view) _loadUIs.erase(view->getName());
    performWithDelay(Game().getRunningScene(), detached([view] { view->destroy(); }), kDestroyDelay);
}

int UIManager::reOrder(UIName name, int baseOrder) {
    Layer& layer = _layers[baseOrder];
    layer.names.insert(name);
    // The count grows with each opening or raise: at base 70,000 the first view gets 70,001 and
    // the second 70,002, and if the first is then raised it gets 70,003.
    return baseOrder + ++layer.count;
}

void UIManager::raise(BaseView& view) {
    view.setOrder(reOrder(view.getName(), view.getOriginalOrder()));
    announceFrontScreen();
}

void UIManager::leaveLayer(UIName name, int baseOrder) {
    Layer& layer = _layers[baseOrder];
    layer.names.erase(name);
    // Only an empty layer starts again from its base; lowering the count sooner could give two
    // views the same order.
    if (layer.names.empty()) layer.count = 0;
}

void UIManager::coverNotedScreen(const ScreenEntry& opened) {
    // With A remembered, opening B closes A and binds its return to B. While that bond stands,
    // further openings change nothing.
    if (!_notesOpenUIName || opened.coversNothing || _bindCloseNeedOpenUIName) return;
    if (opened.name == _notesOpenUIName) return clearNotesUI();  // the player has come back another way
    closeUI(_notesOpenUIName);
    _bindCloseNeedOpenUIName = opened.name;
}

void UIManager::uncoverNotedScreen(UIName closed) {
    if (!_notesOpenUIName || closed != _bindCloseNeedOpenUIName) return;
    // Both names are cleared last: the standing bond makes `coverNotedScreen` ignore this opening.
    guard([&] { openUI(_notesOpenUIName); });
    InFront::get().onReturn(_notesOpenUIName);
    clearNotesUI();
}

Ref<BaseView> UIManager::findLoaded(UIName name) const {
    const auto found = _loadUIs.find(name);
    // A destroyed view may still have an entry. It counts as not loaded, so the next opening
    // builds a new one.
    return found == _loadUIs.end() || found->second->isDestroyed() ? nullptr : found->second;
}

Ref<BaseView> UIManager::getOpenUI(UIName name) const {
    const Ref<BaseView> view = findLoaded(name);
    return view && view->isShow() ? view : nullptr;
}

std::vector<Ref<BaseView>> UIManager::getOpenViews() const {
    std::vector<Ref<BaseView>> views;
    for (const auto& [name, view] : _loadUIs)
        if (getIsOpenUI(name)) views.push_back(view);
    return views;
}

bool UIManager::isFullScreenOpen() const {
    return std::ranges::any_of(getOpenViews(), [](const Ref<BaseView>& view) { return view->isFullScreen(); });
}

Ref<BaseView> UIManager::getFrontScreen() const {
    Ref<BaseView> front;
    for (const Ref<BaseView>& view : getOpenViews()) {
        if (!view->isFullScreen() || view->getParent()) continue;
        if (!front || view->getOrder() > front->getOrder()) front = view;
    }
    return front;
}

void UIManager::announceFrontScreen() {
    const Ref<BaseView> front = getFrontScreen();
    const UIName name = front ? front->getName() : UIName();
    // The new name is stored before the event fires, so a handler that opens or closes a screen
    // compares with the current one. An empty name means that no full-screen view is in front.
    if (std::exchange(_frontScreen, name) != name) fireGlobalEvent(Event::UI_FRONT, {name});
}

void UIManager::closeAllTopUI(const std::vector<UIName>& spared) {
    // `closeUI` erases from this list, hence the copy. The remembered screen is not cleared here,
    // so closing the one that covers it opens it again.
    for (const UIName name : std::vector(_topUINames))
        if (!isAmong(spared, name)) closeUI(name);
}

void UIManager::closeAllTopUIOrAllwayAlive() {
    // Cleared first, or closing the covering screen would bring the remembered one back.
    clearNotesUI();
    for (const UIName name : std::vector(_topUINames))
        if (!entryOf(name).allwayAlive) closeUI(name);
}

void UIManager::closeAllDialogOpenUI(const std::vector<UIName>& spared) {
    clearNotesUI();
    for (const UIName name : std::vector(_openDialogList.rbegin(), _openDialogList.rend()))
        if (!isAmong(spared, name)) closeUI(name);
}

void UIManager::closeAllDialogOpenUI2() {
    std::vector<UIName> spared = _openDialogList;
    // The spared list starts as the whole stack and loses what is to close, so full-screen and
    // battle scene views stay open.
    std::erase_if(spared, [](UIName name) {
        const ScreenEntry& entry = entryOf(name);
        return (entry.order == UI_ORDER_DIALOG || entry.order == UI_ORDER_TIP) && !entry.survivesBattle;
    });
    closeAllDialogOpenUI(spared);
}

bool UIManager::closeLastOpenUI() {
    if (_openDialogList.empty()) return false;
    closeUI(_openDialogList.back());
    return true;
}

void UIManager::clearAllUI() {
    clearNotesUI();
    for (const auto& [name, view] : std::map(_loadUIs)) {
        // A child is closed by its parent.
        if (!view->getParent()) guard([&name = name, this] { closeUI(name); });
    }
    for (const auto& [name, view] : std::exchange(_loadUIs, {})) {
        view->hideUI();
        release(view);
    }
    _layers.clear();
    _topUINames.clear();
    _cacheUINames.clear();
    _openDialogList.clear();
    announceFrontScreen();
}

void UIManager::purgeCache() {
    for (const auto& [name, view] : std::map(_loadUIs)) {
        if (view->isShow()) continue;
        _loadUIs.erase(name);
        std::erase(_cacheUINames, name);
        view->destroy();
    }
}

void UIManager::destroyAllUI() {
    // The map is emptied first, and each view has its own guard, so one that throws does not keep
    // the rest from being destroyed.
    for (const auto& entry : std::exchange(_loadUIs, {})) guard([&] { entry.second->destroy(); });
}
