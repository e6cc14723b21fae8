/*
 * Fits three pages of the championship, the player's match, the bets and the ranks, to the
 * knockout of the king tier. The base classes ask through overrides such as reqMatch and
 * reqRanking, which pass the request to UncommonStepController. Answers come back as global
 * events, whose handlers here adjust the data or the notices around a call of the base class. The
 * match and bet pages also ask again when the state of the knockout is announced.
 */
#include "package/uncommonstep/view/UncommonChampionPages.h"

#include "core/config/Wording.h"
#include "core/mvc/ViewKit.h"
#include "package/champion/ChampionController.h"
#include "package/common/CommonTexts.h"
#include "package/common/HelpButton.h"
#include "package/common/RankBoard.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"

using namespace ChampionDefine;

namespace {

constexpr TextId kIsNear{608602}, kSetUpInTime{608618}, kTakesNoPart{608619}, kIsOut{608628}, kNotInIt{37043};
constexpr TextId kIsDrawn{608630};
constexpr TextId kNoGuild{849}, kGuild{22050}, kRankHelp{608627};
constexpr int kGuildFontSize = 22;

UncommonStepController& controller() {
    return UncommonStepController::get();
}

}  // namespace

// The player's own match.

void UncommonChampionMyMatchView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_MyMatchInfo, &UncommonChampionMyMatchView::onMyMatch);
    // A new stage is announced twice.
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Info,
                          [this] { refreshSoon(0, &UncommonChampionMyMatchView::reqUpdate); });
    addGlobalEventHandler(Event::FORMATION_DATA_UPDATE, [this] { refreshSides(); });
}

void UncommonChampionMyMatchView::setUp() {
    // The base class goes first, so that the pictures and the hidden button set below are what
    // remains.
    ChampionMyMatchView::setUp();
    find("wt_info")->setPicture(PathUtil::getPngPath("uncommon_champion_flag_bg"));
    find("img_info")->setPicture(PathUtil::getPngPath("uncomon_champion_bg"));
    find("btn_record")->setVisible(false);
    // Needed after hiding btn_record, so that the remaining buttons are laid out without it.
    find("wt_buttons")->restack();
}

const Tournament& UncommonChampionMyMatchView::getTournament() const {
    return controller().getModel();
}

void UncommonChampionMyMatchView::reqMatch(RequestType type) {
    controller().reqMyZZChampionInfo(type);
}

void UncommonChampionMyMatchView::openLineUp() {
    FormationController::get().openFormationView2(Formation_Tab_Type::KingUncommonType);
}

// The stage alone decides, whatever the match holds: the line-up can be changed in READY and at no
// other stage.
bool UncommonChampionMyMatchView::isLineUpOpen(const ChampionVsInfoVo&) const {
    return getTournament().getStage() == Champion_Battle_Stage::READY;
}

void UncommonChampionMyMatchView::onMyMatch(const ChampionMatchAnswer& answer) {
    const auto& match = answer.championVsInfoVo;
    // A match numbered 0 means that the player is out, and is shown as no match at all. An answer
    // without a match also shows none, but leaves _isOut false, so showInfo can tell the two
    // apart. The flag is set before showMatch, so that texts drawn from then on follow this
    // answer.
    _isOut = match && match->battle_number == 0;
    showMatch(_isOut ? std::nullopt : match);
}

// Lets the base class fill the panel, then replaces the state and the tip in every case of the
// switch. Not and Prepare share their texts, and Match differs from them in the tip. In the
// remaining states _isOut chooses between a player who is out and one who takes no part.
void UncommonChampionMyMatchView::showInfo() {
    ChampionMyMatchView::showInfo();
    const auto say = [this](TextId state, const std::string& tip) {
        find<Label>("lab_state")->setText(lang(state));
        find<RichLabel>("rlab_tip1")->setText(tip);
    };
    switch (getTournament().getState()) {
        case Champion_State::Not:
        case Champion_State::Prepare: return say(kIsNear, lang(kSetUpInTime));
        case Champion_State::Match: return say(kIsNear, lang(CommonText::kAlignCenter, lang(kIsDrawn)));
        default: return say(_isOut ? kIsOut : kTakesNoPart, lang(kNotInIt));
    }
}

// Bets.

void UncommonChampionGuessView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_MyGuessInfo, &UncommonChampionGuessView::onGuessMatch);
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Coin, [this] { onCoinUpdate(); });
    // A new stage is announced twice, and its answer may begin the replay.
    addGlobalEventHandler(Event::KingUncommon_Champion_Update_Info,
                          [this] { refreshSoon(0, &UncommonChampionGuessView::reqUpdate); });
}

const Tournament& UncommonChampionGuessView::getTournament() const {
    return controller().getModel();
}

void UncommonChampionGuessView::reqMatch(RequestType type) {
    controller().reqGetMyZZGuessVsInfo(type);
}

void UncommonChampionGuessView::reqBet(int battleNumber, Amount stake, const PlayerId& player) {
    controller().reqZZChampionPlayerGuess(battleNumber, stake, player);
}

void UncommonChampionGuessView::openBets() {
    ChampionController::get().openChampionGuessLogView(InfoType::UncommonStep);
}

void UncommonChampionGuessView::onGuessMatch(const ChampionMatchAnswer& answer) {
    // Has to come before getMatch() below, so that the notice is judged by this answer and not by
    // the former one.
    onUpdateMyGuess(answer);
    const Champion_Battle_Stage stage = getTournament().getStage();
    // In these two stages a missing match is worth a notice. In READY the notice is hidden even
    // without a match.
    const bool expectsMatch = stage == Champion_Battle_Stage::GUESS || stage == Champion_Battle_Stage::BATTLE;
    // Outside of the rounds the notice stays as it was.
    if (getMatch() || stage == Champion_Battle_Stage::READY)
        find("img_empty")->setVisible(false);
    else if (expectsMatch)
        find("img_empty")->setVisible(true);
}

// The ranks.

void UnCommonChampionRankView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingUncommon_Champion_Rank_List, &UnCommonChampionRankView::onRanking);
}

void UnCommonChampionRankView::setUp() {
    const Ref<Widget> help = find("wt_my_rank.wt_values")->createChild<Button>("btn_help", "help");
    help->setPicture("common_1061.png");
    bindHelpButton(help, kRankHelp);
}

void UnCommonChampionRankView::active(UncommonRankType type) {
    // Stored before the base class becomes active, because reqRanking reads it to choose the list.
    _type = type;
    ChampionRankView::active();
}

void UnCommonChampionRankView::reqRanking() {
    // Both tabs send the same first argument; _type is what tells their requests apart.
    controller().reqGetZzdwsRankInfo(UncommonRankType::Champion, _type);
}

void UnCommonChampionRankView::onRanking(const std::vector<LadderRankRow>& players) {
    // ChampionRankEntry has no room for the guild or the head frame, so the full rows are kept for
    // fillRow. They must be in place before onUpdateRankList, which gets the entries in the same
    // order.
    _players = players;
    onUpdateRankList(mapped(players, [](const LadderRankRow& player) {
        return ChampionRankEntry{.rank = player.rank,
                                 .player_id = player.player_id,
                                 .player_name = player.player_name,
                                 .player_fight = player.power,
                                 .player_head = player.head,
                                 .player_lvl = player.level};
    }));
}

void UnCommonChampionRankView::fillRow(Widget& row, const ChampionRankEntry& entry, int index) const {
    // Relies on entry and _players sharing their index, as onRanking sets them up: the entry at
    // index 2 was made from _players[2].
    const LadderRankRow& player = at(_players, index);
    RankedPlayer ranked = toRankedPlayer(entry, index);
    // The frame is not part of the entry, so it is added from the full row before the player is
    // drawn.
    ranked.frame = player.head_bg;
    showRankedPlayer(row, ranked, {.opensCard = true});
    row.find<Label>("lbl_fight")->setText(player.power);
    const auto guild = row.find<RichLabel>("rlab_score");
    guild->setFontSize(kGuildFontSize);
    // The label reads rich text, so a guild name is escaped to keep its characters from being
    // taken as markup. An empty name gives the text for no guild.
    guild->setText(player.guild_name.empty() ? lang(kNoGuild)
                                             : worded("{}:{}", lang(kGuild), escapeRichText(player.guild_name)));
    row.find("btn_like")->setVisible(false);
    row.find("wt_values")->restack();
}

void UnCommonChampionRankView::updateMyRankInfo() {
    // Run first, since it may touch the same widgets; the score and the like button are hidden
    // afterwards and the lines laid out again without them.
    ChampionRankView::updateMyRankInfo();
    const Ref<Widget> row = find("wt_my_rank");
    row->find("rlab_score")->setVisible(false);
    row->find("btn_like")->setVisible(false);
    row->find("wt_lines")->restack(Fit::Ancestors);
}
