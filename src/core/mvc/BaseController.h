#pragma once

#include <map>

#include "core/mvc/BaseModel.h"
#include "core/net/Network.h"
#include "core/ui/Screen.h"

class BaseView;

/// A feature's one entry point: it sends the requests, handles the packets, owns the model and opens the screens.
/// Derive from `Controller`, below.
class BaseController : public GlobalEventListener {
public:
    /// An override calls this one first.
    virtual void init();
    ModuleID getModuleID() const { return _moduleID; }

    /// The player's data has arrived.
    virtual void gameStartCallback() {}
    virtual void disconnect() {}
    virtual void reconnect() {}
    /// The player has gone back to the login screen: the feature gets a new model. An override that resets something
    /// besides calls this one; one that keeps the model's data on purpose does not, or carries the data over.
    virtual void backLogin();
    virtual void reStartGame() {}
    virtual void onSysytemReset() {}

    /// This controller's view of that name, from its construction until it is cached or destroyed; else null.
    template <class View, class Args>
    Ref<View> getView(Screen<View, Args> screen) const {
        return std::static_pointer_cast<View>(findView(screen).shared());
    }
    void addView(UIName name, const Ref<BaseView>& view);
    /// Only while the name still stands for this view.
    void removeView(UIName name, const BaseView& view);

protected:
    /// The place for one `addGlobalEventHandler` per event.
    virtual void addAllGlobalEventHandler() {}
    /// The place for one `handle` or `relay` per server packet.
    virtual void registerSocketHandler() {}

    /// `handle(&BagController::onSCPackageData, &BagController::onSCPackageUpdate);`
    template <class... Self, Packet... T>
    void handle(void (Self::*... handlers)(const T&)) {
        (handle<T>([this, handlers](const T& packet) { (static_cast<Self*>(this)->*handlers)(packet); }), ...);
    }

    /// For a packet that takes one line: `handle<SC_X>([this](const SC_X& packet) { ... });`
    template <Packet T, std::invocable<const T&> Handler>
    void handle(Handler handler) {
        Network::get().registerHandler(
            typeOf<T>(), this, whileAlive([handler](const void* packet) { handler(*static_cast<const T*>(packet)); }));
    }

    /// The same for free functions, which need nothing of the controller's own: `handleWith(onSCUseGiftCode);`
    template <Packet... T>
    void handleWith(void (*... handlers)(const T&)) {
        (handle<T>(handlers), ...);
    }

    /// For answers whose effect arrives in other packets.
    template <Packet... T>
    void ignore() {
        (handle<T>([](const T&) {}), ...);
    }

    /// For a packet that is only passed on, as the payload of an event.
    template <Packet T>
    void relay(const EventKey<T>& event) {
        handle<T>([&event](const T& packet) { fireGlobalEvent(event, packet); });
    }

    template <Packet T>
    static void sendMsg(const T& packet) {
        Network::get().sendMsg(packet);
    }

    /// Drops all that `init` registered.
    void onDestroy() override;
    BaseModel& getBaseModel() const { return *_model; }

private:
    friend class GameMode;
    Ref<BaseView> findView(UIName name) const;

    ModuleID _moduleID{};
    Ref<BaseModel> _model;
    std::map<UIName, WeakRef<BaseView>> _views;
};

/// The base of a feature's controller: `class BagController : public Controller<BagController, BagModel>`. The model
/// need only be declared here; whoever calls `getModel` includes it.
template <class Self, class ModelType = BaseModel>
class Controller : public BaseController, public Service<Self> {
public:
    using Model = ModelType;
    Model& getModel() const { return static_cast<Model&>(getBaseModel()); }
};
