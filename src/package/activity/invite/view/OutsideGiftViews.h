#pragma once

#include "core/config/ConfigManager.h"
#include "core/mvc/BaseView.h"
#include "package/activity/invite/ActivityInviteScreens.h"
#include "package/common/GameTypes.h"

/// A gift for something that the player has done once, outside the game.
class OutsideGiftView : public BaseView {
public:
    using BaseView::BaseView;

protected:
    void bindFrameEvents() override;
    void showAwardsOf(ParamId<ItemCounts> gift);
    virtual void claim() = 0;
};

/// For having downloaded the extension packs.
class ActivityDownloadGiftView : public OutsideGiftView {
public:
    static constexpr auto UI_FILENAME = "ui/download_gift.ui";
    using OutsideGiftView::OutsideGiftView;
    void active();

private:
    void claim() override;
};

/// For having verified one's name with the publisher.
class ActivityRealNameGiftView : public OutsideGiftView {
public:
    static constexpr auto UI_FILENAME = "ui/real_name_gift.ui";
    using OutsideGiftView::OutsideGiftView;
    void active();

private:
    void claim() override;
};

/// The contact of the service for players who pay.
class ActivityVIPQQService : public BaseView {
public:
    static constexpr auto UI_FILENAME = "ui/activity_vip_qq_service.ui";
    using BaseView::BaseView;
    void active();

private:
    void bindAllEvents() override;
};
