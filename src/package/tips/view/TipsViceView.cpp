/*
 * Shows a vice general's item with the skill and attributes that belong to its level. `active`
 * stores the item before anything else, since the button handlers take its ID, table ID or link
 * from there when they are clicked. The panel is laid out last, after the texts and the button row
 * have settled its content.
 */
#include "package/tips/view/TipsViceView.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/chat/ChatUtil.h"
#include "package/common/AttrRows.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/HeroTables.h"
#include "package/hero/companion/HeroCompanionController.h"
#include "package/hero/companion/HeroCompanionTables.h"
#include "package/link/LinkController.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropItem.h"

namespace {

constexpr TextId kSkillHeading{53031}, kNoSkill{53023};

}  // namespace

void TipsViceView::bindAllEvents() {
    onClick("btn_use", [this] { LinkController::get().openView(_itemVo->getLinkID()); });
    onClick("btn_source", [this] { PropsController::get().openProItemSourceView({.tid = _itemVo->getTID()}); });
    // The tip closes right after the request for the sale preview, without waiting for the answer.
    onClick("btn_sell", [this] {
        HeroCompanionController::get().reqSellVicePreview(_itemVo->getID());
        close();
    });
}

void TipsViceView::active(const ViceTipsArgs& args) {
    _itemVo = args.item;
    const auto vice = ConfigManager::getViceHeroCfg(_itemVo->getTID());
    // An item without a vice row gets a default level, so the code below needs no check of its
    // own.
    const ViceLevelCfg level = vice ? getOr(vice->level_up, _itemVo->getViceLv()) : ViceLevelCfg{};
    // The quality indexes both colour tables, so it has to be within their range.
    const int quality = _itemVo->getColor();

    PropItem::createItem(find("wt_icon"), _itemVo, {.isShowTips = false});
    find<Label>("lab_viceName")->setText(worded("{}({})", _itemVo->getName(), lang(ITEM_COLOR_NAME[quality])));
    find<Label>("lab_viceName")->setTextColor(ITEM_COLOR_TEXT[quality]);
    showSkill(level.skill);
    showAttrSlots(*find("wt_attrs"), level.attr,
                  [](const AttrValue& attr) { return HeroCalculate::getAttrStr(attr.type, attr.value); });
    find("wt_btnNode")->setVisible(args.isShowBtn);
    find("img_bg")->restack(Fit::Self);
}

void TipsViceView::showSkill(int skillId) {
    const auto skill = ConfigManager::getHeroSkillConfig(skillId);
    // Without a skill row, both labels get fallback texts rather than keep their old ones.
    find<Label>("lab_skillName")->setText(skill ? skill->name : lang(kSkillHeading));
    find<RichLabel>("rlab_skillDes")->setText(skill ? ChatUtil::forDarkGround(skill->des) : lang(kNoSkill));
}
