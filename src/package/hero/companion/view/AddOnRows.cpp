/*
 * Fills widgets that several totem and flag screens share, from the value objects and config, and
 * keeps no state of its own. Attribute panels and effect lines are filled by position, and what
 * has no data is hidden. Totem effects and flag slots both end in showAddOnLine, which sets the
 * state picture, the text and its colour. The number of a flag's slots comes from its quality,
 * while its level decides which of them are open.
 */
#include "package/hero/companion/view/AddOnRows.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/common/AttrTexts.h"
#include "package/common/KnownKeys.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroTables.h"
#include "package/hero/companion/model/vo/FlagVo.h"
#include "package/hero/companion/model/vo/TotemVo.h"
#include "package/hero/model/HeroDefine.h"
#include "package/props/model/vo/ItemVo.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kLevel{53119};
constexpr TextId kSlotClosed{540210}, kRange{540212};

/// A step has the frame and the colour of the quality that is so much higher.
constexpr int kStepQuality = 2;

}  // namespace

// Rows and attributes are matched by position. Rows left over are hidden, and attributes beyond
// the last row of the layout are not shown. An attribute without an addValue shows a gain of 0.
void showAddOnAttrs(const Widget& panel, const std::vector<AddOnLevelAttr>& attrs, bool showsGains) {
    int index = 0;
    for (const Ref<Widget>& row : panel.findNumbered("wt_attr")) {
        const AddOnLevelAttr* attr = tryAt(attrs, index++);
        row->setVisible(attr != nullptr);
        if (!attr) continue;
        const auto textOf = [attr](Amount value) {
            return HeroCalculate::getAttrStr(attr->type, static_cast<double>(value));
        };
        row->find<Label>("lab_attr")->setText(fmt::format("{}: {}", getAttrName(attr->type), textOf(attr->totolValue)));
        row->find("wt_gain")->setVisible(showsGains);
        row->find<Label>("lab_gain")->setText(textOf(attr->addValue.value_or(0)));
    }
}

void showAddOnLine(const Widget& line, bool isOpen, std::string_view text, Color color) {
    line.find("img_state")->setPicture(isOpen ? "totem_img2.png" : "totem_img1.png");
    const auto label = line.find<RichLabel>("rlab_text");
    label->setText(text);
    label->setTextColor(color);
}

// The step is passed apart from the totem, so a screen can show the frame of another step than the
// present one. Step 1 takes entry 3 of the frame pictures, step 3 takes entry 5.
void showTotemIcon(const Widget& cell, const TotemVo& totem, int step) {
    cell.find("img_frame")->setPicture(ITEM_COLOR_IMG_NAME[step + kStepQuality]);
    cell.find("img_icon")->setPicture(totem.getIconPath());
    cell.find<Label>("lab_lv")->setText(totem.getIsActive() ? fmt::format("{}{}", totem.getLv(), lang(kLevel)) : "");
}

void showTotemIcon(const Widget& cell, const TotemVo& totem) {
    showTotemIcon(cell, totem, totem.getStep());
}

void showTotemStep(Label& label, int step) {
    label.setText(HeroDefine::TOTEM_STEP_NAME(step));
    label.setTextColor(TINT_ITEM_COLOR_TEXT[step + kStepQuality]);
}

void showTotemStepOnDark(Label& label, int step) {
    label.setText(HeroDefine::TOTEM_STEP_NAME(step));
    label.setTextColor(DARK_ITEM_COLOR_TEXT[step + kStepQuality]);
}

void showTotemEffects(const std::vector<Ref<Widget>>& lines, const TotemVo& totem, const TotemEffectColors& colors) {
    const bool gainsOne = colors.next && totem.getIsUpStep();
    for (int step = 1; const Ref<Widget>& line : lines) {
        const TotemCfg::Effect* effect = tryAt(totem.getEffectList(), step - 1);
        line->setVisible(effect != nullptr);
        if (effect) {
            const bool isReached = step <= totem.getStep(), isNext = gainsOne && step == totem.getStep() + 1;
            // colors.next may be dereferenced here because isNext is true only if gainsOne found
            // it set.
            const Color color = isNext ? *colors.next : isReached ? colors.reached : colors.waiting;
            showAddOnLine(*line, isReached, ConfigManager::getHeroSkillConfig(effect->value)->des, color);
            // The mark is optional in the layout. It is set both ways, so a line that was next
            // before loses it on a redraw.
            if (const auto mark = line->findOptional("img_next")) mark->setVisible(isNext);
        }
        ++step;
    }
}

// The item must be a war flag, as the level is read from its FlagVo.
void showFlagHeader(const Widget& header, const ItemVo& flag) {
    const int quality = flag.getColor();
    header.find<Label>("lab_name")->setText(flag.getName());
    header.find<Label>("lab_quality")->setText(lang(ITEM_COLOR_TYPE_NAME[quality]));
    header.find<Label>("lab_quality")->setTextColor(TINT_ITEM_COLOR_TEXT[quality]);
    header.find("img_frame")->setPicture(ITEM_COLOR_IMG_NAME[quality]);
    header.find("img_icon")->setPicture(flag.getIconPath());
    header.find<Label>("lab_lv")->setText(fmt::format("+{}", flag.getFlagVo()->getLv()));
}

// One less than the quality: 4 gives three slots, 1 gives none, and the lower bound keeps a
// quality of 0 from giving -1.
int getFlagSlotCount(const ItemVo& flag) {
    return std::max(flag.getColor() - 1, 0);
}

// For slot 3 the notice names level 20, from (3 - 1) * 10.
std::string flagSlotNotice(int slot) {
    return lang(kSlotClosed, slot, FlagVo::getSlotLevel(slot));
}

// Picture and colour follow the flag's level, the text follows its attribute list. A known
// attribute shows its name and value, one of an unknown type shows question marks. Slot 1 opens at
// level 0, so without an attribute it also shows question marks instead of a notice about a level.
void showFlagSlot(const Widget& line, const FlagVo& flag, int slot, Color open, Color closed) {
    const bool isOpen = flag.isSlotOpen(slot);
    const FlagAttr* attr = tryAt(flag.getRandAttrList(), slot - 1);
    std::string text = attr || slot == 1 ? "???" : flagSlotNotice(slot);
    if (attr && isKnownAttr(attr->type))
        text = fmt::format("{} +{}", getAttrName(attr->type),
                           HeroCalculate::getAttrStr(attr->type, static_cast<double>(attr->value)));
    showAddOnLine(line, isOpen, text, isOpen ? open : closed);
}

void openFlagRangeTips(const FlagVo& flag, const Widget& anchor) {
    std::string text = lang(kRange);
    for (const FlagRollCfg& roll : flag.getRandRangeAttr()) {
        const auto shown = [&roll](Amount value) { return setAttrPercentStr(roll.type, static_cast<double>(value)); };
        text += "<br/>" + worded("{}：{} - {}", getAttrName(roll.type), shown(roll.min_value), shown(roll.max_value));
    }
    TipsController::get().openHelpTipsView(text, anchor);
}
