/*
 * Fills three pages on the beauties as a whole: the list to act on, the book, and the attributes
 * of all that are owned. The list is rebuilt from the model on every beauty or energy update, so
 * its slim request needs no follow-up here, and its energy label counts down by itself in between.
 * The book and the attribute page are drawn on opening. The attribute page also owns an animated
 * host, which deactive has to destroy.
 */
#include "package/beauty/view/BeautyPages.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/beauty/BeautyController.h"
#include "package/beauty/BeautyEvents.h"
#include "package/beauty/BeautyTables.h"
#include "package/beauty/model/BeautyDefine.h"
#include "package/beauty/model/BeautyModel.h"
#include "package/beauty/model/vo/BeautyVo.h"
#include "package/beauty/view/BeautyParts.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kNoEnergy{606261}, kComingSoon{542022};
constexpr auto kHost = "E55016_QM";
constexpr double kSpeechFade = 0.8;

BeautyController& beauties() {
    return BeautyController::get();
}

int storyBeauty() {
    return ConfigManager::getSystemParam(BeautyDefine::kStoryBeauty);
}

}  // namespace

void BeautyListView::bindAllEvents() {
    onClick("btn_slim", &BeautyListView::slim);
    // The setting lives in the model. Both redraw and slim read it back from there.
    bindEvent(_oneKey, WidgetEvent::ValueChanged,
              [this] { beauties().getModel().setIsOneKeySlim(_oneKey->isChecked()); });
    onClick("btn_lookFirst", [] {
        if (const auto beauty = beauties().getModel().getBookBeautyVo(storyBeauty())) beauties().openMainView(beauty);
    });
    onClick("btn_hireFirst", [] { beauties().openContractView(); });
}

void BeautyListView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&BeautyListView::redraw, Event::BEAUTY_INFO_UPDATE, Event::BEAUTY_ENERGY_INFO_UPDATE);
}

void BeautyListView::redraw() {
    const BeautyModel& model = beauties().getModel();
    std::vector<Ref<BeautyVo>> shown = model.getBeautyList();
    // Taken before the offered beauty is added, so only beauties from the model's list decide
    // between the list and the empty page.
    const bool hasAny = !shown.empty();
    const Ref<BeautyVo> offered = model.getBookBeautyVo(storyBeauty());
    // A player who has others but not the story's beauty sees her in front as an offer. With none
    // at all she is not added, and the empty page has its own buttons to look at her or hire her.
    if (hasAny && offered && !model.isUnlockBeauty(storyBeauty())) shown.insert(shown.begin(), offered);
    find("wt_list")->setVisible(hasAny);
    find("wt_empty")->setVisible(!hasAny);
    UIUtil::setRedDocVisible(find("btn_hireFirst"), model.getIsShowRedPt());
    _list->setItems(shown, [this](Widget& row, const Ref<BeautyVo>& beauty) { fill(row, beauty); });

    UIUtil::setRedDocVisible(find("btn_slim"), model.canUseEnergy());
    _oneKey->setChecked(model.getIsOneKeySlim());
    showEnergy();
}

void BeautyListView::fill(Widget& row, const Ref<BeautyVo>& beauty) {
    const BeautyModel& model = beauties().getModel();
    const bool isOwned = model.isUnlockBeauty(beauty->getBeautyId());
    showBeautyCard(row, *beauty);
    row.find("wt_opened")->setVisible(isOwned);
    row.find("wt_not_open")->setVisible(!isOwned);
    // The offered beauty is not owned, so she gets no dot and the model is not asked about her.
    UIUtil::setRedDocVisible(refOf(row), isOwned && model.hasSingleBeautyRedPt(*beauty));
    // The record is captured by value, because the handlers outlive this call.
    const auto look = [beauty] { beauties().openMainView(beauty); };
    onClick(row, look);
    onClick(row.find("btn_look"), look);
    onClick(row.find("btn_goto"), [] { beauties().openContractView(); });
}

void BeautyListView::showEnergy() const {
    const BeautyModel& model = beauties().getModel();
    find<Label>("lab_energy")->setText(lang(CommonText::kFraction, model.getCurEnergy(), model.getMaxEnergy()));
    const auto countdown = find<Label>("lab_cd");
    // Each redraw comes through here, so the old countdown ends before a new one may start.
    // Clearing the text keeps an early return from leaving an old time on screen.
    stopCountdown(countdown);
    countdown->setText("");
    // The model gives a moment in server time, not a duration: 1000 at a server time of 940 leaves
    // 60 seconds.
    const Seconds left = model.getEnergyCd() - serverTime();
    // Full energy needs no countdown, and a moment already past has no time left to show.
    if (model.getCurEnergy() == model.getMaxEnergy() || left < 0) return;
    startCountdown(
        countdown, left,
        {.format = detached([](Seconds seconds) { return fmt::format("({})", TimeUtil::getHMSByTime(seconds)); })});
}

void BeautyListView::slim() {
    const BeautyModel& model = beauties().getModel();
    if (model.getCurEnergy() <= 0) return TipsController::get().showTips(kNoEnergy);
    beauties().reqBeautySlim(BeautySlimKind::Energy, model.getIsOneKeySlim());
}

void BeautyBookView::active() {
    // The last row promises more.
    std::vector<Ref<BeautyVo>> book = beauties().getModel().getBookBeautyList();
    // The null entry stands for the closing row; fill recognises it by that.
    book.push_back(nullptr);
    find<List>("pgv_beauties")->setItems(book, &BeautyBookView::fill, ScrollPosition::Reset);
}

void BeautyBookView::fill(Widget& row, const Ref<BeautyVo>& beauty) {
    row.find("wt_content")->setVisible(static_cast<bool>(beauty));
    // The closing row has to leave here, because everything below reads the record.
    if (!beauty) {
        row.find("img_bg")->setPicture(BeautyDefine::getItemBgURL(BeautyDefine::kClosingRow));
        row.setClickHandler(detached([] { TipsController::get().showTips(kComingSoon); }));
        return;
    }
    const int id = beauty->getBeautyId();
    const bool isOwned = beauties().getModel().isUnlockBeauty(id);
    const auto cfg = ConfigManager::getBeautyCfg(id);
    row.find("img_bg")->setPicture(BeautyDefine::getItemBgURL(id));
    row.find("img_big_mask")->setVisible(!isOwned);
    row.find("img_small_mask")->setVisible(isOwned);
    row.find<Label>("lab_unlock")->setText(lang(cfg->get));
    row.find<Label>("lab_des")->setText(lang(cfg->des));
    showBeautySkill(row.find<Picturebox>("img_skill"), id, beauty->getSkillLv());
    // Unlike the list, the book makes no difference at the tap: her main screen opens whether she
    // is owned or not.
    row.setClickHandler(detached([beauty] { beauties().openMainView(beauty); }));
}

void BeautyAttrView::active() {
    const std::vector<Ref<BeautyVo>> owned = beauties().getModel().getBeautyList();
    showBeautyAttrs(*find<List>("pgv_base"), BeautyModel::getBaseAttrList(owned), find("lab_noBase"));
    showBeautyAttrs(*find<List>("pgv_extra"), BeautyModel::getExtraAttrList(owned), find("lab_noExtra"));

    _host = addSpineToNode(*find("wt_figure"), kHost);
    _host->playCustom(SpineAnimationRo::ActionName::action_1);
    const Ref<Widget> speech = find("wt_dialog");
    // Made invisible before the fade starts, so the speech does not flash up at full strength
    // first.
    speech->setAlpha(0);
    speech->runAction(act::fadeIn(kSpeechFade));
}

void BeautyAttrView::deactive() {
    // The member is emptied first, so a second call finds no host to destroy.
    if (_host) std::exchange(_host, nullptr)->destroy();
}
