/*
 * Tests nodes, their actions, the scheduler and key input through whole director frames. Most
 * tests let callbacks add marks to one shared string, so that a single comparison shows what ran,
 * how often and in which order. Others read positions and live counts after frames of chosen
 * lengths.
 */
#include "platform/engine/Action.h"
#include "platform/engine/EngineFixture.h"
#include "platform/engine/LiveCounts.h"
#include "platform/engine/Scheduler.h"

namespace {

class EngineNode : public EngineFixture {
protected:
    Ref<Action> note(char mark) {
        return act::call(detached([this, mark] { trace += mark; }));
    }

    std::string trace;
};

TEST_F(EngineNode, ConvertsPointsThroughAnchorScaleAndClockwiseRotation) {
    const auto parent = add(), child = make<Node>();
    parent->setContentSize({100, 40});
    parent->setPosition(200, 300);
    parent->setScale(2);
    parent->setRotation(90);
    parent->addChild(child);
    child->setPosition(100, 20);
    // The anchor is the middle, (50, 20), so the child lies 50 to its right. Scale makes that 100
    // and the clockwise quarter turn points it down: (200, 300 - 100). The next line goes the
    // other way: (40, 100) turns back to (-100, 40), halves to (-50, 20), and the anchor makes it
    // (0, 40).
    EXPECT_LT((child->convertToWorldSpace({}) - Vec2(200, 200)).length(), 1e-9);
    EXPECT_LT((parent->convertToNodeSpace({240, 400}) - Vec2(0, 40)).length(), 1e-9);

    // A scale of 0 has no inverse. The converted point must fall outside the content, or an
    // invisible node would be hit at its own position.
    parent->setScale(0);
    EXPECT_FALSE(Rect(0, 0, 100, 40).contains(parent->convertToNodeSpace({200, 300})));
    EXPECT_THROW(child->addChild(parent), Error);
}

TEST_F(EngineNode, KeepsChildrenInOrderOfDepthThenArrival) {
    const auto parent = add();
    for (const auto& [name, order] : {std::pair{"a", 1}, {"b", 0}, {"c", 1}, {"d", -1}}) {
        const auto child = make<Node>();
        child->setName(name);
        parent->addChild(child, order);
    }
    // The order so far is d, b, a, c. A new depth counts as a new arrival, so b goes behind c,
    // which gives d, a, c, b. Adding a once more keeps its depth but moves it to the end.
    parent->getChildByName("b")->setZOrder(1);
    parent->addChild(parent->getChildren()[1]);
    for (const auto& child : parent->getChildren()) trace += child->getName();
    EXPECT_EQ(trace, "dcba");
}

TEST_F(EngineNode, DestroyingBreaksCyclesAndLeavesTheNodeInert) {
    {
        const auto parent = add(), child = make<Node>();
        parent->addChild(child);
        // The callback is bound to the parent, which holds the child that runs the action. The
        // three actions counted are the sequence, the delay and the call.
        child->runAction(act::sequence(act::delay(1), act::call(parent->bind([] {}))));
        EXPECT_EQ(LiveCounts::get().actions(), 3);
        parent->destroy();
        EXPECT_FALSE(child->runAction(note('x'))->isRunning());
        director.getRunningScene()->addChild(child);
    }
    // Longer than the delay, so a surviving action would have run. The one node left is the scene:
    // adding the destroyed child to it did not keep that child.
    director.frame(2);
    EXPECT_EQ(LiveCounts::get().nodes(), 1);
    EXPECT_EQ(LiveCounts::get().actions(), 0);
}

TEST_F(EngineNode, ActionsWaitOutsideTheSceneAndFollowTheTimeScale) {
    const auto node = add();
    node->runAction(act::moveBy(4, {400, 0}));
    director.frame(1);
    node->removeFromParent();
    director.frame(1);
    // The move covers 100 per second, and the second spent outside the scene does not count. Back
    // in the scene, one second at double speed adds 200.
    EXPECT_EQ(node->getPositionX(), 100);
    director.getRunningScene()->addChild(node);
    Scheduler::get().setTimeScale(2);
    director.frame(1);
    EXPECT_EQ(node->getPositionX(), 300);
}

TEST_F(EngineNode, SequencesAndRepeatsCarryLeftoverTime) {
    const auto node = add();
    node->runAction(act::repeat(act::sequence(act::moveBy(0.005, {10, 0}), note('.')), 6));
    // Three rounds take 0.015, and the remaining 0.0025 is half of the fourth move: 30 + 5. The
    // next frame ends exactly at 0.03, the time of six rounds.
    director.frame(0.0175);
    EXPECT_NEAR(node->getPositionX(), 35, 1e-6);
    EXPECT_EQ(trace, "...");
    director.frame(0.0125);
    EXPECT_EQ(node->getPositionX(), 60);
    EXPECT_EQ(trace, "......");
    EXPECT_EQ(director.countRunningActions(), 0);
}

TEST_F(EngineNode, ActionsReachTheirValues) {
    // Worked at a quarter of the time: easing in gives 0.25² · 160 = 10, and easing out gives
    // √0.25 · 160 = 80. The first of two jumps is at its top, 100 + 40 / 4 = 110. The shorter part
    // of the spawn is half done, 10 + 10 = 20. Rotation takes the short way from 0 to 320, 40
    // degrees backwards, so it reads 350.
    const struct {
        Ref<Action> action;
        double (Node::*read)() const;
        double quarter, end;
    } cases[] = {
        {act::easeIn(act::moveTo(1, {160, 0}), 2), &Node::getPositionX, 10, 160},
        {act::easeOut(act::moveTo(1, {160, 0}), 2), &Node::getPositionX, 80, 160},
        {act::easeInOut(act::moveTo(1, {160, 0}), 2), &Node::getPositionX, 20, 160},
        {act::jumpBy(1, {0, 40}, 100, 2), &Node::getPositionY, 110, 40},
        {act::spawn(act::moveBy(1, {40, 0}), act::moveBy(0.5, {20, 0})), &Node::getPositionX, 20, 60},
        {act::rotateTo(1, 320), &Node::getRotation, 350, 320},
        {act::scaleTo(1, 3), &Node::getScaleY, 1.5, 3},
        {act::fadeOut(1), &Node::getAlpha, 0.75, 0},
        {act::turnTo(1, 180), &Node::getRotationY, 45, 180},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(&one - cases);
        const auto node = add();
        node->runAction(one.action);
        director.frame(0.25);
        EXPECT_NEAR(std::invoke(one.read, *node), one.quarter, 1e-9);
        // Far past the end of each action, which must stop exactly on its value, hence the
        // comparison without tolerance.
        director.frame(5);
        EXPECT_EQ(std::invoke(one.read, *node), one.end);
    }
}

TEST_F(EngineNode, ACallMayFailStopOrDestroy) {
    // The failure is reported, but the sequence goes on to its next step.
    add()->runAction(act::sequence(act::call(detached([] { fail("broken"); })), note('a')));
    add()->runAction(act::sequence(note('b'), act::removeSelf(), note('!')));
    const auto node = add();
    const auto replace = node->whileAlive([&] {
        // Stops the spawn that is calling this function, so neither its second part nor the note
        // queued after it may run. The new action starts in the next frame and then runs once in
        // each, hence two marks from three frames.
        node->stopAllActions();
        node->runAction(act::repeatForever(note('c')), 7);
    });
    node->runAction(act::spawn(act::call(replace), note('!')));
    node->runAction(note('!'));
    for (int i = 0; i < 3; ++i) director.frame(0.1);
    node->stopActionByTag(7);
    director.frame(0.1);
    EXPECT_EQ(trace, "abcc");
    expectComplaint("broken");
}

TEST_F(EngineNode, SchedulerAllowsChangesDuringATick) {
    Scheduler& scheduler = Scheduler::get();
    Scheduler::Handle first = 0, victim = 0;
    first = scheduler.schedule(detached([&] {
        // The callback removes itself and then goes on using its captures, so the scheduler must
        // keep it alive until it returns.
        scheduler.unschedule(first);
        scheduler.unschedule(victim);
        // Adds forty entries while the scheduler is in the middle of a tick. They first run in the
        // next tick, and the one with i == 0 alone leaves a mark.
        for (int i = 0; i < 40; ++i) scheduler.schedule(detached([&, i] { trace += i == 0 ? "n" : ""; }));
        fail("broken");
    }));
    victim = scheduler.schedule(detached([&] { trace += '!'; }));
    scheduler.schedule(detached([&] { trace += 's'; }), 0.3);
    scheduler.scheduleUnscaled(detached([&] { trace += 'u'; }), 0.3);
    const auto owner = add();
    scheduler.schedule(owner->whileAlive([&] { trace += '!'; }));
    owner->destroy();
    scheduler.setTimeScale(2);
    // Each frame is 0.2 of scaled time. The interval of 0.3 is reached at 0.4 and, with the rest
    // of 0.1 carried over, again at 0.6. The unscaled one needs all three frames.
    for (int i = 0; i < 3; ++i, trace += '|') director.frame(0.1);
    EXPECT_EQ(trace, "|sn|sun|");
    expectComplaint("broken");
}

TEST_F(EngineNode, InputGoesByPriorityUntilItIsTaken) {
    auto& keys = director.input().keys;
    const auto listener = [&](char mark, bool takes) { return detached([=, this] { return trace += mark, takes; }); };
    keys.listen(listener('a', false), 1);
    // Among equal priorities the later listener is asked first, so b takes the key before c sees
    // it. Once b is removed, the key passes a and c and nobody takes it.
    keys.listen(listener('c', false));
    const int taker = keys.listen(listener('b', true));
    EXPECT_TRUE(keys.send({KeyCode::Escape}));
    keys.remove(taker);
    EXPECT_FALSE(keys.send({KeyCode::Escape}));
    EXPECT_EQ(trace, "abac");
}

}  // namespace
