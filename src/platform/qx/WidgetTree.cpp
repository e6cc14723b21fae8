// Finding, making, cloning and recycling widgets.

#include "base/Error.h"
#include "platform/qx/UIRoot.h"
#include "platform/qx/WidgetManager.h"
#include "platform/qx/layout/Arranger.h"
#include "platform/qx/layout/LayoutLibrary.h"

namespace qx {
namespace {

// Both tests are needed: a component also has a layout name, but `addLayout` refuses one of the
// root kind.
bool isScreen(const Widget& widget) {
    return !widget.getLayoutName().empty() && widget.getType() == UIRoot::kType;
}

}  // namespace

Widget* Widget::directChild(std::string_view name) const {
    // Looking changes nothing; `childHost` is not const only because its other callers add to it.
    const Widget& host = const_cast<Widget*>(this)->childHost();
    // The host comes first, as new children go there. Then come the widget's own children, which a
    // kind with an inner host may keep apart.
    for (const Widget* parent : {&host, this})
        for (const Ref<Node>& child : parent->getChildren())
            if (Widget* widget = child->getName() == name ? asWidget(child.get()) : nullptr) return widget;
    return nullptr;
}

// Depth 0 means the direct children. `goesDeeper` is raised when a child at the searched depth has
// children of its own, which tells `nearest` that another pass may pay.
Widget* Widget::findAtDepth(std::string_view name, int depth, bool& goesDeeper) const {
    for (const Ref<Node>& child : getChildren()) {
        if (depth == 0) {
            goesDeeper |= !child->getChildren().empty();
            if (Widget* widget = child->getName() == name ? asWidget(child.get()) : nullptr) return widget;
        } else if (const Widget* inner = child->getChildren().empty() ? nullptr : asWidget(child.get())) {
            // A screen can be found by its own name at depth 0, but its contents are left out.
            if (isScreen(*inner)) continue;
            if (Widget* widget = inner->findAtDepth(name, depth - 1, goesDeeper)) return widget;
        }
    }
    return nullptr;
}

// Searches one level further on each pass, so a match among the children wins over one further
// down, whatever the child order. The flag is cleared before each pass, and the search ends when a
// pass has not raised it again. An empty name starts with it cleared and finds nothing.
Widget* Widget::nearest(std::string_view name) const {
    bool goesDeeper = !name.empty();
    for (int depth = 0; std::exchange(goesDeeper, false); ++depth)
        if (Widget* widget = findAtDepth(name, depth, goesDeeper)) return widget;
    return nullptr;
}

Widget* Widget::lookUp(std::string_view path, bool required) const {
    const std::size_t dot = path.find('.');
    Widget* found = nearest(path.substr(0, dot));
    // Only the nearest match for the first name is tried: if it lacks the rest, another widget of
    // that name is not. The rest is looked up as optional, so that the error below names the whole
    // path and the widget where the search began.
    if (found && dot != path.npos) found = found->lookUp(path.substr(dot + 1), false);
    if (!found && required) fail("{} has no widget \"{}\"", describe(), path);
    return found;
}

std::vector<Widget*> Widget::lookUpNumbered(std::string_view stem) const {
    std::vector<Widget*> widgets;
    // Only the first lookup is required. With cell1, cell2 and cell4, the stem "cell" gives two
    // widgets and stops at the missing cell3.
    while (Widget* next = lookUp(fmt::format("{}{}", stem, widgets.size() + 1), widgets.empty()))
        widgets.push_back(next);
    return widgets;
}

void Widget::failKind(std::string_view wanted) const {
    fail("{} is a {}, not a {}", describe(), getType(), wanted);
}

std::string Widget::describe() const {
    // A screen ends the climb, so the text starts with its layout name.
    if (isScreen(*this)) return _layoutName;
    const std::string own = _layoutName.empty() ? getName() : fmt::format("{}({})", getName(), _layoutName);
    const Ref<Widget> parent = getParentWidget();
    const std::string above = parent ? parent->describe() : "";
    // An unnamed widget adds nothing, not even a separator.
    if (own.empty() || above.empty()) return above + own;
    // A component reads like "btn(ui/x.ui)", which ends in a bracket, so a dot follows it; the
    // colon comes after a bare layout name.
    return fmt::format("{}{}{}", above, above.ends_with(".ui") ? ": " : ".", own);
}

std::vector<Ref<Widget>> Widget::getChildWidgets() const {
    std::vector<Ref<Widget>> widgets;
    for (const Ref<Node>& child : getChildren())
        if (Ref<Widget> widget = child.as<Widget>()) widgets.push_back(std::move(widget));
    return widgets;
}

Ref<Widget> Widget::getParentWidget() const {
    // Plain engine nodes in between are passed over.
    for (Node* above = getParent(); above; above = above->getParent())
        if (Widget* widget = asWidget(above)) return refOf(*widget);
    return nullptr;
}

std::vector<Ref<Widget>> Widget::collectTree() {
    std::vector<Ref<Widget>> widgets{refOf(*this)};
    // The list doubles as the queue, which gives the order level by level. It is walked by index
    // because `push_back` may reallocate it.
    for (std::size_t next = 0; next < widgets.size(); ++next)
        for (Ref<Widget>& child : widgets[next]->getChildWidgets()) widgets.push_back(std::move(child));
    return widgets;
}

void Widget::adopt(const Ref<Widget>& child, std::string_view name, std::string_view style) {
    child->setName(std::string(name));
    // Added before it is styled, because `applyStyle` may place it, and a place is relative to a
    // parent.
    childHost().addChild(child);
    if (!style.empty()) child->applyStyle(style);
}

Ref<Widget> Widget::addLayout(std::string_view layout, std::string_view name) {
    const Ref<Widget> child = WidgetManager::get().layouts().load(layout)->instantiate();
    // Checked before the child is added, so a refused screen never joins the tree.
    require(child->getType() != UIRoot::kType, "{} is a screen, not a component", layout);
    child->_layoutName = layout;
    // Without a name given here, the child keeps the one it was instantiated with.
    if (!name.empty()) child->setName(std::string(name));
    childHost().addChild(child);
    Arranger::placeAlone(*child);
    return child;
}

void Widget::applyStyle(std::string_view styles) {
    WidgetManager::get().layouts().loadStyle(getType(), styles)->restyle(*this);
    // A floating widget is placed anew. One that does not float is only sized, and its position is
    // left to whatever arranges it.
    if (box().floats())
        Arranger::placeAlone(*this);
    else if (_box)
        Arranger::sizeAlone(*this);
}

Ref<Widget> Widget::clone() const {
    Ref<Widget> copy = cloneTree();
    // The copy of a template is meant for use, so it is shown. Templates nested inside keep their
    // flag and visibility, since `cloneTree` copies both unchanged.
    if (std::exchange(copy->_isTemplate, false)) copy->setVisible(true);
    return copy;
}

Ref<Widget> Widget::cloneTree() const {
    // `makeBlank` is virtual and gives the same kind as this widget, which the overrides of
    // `copyFrom` rely on.
    Ref<Widget> copy = makeBlank();
    copy->copyFrom(*this);
    copy->copyChildrenFrom(*this);
    return copy;
}

void Widget::copyChildrenFrom(const Widget& source) {
    // Added straight to this node rather than to `childHost`, because the source's list is its
    // real one, inner host included. Plain engine nodes are left out.
    for (const Ref<Node>& child : source.getChildren())
        if (const Widget* widget = asWidget(child.get())) addChild(widget->cloneTree());
}

void Widget::copyFrom(const Widget& source) {
    setName(source.getName());
    setTag(source.getTag());
    setZOrder(source.getZOrder());
    setAnchorPoint(source.getAnchorPoint());
    setContentSize(source.getContentSize());
    setPosition(source.getPosition());
    setScale(source.getScaleX(), source.getScaleY());
    setRotation(source.getRotation());
    setRotationY(source.getRotationY());
    setVisible(source.isVisible());
    setAlpha(source.getAlpha());
    setColor(source.getColor());
    setFlippedX(source.isFlippedX());
    setFlippedY(source.isFlippedY());
    setEffect(source.getEffect());
    setBlendMode(source.getBlendMode());
    setClipsToBounds(source.clipsToBounds());
    // Shared, not copied: `recycle` relies on the same pointer to pair a clone's children with
    // those of the original.
    _box = source._box;
    _picture = source._picture;
    _clipShape = source._clipShape;
    _picturePath = source._picturePath;
    _layoutName = source._layoutName;
    _parameters = source._parameters;
    _fill = source._fill;
    _touchEnabled = source._touchEnabled;
    _widthSizer = source._widthSizer;
    _heightSizer = source._heightSizer;
    _enabled = source._enabled;
    _gray = source._gray;
    _swallowsTouches = source._swallowsTouches;
    _overlay = source._overlay;
    _isTemplate = source._isTemplate;
    _placed = source._placed;
    // Must come after `setPosition` above, which can raise this flag through `onPositionChanged`.
    _movedByCode = source._movedByCode;
}

// Readies a used row for new content. `original` is the widget that this one was cloned from, or
// null where no counterpart is known. Handlers go, but sizes, texts and the like are left for the
// code that fills the row.
void Widget::recycle(const Widget* original) {
    _events.clear();
    if (getNumberOfRunningActions() > 0) {
        // An action that is cut short would leave it half-way: pressed in, say, or faded.
        stopAllActions();
        if (original) {
            setScale(original->getScaleX(), original->getScaleY());
            setRotation(original->getRotation());
            setAlpha(original->getAlpha());
            setPosition(original->getPosition());
        } else if (isControl()) {
            setScale(1);
        }
    }
    onRecycled();
    // Goes backwards, so that destroying a child does not shift those still to come.
    for (std::size_t index = getChildren().size(); index-- > 0;) {
        if (index >= getChildren().size()) continue;  // an effect may take others with it
        // A reference of its own keeps the child alive while it is taken out of the list.
        const Ref<Node> child = getChildren()[index];
        // Child widgets are kept for reuse, also those made by code. Plain engine nodes are
        // destroyed, as a fresh clone would have none.
        if (Widget* widget = asWidget(child.get()))
            widget->recycle(original ? original->childWithBox(widget->_box.get()) : nullptr);
        else
            child->destroy();
    }
}

// Pairs by the shared box, not by name, since names may repeat. A null box matches nothing;
// otherwise unrelated widgets without a box would pair up.
const Widget* Widget::childWithBox(const Box* box) const {
    for (const Ref<Node>& child : getChildren())
        if (const Widget* widget = asWidget(child.get()); box && widget && widget->_box.get() == box) return widget;
    return nullptr;
}

}  // namespace qx
