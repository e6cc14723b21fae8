/*
 * Draws one unit of a battle and keeps the drawing in step with its HeroBattleVo. A pooled node
 * carries the body, the star effects and the buff layer; the shadow and the head lie in other
 * layers and are moved after it. createRo or createRoInUI must place the figure first, after which
 * events from the unit refresh health and buffs, and update follows the node. The node leads in
 * position: its place is written back to the unit. onDestroy undoes all this, and many methods
 * then do nothing because `_node` is null.
 */
#include "package/battle/view/HeroBattleSo.h"

#include "base/Numbers.h"
#include "base/Ranges.h"
#include "core/pool/NodePoolUtil.h"
#include "core/renderobject/SpineAnimationSetRo.h"
#include "core/timer/TimerManager.h"
#include "core/utils/ColorUtil.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/scene/BattleFigureHead.h"
#include "package/battle/view/scene/BattleSceneParts.h"
#include "package/fashion/FashionTables.h"
#include "package/global/GameData.h"
#include "package/hero/HeroTables.h"

namespace {

// Orders within the figure's own node. The body is at 0, so one star layer lies behind it, the
// other before it, and buffs cover them all.
constexpr int kStarBackOrder = -100, kStarFrontOrder = 100, kBuffLayerOrder = 999;
/// An acting figure is drawn over those that stand up to this much lower.
constexpr int kActingLift = 20;
constexpr double kHeadLift = 60;
constexpr Vec2 kShadowOffset{0, 10};
constexpr int kFramesPerMaskCheck = 3;
constexpr int kAuraStars = 10;
constexpr int kGoodBuff = 1;

/// 0 for none.
int starEffectIdOf(const HeroBattleVo& unit) {
    // A fashion at its highest level takes precedence over the star aura. If its config is not
    // found, the stars decide: with 10 or more the camp's number is the effect id, and with 9
    // there is none.
    if (unit.getFashionLv() >= HeroDefine::HERO_FASHION_MAXLV && unit.getFashionId() > 0)
        if (const auto skin = ConfigManager::getFashionCfg(unit.getFashionId())) return skin->max_lv_effect;
    return unit.getStar() >= kAuraStars ? static_cast<int>(unit.getCamp().value_or(CAMP{})) : 0;
}

}  // namespace

HeroBattleSo::HeroBattleSo(Ref<HeroBattleVo> unit, const Ref<OneBattleDataVo>& battle)
    : _vo(std::move(unit)),
      _oneBattleDataVo(battle),
      _node(NodePoolUtil::get().allocNode()),
      _buffEffectLayer(NodePoolUtil::get().allocNode()) {
    // Stays hidden until show(), so that nothing appears before the figure has its place.
    _node->setVisible(false);
    _node->setScale(_vo->getModelScale());
    _node->addChild(_buffEffectLayer, kBuffLayerOrder);
}

// Does not give the pooled nodes back; onDestroy has to be called for that.
HeroBattleSo::~HeroBattleSo() = default;

void HeroBattleSo::createRo(const Ref<Widget>& heroLayer, const Ref<Widget>& backLayer, const Ref<Widget>& frontLayer) {
    // Artifacts, beauties and units without a health display have no head, so `_head` is tested
    // wherever it is used.
    if (_vo->getShowHpHead() && !_vo->getIsArtifact() && !_vo->getIsBeauty())
        _head = std::make_unique<BattleFigureHead>(*frontLayer, _vo);
    makeShadow(backLayer->getChild("img_shadow"));
    heroLayer->addChild(_node);
    finishPlacing();
}

// For a figure inside an ordinary screen: it gets no head, and `scale` replaces the model scale
// set in the constructor.
void HeroBattleSo::createRoInUI(const Ref<Widget>& widget, double scale) {
    makeShadow(widget->getChild("img_shadow"));
    if (_shadowImg) _shadowImg->setVisible(true);
    widget->addChild(_node);
    _node->setScale(scale);
    finishPlacing();
}

// Without a template the figure has no shadow. The clone is named after the unit's id, such as
// shadow7 for unit 7, which keeps the names of several figures apart.
void HeroBattleSo::makeShadow(const Ref<Widget>& shadowTemplate) {
    if (!shadowTemplate) return;
    _shadowImg = cloneBeside(*shadowTemplate, fmt::format("shadow{}", _vo->getId()));
    _shadowImg->setVisible(false);
}

void HeroBattleSo::finishPlacing() {
    _isPlaced = true;
    // Must come before any refreshDepth, which copies the node's position into the unit and would
    // otherwise overwrite the unit's place with that of a fresh node.
    _node->setPosition(_vo->getPosition());
    refeshHeroShow();
    _vo->addEventListener(HeroBattleVo::HP_Change, *this, [this] {
        if (_head) _head->refreshHp();
    });
    _vo->addEventListener(HeroBattleVo::Buff_Change, *this, &HeroBattleSo::onBuffChange);
    refreshDiedState();
}

void HeroBattleSo::onDestroy() {
    // The listeners go first, so that no event reaches a figure that is half taken down. Effects
    // and body are destroyed before the nodes that hold them return to the pool.
    _vo->removeEventListener(HeroBattleVo::HP_Change, *this);
    _vo->removeEventListener(HeroBattleVo::Buff_Change, *this);
    for (const auto& [buffId, effect] : std::exchange(_buffEffDic, {})) effect->destroy();

    // An enemy's model is unlikely to be needed again soon.
    const bool releaseTexture = _vo->getIsServerHero() && isOnRight();
    if (_bodyRo) std::exchange(_bodyRo, nullptr)->destroy(releaseTexture);
    if (_starEffectBack) std::exchange(_starEffectBack, nullptr)->destroy(releaseTexture);
    if (_starEffectFront) std::exchange(_starEffectFront, nullptr)->destroy(releaseTexture);

    NodePoolUtil::get().free(std::exchange(_buffEffectLayer, nullptr));
    NodePoolUtil::get().free(std::exchange(_node, nullptr));
    if (_shadowImg) std::exchange(_shadowImg, nullptr)->removeSelf();
    if (_head) std::exchange(_head, nullptr)->remove();
    // Keeps setZorderOffset from reaching refreshDepth, which uses `_node` without a test.
    _isPlaced = false;
}

void HeroBattleSo::refeshHeroShow() {
    if (!_node) return;
    refreshBody();
    if (_head) _head->redraw();
    onBuffChange();
}

void HeroBattleSo::refreshBody() {
    // The body is made once and kept by later refreshes. While the model name is empty there is
    // none, and the next refresh tries again.
    if (const std::string model = _vo->getResName(); !_bodyRo && !model.empty()) {
        _bodyRo = SpineAnimationSetRo::create(model, _vo->getActionList());
        _bodyRo->setAnimationFlip(isOnRight());
        _bodyRo->setParent(_node, 0);
    }
    refreshPosition();
    playStand();
    refreshStarEffect();
}

void HeroBattleSo::refreshStarEffect() {
    const int id = starEffectIdOf(*_vo);
    const auto row = ConfigManager::getStarEffectConfig(id);
    if (id <= 0 || !row) return;

    const auto add = [this](Ref<SpineAnimationRo>& layer, const std::string& name, Vec2 at, double scale, int order) {
        if (layer || name.empty()) return;
        // On the right side the layer is mirrored: a place of (30, 10) becomes (-30, 10), and a
        // scale of 0.8 becomes -0.8 across and 0.8 up.
        const double facing = isOnRight() ? -1 : 1;
        layer = SpineAnimationRo::create(name);
        layer->setParent(_node, order);
        layer->setPosition(at.x * facing, at.y);
        layer->getNode()->setScale(scale * facing, scale);
    };
    // The table has the place of each layer under the other's name.
    add(_starEffectFront, row->front, {row->back_x, row->back_y}, row->front_scale, kStarFrontOrder);
    add(_starEffectBack, row->back, {row->front_x, row->front_y}, row->back_scale, kStarBackOrder);
}

// Brings the effects in line with the unit's buff list, first adding, then removing. Kept effects
// are keyed by buff id, so buffs with the same id share one, which goes when the last of them has
// left the list.
void HeroBattleSo::onBuffChange() {
    if (_head) _head->refreshBuffList();
    const auto& buffs = _vo->getBuffList();
    for (const Ref<BattleBuffVo>& buff : buffs) {
        if (!buff->getIsBodyEffect() || !namesSomething(buff->getEffectName()) || _buffEffDic.contains(buff->getId()))
            continue;
        const Ref<SpineAnimationRo> effect = addBuffEffect(*buff);
        if (!buff->getAutoDel()) _buffEffDic[buff->getId()] = effect;
    }
    std::erase_if(_buffEffDic, [&](const auto& entry) {
        if (findBy(buffs, &BattleBuffVo::getId, entry.first)) return false;
        entry.second->destroy();
        return true;
    });
}

Ref<SpineAnimationRo> HeroBattleSo::addBuffEffect(const BattleBuffVo& buff) {
    // Offsets are written for the left side, so an x of 15 becomes -15 on the right. The height
    // depends on the model's height.
    const Vec2 place{isOnRight() ? -buff.getOffsetX() : buff.getOffsetX(),
                     buff.getBuffBodyYPos(_vo->getHeroModelHeight()) + buff.getOffsetY()};
    return addBuffMark(*_buffEffectLayer, buff, place, isOnRight());
}

void HeroBattleSo::setParent(Node& parent, std::optional<int> order) {
    if (_node) parent.addChild(_node, order.value_or(_node->getZOrder()));
}

void HeroBattleSo::update(double delta) {
    if (!_node) return;
    refreshPosition();
    if (_head) _head->update(delta);
}

// Does nothing while the figure is hidden, so the unit's position, the shadow and the head stay as
// they were until show() calls this again.
void HeroBattleSo::refreshPosition() {
    if (!_node || !_node->isVisible()) return;
    refreshDepth();
    const Vec2 feet = _node->getPosition();
    if (_shadowImg) _shadowImg->setPosition(feet + kShadowOffset);
    if (!_head) return;
    _head->setPosition(feet + Vec2{0, _vo->getHeroModelHeight() + kHeadLift});
    // The mask is looked at on every third pass only. A figure with a z-order offset is not
    // veiled.
    if (++_updatePositionIndex % kFramesPerMaskCheck == 0)
        _head->setVeiled(_zorderOffset == 0 && GameData::get().hasBattleLayerMask);
}

void HeroBattleSo::refreshDepth() {
    _vo->setPosition(_node->getPosition());
    // Lower on the screen means nearer to the viewer. An acting figure at y 300 gets 20 - 300 =
    // -280 and covers one standing at 285 (-285), but not one at 270 (-270).
    const int order = getOffsetZ() - roundToInt(_node->getPositionY());
    if (order != _node->getZOrder()) _node->setZOrder(order);
}

// Before placing, the offset is only stored, since refreshDepth would write the node's unset
// position into the unit.
void HeroBattleSo::setZorderOffset(int offset) {
    _zorderOffset = offset;
    if (_isPlaced) refreshDepth();
}

void HeroBattleSo::show() {
    if (!_node) return;
    _node->setVisible(true);
    if (_head) _head->setVisible(!_vo->getIsDragon());
    if (_shadowImg) _shadowImg->setVisible(!_vo->getIsDragon());
    if (_isPlaced) refreshPosition();
}

void HeroBattleSo::hide() {
    if (_node) _node->setVisible(false);
    if (_head) _head->setVisible(false);
    if (_shadowImg) _shadowImg->setVisible(false);
}

// A dead figure does not get its trimmings back.
void HeroBattleSo::showUI() {
    if (!_isDead) setTrimmingsVisible(true);
}

void HeroBattleSo::setTrimmingsVisible(bool visible) {
    // Shadow and head are not children of the node, so hiding it does not hide them and its
    // visibility is checked here. The star effects are its children and need no such check.
    const bool showsOutside = visible && _node && _node->isVisible() && !_vo->getIsDragon();
    if (_head) _head->setVisible(showsOutside);
    if (_shadowImg) _shadowImg->setVisible(showsOutside);
    if (_starEffectBack) _starEffectBack->setVisible(visible);
    if (_starEffectFront) _starEffectFront->setVisible(visible);
}

void HeroBattleSo::showAllBuffEffect() {
    if (_buffEffectLayer) _buffEffectLayer->setVisible(true);
}

void HeroBattleSo::hideAllBuffEffect() {
    if (_buffEffectLayer) _buffEffectLayer->setVisible(false);
}

bool HeroBattleSo::isOnRight() const {
    return !_vo->getIsLeftSide();
}

bool HeroBattleSo::getIsDied() const {
    return _vo->getIsDied();
}

Vec2 HeroBattleSo::getNodePosition() const {
    return _node ? _node->getPosition() : Vec2{};
}

// The place last stored in the unit. It can lag behind getNodePosition while the node moves, until
// the next refreshDepth.
Vec2 HeroBattleSo::getShowPosition() const {
    return _vo->getPosition();
}

Vec2 HeroBattleSo::getOriginPosition() const {
    return _vo->getOriginPosition();
}

Vec2 HeroBattleSo::getHitedStandPosition() const {
    return _vo->getHitedStandPosition();
}

int HeroBattleSo::getOffsetZ() const {
    return _zorderOffset + (_isAttackAction ? kActingLift : 0);
}

int HeroBattleSo::getLocalZorder() const {
    return _node ? _node->getZOrder() : 0;
}

// An empty name stands for the unit's default attack action. Without a body the answer is 1.
double HeroBattleSo::getActionDuration(const std::string& action) const {
    return _bodyRo ? _bodyRo->getDuration(action.empty() ? _vo->getDefaultAttackAction() : action) : 1;
}

// Green for buffs of type 1, yellow for the rest. An unknown id or a figure without a head shows
// nothing.
void HeroBattleSo::showBuffTips(int buffId) {
    if (const auto buff = ConfigManager::getBuffCfg(buffId); buff && _head)
        _head->addTip(buff->name, buff->buff_type == kGoodBuff ? ColorUtil::GREEN2 : ColorUtil::YELLOW2);
}

void HeroBattleSo::showSkillTips(int skillId) {
    if (const auto skill = ConfigManager::getHeroSkillConfig(skillId)) showTxtTips(skill->name);
}

void HeroBattleSo::showTxtTips(std::string text) {
    if (_head) _head->addTip(std::move(text), ColorUtil::GREEN2);
}

// The step is bound to the figure's life, so a timer that fires late does not touch a figure that
// is gone.
int HeroBattleSo::after(double seconds, Callback<> step) {
    return TimerManager::get().delayToTime(whileAlive(std::move(step)), seconds);
}
