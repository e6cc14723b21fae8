/*
 * Serves three popups of the Wise Counsel: the tasks, the enemy on a grid and the preview of
 * awards. The tasks are redrawn from an event and claimed by a request. The enemy popup keeps its
 * arguments, and a fight goes from an optional question through the line-up screen to the battle
 * request. The preview cuts one list of awards into two.
 */
#include "package/activity/board/view/WiseCounselPopups.h"

#include "core/mvc/ViewKit.h"
#include "package/activity/board/ActivityBoardController.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/formation/FormationController.h"
#include "package/hero/HeroTables.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kAskToFight{616362};
/// Of the first rows, around a number, and of the last of them.
constexpr TextId kGridsPassed{616358}, kLastReached{616359};
// Also marks where the award list is cut: rows 1 to 4 are progress, and the three after them
// belong to `kPoints`.
constexpr int kProgressRows = 4;
constexpr TextId kPoints[] = {TextId{616366}, TextId{616367}, TextId{616368}};

}  // namespace

void ActivityWiseCounselTaskView::addAllGlobalEventHandler() {
    hear(Event::EventPocketIdeaInfo, [this](const SC_YUNYING_POCKET_IDEA_INFO& info) { _tasks->show(info.taskList); });
}

// Only sends the request. The rows change when the next info event brings a new task list.
void ActivityWiseCounselTaskView::claimTask(int taskId) const {
    ActivityBoardController::get().reqYunyingPocketIdeaTaskAward(getActivityId(), taskId);
}

void ActivityWiseCounselObstacleEnemyView::bindAllEvents() {
    onClick("btn_fight", &ActivityWiseCounselObstacleEnemyView::fight);
}

void ActivityWiseCounselObstacleEnemyView::active(const WiseCounselBossArgs& args) {
    // Kept for the fight, which needs the state, the activity and the grid after this call.
    _args = args;
    find<Label>("lab_fight")->setText(args.boss.fight);
    showAwards(find("lv_award"), args.boss.awardList);
    find("img_hero")->setPicture(PathUtil::getHeroBustPath(toText(args.boss.heroId)));
    const auto hero = ConfigManager::getHeroConfig(args.boss.heroId);
    // Without a config the power, awards and picture set above still show; only the camp, name and
    // words are left as they were.
    if (!hero) return;
    find("img_camp")->setPicture(HeroDefine::CAMP_FLAG_PIC(hero->camp_type));
    find<Label>("lab_name")->setText(hero->name);
    find<Label>("lab_words")->setText(hero->history);
}

void ActivityWiseCounselObstacleEnemyView::fight() {
    if (_args.state != WiseCounselState::AsksFirst) return editLineUp();
    // The answer may come after this popup is gone, and the callback uses `this`, hence
    // `whileAlive`.
    TipsController::get().openCustomTipsMessageView(lang(kAskToFight), whileAlive([this] { editLineUp(); }));
}

void ActivityWiseCounselObstacleEnemyView::editLineUp() {
    // Takes copies and not `this`, because the popup closes at the end of this method, before the
    // player has settled the line-up.
    const auto start = detached([activityId = _args.activityId, grid = _args.boss.posId] {
        BattleController::get().reqStartBattle(BATTLE_TYPE::WiseCounsel, {.id = activityId, .target = toText(grid)});
    });
    FormationController::get().openFormationView({.type = Formation_Tab_Type::Main, .callBack = start});
    close();
}

void ActivityWiseCounselBoxPreviewView::active(const PocketIdeaPreview& preview) {
    const auto fillProgress = [](Widget& row, const PocketIdeaAwards& awards, int index) {
        // `index` counts from 0, so of the four rows the one at index 3 gets the closing text, and
        // the others get their number of grids.
        const bool isLast = index + 1 == kProgressRows;
        row.find<Label>("lab_name")->setText(isLast ? lang(kLastReached) : lang(kGridsPassed, awards.targetNum));
        row.find("img_got")->setVisible(awards.completed);
        showAwards(row.find("lv_award"), awards.list);
    };
    const auto fillPoint = [](Widget& row, const PocketIdeaAwards& awards, int index) {
        row.find<Label>("lab_name")->setText(lang(at(kPoints, index)));
        showAwards(row.find("lv_award"), awards.list);
    };
    // With three texts the second list takes rows 5 to 7, so `fillPoint` never looks beyond
    // `kPoints`.
    const int points = static_cast<int>(std::size(kPoints));
    find<List>("pgv_progress")->setItems(subTable(preview.awardList, 1, kProgressRows), fillProgress);
    find<List>("pgv_points")
        ->setItems(subTable(preview.awardList, kProgressRows + 1, kProgressRows + points), fillPoint);
}
