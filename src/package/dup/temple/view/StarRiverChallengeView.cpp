/*
 * Shows one boss from the packet it is opened with and sends the challenge. Opening stores the
 * packet, sets the lowest multiplier and fills the holder, boss and skill parts in turn; the click
 * handlers later read the same stored packet. A challenge passes a rank test and, for a player who
 * already has a seat, a question before it reaches the controller.
 */
#include "package/dup/temple/view/StarRiverChallengeView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/arena/ArenaController.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/dup/temple/DupTempleController.h"
#include "package/dup/temple/DupTempleTables.h"
#include "package/dup/temple/model/DupTempleModel.h"
#include "package/dup/temple/model/vo/StarRiverTemple.h"
#include "package/dup/temple/view/TempleParts.h"
#include "package/friend/FriendController.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/ornament/OrnamentTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"
#include "platform/qx/RadioButton.h"

using DupDefine::Select_Upgrade;

namespace {

constexpr TextId kHeld{39006}, kEvolution{39007}, kUpgrade{39012}, kRankNeeded{39015}, kRankTooLow{39020};
constexpr TextId kAskToGiveUpSeat{39027};

void fillSkill(Widget& cell, int skillId) {
    PropSkill::createHead(refOf(cell), skillId, {.showLv = true});
}

}  // namespace

void StarRiverChallengeView::bindAllEvents() {
    onClick("btn_fight", &StarRiverChallengeView::challenge);
    onClick("btn_record", [this] { DupTempleController::get().reqTempleBossRecord(_boss.bossId); });
    // Reads the holder at the time of the click, as handlers are bound apart from the packet's
    // arrival.
    onClick("wt_holder", [this] { FriendController::get().reqPlayerInfo(_boss.holderId); });
    onClick("rlab_gotoArena", [this] {
        ArenaController::get().openView();
        close();
    });
    // Pairs the buttons with the multipliers by position: the first gets 1, the second 5, the
    // third 10. The table needs an entry for each button found.
    for (int index = 0; const Ref<RadioButton>& choice : findNumbered<RadioButton>("cb_upgrade")) {
        const int upgrade = at(Select_Upgrade, index++);
        choice->setText(lang(kUpgrade, upgrade));
        onClick(choice, [this, upgrade] { _upgrade = upgrade; });
    }
}

void StarRiverChallengeView::active(const SC_TEMPLE_BOSS_DATA& boss) {
    // A copy, because the handlers need the boss long after this call.
    _boss = boss;
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    // Set by hand along with the checked button, so that the value and the picture agree without
    // relying on a click.
    _upgrade = Select_Upgrade[0];
    find<RadioButton>("cb_upgrade1")->setChecked(true);
    showHolder();
    showBoss();
    showSkills();
}

void StarRiverChallengeView::showHolder() {
    // The holder id is "0" for a free seat, which tests false.
    const bool isHeld = static_cast<bool>(_boss.holderId);
    const bool isOwn = isHeld && _boss.holderId == KingData::get().getPlayerId();
    find("wt_holder")->setVisible(isHeld);
    find<Label>("lab_occupation")->setText(lang(isHeld ? kHeld : TempleParts::kFreeSeat));
    find("lab_godHoodState")->setVisible(isOwn);
    // Players cannot challenge the seat they hold themselves.
    find("btn_fight")->setVisible(!isOwn);
    // The head and name keep their former content, which does not show because wt_holder is
    // hidden.
    if (!isHeld) return;
    PropHead::createHead(find("wt_holderHead"), _boss.holderHead, {.lv = _boss.holderLevel, .scale = 0.8});
    find<Label>("lab_holderName")->setText(_boss.holderName);
}

void StarRiverChallengeView::showBoss() {
    find("img_title")->setPicture(TempleParts::getTitlePicture(_boss.bossId));
    // Each attribute of the title reads as its name, ":+" and the value as HeroCalculate words it.
    showAttrSlots(*getRoot(), TempleParts::getTitle(_boss.bossId)->attr, [](const AttrValue& attr) {
        return worded("{}:+{}", getAttrName(attr.type), HeroCalculate::getAttrStr(attr.type, attr.value));
    });
    find<Label>("rlab_evolution")->setText(lang(CommonText::kAlignCenter, lang(kEvolution, _boss.evolution)));
    find<Label>("rlab_rank")
        ->setText(lang(kRankNeeded, ConfigManager::getTempleBossCfg(_boss.bossId)->limit, _boss.ownRank));

    const Ref<Widget> stand = find("wt_model");
    // Removes the figure of an earlier call first, so that the stand never holds two.
    _figure.destroy();
    _figure = addHeroModelByModelId(*stand, TempleParts::getBossModel(_boss.bossId).key(),
                                    {.actions = {"show"}, .position = {stand->getWidth() / 2, 0}});
}

void StarRiverChallengeView::showSkills() {
    const auto row = StarRiverTemple::getSkillList(_boss.bossId, _boss.evolution);
    // Without a row for this evolution both lists are set empty, which also clears skills shown
    // before.
    const TempleSkillCfg skills = row ? *row : TempleSkillCfg{};
    find<List>("pgv_activeSkills")->setItems(skills.skill_positive, &fillSkill);
    find<List>("pgv_passiveSkills")->setItems(skills.skill_passive, &fillSkill);
}

void StarRiverChallengeView::challenge() {
    const int limit = ConfigManager::getTempleBossCfg(_boss.bossId)->limit;
    // A smaller rank is better and the limit itself still passes: with a limit of 20, rank 20 may
    // fight and 21 gets the tip.
    if (_boss.ownRank > limit) return TipsController::get().showTips(kRankTooLow, limit);
    // Holds copies of the boss and multiplier instead of the view, so it can still run after the
    // view has closed, and a later click on another multiplier does not change it.
    const auto send = [bossId = _boss.bossId, upgrade = _upgrade] {
        DupTempleController::get().reqTempleChallenge(bossId, upgrade);
    };
    // Without a seat there is nothing to give up, so the challenge goes out at once. Otherwise it
    // is left to the message view to run it.
    if (!DupTempleController::get().getModel().getStarRiverInfo()->hasOtherGodHood()) return send();
    TipsController::get().openCustomTipsMessageView(lang(kAskToGiveUpSeat), detached(send));
}
