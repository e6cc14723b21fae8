/*
 * Puts a beauty on the stage from her config row: name, speech, figure and voice. The figure is
 * made at the first showing and destroyed when the screen is left, which lets the next opening
 * make another.
 */
#include "package/beauty/view/BeautyStageView.h"

#include "core/mvc/ViewKit.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/common/Figures.h"

namespace {

constexpr double kSpeechFade = 0.8;

}  // namespace

void BeautyStageView::showBeauty(int beautyId) {
    find("img_name")->setPicture(BeautyDefine::getNameIconURL(beautyId));
    const auto row = ConfigManager::getBeautyCfg(beautyId);
    if (!row) return;
    find<RichLabel>("rlab_talk")->setText(lang(row->talk));
    // While a figure stands, a further call changes the name and the speech but keeps the model.
    if (!_figure) _figure = addSpineToNode(*find("wt_figure"), row->model);
}

void BeautyStageView::playVoice(int beautyId) const {
    if (const auto row = ConfigManager::getBeautyCfg(beautyId)) Game().Audio.play(row->audio);
}

void BeautyStageView::fadeInSpeech() {
    const Ref<Widget> speech = find("wt_dialog");
    speech->stopAllActions();
    speech->setAlpha(0);
    speech->runAction(act::fadeIn(kSpeechFade));
}

void BeautyStageView::deactiveFrame() {
    if (_figure) std::exchange(_figure, nullptr)->destroy();
}
