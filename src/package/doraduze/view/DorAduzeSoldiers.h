#pragma once

#include <string>

#include "base/Geometry.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "platform/qx/Fwd.h"

/// Where a group of soldiers faces. Forward is the top of the map.
enum class DirAction { Forward = 1, TopRight, Right, BottomRight, Backward, BottomLeft, Left, TopLeft };

/// A group of soldiers on the war map. Nothing shows until it faces some way.
class DorAduzeHeroSo {
public:
    DorAduzeHeroSo(Ref<Widget> holder, std::string figure) : _holder(std::move(holder)), _figure(std::move(figure)) {}

    void play(DirAction direction, bool loop = false);
    /// In the holder, at whose centre the group appears.
    void setPosition(Vec2 position);
    void destroy();

private:
    Ref<Widget> _holder;
    std::string _figure;
    Ref<SpineAnimationRo> _group;
};

/// The battle front of a route: the troops fight under crossed swords, or run as the front moves.
class DorAduzeBattleSo {
public:
    /// `marker` is a copy of the map's "wt_battleItem".
    DorAduzeBattleSo(Ref<Widget> marker, int route);

    const Ref<Widget>& getMarker() const { return _marker; }
    /// Shows how many troops are left, and turns the fight the way in which the own side advances there.
    void updateItem(int ownCount, int enemyCount);
    /// One of the six directions in which the routes lead.
    void run(DirAction direction);
    void setRunFinish();
    void destroy();

private:
    void showRunning(bool isRunning);

    Ref<Widget> _marker;
    int _route;
    Ref<SpineAnimationRo> _swords;
    DorAduzeHeroSo _fight, _ownRunners, _enemyRunners;
};
