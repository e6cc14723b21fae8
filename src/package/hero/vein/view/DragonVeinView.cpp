/*
 * Shows the running step of the dragon vein, and lets the player raise its next attribute. The
 * model object that active fetches into _vein is the single source for icons, panel and button, so
 * active must run before anything reads it, and setUp before active, because the opening animation
 * needs _homes. Pointer and bubbles belong to a lock: lock hides them, lockFor and celebrateStep
 * keep it for a while, and unlock places them anew. A level-up click only sends a request; the
 * icons change when the update event reaches onUpgraded.
 */
#include "package/hero/vein/view/DragonVeinView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/global/GlobalEvents.h"
#include "package/hero/vein/HeroVeinController.h"
#include "package/hero/vein/HeroVeinEvents.h"
#include "package/hero/vein/model/HeroVeinModel.h"
#include "package/hero/vein/model/vo/DragonDestinyVo.h"
#include "package/tips/TipsController.h"
#include "platform/engine/Action.h"

using UpState = GuildSkillVo::UpState;

namespace {

constexpr TextId kTitle{608801}, kStep{58070}, kHelp{608803}, kAtTop{51152}, kLevelNeeded{608802};

constexpr auto kGround = "E55038_QM", kBurst = "E55039_QM", kGlow = "E55040_QM", kStepDone = "E55041_QM";
constexpr double kGroundAlpha = 155.0 / 255;

/// The icons of the left come out of the fourth, those of the right out of the fifth.
constexpr int kLeftIcons = 4;
constexpr double kSpreadSeconds = 0.3, kOpeningSeconds = 0.4, kUpgradeSeconds = 0.3;
constexpr double kArrowSeconds = 0.5;
/// Each sets out towards the icon.
constexpr std::array kArrowMoves{Vec2{0, -10}, Vec2{10, 0}, Vec2{0, 10}, Vec2{-10, 0}};
/// How far a bubble's foot reaches into the icon's corner.
constexpr double kBubbleOverlap = 15;

// The gain of one level, as signed text. The config row is dereferenced unchecked, so the
// attribute id must have one.
std::string gainOf(int attr) {
    const Amount gain = ConfigManager::getDragonDestinySkillCfg(attr)->add;
    return setAttrPercentStr(attr, static_cast<double>(gain), true);
}

}  // namespace

void DragonVeinView::bindAllEvents() {
    onClick("btn_act", &DragonVeinView::onLevelUpClick);
    onClick("btn_attrInfo", [] { HeroVeinController::get().openDragonVeinAllAttrTipsView(); });
    bindHelpButton(find("btn_help"), kHelp);
    for (int index = 0; index < std::ssize(_icons); ++index) {
        // The index is captured by value, and the attribute is looked up at the click, since _vein
        // is not set until active.
        onClick(_icons[index], [this, index] {
            const int attr = at(_vein->getSkillAttrList(), index);
            TipsController::get().openHelpTipsView(
                getAttrName(attr) + " " + ColorUtil::getColorTxt(gainOf(attr), "#67de45"), *_icons[index]);
        });
    }
}

void DragonVeinView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateDragonDestinyInfo, &DragonVeinView::onUpgraded);
    // Holdings and player level decide only whether the next level can be bought, so the icons and
    // rows are left alone.
    addGlobalEventHandlers(&DragonVeinView::refreshButton, Event::HOLDINGS_UPDATE, Event::UPDATE_LEVEL);
}

void DragonVeinView::setUp() {
    // Taken before any icon moves; spreadIcons and deactive both bring the icons back to these
    // positions.
    _homes = mapped(_icons, &Widget::getPosition);
    for (const Ref<Widget>& icon : _icons)
        Game().UIEffect.addSpineRo(*icon, kGround, {.loop = true})->setAlpha(kGroundAlpha);
    for (std::size_t index = 0; const Ref<Widget>& arrow : _pointer->findNumbered("img_arrow")) {
        // Out and back cancel each other, so an arrow does not drift: the first goes 10 down in
        // half a second and returns in the next.
        const Vec2 move = at(kArrowMoves, index++);
        arrow->runAction(
            act::repeatForever(act::sequence(act::moveBy(kArrowSeconds, move), act::moveBy(kArrowSeconds, move * -1))));
    }
}

void DragonVeinView::active() {
    _vein = HeroVeinController::get().getModel().getDragonDestinyInfo();
    refreshIcons();
    refreshPanel();
    spreadIcons();
}

void DragonVeinView::deactive() {
    // A view closed during the opening animation would otherwise keep icons halfway, so each is
    // stopped first and then put home.
    for (std::size_t index = 0; index < _icons.size(); ++index) {
        _icons[index]->stopAllActions();
        _icons[index]->setPosition(_homes[index]);
    }
    Game().UIEffect.removeSpine(*find("wt_effect"), kStepDone);
    _unlocking = nullptr;
}

void DragonVeinView::spreadIcons() {
    for (int index = 0; index < std::ssize(_icons); ++index) {
        // Icons 0 to 3 start at the home of icon 3, the others at that of icon 4; icons 3 and 4
        // therefore stay where they are.
        _icons[index]->setPosition(at(_homes, index < kLeftIcons ? kLeftIcons - 1 : kLeftIcons));
        _icons[index]->runAction(act::moveTo(kSpreadSeconds, _homes[index]));
    }
    // The lock of 0.4 seconds outlasts the spreading of 0.3, so the pointer appears beside icons
    // that have come to rest.
    lockFor(kOpeningSeconds);
}

// Works out which icon was just raised from the state after the upgrade. With three raised, the
// last is index 2. When the count is back at 0 and the level is above 0, a step was completed and
// the last of the eight icons, index 7, is meant. At 0 and level 0 the result is -1, and no burst
// is shown.
void DragonVeinView::onUpgraded() {
    const int raised = _vein->getSkillIndex();
    const bool completesStep = raised == 0 && _vein->getSkillLv() > 0;
    const int last = (completesStep ? static_cast<int>(_icons.size()) : raised) - 1;
    if (completesStep) {
        // Only the last icon is lit here. A full refresh would already darken the row for the new
        // step, so celebrateStep leaves that until its animation has played.
        setLit(last, true);
        celebrateStep();
    } else {
        refreshIcons();
        lockFor(kUpgradeSeconds);
    }
    if (last >= 0) Game().UIEffect.addSpineRo(*_icons[last], kBurst);
    refreshPanel();
}

void DragonVeinView::refreshIcons() {
    for (int index = 0; index < std::ssize(_icons); ++index)
        setLit(index, _vein->getIsMaxLvl() || index < _vein->getSkillIndex());
}

// File names count from 1: index 0 shows drogon_vein_skill1.png when lit and
// drogon_vein_skill1_1.png when not. The glow is looked up first, so that lighting a lit icon
// again does not stack a second one.
void DragonVeinView::setLit(int index, bool isLit) {
    Widget& icon = *at(_icons, index);
    icon.setPicture(fmt::format("drogon_vein_skill{}{}.png", index + 1, isLit ? "" : "_1"));
    if (!isLit)
        Game().UIEffect.removeSpine(icon, kGlow);
    else if (!Game().UIEffect.findSpine(icon, kGlow))
        Game().UIEffect.addSpineRo(icon, kGlow, {.loop = true});
}

void DragonVeinView::celebrateStep() {
    // This lock has no timer; the end of the animation's first loop releases it, after the icons
    // have been redrawn for the new step.
    lock();
    Game()
        .UIEffect.addSpineRo(*find("wt_effect"), kStepDone)
        ->animation->registerOneLoopCompleteHandler(whileAlive([this] {
            refreshIcons();
            unlock();
        }));
}

void DragonVeinView::lock() {
    // A pending unlock is cancelled, or the timer of an earlier lock would end the new one too
    // soon.
    if (_unlocking) stopDelayCallback(std::exchange(_unlocking, nullptr));
    _isLocked = true;
    for (const Ref<Widget>& part : {_pointer, _leftBubble, _rightBubble}) part->setVisible(false);
}

void DragonVeinView::lockFor(double seconds) {
    // Must come before the timer is stored, since lock cancels whatever _unlocking holds.
    lock();
    _unlocking = delayCallback(seconds, &DragonVeinView::unlock);
}

void DragonVeinView::unlock() {
    // The timer has fired or was never set, so its handle is dropped and the next lock has nothing
    // to stop.
    _unlocking = nullptr;
    _isLocked = false;
    placePointer();
}

void DragonVeinView::placePointer() {
    // With nothing left to raise, the pointer and both bubbles stay hidden, as lock left them.
    if (_vein->getIsMaxLvl()) return;
    const int index = _vein->getSkillIndex(), attr = _vein->getNextSkillIndexAttrID();
    const bool isLeft = index < kLeftIcons;
    const Widget& icon = *at(_icons, index);
    // For an icon of 100 by 100 this is (35, 35). A left icon has its bubble at +35 across and a
    // right one at -35, so bubbles lean towards the middle.
    const Vec2 corner{icon.getWidth() / 2 - kBubbleOverlap, icon.getHeight() / 2 - kBubbleOverlap};
    _pointer->setVisible(true);
    _pointer->setPosition(_homes[index]);

    const Ref<Widget>& bubble = isLeft ? _leftBubble : _rightBubble;
    bubble->setVisible(true);
    bubble->setPosition(_homes[index] + Vec2{isLeft ? corner.x : -corner.x, corner.y});
    bubble->find<Label>("lab_attrName")->setText(getAttrName(attr) + " " + gainOf(attr));
}

void DragonVeinView::refreshPanel() {
    find<Label>("lab_stepInfo")->setText(lang(kTitle) + " " + lang(kStep, _vein->getSkillLv()));
    for (std::size_t index = 0; const Ref<Widget>& row : findNumbered("wt_attr")) {
        const int attr = at(_vein->getSkillAttrList(), index++);
        showAttrRow(*row, attr, setAttrPercentStr(attr, _vein->getAttrValueList()[attr], true));
    }
    const bool isAtTop = _vein->getIsMaxLvl();
    // At the top the config of a next level is not consulted, and an empty cost is shown.
    _cost->show(isAtTop ? ItemCounts() : _vein->getNextUpLvlSkillCfg()->cost);
    find("img_maxIcon")->setVisible(isAtTop);
    refreshButton();
}

void DragonVeinView::refreshButton() {
    const UpState state = _vein->getUpLvlState();
    find("btn_act")->setGray(state != UpState::Ready);
    _notice->setVisible(state == UpState::Top || state == UpState::LevelTooLow);
    // Set even while the notice is hidden; onLevelUpClick reuses this text as its tip in the two
    // states that show it.
    _notice->setText(state == UpState::Top ? lang(kAtTop) : lang(kLevelNeeded, _vein->getNextUpLvlSkillCfg()->role_lv));
}

void DragonVeinView::onLevelUpClick() {
    // A grey button still takes clicks. Top and a low player level answer with a tip; every other
    // state, also one that is not Ready, goes on to the cost slot, and the request is sent only if
    // pay succeeds.
    if (_isLocked) return;
    const UpState state = _vein->getUpLvlState();
    if (state == UpState::Top || state == UpState::LevelTooLow)
        TipsController::get().showTips(_notice->getText());
    else if (_cost->pay())
        HeroVeinController::get().reqUpDragonDestiny(_vein->getSkillType());
}
