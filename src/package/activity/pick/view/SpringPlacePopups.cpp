/*
 * Shows the card combinations of the Spring Place game: all of them with a mark on those achieved,
 * or just the ones made last, and sends the requests for its tasks. Both lists draw a combination
 * with `showHeads` and its rewards with `showAwards`. They get their data as arguments and request
 * nothing.
 */
#include "package/activity/pick/view/SpringPlacePopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/pick/ActivityPickController.h"
#include "package/common/AwardRow.h"
#include "package/common/Figures.h"

namespace {

/// Of the combinations, by their numbers from 1.
constexpr std::array kTitles{TextId{614518}, TextId{614519}, TextId{614520}, TextId{614520},
                             TextId{614521}, TextId{614521}, TextId{614521}};
constexpr auto kCongratulations = "E10014_QM";

}  // namespace

// Pictures beyond the number of kinds are hidden, which also clears what a reused row showed
// before. Kinds beyond the number of pictures are left out.
void showHeads(const Widget& row, const std::vector<int>& kinds) {
    const std::vector<Ref<Widget>> heads = row.findNumbered("img_head");
    for (std::size_t i = 0; i < heads.size(); ++i) {
        heads[i]->setVisible(i < kinds.size());
        // The picture numbers are offset by 13, so kind 1 shows "ActivitySpringPlace_14.png".
        if (i < kinds.size()) heads[i]->setPicture(fmt::format("ActivitySpringPlace_{}.png", kinds[i] + 13));
    }
}

void ActivitySpringPlaceFlipCardAwardList::active(const std::vector<SpringPlacePrize>& prizes) {
    const std::vector<Ref<Widget>> cells = findNumbered("wt_prize");
    for (std::size_t i = 0; i < cells.size(); ++i) {
        cells[i]->setVisible(i < prizes.size());
        // Past the last prize the cell is only hidden, as reading `prizes[i]` there would be out
        // of bounds.
        if (i >= prizes.size()) continue;
        showHeads(*cells[i], prizes[i].cards);
        cells[i]->find("img_achieved")->setVisible(prizes[i].isAchieved);
        showAwards(cells[i]->find("wt_awards"), prizes[i].awards);
    }
}

void ActivitySpringPlaceFlipCardCongratulationsView::setUp() {
    const Ref<Widget> title = find("wt_title");
    addSpineToNode(*title, kCongratulations, {.position = title->getSize().center()})->play(false);
}

void ActivitySpringPlaceFlipCardCongratulationsView::active(const std::vector<SpringPlacePrize>& achieved) {
    constexpr std::size_t kRowsWithRoom = 2;
    const Ref<List> list = find<List>("pgv_prizes");
    const bool isLong = achieved.size() > kRowsWithRoom;
    // Computed from the height stored at construction, so repeated calls do not add up. Two
    // combinations keep that height; three or more add one row, never several.
    find("wt_form")->setHeight(_height + (isLong ? list->getItemSize().height : 0));
    find("wt_form")->restack();
    list->setItems(achieved, [](Widget& row, const SpringPlacePrize& prize) {
        showHeads(row, prize.cards);
        // Numbers start at 1 and the table at 0: combination 4 takes index 3, which has the same
        // title as combination 3.
        row.find<Label>("lab_name")->setText(lang(atOr(kTitles, prize.number - 1)));
        showAwards(row.find("wt_awards"), prize.awards);
    });
}

void ActivitySpringPlaceFlipCardTask::requestTasks() {
    ActivityPickController::get().reqSendSpringPlaceTask(getActivityId());
}

void ActivitySpringPlaceFlipCardTask::claimTask(int taskId) const {
    ActivityPickController::get().reqGetSpringPlaceTaskAward(getActivityId(), taskId);
}
