#include "package/excursion/view/ExcursionMapObjects.h"

#include "base/Ranges.h"
#include "core/mvc/ViewKit.h"
#include "package/common/Figures.h"
#include "package/excursion/view/ExcursionMonsterSo.h"

namespace {

using enum ExcursionObjectLook::Kind;

/// As wide as a cell, and as high as the rows are apart.
constexpr Size kBoxSize{176, 123};
constexpr Vec2 kEffectPlace{88, 0}, kPortalPlace{90, 28};

}  // namespace

ExcursionMapObjects::ExcursionMapObjects(Ref<Widget> container, Callback<void(int)> onTap)
    : _container(std::move(container)), _onTap(std::move(onTap)) {}

void ExcursionMapObjects::onDestroy() {
    for (const int gridId : keysOf(_shown)) remove(gridId);
}

const ExcursionObjectLook* ExcursionMapObjects::findLook(int gridId) const {
    const Shown* shown = findValue(_shown, gridId);
    return shown ? &shown->look : nullptr;
}

void ExcursionMapObjects::show(int gridId, const ExcursionObjectLook& look, Vec2 point, int order) {
    if (const ExcursionObjectLook* known = findLook(gridId); known && *known == look) return;
    remove(gridId);
    if (look.kind == Nothing) return;

    const auto box = _container->createChild<Picturebox>(fmt::format("imgObject{}", gridId));
    if (look.kind == Icon) {
        box->setPicture(look.asset);
        box->sizeToPicture();
    } else {
        box->setSize(kBoxSize);
    }
    box->setAnchorPoint({0.5, 0});
    box->setPosition(point - Vec2(0, look.drop));
    box->setZOrder(order);
    if (look.kind != Effect) box->setClickHandler(whileAlive([this, gridId] { _onTap(gridId); }));
    _shown[gridId] = {look, box, createFigure(*box, look)};
}

Ref<Object> ExcursionMapObjects::createFigure(Widget& box, const ExcursionObjectLook& look) {
    switch (look.kind) {
        case Monster:
        case ProtectedMonster: return make<ExcursionMonsterSo>(box, look.asset, look.kind == ProtectedMonster);
        case Guard: return make<ExcursionMonsterSo2>(box, look.asset);
        case Effect: return addSpineToNode(box, look.asset, {1, kEffectPlace});
        case Portal: return addSpineToNode(box, look.asset, {1, kPortalPlace});
        case Nothing:
        case Icon: break;
    }
    return nullptr;
}

void ExcursionMapObjects::limitTouches(const Rect& screenPart) {
    constexpr double kLeastPart = 0.1;
    const auto shows = [](double low, double high, double from, double to) {
        return std::min(high, to) - std::max(low, from) > (high - low) * kLeastPart;
    };
    for (const auto& [gridId, shown] : _shown) {
        const Rect box = shown.box->getScreenRect();
        shown.box->setTouchEnabled(shown.look.kind != Effect &&
                                   shows(box.x, box.right(), screenPart.x, screenPart.right()) &&
                                   shows(box.y, box.top(), screenPart.y, screenPart.top()));
    }
}

void ExcursionMapObjects::remove(int gridId) {
    const auto entry = _shown.extract(gridId);
    if (!entry) return;
    if (entry.mapped().figure) entry.mapped().figure->destroy();
    entry.mapped().box->removeSelf();
}
