#pragma once

#include "base/Context.h"
#include "platform/qx/Widget.h"

namespace qx {

class LayoutLibrary;
class TouchRouter;

/// Owns the root of all widgets, hands them the director's touches and keys, and knows the layouts. It needs the
/// `Director` and `FileUtils`.
class WidgetManager : public Service<WidgetManager> {
public:
    static constexpr Size kDesignSize{720, 1280};

    /// The root is added to the running scene, at the largest scale at which the design size fits the frame.
    WidgetManager();
    ~WidgetManager();

    const Ref<Widget>& getRootWidget() const { return _root; }
    /// Pixels to one design unit. Screens that are loaded afterwards dock against the new size.
    void setUIScale(double scale);
    /// The frame in design units.
    Size getScreenSize() const { return _root->getSize(); }

    /// The style sheet. Unless this is called, it is "ui/UIResource.config" if there is one.
    void loadUIResourceConfig(std::string_view path);
    /// Gives the text for a layout's "#140".
    void setTextResolver(Callback<std::string(int)> resolver) { _textResolver = std::move(resolver); }
    std::string resolveText(int id) const;
    /// Gives the text for one that a layout spells out, which by default is itself.
    void setLiteralResolver(Callback<std::string(const std::string&)> resolver) {
        _literalResolver = std::move(resolver);
    }
    std::string resolveLiteral(const std::string& text) const {
        return _literalResolver ? _literalResolver(text) : text;
    }
    /// Every "ui/<name>.ui", sorted.
    std::vector<std::string> listLayouts() const;
    /// The ids of the language texts that a layout uses. Throws what loading it would.
    std::vector<int> getLayoutTextIds(std::string_view layout) const;
    LayoutLibrary& layouts() const { return *_layouts; }

    /// Hears a touch event of every widget, disabled ones too, before the widget's own handlers.
    Connection subscribeEvent(WidgetEvent event, WidgetHandler handler);
    /// The topmost widget that takes or blocks a touch at that point; null when there is none.
    Ref<Widget> hitTest(Vec2 screenPoint) const;
    /// All that a touch there reaches, topmost first.
    std::vector<Ref<Widget>> hitTestAll(Vec2 screenPoint) const;
    bool isAnyScrollMoving() const;

    /// The widget that gets keys and typed text; null for none. It loses them when a touch begins elsewhere, and when
    /// it is hidden or leaves the scene.
    void setFocus(const Ref<Widget>& widget);
    Ref<Widget> getFocus() const { return _focus.lock(); }

private:
    void listenToInput();
    /// The focus, having dropped one that is no longer on the screen.
    Ref<Widget> checkedFocus();

    Ref<Widget> _root = make<Widget>();
    EventSet _globalEvents;
    std::unique_ptr<LayoutLibrary> _layouts;
    std::unique_ptr<TouchRouter> _touches;
    Callback<std::string(int)> _textResolver;
    Callback<std::string(const std::string&)> _literalResolver;
    WeakRef<Widget> _focus;
};

}  // namespace qx
