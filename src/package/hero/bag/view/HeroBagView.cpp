/*
 * Keeps one chosen page and one chosen camp and redraws from them. onClickPage() and chooseCamp()
 * change the choice and end in refreshPanel(), which hands the dragon and the holy page their own
 * refresh and fills the shared grid for the roster and the handbook. Global events come back to
 * the same refresh methods. The holy dots are cached and have to be dropped when heroes or items
 * change, before the next redraw. The tutorial check waits until the opening slide has ended and
 * the grid has heroes.
 */
#include "package/hero/bag/view/HeroBagView.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/bag/BagEvents.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/common/HelpButton.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/DragonEvents.h"
#include "package/dragon/model/DragonModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/FormationModel.h"
#include "package/global/KingData.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagEvents.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/view/HeroDragonPage.h"
#include "package/hero/bag/view/HeroHandbookPage.h"
#include "package/hero/bag/view/HeroHolyPage.h"
#include "package/hero/bag/view/HeroRosterPage.h"
#include "package/hero/detail/HeroDetailScreens.h"
#include "package/hero/stone/HeroStoneEvents.h"
#include "package/props/view/PropHero.h"

namespace {

constexpr TextId kHelp{606501}, kNoHeroes{356};

constexpr Color kSwornLevel = Color::hex(0x80cafe);
constexpr int kChosenLook = 0, kIdleLook = 1;
constexpr int kHeroGrid = 0, kHolyPanel = 1, kDragonPanel = 2;

HeroBagModel& bag() {
    return HeroBagController::get().getModel();
}

/// Above all the star, then the template.
HeroList getHandbookHeroes(CAMP camp) {
    // Both values are negated, so an ascending sort puts the highest first: star 5 with template
    // 20 gives (-5, -20) and comes before star 5 with template 10, which gives (-5, -10).
    return sortedBy(HeroHandbook::getDemoHeroListByCamp(camp),
                    [](const Ref<HeroVo>& hero) { return std::pair(-hero->getStar(), -hero->getTid()); });
}

HeroList getRosterHeroes(CAMP camp) {
    HeroList heroes = camp == CAMP::Any ? roster().getAllHeroes() : roster().getHeroListByCamp(camp);
    roster().sortFuncInHeroBag(heroes);
    return heroes;
}

}  // namespace

const std::set<CAMP>& HeroBagView::HolyDots::get() {
    // An empty set is a valid answer and is kept too; only a missing one makes the camps be asked
    // again. Assigning {} to the struct is what drops the answer.
    if (!camps) {
        camps.emplace();
        for (const CAMP camp : HeroDefine::kCampTabs)
            if (bag().getHolies().checkIsShowHolyRedByCamp(camp)) camps->insert(camp);
    }
    return *camps;
}

const Ref<StateContainer>& HeroBagView::getPageButton(HeroBagPage page) const {
    // Pages count from 1 and the buttons from 0, so page 1 is button 0. bindAllEvents() numbers
    // the buttons by the same rule.
    return at(_pageButtons, static_cast<int>(page) - 1);
}

void HeroBagView::bindAllEvents() {
    _rosterPage = makePart<HeroRosterPage>(find("wt_roster"));
    _handbookPage = makePart<HeroHandbookPage>(find("wt_handbook"));
    _holyPage = makePart<HeroHolyPage>(find("wt_holy"));
    _dragonPage = makePart<HeroDragonPage>(find("wt_dragon"));
    _handbookPage->setBookPlace(find("wt_book"));
    _dragonPage->bindTabs(find("wt_dragonTabs"));
    // A camp turned to inside the holy page takes the same way as a click on a camp tab, so the
    // tabs and the page stay in step.
    _holyPage->setOnTurn(whileAlive([this](CAMP camp) { chooseCamp(camp); }));

    // The number is raised after use, so the first button gets page 1. A button added to the
    // layout needs a page value at the same place.
    for (int number = 1; const Ref<StateContainer>& button : _pageButtons) {
        const auto page = static_cast<HeroBagPage>(number++);
        const Ref<Widget> idleFace = button->find("btn_up");
        onClick(idleFace, [this, page] { onClickPage(page); });
        if (page != HeroBagPage::Dragon) Game().Audio.setBtnAudioId(idleFace, CommonSound::kTab);
    }
    CampFilter::bind(*_camps, whileAlive([this](CAMP camp) { chooseCamp(camp); }));
    for (const Ref<Widget>& button : _camps->findNumbered("img")) Game().Audio.setBtnAudioId(button, CommonSound::kTab);
    onClick("btn_formation", [] { FormationController::get().openFormationView(); });
    bindHelpButton(find("btn_help"), kHelp);
}

void HeroBagView::addAllGlobalEventHandler() {
    addGlobalEventHandlers([this] { refreshSoon(0, &HeroBagView::onRosterChanged); }, Event::HERO_INFO_UPDATE,
                           Event::HERO_INFO_ADD, Event::HERO_INFO_DEL, Event::HERO_HOLY_UPDATE, Event::addItem,
                           Event::deleteItem, Event::Hero_Stone_Red_Update, Event::ACTIVE_HERO_FIGURE_UPDATE,
                           Event::HERO_FIGURE_RED_PT_UPDATE);
    // The same event also runs onRosterChanged() above. That one renews dots and panel, while this
    // tells the holy page itself.
    addGlobalEventHandler(Event::HERO_HOLY_UPDATE, [this] { _holyPage->onHolyChanged(); });
    addGlobalEventHandler(Event::HERO_INFO_ALL, &HeroBagView::refreshPanel);
    addGlobalEventHandler(Event::HERO_CAP_UPDATE, [this] { _rosterPage->refreshCap(); });
    addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, [this] {
        refreshPanel();
        refreshFormationRed();
    });
    addGlobalEventHandler(Event::UPDATE_ALTERNATE_LIST, &HeroBagView::refreshFormationRed);
    addGlobalEventHandler(Event::HERO_HANDBOOK_UPDATE, [this] {
        // The other pages do not draw from the handbook list, and a needless refresh would throw
        // the grid back to its top.
        if (_choosePage == HeroBagPage::Handbook) refreshPanel();
    });
    addGlobalEventHandlers(&HeroBagView::refreshHandbookRed, Event::HERO_CATALOGUE_INFO, Event::HERO_CATALOGUE_UPGRADE,
                           Event::Hero_Collect_Award_Update);
    addGlobalEventHandler(Event::DRAGON_TASK_LIST, &HeroBagView::refreshDragonRed);
    addGlobalEventHandlers(&HeroBagView::onDragonChanged, Event::DRAGON_UPGRADE, Event::DRAGON_SLOT_UPDATE,
                           Event::DRAGON_COMPASS_UPGRADE, Event::DRAGON_COMPASS_SLOT_UPDATE);
    addGlobalEventHandler(Event::DRAGON_COMPASS_SPEED, [this] { _dragonPage->onSpedUp(); });
}

std::string HeroBagView::getPanelBg() const {
    return PathUtil::getJpgPath("hero_bag_bg");
}

void HeroBagView::active(const HeroBagViewArgs& args) {
    // Without the reset, reopening on the page shown last time would end at the first check of
    // onClickPage() and leave the screen undrawn.
    _choosePage.reset();
    _chooseCamp = CAMP::Any;
    _holyDots = {};
    _hasSlidIn = _hasCheckedGuide = false;
    _heroList.clear();
    // Has to come before onClickPage(), which may draw the dragon page at once.
    _dragonPage->setTab(args.subTab);
    openUIEffectAction(find("wt_main"), LEFT_TO_RIGHT);

    onClickPage(args.page);
    // The page that was asked for may be closed to the player.
    if (!_choosePage) onClickPage(HeroBagPage::Heroes);
    // The holy dot needs no call here, because refreshPanel() has already set it while the page
    // was being chosen.
    refreshFormationRed();
    refreshDragonRed();
    refreshHandbookRed();
}

void HeroBagView::deactive() {
    _grid->setItemCount(0);
    _holyPage->deactive();
    _dragonPage->deactive();
}

void HeroBagView::openEffectEnd() {
    // Heroes may be in the grid before the slide ends or come later, so showHeroes() asks as well.
    // Whichever comes last starts the check.
    _hasSlidIn = true;
    checkGuideOnce();
}

void HeroBagView::onClickPage(HeroBagPage page) {
    // While no page is chosen, this comparison is false for each page, so the first choice after
    // opening gets through.
    if (page == _choosePage) return;
    // Looks of the two locked pages are renewed before the gates below, so they are right even
    // when the click is turned down.
    getPageButton(HeroBagPage::Holy)->setGray(!HeroBagController::get().isHolyOpen());
    getPageButton(HeroBagPage::Dragon)
        ->setVisible(KingData::get().getLevel() >= DragonController::get().getModel().getDragonUnlockLv());
    // Both gates return before _choosePage is set. A refused click leaves the former page
    // standing, and during opening it leaves none, which active() checks for.
    if (page == HeroBagPage::Holy && !HeroBagController::get().isHolyOpen(true)) return;
    if (page == HeroBagPage::Dragon && !DragonController::get().getModel().isUnlockAllTask())
        return DragonController::get().openDragonSupportTaskView();

    _choosePage = page;
    _dragonPage->hide();
    for (const Ref<StateContainer>& button : _pageButtons)
        button->setState(button == getPageButton(page) ? kChosenLook : kIdleLook);
    find("btn_help")->setVisible(page == HeroBagPage::Heroes);
    // Only the roster can show all camps together. The other pages need a single one, which is why
    // they start with WEI below; the restack closes the gap that the hidden button leaves.
    CampFilter::getButton(*_camps, CAMP::Any)->setVisible(page == HeroBagPage::Heroes);
    _camps->restack();
    _holyPage->forgetTab();
    _chooseCamp = page == HeroBagPage::Heroes ? CAMP::Any : CAMP::WEI;
    refreshPanel();
}

void HeroBagView::chooseCamp(CAMP camp) {
    // Choosing the present camp again must not redraw, since showHeroes() would scroll the grid
    // back to its start.
    if (camp == _chooseCamp) return;
    _chooseCamp = camp;
    refreshPanel();
}

void HeroBagView::onRosterChanged() {
    // Dropped before the early return, so that the redraw after the hero screen closes does not
    // use old dots.
    _holyDots = {};
    // The hero screen redraws the bag once, when it closes.
    if (Game().UI.isTopingUI(UI::HeroView)) return;
    refreshPanel();
}

void HeroBagView::onDragonChanged() {
    refreshDragonRed();
    refreshPanel();
}

void HeroBagView::refreshPanel() {
    CampFilter::show(*_camps, _chooseCamp);
    // Also sets the dots on the camp tabs, as they depend on the page and have to change with it.
    refreshHolyRed();
    const bool isHoly = _choosePage == HeroBagPage::Holy, isDragon = _choosePage == HeroBagPage::Dragon;
    // Roster and handbook share the grid panel; which of the two parts stands beside it is settled
    // further down.
    find<StateContainer>("sc_page")->setState(isHoly ? kHolyPanel : isDragon ? kDragonPanel : kHeroGrid);
    _camps->setVisible(!isDragon);
    find("wt_dragonTabs")->setVisible(isDragon);
    _camps->getParentWidget()->restack();
    // The dragon and the holy page end here. They leave _heroList and the grid as they were, and
    // no tutorial check follows.
    if (isDragon) return _dragonPage->refresh();
    if (isHoly) return _holyPage->refresh(_chooseCamp);

    const bool isHandbook = _choosePage == HeroBagPage::Handbook;
    _rosterPage->getRoot()->setVisible(!isHandbook);
    _handbookPage->getRoot()->setVisible(isHandbook);
    // For the handbook the dot method stands in for a page refresh, because it refreshes the
    // handbook part along with the dots.
    isHandbook ? refreshHandbookRed() : _rosterPage->refresh();
    showHeroes(isHandbook ? getHandbookHeroes(_chooseCamp) : getRosterHeroes(_chooseCamp));
}

void HeroBagView::showHeroes(HeroList heroes) {
    // Stored before the grid is filled, so that a tapped cell hands openHero() the same list, in
    // the same order, as the one on screen.
    _heroList = std::move(heroes);
    setItemsOrNotice(
        *_grid, _heroList, [this](Widget& cell, const Ref<HeroVo>& hero) { onItemAdd(cell, hero); }, kNoHeroes,
        ScrollPosition::Reset);
    checkGuideOnce();
}

void HeroBagView::onItemAdd(Widget& cell, const Ref<HeroVo>& hero) {
    PropHero card = PropHero::createHead(cell.find("wt_hero"), *hero);
    card.setLvTextColor(hero->isInSwornList() ? kSwornLevel : ColorUtil::WHITE);
    onClick(cell, [this, hero] { openHero(hero); });

    const bool isOwned = static_cast<bool>(hero->getId());
    // Greys only heroes the player never had: one without an id stays in colour if the handbook
    // knows its template.
    const bool wasOwned = isOwned || bag().getHandbook().isHandbookHas(hero->getTid());
    card.setPortraitGray(!wasOwned);
    cell.find("img_fight")->setVisible(isOwned && hero->isFormation(Formation_Type::Main));
    // Clear of the level.
    UIUtil::setRedDocVisible(refOf(cell),
                             isOwned ? HeroRedDots::checkIsShowHeroBagRed(*hero) : hero->getCanGetCollectAward(),
                             {.offset = {12, 0}});
}

void HeroBagView::openHero(const Ref<HeroVo>& hero) {
    HeroController::get().openHeroView(
        {.id = hero->getId(), .tid = hero->getTid(), .list = _heroList, .star = hero->getStar()});
}

void HeroBagView::refreshHolyRed() {
    // One camp with something to do is enough to light the page button; the tabs then tell which
    // camp it is.
    UIUtil::setRedDocVisible(getPageButton(HeroBagPage::Holy), !_holyDots.get().empty());
    refreshCampRed();
}

void HeroBagView::refreshHandbookRed() {
    UIUtil::setRedDocVisible(getPageButton(HeroBagPage::Handbook), bag().isBookTabRed());
    _handbookPage->refresh();
    refreshCampRed();
}

void HeroBagView::refreshCampRed() {
    // The same tabs serve several pages, so the meaning of a dot follows the chosen page. On the
    // roster the answer is false for each camp, which clears dots left by another page.
    const auto hasDot = [this](CAMP camp) {
        if (_choosePage == HeroBagPage::Holy) return _holyDots.get().contains(camp);
        return _choosePage == HeroBagPage::Handbook && bag().getHandbook().isCollectHasAwardByCamp(camp);
    };
    for (const CAMP camp : HeroDefine::kCampTabs)
        UIUtil::setRedDocVisible(CampFilter::getButton(*_camps, camp), hasDot(camp));
}

void HeroBagView::refreshDragonRed() {
    UIUtil::setRedDocVisible(getPageButton(HeroBagPage::Dragon),
                             DragonController::get().getModel().checkIsShowHeroBagRed());
}

void HeroBagView::refreshFormationRed() {
    const FormationModel& lineUps = FormationController::get().getModel();
    UIUtil::setRedDocVisible(find("btn_formation"), lineUps.getHeroFormationRed() || lineUps.getAlternateRed());
}
