/*
 * Draws the list of camp bonuses for a group of heroes. getCampBonusGroups works out the groups
 * and their levels, the list fills its entries through fillGroup, and that builds one line per row
 * with getLine.
 */
#include "package/formation/view/FormationEffectView.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/formation/model/CampBonus.h"
#include "platform/qx/ListBox.h"

namespace {

using namespace FormationDefine;

constexpr TextId kOfCamp{11101}, kOfAllCamps{11107};
constexpr std::string_view kActiveColor = "#bfb299", kIdleColor = "#635642";

const BonusGroupLook& lookOf(int quality) {
    // Qualities start at 1 and the table at 0, so quality 1 reads entry 0.
    return at(Formation_Effect_Data, quality - 1);
}

std::string getLine(const FormationQualityCfg& row, bool isActive) {
    const TextId label = row.quality == kAllCampsGroup ? kOfAllCamps : kOfCamp;
    // A row that asks for more heroes than the field holds has its own wording; the others are put
    // together from the number and the group's name.
    std::string line = row.number > kFieldSize ? lang(row.des) : lang(label, row.number, lang(lookOf(row.quality).des));
    for (const auto& [attr, value] : row.attribute) {
        const std::string amount = setAttrPercentStr(attr, static_cast<double>(value), isActive);
        line += fmt::format("  {} {}", getAttrName(attr), isActive ? ColorUtil::getGreenTxt(amount) : amount);
    }
    return fmt::format("<font color='{}'>{}</font>", isActive ? kActiveColor : kIdleColor, line);
}

void fillGroup(Widget& entry, const CampBonusGroup& group) {
    // The name comes from the first row, so a group needs at least one.
    entry.find<Label>("lab_name")->setText(lang(group.rows.front().des));
    entry.find("img_select")->setVisible(group.level != 0);
    const Ref<Widget> icon = entry.find("img_icon");
    icon->setPicture(PathUtil::getCampicon(lookOf(group.quality).icon));
    icon->setGray(group.level == 0);

    const Ref<Widget> lines = entry.find("wt_lines");
    // If an entry is filled again, the new lines would otherwise join the old ones.
    lines->destroyChildren();
    for (int index = 0; const FormationQualityCfg& row : group.rows) {
        // The row's place in the group decides whether it is lit, so the index advances on each
        // row.
        const bool isActive = group.isActive(index++);
        const Ref<Widget> line = lines->addLayout("ui/formationBonusLine.ui", isActive ? "wt_activeLine" : "wt_line");
        if (!isActive) line->setPicture("");
        line->find<RichLabel>("lab_line")->setText(getLine(row, isActive));
    }
}

}  // namespace

void FormationEffectView::active(const FormationEffectArgs& args) {
    find<ListBox>("lv_groups")->setItems(getCampBonusGroups(args.heroVoList), fillGroup, ScrollPosition::Reset);
}
