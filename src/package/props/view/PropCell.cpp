/*
 * Builds and updates the widget tree that the cell classes share. The constructor finds or makes
 * the root and resets what an earlier use may have left on it, such as handlers, actions and
 * scale; derived classes then show, hide or add named parts. Parts are looked up by name and
 * reused, so whatever a cell does not want this time has to be hidden explicitly. Taps have to be
 * set after construction, which clears them.
 */
#include "package/props/view/PropCell.h"

#include "core/GameMode.h"
#include "core/utils/ColorUtil.h"
#include "platform/qx/Label.h"
#include "platform/qx/Picturebox.h"

namespace {

constexpr std::string_view kKindParameter = "cell_kind";
constexpr double kStarStep = 16;

template <class T>
Ref<T> makePart(Widget& parent, const CellPart& part) {
    const Ref<T> child = parent.createChild<T>(part.name);
    child->setZOrder(part.order);
    child->setAnchorPoint(part.anchor);
    if (part.size) child->setSize(*part.size);
    child->setPosition(part.position);
    return child;
}

// A part that exists is only made visible and given its colour back. Its order, anchor, size and
// position stay as they were first made, so a caller whose part moves must set the position again.
template <class T>
Ref<T> showPart(Widget& parent, const CellPart& part) {
    const Ref<T> child = parent.getChild<T>(part.name);
    if (!child) return makePart<T>(parent, part);
    child->setVisible(true);
    child->setGray(false);
    return child;
}

}  // namespace

PropCell::PropCell(const Ref<Widget>& parent, std::string_view kind, Size size, CellPlace place, double scale) {
    const double middle = parent->getWidth() / 2;
    _contentItem = showBox(*parent, {kRootName, {place.x.value_or(middle), place.y.value_or(middle)}, kRootOrder});
    // A root of the same kind keeps its children for reuse. When the kind changes, say from "head"
    // to "hero", they are destroyed, since the parts of one kind mean nothing to the other.
    if (root().getParameter(kKindParameter) != kind) {
        root().destroyChildren();
        root().setSize(size);
        root().setParameter(kKindParameter, kind);
        root().setParameter("scale_disabled", "1");
    }
    if (root().getZOrder() != kRootOrder) setOrder();
    // Without this, a cell built again would still answer taps for what it showed before.
    root().removeAllEvents();
    root().setTouchEnabled(false);
    root().setSwallowTouches(true);
    root().stopAllActions();
    root().setScale(scale);
}

// The root is hidden rather than destroyed, so its parts are there for the next build. Nothing
// happens if no cell was ever made.
void PropCell::clear(const Ref<Widget>& parent) {
    hide(*parent, {kRootName});
}

Ref<Widget> PropCell::showBox(Widget& parent, const CellPart& part) {
    return showPart<Widget>(parent, part);
}

Ref<Picturebox> PropCell::showPicture(Widget& parent, const CellPart& part, std::string_view picture) {
    const Ref<Picturebox> box = showPart<Picturebox>(parent, part);
    box->setPicture(picture);
    return box;
}

Ref<Label> PropCell::showLabel(Widget& parent, const CellPart& part, std::string_view text, double fontSize) {
    const Ref<Label> label = showPart<Label>(parent, part);
    label->setFontSize(fontSize);
    label->setTextColor(ColorUtil::WHITE);
    label->setOutline(ColorUtil::GRAY3, 1.5);
    label->setShadow(ColorUtil::BLACK, {1, -1});
    label->setText(text);
    return label;
}

void PropCell::setPartVisible(const Widget& parent, const CellPart& part, bool visible) {
    if (const Ref<Node> child = parent.getChildByName(part.name)) child->setVisible(visible);
}

void PropCell::showStars(Widget& row, const StarRow& stars) {
    // Going from five stars to three must not leave the fourth and fifth on show. Extras such as a
    // number or an outline vanish too, so callers show them after this call.
    for (const Ref<Node>& child : row.getChildren()) child->setVisible(false);
    for (int number = 1; number <= stars.count; ++number) {
        const std::string name = fmt::format("imgStarIcon{}", number);
        const auto star = showPicture(row, {name, {}, number, CellPart::kBottom}, stars.picture);
        // With a step of 16, the third star stands 32 to the right of the start. Set on each call,
        // because a reused star keeps its old place.
        star->setPosition(stars.start + Vec2(kStarStep * (number - 1), 0));
        star->setScale(stars.scale);
    }
}

void PropCell::showMark(const CellPart& part, std::string_view picture) {
    if (picture.empty()) return hide(root(), part);
    showPicture(root(), part, picture);
}

void PropCell::showCaption(const CellPart& part, std::string_view text, double fontSize) {
    if (text.empty()) return hide(root(), part);
    showLabel(root(), part, text, fontSize);
}

// Switching off removes the animation instead of hiding it. Switching on returns a running one, so
// that repeated builds do not stack copies.
Ref<Widget> PropCell::showEffect(const std::string& animation, bool on) {
    UIEffect& effects = Game().UIEffect;
    if (!on) {
        effects.removeSpine(root(), animation);
        return nullptr;
    }
    if (const auto running = effects.findSpine(root(), animation)) return running;
    return effects.addSpineRo(root(), animation, {.loop = true});
}

void PropCell::setTap(Callback<> onTap) {
    root().setTouchEnabled(true);
    root().setClickHandler(detached([onTap = std::move(onTap)] { onTap(); }));
}
