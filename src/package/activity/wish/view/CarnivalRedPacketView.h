#pragma once

#include <optional>

#include "package/activity/view/ActivityPage.h"
#include "package/activity/wish/ActivityWishScreens.h"
#include "package/activity/wish/view/RedPacketStrip.h"

/// The player draws a red packet and opens it. It holds an award and a number, which may turn out to be the lucky one.
class CarnivalRedPacketView : public ActivityPage {
public:
    static constexpr auto UI_FILENAME = "ui/carnival_red_packet.ui";
    using ActivityPage::ActivityPage;

private:
    HallLook getLook() const override;
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;
    void deactive() override;

    void onPacket(const SC_CARNIVAL_RED_PACKET& packet);
    void redraw();
    void showStrip();
    void showPacket();
    void showLuck();
    void spin();
    void dropIn();
    void endDrop();

    Ref<Widget> _title = find("rlab_title"), _closed = find("btn_packet"), _light = find("img_light");
    Ref<RedPacketStrip> _strip = RedPacketStrip::create(find("wt_strip"));
    Vec2 _restPlace = _closed->getPosition();
    Timer::Handle _ticking = 0;
    std::optional<SC_CARNIVAL_RED_PACKET> _packet;
    bool _isDropping = false;
};
