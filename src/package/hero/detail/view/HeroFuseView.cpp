/*
 * Lets the player pick a fusion recipe, fill its places with heroes and send the fusion. showTab()
 * sorts a camp's recipes, selects one and fills the list; selectRecipe() builds a new FuseChoice,
 * which showPlaces() draws and the hero chooser alters through SELECT_STUFF_HERO. _recipe and
 * _choice must belong together, so both are set only in selectRecipe(). A change in the roster
 * starts the tab afresh, as the chosen heroes may be gone.
 */
#include "package/hero/detail/view/HeroFuseView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrRows.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroTables.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kMaterial{606401}, kLevel{12052}, kOfStar{12051}, kIncomplete{12055}, kHelp{12056};
constexpr auto kFuseEffect = "E51119_QM";
// The request waits this long after the effect starts, so the effect is seen before the answer
// redraws the screen.
constexpr double kFuseDelay = 0.5;

using HERO_TYPE = FuseChoice::HERO_TYPE;

const HeroFusion& fusion() {
    return HeroDetailController::get().getModel().getFusion();
}

std::string countText(std::ptrdiff_t have, int needed) {
    return fmt::format("{}/{}", have, needed);
}

}  // namespace

void HeroFuseView::bindAllEvents() {
    CampFilter::bind(*find("wt_camps"), whileAlive([this](CAMP camp) {
        // Showing the open tab again would throw away the selected recipe and its chosen heroes.
        if (camp != _camp) showTab(camp);
    }));
    onClick("btn_fuse", &HeroFuseView::fuse);
    onClick("btn_detail", [this] {
        if (_recipe) TipsController::get().openHeroCompondView(_recipe->hero_id, _recipe->next_star);
    });
    bindHelpButton(find("btn_help"), kHelp);
    for (int slot = 0; slot < std::ssize(_materialSlots); ++slot)
        _materialSlots[slot]->find<Label>("lab_resIndex")->setText(lang(kMaterial, slot + 1));
}

void HeroFuseView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::SELECT_STUFF_HERO, &HeroFuseView::onChosen);
    addGlobalEventHandlers(&HeroFuseView::onRosterChanged, Event::HERO_INFO_UPDATE, Event::HERO_INFO_DEL);
    // Keeps the recipe, although its heroes are chosen anew.
    addGlobalEventHandler(Event::GAME_START, [this] { showTab(_camp, _recipe); });
    // Over the open hero screen the other does not come.
    addGlobalEventHandler(Event::HERO_STAR_UPGRADE_RESULT, [this](const HeroStarAnswer& answer) {
        // A refusal only ends the pending mark. A success redraws the tab, and showPlaces() ends
        // the mark on that way.
        answer.isRaised ? onRosterChanged() : _fusing.end();
    });
}

std::string HeroFuseView::getPanelBg() const {
    return PathUtil::getJpgPath("hero_fuse_bg");
}

void HeroFuseView::active(const HeroFuseViewArgs& args) {
    _completableCamps.clear();
    // Without a hero no recipe is looked up and showTab() takes its first one; a missing star is
    // looked up as 0.
    showTab(CAMP::Any, args.tid ? fusion().getFuseCfgByHeroId(*args.tid, args.star.value_or(0)) : std::nullopt);
}

void HeroFuseView::showTab(CAMP camp, std::optional<HeroFuseEntry> recipe) {
    _camp = camp;
    CampFilter::show(*find("wt_camps"), camp);
    const HeroFusion::Sorted sorted = fusion().getFuseHeroBySort(fusion().getFuseListByCamp(camp));
    showTabDots(sorted.completable);
    // A given recipe wins, then the first in sorted order; an empty tab gets none. This precedes
    // the filling of the rows, because fillRecipe() compares each with _recipe.
    selectRecipe(recipe || sorted.all.empty() ? recipe : sorted.all.front());
    setItemsOrNotice(
        *_recipes, sorted.all, [this](Widget& row, const HeroFuseEntry& entry) { fillRecipe(row, entry); }, {},
        ScrollPosition::Reset);
}

// The Any tab sees the recipes of all camps and rebuilds the set. A camp's tab knows only its own,
// so it takes out that one camp and merges the fresh result: if two camps had dots and the open
// one can no longer complete anything, the other stays.
void HeroFuseView::showTabDots(const HeroFuseEntries& completable) {
    if (_camp == CAMP::Any) _completableCamps.clear();
    _completableCamps.erase(_camp);
    _completableCamps.merge(HeroFusion::updateRedDocState(completable));
    const BadgeOptions place{.offset = {5, 15}, .scale = 0.8};
    const auto show = [&](CAMP camp, bool hasDot) {
        // The open tab carries no dot, since its rows show their own.
        UIUtil::setRedDocVisible(CampFilter::getButton(*find("wt_camps"), camp), hasDot && camp != _camp, place);
    };
    show(CAMP::Any, !_completableCamps.empty());
    for (const CAMP camp : HeroDefine::kCampTabs) show(camp, _completableCamps.contains(camp));
}

void HeroFuseView::fillRecipe(Widget& row, const HeroFuseEntry& recipe) {
    const HeroFusion::Progress progress = fusion().getHeroFuseNum(recipe);
    PropHero::createHead(row.find("img_headIcon"), recipe.hero_id, {.star = recipe.next_star});
    const auto bar = row.find<ProgressBar>("pb_Num");
    bar->setMaxValue(progress.needed);
    bar->setValue(progress.available);
    row.find<Label>("lab_num")->setText(countText(progress.available, progress.needed));
    // Both parts are compared, as the same hero may be listed with different target stars.
    const bool isSelected = _recipe && _recipe->hero_id == recipe.hero_id && _recipe->next_star == recipe.next_star;
    row.find("img_select")->setVisible(isSelected);
    UIUtil::setRedDocVisible(refOf(row), progress.isComplete());
    // isSelected is the state at drawing time, so the rows have to be refreshed after a selection
    // or their handlers would go by the old one.
    onClick(row, [this, recipe, isSelected] {
        if (isSelected) return;
        selectRecipe(recipe);
        _recipes->refreshItems();
    });
}

// The new choice drops all heroes picked for the former recipe before it chooses automatically.
// Without a recipe the pane is hidden and showTarget() is skipped, because that dereferences
// _recipe.
void HeroFuseView::selectRecipe(const std::optional<HeroFuseEntry>& recipe) {
    _recipe = recipe;
    _choice = recipe ? FuseChoice(*recipe) : FuseChoice();
    _choice.chooseAutomatically();
    find("wt_recipe")->setVisible(recipe.has_value());
    if (recipe) showTarget();
    showPlaces();
}

void HeroFuseView::showTarget() {
    const HeroDemoVo hero(_recipe->hero_id, _recipe->next_star);
    find("wt_model")->setPicture(PathUtil::getHeroBustPath(hero.getTid()));
    find<Label>("lab_heroName")->setText(hero.getName());
    find("img_heroCamp")->setPicture(hero.getCampIcon());
    UIUtil::setHeroSpdStar(find<StarBar>("spb_heroStar"), hero.getStar());
    find<Label>("lab_lv")->setText(lang(kLevel, hero.getLevel()));
    // The values are worked out for the result at its target star, from the demo hero's step and
    // level, not from a hero the player owns.
    showAttrSlots(
        *find("wt_heroAttr"), {{ATTR::ATK}, {ATTR::DEF}, {ATTR::HP}, {ATTR::SPEED}}, [&hero](const AttrValue& attr) {
            const double value =
                HeroCalculate::calBaseAttr(attr.type, hero.getTid(), hero.getStar(), hero.getStep(), hero.getLevel());
            return HeroCalculate::getAttrStr(attr.type, value);
        });
}

void HeroFuseView::showPlaces() {
    // The drawn choice is a new one, so a request marked for the former one no longer holds the
    // button.
    _fusing.end();
    const std::vector<FuseChoice::Place>& places = _choice.getPlaces();
    if (!places.empty()) showPlace(find("wt_targetNode"), places.front());
    // Place 0 is the target and has its own node, so material slot 0 shows place 1. With three
    // places, the first two slots are shown and the others hidden; with no places, all are hidden.
    for (std::size_t slot = 0; slot < _materialSlots.size(); ++slot) {
        const FuseChoice::Place* place = tryAt(places, slot + 1);
        _materialSlots[slot]->setVisible(place != nullptr);
        if (place) showPlace(_materialSlots[slot], *place);
    }
    find("wt_places")->restack();
}

void HeroFuseView::showPlace(const Ref<Widget>& widget, const FuseChoice::Place& place) {
    const std::vector<HeroId>& chosen = _choice.getChosen(place);
    const Ref<Widget> icon = widget->find("wt_icon");
    // A tid of 0 asks for any hero of the camp and star, so there is no name to show. Either icon
    // stays grey until at least one hero is chosen.
    if (place.need.tid != 0) {
        PropHero::createHead(icon, place.need.tid, {.star = place.need.star}).setGrayEnabled(chosen.empty());
        widget->find<Label>("lab_name")->setText(ConfigManager::getHeroConfig(place.need.tid)->name);
    } else {
        PropHero::createAnyOfCamp(icon, place.need.star, place.need.camp).setGrayEnabled(chosen.empty());
        widget->find<Label>("lab_name")->setText(lang(kOfStar, place.need.star));
    }
    widget->find<Label>("lab_needNum")->setText(countText(std::ssize(chosen), place.need.count));
    UIUtil::setRedDocVisible(icon, _choice.canFill(place), {.scale = 0.8});
    // The place is copied, because the list it comes from belongs to _choice and is replaced with
    // the recipe.
    onClick(widget, [this, place] { openChooser(place); });
}

// The place's type serves as the index, by which onChosen() hands the answer back to the right
// place. The lists of the whole choice go along, not just those of this place.
void HeroFuseView::openChooser(const FuseChoice::Place& place) {
    HeroDetailController::get().openSelectHeroView({.selectHeroId = place.need.tid,
                                                    .selectCamp = place.need.camp,
                                                    .selectStar = place.need.star,
                                                    .maxSelectNum = place.need.count,
                                                    .mainHeroState = place.type == HERO_TYPE::Main_hero,
                                                    .list = _choice.getLists(),
                                                    .index = static_cast<int>(place.type)});
}

void HeroFuseView::onChosen(const StuffHeroChoice& choice) {
    // Redraws only if the choice accepts the answer.
    if (_choice.choose(choice.index, choice.pos, choice.list)) showPlaces();
}

void HeroFuseView::onRosterChanged() {
    // No recipe is passed on, so the selection returns to the first of the new order.
    showTab(_camp);
}

void HeroFuseView::fuse() {
    // An incomplete choice must stop here, since the delayed request takes the main hero with
    // at(0).
    if (!_choice.isComplete()) return TipsController::get().showTips(kIncomplete);
    if (!_fusing.begin(find("btn_fuse"))) return;
    const Ref<Widget> stage = find("wt_model");
    // Removes the effect of an earlier fusion, so that it starts from the beginning.
    Game().UIEffect.removeSpine(*stage, kFuseEffect);
    Game().UIEffect.addSpineRo(*stage, kFuseEffect)->animation->setTimeScale(1.2);
    // Another recipe may be selected by then.
    delayCallback(kFuseDelay, [choice = _choice] {
        HeroDetailController::get().CSHeroStarUpgrade(choice.getChosen(HERO_TYPE::Main_hero).at(0),
                                                      choice.getChosen(HERO_TYPE::Fixed_Hero),
                                                      choice.getChosen(HERO_TYPE::Other_Hero));
    });
}
