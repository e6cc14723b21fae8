/*
 * Runs two recast dialogs, one for a gem and one for a rune, with the present item on the left and
 * the waiting result on the right. A press on btn_reset pays, marks the request as under way and
 * sends it; the UpdatePeachSwornHero event ends the mark and brings the redraw. The waiting result
 * is read from the hall's model each time, so one that the model still holds also shows on
 * opening. Saving sends the hero and the place, not the result itself.
 */
#include "package/swornhall/view/PeachRecastViews.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/global/KingData.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/exclusive/HeroExclusiveTables.h"
#include "package/hero/exclusive/model/vo/EquipExclusiveVo.h"
#include "package/hero/model/vo/HeroRuneVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/rune/view/RuneRolls.h"
#include "package/rune/view/RuneRows.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/SwornHallTables.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

constexpr TextId kGemHelp{608302}, kNoNewGem{602231};
constexpr TextId kRuneHelp{608301}, kRecast{602317}, kUnchanged{13008};

/// Of runes with the item value 5, and of better ones.
constexpr ParamId<ItemCounts> kRunePrice{379}, kHighRunePrice{403};
constexpr int kHighRuneValue = 6;

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

// Writes each attribute as name:value with two spaces behind it, the last one too. A gem without a
// table row gives an empty text.
std::string gemAttrsOf(int gemTid) {
    std::string text;
    const auto gem = ConfigManager::getGemEquipCfg(gemTid);
    if (!gem) return text;
    for (const auto& [type, value] : gem->attr)
        text += worded("{}:{}", getAttrName(type), HeroCalculate::getAttrStr(type, static_cast<double>(value))) + "  ";
    return text;
}

void showGem(const Widget& side, int gemTid) {
    const Ref<ItemVo> gem = PropsController::createBaseItemVo({gemTid});
    PropItem::createItem(side.find("wt_icon"), gem, {.isShowTips = false, .isShowNum = false, .fit = true});
    side.find<Label>("lab_name")->setText(gem->getName());
    side.find<Label>("lab_attrs")->setText(gemAttrsOf(gemTid));
}

}  // namespace

void PeachHeroRefrshEquipView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kGemHelp);
    onClick("btn_reset", [this] {
        // The order matters: a refused payment stops before begin, so no mark is left waiting for
        // an answer to a request that was never sent.
        if (_cost->pay() && _recast.begin(find("btn_reset")))
            SwornHallController::get().reqRefreshGem(_args.hero->getId(), _args.index);
    });
    onClick("btn_save", [this] { SwornHallController::get().reqSaveGem(_args.hero->getId(), _args.index); });
}

void PeachHeroRefrshEquipView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdatePeachSwornHero, [this](const PeachSwornChange& change) {
        // The mark ends whichever hero the event names, but the dialog is redrawn just for its own
        // hero.
        _recast.end();
        if (change.id == _args.hero->getId()) redraw();
    });
}

void PeachHeroRefrshEquipView::active(const PeachHeroRefrshEquipArgs& args) {
    _args = args;
    // redraw and the button handlers use the hero without a check, so the dialog must not stay
    // open without one.
    if (!args.hero) return close();
    redraw();
}

void PeachHeroRefrshEquipView::redraw() {
    const Ref<EquipExclusiveVo>& treasure = _args.hero->getExclusiveInfo();
    // A hero without a treasure counts like an empty place: both give 0, and the dialog closes, as
    // there is nothing to recast.
    const int present = treasure ? treasure->getEquipId(_args.index) : 0;
    if (present == 0) return close();
    showGem(*find("wt_left"), present);

    const Ref<Widget> right = find("wt_right");
    // 0 means that no result waits. The right side then shows the unknown picture and a hint, and
    // there is nothing to save.
    const int pending = hall().getGemResetCacheInfo(_args.hero->getId(), _args.index);
    right->find("img_unknown")->setVisible(pending == 0);
    if (pending != 0) {
        showGem(*right, pending);
    } else {
        PropCell::clear(right->find("wt_icon"));
        right->find<Label>("lab_name")->setText("");
        right->find<Label>("lab_attrs")->setText(lang(kNoNewGem));
    }
    find("btn_save")->setVisible(pending != 0);
    // Comes after btn_save is shown or hidden, so that the row is laid out for the buttons now
    // visible.
    find("wt_buttons")->restack();
    // The price follows the quality of the present gem, not of the waiting one. Saving a gem of
    // another quality can therefore change the price of the next recast.
    _cost->show(ConfigManager::getGemRecastCfg(ConfigManager::getItemConfig(present)->quality)->cost);
}

void SwornRuneResetView::bindAllEvents() {
    // Coins are counted from KingData and other items from Holdings. The function reads _coinTid
    // when it is called, not when the slot is made, so it follows the price that redraw sets
    // later.
    _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .held = [this](int tid) {
                                                   return tid == _coinTid ? KingData::get().getCoin()
                                                                          : Holdings::count(tid);
                                               }});
    bindHelpButton(find("btn_tips"), kRuneHelp);
    onClick("btn_reset", [this] {
        if (_cost->pay() && _recast.begin(find("btn_reset")))
            SwornHallController::get().reqRefreshRune(_args.heroVo->getId(), _args.pos);
    });
    onClick("btn_save", [this] { SwornHallController::get().reqSaveRune(_args.heroVo->getId(), _args.pos); });
}

void SwornRuneResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdatePeachSwornHero, [this] {
        _recast.end();
        // Saving can put another rune at this position, so it is fetched again before the redraw.
        // If none is found there, the rune already shown stays.
        if (const Ref<ItemVo> rune = _args.heroVo->getRuneVoByPos(_args.pos)) _args.rune = rune;
        redraw();
    });
}

void SwornRuneResetView::active(const SwornRuneResetArgs& args) {
    _args = args;
    // Both are needed: redraw reads the rune, and the requests and the cache are keyed by the
    // hero's id.
    if (!args.rune || !args.heroVo) return close();
    redraw();
}

void SwornRuneResetView::redraw() {
    const ItemVo& rune = *_args.rune;
    showRuneIcon(find("wt_head")->find("wt_icon"), _args.rune);
    find("wt_head")->find<Label>("lab_name")->setText(rune.getName());

    const RuneInfo present = runeInfoOf(rune);
    RuneRolls::showAttrs(*find("wt_left"), present.attrs, RuneRolls::kPresentAttrs);
    RuneRolls::showSkills(*find("wt_left"), present.skills, RuneRolls::kPresentSkills);

    const Ref<HeroRuneVo> pending = hall().getRuneCache(_args.heroVo->getId(), _args.pos);
    const int attrs = RuneRolls::countAttrs(rune), skills = RuneRolls::countSkills(rune);
    // The right side repeats the present attributes with a note that they are unchanged, since a
    // recast draws just the skills.
    RuneRolls::showAttrs(*find("wt_right"), present.attrs, {attrs, attrs}, worded("({})", lang(kUnchanged)));
    const RuneInfo drawn = pending ? runeInfoOf(*pending) : RuneInfo();
    // Without a result, drawn is empty. For a rune with three skills the pair is {3, 3} while
    // nothing waits and {3, 0} once a result is there.
    RuneRolls::showSkills(*find("wt_right"), drawn.skills, {skills, pending ? 0 : skills});

    const ItemCounts price =
        ConfigManager::getSystemParam(rune.getItemValue() >= kHighRuneValue ? kHighRunePrice : kRunePrice);
    // Must be set before show, so that the amounts held are counted against the coin entry of this
    // price and not of an earlier one. Index 1 is the second entry.
    _coinTid = atOr(price, 1).tid;
    _cost->show(price);
    const auto [done, most] = hall().getRuneResetNum(_args.heroVo->getId(), _args.pos);
    RuneRolls::showCounter(*getRoot(), done, most, kRecast);
    find("btn_save")->setVisible(pending != nullptr);
    find("wt_body")->restack();
}
