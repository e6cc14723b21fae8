#pragma once

#include <deque>
#include <map>

#include "package/battle/view/BattleFlyTextLayer.h"
#include "package/battle/view/scene/BattleSceneParts.h"

class HeroBattleSo;
class HurtVo;
class OneBattleDataVo;

enum class BattleLayer { Back, Hero, Front, FrontUp };

struct BattleSceneEffect {
    std::string name, subAction;
    /// Of its one pass; 0 keeps its own length.
    double time = 0;
    Vec2 position;
    bool mirrored = false;
    BattleLayer layer = BattleLayer::Back;
    double scale = 1, rotation = 0;
    int order = 0;
};

/// The ground of one opening of the battle scene: backdrop, figures, and whatever is played among them. Steps that are
/// delayed through it end with it.
class BattleField : public Object {
public:
    BattleField(Ref<Widget> container, Ref<OneBattleDataVo> battle);

    void refreshBattleBg();
    void update(double delta);
    void after(double seconds, Callback<> step);

    /// Gives each unit of the record its place and a figure, and queues them all for building.
    void createHeros();
    /// Builds or redraws the next one; false when none waits.
    bool buildNextFigure();
    /// They all come on the field, and from now on so does each that is built.
    void enterFigures();
    /// Removes the figures of units that are gone or dead.
    void refresDestroyHeros();
    void refreshHerosDeadShow();
    /// Null when there is none.
    Ref<HeroBattleSo> getSoById(int unitId, bool aliveOnly = false) const;

    /// A number for an attack that begins now; later ones get higher numbers.
    int nextAttackNumber() { return ++_attackCount; }
    /// The unit takes the hit. One that lands late leaves the hit points that a later attack has set.
    void applyHit(const HurtVo& hurt, int attackNumber);

    /// Plays it once. Null for an effect without a name.
    Ref<SpineAnimationRo> playSceneEffect(const BattleSceneEffect& effect);
    /// Brings the marks of the buffs that cover a whole side up to date.
    void refreshBuffShow();
    void playOneTalkBubble(int unitId, std::string_view text);

    const Ref<Widget>& getLayer(BattleLayer layer) const { return _layers.at(static_cast<std::size_t>(layer)); }
    BattleFlyTextLayer& getFlyTexts() { return _flyTexts; }

private:
    struct SideMark {
        Ref<SpineAnimationRo> effect;
        double fadeoutTime = 0;
    };

    void onDestroy() override;
    Vec2 placeOf(BattleSide side, int position) const;
    void refreshSideMarks(BattleSide side, const std::map<int, Ref<BattleBuffVo>>& buffs);

    Ref<Widget> _container;
    Ref<OneBattleDataVo> _battle;
    std::array<Ref<Widget>, 4> _layers;
    BattleFlyTextLayer _flyTexts;
    std::vector<std::string> _backdropPaths;

    /// By unit id, as the next two.
    std::map<int, Ref<HeroBattleSo>> _figures;
    std::deque<int> _buildQueue;
    std::map<int, int> _lastHpAttack;
    /// By side and buff id.
    std::map<BattleSide, std::map<int, SideMark>> _sideMarks;
    int _attackCount = 0, _bubbleCount = 1;
    bool _haveEntered = false;
};
