/*
 * Keeps the figures of a battle scene and plays what happens among them. createHeros reads the
 * units from the record, makes a figure for each and queues its id; buildNextFigure then builds or
 * redraws one figure a call, which spreads the work out. Later steps find figures by unit id and
 * have to cope with one that is gone. Hits are written to the units, while the marks of side-wide
 * buffs are compared with the record at each refresh. Figures, marks and backdrop textures are
 * released when the field is destroyed.
 */
#include "package/battle/view/scene/BattleField.h"

#include "base/Ranges.h"
#include "core/base/TextureCache.h"
#include "core/timer/TimerManager.h"
#include "core/utils/ColorUtil.h"
#include "core/utils/PathUtil.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/HurtVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/model/vo/OnHookInfoVo.h"
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"
#include "platform/engine/Action.h"

namespace {

/// Where the units without a marker wait, out of sight.
constexpr Vec2 kWings{10000, 800};
// The body position that puts a buff's mark into the back layer; others go to the front.
constexpr int kBehindUnits = -1;
constexpr int kBubbleOrder = 100;

// Picture paths, either one whole picture or a stage with its foreground. An empty path hides its
// widget.
struct Backdrop {
    std::string single, stage, stageFront;
};

// A story battle with progress takes the pair of its current level, or nothing if that level has
// no config. Otherwise the battle type picks the single picture.
Backdrop backdropOf(const OneBattleDataVo& battle) {
    const OnHookModel& stages = OnHookController::get().getModel();
    const Ref<OnHookInfoVo> progress = battle.is(BATTLE_TYPE::Story) ? stages.getOnHookInfoVo() : nullptr;
    if (!progress)
        return {PathUtil::getBattleBg(BattleController::get().getModel().getBattleSceneBg(battle.getBattleType()))};
    const auto stage = stages.getLevelCfgVo(progress->getCurLevelId());
    if (!stage) return {};
    return {"", PathUtil::getOnHookBg(stage->getMapId()), PathUtil::getOnHookFg(stage->getMapId())};
}

}  // namespace

// The layers have to be listed in the order of BattleLayer, which getLayer uses as the index. They
// are looked up through the member, because the parameter has been moved from.
BattleField::BattleField(Ref<Widget> container, Ref<OneBattleDataVo> battle)
    : _container(std::move(container)),
      _battle(std::move(battle)),
      _layers{_container->find("wt_layerBack"), _container->find("wt_layerHero"), _container->find("wt_layerFront"),
              _container->find("wt_layerFrontUp")},
      _flyTexts(_container->find("wt_layerFlyText")) {}

void BattleField::onDestroy() {
    // The maps are emptied before their contents are destroyed, so a lookup made meanwhile finds
    // nothing half destroyed.
    for (const auto& [side, marks] : std::exchange(_sideMarks, {}))
        for (const auto& [buffId, mark] : marks) mark.effect->destroy(true);
    for (const auto& [id, figure] : std::exchange(_figures, {})) figure->destroyRo();
    for (const std::string& path : _backdropPaths) TextureCache::get().removeTexture(path);
}

void BattleField::refreshBattleBg() {
    const auto show = [this](std::string_view name, const std::string& path) {
        const Ref<Widget> picture = _container->find(name);
        picture->setPicture(path);
        picture->setVisible(!path.empty());
        // Remembered so that onDestroy can drop the texture. After a change of backdrop the
        // earlier path stays in the list until then.
        if (!path.empty()) insertUnique(_backdropPaths, path);
    };
    const Backdrop backdrop = backdropOf(*_battle);
    show("img_scenebg", backdrop.single);
    show("img_scenebg2", backdrop.stage);
    show("img_scenefront", backdrop.stageFront);
}

void BattleField::update(double delta) {
    // A figure's update must not remove its own entry, as that would break this loop.
    for (const auto& [id, figure] : _figures) figure->update(delta);
    _flyTexts.update(delta);
}

void BattleField::after(double seconds, Callback<> step) {
    TimerManager::get().delayToTime(whileAlive(std::move(step)), seconds);
}

Vec2 BattleField::placeOf(BattleSide side, int position) const {
    const auto marker = getLayer(BattleLayer::Hero)->getChild(fmt::format("wt{}_{}", int(side), position));
    // Without a marker the place is x -10000 for the left side and 10000 for the right, both at y
    // 800.
    return marker ? marker->getPosition() : Vec2{side == BATTLE_LEFT ? -kWings.x : kWings.x, kWings.y};
}

void BattleField::createHeros() {
    _buildQueue.clear();
    for (const Ref<HeroBattleVo>& unit : _battle->getHeroList()) {
        unit->setOrigin(placeOf(unit->getSide(), unit->getPos()));
        Ref<HeroBattleSo>& figure = _figures[unit->getId()];
        // The same id may come with a new unit object. The old figure shows the old object, so it
        // is replaced; with the same object it is kept and only redrawn later.
        if (figure && figure->getVo() != unit) std::exchange(figure, nullptr)->destroyRo();
        if (!figure) figure = make<HeroBattleSo>(unit, _battle);
        _buildQueue.push_back(unit->getId());
    }
}

bool BattleField::buildNextFigure() {
    if (_buildQueue.empty()) return false;
    const Ref<HeroBattleSo> figure = getSoById(_buildQueue.front());
    _buildQueue.pop_front();
    // The figure may have been removed while its id waited. True is still right, since others may
    // be queued behind it.
    if (!figure) return true;

    if (figure->isPlaced()) {
        figure->refeshHeroShow();
        figure->refreshDiedState();
    } else {
        figure->createRo(getLayer(BattleLayer::Hero), getLayer(BattleLayer::Back), getLayer(BattleLayer::Front));
        // enterFigures has already run, so a latecomer has to make its entrance by itself.
        if (_haveEntered) figure->playEnterBattleAnimation();
    }
    return true;
}

void BattleField::enterFigures() {
    _haveEntered = true;
    for (const auto& [id, figure] : _figures) figure->playEnterBattleAnimation();
}

void BattleField::refresDestroyHeros() {
    std::erase_if(_figures, [this](const auto& entry) {
        if (_battle->getHeroVo(entry.first) && !entry.second->getIsDied()) return false;
        // Destroyed here, because erasing the entry only lets go of the reference.
        entry.second->destroyRo();
        return true;
    });
}

void BattleField::refreshHerosDeadShow() {
    // A figure that is still queued has not been through createRo and is passed over.
    for (const auto& [id, figure] : _figures)
        if (figure->isPlaced()) figure->refreshDiedShow();
}

Ref<HeroBattleSo> BattleField::getSoById(int unitId, bool aliveOnly) const {
    const Ref<HeroBattleSo> figure = getOr(_figures, unitId);
    return figure && !(aliveOnly && figure->getIsDied()) ? figure : nullptr;
}

void BattleField::applyHit(const HurtVo& hurt, int attackNumber) {
    const Ref<HeroBattleVo> unit = _battle->getHeroVo(hurt.getUpdateId());
    if (!unit) return;
    // Kept so that a late hit can be undone in this one respect. If attack 2 has left 300 hit
    // points and a hit of attack 1 lands afterwards, setHurt still runs with its other results,
    // but the 300 are put back.
    const Amount hp = unit->getHp();
    unit->setHurt(hurt);
    if (!hurt.getIsChangeHpType()) return;
    // Starts at 0 for a new unit, below the first attack number, 1. Hits of the same attack have
    // equal numbers, so they add up.
    int& latest = _lastHpAttack[unit->getId()];
    if (attackNumber < latest) unit->setHp(hp);
    latest = std::max(latest, attackNumber);
}

Ref<SpineAnimationRo> BattleField::playSceneEffect(const BattleSceneEffect& effect) {
    // A field that has been destroyed plays nothing either, so callers have to expect null.
    if (!namesSomething(effect.name) || isDestroyed()) return nullptr;
    const auto animation = SpineAnimationRo::create(
        effect.name, {.action = subActionOf(effect.subAction), .autoDestroy = true, .releaseTexture = true});
    const bool mirrored = effect.mirrored && !contains(BattleDefine::NO_FLIP_EFFECTS, effect.name);
    animation->setParent(*getLayer(effect.layer), effect.order);
    animation->setPosition(effect.position);
    // A negative horizontal scale does the mirroring; the effects in NO_FLIP_EFFECTS are exempt.
    animation->getNode()->setScale(mirrored ? -effect.scale : effect.scale, effect.scale);
    animation->setRotation(effect.rotation);
    if (effect.time > 0) animation->setDuration(effect.time);
    return animation;
}

void BattleField::refreshBuffShow() {
    const auto buffs = _battle->getSceneShowBuffDic();
    refreshSideMarks(BATTLE_LEFT, buffs.left);
    refreshSideMarks(BATTLE_RIGHT, buffs.right);
}

void BattleField::refreshSideMarks(BattleSide side, const std::map<int, Ref<BattleBuffVo>>& buffs) {
    std::map<int, SideMark>& marks = _sideMarks[side];
    // Marks whose buff has ended go first. The entry is erased at once even if its effect still
    // fades, so the closing step holds a reference of its own and destroys the effect when the
    // fade is over.
    std::erase_if(marks, [&](const auto& entry) {
        if (buffs.contains(entry.first)) return false;
        const auto& [effect, fadeoutTime] = entry.second;
        if (fadeoutTime > 0)
            effect->runAction(act::sequence(act::fadeOut(fadeoutTime),
                                            act::call(detached([faded = effect] { faded->destroy(true); }))));
        else
            effect->destroy(true);
        return true;
    });

    const bool isRight = side == BATTLE_RIGHT;
    for (const auto& [id, buff] : buffs) {
        // A mark that is already there is left alone, so its animation does not start again at
        // each refresh.
        if (marks.contains(id) || !namesSomething(buff->getEffectName())) continue;
        // The horizontal offset is mirrored: 40 lies 40 to the right of the centre for the right
        // side and 40 to the left for the left side.
        const Vec2 offset{isRight ? buff->getOffsetX() : -buff->getOffsetX(), buff->getOffsetY()};
        Widget& layer = *getLayer(buff->getBodyPos() == kBehindUnits ? BattleLayer::Back : BattleLayer::Front);
        marks[id] = {addBuffMark(layer, *buff, BattleDefine::BATTLESCENE_CENTER_POS + offset, isRight),
                     buff->getFadeoutTime()};
    }
}

void BattleField::playOneTalkBubble(int unitId, std::string_view text) {
    const Ref<HeroBattleSo> figure = getSoById(unitId);
    if (!figure) return;
    const bool isLeft = figure->getVo()->getIsLeftSide();
    // The templates differ by side. The running number gives each copy its own name, so bubbles
    // can overlap in time.
    const Ref<Widget> bubble =
        cloneBeside(*getLayer(BattleLayer::Front)->find(isLeft ? "wt_talkbubble" : "wt_talkbubble2"),
                    fmt::format("bubbleTips{}", ++_bubbleCount));
    fillTalkBubble(*bubble, text, isLeft ? ColorUtil::BLACK : ColorUtil::RED);
    bubble->setPosition(figure->getShowPosition() + Vec2{isLeft ? 0 : -30, figure->getVo()->getHeroModelHeight() + 30});
    bubble->setZOrder(kBubbleOrder);
    bubble->setScale(0);
    bubble->setAlpha(0.1);
    // Grows for 0.3 s, stands for 1 s, shrinks for 0.3 s and then removes itself, 1.6 s in all.
    bubble->runAction(act::sequence(act::spawn(act::scaleTo(0.3, 1), act::fadeIn(0.3)), act::delay(1),
                                    act::spawn(act::scaleTo(0.3, 0), act::fadeOut(0.3)), act::removeSelf()));
}
