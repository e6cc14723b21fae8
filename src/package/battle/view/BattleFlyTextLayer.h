#pragma once

#include <deque>
#include <string>

#include "base/Geometry.h"
#include "platform/qx/Fwd.h"

class HeroBattleSo;
class HurtVo;

/// The numbers that spring up from hit units. They wait in a queue, and each frame of the owner releases one.
class BattleFlyTextLayer {
public:
    /// The holder has the bitmap label "blab_tempNumTxt" as a template.
    explicit BattleFlyTextLayer(const Ref<Widget>& holder);

    /// During the delay the number stands still.
    void playHurtFlyNum(const HurtVo& hurt, const HeroBattleSo& figure, double delay = 0);
    void update(double delta);
    /// The least time between two numbers.
    void setFlyInterval(double seconds) { _flyInterval = seconds; }

private:
    struct Request {
        std::string glyphs, text;
        int flyType = 1;
        Vec2 feet;
        double delay = 0;
    };

    void fly(const Request& request);

    Ref<BitmapLabel> _template;
    std::deque<Request> _flyList;
    int _flyTxtIndex = 0;
    double _updateTime = 0, _flyInterval = 0;
};
