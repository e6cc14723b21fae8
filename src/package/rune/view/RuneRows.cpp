/*
 * Turns a rune and its wearer into the icon, lines and links that rune screens share.
 * showRuneRow() reads the rune's record through runeInfoOf(), fills two attribute and two skill
 * places by index and leaves the icon to showRuneIcon(). Places without a value are blanked or
 * hidden rather than skipped, since a list row may have shown another rune before.
 */
#include "package/rune/view/RuneRows.h"

#include "core/GameMode.h"
#include "core/config/Lang.h"
#include "core/config/Wording.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroSkillVo.h"
#include "package/hero/model/vo/HeroVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"
#include "package/rune/RuneController.h"
#include "platform/qx/RichLabel.h"

namespace {

constexpr TextId kWornBy{605267};
constexpr auto kGlow = "E25104_QM";

// Skill id 0 stands for no skill and hides the label. The press handler takes the id from its
// capture, not from the value in the markup.
void showSkillLink(const Ref<RichLabel>& label, int skillId) {
    label->setVisible(skillId != 0);
    label->setText(skillId == 0 ? ""
                                : fmt::format("<font color=#412f1f underline=1 touch=true value={}>{}</font>", skillId,
                                              worded("【{}】", HeroSkillVo(skillId).getName())));
    label->setEventHandler(WidgetEvent::ElementClicked,
                           detached([skillId] { HeroController::get().openHeroSkillTipsView(skillId); }));
}

}  // namespace

void showRuneIcon(const Ref<Widget>& holder, const Ref<ItemVo>& rune, const Callback<>& onTap) {
    // Without a tap handler, tips are switched off too.
    PropItem::createItem(holder, rune,
                         {.isShowTips = static_cast<bool>(onTap), .isShowNum = false, .onTap = onTap, .fit = true});
    // The comparison relies on the color constants rising with rarity. The removal matters for
    // reused holders: a blue rune that follows an orange one would otherwise keep the glow.
    if (rune->getColor() >= ITEM_COLOR_TYPE::ORANGE)
        Game().UIEffect.addSpineRo(*holder, kGlow, {.loop = true});
    else
        Game().UIEffect.removeSpine(*holder, kGlow);
}

RuneInfo runeInfoOf(const ItemVo& rune) {
    // An item without a rune record yields an empty one, so callers can read attributes, skills
    // and level without a check.
    return rune.getItemRune().value_or(RuneInfo());
}

std::string runeAttrLine(const AttrValue& attr) {
    return fmt::format("{}: {}", getAttrName(attr.type), attrValueText(attr));
}

void showRuneRow(const Widget& row, const RuneAndWearer& entry) {
    const RuneInfo info = runeInfoOf(*entry.itemVo);
    for (std::size_t index = 0; index < 2; ++index) {
        // A rune with one attribute finds nothing at index 1, so the second icon and text are set
        // to empty.
        const AttrValue* attr = tryAt(info.attrs, index);
        row.find(fmt::format("img_attr{}", index + 1))->setPicture(attr ? getAttrIconPath(attr->type) : "");
        row.find<Label>(fmt::format("lab_attr{}", index + 1))->setText(attr ? runeAttrLine(*attr) : "");
        showSkillLink(row.find<RichLabel>(fmt::format("rlab_skill{}", index + 1)), atOr(info.skills, index));
    }
    row.find("wt_lines")->restack();
    // The entry is captured by value because the tap comes long after this call.
    showRuneIcon(
        row.find("wt_icon"), entry.itemVo, detached([entry] {
            RuneController::get().openRuneTips({.id = entry.itemVo->getID(), .vo = entry.heroVo, .slot = entry.slot});
        }));
}

std::string wearerLine(const Ref<HeroVo>& wearer) {
    // A null wearer, as for a rune in the bag, shows the common word for none.
    return lang(kWornBy, wearer ? wearer->getName() : lang(CommonText::kNone));
}

void presentRune(const ItemVo& rune) {
    // The reward display takes server records, so one is built from the rune with its own id, a
    // count of 1 and its present attributes and skills.
    const ServerItem record{.id = rune.getID(), .tid = rune.getTID(), .num = 1, .rune_info = runeInfoOf(rune)};
    PropsController::get().openGetItemView(0, ServerItems{record});
}
