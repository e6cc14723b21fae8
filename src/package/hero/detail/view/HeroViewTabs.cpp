/*
 * Decides which tabs of the hero screen are visible, locked, chosen or marked with a red dot, and
 * answers their taps. A full redraw calls refreshTabs and then refreshPanelBottom; a tap on an
 * open tab goes through choosePage, which repeats only the second half and so relies on the
 * _starTab last worked out. Pages and tabs are both indexed by enum Page. In the sworn stage, the
 * leader's talents and gift skill decide whether those two pages open.
 */
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/hero/AddOnGates.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroEvents.h"
#include "package/hero/HeroRedDots.h"
#include "package/hero/Roster.h"
#include "package/hero/companion/HeroCompanionScreens.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/detail/model/HeroDetailModel.h"
#include "package/hero/detail/view/HeroButtons.h"
#include "package/hero/detail/view/HeroView.h"
#include "package/hero/detail/view/HeroViewPart.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kStarTabWaits{58}, kStarTabWaitsForLevel{96};
constexpr TextId kLeaderHasNoTalent{602250}, kLeaderHasNoGift{602246}, kGiftLocked{53012};

constexpr std::string_view kChosenTab = "hero_info_51.png", kIdleTab = "hero_info_52.png";
constexpr std::array kTalentSlots{1, 2, 3};

}  // namespace

void HeroView::bindTabs() {
    const auto bar = find("lv_pageList");
    // The names must stand in the order of enum Page, because tab() turns a page straight into an
    // index.
    std::ranges::transform(std::array{"btn_uplevel", "btn_upstar", "btn_uptalent", "btn_holyequip", "btn_holygift"},
                           _tabs.begin(), [&bar](const char* name) { return bar->find<Button>(name); });
    onClick(tab(Page::Level), [this] { choosePage(Page::Level); });
    onClick(tab(Page::Star), &HeroView::onChooseUpStar);
    onClick(tab(Page::Talent), &HeroView::onChooseTalent);
    onClick(tab(Page::HolyEquip), [this] { choosePage(Page::HolyEquip); });
    onClick(tab(Page::Gift), &HeroView::onChooseGift);
    onClick(_viceTab, &HeroView::openViceHeroView);
}

HeroView::StarTab HeroView::getStarTab() const {
    const HeroVo& hero = *_shown.hero;
    // A next star equal to the current one means there is nothing left to raise.
    if (_shown.isDemo() || _shown.isSwornPreview || hero.getNextStar() == hero.getStar()) return StarTab::Hidden;
    const auto [worldLevel, playerLevel, exhibition] = HeroCalculate::getUpStarLvLimit(hero.getNextStar());
    const KingData& king = KingData::get();
    // Either level is enough. A worldLevel of 0 means there is no such way in; without that test
    // every world level would meet it.
    if (king.getLevel() >= playerLevel || (worldLevel != 0 && king.getWorldLevel() >= worldLevel)) return StarTab::Open;

    // The entries are a star, a number of heroes and, if there is a third, a player level. With
    // {9, 2, 40} the locked tab shows from level 40 once getHeroListByBeyondStar(9) holds two
    // heroes. The size test comes first, as the first two entries are read directly.
    const bool isExhibited = exhibition.size() >= 2 && king.getLevel() >= atOr(exhibition, 2) &&
                             std::ssize(roster().getHeroListByBeyondStar(exhibition[0])) >= exhibition[1];
    return isExhibited ? StarTab::Locked : StarTab::Hidden;
}

void HeroView::refreshTabs() {
    const HeroVo& hero = *_shown.hero;
    const bool isGrowing = !_shown.isDemo();
    const auto talentStar = HeroCalculate::getTalentUnlockStar(1);
    _starTab = getStarTab();
    tab(Page::Level)->setVisible(isGrowing);
    tab(Page::Star)->setVisible(_starTab != StarTab::Hidden);
    tab(Page::Talent)->setVisible(isGrowing && talentStar && hero.getStar() >= *talentStar);
    tab(Page::HolyEquip)->setVisible(isGrowing && hero.isHolyEquipOpen());
    // Appears one star early: with an open star of 6 it is there from 5, and updateSelect keeps it
    // gray until the first gift skill is open.
    tab(Page::Gift)->setVisible(isGrowing && hero.getStar() >= hero.getOpenStar() - 1);
    _viceTab->setVisible(isGrowing && FuncOpenController::get().isFuncOpen(Fuic_ID_VICE_HEOR) &&
                         hero.getStar() >= ConfigManager::getSystemParam(AddOnGates::kViceStar));

    // The chosen page survives paging between heroes as long as the new hero has its tab;
    // otherwise Level takes over, even for a demo, whose Level tab is hidden.
    if (!tab(_page)->isVisible() || (_page == Page::Star && _starTab != StarTab::Open)) _page = Page::Level;
    find("lv_pageList")->restack();
}

void HeroView::refreshPanelBottom() {
    // The star tab of a hero in the sworn hall is not held back once its level page has been drawn.
    const bool isSworn = _shown.hero->isInSwornList() || _shown.isSwornPreview;
    // Has to come before updateSelect, which grays the star tab by this value. The next
    // refreshTabs works it out anew.
    if (_page == Page::Level && _starTab == StarTab::Locked && isSworn) _starTab = StarTab::Open;

    updateSelect();
    find<StateContainer>("sc_content")->setState(static_cast<int>(_page));
    // Only the chosen page is redrawn; the others get the current hero when they are chosen.
    _pages[static_cast<std::size_t>(_page)]->refresh(_shown);
    refreshPanelBottomTabRedDot();
}

void HeroView::updateSelect() {
    for (const Ref<Button>& button : _tabs) {
        const bool isChosen = button == tab(_page);
        button->setPicture(isChosen ? kChosenTab : kIdleTab);
        button->getCaption()->setTextColor(isChosen ? ColorUtil::GRAY3 : ColorUtil::GRAY4);
    }
    tab(Page::Star)->setGray(_starTab == StarTab::Locked);
    tab(Page::Gift)->setGray(!_shown.hero->isGiftSkillOpen(1));
}

void HeroView::refreshPanelBottomTabRedDot() {
    const HeroVo& hero = *_shown.hero;
    const bool isFree = !_shown.isSwornStage();
    // hasDot comes last in the test, so the calculation is skipped for the chosen page and for
    // hidden tabs.
    const auto show = [this](Page page, auto hasDot) {
        UIUtil::setRedDocVisible(tab(page), page != _page && tab(page)->isVisible() && hasDot());
    };
    show(Page::Level, [&] {
        return isFree && (HeroCalculate::calCanUpLv(hero.getId()) || HeroCalculate::calCanUpStep(hero.getId()));
    });
    show(Page::Star, [&] { return _starTab == StarTab::Open && HeroCalculate::calCanUpStar(hero.getId()); });
    show(Page::HolyEquip, [&] { return isFree && HeroRedDots::checkHolyEquipRedDoc(hero); });
    refreshTalentRedDot();
    UIUtil::setRedDocVisible(_viceTab, _viceTab->isVisible() && isFree && HeroRedDots::checkViceRedDoc(hero));
}

void HeroView::refreshTalentRedDot() {
    HeroDetailModel& model = HeroDetailController::get().getModel();
    const HeroVo& hero = *_shown.hero;
    const auto isEmptySlot = [&](int slot) {
        const auto star = HeroCalculate::getTalentUnlockStar(slot);
        return star && hero.getStar() >= *star && hero.getTalentId(slot) == 0;
    };
    // Clearing the flag before the events below also ends the chain: if HERO_INFO_UPDATE leads
    // back here, hadDot is false and nothing more is fired.
    const bool hadDot = std::exchange(_hasTalentDot, false);
    if (_page == Page::Talent) {
        UIUtil::setRedDocVisible(tab(Page::Talent), false);
        if (!hadDot) return;
        model.setHasShowRedDot(HeroDefine::RED_DOT_TYPE::TALENT, hero.getId());
        fireGlobalEvent(Event::UpdateMainUIHeroBtnRed);
        fireGlobalEvent(Event::HERO_INFO_UPDATE);
        return;
    }
    // The dot needs an unlocked slot without a talent. If slots 1 and 2 unlock at stars 6 and 8, a
    // 7-star hero gets it for an empty slot 1, but not for slot 2. Opening the page records it as
    // seen for this hero.
    _hasTalentDot = tab(Page::Talent)->isVisible() && !_shown.isSwornStage() &&
                    !model.getHasShowRedDot(HeroDefine::RED_DOT_TYPE::TALENT, hero.getId()) &&
                    std::ranges::any_of(kTalentSlots, isEmptySlot);
    UIUtil::setRedDocVisible(tab(Page::Talent), _hasTalentDot);
}

void HeroView::choosePage(Page page) {
    _page = page;
    refreshPanelBottom();
    _buttons->refreshRedDots({HeroButtons::AddOn::Treasure});
}

void HeroView::onChooseUpStar() {
    if (_starTab == StarTab::Open) return choosePage(Page::Star);
    const auto [worldLevel, playerLevel, exhibition] = HeroCalculate::getUpStarLvLimit(_shown.hero->getNextStar());
    // The tip names the star after the listed one, so an entry of 9 reads as 10.
    const int star = atOr(exhibition, 0) + 1;
    if (exhibition.size() > 2)
        TipsController::get().showTips(kStarTabWaitsForLevel, playerLevel, star);
    else
        TipsController::get().showTips(kStarTabWaits, playerLevel, worldLevel, star);
}

void HeroView::onChooseTalent() {
    const int leaderStar = _shown.leader ? _shown.leader->getStar() : 0;
    // A missing leader counts as star 0. If no unlock star is configured, the optional is empty
    // and the comparison is false, so the page opens.
    if (_shown.isSwornStage() && leaderStar < HeroCalculate::getTalentUnlockStar(1))
        return TipsController::get().showTips(kLeaderHasNoTalent);
    choosePage(Page::Talent);
}

void HeroView::onChooseGift() {
    // In the sworn stage the leader's gift skill decides, and a missing leader leads to the tip.
    // The star passed to the tip is still the shown hero's.
    const Ref<HeroVo>& owner = _shown.isSwornStage() ? _shown.leader : _shown.hero;
    if (owner && owner->isGiftSkillOpen(1)) return choosePage(Page::Gift);
    TipsController::get().showTips(_shown.isSwornStage() ? kLeaderHasNoGift : kGiftLocked, _shown.hero->getOpenStar());
}

void HeroView::openViceHeroView() {
    // Passes the hero as drawn, which in a preview can be the one made for it and not the
    // roster's.
    Game().UI.openUI(UI::ViceHeroView, {_shown.hero, _shown.isSwornPreview, _shown.leaderId});
}
