/*
 * Fills three victory popups from the result of a fight. Each `active` hands the result to
 * `showResult` before anything else, then adds what is special to its popup. The damage and
 * journey popups list awards and start a countdown to their own closing, while the temple one
 * shows a title with its attributes and starts none here.
 */
#include "package/dup/view/result/DupResultViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/AttrRows.h"
#include "package/dup/DupTexts.h"
#include "package/dup/temple/view/TempleParts.h"
#include "package/jzfight/JzFightEvents.h"
#include "package/ornament/OrnamentController.h"
#include "package/ornament/OrnamentTables.h"
#include "package/video/VideoController.h"
#include "package/video/model/vo/VideoVsRecord.h"

namespace {
constexpr int kSecondsShown = 5;
}

void DamageBattleSuccView::active(const BattleResult& result) {
    showResult(result);
    showResultAwards(getPlainAwards(), {.showsTips = true});
    find<Label>("blab_damage")->setText(result.getAttrValue(RESULT_ATTR_KEY::BossTotalDamage));
    // Comes after the text is set, so that the row is laid out for the new number.
    find("wt_damage")->restack();
    closeAfter(kSecondsShown);
}

void DamageBattleSuccView::onHarmClickHandler() {
    if (!getResult().battle->is(BATTLE_TYPE::ActivityBlackDragonTrial)) return ResultPopup::onHarmClickHandler();
    // Without a recorded match there is no battle number to ask for, and the click does nothing.
    if (const Ref<VideoVsRecord> match = BattleController::get().getCurBattleVideoListData())
        VideoController::get().openTeamHarmListView(TeamVideoFunType::BlackDragon, match->battle_number);
}

void JzFightBattleSuccView::active(const BattleResult& result) {
    showResult(result);
    const auto marked = [](const ServerItem& item) { return ResultAward{item, true}; };
    // The extra items are marked and put before the plain awards.
    showResultAwards(addRange(mapped(result.extraItems, marked), getPlainAwards()));
    // The swept-up-to text is filled from the first attribute, so an empty list must take the
    // plain countdown.
    if (result.attrs.empty())
        closeAfter(kSecondsShown);
    else
        closeAfter(kSecondsShown, lang(DupText::kSweptUpTo, result.attrs.front().value));
}

void JzFightBattleSuccView::deactive() {
    fireGlobalEvent(Event::JZFight_CLOSE_SUCCESS);
}

void TempleBattleSuccView::bindAllEvents() {
    onClick("btn_title", [] { OrnamentController::get().openOrnamentView(OrnamentTab::Title); });
}

void TempleBattleSuccView::active(const BattleResult& result) {
    showResult(result, "E10005_QM", {185, 40});
    // The battle must be present here, as its dup id picks both the picture and the attributes.
    const int bossId = result.battle->getDupId();
    find("img_honor")->setPicture(TempleParts::getTitlePicture(bossId));
    // Attribute values count hundredths of a percent: 500 is shown as "+5%".
    showAttrSlots(*getRoot(), TempleParts::getTitle(bossId)->attr,
                  [](const AttrValue& attr) { return fmt::format("+{}%", attr.value / 100); });
}
