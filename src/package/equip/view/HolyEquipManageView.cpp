/*
 * Draws one hero's four worn pieces beside a list of the player's loadouts, and turns taps into
 * requests or further views. `active` stores only the hero's id; `redraw` looks the hero up and
 * refills both halves from the models. The same path runs again on each of the registered global
 * events. The handlers change no widget themselves: they send a request through `EquipController`,
 * and what the screen shows follows when an event calls `redraw`.
 */
#include "package/equip/view/HolyEquipManageView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostLine.h"
#include "package/common/Holdings.h"
#include "package/equip/EquipController.h"
#include "package/equip/EquipEvents.h"
#include "package/equip/HolyEquipTexts.h"
#include "package/equip/model/EquipModel.h"
#include "package/global/KingData.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/Roster.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"
#include "platform/qx/RichText.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kWorn{58022}, kWornPlan{58023}, kNoSuit{58082}, kNoSuitInPlan{32532};
constexpr TextId kNothingToSave{32545}, kNothingToTakeOff{32544};
constexpr TextId kWearer{32534}, kNoWearer{58151}, kLocked{58145}, kUnlock{58149};
constexpr TextId kPlanIsEmpty{32546}, kPlanIsWorn{32549};

/// The server gives these; each further one has a price.
constexpr int kFreePlans = 3;

struct PlanPrice {
    // Which loadout this price buys, counted from 1. `fillLocked` relies on the entries running
    // without gaps from `kFreePlans + 1`.
    int number = 0;
    Amount diamonds = 0;
    FIELDS(number, diamonds)
};
/// The last entry's number is the most that a player can have.
constexpr ParamId<std::vector<PlanPrice>> kPlanPrices{211};

constexpr std::string_view kSuitColor = "#412f20";
// States of `sc_plan` in a row: a loadout the player has, or the one that can be bought next.
constexpr int kPlan = 0, kNextPlan = 1;

std::string inBrackets(std::string_view name) {
    return worded("【{}】", name);
}

/// Shows the pieces in four cells. A tap gives the slot's piece, if it has one, and its number.
template <class Tap>
void showSlots(const Widget& row, const std::array<Ref<ItemVo>, 4>& pieces, Tap onTap) {
    int slot = 1;
    for (const Ref<Widget>& cell : row.findNumbered("wt_slot")) {
        // Slots count from 1 and the array from 0, so the third cell shows `pieces[2]`.
        const Ref<ItemVo>& piece = at(pieces, slot - 1);
        if (piece)
            PropItem::createItem(cell->find("wt_item"), piece, {.isShowTips = false, .fit = true});
        else
            PropItem::clear(cell->find("wt_item"));
        // The handler keeps its own copies, because the loop's reference and counter have moved on
        // or gone by the time of a tap.
        cell->setClickHandler(detached([onTap, piece, slot] { onTap(piece, slot); }));
        ++slot;
    }
}

}  // namespace

void HolyEquipManageView::bindAllEvents() {
    onClick("btn_save", &HolyEquipManageView::saveWorn);
    onClick("btn_takeoff", &HolyEquipManageView::takeOffAll);
}

void HolyEquipManageView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&HolyEquipManageView::redraw, Event::HERO_INFO_UPDATE, Event::HERO_HOLYEQUIP_MANAGE_UPDATE,
                           Event::HERO_HOLY_MANAGE_UPDATE);
}

void HolyEquipManageView::active(const HeroId& heroId) {
    _heroId = heroId;
    redraw();
}

void HolyEquipManageView::redraw() {
    // Looked up again on each redraw, so a hero who has gone meanwhile closes the view.
    // `showHero`, `saveWorn` and `takeOffAll` use `_hero` without a null check and depend on this.
    _hero = findHero(_heroId);
    if (!_hero) return close();
    showHero();
    showPlans();
}

void HolyEquipManageView::showHero() {
    // Null when no loadout matches what the hero wears; the label then does without a name.
    const HolyEquipManagerVo* worn = EquipController::get().getModel().getHolyEquipManagerVoByHeroId(_heroId);
    find<Label>("lab_worn")->setText(worn ? lang(kWornPlan, inBrackets(worn->getName())) : lang(kWorn));
    PropHero::createHead(find("wt_hero"), _hero->getTid(), {.star = _hero->getStar(), .lv = _hero->getLevel()});

    std::array<Ref<ItemVo>, 4> pieces;
    for (const int slot : HeroDefine::kHolyEquipSlots) at(pieces, slot - 1) = _hero->getHolyEquipVoByPos(slot);
    showSlots(*find("wt_heroSlots"), pieces, [hero = _hero](const Ref<ItemVo>& piece, int slot) {
        // An empty slot leads straight to the choice of a piece, a filled one to the details of
        // what is worn there.
        if (!piece) return EquipController::get().openHolyEquipChangeView(hero->getId(), slot);
        EquipController::get().openHolyEquipTips(
            {.id = piece->getID(), .tid = piece->getTID(), .source = HolyEquipSource::Worn, .heroVo = hero});
    });
    const std::string suits =
        holySuitText(HeroCalculate::getHeroVoHolySuitAttr(*_hero), {.color = kSuitColor, .breaksLines = true});
    find<RichLabel>("rlab_heroSuit")->setText(suits.empty() ? lang(kNoSuit) : suits);
}

void HolyEquipManageView::saveWorn() const {
    // Stops here with a notice, so the choice of a loadout never opens for a hero who wears
    // nothing.
    if (!_hero->hasHolyEquip()) return TipsController::get().showTips(kNothingToSave);
    Game().UI.openUI(UI::HolyEquipManageChooseView, _heroId);
}

void HolyEquipManageView::takeOffAll() const {
    if (!_hero->hasHolyEquip()) return TipsController::get().showTips(kNothingToTakeOff);
    EquipController::get().CSOneKeyUnset(_heroId);
}

void HolyEquipManageView::showPlans() {
    const int count = static_cast<int>(EquipController::get().getModel().getHolyEquipManagerList().size());
    const std::vector<PlanPrice> prices = ConfigManager::getSystemParam(kPlanPrices);
    // Offers one more row only while a price for it exists. With 5 loadouts and a last entry for
    // number 8 there are 5 + 1 rows; with 8 there is no extra one. Below `kFreePlans` the row must
    // stay away, since `fillLocked` would compute a negative index: for number 3 that is 3 - 3 - 1
    // = -1.
    const bool hasMore = count >= kFreePlans && !prices.empty() && count < prices.back().number;
    find<List>("pgv_plans")->setRows(count + hasMore, [this](Widget& row, int index) {
        // Read from the model for each row, so the callback holds no reference to an older list.
        // The extra row lies one past the end and gets null: with 5 loadouts, index 5 becomes the
        // locked number 6.
        const HolyEquipManagerVo* plan = tryAt(EquipController::get().getModel().getHolyEquipManagerList(), index);
        row.find<StateContainer>("sc_plan")->setState(plan ? kPlan : kNextPlan);
        if (plan)
            fillPlan(row, *plan);
        else
            fillLocked(row, index + 1);
    });
}

void HolyEquipManageView::fillPlan(Widget& row, const HolyEquipManagerVo& plan) {
    // The handlers keep the id rather than `plan`, a reference that need not be valid any more
    // when the tap comes.
    const int id = plan.getId();
    row.find<Label>("lab_name")->setText(inBrackets(plan.getName()));
    // Has to follow `setText`, so that the title is laid out with the new name.
    row.find("wt_title")->restack();
    onClick(row.find("btn_rename"), [id] { Game().UI.openUI(UI::HolyEquipPlanChangeNameView, id); });
    onClick(row.find("btn_use"), [this, id] { usePlan(id); });
    showWearer(row, plan);

    std::array<Ref<ItemVo>, 4> pieces;
    // Relies on the list being in slot order and no longer than the four cells. Entries without a
    // piece stay null and are drawn as empty cells.
    std::ranges::transform(plan.getGodList(), pieces.begin(), &findHolyEquip);
    showSlots(row, pieces, [id](const Ref<ItemVo>& piece, int slot) {
        EquipController& equipment = EquipController::get();
        if (!piece) return equipment.openHolyEquipManageChangeView(id, slot);
        const ItemId held = piece->getID();
        // Unlike for a worn piece, the details get two callbacks that act on the loadout: one
        // picks a replacement for this slot, the other empties it. Both copy the ids and the slot,
        // as they run after this handler has returned.
        equipment.openHolyEquipTips(
            {.id = held,
             .tid = piece->getTID(),
             .source = HolyEquipSource::Plan,
             .changeCB = detached([=] { EquipController::get().openHolyEquipManageChangeView(id, slot, held); }),
             .putOffCB = detached([=] { EquipController::get().CSUnsetManagerInfo(id, slot); })});
    });

    // Empty slots are left out, so the suit is worked out from the pieces present alone.
    std::vector<int> tids;
    for (const Ref<ItemVo>& piece : pieces)
        if (piece) tids.push_back(piece->getTID());
    const std::string suits =
        holySuitText(HeroCalculate::getHolySuitInfo(tids), {.color = kSuitColor, .breaksLines = true});
    row.find<RichLabel>("rlab_suit")
        ->setText(suits.empty() ? fmt::format("<font align=center color={}>{}</font>", kSuitColor, lang(kNoSuitInPlan))
                                : suits);
}

void HolyEquipManageView::showWearer(const Widget& row, const HolyEquipManagerVo& plan) {
    const Ref<HeroVo> wearer = EquipModel::getHeroByHolyEquipManagerVo(plan);
    const auto label = row.find<RichLabel>("rlab_wearer");
    if (!wearer) return label->setText(lang(kNoWearer));
    // The link carries the hero's id as its value, which comes back as `tap.value`; the handler
    // below therefore needs to capture nothing.
    const std::string name =
        fmt::format("<font underline=1 touch=true value={}>{}</font>", wearer->getId(), wearer->getName());
    label->setText(lang(CommonText::kAlignRight, fmt::format("<font color=#643423>{}</font>", lang(kWearer, name))));
    // A redraw fills the same row again. Without this step the handlers of earlier fills would
    // remain bound beside the new one.
    unBindEvent(label, WidgetEvent::ElementClicked);
    bindEvent(label, WidgetEvent::ElementClicked, [](const WidgetEventArgs& tap) {
        HeroController::get().showOtherKingHero(KingData::get().getPlayerId(), HeroId{tap.value});
    });
}

void HolyEquipManageView::usePlan(int planId) const {
    const EquipModel& model = EquipController::get().getModel();
    const HolyEquipManagerVo *plan = model.getHolyEquipManagerVoById(planId),
                             *worn = model.getHolyEquipManagerVoByHeroId(_heroId);
    // Must come before the comparison below: with an unknown loadout and a hero who wears none,
    // both pointers are null and would count as equal.
    if (!plan || plan->isEmpty()) return TipsController::get().showTips(kPlanIsEmpty);
    // Compares addresses, which works as long as both lookups return the model's own object.
    if (plan == worn) return TipsController::get().showTips(kPlanIsWorn);
    EquipController::get().CSUseGodManager(planId, _heroId);
}

void HolyEquipManageView::fillLocked(Widget& row, int number) {
    const std::vector<PlanPrice> prices = ConfigManager::getSystemParam(kPlanPrices);
    // The prices start after the free loadouts: number 4 takes entry 0, number 6 takes entry 2.
    const Amount price = at(prices, number - kFreePlans - 1).diamonds;
    row.find<Label>("lab_lockedName")->setText(inBrackets(toText(number)));
    row.find<Label>("lab_locked")->setText(lang(kLocked));
    row.find<RichLabel>("rlab_unlock")
        ->setText(lang(kUnlock, itemIconMarkup(Holdings::kDiamondTid, 30) + toText(price)));
    onClick(row.find("btn_unlock"), [number, price] {
        // The holdings are counted at the tap, while the price is the one shown in the row. Having
        // exactly the price is enough; with less, no request is sent and the view of sources for
        // diamonds opens.
        if (Holdings::count(Holdings::kDiamondTid) < price)
            return PropsController::get().openProItemSourceView({.tid = Holdings::kDiamondTid});
        EquipController::get().CSUnlockGodManager(number);
    });
}
