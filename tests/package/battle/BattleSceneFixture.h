#pragma once

#include "package/arena/ArenaController.h"
#include "package/arena/model/ArenaModel.h"
#include "package/battle/BattleFixture.h"
#include "package/battle/view/BattleScene.h"
#include "package/battle/view/HeroBattleSo.h"
#include "platform/engine/animation/SkeletonNode.h"

/// The hand-written fights, on the scene.
class BattleSceneFixture : public BattleFixture {
protected:
    /// On a server of this age the arena would skip them.
    BattleSceneFixture() { ArenaController::get().getModel().setSkipBattle(false); }

    /// A skill whose blow lands at 1.5 s.
    static BattleLogEntry strike(Amount hp, int round = 1) { return blow(kLateHit, hp, round); }

    Ref<OneBattleDataVo> show(SC_BATTLE battle, BattleResend as = BattleResend::Live) {
        battle.isResend = as;
        receive(battle);
        return controller.getIsShowBattleData();
    }
    /// A scene whose figures stand ready and whose record does not play, for `act`.
    Ref<OneBattleDataVo> showStill(const SC_BATTLE& battle = fight({}, BATTLE_TYPE::CoinDup)) {
        model.setDebugMode(true);
        const Ref<OneBattleDataVo> record = show(battle);
        game.advance(3);
        return record;
    }
    void act(const SkillDisplay& display, const BattleLogEntry& entry = blow(kOneSecond, 900)) {
        const auto attack = make<AttackVo>(controller.getIsShowBattleData());
        attack->parseServerData(entry);
        attack->initSkillAction(entry.skill_id);
        attack->setDisplay(make<SkillDisplay>(display));
        controller.playEditorAttack(attack);
    }
    /// An attack without a display.
    void hitAtOnce(std::vector<BattleHit> hits, int round = 1, int attacker = kHero) {
        const auto attack = make<AttackVo>(controller.getIsShowBattleData());
        attack->parseServerData({attacker, 0, round, std::move(hits)});
        controller.playEditorAttack(attack);
    }

    static Ref<BattleScene> scene() { return Game().UI.getOpenUI(UI::BattleScene); }
    static Ref<HeroBattleSo> figure(int unitId) { return scene()->getSoById(unitId); }
    static Amount hpOf(int unitId) { return figure(unitId)->getVo()->getHp(); }
    static bool isSeen(int unitId) { return figure(unitId) && figure(unitId)->getNode()->isVisible(); }
    static bool isHome(int unitId) { return figure(unitId)->getNodePosition() == figure(unitId)->getOriginPosition(); }
    static Ref<Widget> head(int unitId) { return scene()->find(fmt::format("headItem{}", unitId)); }

    /// The animations that lie directly on a layer.
    static std::vector<Ref<Node>> effectsOn(std::string_view layer) {
        std::vector<Ref<Node>> effects;
        for (const Ref<Node>& child : scene()->find(layer)->getChildren())
            if (child.as<SkeletonNode>()) effects.push_back(child);
        return effects;
    }
    /// The floating numbers, oldest first.
    std::vector<std::string> numbers() const {
        std::vector<std::string> texts;
        for (const Ref<Widget>& label : scene()->find("wt_layerFlyText")->getChildWidgets())
            if (label->isVisible()) texts.push_back(game.text(label));
        return texts;
    }
};
