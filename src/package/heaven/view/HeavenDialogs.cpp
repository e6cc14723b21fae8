/*
 * Fills two dialogs: the star awards of a chapter and the heaven rank board. The award dialog
 * opens empty, asks for its chapter and is filled by showAwards once an award or stage event
 * arrives. Each row can claim its award or lead to the chapter's map. The rank dialog sends its
 * requests and leaves the rest to the shared board.
 */
#include "package/heaven/view/HeavenDialogs.h"

#include "core/mvc/ViewKit.h"
#include "package/common/GoalRow.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/HeavenEvents.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/heaven/model/vo/HeavenVo.h"
#include "package/props/PropsController.h"
#include "package/rank/RankController.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {
constexpr TextId kStarGoal{33050};
}

void HeavenStarawardView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::HeavenAwardChange, [this] { showAwards(); });
    addGlobalEventHandler(Event::HeavenDupChange, &HeavenStarawardView::showAwards);
}

void HeavenStarawardView::active(const HeavenChapterArgs& args) {
    // Set before the request, since showAwards reads it when the events come.
    _chapter = args.chapter;
    find<List>("pgv_awards")->setItemCount(0);
    HeavenController::get().reqChapter(_chapter);
}

void HeavenStarawardView::showAwards() {
    const Ref<HeavenVo> chapter = HeavenController::get().getModel().getHeavenVo(_chapter);
    // The events name no chapter, so this one may still be absent from the model; the list then
    // stays as it is.
    if (!chapter) return;
    std::vector<Goal> goals;
    for (const auto& [place, award] : chapter->getProgressAwardList()) {
        // Places count steps of kStarsPerAward stars, so place 2 asks for twice that number.
        const int stars = place * HeavenDefine::kStarsPerAward;
        // Chapter and place are copied, so the claim needs nothing from the dialog.
        const auto claim = [number = _chapter, place = place] {
            HeavenController::get().reqGetStarAward(number, place);
        };
        goals.push_back({.title = lang(kStarGoal, stars, chapter->getTotalStarNum(), stars),
                         .awards = PropsController::createBaseItemVos(award.awards),
                         .state = award.state,
                         .onClaim = detached(claim),
                         .onGo = whileAlive([this] { goToChapter(); })});
    }
    find<List>("pgv_awards")->setItems(goals, &showGoal);
}

void HeavenStarawardView::goToChapter() {
    close();
    Game().UI.openUI(UI::HeavenDuplistView, {_chapter});
}

void HeavenRankView::active() {
    RankController::get().reqMyRankInfo(RankType::Heaven);
    RankController::get().reqRankInfo(RankType::Heaven, RankSubtype::All);
    RankBoardView::active();
}

void HeavenRankView::showValues(const Widget& row, const RankInfoVo& entry) {
    row.find<Label>("lab_star")->setText(entry.getValueByKey(RankAttrKey::Heaven));
}
