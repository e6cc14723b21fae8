/*
 * Shows the pending buff offer beside the saved formation and the health of the heroes. The offer
 * is read from the trial's record on activation, and each row gets a button that sends the choice
 * and closes the view. Nothing is written to the record here; that is left to the trial.
 */
#include "package/dup/endless/view/EndlessSelectBuffView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleTables.h"
#include "package/common/CommonTexts.h"
#include "package/common/LineUp.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/formation/FormationController.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/vo/FormationVo.h"

namespace {

constexpr TextId kNextWave{12041};

// Carries current and maximum health along, so that the choice can be made with the wounds of the
// line-up in view.
TeamHero toTeamHero(const EndlessHeroState& hero) {
    return {.tid = hero.tid, .look = {.star = hero.star, .lv = hero.level}, .health = HeroHealth{hero.hp, hero.hp_max}};
}

}  // namespace

void EndlessSelectBuffView::active() {
    const TrialTraits& traits = getTrial().getTraits();
    // Without a pending offer an empty one stands in, which gives wave 0 and empty lists instead
    // of a failure.
    const EndlessBuffOffer offer = getTrial().getRecord()->getBuffSelectData().value_or(EndlessBuffOffer{});
    find<Label>("lab_wave")->setText(lang(CommonText::kAlignRight, lang(kNextWave, offer.waveId)));
    find<List>("pgv_buffs")->setItems(offer.buffIds, [this](Widget& row, int buffId) { fillBuff(row, buffId); });
    showFormation();
    find<List>("pgv_heroes")->setItems(mapped(offer.heroes, toTeamHero), &showTeamHero);

    // With this trial's battle on show or its entry screen open, the run waits for the choice, so
    // the close button is hidden. Anywhere else the player may put it off.
    const bool mustChoose = BattleController::get().getCurShowBattleType() == traits.battleType ||
                            Game().UI.getIsOpenUI(traits.screens.entry);
    find("btn_close")->setVisible(!mustChoose);
}

void EndlessSelectBuffView::fillBuff(Widget& row, int buffId) {
    const auto buff = getTrial().getTraits().buffs(buffId);
    std::string text = fmt::format("<font color='#a54d22'>{}</font>", ConfigManager::getBuffCfg(buff->buff_id)->desc);
    // The second line is optional and appears just for buffs whose row has a text of its own.
    if (buff->buff_des) text += "<br/>" + lang(buff->buff_des);
    row.find("img_buff")->setPicture(PathUtil::getBuffIcon(buff->icon));
    row.find<Label>("lab_desc")->setText(text);
    onClick(row.find("btn_choose"), [this, buffId] {
        getTrial().reqChooseBuff(buffId);
        close();
    });
}

void EndlessSelectBuffView::showFormation() {
    const Ref<FormationVo> saved =
        FormationController::get().getModel().getFormationByType(getTrial().getTraits().lineUp);
    find("wt_formation")->setVisible(static_cast<bool>(saved));
    // Without a saved formation the whole block stays hidden, and there is nothing to read the
    // icon and name from.
    if (!saved) return;
    find("img_formation")->setPicture(PathUtil::getFormationIcon(saved->getFormationId()));
    find<Label>("lab_formation")->setText(saved->getFormationName() + " Lv.1");
}
