/*
 * Shows a skill-skin item with its attributes, level effects and preview. `active` looks up the
 * skin's row from the item's table ID, and the helpers after it read that row, so the lookup has
 * to come first.
 */
#include "package/tips/view/TipsSkillFashionView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/fashion/FashionController.h"
#include "package/props/PropsTables.h"
#include "platform/qx/ListBox.h"

void TipsSkillFashionView::bindAllEvents() {
    onClick("btn_use", [this] {
        // The tip can open from a table ID alone, without an item; the button then just closes it.
        if (_itemVo) BagController::get().useSkillFashionItem(_itemVo);
        close();
    });
}

void TipsSkillFashionView::active(const ItemTipsArgs& args) {
    _itemVo = args.options.itemVo;
    _showCfg = FashionController::get().getSkillFashionIdByItemTid(args.tid);
    find<Label>("lab_title")->setText(ConfigManager::getItemConfig(args.tid)->name);
    find("btn_use")->setVisible(args.options.isShowBtn);
    find("wt_body")->restack();
    showAttrs();
    showLevelEffects();
    _preview->show(_showCfg);
}

void TipsSkillFashionView::showAttrs() {
    // Only the entry under key 0 is shown, not a sum over the levels.
    find<List>("pgv_att")->setItems(getOr(_showCfg->lv_attr, 0).attr, [](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, attrGainText(attr));
    });
}

void TipsSkillFashionView::showLevelEffects() {
    std::vector<TextId> effects;
    for (const auto& [number, level] : _showCfg->lv_attr)
        if (level.des) effects.push_back(level.des);
    const auto fill = [](Widget& row, TextId effect) {
        row.find<RichLabel>("rlab_effect")->setText(lang(CommonText::kAlignLeft, lang(effect)));
    };
    find<ListBox>("lv_skill")->setItems(effects, fill, ScrollPosition::Reset);
}
