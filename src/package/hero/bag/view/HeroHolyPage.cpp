/*
 * Shows one camp's holy: its name, relic and attributes on top, and below them either the hero
 * that unlocks it or the tabs for growth. Everything is redrawn through refresh, which fetches the
 * holy and stores it with its camp; the click handlers then work on those two fields, so refresh
 * must run before them. Taps send requests or open other views and do not change the holy
 * themselves. The hero chosen for unlocking is kept only until the next redraw of a locked holy.
 */
#include "package/hero/bag/view/HeroHolyPage.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/hero/Roster.h"
#include "package/hero/bag/HeroBagController.h"
#include "package/hero/bag/HeroBagScreens.h"
#include "package/hero/bag/model/HeroBagModel.h"
#include "package/hero/bag/model/vo/HeroHolyVo.h"
#include "package/onhook/OnHookEvents.h"
#include "package/swornhall/SwornHallController.h"
#include "package/tips/TipsController.h"
#include "platform/qx/StarBar.h"

namespace {

constexpr TextId kHelp{13471}, kOfCamp{13476}, kNoHeroChosen{13474};

HeroHolies& holies() {
    return HeroBagController::get().getModel().getHolies();
}

/// What unlocks the holy. Only the first entry counts.
OtherHeroNeed getNeed(const HeroHolyVo& holy) {
    return atOr(holy.getLockHero(), 0, {});
}

HeroList getCandidates(const OtherHeroNeed& need) {
    return roster().getHeroListByStarCamp(need.star, need.camp);
}

}  // namespace

void HeroHolyPage::setUp() {
    // Both slots must exist before the first refresh of an unlocked holy, because the tabs show
    // their costs in them.
    const CostSlotOptions cost{.onTap = detached(&openTipsOf)};
    _levelCost = CostSlot::create(_levelTab->find("wt_cost"), cost);
    _stepCost = CostSlot::create(_stepTab->find("wt_cost"), cost);

    bindHelpButton(find("btn_tips"), kHelp);
    onClick("btn_left", [this] { turn(-1); });
    onClick("btn_right", [this] { turn(1); });
    onClick("wt_res", [this] { openHeroChoice(); });
    onClick("btn_unloc", [this] { unlock(); });
    onClick("wt_tabs.btn_zhuneng", [this] { onClickHolyHasTab(Tab::Level); });
    onClick("wt_tabs.btn_upstep", [this] { onClickHolyHasTab(Tab::Step); });
    onClick("wt_uplevel.btn_zhuneng", [this] { raiseLevel(); });
    onClick("wt_uplevel.rlab_toswornhall", [] {
        SwornHallController::get().openSwornView(SwornHallPage::BreakLv);
        HeroController::get().closeHeroBagView();
    });
    onClick("wt_upstep.btn_upstep", [this] { raiseStep(); });
    onClick("wt_upstep.btn_reset", [this] { reset(); });
    onClick("wt_upstep.btn_show", [this] { Game().UI.openUI(UI::HeroHolyAttrListView, _camp); });
    onClick("wt_upstep.rlab_tofight", [] { fireGlobalEvent(Event::ON_HOOK_OPEN_VIEW); });
}

void HeroHolyPage::deactive() {
    // The relic is removed under each camp's name, so this needs no record of which one was shown.
    for (const CAMP camp : HeroDefine::kCampTabs)
        Game().UIEffect.removeSpine(*find("wt_relic"), HeroDefine::CAMP_RELIC(camp));
    // Without this, refreshRelic would take the removed relic for one still standing and add
    // nothing when the page is shown again.
    _relic.reset();
}

void HeroHolyPage::turn(int by) {
    const int count = static_cast<int>(HeroDefine::kCampTabs.size());
    const auto shown = std::ranges::find(HeroDefine::kCampTabs, _camp) - HeroDefine::kCampTabs.begin();
    // Adding count keeps the remainder from going negative: with four camps, left from index 0
    // gives (0 - 1 + 4) % 4 = 3, the last. Only the callback is told; _camp changes when refresh
    // is called with the new camp.
    _onTurn(at(HeroDefine::kCampTabs, (shown + by + count) % count));
}

void HeroHolyPage::refresh(CAMP camp) {
    _camp = camp;
    _holy = holies().getHolyVo(camp);
    // A camp without a holy or without its config hides the whole page, and the return below keeps
    // the rest from dereferencing null.
    getRoot()->setVisible(_holy && _holy->getCfg());
    if (!getRoot()->isVisible()) return;
    refreshTop();
    find<StateContainer>("sc_holy")->setState(_holy->isLocked() ? 0 : 1);
    if (_holy->isLocked()) return refreshLocked();
    // Reopens the tab chosen last, or the levels if none is remembered, and redraws its contents.
    onClickHolyHasTab(_tab.value_or(Tab::Level));
}

void HeroHolyPage::refreshTop() {
    refreshRelic();
    _top->find<Label>("lab_name")->setText(fmt::format("{} Lv.{}", _holy->getName(), _holy->getLv()));
    _top->find<Label>("lab_desc")->setText(lang(kOfCamp, HeroDefine::CAMP_NAME(_camp)));
    _top->find("img_lock")->setVisible(_holy->isLocked());

    AttrMap totals;
    // Only attributes above zero get a row, in the order of kAll.
    for (const int attr : ATTR::kAll)
        if (const double value = _holy->getAttr(attr); value > 0) totals.set(attr, value);
    auto total = totals.begin();
    for (const Ref<Widget>& row : _top->findNumbered("wt_attr")) {
        // Rows left over are hidden. With two totals and four rows, the last two disappear; totals
        // beyond the number of rows are not shown.
        row->setVisible(total != totals.end());
        if (total == totals.end()) continue;
        showAttrRow(*row, total->type, setAttrPercentStr(total->type, total->value));
        ++total;
    }
    find("wt_attrs")->setVisible(!totals.empty());
    _top->restack();
}

void HeroHolyPage::refreshRelic() {
    const std::pair shown(_camp, _holy->isLocked());
    // The same camp in the same state keeps its relic, so an ordinary redraw does not restart the
    // animation. Unlocking changes the second value and so replaces the grey, still relic with a
    // moving one.
    if (_relic == shown) return;
    deactive();
    // Set after deactive, which clears it.
    _relic = shown;
    const Ref<Widget> pedestal = find("wt_relic");
    const Ref<SpineWidget> relic =
        Game().UIEffect.addSpineRo(*pedestal, HeroDefine::CAMP_RELIC(_camp), {.action = "action2", .loop = true});
    if (_holy->isLocked()) relic->animation->stop();
    relic->setGray(_holy->isLocked());
}

void HeroHolyPage::refreshLocked() {
    const OtherHeroNeed need = getNeed(*_holy);
    _locked->find<RichLabel>("rlab_desc")->setText(_holy->getDesc());
    _locked->find<RichLabel>("rlab_lock")->setText(UIUtil::setRichTextCenter(_holy->getLockDesc()));

    const auto slot = find("wt_res");
    slot->find("img_quality")->setPicture(PathUtil::getHeroQualityIcon(need.star));
    slot->find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(need.camp));
    UIUtil::setHeroSpdStar(slot->find<StarBar>("spb_star"), need.star);

    // Every redraw forgets the choice: the hero may be gone.
    setUnlockHero({});
    // Must follow setUnlockHero, which has just written its own count into this label.
    slot->find<Label>("lab_num")->setText(fmt::format("0/{}", need.count));
    // Counts the heroes in the roster that match star and camp: with a need of 1, a single
    // candidate lights both dots.
    const bool canUnlock = need.count <= std::ssize(getCandidates(need));
    UIUtil::setRedDocVisible(slot, canUnlock);
    UIUtil::setRedDocVisible(find("btn_unloc"), canUnlock);
}

void HeroHolyPage::setUnlockHero(const std::vector<HeroId>& chosen) {
    // An empty choice leaves an empty id, which unlock refuses.
    _unlockHeroId = atOr(chosen, 0, {});
    const auto slot = find("wt_res");
    slot->find<Label>("lab_num")->setText(fmt::format("{}/1", chosen.size()));
    // Once a hero is chosen the slot no longer calls for a tap; the dot on the unlock button
    // stays.
    if (chosen.size() == 1) UIUtil::setRedDocVisible(slot, false);
}

void HeroHolyPage::openHeroChoice() {
    const OtherHeroNeed need = getNeed(*_holy);
    // The present choice is handed over so that the picker opens with it marked. Its answer comes
    // back through setUnlockHero, and whileAlive drops it if the page has gone.
    Game().UI.openUI(UI::HeroHolyUnlockChooseResView,
                     {.num = 1,
                      .idList = _unlockHeroId ? std::vector{_unlockHeroId} : std::vector<HeroId>(),
                      .callback = whileAlive([this](const std::vector<HeroId>& chosen) { setUnlockHero(chosen); }),
                      .star = need.star,
                      .camp = need.camp});
}

void HeroHolyPage::unlock() {
    if (!_unlockHeroId) return TipsController::get().showTips(kNoHeroChosen);
    HeroBagController::get().CSUnlockHoly(_camp, {_unlockHeroId});
}
