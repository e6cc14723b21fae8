/*
 * Two views of the buffs in a running battle: a list of the heroes on both sides with their buff
 * icons, and a detail view that a click on a hero opens. Both hold on to the live objects and read
 * their buffs again on a three-second timer, so changes appear without any event from the battle.
 */
#include "package/battle/view/BattleBuffViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/BattleBuffVo.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/BattleSideRows.h"
#include "package/common/EmptyNotice.h"
#include "package/common/TabStrip.h"
#include "platform/qx/ListBox.h"

namespace {

constexpr TextId kAllBuffs{608220}, kGains{608221}, kHarms{608222};
constexpr TextId kLastsRounds{17638}, kNoBuffs{975020};
constexpr double kRefreshSeconds = 3;
constexpr std::size_t kIconsInView = 5;

void showIcon(Widget& icon, const Ref<BattleBuffVo>& buff) {
    icon.setPicture(PathUtil::getBuffIcon(buff->getIcon()));
    icon.find<Label>("lab_num")->setText(buff->getCount());
}

void showDetails(Widget& row, const Ref<BattleBuffVo>& buff) {
    row.find("img_icon")->setPicture(PathUtil::getBuffIcon(buff->getIcon()));
    row.find<Label>("lab_name")->setText(worded("【{}】 x{}", buff->getBuffName(), buff->getCount()));
    const auto rounds = row.find<Label>("lab_invalidRound");
    // Zero or fewer rounds hides the label, so a buff without a remaining count shows no duration.
    rounds->setVisible(buff->getBuffRetainRounds() > 0);
    rounds->setText(lang(kLastsRounds, buff->getBuffRetainRounds()));
    row.find<RichLabel>("rlab_des")->setText(buff->getBuffDes());
}

}  // namespace

void BattleBuffListView::bindAllEvents() {
    onClick("btn_sure", &BattleBuffListView::close);
}

void BattleBuffListView::active(const BattleViewArgs& args) {
    // Set before the first refresh, which reads it, as do the timer and the click handlers.
    _battle = args.battle;
    BattleSideRows::showNames(*getRoot(), _battle->getLeftName(), _battle->getRightName());
    refreshAllHeros();
    setTimer(kRefreshSeconds, &BattleBuffListView::refreshAllHeros);
}

void BattleBuffListView::refreshAllHeros() {
    // Asks for the sides anew at each refresh and sorts them by position, so a hero keeps its
    // place relative to the others.
    VideoSides sides = _battle->getSidesHeros(BattleSideRows::kHeroesOnly);
    sortBy(sides.left, &HeroBattleVo::getPos);
    sortBy(sides.right, &HeroBattleVo::getPos);
    const auto fill = [this](Widget& block, const Ref<HeroBattleVo>& unit, int) { showHero(block, unit); };
    // Keeps the scroll position, since a reset would throw the reader back to the top every three
    // seconds.
    BattleSideRows::show(*find<List>("pgv_hero"), std::move(sides), fill, ScrollPosition::Keep);
}

void BattleBuffListView::showHero(Widget& block, const Ref<HeroBattleVo>& unit) {
    const auto buffs = filtered(unit->getBuffList(), &BattleBuffVo::getShowDetailIcon);
    block.find<List>("lv_icons")->setItems(buffs, &showIcon);
    // The flag tells that more icons follow to the right: five shown buffs leave it hidden, six
    // bring it up. It counts the filtered buffs, the same ones that fill the list.
    block.find("img_right_flag")->setVisible(buffs.size() > kIconsInView);
    block.find<Label>("lab_hero")->setText(unit->getHeroName());

    onClick(refOf(block), [unit] { Game().UI.openUI(UI::BattleBuffDetailView, {unit}); });
    // The background has its own action, a request for the hero's information, while the rest of
    // the block opens the buff details.
    onClick(block.find("img_bg"), [this, id = HeroId(toText(unit->getId()))] {
        BattleController::get().reqBattleVideoHeroInfo(_battle->getId(), _battle->getSource(), id,
                                                       _battle->getChannelId());
    });
}

void BattleBuffDetailView::active(const BattleBuffDetailArgs& args) {
    _unit = args.unit;
    showTabs(find<List>("wt_tab"), {lang(kAllBuffs), lang(kGains), lang(kHarms)}, whileAlive([this](int index) {
                 _buffType = index;
                 refreshHeroBuffs();
                 // Jumps to the top on a change of tab alone; the timed refresh leaves the scroll
                 // position to the list.
                 find<ListBox>("lv_list")->jumpToTop();
             }));
    setTimer(kRefreshSeconds, &BattleBuffDetailView::refreshHeroBuffs);
}

void BattleBuffDetailView::refreshHeroBuffs() {
    const auto isListed = [this](const Ref<BattleBuffVo>& buff) {
        // Stricter than the icon list, as a buff with a count of zero is left out too. Tab 1 lists
        // the buffs of type 1 and tab 2 those of type 2.
        return buff->getShowDetailIcon() && buff->getCount() > 0 &&
               (_buffType == 0 || buff->getBuffType() == _buffType);
    };
    setItemsOrNotice(*find<ListBox>("lv_list"), filtered(_unit->getBuffList(), isListed), &showDetails, kNoBuffs);
}
