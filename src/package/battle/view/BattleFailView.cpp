/*
 * Shows a defeat with the facts that fit its mode, and offers ways out to the screens where heroes
 * are made stronger. The optional parts, challenge times and the end of a journey, are decided
 * from the attributes of the result, which active stores before it asks for them.
 */
#include "package/battle/view/BattleFailView.h"

#include "core/mvc/ViewKit.h"
#include "package/artifact/ArtifactController.h"
#include "package/bag/BagController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/dup/tower/DupTowerScreens.h"
#include "package/hero/HeroController.h"
#include "package/rank/RankController.h"
#include "package/recruit/RecruitController.h"
#include "package/strengthen/StrengthenController.h"
#include "package/video/VideoController.h"
#include "package/video/model/vo/VideoVsRecord.h"

namespace {

constexpr TextId kChallengeTimes{30087}, kJourneyEnded{608957};

struct Shortcut {
    std::string_view button;
    void (*open)();
};
// Lambdas without captures turn into plain function pointers, which lets the table be constexpr. A
// new shortcut needs its button in the layout.
constexpr Shortcut kShortcuts[]{
    {"btn_upgrade", [] { ArtifactController::get().openArtifactView(); }},
    {"btn_change", [] { BagController::get().openBagView(BAG_TAB_INDEX::EQUIP); }},
    {"btn_train", [] { HeroController::get().openHeroBagView(); }},
    {"btn_call", [] { RecruitController::get().openRecruitView(); }},
};

}  // namespace

BattleFailView::BattleFailView(const ViewInit& init)
    : ResultPopup(init), _advice(find<RichLabel>("rlab1")), _usualAdvice(_advice->getText()) {
    find("img_title")->setPicture("png/battle_fail_title.png");
}

void BattleFailView::bindAllEvents() {
    onClick("btn_strengthen", [this] {
        close();
        StrengthenController::get().openStrongthenView();
    });
    for (const Shortcut& shortcut : kShortcuts) {
        onClick(shortcut.button, [open = shortcut.open] {
            Game().UI.closeAllDialogOpenUI();
            open();
        });
    }
}

void BattleFailView::active(const BattleFailArgs& args) {
    setResult(args.result);
    _videoList = args.videoList;
    showChallengeTimes();
    showJourneyOutcome();
    // Comes after the labels have their texts and visibility, since the layout depends on them.
    find("img2")->restack(Fit::Ancestors);
    if (Game().UI.getIsOpenUI(UI::HightTowerView))
        RankController::get().reqRankInfo(RankType::HIGH_TOWER, RankSubtype::TopThree);
}

void BattleFailView::showChallengeTimes() {
    // The pointer tells a missing attribute from a value of zero: without the attribute the label
    // is hidden, while zero is still shown.
    const TypeValue* times =
        findBy(getResult().attrs, &TypeValue::type, static_cast<int>(RESULT_ATTR_KEY::ChallengeTimes));
    const auto label = find<Label>("lbl_challenge_times");
    label->setVisible(times != nullptr);
    if (times) label->setText(lang(kChallengeTimes, times->value));
}

void BattleFailView::showJourneyOutcome() {
    // The result may come without a battle, so that is checked before its type.
    const bool hasEnded = getResult().battle && getResult().battle->is(BATTLE_TYPE::JZ_FIGHT) &&
                          getResult().getAttrValue(RESULT_ATTR_KEY::JZFightFailResult) == 1;
    find("img_fail")->setVisible(hasEnded);
    // The usual text is put back as well, or a view used again would keep the message of an ended
    // journey.
    _advice->setText(hasEnded ? lang(kJourneyEnded) : _usualAdvice);
}

void BattleFailView::onHarmClickHandler() {
    // Without a video list the base class handles the click. With one, DragonDestiny opens its
    // harm list and other types do nothing.
    if (!_videoList) return ResultPopup::onHarmClickHandler();
    if (_videoList->type == BattleListType::DragonDestiny)
        VideoController::get().openTeamHarmListView(TeamVideoFunType::DragonDestiny, _videoList->battle_number);
}
