#pragma once

#include <map>

#include "package/excursion/view/ExcursionObjectLook.h"
#include "platform/qx/Fwd.h"

/// What stands on the cells of a city's map, each in a box that answers taps. A box exists only while it is in view.
class ExcursionMapObjects : public Object {
public:
    /// `onTap` gets the grid id.
    ExcursionMapObjects(Ref<Widget> container, Callback<void(int)> onTap);

    /// In place of what the cell showed. `point` is its middle, and `order` grows towards the player.
    void show(int gridId, const ExcursionObjectLook& look, Vec2 point, int order);
    const ExcursionObjectLook* findLook(int gridId) const;
    /// Every frame, with the parts of the map that are on the screen and that a finger can reach.
    void update(const Rect& screen, const Rect& reachable);

protected:
    void onDestroy() override;

private:
    struct Shown {
        ExcursionObjectLook look;
        Vec2 point;
        int order = 0;
        /// Null out of view.
        Ref<Widget> box;
        /// Null for an icon.
        Ref<Object> figure;
    };

    void createBox(int gridId, Shown& shown);
    static void destroyBox(Shown& shown);
    static Ref<Object> createFigure(Widget& box, const ExcursionObjectLook& look);

    Ref<Widget> _container;
    Callback<void(int)> _onTap;
    std::map<int, Shown> _shown;
    /// What was on the screen at the last update; none after a change.
    std::optional<Rect> _seen;
};
