/*
 * Lets the player pick the heroes that the next level of a catalogue asks for and sends them off.
 * select() sets the id, empties the choice, picks what it can by itself and draws the screen. The
 * chooser answers through an event that goes to onChosen(), and upgrade() sends the choice once
 * canUpgrade() agrees. The choice stays until the upgrade event arrives, which empties it and
 * draws the new level. In the table row, level 0 means not yet activated and next_level 0 means
 * that the top is reached.
 */
#include "package/hero/bag/view/HeroCatalogueUpgradeView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/ButtonLook.h"
#include "package/common/SwipeTurn.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLevel{54011}, kAtTop{53505}, kIncomplete{12055};
constexpr TextId kActivate{929}, kActivateHint{53503}, kLevelUp{12757}, kLevelUpHint{53504};

/// The one slot of the chooser that this screen opens.
constexpr int kChooserSlot = 1;

HeroCatalogue& catalogue() {
    return HeroBagController::get().getModel().getCatalogue();
}

// What is held is capped at the need: 7 held of 5 reads "5/5", 3 held of 5 reads "3/5".
std::string heldOfNeeded(Amount held, Amount needed) {
    return fmt::format("{}/{}", std::min(held, needed), needed);
}

}  // namespace

void HeroCatalogueUpgradeView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), {.onTap = detached(&openTipsOf), .text = heldOfNeeded});
    _swipe = SwipeTurn::create(find("wt_main"), whileAlive([this](int by) { turn(by); }));
    for (const std::string_view name : {"btn_left", "btn_left_area"}) onClick(name, [this] { turn(-1); });
    for (const std::string_view name : {"btn_right", "btn_right_area"}) onClick(name, [this] { turn(1); });
    onClick(_upgrade, &HeroCatalogueUpgradeView::upgrade);
}

void HeroCatalogueUpgradeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SELECT_STUFF_HERO, &HeroCatalogueUpgradeView::onChosen);
    addGlobalEventHandler(Event::HERO_CATALOGUE_UPGRADE, [this] {
        // The choice was made for the former level, so it must not be counted towards the new one.
        // Nothing is picked automatically here, unlike in select().
        _chosen.clear();
        refreshPanel();
    });
}

void HeroCatalogueUpgradeView::active(int catalogueId) {
    select(catalogueId);
}

void HeroCatalogueUpgradeView::select(int catalogueId) {
    _id = catalogueId;
    // Heroes picked for the former catalogue would otherwise be sent along with this one.
    _chosen.clear();
    // chooseAutomatically() reads the needs from the row, so it has to be loaded before
    // refreshPanel() loads it again.
    _row = HeroCatalogue::getCatalogueData(_id, catalogue().getCatalogueLevel(_id));
    if (_row) chooseAutomatically();
    refreshPanel();
}

void HeroCatalogueUpgradeView::turn(int by) {
    const std::optional<int> neighbour =
        by < 0 ? catalogue().hasPreCatalogueId(_id) : catalogue().hasNextCatalogueId(_id);
    // At either end there is no neighbour, and a swipe or click changes nothing.
    if (neighbour) select(*neighbour);
}

/// One hero for each entry; the player adds the others himself.
void HeroCatalogueUpgradeView::chooseAutomatically() {
    // An entry without a suitable hero is passed over. One that needs 3 starts at "1/3" at best.
    for (const HeroNeed& need : _row->fixed_hero) {
        const HeroList heroes = roster().getHeroListByTidStar(need.hero_tid, need.hero_star, _chosen);
        const Ref<HeroVo>* const hero = findIf(heroes, [](const Ref<HeroVo>& each) {
            // Sworn heroes are left out of the automatic pick, so none is put forward without the
            // player having chosen it.
            return HeroCatalogue::canBeHandedIn(each) && !each->isPeachSwornHero();
        });
        if (hero) _chosen.push_back((*hero)->getId());
    }
}

void HeroCatalogueUpgradeView::refreshPanel() {
    const int level = catalogue().getCatalogueLevel(_id);
    // The level is read anew each time, because an upgrade changes it while the screen stays open.
    _row = HeroCatalogue::getCatalogueData(_id, level);
    if (!_row) return;
    find("img_name")->setPicture(PathUtil::getCatalogueNameIcon(_id));
    find("img_bust")->setPicture(PathUtil::getCatalogueBustIcon(_id));
    find("btn_left")->setVisible(catalogue().hasPreCatalogueId(_id).has_value());
    find("btn_right")->setVisible(catalogue().hasNextCatalogueId(_id).has_value());
    find<Label>("lab_level")->setText(lang(kLevel, level));
    _cost->show(_row->cost_item);
    showNeeds();
    showAttrs(HeroCatalogue::getCatalogueData(_id, _row->next_level));
    showButton();
}

void HeroCatalogueUpgradeView::showNeeds() {
    find<List>("lv_needs")->setItems(_row->fixed_hero, [this](Widget& cell, const HeroNeed& need) {
        PropHero::createHead(cell.find("wt_hero"), need.hero_tid, {.star = need.hero_star});
        const bool isTop = _row->next_level == 0;
        cell.find<Label>("lab_num")->setText(isTop ? "" : fmt::format("{}/{}", countChosen(need), need.num));
        // The need is captured by copy, since the click comes long after the reference handed to
        // this callback.
        onClick(cell, [this, need] { openChooser(need); });
    });
}

void HeroCatalogueUpgradeView::showAttrs(HeroCatalogue::Row next) {
    // Before it is activated, the catalogue shows what that will give.
    const bool isActive = _row->level > 0;
    const AttrValues& attrs = isActive || !next ? _row->attribute_list : next->attribute_list;
    // Before activation the values shown are already those of the next level, so a gain beside
    // them would count them twice. At the top there is nothing left to gain.
    const bool showsGain = isActive && _row->next_level != 0;
    find<List>("lv_attrs")->setItems(attrs, [=](Widget& row, const AttrValue& attr) {
        // The gain is the difference between the levels: 100 now and 150 at the next shows a gain
        // of 50.
        const Amount after = next ? attrValueOf(next->attribute_list, attr.type) : 0;
        showAttrRow(row, attr.type, attrValueText(attr),
                    showsGain ? attrGainText({attr.type, after - attr.value}) : "");
    });
}

void HeroCatalogueUpgradeView::showButton() {
    const bool isTop = _row->next_level == 0, isActive = _row->level > 0;
    _upgrade->setVisible(!isTop);
    find("lab_hint")->setVisible(!isTop);
    find("img_max")->setVisible(isTop);
    setButtonLook(*_upgrade, isActive ? ButtonLook::Red : ButtonLook::Gold);
    _upgrade->setText(lang(isActive ? kLevelUp : kActivate));
    find<Label>("lab_hint")->setText(lang(isActive ? kLevelUpHint : kActivateHint));
    UIUtil::setRedDocVisible(_upgrade, canUpgrade());
}

int HeroCatalogueUpgradeView::countChosen(const HeroNeed& need, bool ofAnyStar) const {
    return static_cast<int>(std::ranges::count_if(_chosen, [&](const HeroId& id) {
        // Ids whose hero can no longer be found are not counted.
        const Ref<HeroVo> hero = findHero(id);
        return hero && hero->getTid() == need.hero_tid && (ofAnyStar || hero->getStar() == need.hero_star);
    }));
}

bool HeroCatalogueUpgradeView::canUpgrade() const {
    const auto isMet = [this](const HeroNeed& need) { return countChosen(need, true) >= need.num; };
    // The row is tested first, as the needs are read through it. With an empty list of needs, the
    // cost alone decides.
    return _row && std::ranges::all_of(_row->fixed_hero, isMet) && _cost->isHeld();
}

void HeroCatalogueUpgradeView::openChooser(const HeroNeed& need) {
    if (_row->next_level == 0) return TipsController::get().showTips(kAtTop);
    HeroDetailController::get().openSelectHeroView(
        {.selectHeroId = need.hero_tid,
         .selectCamp = ConfigManager::getHeroConfig(need.hero_tid)->camp_type,
         .selectStar = need.hero_star,
         .maxSelectNum = need.num,
         .list = {{kChooserSlot, {{need.hero_tid, _chosen}}}},
         .index = kChooserSlot});
}

void HeroCatalogueUpgradeView::onChosen(const StuffHeroChoice& choice) {
    // The answer replaces the choice for one template, given in pos, and leaves the others. With a
    // of template 1 and b of template 2 chosen, an answer of c for template 1 leaves b and c.
    // Heroes that are gone drop out as well.
    std::erase_if(_chosen, [&](const HeroId& id) {
        const Ref<HeroVo> hero = findHero(id);
        return !hero || hero->getTid() == choice.pos;
    });
    // Appended only after the removal; a hero confirmed a second time would otherwise be in the
    // choice twice.
    appendAll(_chosen, choice.list);
    refreshPanel();
}

void HeroCatalogueUpgradeView::upgrade() {
    if (!canUpgrade()) return TipsController::get().showTips(kIncomplete);
    // Nothing is cleared here. The screen changes when the upgrade event comes, so until then the
    // choice stays visible.
    HeroBagController::get().reqUpgradeGodHeroCatalogue(_id, _chosen);
}
