/*
 * Decides what a player can do with a piece of holy equipment from its card. A worn set that is
 * lent gets a line of text in place of buttons; otherwise the buttons follow from the source the
 * card was opened from. The handlers built here hold copies of ids and slots and not the view, so
 * a click works with the values from the moment the card was filled.
 */
#include "core/mvc/ViewKit.h"
#include "package/equip/EquipController.h"
#include "package/equip/model/EquipModel.h"
#include "package/equip/view/HolyEquipTipsView.h"
#include "package/forge/ForgeEvents.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/props/model/vo/ItemVo.h"

namespace {

constexpr TextId kTakeOff{12766}, kRecast{32524}, kCannotRecast{58033}, kChange{12767}, kForge{12045};
constexpr TextId kSell{58032}, kGoToHeroes{12783}, kSwitch{608755};
constexpr TextId kLentByLeader{602263};

EquipController& equipment() {
    return EquipController::get();
}

/// The card and the dialogs beneath it would hide a full screen.
template <class Open>
Callback<> leavingDialogs(Open open) {
    // The dialogs close first, since closing them after open() would take the new screen down as
    // well.
    return detached([open] {
        Game().UI.closeAllDialogOpenUI2();
        open();
    });
}

/// Of any hero, as a loadout does not know it.
HeroId findWearer(const ItemId& itemId) {
    const HeroList& heroes = roster().getAllHeroes();
    // A position of 0 means that this hero does not wear the piece, so the search stops at the
    // first hero with another position.
    const Ref<HeroVo>* wearer =
        findIf(heroes, [&](const Ref<HeroVo>& hero) { return hero->getHolyEquipPosById(itemId) != 0; });
    return wearer ? (*wearer)->getId() : HeroId{};
}

}  // namespace

void HolyEquipTipsView::addActions() {
    if (_args.isSwornPreview || (_args.heroVo && _args.heroVo->isPeachSwornHero())) {
        _card.addText(lang(kLentByLeader));
    } else if (const std::vector<CardButton> actions = getActions(); !actions.empty()) {
        addButtons(actions);
    }
}

std::vector<HolyEquipTipsView::CardButton> HolyEquipTipsView::getActions() const {
    const ItemId id = _item->getID();
    const CardButton forge{lang(kForge),
                           leavingDialogs([] { fireGlobalEvent(Event::FORGE_OPEN_VIEW, ForgeTabIndex::Treasure); })};
    // Both keep their empty values for a piece in the bag, and the switch button at the end passes
    // them on like that.
    HeroId wearer;
    int slot = 0;
    std::vector<CardButton> actions;
    switch (_args.source) {
        case HolyEquipSource::Worn:
            wearer = _args.heroVo->getId();
            slot = _args.heroVo->getHolyEquipPosById(id);
            actions = {{lang(kTakeOff), detached([=] { equipment().CSUnsetGodEquip(wearer, slot); })},
                       getRecastButton(),
                       {lang(kChange), detached([=] { equipment().openHolyEquipChangeView(wearer, slot, id); })},
                       forge};
            break;
        case HolyEquipSource::Bag:
            actions = {{lang(kSell), detached([id] { equipment().CSSellGodPreview(id); })},
                       getRecastButton(),
                       {lang(kGoToHeroes), leavingDialogs([] { HeroController::get().openHeroBagView(); })},
                       forge};
            break;
        case HolyEquipSource::Plan:
            // Returns at once, so a piece in a plan gets no switch button even when it is orange.
            // Its callbacks come from whoever opened the card.
            return {{lang(kTakeOff), _args.putOffCB}, getRecastButton(), {lang(kChange), _args.changeCB}, forge};
        case HolyEquipSource::Preview:
        case HolyEquipSource::Information: return {};
    }
    if (_item->getQuality() == ITEM_COLOR_TYPE::ORANGE)
        actions.push_back({lang(kSwitch), detached([=] { equipment().openHolyEquipSwitchView(wearer, slot, id); })});
    return actions;
}

HolyEquipTipsView::CardButton HolyEquipTipsView::getRecastButton() const {
    // A piece at step 1 has no random attribute to roll, so its button carries another text and an
    // empty callback.
    if (_item->getItemStep() <= 1) return {lang(kCannotRecast), {}, false};
    const ItemId id = _item->getID();
    const HeroId wearer = _args.source == HolyEquipSource::Worn ? _args.heroVo->getId() : findWearer(id);
    // The wearer also decides the bag: with a hero the piece is looked up among the worn
    // equipment, without one in the bag.
    return {lang(kRecast), detached([id, wearer] {
                equipment().CSGetGodRecastInfo(wearer ? BAG_TYPE::HOlYEQUIP : BAG_TYPE::BAG, id, wearer);
            })};
}
