/*
 * Presents a draw as a chain of pages: an intro animation, one page for each hero, then a grid of
 * the awards. showResult fills _heroes and starts the chain, with or without the intro;
 * showNextHero takes one hero off per call and goes on to showAwards when none is left. The
 * animations sit in fields that are null until made, and deactive removes them. A repeated draw
 * comes back through the reward event to showResult, which therefore also clears what the last
 * result left.
 */
#include "package/recruit/view/RecruitAwardView2.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/timegift/ActivityTimeGiftController.h"
#include "package/common/Holdings.h"
#include "package/guide/GuideController.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropHero.h"
#include "package/recruit/RecruitController.h"
#include "package/recruit/RecruitEvents.h"
#include "package/recruit/RecruitTexts.h"
#include "package/recruit/model/RecruitModel.h"
#include "platform/engine/Action.h"

using namespace RecruitDefine;

namespace {

constexpr TextId kAgainOne{311}, kAgainTen{312};
constexpr AudioId kAwardSound{2203};

constexpr double kBottomInterval = 2.4, kCenterDelay = 0.24;
constexpr Vec2 kCenterOffset{200, 180};

constexpr CellBlock kAwards{.perRow = 5, .columnStep = 145, .rowStep = 145};
// Award n starts after 0.12 * n s and fades in for 0.2 s; 0.16 s per award after the start, all
// are forced visible. Ten awards end at 1.4 s and are forced at 1.6 s, while a single one has its
// fade cut short at 0.16 s.
constexpr double kAwardStep = 0.12, kAwardFade = 0.2, kAllShownStep = 0.16;
constexpr int kGlowsFromStar = 5;

/// Once, from the start.
Ref<SpineAnimationRo> playAt(Widget& widget, const std::string& effect, Vec2 position, int order) {
    const auto animation = SpineAnimationRo::create(effect);
    animation->setPosition(position);
    animation->setParent(widget, order);
    animation->play(false);
    return animation;
}

// Empties the field before destroying, so that it does not keep a destroyed animation and a null
// check tells whether there is one.
void remove(Ref<SpineAnimationRo>& animation) {
    if (animation) std::exchange(animation, nullptr)->destroy();
}

}  // namespace

void RecruitAwardView2::bindAllEvents() {
    onClick(_heroPage->find("btn_ok"), &RecruitAwardView2::showNextHero);
    onClick(_awardPage->find("btn_ok"), [this] {
        close();
        ActivityTimeGiftController::get().offerStarGift();
    });
    onClick(_again, [this] {
        const RecruitExtract kind = isTen() ? RECRUIT_EXTRACT_TEN : RECRUIT_EXTRACT_ONE;
        RecruitController::get().reqRecruitHero(_result.type, kind, true);
    });
    onClick(_box, &RecruitAwardView2::finishIntro);
}

void RecruitAwardView2::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::RECRUIT_REWARD_UPDATE, &RecruitAwardView2::showResult);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &RecruitAwardView2::updateRemainItem);
}

void RecruitAwardView2::active(const RecruitAwardArgs& args) {
    showResult(args);
    // Set only on opening: _again repeats the draw with the same count, so the label still fits.
    _again->setText(lang(isTen() ? kAgainTen : kAgainOne));
    hideMainChat();
}

void RecruitAwardView2::deactive() {
    for (auto* animation : {&_curtain, &_herald, &_light, &_cardEffect, &_centerEffect, &_bottomEffect})
        remove(*animation);
    restoreMainChat();
}

void RecruitAwardView2::showResult(const RecruitAwardArgs& result) {
    _result = result;
    // The hero pages come from heroList, the closing grid from dataList.
    _heroes.assign(result.heroList.begin(), result.heroList.end());
    for (const Ref<Widget>& award : std::exchange(_awards, {})) award->destroy();
    _awardPage->setVisible(false);
    _heroPage->setVisible(false);
    _intro->setVisible(false);
    updateRemainItem();
    result.noStartEff ? showNextHero() : playIntro();
}

// The intro.

void RecruitAwardView2::playIntro() {
    remove(_curtain);
    remove(_herald);
    _intro->setPicture(PathUtil::getJpgPath("recruit_award"));
    _intro->setVisible(true);
    _box->setVisible(true);
    // The light is kept from an earlier intro and only hidden for this one.
    if (_light) _light->setVisible(false);
    _curtain = playAt(*_intro, "E50069_1_QM", {0, 1250}, 1);
    _herald = playAt(*_intro, "E50069_2_QM", {-20, _intro->getHeight()}, 2);
    _herald->setScale(2.4);
    _herald->registerOneLoopCompleteHandler(whileAlive([this] { finishIntro(); }));
}

void RecruitAwardView2::finishIntro() {
    // A tap on _box and the end of _herald both lead here; whichever comes second finds the intro
    // hidden and must not take another hero off the list.
    if (!_intro->isVisible()) return;
    _intro->setVisible(false);
    _curtain->stop();
    _herald->stop();
    if (_light) {
        _light->setVisible(true);
    } else {
        const auto addLight = [this](double) {
            const Size size = _background->getSize();
            _light = playAt(*_background, "E50069_3_QM", {size.width * 0.5, size.height * 0.34}, 2);
            _light->play();
        };
        TimerManager::get().splitToFrames({whileAlive(addLight)}, 1);
    }
    showNextHero();
}

// The heroes.

void RecruitAwardView2::showNextHero() {
    _box->setVisible(false);
    // With ten heroes the eleventh call finds the list empty.
    if (_heroes.empty()) return showAwards();
    const RecruitedHero hero = _heroes.front();
    _heroes.pop_front();
    showHeroPage(hero);
}

void RecruitAwardView2::showHeroPage(const RecruitedHero& hero) {
    _heroPage->setVisible(true);
    _card->setVisible(false);
    const auto name = _heroPage->find<Picturebox>("img_heroName");
    name->setPicture(PathUtil::getHeroName(hero.tid));
    name->sizeToPicture();
    showHero(*_heroPage, hero);

    // The last hero's effect may still be playing when OK is pressed; once removed, it cannot
    // bring up the card too early on this page.
    remove(_cardEffect);
    _cardEffect = playAt(*find("wt_imgBorder"), "E66666_QM", _card->find("img_hero")->getSize().center(), 0);
    // playAt has already started the effect; this picks the action. Five stars exactly get
    // action1, fewer or more get action2.
    _cardEffect->playCustom(getStarOf(hero) == 5 ? "action1" : "action2", {.loop = false});
    _cardEffect->registerOneLoopCompleteHandler(whileAlive([this] { showCard(); }));
    delayCallback(kCenterDelay, &RecruitAwardView2::playCenterEffect);
    introduce(hero);
    if (_result.type == RECRUIT_TYPE_ADVANCE && !isTen()) checkGuide();
}

void RecruitAwardView2::showCard() {
    _card->setVisible(true);
    remove(_cardEffect);
    // playBottomEffect uses _bottomEffect without a check, so its timer stops before the effect
    // goes. playAt gives the new effect its first run, and the timer repeats it every 2.4 s.
    killTimer(_bottomTimer);
    remove(_bottomEffect);
    _bottomEffect = playAt(*_background, "E50069_5_QM", {_background->getWidth() / 2, 0}, 1);
    _bottomTimer = setTimer(kBottomInterval, &RecruitAwardView2::playBottomEffect);
}

void RecruitAwardView2::playBottomEffect() {
    _bottomEffect->playCustom("action", {.loop = false, .setupPose = true});
}

void RecruitAwardView2::playCenterEffect() {
    constexpr int kAboveCard = 1000;
    const Vec2 position = _card->find("img_hero")->getSize().center() + kCenterOffset;
    // Made for the first hero and restarted for later ones; as a child of _card it shows only with
    // the card.
    if (!_centerEffect) _centerEffect = playAt(*_card, "E50069_6_QM", position, kAboveCard);
    _centerEffect->playCustom("action", {.loop = false, .setupPose = true});
}

// The closing page.

void RecruitAwardView2::showAwards() {
    const int count = static_cast<int>(_result.dataList.size());
    if (count == 0) return close();
    _awardPage->setVisible(true);
    _heroPage->setVisible(false);
    _awards = fillBlock(*_grid, "wt_item", count, kAwards);
    for (int index = 0; index < count; ++index) showAward(*_awards[index], _result.dataList[index].tid, index + 1);
    delayCallback(kAllShownStep * count, [this] {
        for (const Ref<Widget>& award : _awards) {
            const Ref<Widget> face = award->find("wt_heroItem");
            // Stopped first, as a fade still running would go on changing the alpha.
            face->stopAllActions();
            face->setAlpha(1);
        }
        if (_result.type == RECRUIT_TYPE_NORMAL && !isTen()) checkGuide();
    });
}

// position counts from 1, so even the first award waits 0.12 s. The burst, its sound and, from
// five stars, a lasting glow start right before the fade, while the face is still invisible.
void RecruitAwardView2::showAward(Widget& cell, int heroTid, int position) {
    const int star = ConfigManager::getHeroConfig(heroTid)->init_star;
    const Ref<Widget> face = cell.find("wt_heroItem");
    PropHero::createHead(face, heroTid, {.star = star});
    onClick(cell, [heroTid] { RecruitController::get().openHeroTipsView(heroTid); });

    const Callback<> burst = cell.whileAlive([&cell, face, star] {
        constexpr int kAboveIcon = 10;
        playAt(cell, "E66668_QM", cell.getSize().center() - Vec2{0, 10}, kAboveIcon)->setScale(0.82);
        Game().Audio.play(kAwardSound);
        if (star >= kGlowsFromStar) Game().UIEffect.addSpineRo(*face, "E25104_QM", {.loop = true});
    });
    face->setAlpha(0);
    face->runAction(act::sequence(act::delay(kAwardStep * position), act::call(burst), act::fadeIn(kAwardFade)));
}

void RecruitAwardView2::updateRemainItem() {
    setWidgetEnabled(_again, true);
    const auto line = _awardPage->find<RichLabel>("rlab_num");
    // A missing cost clears the line only for the score pool; for another type the last text
    // stays.
    if (const std::optional<ItemCount> cost = RecruitModel::getCost(_result.type, isTen()))
        line->setText(recruitCostLine(*cost));
    else if (_result.type == RECRUIT_TYPE_SCORE)
        line->setText("");
    // The score pool is drawn from its own dialog; OK then stands alone.
    _again->setVisible(_result.type != RECRUIT_TYPE_SCORE);
    _again->getParentWidget()->restack();
}

// The tutorial.

void RecruitAwardView2::checkGuide() {
    constexpr int kHeroStep = 3, kNormalEndStep = 3, kAdvancedEndStep = 4;
    GuideController& guide = GuideController::get();
    // Traced for a single advanced draw: step 3 points at the hero page's OK; tapping it moves on
    // to step 4 and opens the awards, and the second checkGuide then finds step 4 and ends the
    // guide at their OK. showNextHero has to come before that call, so that the closing page is up
    // when it is pointed at.
    if (guide.isAtStep(GuideId::CallHero, kNormalEndStep) ||
        guide.isAtStep(GuideId::AdvancedCallHero, kAdvancedEndStep)) {
        endGuideAtOk();
    } else if (guide.isAtStep(GuideId::AdvancedCallHero, kHeroStep)) {
        guide.pointAt(_heroPage->find("btn_ok"), whileAlive([this] {
                          GuideController::get().updateStepIndex();
                          showNextHero();
                          checkGuide();
                      }));
    }
}

void RecruitAwardView2::endGuideAtOk() {
    GuideController::get().pointAt(_awardPage->find("btn_ok"), whileAlive([this] {
                                       GuideController& guide = GuideController::get();
                                       guide.updateStepIndex();
                                       guide.closeGuide();
                                       guide.checkNextGuide();
                                       close();
                                   }));
}

void RecruitHeroSuccView::bindAllEvents() {
    onClick("btn_ok", &RecruitHeroSuccView::close);
    onClick("btn_share", &RecruitHeroSuccView::close);
}
