/*
 * Fills the panels that the entry screens of several trials have in common. What differs between
 * trials, such as texts, rank bands and the number of awards shown, comes from the TrialMode and
 * its traits, while progress and support come from the EndlessVo record. The functions keep no
 * state: each call overwrites the widgets it is given, so a screen calls them again whenever the
 * data changes.
 */
#include "package/dup/endless/view/TrialParts.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/GoalRow.h"
#include "package/common/RankBands.h"
#include "package/dup/endless/TrialMode.h"
#include "package/dup/endless/model/vo/EndlessVo.h"
#include "package/props/PropsController.h"
#include "package/props/view/PropHead.h"
#include "package/rank/RankController.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace TrialParts {
namespace {

constexpr TextId kAllAwardsClaimed{21517};
// The single pair of braces receives the fight value through fmt::format; any other brace added to
// this markup would have to be doubled.
constexpr auto kFightMarkup =
    "<image valign=center width = 24 height = 24 color = '#ffffff' src='common_2016.png'></image>{}";

}  // namespace

void showTopThree(const Widget& ranking, const RankModel::RankList& best,
                  const std::function<std::string(Amount waves)>& describe) {
    ranking.find("lab_noRank")->setVisible(best.empty());
    // Captures describe by value, because the parameter may refer to a temporary that is gone once
    // this function returns.
    const auto fill = [describe](Widget& row, const Ref<RankInfoVo>& entry, int index) {
        row.find("img_rank")->setPicture(fmt::format("common_{}.png", 2001 + index));
        row.find<Label>("lab_name")->setText(entry->getTextByKey(RankAttrKey::PlayerName));
        row.find<Label>("lab_wave")->setText(describe(entry->getValueByKey(RankAttrKey::TrailPassFloor)));
    };
    ranking.find<List>("pgv_rank")->setItems(subTable(best, 1, 3), fill);
}

void showOwnRank(const Widget& ranking, const TrialMode& trial, int rank) {
    const TrialTraits::Texts& texts = trial.getTraits().texts;
    // Rank 0 stands for unranked and is replaced by a text; other ranks are shown as numbers.
    ranking.find<Label>("lab_myRank")->setText(lang(texts.ownRank, rank == 0 ? lang(texts.unranked) : toText(rank)));
    ranking.find("lab_rankNotice")->setVisible(rank <= 0);
    // Held in a local because band points to one of its entries and is read below.
    const std::vector<TrialRankCfg> bands = trial.getRankBands();
    // Null when no band covers the rank, and then the award row is filled with nothing.
    const TrialRankCfg* band = findRankBand(bands, rank);
    showAwards(ranking.find("wt_rankAwards"),
               band ? subTable(band->award, 1, trial.getTraits().ownRankAwards) : ItemCounts{});
}

// The dialog opens before the request goes out, so it is already there when the answer arrives.
// The request asks for the whole list.
void openRanking(const TrialMode& trial, UIName dialog) {
    Game().UI.openUI(dialog);
    RankController::get().reqRankInfo(trial.getRankType(), RankSubtype::All);
}

void showFirstPass(Widget& goal, TrialMode& trial) {
    const TrialTraits::Texts& texts = trial.getTraits().texts;
    const Ref<EndlessVo> record = trial.getRecord();
    const int target = record->getFirstPassTarget();
    const TrialCfg* wave = record->findWave(target);
    // No wave for the target means that no first-pass award is left. The row then has neither
    // awards nor a claim action.
    if (!wave)
        return showGoal(goal, {.title = lang(kAllAwardsClaimed),
                               .progress = texts.nothingLeft ? lang(texts.nothingLeft) : std::string()});
    // With a target of 30 and a best wave of 27, the progress text gets 3. A fetch id other than 0
    // means that an award can be claimed now. The claim callback holds a reference to the trial,
    // which must therefore outlive the row.
    showGoal(goal, {.title = lang(texts.firstPassOf, target),
                    .progress = lang(texts.wavesToGo, target - record->getMaxPassId()),
                    .awards = PropsController::createBaseItemVos(wave->first_award),
                    .state = record->getFetchId() != 0 ? ITEM_AWARD_STATE::CanGet : ITEM_AWARD_STATE::NotGet,
                    .onClaim = detached([&trial] { trial.reqTrialGetAward(); })});
}

void showSupport(const Widget& panel, const EndlessVo& record) {
    // A local copy, so the reset below leaves the record untouched. A support that is not known is
    // treated like none at all.
    std::optional<SupportFriendVo> support = record.getSupportInfo();
    if (support && !support->isKnown()) support.reset();
    panel.find("lab_noSupport")->setVisible(!support);
    panel.find("wt_support")->setVisible(support.has_value());
    // The head and fight labels may keep old content here, as their panel has just been hidden.
    if (!support) return;
    PropHead::createHead(panel.find("wt_supportHead"), support->getIcon(), {.isHero = true, .scale = 0.35});
    panel.find<Label>("lab_supportFight")
        ->setText(lang(CommonText::kAlignLeft, fmt::format(kFightMarkup, support->getFight())));
}

}  // namespace TrialParts
