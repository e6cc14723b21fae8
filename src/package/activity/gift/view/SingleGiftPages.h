#pragma once

#include "package/activity/gift/ActivityGiftProtocol.h"
#include "package/activity/gift/ActivityGiftScreens.h"
#include "package/activity/view/ActivityPage.h"

/// A page that sells one pack.
class SingleGiftPage : public ActivityPage {
public:
    using ActivityPage::ActivityPage;

protected:
    void setUp() override;
    HallLook getLook() const override;
    /// Whether it is a re-run of an earlier offer, with a picture and a way of payment of its own.
    virtual bool isRerun() const;
    /// Whether each award has a wooden frame.
    virtual bool hasFrames() const { return true; }
    virtual void showPrice(const ActivityGiftPack& pack) = 0;

private:
    void addAllGlobalEventHandler() override;
    void redraw(const SC_YUNYING_SUPER_GIFT_INFO& packs);
};

/// A skin and what goes with it.
class ActivityDaXiaoQiaoSkinBag : public SingleGiftPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityDaXiaoQiaoSkinBag.ui";
    using SingleGiftPage::SingleGiftPage;

private:
    HallLook getLook() const override;
    bool isRerun() const override { return false; }
    bool hasFrames() const override;
    void showPrice(const ActivityGiftPack& pack) override;
};

/// A pack with its former price.
class ActivityExpertSummonHero : public SingleGiftPage {
public:
    static constexpr auto UI_FILENAME = "ui/activityExpertSummonHero.ui";
    using SingleGiftPage::SingleGiftPage;
    void active();

protected:
    void showPrice(const ActivityGiftPack& pack) override;
    void showPrices(TextId former, TextId now, const ActivityGiftPack& pack);
};

/// The same on a light ground.
class ActivityGiftUndertintView : public ActivityExpertSummonHero {
public:
    using ActivityExpertSummonHero::ActivityExpertSummonHero;

private:
    void setUp() override;
    HallLook getLook() const override;
    bool hasFrames() const override { return false; }
    void showPrice(const ActivityGiftPack& pack) override;
};
