#pragma once

#include <array>
#include <deque>
#include <map>

#include "base/Object.h"
#include "package/battle/view/BattleFlyTextLayer.h"
#include "package/onhook/view/IdleRewardFlight.h"

class HeroBattleSo;
struct SkillAction;
struct SkillDisplay;

/// The figures of the idle fight, for one opening of the stage screen. The grid has three lanes; monsters walk in along
/// those that hold a hero, and the foremost hero of the lane strikes them down as they arrive.
class IdleFight : public Object {
public:
    /// `field` has the layers and markers of "ui/on_hook_map.ui".
    IdleFight(const Ref<Widget>& field, const OnHookMapArgs& rewards);

    /// Lines the heroes up and sends the first monster.
    void start();
    void update(int frame, double delta);

    /// By grid cell.
    const std::map<int, Ref<HeroBattleSo>>& getHeroes() const { return _heroes; }

private:
    static constexpr int kLanes = 3;

    struct Lane {
        Ref<HeroBattleSo> striker, monster;
        double attackValue = 0;
    };

    void onDestroy() override;

    Ref<Widget> marker(int side, int cell) const;
    /// Puts the first figure of the queue on screen; a monster sets off at once.
    void placeNext(std::deque<Ref<HeroBattleSo>>& queue);
    void after(double seconds, Callback<> step);
    void sendWave();
    void spawnMonster();
    void removeMonster(int lane);
    void prepareAttack(int lane);
    void playAction(int lane, const Ref<const SkillDisplay>& attack, int index);
    void hit(int lane, const SkillAction& action, bool kills);

    Ref<Widget> _heroLayer, _backLayer, _frontLayer;
    BattleFlyTextLayer _numbers;
    Ref<IdleRewardFlight> _rewards;
    std::map<int, Ref<HeroBattleSo>> _heroes;
    std::array<Lane, kLanes> _lanes;
    /// Indices into `_lanes`.
    std::vector<int> _mannedLanes;
    /// Figures are put on screen one at a time, to spread the work over several frames.
    std::deque<Ref<HeroBattleSo>> _heroQueue, _monsterQueue;
};
