/*
 * Lets the player put the skills of a scroll on a rune. The tips view shows the scroll and leads
 * to the fuse view, where a rune is chosen, previewed and sent off through RuneController. The
 * answer comes back as Rune_Fuse_Succ; onFused() then keeps the rune, plays an effect and closes
 * the view, and deactive() presents the rune. The scroll and the choice are held by the view
 * between these steps.
 */
#include "package/rune/view/RuneFuseViews.h"

#include "core/mvc/ViewKit.h"
#include "core/timer/TimerManager.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneEvents.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kSkills{605261};
constexpr TextId kChooseToPreview{605268}, kChooseFirst{605269};

// An empty hero id means that the rune lies in the bag. Otherwise it is looked up by its place on
// the hero, and the result is null when that hero isn't found.
Ref<ItemVo> findRune(const RuneFused& fused) {
    if (!fused.heroId) return BagController::get().getModel().getBagItemVoById(fused.itemId);
    const Ref<HeroVo> hero = findHero(fused.heroId);
    return hero ? hero->getRuneVoByPos(hero->getRunePosById(fused.itemId)) : nullptr;
}

}  // namespace

void RuneFuseItemTipsView::active(const RuneFuseItemTipsArgs& args) {
    if (!args.itemVo) return close();
    showHead(args.itemVo, args.itemVo->getName());
    addSkillTitle(kSkills);
    for (const int skillId : args.itemVo->getEffectParam()) addSkill(skillId);
    _card.add("wt_des");
    find("wt_btn")->setVisible(args.showUseButton);
    // The handler holds its own reference to the scroll, so it doesn't depend on the arguments,
    // which are gone by the time of the tap.
    onClick("btn_use", [this, scroll = args.itemVo] {
        RuneController::get().openRuneFuseView(scroll);
        close();
    });
    // Must follow the choice about the button, since the form is laid out from what it shows.
    fit();
}

void RuneFuseView::bindAllEvents() {
    onClick("wt_selectItem", &RuneFuseView::chooseRune);
    onClick("wt_newItem", &RuneFuseView::preview);
    onClick("btn_ok", &RuneFuseView::fuse);
    onClick("btn_cancel", [this] { close(); });
}

void RuneFuseView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::Rune_Fuse_Succ, &RuneFuseView::onFused);
}

void RuneFuseView::active(const Ref<ItemVo>& scroll) {
    if (!scroll) return close();
    _scroll = scroll;
    PropItem::createItem(find("wt_item"), scroll, {.isShowNum = false, .fit = true});
    // The result is always of this one rune type, so its icon can be shown before anything is
    // chosen.
    showRuneIcon(find("wt_newItem")->find("wt_icon"), PropsController::createBaseItemVo({RuneDefine::RUNE_FUSE_ID, 1}));
    for (int index = 0; const Ref<Label>& label : findNumbered<Label>("lab_skill")) {
        // Beyond the scroll's last skill this gives 0. With two skills and three labels, the third
        // is hidden and gets no handler.
        const int skillId = atOr(scroll->getEffectParam(), index++);
        label->setVisible(skillId != 0);
        if (skillId == 0) continue;
        label->setText(HeroSkillVo(skillId).getName());
        onClick(label, [skillId] { HeroController::get().openHeroSkillTipsView(skillId); });
    }
    showChoice();
}

// The fused rune is presented only after this view has closed, whether the effect closed it or the
// player did. Taking the rune out of the member keeps it from being presented twice.
void RuneFuseView::deactive() {
    // In the next frame, which never comes when it closes on the way back to the login screen.
    if (const Ref<ItemVo> rune = std::exchange(_fusedRune, nullptr))
        TimerManager::get().delayToNextFrame(detached([rune] { presentRune(*rune); }));
}

void RuneFuseView::showChoice() {
    const Ref<Widget> slot = find("wt_selectItem");
    slot->find("img_empty")->setVisible(!_choice.itemVo);
    if (_choice.itemVo) showRuneIcon(slot->find("wt_icon"), _choice.itemVo);
}

void RuneFuseView::chooseRune() {
    // The picker gets the present choice and may return one without a rune, which brings back the
    // empty slot. An answer after this view is gone is dropped.
    RuneController::get().openRuneFuseSelectView({_choice, whileAlive([this](const RuneAndWearer& choice) {
                                                      _choice = choice;
                                                      showChoice();
                                                  })});
}

void RuneFuseView::preview() {
    if (!_choice.itemVo) return TipsController::get().showTips(kChooseToPreview);
    const ItemVo& rune = *_choice.itemVo;
    RuneInfo info = runeInfoOf(rune);
    // Only this copy gets the scroll's skills. The preview is a new item with the same id and
    // template, so the chosen rune stays as it was.
    info.skills = _scroll->getEffectParam();
    const Ref<ItemVo> fused = PropsController::createServerItemVo(
        {.id = rune.getID(), .tid = rune.getTID(), .num = 1, .rune_info = std::move(info)});
    TipsController::get().openItemTips(rune.getTID(), {.itemVo = fused});
}

void RuneFuseView::fuse() {
    // Checked before _fusing begins, so a tap without a rune doesn't count as a request under way.
    if (!_choice.itemVo) return TipsController::get().showTips(kChooseFirst);
    // Lets no second request out while the first is pending.
    if (!_fusing.begin(find("btn_ok"))) return;
    // A rune without a wearer sends an empty hero id, which becomes 0 in the packet.
    RuneController::get().reqRuneFuse(_choice.heroVo ? _choice.heroVo->getId() : HeroId(), _choice.itemVo->getID(),
                                      _scroll->getID());
}

void RuneFuseView::onFused(const RuneFused& fused) {
    // Looked up again from the answer rather than taken from the choice, so that the rune shown is
    // the one now held by the bag or the hero.
    _fusedRune = findRune(fused);
    const Ref<SpineWidget> effect = Game().UIEffect.addSpineRo(*find("wt_eff"), "E41001_QM");
    effect->animation->registerOneLoopCompleteHandler(whileAlive([this] {
        // The player may have closed the view while the effect was playing.
        if (isActive()) close();
    }));
}
