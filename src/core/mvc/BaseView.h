#pragma once

#include "base/Error.h"
#include "core/base/EventBus.h"
#include "core/timer/Timer.h"
#include "core/ui/UIDefine.h"
#include "platform/qx/Widget.h"

class BaseController;

struct ViewInit {
    const ScreenEntry& entry;
    Ref<BaseController> controller;
};

struct PropPanelOptions {
    Color maskColor{0, 0, 0, 0};
    /// A tap outside does not close the panel.
    bool stayOpen = false;
    Callback<> onHide;
    /// In screen units; by default the widget stays where it is.
    std::optional<Vec2> position;
};

/// The base of every screen: it owns one layout, and the handlers, listeners and timers that end with it.
///
///     class GuildListView : public BaseView {
///     public:
///         static constexpr auto UI_FILENAME = "ui/guildList.ui";
///         using BaseView::BaseView;
///         void active(const GuildListArgs& args);
///
///     private:
///         void bindAllEvents() override;
///         Ref<List> _guilds = find<List>("pgv_guilds");
///     };
///
/// A view is constructed, which only finds widgets; then `bindAllEvents`, `addAllGlobalEventHandler` and `setUp` run.
/// Each opening calls `active` and each closing `deactive`. A direct override need not call this class's hooks.
/// A widget named "btn_close" closes the view, unless `onClick` gives it something else to do.
class BaseView : public GlobalEventListener {
public:
    explicit BaseView(const ViewInit& init);
    ~BaseView() override;

    /// Not virtual: the registration calls the concrete class's, with the screen's arguments if it has any.
    void active() {}

    void close() { closeUI(); }
    void closeUI();

    /// A named widget at any depth. A wrong name or kind throws, naming the layout.
    template <class T = Widget>
    Ref<T> find(std::string_view name) const {
        return _ui->find<T>(name);
    }
    /// For a widget that the layout of a derived view may lack.
    template <class T = Widget>
    Ref<T> findOptional(std::string_view name) const {
        return _ui->findOptional<T>(name);
    }
    /// "wt_slot1", "wt_slot2" and so on, for the stem "wt_slot".
    template <class T = Widget>
    std::vector<Ref<T>> findNumbered(std::string_view stem) const {
        return _ui->findNumbered<T>(stem);
    }

    const Ref<Widget>& getRoot() const { return _ui; }
    UIName getName() const { return _entry.name; }
    const ScreenEntry& getUIDefineData() const { return _entry; }
    BaseController& getController() const { return *_controller; }
    Ref<BaseView> getParent() const { return _parent.lock(); }
    const std::vector<Ref<BaseView>>& getChildrenList() const { return _childrenList; }

    bool isShow() const { return _isShow; }
    bool isActive() const { return _isActive; }
    /// Tells one opening from the next.
    int getOpeningCount() const { return _openingCount; }
    bool isFullScreen() const { return _entry.style == UIStyle::FULLSCREEN; }
    bool isModal() const { return _entry.style == UIStyle::MODAL; }
    bool isModal2() const { return _entry.style == UIStyle::MODAL_2; }
    bool isProp() const { return _entry.style == UIStyle::PROP; }
    bool isAllwayAlive() const { return _entry.allwayAlive; }
    bool isTouchClose() const { return _entry.touchClose; }
    /// The bars of the main screen whose room it needs: they are away while it is in front, or the screen around it.
    virtual std::vector<UIName> getBarsInTheWay() const { return {}; }

    /// Children follow.
    virtual void showUI();
    virtual void hideUI();
    void setOrder(int order) { _ui->setZOrder(order); }
    int getOrder() const { return _ui->getZOrder(); }
    void setOriginalOrder(int order) { _originalOrder = order; }
    int getOriginalOrder() const { return _originalOrder; }
    void setMaskColor(Color color, bool enabled);

protected:
    /// Once: the place for `onClick` and `bindEvent`.
    virtual void bindAllEvents() {}
    /// When built, and again on each reuse from the cache: the place for `addGlobalEventHandler`.
    virtual void addAllGlobalEventHandler() {}
    /// Once, after both: fixed texts, components, first state.
    virtual void setUp() {}
    /// On closing, and before `active` when a shown view is opened again. Timers and delayed calls have been stopped.
    virtual void deactive() {}
    /// Once, on destruction; the widgets are still there.
    virtual void tearDown() {}
    /// Every frame while `enableUpdate` is on.
    virtual void onUpdate(double /*delta*/) {}
    /// A tap on the background of a view that closes on those.
    virtual void doPropClose() { close(); }
    virtual void openEffectEnd() {}

    /// The same steps for the frames in package/viewmaster. Each runs just before the concrete class's, which therefore
    /// cannot forget to call it.
    virtual void bindFrameEvents() {}
    virtual void addFrameEventHandlers() {}
    virtual void setUpFrame() {}
    virtual void activeFrame() {}
    virtual void deactiveFrame() {}

    // A handler below is a lambda or a method of this view; it may take its argument or nothing, and ends with the
    // view.

    /// Sets the widget's click handler, in place of an earlier one. A null widget is ignored.
    template <class Handler>
    void onClick(const Ref<Widget>& widget, Handler handler) {
        if (widget) widget->setClickHandler(ownCallback<const WidgetEventArgs&>(std::move(handler)));
    }
    template <class Handler>
    void onClick(Widget& widget, Handler handler) {
        onClick(refOf(widget), std::move(handler));
    }
    template <class Handler>
    void onClick(std::string_view name, Handler handler) {
        onClick(find(name), std::move(handler));
    }
    /// Adds a handler. A null widget is ignored.
    template <class Handler>
    void bindEvent(const Ref<Widget>& widget, WidgetEvent event, Handler handler) {
        addBinding(widget, event, ownCallback<const WidgetEventArgs&>(std::move(handler)));
    }
    void unBindEvent(const Ref<Widget>& widget, WidgetEvent event);
    void unBindAllEvents();

    /// Repeats until the view closes.
    template <class Handler>
    Timer::Handle setTimer(double interval, Handler handler) {
        return addTimer(interval, ownCallback<double>(std::move(handler)));
    }
    void killTimer(Timer::Handle handle);
    void clearAllTimer();

    /// Runs once, unless the view closes first.
    template <class Handler>
    Ref<Action> delayCallback(double delay, Handler handler) {
        return addDelay(delay, whileAlive([this, handler]() mutable { callHandler(*this, handler, NoPayload{}); }));
    }
    void stopDelayCallback(const Ref<Action>& handle);
    void clearAllDelayCallback();

    /// For a redraw whose triggers come in bursts: runs the method after the delay, once for all who ask until then.
    template <class View>
    void refreshSoon(double delay, void (View::*method)()) {
        addRefresh(ListenerKey::of(*this, method), delay,
                   whileAlive([this, method] { (static_cast<View*>(this)->*method)(); }));
    }
    template <class View>
    void cancelRefresh(void (View::*method)()) {
        removeRefresh(ListenerKey::of(*this, method));
    }

    void enableUpdate(bool enabled);

    /// A disabled widget is grey too.
    static void setWidgetEnabled(const Ref<Widget>& widget, bool enabled);
    /// Lifts the widget above the whole view until the player taps outside it.
    void showPropPanel(const Ref<Widget>& widget, PropPanelOptions options = {});
    void hidePropPanel(Ref<Widget> widget);
    void openUIEffectAction(const Ref<Widget>& widget, UIOpenEffect effect);

private:
    friend class UIManager;

    struct Binding {
        WeakRef<Widget> widget;
        WidgetEvent event;
        qx::Connection connection;
    };
    struct Refresh {
        ListenerKey method;
        Ref<Action> delay;
    };
    struct PropPanel {
        Ref<Widget> panel, widget;
        Ref<Node> formerParent;
        Vec2 formerPosition;
        bool tookTouches = false;
    };

    static Ref<BaseView> build(const ViewInit& init, const Ref<BaseView>& parent);
    void finishBuilding(const Ref<BaseView>& parent);
    void fixIphoneBorder();
    void runActive(const void* args);
    void runDeactive();
    void addToParent(const Ref<BaseView>& parent);
    void removeFromParent();
    void attachRoot();
    void enterCache();
    void leaveCache();
    void refreshUpdate();
    void onDestroy() final;

    void addBinding(const Ref<Widget>& widget, WidgetEvent event, qx::WidgetHandler handler);
    Timer::Handle addTimer(double interval, Callback<void(double)> function);
    Ref<Action> addDelay(double delay, Callback<> function);
    void addRefresh(const ListenerKey& method, double delay, Callback<> function);
    void removeRefresh(const ListenerKey& method);

    const ScreenEntry& _entry;
    Ref<BaseController> _controller;
    Ref<Widget> _ui;
    WeakRef<BaseView> _parent;
    std::vector<Ref<BaseView>> _childrenList;
    std::vector<Binding> _uiEventList;
    std::vector<Timer::Handle> _timerList;
    std::vector<Ref<Action>> _delayList;
    std::vector<Refresh> _refreshList;
    std::optional<PropPanel> _propPanel;
    Timer::Handle _updateTimer = 0;
    int _originalOrder = 0, _openingCount = 0;
    bool _isShow = false, _isActive = false, _cached = false, _closing = false, _updateEnabled = false;
};
