#pragma once

#include <vector>

#include "base/Callback.h"
#include "base/Object.h"
#include "platform/qx/Fwd.h"

/// The kinds of red packets, drifting past the middle of their area without end. A draw has them gather speed, and slow
/// down until the drawn kind stands near the middle. Its owner calls `tick` every `kTick` seconds.
class RedPacketStrip : public Object {
public:
    static constexpr double kTick = 0.02;
    /// The kind with pictures of its own.
    static constexpr int kSpecialKind = 7;

    /// `area` has the template "wt_packet", with a picture "img_packet" and the picture "img_type" of its kind.
    static Ref<RedPacketStrip> create(const Ref<Widget>& area);
    static void showKind(Widget& packet, int kind, bool isOpened = false);

    /// Makes the packets at the first call. Few kinds show several times, so that the area is never empty.
    void build(int kinds);
    void tick();
    void spin(int kind, Callback<> onEnd);
    bool isSpinning() const { return _drawnKind != 0; }
    /// Back to drifting; nobody is told.
    void stop();

private:
    struct Packet {
        Ref<Widget> widget;
        int kind = 0;
    };

    void changeSpeed();
    void watchDrawnKind();
    void move(Widget& packet) const;
    void wrap();
    double getMiddle() const;

    Ref<Widget> _area, _template;
    std::vector<Packet> _packets;
    double _step = 0, _run = 0, _slowing = 0;
    int _drawnKind = 0;
    Callback<> _onEnd;
};
