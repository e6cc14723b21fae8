/*
 * Drives the hero screen: opening it, paging and the broader hero events lead to refreshPanel,
 * which works out one ShownHero and hands it to the header, the tabs, the chosen page, the gear
 * slots and the buttons. _id, _tid and _star say which hero is wanted, _shown holds what was last
 * drawn, and _heroIndex is the place in the opener's list. An empty _id puts the screen in
 * template mode. Events that touch only a few buttons redraw just those. bindAllEvents makes the
 * parts and must have run before active, which uses them at once.
 */
#include "package/hero/detail/view/HeroView.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/ScreenAdapter.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagEvents.h"
#include "package/fashion/FashionEvents.h"
#include "package/fashion/FashionTables.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/funcopen/FuncOpenEvents.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroTables.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/companion/HeroCompanionEvents.h"
#include "package/hero/detail/HeroDetailEvents.h"
#include "package/hero/detail/view/HeroButtons.h"
#include "package/hero/detail/view/HeroGearSlots.h"
#include "package/hero/detail/view/HeroGiftPage.h"
#include "package/hero/detail/view/HeroHolyEquipPage.h"
#include "package/hero/detail/view/HeroLevelPage.h"
#include "package/hero/detail/view/HeroStarPage.h"
#include "package/hero/detail/view/HeroTalentPage.h"
#include "package/hero/exclusive/HeroExclusiveEvents.h"
#include "package/hero/model/vo/HeroDemoVo.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/mainUI/MainUIController.h"
#include "package/ornament/OrnamentEvents.h"
#include "package/props/view/PropHero.h"
#include "package/rune/RuneEvents.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallScreens.h"
#include "package/swornhall/model/SwornHallModel.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr double kStarBarCenter = 360;
/// From this star on, a hero has an aura.
constexpr int kAuraStar = 10;
// Stands in for the hero's own getFight() when the shown hero is material.
constexpr Amount kMaterialFight = 1;

SwornHallModel& swornHall() {
    return SwornHallController::get().getModel();
}

// Turns 0 or less into no value, so that HeroDemoVo is built without a star instead of with star
// 0.
std::optional<int> starOrNone(int star) {
    return star > 0 ? std::optional(star) : std::nullopt;
}

// Takes the first that applies: the figure, if its hero is among those using one, then the picture
// of the worn fashion, then the plain bust of the hero's tid.
std::string bustOf(const HeroVo& hero) {
    const auto figure = ConfigManager::getHeroFigureCfg(hero.getTid());
    if (figure && contains(HeroBagController::get().getModel().getFigures().getUsingHeroTidList(), hero.getTid()))
        return PathUtil::getHeroNewBustPath(figure->bust_res);
    if (const auto skin = ConfigManager::getFashionCfg(hero.getFashionId()))
        return PathUtil::getHeroBustPath(skin->picture);
    return PathUtil::getHeroBustPath(hero.getTid());
}

}  // namespace

void HeroView::bindAllEvents() {
    _levelPage = makePart<HeroLevelPage>(find("wt_levelPage"));
    _starPage = makePart<HeroStarPage>(find("wt_starPage"));
    // The order must match enum Page, because refreshPanelBottom uses the page's number as the
    // index here.
    _pages = {_levelPage, _starPage, makePart<HeroTalentPage>(find("wt_talentPage")),
              makePart<HeroHolyEquipPage>(find("wt_holyEquipPage")), makePart<HeroGiftPage>(find("wt_giftPage"))};
    _gear = makePart<HeroGearSlots>(find("wt_gear"));
    _buttons = makePart<HeroButtons>(find("wt_buttons"));

    bindTabs();
    onClick("btn_close", &HeroView::onClose);
    onClick("btn_pageLeft", [this] { turnPage(-1); });
    onClick("btn_pageRight", [this] { turnPage(1); });
}

void HeroView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HERO_INFO_UPDATE, &HeroView::onUpdateHero);
    addGlobalEventHandler(Event::HERO_INFO_DEL, &HeroView::onHeroesDeleted);
    addGlobalEventHandler(Event::HERO_STAR_UPGRADE_RESULT, [this] { _starPage->onAnswer(); });
    addGlobalEventHandlers(&HeroView::refreshPanel, Event::UpateHeadFrame, Event::HERO_TOTEM_INFO,
                           Event::Rune_Refine_Succ, Event::Land_Strength_Lvlup, Event::GAME_START);

    using enum HeroButtons::AddOn;
    // Narrower than refreshPanel on purpose of effect: the chosen page is not redrawn and the
    // choices on the star page are kept.
    addGlobalEventHandler(Event::Fashion_Data_Update, [this] {
        _buttons->refreshAddOns({Fashion, Exclusive, SkillFashion});
    });
    addGlobalEventHandler(Event::Update_Func_Info, [this](const FuncInfoUpdate& update) {
        if (contains(update.updateList, Func_ID_MagicStone)) _buttons->refreshAddOns({ZhenFa});
    });
    addGlobalEventHandlers([this] { _buttons->refreshRedDots({Treasure}); }, Event::HERO_EXCLUSIVE_EQUIP_REDDOC,
                           Event::HERO_GEMSTONE_UPDATE, Event::HERO_GEMSTONE_FREETIMES_UPDATE);
    addGlobalEventHandlers([this] { _buttons->refreshRedDots({ZhenFa}); }, Event::Hero_Stone_Free_Time,
                           Event::Hero_Stone_Red_Update);
    addGlobalEventHandler(Event::bagUpdate, [this] { _buttons->refreshRedDots({Fashion, ZhenFa, Destiny}); });
    addGlobalEventHandler(Event::Hero_Collect_Award_Update, [this] { _buttons->refreshCollectRed(); });
    addGlobalEventHandler(Event::PeachSwornPreviewInfo, &HeroView::onPreviewFight);
    // Another view may come to the front while this one stays open, so the main UI's display
    // follows whichever is in front.
    addGlobalEventHandler(Event::UI_FRONT, [this](const UIChange& front) {
        using namespace MainUIDefine;
        MainUIController::get().setDiamondHeroExpState(front.name == getName() ? MAINUI_HEROEXP : MAINUI_DIAMOND);
    });
}

void HeroView::active(const HeroViewArgs& args) {
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);
    MainUIController::get().setDiamondHeroExpState(MainUIDefine::MAINUI_HEROEXP);
    _args = args;
    _id = args.id;
    _tid = args.tid;
    _star = args.star;
    _list = args.list;
    _buttons->setList(_list);
    // Drops the hero of an earlier opening, which getShownHero would otherwise fall back on.
    _shown = {};
    _page = Page::Level;
    calHeroIndex();
    // Turns the index from 1 into one from 0. The entry seeds the copy that getShownHero keeps
    // when the roster does not have _id.
    if (const Ref<HeroVo>* listed = tryAt(_list, _heroIndex - 1)) _shown.hero = *listed;
    refreshPanel();
}

void HeroView::deactive() {
    for (const Ref<HeroViewPart>& page : _pages) page->deactive();
    _gear->deactive();
    _buttons->deactive();
    // The member is cleared as the effect is destroyed, so the next opening builds a new one
    // instead of using a dead one.
    if (_starEffect) std::exchange(_starEffect, nullptr)->destroy();
    MainUIController::get().setDiamondHeroExpState(MainUIDefine::MAINUI_DIAMOND);
    HeroBagController::get().refreshOpenHeroBagView();
    fireGlobalEvent(Event::UpdateMainUIHeroBtnRed);
}

void HeroView::onUpdateHero(const HeroIdList& changed) {
    if (contains(changed.idList, _id)) refreshPanel();
}

// The order matters: refreshTabs sets _starTab and may move _page back to Level, and
// refreshPanelBottom draws from both. The star page loses its choices before it can be redrawn,
// since they may belong to another hero or an older state.
void HeroView::refreshPanel() {
    _shown = getShownHero();
    if (!_shown.hero) return close();
    refreshModeWidgets();
    refreshArrows();
    refreshHeader();
    refreshTabs();
    _starPage->clearChoices();
    refreshPanelBottom();
    _gear->refresh(_shown);
    _buttons->refresh(_shown);
    // Plays once per hero: the flag is false at first and after turnPage, and the exchange sets
    // it. For a demo the test stops before the exchange, so the flag stays as it was.
    if (!_shown.isDemo() && !std::exchange(_isInitHero, true)) _gear->showInitEffect();
}

// Chooses the hero in steps: the roster's current object, else the copy already shown, else a
// template from _tid and _star. The result has no hero when even the config lacks _tid, and
// refreshPanel then closes the screen.
ShownHero HeroView::getShownHero() const {
    const auto makeTemplate = [this]() -> Ref<HeroVo> {
        return ConfigManager::getHeroConfig(_tid) ? make<HeroDemoVo>(_tid, starOrNone(_star)) : nullptr;
    };
    if (!_id) return {.hero = makeTemplate(), .isTemplate = true};

    // A hero that has left the roster is shown as it was.
    ShownHero shown{.hero = _shown.hero, .swornPos = _args.swronPos};
    if (const Ref<HeroVo> owned = findHero(_id)) shown.hero = owned;
    if (!shown.hero) shown.hero = makeTemplate();
    if (!shown.hero) return shown;

    // A preview comes before an existing bond, so isPeachSworn stays false here. If no preview
    // hero can be made, the plain hero is kept, but the screen still counts as a preview.
    if (_args.isSwornPreview) {
        shown.isSwornPreview = true;
        shown.leaderId = _args.swornHeroId;
        const PeachSeat seat{shown.leaderId, _id, shown.swornPos};
        if (const Ref<HeroVo> preview = SwornHallController::get().createSwornPreviewHero(seat)) shown.hero = preview;
    } else if (swornHall().isPeachSwornHero(_id)) {
        shown.isPeachSworn = true;
        shown.leaderId = swornHall().getSwornLeadHeroId(_id);
    }
    // The leader may not be found; leaderId is then still set while leader is null, so users of
    // leader must test it.
    if (shown.isSwornStage()) shown.leader = findHero(shown.leaderId);
    return shown;
}

void HeroView::refreshModeWidgets() {
    find("img_topbg")->setVisible(!_shown.isTemplate);
    updateSwornInfo();
}

void HeroView::updateSwornInfo() {
    find("wt_swornNode")->setVisible(_shown.isSwornStage());
    if (!_shown.isSwornStage()) return;
    find("img_swornPreview")->setVisible(_shown.isSwornPreview);
    PropHero::createHead(find("wt_swLeft"), *_shown.hero);
    if (_shown.leader) PropHero::createHead(find("wt_swRight"), *_shown.leader);
}

void HeroView::refreshHeader() {
    const HeroVo& hero = *_shown.hero;
    setPanelBg(HeroDefine::CAMP_HERO_BG_PIC(hero.getCamp()));
    refreshBust();
    refreshHeroStarEffect();
    // Compares tids, not ids: redraws stay silent, and so does paging from one hero to another
    // with the same tid.
    if (std::exchange(_heroVoiceId, hero.getTid()) != hero.getTid()) Game().Audio.playHeroSound(hero.getTid());
    find<Label>("blab_fight")->setText(_shown.isMaterial() ? kMaterialFight : hero.getFight());
    UIUtil::setHeroSpdStar(find<StarBar>("spb_star"), hero.getStar(), kStarBarCenter);
    find<Label>("lab_name")->setText(hero.getName());
    // Heroes that only serve as material have no camp.
    const std::string campIcon = hero.getCampIcon();
    find("img_nature")->setPicture(campIcon);
    find("img_nature")->setVisible(!campIcon.empty());
    // Comes after the name and the icon's visibility are set, as both change what has to be laid
    // out.
    find("wt_name")->restack();
}

void HeroView::refreshBust() {
    const auto bust = find("img_bg2");
    bust->setPicture(bustOf(*_shown.hero));
    bust->sizeToPicture();
}

void HeroView::refreshHeroStarEffect() {
    const CAMP camp = _shown.hero->getCamp();
    const bool hasAura = _shown.hero->getStar() >= kAuraStar;
    // An effect is kept while the camp stays the same and the star is at least 10. Going from a
    // 10-star to an 11-star of one camp leaves it running; a 9-star or another camp destroys it.
    if (_starEffect && (!hasAura || camp != _starEffectCamp)) std::exchange(_starEffect, nullptr)->destroy();
    const auto aura = ConfigManager::getStarEffectConfig(static_cast<int>(camp));
    if (!hasAura || _starEffect || !aura || aura->ui.empty()) return;

    const auto stage = find("wt_starEffect");
    _starEffect = SpineAnimationRo::create(aura->ui);
    _starEffect->setParent(stage);
    // Scales the full opacity of 255, so a ui_alpha of 0.4 gives 102.
    _starEffect->setOpacity(255 * aura->ui_alpha);
    _starEffect->setScale(ScreenAdapter::get().noborderScale);
    _starEffectCamp = camp;
}

// The answer may be for a seat that is no longer shown, so hero, leader and position must all
// match. The number lasts until the next refreshHeader, which writes the hero's own fight again.
void HeroView::onPreviewFight(const PeachSwornPreview& preview) {
    if (_shown.isSwornStage() && preview.sworn_id == _id && preview.heroId == _shown.leaderId &&
        preview.pos == _shown.swornPos)
        find<Label>("blab_fight")->setText(preview.fight);
}

// An empty list is taken to mean that the sworn hall opened the screen. The else belongs to the
// second if alone, so a preview with an empty list and no delete flag opens the hall first and
// then the tips view. The seat is copied before anything opens or closes.
void HeroView::onClose() {
    const bool isFromSwornHall = _list.empty();
    const PeachSeat seat{_shown.leaderId, _id, _shown.swornPos};
    if (isFromSwornHall && _shown.isSwornStage() && !_args.isSowrnDelete)
        SwornHallController::get().openSwornView(SwornHallPage::PeachSworn, seat);
    if (isFromSwornHall && _args.isSowrnDelete)
        Game().UI.openUI(UI::SwornDelHeroView, seat.pos);
    else if (_shown.isSwornPreview)
        Game().UI.openUI(UI::PeachSwornTipsView, {PeachSwornType::Sworn, seat.leaderId, seat.pos, _id});
    close();
}

// Templates have no id to compare, so tid and star decide. Two entries alike in both count as the
// same, and calHeroIndex settles on the first.
bool HeroView::isShownEntry(const Ref<HeroVo>& entry) const {
    return _id ? entry->getId() == _id : entry->getTid() == _tid && entry->getStar() == _star;
}

void HeroView::refreshArrows() {
    find("btn_pageLeft")->setVisible(!_list.empty() && !isShownEntry(_list.front()));
    find("btn_pageRight")->setVisible(!_list.empty() && !isShownEntry(_list.back()));
}

void HeroView::calHeroIndex() {
    const auto found = std::ranges::find_if(_list, std::bind_front(&HeroView::isShownEntry, this));
    _heroIndex = found == _list.end() ? 0 : static_cast<int>(found - _list.begin()) + 1;
}

void HeroView::turnPage(int by) {
    // The index counts from 1: at 3 with by = 1 the lookup is at 3 + 1 - 1 = 3, the fourth entry.
    // From 0, a hero outside the list, a step right gives the first.
    const Ref<HeroVo>* entry = tryAt(_list, _heroIndex + by - 1);
    if (!entry) return;
    _heroIndex += by;
    // An empty _id has to stay empty, as it is what keeps getShownHero making templates.
    if (_id) _id = (*entry)->getId();
    _tid = (*entry)->getTid();
    _star = (*entry)->getStar();
    // Replaces the fallback copy; otherwise an entry missing from the roster would be drawn as the
    // hero before it.
    _shown.hero = *entry;
    _isInitHero = false;
    refreshPanel();
}

// Entries in front of the shown one may go, so its index is worked out again: with the fourth
// shown and the second deleted it becomes 3. If the shown hero goes, the index is 0 and the screen
// keeps its copy.
void HeroView::onHeroesDeleted(const HeroIdList& deleted) {
    std::erase_if(_list, [&](const Ref<HeroVo>& hero) { return contains(deleted.idList, hero->getId()); });
    _buttons->setList(_list);
    calHeroIndex();
}
