#pragma once

#include <map>

#include "package/excursion/view/ExcursionObjectLook.h"
#include "platform/qx/Fwd.h"

/// What stands on the cells of a city's map, each in a box that answers taps.
class ExcursionMapObjects : public Object {
public:
    /// `onTap` gets the grid id.
    ExcursionMapObjects(Ref<Widget> container, Callback<void(int)> onTap);

    /// In place of what the cell showed. `point` is its middle, and `order` grows towards the player.
    void show(int gridId, const ExcursionObjectLook& look, Vec2 point, int order);
    void remove(int gridId);
    /// Only what shows in that part of the screen answers taps: the rest lies beneath the scene's bars or beyond.
    void limitTouches(const Rect& screenPart);
    const ExcursionObjectLook* findLook(int gridId) const;

protected:
    void onDestroy() override;

private:
    struct Shown {
        ExcursionObjectLook look;
        Ref<Widget> box;
        /// Null for an icon.
        Ref<Object> figure;
    };

    static Ref<Object> createFigure(Widget& box, const ExcursionObjectLook& look);

    Ref<Widget> _container;
    Callback<void(int)> _onTap;
    std::map<int, Shown> _shown;
};
