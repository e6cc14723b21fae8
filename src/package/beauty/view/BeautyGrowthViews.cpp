/*
 * Raises a beauty's award, skill and patronage levels. The shared base keeps her record and calls
 * the screen's own redraw on opening and on each BEAUTY_INFO_UPDATE, so the screens only send
 * requests and never change a level themselves. Skill and patronage work alike: the row of the
 * present level holds the cost and the slim level needed for the next step. The award instead
 * spends a chosen number of items, up to a cap set by her slim level.
 */
#include "package/beauty/view/BeautyGrowthViews.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/BeautyParts.h"
#include "package/hero/HeroTables.h"
#include "package/props/view/PropItem.h"
#include "package/props/view/PropSkill.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAwardLevel{606128}, kAwardCapped{606143};
constexpr TextId kSkillLevel{606130}, kSkillLocked{606132};
/// At her best nothing stands below the skill.
constexpr double kSkillHeight = 900, kTopSkillHeight = 500;
constexpr TextId kPatronageLevel{606135}, kPatronageLocked{606136};

BeautyController& beauties() {
    return BeautyController::get();
}

int awardItem() {
    return ConfigManager::getSystemParam(BeautyDefine::kAwardItem);
}

/// The notice in the place of an empty label, while her slim level is too low.
void showLock(Label& label, TextId notice, int slimLv, int neededLv) {
    // The label is written in both cases, so a notice disappears once the level is reached: 4 of 5
    // shows it, 5 of 5 clears it.
    label.setText(slimLv < neededLv ? lang(notice, neededLv) : "");
}

/// Toasts the notice if her slim level is too low.
bool checkLock(TextId notice, int slimLv, int neededLv) {
    if (slimLv < neededLv) TipsController::get().showTips(notice, neededLv);
    return slimLv >= neededLv;
}

}  // namespace

void BeautyGrowthView::addFrameEventHandlers() {
    // Registered in a hook of its own, so a derived screen can override addAllGlobalEventHandler
    // for further events without losing this one.
    addGlobalEventHandler(Event::BEAUTY_INFO_UPDATE, &BeautyGrowthView::redraw);
}

void BeautyGrowthView::active(const Ref<BeautyVo>& beauty) {
    _beauty = beauty;
    redraw();
}

void BeautyAwardView::bindAllEvents() {
    onClick("btn_award", &BeautyAwardView::award);
}

void BeautyAwardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HOLDINGS_UPDATE, [this] {
        // A redraw resets the picker and with it the number the player has chosen, so changes of
        // holdings that leave the spendable amount alone are ignored.
        if (getMost() != _most) redraw();
    });
}

void BeautyAwardView::active(const Ref<BeautyVo>& beauty) {
    // The cap must be known before the base is called, because that redraws at once and reads it.
    _cap = BeautyRules::getTopAwardLevel(beauty->getBeautyId(), beauty->getSlimLv());
    BeautyGrowthView::active(beauty);
}

Amount BeautyAwardView::getMost() const {
    // The levels left under the cap, or the items held if they are fewer: cap 10, level 7 and 5
    // items give 3, but with 2 items 2. The inner maximum keeps a level above the cap from giving
    // a negative amount.
    return std::min<Amount>(std::max(_cap - _beauty->getAwardLv(), 0), Holdings::count(awardItem()));
}

bool BeautyAwardView::isCapped() const {
    // A cap of 0 allows no award yet, so it counts as reached whatever the level is.
    return _cap == 0 || _cap == _beauty->getAwardLv();
}

std::string BeautyAwardView::getCapNotice() const {
    return lang(kAwardCapped, BeautyRules::getLevelForAward(_beauty->getBeautyId(), _beauty->getAwardLv()).value_or(1));
}

void BeautyAwardView::redraw() {
    const int id = _beauty->getBeautyId(), level = _beauty->getAwardLv();
    AttrValues attrs = ConfigManager::getSystemParam(BeautyDefine::kAwardAttrs);
    // The table holds the values of a single level: 20 becomes 60 at award level 3.
    for (AttrValue& attr : attrs) attr.value *= level;
    showBeautyAttrs(*find<List>("pgv_attrs"), attrs);

    // Measured at her highest slim level, not the present one. This tells the final maximum from a
    // cap that further slimming lifts, for which the label names the level needed.
    const bool isTop = level == BeautyRules::getTopAwardLevel(id, BeautyRules::getTopLevel(id));
    find("img_max")->setVisible(isTop);
    find("wt_operation")->setVisible(!isTop);
    find<Label>("lab_lv")->setText(isCapped() && !isTop ? getCapNotice() : lang(kAwardLevel, level, _cap));

    // Kept for the holdings handler to compare with. The picker starts at this full amount.
    _most = getMost();
    _count->reset(
        {.most = _most, .start = _most, .onChange = whileAlive([this](Amount chosen) { showCount(chosen); })});
}

void BeautyAwardView::showCount(Amount chosen) {
    const Amount held = Holdings::count(awardItem());
    PropItem item = PropItem::createItem(find("wt_icon"), ItemCount{awardItem(), held}, {.fit = true});
    // With 12 held and 3 chosen it reads 12/3. If either is 0, the item stays as it was created.
    if (held != 0 && chosen != 0) item.setItemCount(fmt::format("{}/{}", held, chosen));
}

void BeautyAwardView::award() {
    // The cap is checked before the items, since more items would not help while her slim level
    // holds her back.
    if (isCapped()) return TipsController::get().showTips(getCapNotice());
    if (_cap < _beauty->getAwardLv() || Holdings::count(awardItem()) == 0) return openSourcesOf({awardItem(), 1});
    if (_count->getCount() > 0) beauties().reqBeautyAward(_beauty->getBeautyId(), _count->getCount());
}

void BeautySkillView::bindAllEvents() {
    onClick("btn_upgrade", &BeautySkillView::upgrade);
}

void BeautySkillView::redraw() {
    const int id = _beauty->getBeautyId(), level = _beauty->getSkillLv();
    const auto row = BeautyRules::getSkill(id, level);
    // Without a row for the present level the screen keeps what it showed.
    if (!row) return;
    const auto skill = ConfigManager::getHeroSkillConfig(row->skill_id);
    PropSkill::createHead(find("wt_icon"), row->skill_id);
    find<Label>("lab_name")->setText(skill->name);
    find<Label>("lab_lv")->setText(lang(kSkillLevel, level));
    find<RichLabel>("rlab_current")->setText(skill->des);

    const auto next = BeautyRules::getSkill(id, level + 1);
    // A missing next row also counts as the top, so next can be read without a check further down.
    const bool isTop = level == BeautyRules::getTopSkillLevel(id) || !next;
    find("img_max")->setVisible(isTop);
    for (const auto part : {"wt_operation", "wt_next", "img_arrow"}) find(part)->setVisible(!isTop);
    find("wt_form")->setHeight(isTop ? kTopSkillHeight : kSkillHeight);
    if (!isTop) {
        find<RichLabel>("rlab_next")->setText(ConfigManager::getHeroSkillConfig(next->skill_id)->des);
        showLock(*find<Label>("lab_tip"), kSkillLocked, _beauty->getSlimLv(), row->limit_lvl);
        _cost->show(row->cost);
    }
    // Comes last, when the visibility of the parts, the height and the texts are settled.
    find("wt_body")->restack();
}

void BeautySkillView::upgrade() {
    const auto row = BeautyRules::getSkill(_beauty->getBeautyId(), _beauty->getSkillLv());
    // The order of the conditions matters: pay is not reached while the slim level is too low, and
    // the request goes out only if pay agrees.
    if (row && checkLock(kSkillLocked, _beauty->getSlimLv(), row->limit_lvl) && _cost->pay())
        beauties().reqBeautySkillUpgrade(_beauty->getBeautyId());
}

void BeautyPatronizeView::bindAllEvents() {
    onClick("btn_patronize", &BeautyPatronizeView::patronize);
}

void BeautyPatronizeView::redraw() {
    const int id = _beauty->getBeautyId(), level = _beauty->getPatronizeLv();
    const auto row = BeautyRules::getFavor(id, level);
    if (!row) return;
    const auto next = BeautyRules::getFavor(id, level + 1);
    const bool isTop = level == BeautyRules::getTopFavorLevel(id);

    // Below the top, only the attribute that the next level raises.
    AttrValues current, risen;
    if (isTop) {
        current = BeautyRules::getFavorAttrs(id, level);
    } else if (next && !next->attr.empty()) {
        // The first attribute of the next row decides what is compared. Its value is taken from
        // the attributes of this level and of the next, so both lists show the same type. At the
        // top the second list stays empty.
        const AttrId type = next->attr.front().type;
        current = {{type, attrValueOf(BeautyRules::getFavorAttrs(id, level), type)}};
        risen = {{type, attrValueOf(BeautyRules::getFavorAttrs(id, level + 1), type)}};
    }
    showBeautyAttrs(*find<List>("pgv_current"), current);
    showBeautyAttrs(*find<List>("pgv_next"), risen);
    find<Label>("lab_current")->setText(lang(kPatronageLevel, level));
    find<Label>("lab_next")->setText(lang(kPatronageLevel, level + 1));

    find("img_max")->setVisible(isTop);
    for (const auto part : {"wt_operation", "wt_next", "img_arrow"}) find(part)->setVisible(!isTop);
    if (!isTop) {
        showLock(*find<Label>("lab_tip"), kPatronageLocked, _beauty->getSlimLv(), row->limit_lvl);
        _cost->show(row->cost);
    }
    find("wt_body")->restack();
}

void BeautyPatronizeView::patronize() {
    const auto row = BeautyRules::getFavor(_beauty->getBeautyId(), _beauty->getPatronizeLv());
    // The lock is read from the row of the present level, the same one that redraw used for the
    // notice and the cost.
    if (row && checkLock(kPatronageLocked, _beauty->getSlimLv(), row->limit_lvl) && _cost->pay())
        beauties().reqBeautyPatronize(_beauty->getBeautyId());
}
