/*
 * Fills the sides of a recast screen and its counter towards a sure rare skill. showAttrs() and
 * showSkills() drop the entries that the client does not know and pass the rest to fillRows(),
 * which gives each numbered row a value, a placeholder or nothing. countAttrs() and countSkills()
 * derive from a rune's id and color the numbers that callers put into Rows.
 */
#include "package/rune/view/RuneRolls.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/KnownKeys.h"
#include "package/hero/detail/HeroDetailController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/props/view/PropSkill.h"
#include "package/rune/model/RuneDefine.h"
#include "package/rune/view/RuneRows.h"
#include "platform/qx/ProgressBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kLuckyRecast{12779}, kRareSkill{12777}, kSureNow{12778}, kSureSoon{12780};

constexpr int kRolled = 0, kToBeRolled = 1;
constexpr int kMostAttrs = 3, kMostSkills = 2;

void showSkill(const Ref<StateContainer>& row, int skillId) {
    const HeroSkillVo skill(skillId);
    PropSkill::createHead(row->find("wt_icon"), skillId);
    const auto name = row->find<Label>("lab_name");
    name->setText(skill.getName());
    if (const auto color = ColorUtil::TINT_SKILL_NAME_COLOR[skill.getLevel()]) name->setTextColor(*color);
    row->find<RichLabel>("rlab_des")->setText(skill.getDes());
}

template <class Value, class Show>
void fillRows(const Widget& side, std::string_view stem, const std::vector<Value>& values, RuneRolls::Rows rows,
              Show show) {
    int index = 0;
    for (const Ref<StateContainer>& row : side.findNumbered<StateContainer>(stem)) {
        // With rows {3, 2} and a single value, row 0 shows it, row 1 has none but lies below
        // places and becomes a placeholder, and row 2 hides. Values from index most on are
        // ignored, even if a widget exists for them.
        const Value* value = index < rows.most ? tryAt(values, index) : nullptr;
        row->setVisible(value || index < rows.places);
        row->setState(value ? kRolled : kToBeRolled);
        if (value) show(row, *value);
        ++index;
    }
}

}  // namespace

// The item id decides: three for the fusible rune, two for the one that can be refined while worn,
// one for others.
int RuneRolls::countAttrs(const ItemVo& rune) {
    if (rune.getTID() == RuneDefine::RUNE_FUSE_ID) return kMostAttrs;
    return rune.getTID() == RuneDefine::kRefinableWhileWorn ? 2 : 1;
}

int RuneRolls::countSkills(const ItemVo& rune) {
    // The comparison relies on the order of the color constants: below blue there is no skill,
    // blue has one, and colors above it have two.
    if (rune.getColor() < ITEM_COLOR_TYPE::BLUE) return 0;
    return rune.getColor() == ITEM_COLOR_TYPE::BLUE ? 1 : kMostSkills;
}

void RuneRolls::showAttrs(const Widget& side, const AttrValues& attrs, Rows rows, std::string_view note) {
    // Filtering comes before the rows are assigned, so an unknown attribute leaves no gap: of
    // known, unknown, known, the two known ones take rows 0 and 1. The note is a view that is used
    // only during this call.
    fillRows(side, "sc_attr", knownAttrs(attrs), rows, [note](const Ref<StateContainer>& row, const AttrValue& attr) {
        row->find("img_icon")->setPicture(getAttrIconPath(attr.type));
        row->find<Label>("lab_attr")->setText(runeAttrLine(attr).append(note));
    });
}

void RuneRolls::showSkills(const Widget& side, const std::vector<int>& skills, Rows rows) {
    fillRows(side, "sc_skill", filtered(skills, &isKnownSkill), rows, showSkill);
}

void RuneRolls::showCounter(const Widget& screen, int count, int maxCount, TextId recast) {
    // With 7 of 10, three recasts are left and the text counts down; with 10 of 10, none is left,
    // so the text and the button announce the sure skill. A maximum of 0 means no counter: it
    // hides, and isSure stays false although left is not positive, so the button keeps the name
    // passed in.
    const int left = maxCount - count;
    const bool hasCounter = maxCount > 0, isSure = hasCounter && left <= 0;
    screen.find("wt_lucky")->setVisible(hasCounter);
    screen.find<ProgressBar>("pb_lucky")->setProgress(count, maxCount);
    screen.find<Label>("lab_lucky")->setText(fmt::format("{}/{}", count, maxCount));
    const auto tips = screen.find<RichLabel>("rlab_tips");
    tips->setText(isSure ? lang(kSureNow, lang(kRareSkill)) : lang(kSureSoon, left, lang(kRareSkill)));
    tips->setEventHandler(WidgetEvent::ElementClicked,
                          detached([] { HeroDetailController::get().openTalentListView(); }));
    screen.find<Button>("btn_reset")->setText(lang(isSure ? kLuckyRecast : recast));
}
