#pragma once

#include "package/guild/GuildScreens.h"
#include "package/viewmaster/DialogViewMaster.h"

/// The guild's main screen, from which all its buildings are reached. The bottom bar leads away from it.
class GuildView : public DialogViewMaster {
public:
    static constexpr auto UI_FILENAME = "ui/guild.ui";
    using DialogViewMaster::DialogViewMaster;
    void active();

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    std::string getTitleName() const override;
    double getHeight() const override { return 897; }
    bool getIsShowCloseBtn() const override { return false; }
    UIOpenEffect getOpenEffectType() const override { return LEFT_TO_RIGHT; }

    void showInfo();
    void showRights();
    void showWarLock();
    void showRedDots();
    void showWarRedDot();
};
