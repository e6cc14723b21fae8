/*
 * Fills the texts and pictures around the battlefield from the battle's data and starts the skill
 * banners. refreshView draws the round, both sides, the damage and the companions; announce then
 * carries the display on as attacks begin. Both go through refreshRoundNum, which keeps the last
 * drawn round in _shownRound and redraws the round and its tip only when that changes. Rounds and
 * attackers are passed on to the companions' own display.
 */
#include "package/battle/view/scene/BattleHud.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleModel.h"
#include "package/battle/model/vo/AttackVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/CampBond.h"
#include "package/hero/HeroTables.h"

namespace {

constexpr TextId kRoundOf{17643}, kBalanceTip{13022}, kWorldBossTip{53101};
/// In hundredths of a percent: the change when the balance begins, and with each further round.
constexpr ParamId<AttrValues> kBalanceStart{260}, kBalanceStep{261};
/// The one group of passive or normal skills that is announced.
constexpr int kAnnouncedGroup = 41441;

// Takes the first attribute of the parameter and drops its sign, so -1500 and 1500 both give 15.
double percentOf(ParamId<AttrValues> param) {
    return std::abs(static_cast<double>(atOr(ConfigManager::getSystemParam(param), 0).value)) / 100;
}

// A skill of type 0, or one with is_normal at 1, stays silent unless it belongs to the announced
// group, which overrides both tests.
bool isAnnounced(const SkillCfg& skill) {
    return (skill.type != 0 && skill.is_normal != 1) || skill.group == kAnnouncedGroup;
}

}  // namespace

BattleHud::BattleHud(const Ref<Widget>& root, Ref<OneBattleDataVo> battle)
    : _root(root),
      _damage(root->find("wt_damage")),
      _battle(std::move(battle)),
      _companions(make<BattleCompanionHud>(*root, _battle)),
      _skillBanner(root->find("wt_skillTip")),
      _stoneSkillBanner(root->find("wt_skillTip2")) {}

void BattleHud::onDestroy() {
    _companions->destroy();
    _skillBanner.clear();
    _stoneSkillBanner.clear();
}

void BattleHud::refreshView() {
    // A repeated call keeps the round already shown; the battle's current round counts only before
    // the first drawing.
    refreshRoundNum(_shownRound.value_or(_battle->getCurRound()));
    refreshSide(BATTLE_LEFT);
    refreshSide(BATTLE_RIGHT);
    refreshCurDamage();
    _companions->initBeautyUI();
}

void BattleHud::refreshSide(BattleSide side) {
    const bool isLeft = side == BATTLE_LEFT;
    const Ref<Widget> box = _root->find(isLeft ? "wt_left" : "wt_right");
    box->find<Label>("lab_leftName")->setText(isLeft ? _battle->getLeftName() : _battle->getRightName());
    box->find("img_zx")->setPicture(
        PathUtil::getFormationIcon(isLeft ? _battle->getLeftFomation() : _battle->getRightFomation()));
    const auto heroes = _battle->getSidesHerosCfg();
    updateFormationEff(*box->find("btn_zf"), isLeft ? heroes.left : heroes.right, {.glows = true, .isClickable = true});
}

void BattleHud::announce(const AttackVo& attack) {
    refreshRoundNum(attack.getRound());
    showSkillNameTips(attack);
    if (const auto attacker = attack.getAttacker()) _companions->announce(*attacker);
}

void BattleHud::refreshRoundNum(int round) {
    // An empty _shownRound differs from every int, so the first call draws even round 0. The new
    // round is stored before the tip below reads it through getShownRound.
    if (std::exchange(_shownRound, round) != round) {
        const int limit = _battle->getMaxRoundNum();
        _root->find<Label>("lab_round")
            ->setText(replaceFirst(lang(kRoundOf, std::max(round, 0), limit), "%d", toText(limit)));
        _companions->showRound(round);
        refreshSpecialTipsView();
    }
    _companions->refreshFaqiVisible();
}

void BattleHud::refreshCurDamage() {
    const Amount damage = _battle->isShowTotalDamage() ? _battle->getLeftTotalDamageRealTime() : 0;
    _damage->setVisible(damage > 0);
    if (damage > 0) _damage->find<Label>("blab_damageValue")->setText(damage);
}

void BattleHud::refreshSpecialTipsView() {
    const Ref<Widget> tip = _root->find("img_otherTip");
    const auto show = [&](const std::string& text, double height) {
        tip->setHeight(height);
        tip->find<RichLabel>("lab_content")->setText(text);
        tip->setVisible(true);
    };
    // Hidden first, so that the paths that show nothing leave no tip of an earlier round behind.
    tip->setVisible(false);
    const int round = getShownRound();
    if (_battle->is(BATTLE_TYPE::WorldBoss)) {
        if (round > 0) show(lang(kWorldBossTip), 88);
        return;
    }
    const int start = BattleController::get().getModel().getBalanceStartRound(_battle->getBattleType());
    if (start <= 0 || round < start) return;
    // With a start in round 10, 20 percent at the start and 5 for a further round, round 12 gives
    // 20 + 5 * 2 = 30.
    const double percent = percentOf(kBalanceStart) + percentOf(kBalanceStep) * (round - start);
    show("<font align='center' size='22'>" + lang(kBalanceTip, percent) + "</font>", 44);
}

void BattleHud::showSkillNameTips(const AttackVo& attack) {
    if (const auto skill = attack.getSkillCfg(); skill && isAnnounced(*skill)) {
        const Ref<HeroBattleVo> attacker = attack.getAttacker();
        const int icon = attacker ? attacker->getHeadIcon() : 0;
        _skillBanner.show(skill->name, icon > 0 ? PathUtil::getHeroIcon(icon) : "", attack.getAttackerIsLeft());
    }

    // The stone's skill has a banner of its own, so one attack can show two names. Its side comes
    // from the hero whom the hurt entry names, not from the attacker.
    const HurtVo* stoneHit = attack.getFushiSkillHurtVo();
    const Ref<HeroBattleVo> bearer = stoneHit ? _battle->getHeroVo(stoneHit->getUpdateId()) : nullptr;
    if (!bearer) return;
    const auto skill = ConfigManager::getHeroSkillConfig(stoneHit->getValueId());
    _stoneSkillBanner.show(skill->name, PathUtil::getHeroSkillIcon(skill->icon), bearer->getIsLeftSide());
}
