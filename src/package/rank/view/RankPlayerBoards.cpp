/*
 * Fills the value labels of the boards that rank players; the base class draws the rest of each
 * row. The story, tower and adventure boards blank their labels in the own row while its rank is
 * 0, whereas arena and fight show the player's value regardless. Missing numbers read as 0, so
 * without that blanking an unranked player would see zeros.
 */
#include "package/rank/view/RankPlayerBoards.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/common/CommonTexts.h"
#include "package/onhook/OnHookController.h"
#include "package/onhook/model/OnHookModel.h"
#include "package/onhook/model/vo/OnHookLevelCfgVo.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kHighTower{18037};

void setValue(const Widget& row, std::string_view label, const std::string& value) {
    row.find<Label>(label)->setText(value);
}

// The caller picks the key of the floor, because the own row and the others use different ones.
// The time comes from the same key in both.
void showTower(const Widget& row, const RankInfoVo& entry, RankAttrKey floor) {
    setValue(row, "lab_num", toText(entry.getValueByKey(floor)));
    setValue(row, "lab_time", TimeUtil::getHMSByTime2(entry.getValueByKey(RankAttrKey::PassTime)));
}

}  // namespace

void RankDramaView::showValues(const Widget& row, const RankInfoVo& entry) {
    const int stageId = static_cast<int>(entry.getValueByKey(RankAttrKey::Drama));
    const auto stage = OnHookController::get().getModel().getLevelCfgVo(stageId);
    // A stage named "Forest" with level 3 reads "Forest 3". A stage id without configuration,
    // including the 0 of a missing value, leaves the label blank.
    setValue(row, "lbl_drama_name", stage ? fmt::format("{} {}", stage->getName(), stage->getLevel()) : "");
}

void RankDramaView::showOwnValues(const Widget& row, const RankInfoVo& entry) {
    // Rank 0 means that the player is not on the board, so no stage is looked up.
    if (entry.getRank() != 0) return showValues(row, entry);
    setValue(row, "lbl_drama_name", "");
}

void RankTrialTowerView::showValues(const Widget& row, const RankInfoVo& entry) {
    showTower(row, entry, RankAttrKey::TowerFloor);
}

void RankTrialTowerView::showOwnValues(const Widget& row, const RankInfoVo& entry) {
    // The server counts the player's own floors under another key.
    if (entry.getRank() != 0) return showTower(row, entry, RankAttrKey::TrailPassFloor);
    setValue(row, "lab_num", "");
    setValue(row, "lab_time", "");
}

void RankHightTowerView::setUp() {
    // The layout is the trial tower's, so its title has to be replaced.
    find<Label>("lab_title")->setText(lang(kHighTower));
}

void RankArenaView::showValues(const Widget& row, const RankInfoVo& entry) {
    // The icon is rich-text markup put before the number, which is why the label must be a
    // `RichLabel`.
    const std::string score =
        fmt::format("{}{}", RankDefine::RankIcon_Arena, entry.getValueByKey(RankAttrKey::ArenaScore));
    row.find<RichLabel>("lab_score")->setText(lang(CommonText::kAlignCenter, score));
}

void RankFightView::showValues(const Widget& row, const RankInfoVo& entry) {
    setValue(row, "lab_fight", toText(entry.getValueByKey(RankAttrKey::PlayerFight)));
}

void RankAdventureView::showValues(const Widget& row, const RankInfoVo& entry) {
    setValue(row, "lbl_floor", toText(entry.getValueByKey(RankAttrKey::AdventureFloor)));
    setValue(row, "lbl_explore", toText(entry.getValueByKey(RankAttrKey::AdventureExplore)));
}

void RankAdventureView::showOwnValues(const Widget& row, const RankInfoVo& entry) {
    // Both labels are cleared explicitly, as they might still hold values from an earlier refresh.
    if (entry.getRank() != 0) return showValues(row, entry);
    setValue(row, "lbl_floor", "");
    setValue(row, "lbl_explore", "");
}

RankedPlayer RankAdventureView::getPlayer(const RankInfoVo& entry) const {
    RankedPlayer player = entry.getPlayer();
    // The podium, the rows and the own row all take their player from here, so none of them gets
    // the frame that the entry carries.
    player.frame = 0;
    return player;
}
