#pragma once

#include <functional>
#include <optional>

#include "platform/engine/Node.h"
#include "platform/qx/PicturePart.h"
#include "platform/qx/WidgetEvent.h"
#include "platform/qx/layout/Box.h"

struct KeyEvent;
struct TextEvent;

/// Opens the body of each kind of widget. A kind with state of its own also overrides `copyFrom`.
#define WIDGET_KIND(Class) WIDGET_KIND_NAMED(Class, #Class)
#define WIDGET_KIND_NAMED(Class, type)              \
public:                                             \
    static constexpr std::string_view kType = type; \
    std::string_view getType() const override {     \
        return kType;                               \
    }                                               \
                                                    \
private:                                            \
    Ref<qx::Widget> makeBlank() const override {    \
        return make<Class>();                       \
    }

namespace qx {

/// What `restack` fits to its content, on the sides that have no size of their own.
enum class Fit { None, Self, Ancestors };

/// A node with a place in a layout, a picture, touches and events; by itself, a container. Positions and sizes are in
/// design units, and "screen" ones in the frame's pixels. docs/layouts.md tells how layouts make and place widgets.
class Widget : public Node {
public:
    static constexpr std::string_view kType = "Widget";
    virtual std::string_view getType() const { return kType; }

    // Finding. A path is a name or "outer.inner"; each name is looked for at any depth, nearest first, but not inside
    // another screen that hangs below this one.

    /// Throws, naming the layout, when there is none or it is of another kind.
    template <class T = Widget>
    Ref<T> find(std::string_view path) const {
        return checked<T>(lookUp(path, true));
    }
    /// Null when there is none.
    template <class T = Widget>
    Ref<T> findOptional(std::string_view path) const {
        return checked<T>(lookUp(path, false));
    }
    /// Those named by the stem and 1, 2 and so on, as far as the numbers run on. Throws when there is no first.
    template <class T = Widget>
    std::vector<Ref<T>> findNumbered(std::string_view stem) const {
        std::vector<Ref<T>> widgets;
        for (Widget* widget : lookUpNumbered(stem)) widgets.push_back(checked<T>(widget));
        return widgets;
    }
    /// A direct child, or null.
    template <class T = Widget>
    Ref<T> getChild(std::string_view name) const {
        return checked<T>(directChild(name));
    }
    std::vector<Ref<Widget>> getChildWidgets() const;
    /// The nearest widget above, or null.
    Ref<Widget> getParentWidget() const;
    /// This widget and all below it, parents first.
    std::vector<Ref<Widget>> collectTree();
    /// For messages: "ui/bag.ui: wt_form.btn_use".
    std::string describe() const;
    const std::string& getLayoutName() const { return _layoutName; }

    // Making.

    template <class T = Widget>
    Ref<T> createChild(std::string_view name, std::string_view style = {}) {
        Ref<T> child = make<T>();
        adopt(child, name, style);
        return child;
    }
    /// The direct child of that name, made when there is none: for cells that are built again in place.
    template <class T = Widget>
    Ref<T> getOrCreateChild(std::string_view name, std::string_view style = {}) {
        Ref<T> child = getChild<T>(name);
        return child ? child : createChild<T>(name, style);
    }
    /// Builds a component's layout as a child, placed as if this widget's layout had included it.
    Ref<Widget> addLayout(std::string_view layout, std::string_view name = {});
    /// Sets the attributes of styles, separated by blanks.
    void applyStyle(std::string_view styles);
    /// A detached copy of it and its child widgets as they are now, without handlers, actions and engine nodes.
    Ref<Widget> clone() const;
    /// What is added to this node draws inside the widget.
    Node& getRenderer() { return *this; }

    // Size and place. A size given here holds from then on, and docked or stacked children follow it.

    void setSize(Size size);
    void setSize(double width, double height) { setSize({width, height}); }
    void setWidth(double width);
    void setHeight(double height);
    Size getSize() const { return getContentSize(); }
    double getWidth() const { return getContentSize().width; }
    double getHeight() const { return getContentSize().height; }
    /// Of the anchor.
    Vec2 getScreenPosition() const;
    void setScreenPosition(Vec2 position);
    Rect getScreenRect() const { return getWorldBoundingBox(); }
    Size getScreenSize() const { return getScreenRect().size(); }
    /// Docks and stacks the descendants again. Hidden ones take no room; a floating one that code has moved stays.
    void restack(Fit fit = Fit::None);

    // Looks.

    /// Drawn over the widget's whole size; "" for none.
    void setPicture(std::string_view path);
    const std::string& getPicture() const { return _picturePath; }
    Size getPictureSize() const { return _picture.naturalSize(); }
    void sizeToPicture() { setSize(getPictureSize()); }
    void setFillColor(Color color) { _fill = color; }
    /// Cuts its picture and children to the shape of a picture stretched over it; "" for none.
    void setClipShape(std::string_view path) { _clipShape.load(path); }
    /// Only a look; see `setEnabled`.
    void setGray(bool gray, bool withChildren = true);
    bool isGray() const { return _gray; }

    /// "" when unset.
    std::string getParameter(std::string_view name) const;
    void setParameter(std::string_view name, std::string_view value);
    /// Whether it is meant to cover controls.
    void setOverlay(bool overlay) { _overlay = overlay; }
    bool isOverlay() const { return _overlay; }

    // Touches and events.

    /// A disabled widget, and all below it, still stops touches but reports only DisabledClicked.
    void setEnabled(bool enabled) { _enabled = enabled; }
    bool isEnabled() const { return _enabled; }
    bool isEnabledInTree() const;
    /// Until this is called, controls take touches, and so does any widget while it has a touch handler.
    void setTouchEnabled(bool enabled) { _touchEnabled = enabled; }
    bool isTouchEnabled() const { return _touchEnabled ? *_touchEnabled : isControl() || _events.hasTouchHandler(); }
    /// Whether a touch that it takes stops there; it does by default. A list scrolls under it either way.
    void setSwallowTouches(bool swallow) { _swallowsTouches = swallow; }
    bool isSwallowTouches() const { return _swallowsTouches; }
    bool containsScreenPoint(Vec2 point) const;

    /// A touch event makes the widget take touches.
    Connection subscribeEvent(WidgetEvent event, WidgetHandler handler);
    /// As `subscribeEvent`, in place of the handler that this function set before. Null only removes.
    Connection setEventHandler(WidgetEvent event, WidgetHandler handler);
    Connection setClickHandler(WidgetHandler handler) {
        return setEventHandler(WidgetEvent::Clicked, std::move(handler));
    }
    bool hasEventHandler(WidgetEvent event) const { return _events.has(event); }
    bool hasClickHandler() const { return hasEventHandler(WidgetEvent::Clicked); }
    void removeEvent(WidgetEvent event) { _events.remove(event); }
    void removeAllEvents() { _events.clear(); }
    /// Fills in `widget` and `sender`, and runs its own handlers.
    void fireEvent(WidgetEvent event, WidgetEventArgs args = {});
    /// Moves the scroll views above it so that it shows.
    void scrollIntoView();

protected:
    /// Takes over the state of `source`, which is of the same kind. An override calls its base's first.
    virtual void copyFrom(const Widget& source);
    virtual void copyChildrenFrom(const Widget& source);
    /// Where new children go.
    virtual Widget& childHost() { return *this; }
    virtual Widget& hostOfLayoutChild(bool /*isTemplate*/) { return childHost(); }
    /// A layout has made its children and set its attributes; it is not placed yet.
    virtual void onLoaded() {}
    /// The list row that it is part of is about to be filled again.
    virtual void onRecycled() {}

    /// The size that it would like, given the sides that are settled.
    virtual Size measureContent(FixedSize fixed);
    /// Whether, having no size, it spans its column or the edge that it docks to.
    virtual bool stretches() const { return true; }
    /// For a layout that gives no anchor, and has put it towards these sides.
    virtual Vec2 defaultAnchor(Dock /*sides*/) const { return getAnchorPoint(); }
    virtual void arrangeChildren();
    /// A layout or code has given it a size.
    virtual void onResized() {}
    /// The sides that a layout or code has settled.
    FixedSize fixedSize() const;
    /// Gives the other sides the size of the content.
    void followContent();
    /// The same, and arranges the children if that changed the size.
    void refit();
    /// Whether a layout is still making it, and will size it afterwards.
    bool awaitsLayout() const { return _box && !_placed; }
    const Box& box() const;
    Box& editBox();
    /// Whether a layout places it.
    static bool hasBox(const Widget& widget) { return widget._box != nullptr; }

    /// Draws fill and picture; a kind draws its own parts after them.
    virtual void drawContent(DrawList& list, const Paint& paint);
    virtual Size pictureSizeIn(Size box) const { return box; }
    virtual void onPictureChanged() {}

    /// Whether it takes touches without being asked to.
    virtual bool isControl() const { return false; }
    /// Whether it stops touches even when it takes none.
    virtual bool blocksTouches() const { return false; }
    /// Whether a drag that begins on it is kept from the scroll views above.
    virtual bool keepsDrags() const { return false; }
    virtual Rect touchArea() const { return {0, 0, getWidth(), getHeight()}; }
    /// The kind's own answer to a touch event (Clicked among them), before the handlers'.
    virtual void onTouch(WidgetEvent /*event*/, Vec2 /*screenPoint*/) {}

    /// See `WidgetManager::setFocus`. The two that follow tell whether they took the event.
    virtual void onFocusChanged(bool /*focused*/) {}
    virtual bool onKey(const KeyEvent& /*event*/) { return false; }
    virtual bool onTextInput(const TextEvent& /*event*/) { return false; }

    void onDestroy() override;
    void onPositionChanged() override { _movedByCode = true; }
    void draw(DrawList& list, const Paint& paint) final;
    void drawTree(DrawList& list, const Paint& paint) override;

private:
    friend class Arranger;
    friend class Layout;
    friend class ListBase;
    friend class ScrollView;
    friend class TouchRouter;
    friend class UIRoot;
    friend class WidgetManager;

    /// Who decided one side of the size.
    enum class Sizer : unsigned char { Content, Layout, Code };

    template <class T>
    static Ref<T> checked(Widget* widget) {
        if (!widget) return nullptr;
        T* typed = dynamic_cast<T*>(widget);
        if (!typed) widget->failKind(T::kType);
        return refOf(*typed);
    }
    [[noreturn]] void failKind(std::string_view wanted) const;
    Widget* lookUp(std::string_view path, bool required) const;
    std::vector<Widget*> lookUpNumbered(std::string_view stem) const;
    Widget* nearest(std::string_view name) const;
    Widget* findAtDepth(std::string_view name, int depth, bool& goesDeeper) const;
    Widget* directChild(std::string_view name) const;
    void adopt(const Ref<Widget>& child, std::string_view name, std::string_view style);
    virtual Ref<Widget> makeBlank() const { return make<Widget>(); }
    Ref<Widget> cloneTree() const;
    void recycle(const Widget* original);
    const Widget* childWithBox(const Box* box) const;
    void wantTouches(WidgetEvent event);

    std::shared_ptr<const Box> _box;
    EventSet _events;
    PicturePart _picture, _clipShape;
    std::string _picturePath, _layoutName;
    std::vector<std::pair<std::string, std::string>> _parameters;
    Color _fill{0, 0, 0, 0};
    std::optional<bool> _touchEnabled;
    Sizer _widthSizer = Sizer::Content, _heightSizer = Sizer::Content;
    bool _enabled = true, _gray = false, _swallowsTouches = true, _overlay = false;
    bool _isTemplate = false, _placed = false, _movedByCode = false;
};

/// Null for a plain engine node.
inline Widget* asWidget(Node* node) {
    return dynamic_cast<Widget*>(node);
}

}  // namespace qx

using qx::Fit;
