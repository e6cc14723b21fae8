/*
 * Fills the list of the player's heroes, filtered by camp, and turns a tap on one into a change of
 * the team draft. refreshPanel rebuilds _heroList and the items together, while refreshSelectHero
 * only redraws the items in view. A tap reaches onHeroItemClick, which takes out a hero that is
 * already placed, or runs the team rules and then places it. After placing, the grid is redrawn
 * only once the card has landed.
 */
#include "core/mvc/ViewKit.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/formation/FormationTables.h"
#include "package/formation/FormationTexts.h"
#include "package/formation/model/FormationModel.h"
#include "package/formation/model/TeamRules.h"
#include "package/formation/view/FormationView.h"
#include "package/hero/HeroController.h"
#include "package/hero/Roster.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoHeroes{955025};

}  // namespace

void FormationView::initFilter() {
    refreshPanel();
}

void FormationView::onClickCamp(CAMP camp) {
    // Choosing the current camp again keeps the scroll position, which refreshPanel would reset.
    if (camp == _chooseCamp) return;
    _chooseCamp = camp;
    refreshPanel();
    checkGuide();
}

HeroList FormationView::getHeroList() const {
    HeroList heroes = _chooseCamp == CAMP::Any ? roster().getHeroList() : roster().getHeroListByCamp(_chooseCamp);
    roster().sortFuncInHeroBag(heroes);
    return heroes;
}

void FormationView::refreshPanel() {
    CampFilter::show(*find("wt_property"), _chooseCamp);

    // refreshSelectHero and getListItem match heroes to items by index, so this list has to change
    // together with the items.
    _heroList = getHeroList();
    const auto fill = [this](Widget& item, const Ref<HeroVo>& hero) {
        refreshHeroItem(item, hero);
        bindHeroTouch(item.find("wt_heroInfo"), hero, {.onTap = whileAlive([this, hero] { onHeroItemClick(hero); })});
    };
    setItemsOrNotice(*_heroes, _heroList, fill, kNoHeroes, ScrollPosition::Reset);
}

void FormationView::refreshHeroItem(Widget& item, const Ref<HeroVo>& hero) {
    PropHero::createHead(item.find("wt_heroInfo"), *hero);
    item.find("wt_swornIcon")->setVisible(checkSelectSwornBrother(*hero));
    item.find("img_select")->setVisible(isHeroSelected(*hero));
    // These marks start hidden. An override such as MultiFormationView's calls this method first
    // and then shows the ones it needs.
    for (const auto mark : {"wt_lock", "img_support", "wt_pb", "wt_dead"}) item.find(mark)->setVisible(false);
}

bool FormationView::isHeroSelected(const HeroVo& hero) {
    return getDraft().cellOf(hero).has_value();
}

void FormationView::refreshSelectHero() {
    for (int index = 0; index < std::ssize(_heroList); ++index)
        if (const Ref<Widget> item = _heroes->getItem(index)) refreshHeroItem(*item, _heroList[index]);
}

/// Null unless it is in view.
Ref<Widget> FormationView::getListItem(const HeroVo& hero) const {
    // Compared by key, so a different HeroVo object for the same hero matches too.
    const HeroKey key = HeroKey::of(hero);
    for (int index = 0; index < std::ssize(_heroList); ++index)
        if (const Ref<Widget> item = _heroes->getItem(index); item && HeroKey::of(*_heroList[index]) == key)
            return item;
    return nullptr;
}

int FormationView::getMaxHeroNum() const {
    return getModel().getMaxFormationNum();
}

std::vector<HeroId> FormationView::getSwornGroup(const HeroId& heroId) const {
    return TeamRules::getSwornGroup(heroId);
}

bool FormationView::checkSelectSwornBrother(const HeroVo& hero) {
    const auto restriction = ConfigManager::getFormatRestrictCfg(static_cast<int>(_args.type));
    // A restriction row with exclbrother 1 turns the rule off for the mode; without a row the rule
    // applies. A hero with no id, or one that belongs to another player, is not checked.
    if ((restriction && restriction->exclbrother == 1) || !hero.getId() || !HeroKey::of(hero).isOwn()) return false;
    return TeamRules::hasSwornBrother(getDraft(), hero, getSwornGroup(hero.getId()));
}

void FormationView::onHeroItemClick(const Ref<HeroVo>& hero) {
    // _canClick is false while a card flies, so a second tap has to wait for the landing. kNoTeam
    // is the overview's tab, which has no draft to place into.
    if (!_canClick || getTabId() == kNoTeam) return;
    TeamDraft& team = getDraft();
    if (team.cellOf(*hero)) return takeOut(hero);

    TipsController& tips = TipsController::get();
    // A placed hero was dealt with above, so it can still leave a full team. From here on the
    // order decides which reason the player sees: full team, then sworn brother, then same
    // template.
    if (team.size() >= getMaxHeroNum()) return tips.showTips(FormationText::kFull);
    if (checkSelectSwornBrother(*hero)) return tips.showTips(FormationText::kSwornBrother);
    if (team.hasTemplate(hero->getTid())) return tips.showTips(FormationText::kSameHero);
    const std::optional<int> cell = team.place(hero);
    // Being below the limit does not prove that a cell is free, so an empty result gets the same
    // toast as a full team.
    if (!cell) return tips.showTips(FormationText::kFull);

    _awaitingServer.erase(getTabId());
    refreshSelectHero();
    flyDown(hero, *getCell(*cell), whileAlive([this] { updateFormation(); }));
}

void FormationView::showHero(const Ref<HeroVo>& hero) {
    // Matches getHeroFight, which counts the base fight on these tabs.
    if (FormationDefine::isCrossBossType(getTabId())) return HeroController::get().showMyBaseHeroInfo(hero);
    HeroController::get().showMyHeroInfo(hero);
}
