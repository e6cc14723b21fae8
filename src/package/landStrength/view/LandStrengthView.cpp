/*
 * Draws one camp at a time and passes the player's taps on to the controller. Choosing a tab sets
 * the index from which the camp is derived, then redraws the relic and the rest. Nothing is
 * changed on screen ahead of the server: a level-up or reset is only requested, and the events
 * that follow the answer trigger the redraw. Until the server has reported a camp, its record is
 * null and the refresh methods show it as level 0 without attributes.
 */
#include "package/landStrength/view/LandStrengthView.h"

#include "base/Numbers.h"
#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/landStrength/LandStrengthEvents.h"
#include "package/landStrength/model/LandStrengthDefine.h"
#include "package/landStrength/model/LandStrengthModel.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/SwornHallEvents.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

constexpr TextId kHelp{607911}, kOfCamp{13476}, kLevel{607910}, kHallNeeded{607909};
constexpr TextId kLevelUp{12757}, kAtTop{51152};

LandStrengthController& lands() {
    return LandStrengthController::get();
}

}  // namespace

void LandStrengthView::bindAllEvents() {
    bindHelpButton(find("btn_help"), kHelp);
    for (int index = 0; index < std::ssize(_tabs); ++index) onClick(_tabs[index], [this, index] { chooseTab(index); });
    // Stepping past either end is allowed, since `chooseTab` wraps the index.
    onClick("btn_left", [this] { chooseTab(_tab - 1); });
    onClick("btn_right", [this] { chooseTab(_tab + 1); });
    onClick("btn_restart", [this] { lands().reqRestartPreview(getCamp()); });
    onClick(_levelUp, [this] {
        // The request goes out only if the cost slot accepts the payment.
        if (_cost->pay()) lands().reqLvlup(getCamp());
    });
}

void LandStrengthView::addAllGlobalEventHandler() {
    // The second comes with a full report of the camps, such as a reset may end in.
    addGlobalEventHandlers(&LandStrengthView::refresh, Event::Land_Strength_Lvlup, Event::SwornHallRedDot);
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, &LandStrengthView::refreshTabRedDots);
    addGlobalEventHandler(Event::UpdateSwornHallLv, [this](SwornHallUpdateType change) {
        if (change == SwornHallUpdateType::level_change) refreshTabRedDots();
    });
}

CAMP LandStrengthView::getCamp() const {
    // The tab images have to stand in the same order as `kCampTabs`, because one index serves
    // both.
    return at(HeroDefine::kCampTabs, _tab);
}

void LandStrengthView::chooseTab(int index) {
    // With five tabs, -1 becomes 4 and 5 becomes 0.
    _tab = floorMod(index, std::ssize(_tabs));
    for (int tab = 0; tab < std::ssize(_tabs); ++tab) _tabs[tab]->find("img_light")->setVisible(tab == _tab);
    refreshRelic();
    refresh();
}

void LandStrengthView::refreshRelic() {
    const Ref<Widget> pedestal = find("wt_relic");
    std::string relic = HeroDefine::CAMP_RELIC(getCamp());
    // Leaving early keeps a running animation from starting over when the relic stays the same.
    if (relic == _relic) return;
    // The old name is needed to remove the old animation, so this comes before the new name is
    // stored.
    if (!_relic.empty()) Game().UIEffect.removeSpine(*pedestal, _relic);
    _relic = std::move(relic);
    Game().UIEffect.addSpineRo(*pedestal, _relic, {.loop = true});
}

void LandStrengthView::refresh() {
    const LandStrengthVo* land = lands().getModel().findCamp(getCamp());
    find<Label>("wt_up.lab_name")->setText(LandStrengthDefine::LAND_CAMP_NAME(getCamp()));
    find<Label>("lab_attrtips")->setText(lang(kOfCamp, HeroDefine::CAMP_NAME(getCamp())));
    refreshLevel(land);
    refreshTabRedDots();
    refreshAttrs(land);
}

void LandStrengthView::refreshLevel(const LandStrengthVo* land) {
    const int level = land ? land->getLevel() : 0, hallNeeded = land ? land->getLimitLv() : 0;
    const bool isAtTop = land && land->getMaxLvState();
    // An unreported camp needs hall level 0 here, so it shows no hint about the hall.
    const bool isHallTooLow = !isAtTop && SwornHallController::get().getModel().getDisplayLv() < hallNeeded;
    find<Label>("lab_lv")->setText(lang(kLevel, level));
    find<Label>("lab_tips")->setText(isHallTooLow ? lang(kHallNeeded, hallNeeded) : "");
    // At level 0 there is nothing to reset.
    find("btn_restart")->setVisible(level > 0);
    // Restacking follows the change of visibility, so that the row of buttons is laid out for
    // those now shown.
    find("wt_buttons")->restack();
    _cost->show(land ? land->getConsumeList() : ItemCounts());
    _levelUp->setText(lang(isAtTop ? kAtTop : kLevelUp));
    // A camp without a record keeps the button disabled, although its text still reads as a normal
    // level-up.
    setWidgetEnabled(_levelUp, land && !isAtTop && !isHallTooLow);
}

void LandStrengthView::refreshAttrs(const LandStrengthVo* land) {
    const AttrValues attrs = land ? land->getAttrValueList() : AttrValues();
    const std::optional<AttrValue> next = land ? land->getNextGain() : std::nullopt;
    // The layout has a fixed set of rows; those beyond the camp's attributes are hidden.
    for (int index = 0; const Ref<Widget>& row : find("wt_attrs")->findNumbered("wt_attr")) {
        const AttrValue* attr = tryAt(attrs, index++);
        row->setVisible(attr != nullptr);
        if (!attr) continue;
        // The gain belongs to a single attribute and is matched by type, so the other rows hide
        // their second number. At the top there is no gain and each row hides it.
        const bool isNext = next && next->type == attr->type;
        row->find("img_icon")->setPicture(getAttrIconPath(attr->type));
        row->find<Label>("lab_name")
            ->setText(worded("{}：{}", getAttrName(attr->type), setAttrPercentStr(attr->type, attr->value)));
        row->find("lab_num")->setVisible(isNext);
        if (isNext) row->find<Label>("lab_num")->setText(setAttrPercentStr(attr->type, next->value, true));
    }
}

// Redraws the dots of all tabs, not just the chosen one, because a camp's dot depends on how far
// it leads the others. One level-up can therefore change several.
void LandStrengthView::refreshTabRedDots() {
    for (int tab = 0; tab < std::ssize(_tabs); ++tab)
        UIUtil::setRedDocVisible(_tabs[tab], lands().getRedStateByCamp(at(HeroDefine::kCampTabs, tab)));
}
