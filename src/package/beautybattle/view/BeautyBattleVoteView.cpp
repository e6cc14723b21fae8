/*
 * Lets the player look at one area and vote for it. Opening the panel requests the area, and the
 * answer arrives as an event that draws the points, awards, voters and button. The player's own
 * votes are not in that answer: they come from the shared contest data, which both the button's
 * look and the press itself consult.
 */
#include "package/beautybattle/view/BeautyBattleVoteView.h"

#include "core/mvc/ViewKit.h"
#include "package/beautybattle/BeautyBattleController.h"
#include "package/beautybattle/BeautyBattleEvents.h"
#include "package/beautybattle/model/BeautyBattleModel.h"
#include "package/beautybattle/view/ContestTexts.h"
#include "package/common/AwardRow.h"
#include "package/tips/TipsController.h"

namespace {

constexpr TextId kVotedAlready{614633}, kNoVotes{614634}, kVoteSent{614669};
constexpr TextId kVotes{614635}, kVotesLeft{614679}, kPoints{614636}, kVoter{614640};
constexpr TextId kVoted{614637}, kVote{614638}, kVoters{614672};
constexpr int kPointsIcon = 45;

}  // namespace

void ActivityBeautyBattleVoteView::bindAllEvents() {
    onClick("btn_vote", &ActivityBeautyBattleVoteView::vote);
}

void ActivityBeautyBattleVoteView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::EventBeautyBattleAreaVote, &ActivityBeautyBattleVoteView::showArea);
}

void ActivityBeautyBattleVoteView::setUp() {
    find("wt_content")->setPicture(getSkin().panel("bg1"));
    find("img_area")->setPicture(getSkin().panel("pic_1"));
    find<Label>("lab_voters")->setText(lang(kVoters));
}

// The id must be kept before anything else, as hasVoted and vote both work on it.
void ActivityBeautyBattleVoteView::active(int areaId) {
    _areaId = areaId;
    contest().reqBeautyBattleAreaVote(areaId);
}

// Without contest data the answer is no, so callers that must tell the two cases apart test the
// data themselves.
bool ActivityBeautyBattleVoteView::hasVoted() const {
    const BeautyBattleData* data = contestData();
    return data && contains(data->info.voteIds, _areaId);
}

void ActivityBeautyBattleVoteView::showArea(const SC_BEAUTY_BATTLE_AREA_VOTE& area) {
    const BeautyBattleData* data = contestData();
    // Missing data counts as no votes, which leaves the button grey.
    const int votesLeft = data ? data->info.voteTimes : 0;
    find<Label>("lab_title")->setText(ContestTexts::areaName(area.diff));
    find<Label>("lab_awards")->setText(ContestTexts::awardsName(area.diff));
    find<Label>("lab_votes")->setText(lang(kVotes, area.vote));
    find<Label>("lab_votesLeft")->setText(lang(kVotesLeft, votesLeft));
    find<RichLabel>("rlab_points")
        ->setText(ContestTexts::pointsLine(kPoints, getSkin().icon(kPointsIcon), area.integral));
    showAwards(find("pgv_awards"), area.awardList);
    find<Label>("lab_camp")->setText(ContestTexts::campName(area.team));

    std::string voters;
    // Escaped because the label reads markup, and a name could contain some.
    for (const std::string& name : area.logNames) voters += lang(kVoter, escapeRichText(name)) + "<br/>";
    find<RichLabel>("rlab_log")->setText(voters.empty() ? lang(ContestTexts::kNoLog) : voters);
    find("lv_log")->restack();

    const auto button = find<Button>("btn_vote");
    // Text and colour are decided apart: a player out of votes who has not voted here sees the
    // plain vote text on a grey button.
    button->setText(lang(hasVoted() ? kVoted : kVote));
    button->setGray(hasVoted() || votesLeft <= 0);
}

void ActivityBeautyBattleVoteView::vote() {
    const BeautyBattleData* data = contestData();
    if (!data) return;
    TipsController& tips = TipsController::get();
    // This comes before the count of votes, so someone who voted here with their last vote is told
    // that, and not that they have run out.
    if (hasVoted()) return tips.showTips(kVotedAlready);
    if (data->info.voteTimes <= 0) return tips.showTips(kNoVotes);
    // Nothing is marked as voted here; hasVoted changes only when the contest data does.
    contest().reqBeautyBattleAreaPlayerVote(_areaId);
    tips.showTips(kVoteSent);
}
