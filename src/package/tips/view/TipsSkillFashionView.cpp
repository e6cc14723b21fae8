#include "package/tips/view/TipsSkillFashionView.h"

#include "core/mvc/ViewKit.h"
#include "package/bag/BagController.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/TabStrip.h"
#include "package/fashion/FashionController.h"
#include "package/props/PropsTables.h"
#include "platform/qx/ListBox.h"

namespace {

/// From the middle of the video area.
constexpr Vec2 kPreviewOffset{190, -30};
constexpr double kPreviewScale = 10.0 / 7;

}  // namespace

void TipsSkillFashionView::bindAllEvents() {
    onClick("btn_play", &TipsSkillFashionView::play);
    onClick("btn_use", [this] {
        if (_itemVo) BagController::get().useSkillFashionItem(_itemVo);
        close();
    });
    Game().Audio.setBtnAudioId(find("sc_tab.btn_up"), CommonSound::kTab);
}

void TipsSkillFashionView::active(const ItemTipsArgs& args) {
    _itemVo = args.options.itemVo;
    _showCfg = FashionController::get().getSkillFashionIdByItemTid(args.tid);
    find<Label>("lab_title")->setText(ConfigManager::getItemConfig(args.tid)->name);
    find("btn_use")->setVisible(args.options.isShowBtn);
    find("wt_body")->restack();
    showAttrs();
    showLevelEffects();

    const auto onChosen = [this](int tab) { delayCallback(0, [this, tab] { renewPreview(tab); }); };
    showTabs(find<List>("lv_tab"), mapped(_showCfg->skill_name, [](TextId name) { return lang(name); }),
             whileAlive(onChosen));
}

void TipsSkillFashionView::showAttrs() {
    find<List>("pgv_att")->setItems(getOr(_showCfg->lv_attr, 0).attr, [](Widget& row, const AttrValue& attr) {
        showAttrRow(row, attr.type, setAttrPercentStr(attr.type, attr.value, true));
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

void TipsSkillFashionView::renewPreview(int tab) {
    dropPreview();
    const std::string* animation = tryAt(_showCfg->picture, tab);
    if (!animation) return;
    const Vec2 place = find("wt_video")->getSize().center() + kPreviewOffset;
    _effRo = addSpineToNode(*find("wt_eff"), *animation, {.scale = kPreviewScale, .position = place});
    if (!_effRo) return;
    _effRo->registerOneLoopCompleteHandler(whileAlive([this] {
        _effRo->stop();
        showPlayButton(true);
    }));
    play();
}

void TipsSkillFashionView::dropPreview() {
    if (_effRo) std::exchange(_effRo, nullptr)->destroy();
}

void TipsSkillFashionView::play() {
    if (!_effRo) return;
    showPlayButton(false);
    _effRo->playCustom(SpineAnimationRo::ActionName::action, {.loop = false, .setupPose = true});
}

void TipsSkillFashionView::showPlayButton(bool visible) {
    find("btn_play")->setVisible(visible);
    find("img_mask")->setVisible(visible);
}
