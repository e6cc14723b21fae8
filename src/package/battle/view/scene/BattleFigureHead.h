#pragma once

#include <array>
#include <deque>

#include "platform/qx/Widget.h"

class HeroBattleVo;

/// What floats over a figure: level, camp, hit points with their trailing bar, buff icons, and the tips that rise.
class BattleFigureHead {
public:
    /// Hidden at first.
    BattleFigureHead(Widget& frontLayer, Ref<HeroBattleVo> unit);
    void remove() { _item->removeSelf(); }

    void redraw();
    void refreshHp();
    void refreshBuffList();
    /// An empty one is dropped.
    void addTip(std::string text, Color color);
    void update(double delta);

    void setPosition(Vec2 position) { _item->setPosition(position); }
    void setVisible(bool visible) { _item->setVisible(visible); }
    /// While a mask dims its figure.
    void setVeiled(bool veiled) { _item->setAlpha(veiled ? 0 : 1); }

private:
    struct Tip {
        std::string text;
        Color color;
    };

    void fly(const Tip& tip);

    Ref<HeroBattleVo> _unit;
    Ref<Widget> _item, _tipTemplate, _trail;
    Ref<ProgressBar> _hpBar;
    std::array<Ref<Widget>, 3> _buffIcons;
    std::deque<Tip> _tips;
    int _tipCount = 0;
    double _sinceTip = 0;
};
