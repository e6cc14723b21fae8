/*
 * Fills the result screens of fights for a place and leads the player back to the mode the fight
 * came from. The base class shows both players from the battle held by the result, so a result has
 * to be set before showDuel runs. The winning view adds the changes in score or rank and can carry
 * on the arena guide; the losing view shows the two players alone. Whether scores or ranks appear
 * hangs on isScoreArena throughout.
 */
#include "package/battle/view/BattleDuelResultViews.h"

#include "core/mvc/ViewKit.h"
#include "package/arena/ArenaEvents.h"
#include "package/battle/BattleController.h"
#include "package/battle/model/vo/OneBattleDataVo.h"
#include "package/common/GrowthRows.h"
#include "package/common/RankBands.h"
#include "package/guide/GuideController.h"
#include "package/onhook/OnHookScreens.h"
#include "package/props/view/PropHead.h"
#include "package/skyladder/SkyladderController.h"
#include "package/uncommonstep/UncommonStepController.h"

namespace {

constexpr TextId kBackTo{317}, kArena{17610}, kSkyLadder{17614}, kKingTier{541004};
constexpr TextId kNoRank{788}, kRank{37056};

std::string getRankLabel(int rank) {
    return hasRank(rank) ? lang(kRank) + std::to_string(rank) : lang(kNoRank);
}

// Types without a case of their own read as the arena, so a new mode that uses these screens needs
// a case here and a step in goBackToMode.
TextId getModeName(BATTLE_TYPE type) {
    switch (type) {
        case BATTLE_TYPE::Tianti: return kSkyLadder;
        case BATTLE_TYPE::KingUncommonStep: return kKingTier;
        default: return kArena;
    }
}

}  // namespace

void BattleDuelResultView::bindAllEvents() {
    onClick("btn_back_arena", &BattleDuelResultView::goBackToMode);
}

// Splits the modes in two: PVP is judged by score, the others by rank.
bool BattleDuelResultView::isScoreArena() const {
    return getResult().battle->is(BATTLE_TYPE::PVP);
}

void BattleDuelResultView::showDuel() {
    const OneBattleDataVo& battle = *getResult().battle;
    // The score comes from the attributes of the result, the rank from the battle itself. A rank
    // that hasRank refuses becomes the no-rank text.
    const auto getStanding = [this](RESULT_ATTR_KEY score, int rank) {
        return isScoreArena() ? std::to_string(getResult().getAttrValue(score)) : getRankLabel(rank);
    };
    showSide("wt_my", battle.getLeftHead(), battle.getLeftLevel(), battle.getLeftName(),
             getStanding(RESULT_ATTR_KEY::AttackScore, battle.getLeftRank()));
    showSide("wt_opponent", battle.getRightHead(), battle.getRightLevel(), battle.getRightName(),
             getStanding(RESULT_ATTR_KEY::TargetScore, battle.getRightRank()));
    showResultAwards(getPlainAwards());
    find<Button>("btn_back_arena")->setText(lang(kBackTo) + lang(getModeName(battle.getBattleType())));
}

void BattleDuelResultView::showSide(std::string_view name, int head, int level, const std::string& player,
                                    const std::string& standing) {
    const Ref<Widget> side = find(name);
    PropHead::createHead(side->find("img_head"), head, {.lv = level, .fit = true});
    side->find<Label>("lbl_name")->setText(player);
    side->find("img11")->setVisible(isScoreArena());
    side->find<Label>("lbl_score")->setText(standing);
    // Runs after the icon and the text are set, because both change the room that the row takes.
    side->find("wt_score")->restack();
}

void BattleDuelResultView::goBackToMode() {
    // The type is copied into the step, so the step needs neither this view nor its result when it
    // runs. The scene closes before the mode opens its own view; a type not named here just closes
    // the scene.
    leadBack([type = getResult().battle->getBattleType()] {
        BattleController::get().closeBattleScene();
        if (type == BATTLE_TYPE::PVP) fireGlobalEvent(Event::ARENA_OPEN_VIEW);
        if (type == BATTLE_TYPE::Tianti) SkyladderController::get().openUI();
        if (type == BATTLE_TYPE::KingUncommonStep)
            UncommonStepController::get().openUncommonStepView(UncommonStepDefine::MATCH_TYPE::KING);
    });
}

void BattleDuelResultView::deactive() {
    // The arena's lesson is over, however its fight went and whichever way the player leaves.
    GuideController& guide = GuideController::get();
    // Other guides, and players without one, must not be moved on by closing this view.
    if (!guide.isGuiding(GuideId::Arena)) return;
    guide.updateStepIndex();
    guide.closeGuide();
    guide.delayToCheckNextGuide();
}

void BattleArenaSuccView::active(const BattleResult& result) {
    // The result goes in first, as showDuel and both changes read their values from it.
    showResult(result);
    showDuel();
    showChange("wt_my", RESULT_ATTR_KEY::AttackScoreChange, RESULT_ATTR_KEY::AttackRankChange);
    showChange("wt_opponent", RESULT_ATTR_KEY::TargetScoreChange, RESULT_ATTR_KEY::TargetRankChange);
    checkGuide();
}

void BattleArenaSuccView::showChange(std::string_view side, RESULT_ATTR_KEY scoreChange, RESULT_ATTR_KEY rankChange) {
    const Ref<Widget> block = find(side);
    const auto score = block->find<Label>("lbl_change_score");
    score->setVisible(isScoreArena());
    const Amount points = getResult().getAttrValue(scoreChange);
    score->setText(points);
    // Zero counts as no loss: -12 is red, while 0 and 12 are green.
    score->setTextColor(points < 0 ? ColorUtil::DARK_RED : ColorUtil::DARK_GREEN);
    // Score and arrow exclude each other. In the score arena the arrow is given 0, for no change,
    // and elsewhere it gets the change of rank while the score label stays hidden.
    showChangeArrow(*block->find("img12"), isScoreArena() ? 0 : getResult().getAttrValue(rankChange));
    block->find("wt_score")->restack();
}

void BattleArenaSuccView::checkGuide() {
    if (!GuideController::get().isGuiding(GuideId::Arena)) return;
    // Moves the guide on before close(), because closing leads to deactive, which would advance
    // and end the guide if it were still the arena's. close() is last, as the step belongs to the
    // view it closes.
    const auto goOn = [this] {
        GuideController::get().updateStepIndex();
        GuideController::get().clickFightGuide();
        Game().UI.closeAllDialogOpenUI({UI::OnHookView, UI::OnHookTopView, UI::OnHookMapView, UI::BattleArenaSuccView});
        close();
    };
    GuideController::get().pointAt(find("btn_sure"), whileAlive(goOn), true);
}

void BattleArenaFailView::active(const BattleResult& result) {
    // Reads nothing of the score or rank changes; showDuel needs just the stored result.
    setResult(result);
    showDuel();
}
