#pragma once

#include <map>
#include <optional>

#include "base/Object.h"
#include "package/battle/model/BattleDefine.h"
#include "platform/qx/Fwd.h"

class BattleBuffVo;
class BattleFigureHead;
class HeroBattleVo;
class HurtVo;
class Node;
class OneBattleDataVo;
class SpineAnimationRo;
class SpineAnimationSetRo;

// Below, times are seconds, and an empty name or "0" is no action or effect.

struct BattleFigureAttack {
    /// By default the unit's first.
    std::string action;
    /// From the action's start. 0 is no hit, and a negative time the action's middle.
    std::vector<double> hitTimes;
    /// 0 keeps the action's own length.
    double time = 0;
    Callback<> onHit, onDone;
};

struct BattleFigureMove {
    double time = BattleDefine::MOVE_TO_TARGET_TIME;
    bool jumps = false;
    double jumpHeight = 100;
    /// Each is stretched over the move.
    std::string effect, action;
    bool standsAtEnd = false;
    Callback<> onDone;
};

struct BattleFigureHurt {
    std::string effect;
    double knockBack = 0;
    /// Of the effect; by default on the right side.
    std::optional<bool> mirrored;
    Callback<> onDone;
};

struct BattleFigureEffect {
    std::string action;
    Vec2 position;
    /// By default on the right side.
    std::optional<bool> mirrored;
    /// Of its one pass; 0 keeps its own.
    double duration = 0;
    double rotation = 0;
};

/// The figure of one unit: body, aura, shadow, head bar and buff marks. It does what it is ordered to, and follows its
/// unit's hit points and buffs by itself. Screens outside battles use it for a hero that walks or strikes:
///
///     _hero = make<HeroBattleSo>(HeroBattleVo::createVo({.tid = tid}));   // and setHp, or it is dead
///     _hero->createRoInUI(_stage);
///     _hero->show();
///
/// Its owner calls `update` every frame and `destroyRo` at the end, after which no callback given to it runs.
class HeroBattleSo : public Object {
public:
    explicit HeroBattleSo(Ref<HeroBattleVo> unit, const Ref<OneBattleDataVo>& battle = nullptr);
    ~HeroBattleSo() override;

    /// The back layer has the template "img_shadow", and the front layer "wt_tempHead" and "wt_buffTip".
    void createRo(const Ref<Widget>& heroLayer, const Ref<Widget>& backLayer, const Ref<Widget>& frontLayer);
    /// Without a head, and with a shadow only if the widget has an "img_shadow".
    virtual void createRoInUI(const Ref<Widget>& widget, double scale = 1);
    /// Builds what is missing of the body, and redraws the head.
    void refeshHeroShow();
    void destroyRo() { destroy(); }
    void setParent(Node& parent, std::optional<int> order = {});
    void update(double delta);

    void show();
    void hide();
    /// Head, shadow and aura, without the body.
    void showUI();
    void hideUI() { setTrimmingsVisible(false); }
    void showAllBuffEffect();
    void hideAllBuffEffect();

    const Ref<HeroBattleVo>& getVo() const { return _vo; }
    /// Null after `destroyRo`.
    const Ref<Node>& getNode() const { return _node; }
    bool isPlaced() const { return _isPlaced; }
    bool getIsDied() const;
    Vec2 getNodePosition() const;
    Vec2 getShowPosition() const;
    Vec2 getOriginPosition() const;
    Vec2 getHitedStandPosition() const;
    int getOffsetZ() const;
    int getLocalZorder() const;
    /// 1 without a body, and 0 for an action that the body lacks.
    double getActionDuration(const std::string& action = {}) const;

    /// Lifts it above a mask of the hero layer; 0 lowers it again.
    void setZorderOffset(int offset);
    /// Whether it is out guarding a partner.
    void setIsHelpParter(bool isHelping) { _isHelpParter = isHelping; }
    bool getIsHelpParter() const { return _isHelpParter; }

    void playEnterBattleAnimation();
    void playStand();
    void playRun();
    void playSing(const std::string& action, double seconds, Callback<> onDone);
    /// Once, and then it stands.
    void playAction(const std::string& action);
    void playHelpAction();
    /// Gives the speed at which the body plays. Hits of an earlier attack still come, but not its `onDone`.
    double doAttackAction(BattleFigureAttack attack);
    /// Takes the place of a move under way, whose `onDone` never runs.
    void moveTo(Vec2 point, BattleFigureMove move = {});
    void resetPosition();
    void playHurt(const HurtVo& hurt, BattleFigureHurt how = {});
    void playEffect(const std::string& name, const BattleFigureEffect& how = {});

    void playDied();
    void playRelive();
    /// Plays the death, or the revival, that the unit's hit points call for.
    void refreshDiedShow();
    /// Hides a dead unit's figure at once.
    void refreshDiedState();

    // Words that float up from the head, one after the other.
    void showBuffTips(int buffId);
    void showSkillTips(int skillId);
    void showTxtTips(std::string text);

protected:
    void onDestroy() override;
    /// Every frame: the unit, the depth, the head and the shadow follow the body.
    virtual void refreshPosition();
    /// The last step of placing, once the root has its parent.
    void finishPlacing();

private:
    bool isOnRight() const;
    void makeShadow(const Ref<Widget>& shadowTemplate);
    void refreshBody();
    void refreshStarEffect();
    void refreshDepth();
    void setTrimmingsVisible(bool visible);
    void onBuffChange();
    Ref<SpineAnimationRo> addBuffEffect(const BattleBuffVo& buff);
    /// Gives the speed that makes it last that long.
    double playStretched(const std::string& action, double seconds);
    int after(double seconds, Callback<> step);

    Ref<HeroBattleVo> _vo;
    WeakRef<OneBattleDataVo> _oneBattleDataVo;
    Ref<Node> _node, _buffEffectLayer;
    Ref<SpineAnimationSetRo> _bodyRo;
    Ref<SpineAnimationRo> _starEffectBack, _starEffectFront;
    Ref<Widget> _shadowImg;
    std::unique_ptr<BattleFigureHead> _head;
    /// By buff id.
    std::map<int, Ref<SpineAnimationRo>> _buffEffDic;

    int _zorderOffset = 0, _updatePositionIndex = 0;
    int _attackCompTimer = 0, _hurtCompTimer = 0;
    bool _isPlaced = false, _isDead = false, _isDying = false, _isReliving = false;
    bool _isAttackAction = false, _isHelpParter = false;
};
