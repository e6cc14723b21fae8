/*
 * Fills the popups shown after a match of several fights, and the one for a single fight of the
 * Beauty Battle. Each `active` settles the outcome first, through `showMatch` or `showContest`,
 * and then fills in awards and figures. The match screens read their numbers by position from the
 * record's `data_list`, so the index constants below must agree with the order in which that list
 * is filled. `_match` holds the record until `deactive`, which lets the click handlers pass its
 * battle number on.
 */
#include "package/battle/view/BattleMatchResultViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/BattleTraits.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/battle/view/BattleFightMark.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/common/CommonTexts.h"
#include "package/common/Figures.h"
#include "package/common/GrowthRows.h"
#include "package/global/KingData.h"
#include "package/jzarena/JZArenaTables.h"
#include "package/props/view/PropHead.h"
#include "package/video/VideoController.h"
#include "platform/engine/Action.h"

namespace {

constexpr TextId kJzTitle{609025}, kNoRank{17043}, kRank{37056}, kScore{13015};
constexpr TextId kContestTitle{48125}, kPoints{614663}, kDamage{614676};
constexpr auto kDanEffect = "E70101_QM";

// The values of a Nine Provinces match: the dan and both ranks of each side.
constexpr int kOwnDan = 0, kOwnRank = 1, kTheirDan = 3, kTheirRank = 4;
// Those of a team arena match: score before and after, rank before and after, for each side.
constexpr int kOwnValues = 0, kTheirValues = 4;
// Those of a contest match: the points, then the results of its fights.
constexpr int kContestPoints = 0, kFirstResult = 1, kContestFights = 3;

// Only the id and the count are filled in; the other fields of an award keep their defaults.
std::vector<ResultAward> toAwards(const ItemCounts& items) {
    return mapped(items, [](const ItemCount& item) { return ResultAward{{.tid = item.tid, .num = item.num}}; });
}

// The name is that of the first player. A side without players gets an empty name and no heads.
void showTeam(Widget& side, const std::vector<VideoVsPlayer>& players) {
    side.find<Label>("lbl_name")->setText(players.empty() ? "" : players.front().player_name);
    const auto heads = side.findNumbered("img_head");
    // The layout sets the limit: with three head slots and two players the third slot is hidden,
    // and players beyond the last slot are not shown.
    for (std::size_t place = 0; place < heads.size(); ++place) {
        heads[place]->setVisible(place < players.size());
        if (place < players.size())
            PropHead::createHead(heads[place], players[place].player_head,
                                 {.lv = players[place].player_lvl, .fit = true});
    }
    side.restack();
}

/// A value with an arrow and the size of its change; neither for none.
void showChange(Widget& row, const std::string& value, Amount gain) {
    row.find<Label>("lbl_score")->setText(value);
    showChangeArrow(*row.find("img12"), gain);
    const auto label = row.find<Label>("lbl_change_score");
    label->setVisible(gain != 0);
    // The arrow and the colour carry the sign, so the label needs only the size: a gain of -12
    // reads 12 in dark red.
    label->setText(std::abs(gain));
    label->setTextColor(gain > 0 ? ColorUtil::DARK_GREEN : ColorUtil::DARK_RED);
    row.restack();
}

// The rays loop without end, so the caller must keep the returned effect and remove it when the
// screen closes.
Ref<SpineAnimationRo> showDan(Widget& place, int dan) {
    place.find("img_step")->setPicture(PathUtil::getJZArenaDan(dan));
    const Ref<SpineAnimationRo> rays = addSpineToNode(*place.find("wt_effect"), kDanEffect);
    rays->play(true);
    return rays;
}

}  // namespace

// A win goes through the popup's own `showResult`; a loss skips that and shows the defeat title
// instead. The title's visibility is set in both cases, so nothing remains of an earlier outcome.
void BattleMatchResultView::showOutcome(bool isWon) {
    if (isWon) showResult(getResult());
    const auto defeat = find<Picturebox>("img_titleFail");
    defeat->setVisible(!isWon);
    defeat->setPicture("png/battle_fail_title.png");
    find("img_ground")->setPicture(resultGround(isWon));
    // A screen that wants no statistics button has to hide it after this call, as the step-up
    // screen does.
    find("btn_harm")->setVisible(true);
}

// The record must be stored before `isWon` is asked, because that reads `_match`. The match may
// not be null.
void BattleMatchResultView::showMatch(const Ref<VideoVsRecord>& match) {
    _match = match;
    showOutcome(isWon());
}

// Needs `_match`. The attackers go to `wt_my` whoever won.
void BattleMatchResultView::showSides() {
    showTeam(*find("wt_my"), _match->atk_player);
    showTeam(*find("wt_opponent"), _match->def_player);
}

// Needs `_match`. As a missing entry reads as 0, a list without ranks shows the "no rank" text on
// the Nine Provinces screen rather than failing.
Amount BattleMatchResultView::getValue(int index) const {
    return atOr(_match->data_list, index);
}

// After this `getValue`, `isWon` and `showSides` may not be called until another record is set.
void BattleMatchResultView::deactive() {
    _match = nullptr;
}

void BattleJzArenaSuccView::bindAllEvents() {
    onClick("btn_back_arena", &BattleJzArenaSuccView::close);
}

// With the values 5, 40, 32, 6, 28, 30 the player's side has dan 5 and went from rank 40 to 32,
// while the other side has dan 6 and went from 28 to 30. The awards come from the table row of the
// player's own dan, by outcome.
void BattleJzArenaSuccView::active(const MatchResultArgs& args) {
    showMatch(args.match);
    find<Label>("lab_title")->setText(lang(CommonText::kAlignCenter, lang(kJzTitle)));
    const int dan = static_cast<int>(getValue(kOwnDan));
    const auto row = ConfigManager::getJZArenaConfig(dan);
    showResultAwards(toAwards(isWon() ? row->succ_award : row->fail_award));
    showSides();
    showRank("wt_my", getValue(kOwnRank), getValue(kOwnRank + 1), dan);
    showRank("wt_opponent", getValue(kTheirRank), getValue(kTheirRank + 1), static_cast<int>(getValue(kTheirDan)));
}

// A rank of 0 after the match stands for no rank and is shown as a text instead of a number.
void BattleJzArenaSuccView::showRank(std::string_view side, Amount rankBefore, Amount rankAfter, int dan) {
    const Ref<Widget> block = find(side);
    showChange(*block->find("wt_rank"), rankAfter == 0 ? lang(kNoRank) : lang(kRank) + std::to_string(rankAfter),
               rankGain(rankBefore, rankAfter));
    // Must follow `showChange`, which makes this label visible for every change other than 0. Only
    // the arrow remains to show the direction.
    block->find("wt_rank")->find("lbl_change_score")->setVisible(false);
    block->find("img_stepIcon")->setPicture(PathUtil::getJZArenaDan(dan));
}

void BattleJzArenaSuccView::onHarmClickHandler() {
    // The battle number is read before `close`, since closing clears `_match`.
    VideoController::get().openTeamHarmListView(TeamVideoFunType::Jz, _match->battle_number);
    close();
}

// Remembers the places from the layout before `active` and `showNextDan` move the widgets, so that
// each opening can start from them.
void BattleJzArenaStepupView::setUp() {
    _currentPlace = find("img_leftStep")->getPosition();
    _nextPlace = find("wt_rightStep")->getPosition();
}

void BattleJzArenaStepupView::active(const MatchResultArgs& args) {
    showMatch(args.match);
    // `showMatch` has just made this button visible, so the order of the two matters.
    find("btn_harm")->setVisible(false);
    const int dan = static_cast<int>(getValue(kOwnDan));
    const auto row = ConfigManager::getJZArenaConfig(dan);
    showResultAwards(toAwards(isWon() ? row->succ_award : row->fail_award));
    find("img_titleTips")
        ->setPicture(PathUtil::getPngPath(isWon() ? "battle_result_jz_title" : "battle_result_jz_title2"));

    const Ref<Widget> current = find("img_leftStep");
    _effects.push_back(showDan(*current, dan));
    // After a loss the current dan stands alone, in the middle: at x = 300 if `wt_steps` is 600
    // wide. After a win it goes back to its layout place, to leave room for the next dan.
    current->setPosition(isWon() ? _currentPlace : Vec2(find("wt_steps")->getWidth() / 2, _currentPlace.y));
    find("wt_rightStep")->setVisible(isWon());
    find("img_arrow")->setVisible(isWon());
    if (isWon()) showNextDan(dan + 1);
}

// The next dan slides in from the right within 0.3 seconds. The arrow waits until 0.5 and is fully
// visible at 0.7, so it appears only when both dans are in place.
void BattleJzArenaStepupView::showNextDan(int dan) {
    constexpr double kSlideSeconds = 0.3, kArrowDelay = 0.5, kArrowSeconds = 0.2;
    const Ref<Widget> next = find("wt_rightStep"), arrow = find("img_arrow");
    _effects.push_back(showDan(*next, dan));
    // An action left over from an earlier showing would go on moving the widget against the new
    // one.
    next->stopAllActions();
    next->setPosition(_nextPlace + Vec2(getRoot()->getWidth() / 2, 0));
    next->runAction(act::moveTo(kSlideSeconds, _nextPlace));
    arrow->stopAllActions();
    arrow->setAlpha(0);
    arrow->runAction(act::sequence(act::delay(kArrowDelay), act::fadeIn(kArrowSeconds)));
}

// Both looping effects are kept in `_effects`; after a loss there is only the one of the current
// dan.
void BattleJzArenaStepupView::deactive() {
    BattleMatchResultView::deactive();
    removeTitleEffect(_effects);
}

void BattleTeamArenaSuccView::bindAllEvents() {
    onClick("btn_back_arena", [this] {
        BattleController::get().closeBattleScene();
        close();
    });
}

// The two sides use the same layout of four values, the player's from 0 and the opponent's from 4.
void BattleTeamArenaSuccView::active(const MatchResultArgs& args) {
    showMatch(args.match);
    find<Label>("lab_result")->setText(_match->vs_point);
    showSides();
    showChanges("wt_my", kOwnValues);
    showChanges("wt_opponent", kTheirValues);
}

// With the four values 1000, 1015, 20, 17 the score reads 1015 with a change of 15, and the rank
// reads 17 with the change that `rankGain` finds between 20 and 17.
void BattleTeamArenaSuccView::showChanges(std::string_view side, int first) {
    const Amount score = getValue(first + 1), formerRank = getValue(first + 2), rank = getValue(first + 3);
    showChange(*find(side)->find("wt_score"), lang(kScore, score), score - getValue(first));
    const Ref<Widget> change = find(side)->find("wt_rank");
    showChange(*change, lang(kRank) + std::to_string(rank), rankGain(formerRank, rank));
    // Without a former rank there is nothing to measure the change against, so its number is
    // hidden. This has to come after `showChange`, which sets the visibility itself.
    if (formerRank == 0) change->find("lbl_change_score")->setVisible(false);
}

void BattleTeamArenaSuccView::onHarmClickHandler() {
    VideoController::get().reqTeamArenaVideoDetailList(_match->battle_number);
    close();
}

void BattleLshySuccView::bindAllEvents() {
    onClick("btn_back_arena", [this] {
        leadBack([] { BeautyBattleController::get().openBeautyBattleView(); });
        fireGlobalEvent(Event::EventBeautyBattleBackInArea);
    });
}

// Takes the outcome, the type and the points as arguments and leaves `_match` alone, because the
// single fight below has a `BattleResult` and no match record.
void BattleLshySuccView::showContest(bool isWon, BATTLE_TYPE type, Amount points) {
    showOutcome(isWon);
    find<Label>("lab_title")
        ->setText(lang(CommonText::kAlignCenter, lang(kContestTitle, BattleDefine::BATTLE_TYPE_NAME(type))));
    const KingData& king = KingData::get();
    PropHead::createHead(find("img_head"), king.getHead(), {.lv = king.getLevel(), .fit = true});
    find<Label>("lab_point")->setText(lang(kPoints, points));
}

void BattleLshySuccView::active(const MatchResultArgs& args) {
    // Set directly and not by `showMatch`, since `showContest` shows the outcome itself. It must
    // come first, as the arguments of the next call already read it.
    _match = args.match;
    showContest(isWon(), BATTLE_TYPE::YunyingBeautyBattle2, getValue(kContestPoints));
    showResultAwards(toAwards(_match->awardList));
    // The single fight shares this layout and shows the damage where the match shows its marks, so
    // each screen hides the other's part.
    find("lab_damage")->setVisible(false);
    const auto marks = find<List>("lv_results");
    marks->setVisible(true);
    // Fight 0 takes its result from place 1 and fight 2 from place 3, as place 0 holds the points.
    marks->setRows(kContestFights,
                   [this](Widget& cell, int fight) { showFightMark(cell, getValue(kFirstResult + fight)); });
    find("wt_values")->restack();
}

void BattleLshySuccView::onHarmClickHandler() {
    // Unlike the handlers of the two arena screens, this one leaves the popup open.
    VideoController::get().openTeamHarmListView(TeamVideoFunType::Lshy, _match->battle_number);
}

void BattleLshySuccPveView::active(const BattleResult& result) {
    // Must precede `showContest`, because a win shows the stored result through `getResult`.
    setResult(result);
    showContest(result.battle->getSelfIsWin(), result.battle->getBattleType(),
                result.getAttrValue(RESULT_ATTR_KEY::BeautyBattlePoints));
    showResultAwards(getPlainAwards());
    find("lv_results")->setVisible(false);
    const auto damage = find<Label>("lab_damage");
    damage->setVisible(true);
    damage->setText(lang(kDamage, result.getAttrValue(RESULT_ATTR_KEY::BeautyBattleDamage)));
    find("wt_values")->restack();
}
