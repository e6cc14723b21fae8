/*
 * Shows how many seals are inlaid, lets the player pick an amount and requests that more be
 * inlaid. refreshView runs on opening and on every artifact update, and stores the counts that
 * showAttrs and useSeals then read. An unknown artifact leaves the screen as it was.
 */
#include "package/artifact/view/ArtifactTraceView.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/artifact/ArtifactEvents.h"
#include "package/artifact/model/ArtifactModel.h"
#include "package/common/AttrRows.h"
#include "package/common/AttrTexts.h"
#include "package/common/Holdings.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kMoreAtLevel{15218}, kAllInlaid{15036}, kInlaid{15219};
constexpr TextId kNotEnough{24001}, kNothingToInlay{15055};

}  // namespace

void ArtifactTraceView::bindAllEvents() {
    onClick("btn_use", &ArtifactTraceView::useSeals);
}

void ArtifactTraceView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::UpdateArtifact, &ArtifactTraceView::refreshView);
}

void ArtifactTraceView::active(int artifactId) {
    _id = artifactId;
    openUIEffectAction(find("wt_panel"), LEFT_TO_RIGHT);
    refreshView();
}

void ArtifactTraceView::refreshView() {
    const Ref<ArtifactVo> artifact = ArtifactController::get().getModel().getArtifactVoByID(_id);
    if (!artifact) return;
    const ArtifactCfg& cfg = artifact->getCfg();
    const int level = artifact->getLvl();
    _sealNum = artifact->getSealNum();
    _maxUseNum = getOr(cfg.artifact_lv, level).seal_num;
    const bool isFull = _sealNum >= _maxUseNum, isAtTop = level >= cfg.getTopLevel();
    // Must follow the assignment of _sealNum, by which it multiplies.
    showAttrs();

    const auto count = find<Label>("lab_count");
    // Suppose level 3 allows 10 seals and level 4 allows 15. With 7 inlaid the text gives 7 and
    // 10; with 10 it names level 4 and the 5 more it brings; at the top level it only says that
    // all are inlaid.
    if (!isFull)
        count->setText(lang(kInlaid, _sealNum, _maxUseNum));
    else if (isAtTop)
        count->setText(lang(kAllInlaid));
    else
        count->setText(lang(kMoreAtLevel, level + 1, getOr(cfg.artifact_lv, level + 1).seal_num - _maxUseNum));
    // Stays enabled when the seals are full below the top level; a click then ends in the tip of
    // useSeals.
    setWidgetEnabled(find("btn_use"), !isFull || !isAtTop);

    const Amount held = Holdings::count(ArtifactDefine::getTraceNeedItem());
    const Amount offered = ArtifactRules::getSealsOffered(cfg, level, _sealNum, held);
    // Has to be set before the picker is reset, as onChange dereferences it.
    _item = PropItem::createItem(find("wt_item"), ItemCount{ArtifactDefine::getTraceNeedItem(), 1}, {.fit = true});
    // The picker starts at its maximum. The handler keeps the held count of this refresh and shows
    // it as "held/chosen", or nothing when 0 is chosen.
    _count->reset({.most = offered,
                   .start = offered,
                   .onChange = whileAlive([this, held](Amount chosen) {
                       _item->setItemCount(chosen == 0 ? "" : fmt::format("{}/{}", held, chosen));
                   }),
                   .slidesDown = true});
    find("wt_body")->restack();
}

void ArtifactTraceView::showAttrs() {
    // Each seal adds the same amount, so a value of 5 with 8 seals is shown as 40 before
    // formatting.
    showAttrSlots(*find("wt_attrs"), ArtifactDefine::getTraceAttrList(), [this](const AttrValue& attr) {
        return setAttrPercentStr(attr.type, static_cast<double>(attr.value * _sealNum), true);
    });
}

void ArtifactTraceView::useSeals() {
    const Amount chosen = _count->getCount();
    // Counted afresh, because the bag may have shrunk since the picker was filled.
    if (Holdings::count(ArtifactDefine::getTraceNeedItem()) < chosen) return TipsController::get().showTips(kNotEnough);
    // Choosing nothing, or having reached the limit, falls through to the tip and closes the
    // screen.
    if (chosen > 0 && _sealNum < _maxUseNum) return ArtifactController::get().reqInlaySeal(chosen);
    TipsController::get().showTips(kNothingToInlay);
    close();
}
