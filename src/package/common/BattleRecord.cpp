/*
 * Shows recorded battles, one row each, with both sides' names, power, result and line-up, and
 * buttons for the battle's data and its replay. `showBattleRecord` gathers what belongs to each
 * side and has `showSide` fill both blocks in the same way. `showMatchRecord` puts the names and
 * the score of a series above a list of such rows.
 */
#include "package/common/BattleRecord.h"

#include "base/Ranges.h"
#include "base/Text.h"
#include "core/GameMode.h"
#include "package/battle/BattleController.h"
#include "package/battle/BattleScreens.h"
#include "package/battle/model/vo/HeroBattleVo.h"
#include "package/common/LineUp.h"
#include "package/video/model/vo/VideoVo.h"
#include "platform/qx/Label.h"
#include "platform/qx/List.h"
#include "platform/qx/RichLabel.h"
#include "platform/qx/RichText.h"
#include "platform/qx/StatePicture.h"

namespace {

constexpr std::string_view kSubstituteCell = "wt_hero11";
constexpr double kCampScale = 1.5;
// These values are used directly as states of the result picture, so their order has to match its
// states.
enum Mark { kWon, kLost, kDraw };

Mark markOf(bool hasWon, bool isDraw) {
    // A draw is tested first, so it overrides the result on both sides.
    if (isDraw) return kDraw;
    return hasWon ? kWon : kLost;
}

// Holds references for the length of one `showSide` call and must not be stored.
struct SideContent {
    const std::optional<BattlePlayerInfo>& player;
    const std::string& name;
    Mark mark;
    const std::vector<Ref<HeroBattleVo>>& units;
};

// The link carries the ids of the unit and of the battle, and the unit's position becomes its cell
// in the line-up.
TeamHero toTeamHero(const Ref<HeroBattleVo>& unit, const BattleId& battleId) {
    return {.tid = unit->getTid(),
            .look = {.star = unit->getStar(),
                     .fashionId = unit->getFashionId(),
                     .isAlternate = unit->getIsAlternate(),
                     .campScale = kCampScale,
                     .link = {.heroId = HeroId(toText(unit->getId())), .battleId = battleId}},
            .cell = unit->getPos()};
}

void showSide(const Widget& block, const SideContent& side, const BattleId& battleId) {
    // The label reads rich text. A name from the options is passed as it is and may carry markup,
    // while a player's own name is escaped so that its characters show literally. Without either,
    // the label is emptied, which also clears a reused row.
    block.find<RichLabel>("lbl_name")
        ->setText(!side.name.empty() ? side.name
                  : side.player      ? escapeRichText(side.player->player_name)
                                     : "");
    block.find<Label>("lbl_fight")->setText(side.player ? toText(side.player->power) : "");
    block.find<StatePicture>("simg_winFlag")->setState(side.mark);

    // The layout decides about substitutes: a block without the cell for one gets a line-up that
    // leaves them out.
    const bool showsSubstitute = block.findOptional(kSubstituteCell) != nullptr;
    const auto units = filtered(side.units, [showsSubstitute](const Ref<HeroBattleVo>& unit) {
        return showsSubstitute || !unit->getIsAlternate();
    });
    showLineUp(block, mapped(units, [&battleId](const auto& unit) { return toTeamHero(unit, battleId); }));
}

}  // namespace

void showBattleRecord(Widget& row, const Ref<VideoVo>& battle, const BattleRecordOptions& options) {
    row.find<Label>("lab_round")->setText(fmt::format("{}/{}", battle->getRound(), battle->getMaxRoundNum()));
    row.find<Label>("lab_time")->setText(battle->getStartTimeStr());

    // Unless the options ask for draws to be marked, a drawn battle is shown by `getSelfIsWin`
    // alone, as won on one side and lost on the other.
    const bool isWon = battle->getSelfIsWin(), isDraw = options.marksDraw && battle->getIsDraw();
    const VideoSides units = battle->getSidesHeros({.artifacts = false, .dragons = false});
    showSide(*row.find("wt_left"), {battle->getLeftPlayer(), options.leftName, markOf(isWon, isDraw), units.left},
             battle->getId());
    // The right side gets the opposite result: if the left has won, this is `kLost`, but in a
    // marked draw both are `kDraw`.
    showSide(*row.find("wt_right"), {battle->getRightPlayer(), options.rightName, markOf(!isWon, isDraw), units.right},
             battle->getId());

    // Both handlers hold the battle itself, not the row, and are set anew whenever the row is
    // filled with another battle.
    row.find("btn_data")->setClickHandler(detached([battle] {
        Game().UI.openUI(UI::BattleHarmView, {.video = battle});
    }));
    row.find("btn_review")->setClickHandler(detached([battle] {
        BattleController::get().reqBattleVideo(battle->getId());
    }));
}

void showMatchRecord(Widget& panel, const std::vector<Ref<VideoVo>>& battles, const BattleRecordOptions& options) {
    // The names come from the first battle, so without battles these labels stay as they are. The
    // list below is set in either case and becomes empty.
    if (!battles.empty()) {
        const VideoVo& first = *battles.front();
        const auto won = sumOf(battles, &VideoVo::getSelfIsWin);
        panel.find<Label>("lab_leftPlayerName")->setText(first.getLeftServerID() + first.getLeftName());
        panel.find<Label>("lab_rightPlayerName")->setText(first.getRightServerID() + first.getRightName());
        // The second number is whatever was not won, draws included: three battles with two won
        // give "2/1".
        panel.find<Label>("lab_result")->setText(fmt::format("{}/{}", won, std::ssize(battles) - won));
    }
    // The options are copied, so that rows filled after this call still have them.
    const auto fill = [options](Widget& row, const Ref<VideoVo>& battle) { showBattleRecord(row, battle, options); };
    panel.find<List>("pgv_video")->setItems(battles, fill, ScrollPosition::Reset);
}
