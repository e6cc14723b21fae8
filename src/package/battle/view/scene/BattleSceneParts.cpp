/*
 * Holds small helpers that build pieces of the battle scene: copies of template widgets, buff
 * animations and talk bubbles. They keep no state, and the two that create something hand it back
 * to the caller.
 */
#include "package/battle/view/scene/BattleSceneParts.h"

#include "core/timer/Timer.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "platform/qx/RichLabel.h"

Ref<Widget> cloneBeside(const Widget& original, std::string name) {
    const Ref<Widget> copy = original.clone();
    copy->setName(std::move(name));
    copy->setVisible(true);
    original.getParentWidget()->addChild(copy);
    return copy;
}

Ref<SpineAnimationRo> addBuffMark(Node& layer, const BattleBuffVo& buff, Vec2 position, bool mirrored) {
    const bool loops = buff.getIsLoop();
    const auto mark = SpineAnimationRo::create(buff.getEffectName(), {.action = subActionOf(buff.getEffectSubName()),
                                                                      .autoDestroy = !loops,
                                                                      .releaseTexture = buff.getIsSceneEffect()});
    mark->setParent(layer);
    mark->setPosition(position);
    mark->setAnimationFlip(mirrored);
    // A delayed mark is stopped at once and played by a timer on its own node, so it does not move
    // before its time.
    if (buff.getDelayShowTime() > 0) {
        mark->stop();
        performWithDelay(mark->getNode(), detached([mark, loops] { mark->play(loops); }), buff.getDelayShowTime());
    }
    return mark;
}

void fillTalkBubble(Widget& bubble, std::string_view text, Color color) {
    constexpr double kTextBottom = 22, kBorder = 20;
    const auto label = bubble.find<RichLabel>("rlab_bubble");
    label->setTextColor(color);
    label->setText(text);
    // Measured after the text is set, as the size depends on it. A text 60 high gives a background
    // of 80.
    const double height = label->getTextSize().height;
    label->setHeight(height);
    label->setPositionY(kTextBottom);
    bubble.find("img_bubbleBg")->setHeight(height + kBorder);
}
