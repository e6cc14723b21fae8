#include "package/rune/view/RuneResetView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/bag/model/BagModel.h"
#include "package/common/AttrTexts.h"
#include "package/common/HelpButton.h"
#include "package/global/KingData.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/view/PropSkill.h"
#include "package/rune/RuneController.h"
#include "package/rune/RuneTables.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kHelp{12651}, kRecast{12776}, kLuckyRecast{12779};
constexpr TextId kRareSkill{12777}, kSureNow{12778}, kSureSoon{12780};

constexpr int kRolled = 0, kToBeRolled = 1;
constexpr int kMostAttrs = 3, kMostSkills = 2;

int countRolledAttrs(const ItemVo& rune) {
    if (rune.getTID() == RuneDefine::RUNE_FUSE_ID) return kMostAttrs;
    return rune.getTID() == RuneDefine::kRefinableWhileWorn ? 2 : 1;
}

int countRolledSkills(const ItemVo& rune) {
    if (rune.getColor() < ITEM_COLOR_TYPE::BLUE) return 0;
    return rune.getColor() == ITEM_COLOR_TYPE::BLUE ? 1 : kMostSkills;
}

void showAttr(const Ref<StateContainer>& row, const AttrValue& attr) {
    row->setState(kRolled);
    row->find("img_icon")->setPicture(getAttrIconPath(attr.type));
    row->find<Label>("lab_attr")->setText(runeAttrLine(attr));
}

void showSkill(const Ref<StateContainer>& row, int skillId) {
    const HeroSkillVo skill(skillId);
    row->setState(kRolled);
    PropSkill::createHead(row->find("wt_icon"), skillId);
    const auto name = row->find<Label>("lab_name");
    name->setText(skill.getName());
    if (const auto color = ColorUtil::TINT_SKILL_NAME_COLOR[skill.getLevel()]) name->setTextColor(*color);
    row->find<RichLabel>("rlab_des")->setText(skill.getDes());
}

/// Shows a value in each row, up to `most`. Up to `places`, rows without one say that theirs is to be rolled; others
/// hide.
template <class Value, class Show>
void fillRows(const Ref<Widget>& side, std::string_view stem, const std::vector<Value>& values, Show show, int most,
              int places) {
    int index = 0;
    for (const Ref<StateContainer>& row : side->findNumbered<StateContainer>(stem)) {
        const Value* value = index < most ? tryAt(values, index) : nullptr;
        row->setVisible(value || index < places);
        if (value)
            show(row, *value);
        else
            row->setState(kToBeRolled);
        ++index;
    }
}

}  // namespace

void RuneResetView::bindAllEvents() {
    _cost = CostSlot::create(find("wt_cost"), {.shortEntry = ShortEntry::Last, .held = [this](int tid) {
                                                   return tid == _coinTid ? KingData::get().getCoin()
                                                                          : Holdings::count(tid);
                                               }});
    onClick("btn_reset", &RuneResetView::recast);
    onClick("btn_save",
            [this] { RuneController::get().CSSaveRuneRecastInfo(_info.package_type, _info.id, _info.hero_id); });
    bindEvent(find("rlab_tips"), WidgetEvent::ElementClicked, [] { HeroDetailController::get().openTalentListView(); });
    bindHelpButton(find("btn_tips"), kHelp);
}

void RuneResetView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::bagUpdate, &RuneResetView::redraw);
}

void RuneResetView::active(const SC_GET_RUNE_RECAST_INFO& info) {
    _info = info;
    redraw();
}

void RuneResetView::redraw() {
    const Ref<ItemVo> rune = BagController::get().getModel().getItemVoById(_info.package_type, _info.id);
    if (!rune) return close();
    showRuneIcon(find("wt_head")->find("wt_icon"), rune);
    find("wt_head")->find<Label>("lab_name")->setText(rune->getName());
    showPresent(*rune);
    showPending(*rune);

    const ItemCounts& cost = ConfigManager::getRuneConfig(rune->getTID())->cost;
    _coinTid = atOr(cost, 1).tid;
    _cost->show(cost);
    showCounter();
    find("btn_save")->setVisible(!_info.attrs.empty());
    find("wt_body")->restack();
}

void RuneResetView::showPresent(const ItemVo& rune) {
    const RuneInfo present = rune.getItemRune().value_or(RuneInfo());
    fillRows(find("wt_left"), "sc_attr", present.attrs, showAttr, kMostAttrs, 0);
    fillRows(find("wt_left"), "sc_skill", present.skills, showSkill, kMostSkills, 0);
}

void RuneResetView::showPending(const ItemVo& rune) {
    const int attrs = countRolledAttrs(rune), skills = countRolledSkills(rune);
    fillRows(find("wt_right"), "sc_attr", _info.attrs, showAttr, attrs, attrs);
    fillRows(find("wt_right"), "sc_skill", _info.skills, showSkill, skills, _info.attrs.empty() ? skills : 0);
}

void RuneResetView::showCounter() {
    const int left = _info.max_count - _info.count;
    const bool hasCounter = _info.max_count > 0, isSure = hasCounter && left <= 0;
    find("wt_lucky")->setVisible(hasCounter);
    find<ProgressBar>("pb_lucky")->setProgress(_info.count, _info.max_count);
    find<Label>("lab_lucky")->setText(fmt::format("{}/{}", _info.count, _info.max_count));
    find<RichLabel>("rlab_tips")
        ->setText(isSure ? lang(kSureNow, lang(kRareSkill)) : lang(kSureSoon, left, lang(kRareSkill)));
    find<Button>("btn_reset")->setText(lang(isSure ? kLuckyRecast : kRecast));
}

void RuneResetView::recast() {
    if (!_cost->pay() || !_recasting.begin()) return;
    RuneController::get().CSRuneRecast(_info.package_type, _info.id, _info.hero_id);
}
