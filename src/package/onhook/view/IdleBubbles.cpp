/*
 * Shows one speech bubble at a time over a randomly drawn hero of the idle fight. The constructor
 * collects the lines whose level range, both ends included, covers the player's level; update
 * decides by frame number when to speak, draws a hero's cell and a line, and passes them to say.
 * What has not been drawn yet is kept in _cellsLeft and _linesLeft between calls.
 */
#include "package/onhook/view/IdleBubbles.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/view/HeroBattleSo.h"
#include "package/global/KingData.h"
#include "package/onhook/OnHookTables.h"
#include "package/onhook/view/IdleFight.h"
#include "platform/engine/Action.h"

namespace {

constexpr std::array kSpeakingCells{1, 2, 3, 4, 5, 7};
constexpr int kFirstFrame = 30, kStepDecrease = 50, kShortestStep = 560;
constexpr int kOrder = 100;
constexpr double kPopSeconds = 0.3, kHoldSeconds = 3;

/// Takes one out of `left`, which starts over from `all` when it is used up.
template <class T>
T draw(std::vector<T>& left, const std::vector<T>& all) {
    // `all` must not be empty, or there would be nothing to draw after the refill; update checks
    // both of its lists before calling.
    if (left.empty()) left = all;
    const auto drawn = left.begin() + Random::get().between(0, static_cast<int>(left.size()) - 1);
    const T value = *drawn;
    left.erase(drawn);
    return value;
}

}  // namespace

IdleBubbles::IdleBubbles(Ref<Widget> bubbleTemplate) : _template(std::move(bubbleTemplate)) {
    const int level = KingData::get().getLevel();
    for (const HookBubbleCfg& line : ConfigManager::getHookRandomBubble().rows())
        if (line.level_down <= level && level <= line.level_up) _lines.push_back(line.desc);
}

void IdleBubbles::update(int frame, const IdleFight& fight) {
    // The step shrinks by 50 with each bubble, from 700 down to 560. With frames counted up from 1
    // and a hero found each time, bubbles come at frames 30, 650, 1200 and 1680, and from then on
    // every 560 frames.
    if (frame % _talkFrameStep != 0 && frame != kFirstFrame) return;
    const auto cells = filtered(kSpeakingCells, [&](int cell) { return fight.getHeroes().contains(cell); });
    if (cells.empty() || _lines.empty()) return;
    const Ref<HeroBattleSo> hero = getOr(fight.getHeroes(), draw(_cellsLeft, cells));
    // _cellsLeft may still hold a cell from an earlier refill that has no hero now. That cell is
    // used up, but no line is spent and the step stays as it is.
    if (!hero) return;
    _talkFrameStep = std::max(_talkFrameStep - kStepDecrease, kShortestStep);
    say(*hero, draw(_linesLeft, _lines));
}

void IdleBubbles::clear() {
    if (_bubble) std::exchange(_bubble, nullptr)->destroy();
}

void IdleBubbles::say(const HeroBattleSo& hero, TextId line) {
    clear();
    _bubble = _template->clone();
    _bubble->setName(fmt::format("bubbleTips{}", ++_bubbleCount));
    _template->getParent()->addChild(_bubble, kOrder);
    const auto text = _bubble->find<RichLabel>("rlab_text");
    text->setText(lang(line));
    // Measured after setText, since the height follows from the text of this line.
    _bubble->setHeight(text->getTextSize().height + 20);
    _bubble->setPosition(hero.getOriginPosition() + Vec2(30, hero.getVo()->getHeroModelHeight() + 30));
    _bubble->setVisible(true);
    _bubble->setScale(0);
    _bubble->setAlpha(0.1);
    // Grows for 0.3 seconds, stays for 3 and shrinks for 0.3, so a bubble that is not replaced
    // removes itself after 3.6 seconds.
    _bubble->runAction(
        act::sequence(act::spawn(act::scaleTo(kPopSeconds, 1), act::fadeIn(kPopSeconds)), act::delay(kHoldSeconds),
                      act::spawn(act::scaleTo(kPopSeconds, 0), act::fadeOut(kPopSeconds)), act::removeSelf()));
}
