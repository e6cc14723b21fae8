/*
 * Shows the heroes of the contest at the worth its rules give them, first as a list that can be
 * narrowed by camp, then one at a time in full. Tapping a head in the list opens the second screen
 * with that hero as its argument. Both screens ask EquityPVPController for their data on opening
 * and keep no copy of it.
 */
#include "package/equitypvp/view/EquityPvpHeroViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrMap.h"
#include "package/common/AttrRows.h"
#include "package/common/CampFilter.h"
#include "package/common/EmptyNotice.h"
#include "package/equitypvp/EquityPVPController.h"
#include "package/equitypvp/model/EquityPVPModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/detail/view/HeroParts.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/view/PropHero.h"

namespace {

constexpr TextId kNobody{356};
// The order is that of the rows on screen: the first entry fills the first wt_detail, the second
// the next.
constexpr int kDetails[]{ATTR::CRITICAL,     ATTR::CRITICAL_DODGE,     ATTR::CRITICAL_HARM, ATTR::CRITICAL_HARM_DODGE,
                         ATTR::CONTROL,      ATTR::CONTROL_DODGE,      ATTR::HIT,           ATTR::EVADE,
                         ATTR::HARM_DEEPEN,  ATTR::HURT_AVOID,         ATTR::CURE,          ATTR::CURED,
                         ATTR::PHYSICS_HARM, ATTR::PHYSICS_HARM_DODGE, ATTR::MAGIC_HARM,    ATTR::MAGIC_HARM_DODGE};

}  // namespace

void EquityPvpHeroLibView::bindAllEvents() {
    CampFilter::bind(*find("wt_camp"), whileAlive([this](CAMP camp) { choose(camp); }));
}

void EquityPvpHeroLibView::active() {
    // Forgets the last choice, or choose() would return early when it was already Any and the list
    // would be neither refilled nor scrolled back.
    _camp.reset();
    choose(CAMP::Any);
}

void EquityPvpHeroLibView::choose(CAMP camp) {
    if (_camp == camp) return;
    _camp = camp;
    CampFilter::show(*find("wt_camp"), camp);
    const auto fill = [](Widget& cell, const Ref<HeroVo>& hero) {
        PropHeroOptions look = PropHeroOptions::of(*hero);
        look.onTap = detached([hero] { Game().UI.openUI(UI::EquityHeroInfo, {hero}); });
        PropHero::createHead(cell.find("wt_hero"), hero->getTid(), look);
    };
    setItemsOrNotice(*find<List>("pgv_hero"), EquityPVPController::get().getModel().getHeroPool(camp), fill, kNobody,
                     ScrollPosition::Reset);
}

void EquityHeroInfo::active(const EquityHeroInfoArgs& args) {
    const HeroVo& hero = *args.heroVo;
    const auto [level, refineLevel] = EquityPVPController::get().getCupEquityArtifactInfo();
    // The header and the detail rows both read this one map through valueOf, so they agree on
    // every number they share.
    const AttrMap attrs = HeroCalculate::getEquityPvpHeroAttrList(hero, level, refineLevel);
    const auto valueOf = [&attrs](int attr) { return HeroCalculate::getAttrStr(attr, attrs[attr]); };

    showHeroHeader(*find("wt_header"), hero, HeroCalculate::calEquityPvpFight(hero, level, refineLevel), valueOf);
    // The parts are added anew on each opening, so those of the hero shown before have to go
    // first.
    _card.clear();
    showHeroSkills(*_card.add("wt_skillNode"), args.heroVo);
    const Ref<Widget> talents = _card.add("wt_talentNode");
    showHeroTalents(*talents, hero);
    talents->find("lab_empty_talent")->setVisible(false);
    const Ref<Widget> details = _card.add("wt_attrNode");
    // The layout may hold at most sixteen of these rows, the length of kDetails, as place is not
    // checked against its end.
    for (std::size_t place = 0; const Ref<Widget>& row : details->findNumbered("wt_detail")) {
        const int attr = kDetails[place++];
        showAttrRow(*row, attr, valueOf(attr));
    }
    find("lv_partsList")->restack();
}
