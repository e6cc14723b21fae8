/*
 * Shows how far the artifacts, dragons and beauties of both sides are charged, and plays some of
 * their attacks. showRound stores the round and redraws bars and rings from it; the other methods
 * read that stored round, so it has to be set before setUp. When a companion attacks, announce
 * empties its bar or moves its ring on, and the next showRound draws the charge afresh. The
 * artifact figures are created in setUp and destroyed with the object.
 */
#include "package/battle/view/scene/BattleCompanionHud.h"

#include "base/Numbers.h"
#include "core/renderobject/SpineAnimationSetRo.h"
#include "core/timer/Timer.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/hero/HeroTables.h"
#include "platform/qx/Label.h"
#include "platform/qx/ProgressBar.h"

namespace {

using BattleDefine::FAQI_ATTACK_ROUND_CD;
using BattleDefine::STAND_ACTION;
using BattleDefine::WEAPON_ATK_ACTION;

/// A dragon casts its four skills in turn, one a round; a beauty acts every fourth round.
constexpr int kDragonCycle = 4, kBeautyCycle = 4;
// In a drama the left artifact is hidden before this round.
constexpr int kDramaFaqiRound = 2;
constexpr int kBeautyOrder = 999;

// Puts the side into a widget name: "wt_{}Faqi" becomes "wt_leftFaqi" or "wt_rightFaqi". The
// pattern is known only at run time, hence fmt::runtime.
std::string nameOf(std::string_view pattern, BattleSide side) {
    return fmt::format(fmt::runtime(pattern), side == BATTLE_LEFT ? "left" : "right");
}

/// `wait` is the rounds until the slot's skill comes again, if the ring counts them.
void fillDragonSlot(Widget& slot, int skillId, std::optional<int> wait) {
    const auto skill = ConfigManager::getHeroSkillConfig(skillId);
    const bool isFilled = skillId > 0 && skill;
    // Only id 0 shows the lock. An id without a config row shows neither lock nor icon.
    slot.find("img_lock")->setVisible(skillId == 0);

    const auto count = slot.find<Label>("lab_txt");
    count->setVisible(isFilled && wait);
    count->setText(wait.value_or(0));

    const Ref<Widget> icon = slot.find("img_skillIcon");
    icon->setVisible(isFilled);
    if (isFilled) icon->setPicture(fmt::format("icons/dragon_skill/{}.png", skill->icon));
    icon->setGray(wait.has_value());
}

}  // namespace

// faqiBar is searched for inside faqi, so faqi has to stay declared before it in the struct.
BattleCompanionHud::Side::Side(const Widget& root, BattleSide side)
    : side(side),
      faqi(root.find(nameOf("wt_{}Faqi", side))),
      dragonRing(root.find(nameOf("wt_{}Dragon", side))),
      beautyBg(root.find(nameOf("img_{}BeautyBg", side))),
      beautyIcon(root.find(nameOf("img_{}BeautyIcon", side))),
      faqiBar(faqi->find<ProgressBar>("pb_bar")),
      beautyBar(root.find<ProgressBar>(nameOf("pt_{}BeautyProgress", side))) {}

// The left side comes first because sideOf takes index 0 for it.
BattleCompanionHud::BattleCompanionHud(const Widget& root, Ref<OneBattleDataVo> battle)
    : _battle(std::move(battle)),
      _bottomInfo(root.find("wt_bottomInfo")),
      _sides{Side(root, BATTLE_LEFT), Side(root, BATTLE_RIGHT)} {}

void BattleCompanionHud::onDestroy() {
    for (Side& side : _sides)
        if (side.faqiFigure) std::exchange(side.faqiFigure, nullptr)->destroy(true);
}

void BattleCompanionHud::setUp() {
    for (Side& side : _sides) {
        createFaqi(side);
        // Empty when the round is a multiple of the cooldown, round 0 included.
        side.faqiBar->setProgress(_round % FAQI_ATTACK_ROUND_CD == 0 ? 0 : _round, FAQI_ATTACK_ROUND_CD);
        side.dragonRing->setVisible(_battle->getHasDragon(side.side));
        refreshDragonUI(side, _round + 1);
    }
    // Comes after createFaqi, which shows each artifact it finds; in a drama this may hide the
    // left one again.
    refreshFaqiVisible();
}

void BattleCompanionHud::createFaqi(Side& side) {
    std::string model;
    // The last unit at the artifact's position decides the model. If none names one, the holder is
    // hidden and faqiFigure stays null, which the other methods check.
    for (const Ref<HeroBattleVo>& unit : _battle->getHeroList())
        if (unit->getSide() == side.side && unit->getPos() == BattleDefine::ARTIFACT_POS)
            model = unit->getArtifactName();
    side.faqi->setVisible(!model.empty());
    if (model.empty()) return;
    side.faqiFigure = SpineAnimationSetRo::create(model, {STAND_ACTION, WEAPON_ATK_ACTION});
    side.faqiFigure->setParent(*side.faqi->find("wt_faqi"));
    side.faqiFigure->play(STAND_ACTION);
}

void BattleCompanionHud::initBeautyUI() {
    // One beauty on either side is enough to show background and icon on both; the picture and the
    // bar still depend on the side's own beauty.
    const bool hasAny = _battle->getBeautyTid(BATTLE_LEFT) > 0 || _battle->getBeautyTid(BATTLE_RIGHT) > 0;
    _bottomInfo->find("img_roundBg")->setPicture(hasAny ? "battle_beauty_bg.png" : "battle_10029.png");
    for (Side& side : _sides) {
        const int tid = _battle->getBeautyTid(side.side);
        side.beautyBg->setVisible(hasAny);
        side.beautyIcon->setVisible(hasAny);
        side.beautyIcon->setPicture(tid > 0 ? BeautyDefine::getBattleHeadURL(tid) : "");
        side.beautyBar->setVisible(tid > 0);
    }
}

void BattleCompanionHud::showRound(int round) {
    _round = round;
    const auto stored = floorMod(round - 1LL, kBeautyCycle);
    // Full in rounds 1, 5 and 9, and in between it climbs: round 2 gives 1 of 4, round 3 gives 2,
    // round 4 gives 3. Before round 1 it is empty.
    const double beautyCharge = round <= 0 ? 0 : stored == 0 ? kBeautyCycle : static_cast<double>(stored);
    for (Side& side : _sides) {
        // In a drama the artifact bars do not follow the round.
        if (!_battle->getIsDramaType()) side.faqiBar->setValue(round);
        refreshDragonUI(side, round);
        side.beautyBar->setProgress(beautyCharge, kBeautyCycle);
    }
}

void BattleCompanionHud::refreshFaqiVisible() {
    Side& left = sideOf(BATTLE_LEFT);
    if (!_battle->getIsDramaType() || !left.faqiFigure) return;
    left.faqi->setVisible(_round >= kDramaFaqiRound);
    // Until the cooldown's length in rounds is reached, the drama shows this bar full.
    if (_round < FAQI_ATTACK_ROUND_CD) left.faqiBar->setValue(FAQI_ATTACK_ROUND_CD);
}

void BattleCompanionHud::refreshDragonUI(Side& side, int round) {
    if (!_battle->getHasDragon(side.side)) return side.dragonRing->setVisible(false);
    // The slot whose turn it is, counted from 0; rounds below 1 are treated as round 1.
    const auto current = static_cast<int>(floorMod(std::max(round, 1) - 1, kDragonCycle));
    for (int slot = 0; const int skillId : _battle->getDragonSkillList(side.side)) {
        // In the first cycle a skill that has not been cast yet counts as ready.
        const bool waits = slot < current || (slot > current && round > kDragonCycle);
        // In round 6 slot 1 is current, so slot 2 waits 1 round, slot 3 waits 2 and slot 0 waits
        // 3. In round 2 slot 0 waits 3 as well, but slots 2 and 3 show no count.
        const auto wait = static_cast<int>(floorMod(slot - current, kDragonCycle));
        // The widgets are numbered from 1, so slot 0 fills wt_skill1. The increment also moves the
        // loop on, so slot must not be read after it.
        fillDragonSlot(*side.dragonRing->find(fmt::format("wt_skill{}", ++slot)), skillId,
                       waits ? std::optional(wait) : std::nullopt);
    }
}

void BattleCompanionHud::announce(const HeroBattleVo& attacker) {
    Side& side = sideOf(attacker.getSide());
    if (attacker.getIsArtifact()) side.faqiBar->setValue(0);
    // Draws the ring as for the next round, so the skill being cast turns grey at once: in round 1
    // the first slot gets a wait of 3.
    if (attacker.getIsDragon()) refreshDragonUI(side, _round + 1);
    if (attacker.getIsBeauty()) {
        playBeautyAtk(attacker);
        side.beautyBar->setValue(0);
    }
}

void BattleCompanionHud::playFaqiAtk(BattleSide side, double seconds) {
    const Ref<SpineAnimationSetRo> figure = sideOf(side).faqiFigure;
    if (!figure) return;
    figure->play(WEAPON_ATK_ACTION, {.loop = false, .setupPose = true});
    // The delay runs on the figure's own node, and the step holds the figure by plain reference,
    // so it is bound to its life.
    performWithDelay(figure->getNode(),
                     figure->whileAlive([&set = *figure] { set.play(STAND_ACTION, {.setupPose = true}); }), seconds);
}

void BattleCompanionHud::setDragonAway(BattleSide which, bool isAway) {
    Side& side = sideOf(which);
    side.faqi->setVisible(!isAway && side.faqiFigure);
    side.dragonRing->setVisible(!isAway);
    // The line for the artifact knows nothing of the drama's late entrance, so that rule is
    // applied again.
    if (!isAway) refreshFaqiVisible();
}

void BattleCompanionHud::playBeautyAtk(const HeroBattleVo& beauty) {
    const auto row = ConfigManager::getBeautyCfg(beauty.getTid());
    // Without a config row nothing is played, though announce still empties the bar.
    if (!row) return;
    const auto play = [this](const std::string& name, const char* action, double x) {
        const auto animation =
            SpineAnimationRo::create(name, {.action = action, .autoDestroy = true, .releaseTexture = true});
        animation->setParent(*_bottomInfo, kBeautyOrder);
        animation->setPosition(x, 580);
        return animation;
    };
    const bool isLeft = beauty.getIsLeftSide();
    // The model stands at x 240 for the left side, and flipped at 480 for the right.
    play(row->model, "action1", isLeft ? 240 : 480)->setAnimationFlip(!isLeft);
    if (!row->battle_font.empty()) play(row->battle_font, isLeft ? "action1" : "action", isLeft ? 240 : 0);
}
