/*
 * Adds spine and frame effects to a 400 by 100 widget through UIEffect, runs its opening and fade
 * motions, and checks the resulting children, position, scale and alpha. Effects sit at the
 * widget's centre, (200, 50), plus an offset. The fixture's advance() moves time in fixed frames,
 * so each check falls on a known moment.
 */
#include "core/UIEffect.h"
#include "core/renderobject/RenderFixture.h"
#include "platform/engine/animation/SkeletonNode.h"
#include "platform/qx/ListBox.h"

namespace {

class UIEffectTest : public RenderFixture {
protected:
    UIEffectTest() { widget->setSize(400, 100); }

    UIEffect effects;
    Ref<Widget> widget = add<Widget>();
};

}  // namespace

TEST_F(UIEffectTest, ASecondAddReusesTheChildInItsPlace) {
    const auto child = effects.addSpineRo(*widget, "E1", {.offset = {5, 0}});
    child->setVisible(false);
    EXPECT_EQ(effects.addSpineRo(*widget, "E1", {.action = "action2", .loop = true, .scale = 2}), child);
    // The second add gives no offset, yet the child stays at 200 + 5. Scale and action come from
    // the new call, and the hidden child is shown again.
    EXPECT_EQ(std::tuple(child->getPosition(), child->getScale(), child->isVisible()),
              std::tuple(Vec2(205, 50), 2.0, true));
    const auto animation = child->animation;
    EXPECT_EQ(animation->getSkeletonNode()->getCurrentAnimation(), "action2");
    widget->destroy();
    EXPECT_TRUE(animation->isDestroyed());
}

TEST_F(UIEffectTest, AnEffectThatRemovesItselfIsGoneWhenItReports) {
    std::optional<bool> gone;
    const Callback<> onDone = detached([&] { gone = widget->getChildren().empty(); });
    EXPECT_EQ(
        effects.addEffectRo(*widget, 1, {.playOnce = true, .removeWhenDone = true, .onDone = onDone})->getPositionX(),
        207);
    // Effect 1 has two frames of 0.25 s, so one play ends at 0.5 s.
    advance(0.7);
    EXPECT_EQ(gone, true);
}

TEST_F(UIEffectTest, EffectsGoWhenTheirRowIsRefilled) {
    const auto list = widget->createChild<ListBox>("list");
    list->setSize(400, 100);
    const auto row = make<Widget>();
    row->setSize(400, 40);
    list->setItemTemplate(row);
    Ref<SpineWidget> glow;
    list->setRows(1, [&](Widget& filled, int) { glow = effects.addSpineRo(filled, "E1"); });
    list->setRows(1, [](Widget& filled, int) { EXPECT_THAT(filled.getChildren(), testing::IsEmpty()); });
    EXPECT_TRUE(glow->isDestroyed());
}

TEST_F(UIEffectTest, OpeningMotionsOvershootAndAFadeOutStartsOver) {
    effects.runLeftToRightAction(*widget);
    EXPECT_EQ(widget->getPositionX(), -200);
    advance(0.1);
    EXPECT_NEAR(widget->getPositionX(), 30, 1e-6);
    effects.runCenterMinToMaxAction(*widget);
    advance(0.2);
    EXPECT_NEAR(widget->getScale(), 1.1, 1e-6);
    effects.runFadeOutAction(*widget, 1);
    advance(0.8);
    effects.runFadeOutAction(*widget, 1);
    // Had the first fade gone on, it would have ended by now (0.8 + 0.5 s). Alpha 0.5 shows that
    // the second call began a new fade.
    advance(0.5);
    EXPECT_NEAR(widget->getAlpha(), 0.5, 1e-6);
    advance(0.6);
    EXPECT_FALSE(widget->isVisible());
}
