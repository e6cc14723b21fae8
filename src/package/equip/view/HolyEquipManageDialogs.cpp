/*
 * Runs three dialogs around loadouts: saving a hero's equipment into one, renaming one, and
 * warning before a change that affects others. They look loadouts up by number in the EquipModel
 * when needed and hold no pointers, because a new list from the server invalidates those. Changes
 * go out through EquipController, or through the callback that the warning was opened with.
 */
#include "package/equip/view/HolyEquipManageDialogs.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/Utility.h"
#include "package/common/CommonTexts.h"
#include "package/common/EnteredText.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipModel.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/RichText.h"
#include "platform/qx/WordFilterUtil.h"

namespace {

constexpr TextId kEmptyPlan{58147}, kNameTooLong{58027}, kNoName{58026}, kWarning{58019};
constexpr int kMostCharacters = 6;

const EquipModel& model() {
    return EquipController::get().getModel();
}

// A loadout that no longer exists gives an empty name.
std::string nameOf(int planId) {
    const HolyEquipManagerVo* plan = model().getHolyEquipManagerVoById(planId);
    return plan ? plan->getName() : "";
}

}  // namespace

void HolyEquipManageChooseView::active(const HeroId& heroId) {
    const int count = static_cast<int>(model().getHolyEquipManagerList().size());
    find<List>("pgv_plans")->setRows(count, [this, heroId](Widget& row, int index) {
        // The row count is fixed when the view opens, but rows read the list as it is when they
        // are filled, so an index may have no loadout.
        const HolyEquipManagerVo* plan = tryAt(model().getHolyEquipManagerList(), index);
        if (!plan) return;
        // One without a name is called by its number already.
        const std::string title =
            plan->getRealName().empty() ? plan->getName() : fmt::format("{} {}", index + 1, plan->getName());
        row.find<Label>("lab_name")->setText(plan->isEmpty() ? lang(kEmptyPlan, title) : title);
        // Keeps the number and not the pointer, which could be outdated by the time of the tap.
        onClick(row.find("btn_choose"), [this, heroId, id = plan->getId()] {
            EquipController::get().CSSaveHeroManager(heroId, id);
            close();
        });
    });
}

void HolyEquipPlanChangeNameView::bindAllEvents() {
    onClick("btn_cancel", &HolyEquipPlanChangeNameView::close);
    onClick("btn_ok", &HolyEquipPlanChangeNameView::rename);
}

void HolyEquipPlanChangeNameView::active(int planId) {
    _planId = planId;
    const HolyEquipManagerVo* plan = model().getHolyEquipManagerVoById(planId);
    // Uses the real name, so the field of an unnamed loadout starts empty instead of with its
    // number.
    _name->setText(plan ? plan->getRealName() : "");
}

void HolyEquipPlanChangeNameView::rename() {
    const std::string name = _name->getText();
    TipsController& tips = TipsController::get();
    // The checks run in the order of length, blank and forbidden words. The first that fails shows
    // its tip and leaves the dialog open with the text in place.
    if (utility::GetStringWordNum(name) > kMostCharacters) return tips.showTips(kNameTooLong);
    // White space is removed for this test alone; the name is sent as entered.
    if (removeWhiteSpace(name).empty()) return tips.showTips(kNoName);
    if (WordFilterUtil::get().filter(name).hits > 0) return tips.showTips(CommonText::kForbiddenWords);
    EquipController::get().CSSetManagerName(_planId, name);
    close();
}

void HolyEquipManageChangeTipsView::bindAllEvents() {
    onClick("btn_cancel", &HolyEquipManageChangeTipsView::close);
    onClick("btn_ok", [this] {
        _proceed();
        close();
    });
    // It counts at once, whatever the player then answers.
    onClick("cb_silence", [this] { EquipController::setIsPlanWarningOff(find<Checkbox>("cb_silence")->isChecked()); });
}

void HolyEquipManageChangeTipsView::active(const HolyEquipManageChangeTipsArgs& args) {
    // Kept until the player confirms; cancelling closes the dialog without running it.
    _proceed = args.callback;
    const HolyPlanChange& change = args.change;
    // The name is the player's own text, so it is escaped to keep its characters from being read
    // as markup.
    find<RichLabel>("rlab_message")
        ->setText(
            fmt::format("<font color='#a54d22'>{}</font>", lang(kWarning, escapeRichText(nameOf(change.planId)))));

    const HolyEquipManagerVo* plan = model().getHolyEquipManagerVoById(change.planId);
    // Copies the slots; a missing loadout gives an empty set, which leads to no piece cards.
    const HolyEquipManagerVo::GodList held = plan ? plan->getGodList() : HolyEquipManagerVo::GodList{};
    switch (change.mode) {
        // The warning names the loadout being changed, while the piece cards name the one in
        // targetManageId. Putting a loadout on a hero shows the heroes who would lose a piece
        // instead.
        case HolyPlanChange::Mode::SetPosition: showPieces({change.itemId}, args.targetManageId); break;
        case HolyPlanChange::Mode::SaveFromHero: showPieces({held.begin(), held.end()}, args.targetManageId); break;
        case HolyPlanChange::Mode::PutOnHero: showWearers(change.planId, change.heroId); break;
    }
    // Has to follow the switch, which decides which cards are visible.
    find("wt_cards")->restack(Fit::Ancestors);
}

void HolyEquipManageChangeTipsView::showPieces(const std::vector<ItemId>& pieces, int planId) {
    for (const Ref<Widget>& card : findNumbered("wt_wearer")) card->setVisible(false);
    int index = 0;
    for (const Ref<Widget>& card : findNumbered("wt_piece")) {
        // Cards beyond the list and empty slots end up without a piece and are hidden. A gap stays
        // a gap: with slots 1 and 3 filled, the first and third card show.
        const Ref<ItemVo> piece = findHolyEquip(atOr(pieces, index++));
        card->setVisible(piece != nullptr);
        if (!piece) continue;
        PropItem::createItem(card->find("wt_item"), piece, {.fit = true});
        card->find<Label>("lab_name")->setText(nameOf(planId));
    }
}

void HolyEquipManageChangeTipsView::showWearers(int planId, const HeroId& dressed) {
    for (const Ref<Widget>& card : findNumbered("wt_piece")) card->setVisible(false);
    const HolyEquipManagerVo* plan = model().getHolyEquipManagerVoById(planId);
    int slot = 0;
    for (const Ref<Widget>& card : findNumbered("wt_wearer")) {
        // The card's place is the slot, counted from 1, and the hero about to be dressed is left
        // out of the search. A hero who wears two of the pieces appears on two cards.
        const Ref<HeroVo> wearer = plan ? findOtherWearer(*plan, ++slot, dressed) : nullptr;
        card->setVisible(wearer != nullptr);
        if (!wearer) continue;
        PropHero::createHead(card->find("wt_hero"), wearer->getTid(),
                             {.star = wearer->getStar(), .lv = wearer->getLevel()});
        // The wearer's piece in this slot is the loadout's own, since findOtherWearer matched them
        // by id.
        PropItem::createItem(card->find("wt_item"), wearer->getHolyEquipVoByPos(slot), {.fit = true});
    }
}
