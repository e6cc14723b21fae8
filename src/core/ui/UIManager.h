#pragma once

#include <map>
#include <set>
#include <vector>

#include "core/ui/UIDefine.h"

/// Opens and closes every screen by its name, and keeps the layer orders, the stack of open dialogs, the cache of
/// hidden views and the one remembered screen.
class UIManager {
public:
    /// `openUI(UI::BagView, {.tabIndex = BAG_TAB_INDEX::CHIP})`. A view that is already shown is raised and gets
    /// `deactive` and then `active`. With a parent, the view lives inside it and closes with it.
    template <class View, class Args>
    Ref<BaseView> openUI(Screen<View, Args> screen, const std::type_identity_t<Args>& args = {},
                         const Ref<BaseView>& parent = nullptr) {
        return open(screen.name, &args, parent);
    }
    /// By a name known only at run time, with default arguments. Null for an unknown name.
    Ref<BaseView> openUI(UIName name, const Ref<BaseView>& parent = nullptr) {
        return open(name.name, nullptr, parent);
    }
    void closeUI(UIName name);

    /// The view while it is shown; else null.
    template <class View, class Args>
    Ref<View> getOpenUI(Screen<View, Args> screen) const {
        return std::static_pointer_cast<View>(getOpenUI(UIName(screen)).shared());
    }
    Ref<BaseView> getOpenUI(UIName name) const;
    bool getIsOpenUI(UIName name) const { return static_cast<bool>(getOpenUI(name)); }
    /// All that are shown, children included.
    std::vector<Ref<BaseView>> getOpenViews() const;
    /// Whether it is the newest of the open dialogs.
    bool isTopingUI(UIName name) const { return !_openDialogList.empty() && _openDialogList.back() == name; }
    bool isFullScreenOpen() const;
    /// The full-screen view that covers all others; null over the city.
    Ref<BaseView> getFrontScreen() const;

    /// Counts one more view at the base order, and returns the order that lifts it above its peers.
    int reOrder(UIName name, int baseOrder);
    /// Lifts a shown view above its peers.
    void raise(BaseView& view);

    void closeAllTopUI(const std::vector<UIName>& spared = {});
    void closeAllTopUIOrAllwayAlive();
    /// Newest first.
    void closeAllDialogOpenUI(const std::vector<UIName>& spared = {});
    /// Only dialogs and tips, and not those that survive a battle.
    void closeAllDialogOpenUI2();
    /// False when no dialog is open.
    bool closeLastOpenUI();
    /// Closes everything and empties the cache.
    void clearAllUI();
    /// Destroys the views that wait hidden for reuse.
    void purgeCache();
    /// At the end of a run: no hook but `tearDown` runs, and no event fires.
    void destroyAllUI();

    /// The screen closes when the next one opens, and opens again when that one closes.
    void setNotesUIName(UIName name) { _notesOpenUIName = name; }
    void clearNotesUI() { _notesOpenUIName = _bindCloseNeedOpenUIName = {}; }

private:
    struct Layer {
        int count = 0;
        std::set<UIName> names;
    };

    Ref<BaseView> open(std::string_view name, const void* args, const Ref<BaseView>& parent);
    void reopen(BaseView& view, const void* args);
    Ref<BaseView> buildOrReuse(const ScreenEntry& entry, const Ref<BaseView>& parent);
    void checkCacheLimit(const ScreenEntry& entry);
    void release(const Ref<BaseView>& view);
    void leaveLayer(UIName name, int baseOrder);
    void coverNotedScreen(const ScreenEntry& opened);
    void uncoverNotedScreen(UIName closed);
    void announceFrontScreen();
    Ref<BaseView> findLoaded(UIName name) const;

    /// Every view that is shown or cached.
    std::map<UIName, Ref<BaseView>> _loadUIs;
    std::map<int, Layer> _layers;
    /// Oldest first.
    std::vector<UIName> _topUINames, _openDialogList;
    /// Most recently opened first.
    std::vector<UIName> _cacheUINames;
    UIName _notesOpenUIName, _bindCloseNeedOpenUIName, _frontScreen;
};
