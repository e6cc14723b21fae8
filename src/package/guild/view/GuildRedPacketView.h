#pragma once

#include "package/common/SwipeTurn.h"
#include "package/common/TabStrip.h"
#include "package/guild/GuildScreens.h"
#include "package/guild/GuildTables.h"
#include "package/guild/view/GuildDialog.h"

/// Red packets: to give one, to grab from those of the others, and who has given most.
class GuildRedPacketView : public GuildDialog {
public:
    static constexpr auto UI_FILENAME = "ui/guildRedPacket.ui";
    using GuildDialog::GuildDialog;
    void active(RedPacketTab tab);

private:
    static constexpr int kKinds = 3;

    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    void setUp() override;

    RedPacketTab getTab() const;
    void showPage();
    void refreshRedDot();

    // To give: the kinds turn as on a carousel.
    void turn(int by);
    void arrangeKinds(bool isMoving);
    void showKind();
    void send(int button);

    void showPackets();
    void showRanking();

    /// From 1.
    int _kind = 1;
    std::vector<Ref<Widget>> _cards = findNumbered("wt_packet");
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<SwipeTurn> _swipe;
};
