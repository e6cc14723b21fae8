#pragma once

#include "package/activity/boss/ActivityBossProtocol.h"
#include "package/activity/view/ActivityPage.h"
#include "package/common/TabStrip.h"
#include "package/shop/model/ShopDefine.h"
#include "platform/qx/List.h"

/// How the page looks for an activity. The figure is one of three kinds.
struct BossLook {
    int activityId = 0;
    std::string_view effect, skeleton;
    int model = 0;
    /// From the middle of its place.
    Vec2 offset;
    double scale = 1;
    /// On the fight button and on the first tab; without one they say "Challenge".
    TextId fight, tab;
    /// What the points are called after.
    ItemTid pointsItem;
    SHOP_TYPE shop{};
};

/// What the packets of all these bosses say of the player's fights.
struct BossFights {
    BATTLE_TYPE type{};
    int times = 0, limit = 0;

    template <class Packet>
    static BossFights of(const Packet& packet) {
        return {packet.battle_type, packet.times, packet.limit};
    }
    int getLeft() const { return limit - times; }
};

/// The fight button: leads back to a fight that is running, or tells why there can be no other. True if one may begin.
bool mayFightBoss(int activityId, const BossFights& fights, bool isBeaten);
/// The highest boss has fallen.
bool isBeaten(const SC_YUNYING_SERVER_BOSS& boss);

/// The page of a boss: on one tab he and the way to fight him, on the other what the player's points earn.
/// "ui/bossPage.ui" has all that it needs.
class BossPage : public ActivityPage {
public:
    void active();

protected:
    /// `others` is for an activity without a look of its own.
    BossPage(const ViewInit& init, const BossLook& others) : ActivityPage(init), _others(others) {}

    /// After each packet.
    template <class Packet>
    void showBoss(const Packet& packet) {
        _fights = BossFights::of(packet);
        _targetList = packet.target_list;
        _integral = packet.integral;
        redraw();
    }
    /// That of its activity, from the table of all of them.
    const BossLook& getBossLook() const;

    virtual bool isBossBeaten() const { return false; }
    /// The fight button, when a fight may begin.
    virtual void beginFight() = 0;
    virtual void claimTarget(int targetId) const = 0;
    /// Above the targets, and below them before the player's points.
    virtual std::string getPointsHeader() const = 0;
    virtual std::string getPointsCaption() const = 0;
    virtual SHOP_TYPE getShop() const { return getBossLook().shop; }

    /// None until the first packet.
    std::optional<BossFights> _fights;

private:
    HallLook getLook() const override;
    void bindFrameEvents() override;
    void setUpFrame() override;
    void deactiveFrame() override;

    void showFigure();
    void redraw();
    void showContent(int tab);
    void showTargets();
    void showRedDots();
    void setOver(bool isOver);

    const BossLook& _others;
    std::vector<ScoreTarget> _targetList;
    Amount _integral = 0;
    bool _isActivityClose = false;
    Ref<TabStrip> _tabs = TabStrip::create(findNumbered("sc_tab"));
    Ref<List> _targets = find<List>("pgv_target");
};
