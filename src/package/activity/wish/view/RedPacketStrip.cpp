#include "package/activity/wish/view/RedPacketStrip.h"

#include <cmath>

#include "core/mvc/ViewKit.h"

namespace {

// Per tick, towards the left.
constexpr double kDrift = -2, kGathering = -5, kFast = -25;
/// The run counts up at full speed. Until the first mark a packet may still gather speed, and from the second on the
/// strip looks for the drawn kind.
constexpr double kRunPerTick = 0.1, kGatheringEnds = 2, kRunEnds = 3;
constexpr double kSmall = 0.8, kPale = 0.6;
/// More than any event has; the number comes from the server.
constexpr int kMostKinds = 50;
/// In widths of a packet, from the middle: far enough away to slow down gently, and near enough to stop there.
constexpr double kSlowingBegins = 2.5, kTooFar = 3.5;

constexpr double kTypeWidth = 97, kSpecialTypeWidth = 136, kTypeHeight = 230, kSpecialTypeHeight = 360;

}  // namespace

Ref<RedPacketStrip> RedPacketStrip::create(const Ref<Widget>& area) {
    const auto strip = make<RedPacketStrip>();
    strip->_area = area;
    strip->_template = area->find("wt_packet");
    strip->stop();
    return strip;
}

void RedPacketStrip::showKind(Widget& packet, int kind, bool isOpened) {
    const bool isSpecial = kind == kSpecialKind;
    packet.find("img_packet")
        ->setPicture(PathUtil::getPngPath(
            fmt::format("carnival_red_packet{}_{}", isSpecial ? "2" : "", isOpened ? "open" : "close")));
    const Ref<Widget> type = packet.findOptional("img_type");
    if (!type) return;
    type->setPicture(fmt::format("red_packet_icon{}.png", kind));
    type->setWidth(isSpecial ? kSpecialTypeWidth : kTypeWidth);
    type->setPositionY(isSpecial ? kSpecialTypeHeight : kTypeHeight);
}

double RedPacketStrip::getMiddle() const {
    return _area->getWidth() / 2;
}

void RedPacketStrip::build(int kinds) {
    if (!_packets.empty() || kinds <= 0) return;
    kinds = std::min(kinds, kMostKinds);
    const double width = _template->getWidth(), spacing = kSmall * width;
    // The strip must reach to where the slowing begins.
    const int needed = static_cast<int>(std::ceil((getMiddle() + (kSlowingBegins + 1) * width) / spacing));
    const int count = (needed + kinds - 1) / kinds * kinds;
    for (int place = 0; place < count; ++place) {
        const Ref<Widget> packet = _template->clone();
        packet->setVisible(true);
        packet->setPosition(getMiddle() + (place == 0 ? 0 : width / 2 + (place - 0.5) * spacing),
                            _template->getHeight() / 2);
        packet->setScale(place == 0 ? 1 : kSmall);
        const int kind = place % kinds + 1;
        showKind(*packet, kind);
        _area->addChild(packet);
        _packets.push_back({packet, kind});
    }
}

void RedPacketStrip::spin(int kind, Callback<> onEnd) {
    stop();
    _drawnKind = kind;
    _onEnd = std::move(onEnd);
}

void RedPacketStrip::stop() {
    _step = kDrift;
    _run = _slowing = 0;
    _drawnKind = 0;
    _onEnd = {};
}

void RedPacketStrip::tick() {
    if (isSpinning()) changeSpeed();
    if (_step > 0) {
        const Callback<> onEnd = std::move(_onEnd);
        stop();
        return onEnd();
    }
    for (const Packet& packet : _packets) move(*packet.widget);
    wrap();
}

void RedPacketStrip::changeSpeed() {
    if (_step > kFast && _run < kGatheringEnds) {
        _step += kGathering;
    } else if (_run < kRunEnds) {
        _run += kRunPerTick;
    } else if (_slowing == 0) {
        watchDrawnKind();
    }
    _step += _slowing;
}

void RedPacketStrip::watchDrawnKind() {
    const double width = _template->getWidth();
    bool isKnown = false;
    for (const Packet& packet : _packets) {
        if (packet.kind != _drawnKind) continue;
        isKnown = true;
        const double distance = packet.widget->getPositionX() - getMiddle();
        if (distance >= kSlowingBegins * width && distance < kTooFar * width)
            _slowing = _step * _step / (distance + kSmall * width) / 2;
    }
    // A kind that the strip does not have stops anywhere.
    if (!isKnown) _slowing = _step * _step / ((kSlowingBegins + kSmall) * width) / 2;
}

void RedPacketStrip::move(Widget& packet) const {
    const double distance = std::abs(packet.getPositionX() - getMiddle()) / _template->getWidth();
    const double nearness = std::max(1 - distance, 0.0);
    const double scale = std::lerp(kSmall, 1, nearness);
    packet.setScale(scale);
    packet.setAlpha(std::lerp(kPale, 1, nearness));
    packet.setPositionX(packet.getPositionX() + _step * scale);
}

void RedPacketStrip::wrap() {
    if (_packets.empty()) return;
    const auto place = [](const Packet& packet) { return packet.widget->getPositionX(); };
    const auto [first, last] = std::ranges::minmax_element(_packets, {}, place);
    const double width = _template->getWidth();
    if (place(*first) < -width) first->widget->setPositionX(place(*last) + kSmall * width);
}
