/*
 * Three screens of the king tier work here: an opponent set beside the player before a fight, a
 * podium of three legends, and the list of what the ranks earn. The first keeps the opponent it
 * was opened with and builds the player's own side from the models as if it were the same server
 * message, so one function draws both. Its challenge goes straight to the battle, or through a
 * purchase whose event then starts the fight. The podium empties itself when opened, asks the
 * server, and redraws when the answer arrives as an event. The award list takes its bands from the
 * configuration and finds the player's own among them.
 */
#include "package/uncommonstep/view/KingUncommonViews.h"

#include "core/CoreEvents.h"
#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/DiamondQuestion.h"
#include "package/common/LineUp.h"
#include "package/common/RankBands.h"
#include "package/common/RankBoard.h"
#include "package/common/TeamCompanions.h"
#include "package/dragon/DragonController.h"
#include "package/dragon/model/DragonModel.h"
#include "package/formation/FormationController.h"
#include "package/formation/FormationEvents.h"
#include "package/formation/model/TeamDraft.h"
#include "package/formation/model/vo/FormationVo.h"
#include "package/friend/FriendController.h"
#include "package/friend/view/PlayerCardView.h"
#include "package/global/KingData.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "package/tips/TipsController.h"
#include "package/uncommonstep/UncommonStepController.h"
#include "package/uncommonstep/UncommonStepEvents.h"
#include "package/uncommonstep/model/UncommonStepModel.h"
#include "package/uncommonstep/view/SeasonParts.h"

namespace {

constexpr TextId kNothing{789}, kDragonLevel{541003}, kNoChallengeLeft{17065}, kTooFewDiamonds{38014};
constexpr TextId kLegends{541009}, kThumbsUpHint{541011}, kAwards{608623};
constexpr int kPlaces = 3;

UncommonStepController& controller() {
    return UncommonStepController::get();
}

// Fills one half of the screen; the opponent and the player pass through the same message type. A
// server id of 0 leaves the bare name, while any other puts the zone before it. A rank of 0 or
// less and an empty guild name get the same placeholder text.
void showSide(const Widget& side, const SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO& player,
              const std::vector<TeamHero>& heroes) {
    const std::string name = player.server_id == 0 ? player.name : nameInSeason(player.server_id, player.name);
    side.find<Label>("lab_name")->setText(name);
    showVip(side, player.vip_level);
    side.find<Label>("lab_rank")->setText(player.rank > 0 ? toText(player.rank) : lang(kNothing));
    side.find<Label>("lab_guild")->setText(player.guild_name.empty() ? lang(kNothing) : player.guild_name);
    side.find<Label>("lab_fight")->setText(player.fight);
    PropHead::createHead(side.find("wt_head"), player.head,
                         {.frameId = player.head_frame, .lv = player.level, .sex = player.sex, .fit = true});
    side.find<Label>("lbl_dragon_lv")->setText(lang(kDragonLevel, player.dragon_level));
    showDragonSlots(side, player.dragon_slot_list, {.showsStars = true});
    showLineUp(side, heroes);
}

}  // namespace

// The challenge.

void KingUncommonEnemyView::bindAllEvents() {
    onClick("btn_setFormation",
            [] { FormationController::get().openFormationView({.type = Formation_Tab_Type::KingUncommonType}); });
    onClick("btn_fight", &KingUncommonEnemyView::challenge);
}

// The own side depends on the saved line-up, so it is drawn again when formation data changes, for
// instance after the player has come back from the button that opens the formation.
void KingUncommonEnemyView::addAllGlobalEventHandler() {
    addGlobalEventHandlers(&KingUncommonEnemyView::showOwnSide, Event::FORMATION_DATA_UPDATE, Event::GAME_START);
    // The event reaches this view whoever has bought, so the fight starts only if the purchase was
    // begun here. The exchange clears the flag in the same step, and a second event starts no
    // second fight.
    addGlobalEventHandler(Event::KingUncommonBuyFightTime, [this] {
        if (std::exchange(_isBuying, false)) fight();
    });
}

// Id and rank are kept because the fight sends both. Clearing the flag keeps a purchase begun for
// an earlier opponent from starting a fight against this one.
void KingUncommonEnemyView::active(const SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO& opponent) {
    _opponent = opponent.player_id;
    _rank = opponent.rank;
    _isBuying = false;
    showOwnSide();
    showSide(*find("wt_opponent"), opponent, heroesOf(opponent.deploy));
}

// Puts the player's data into the message that an opponent comes in. Fields for which the models
// have nothing yet keep the message's defaults.
void KingUncommonEnemyView::showOwnSide() const {
    const KingData& king = KingData::get();
    SC_GET_ZZDWS_CHALLENGE_PLAYER_INFO own{.rank = controller().getModel().getKingUncommonStepVo().getRank(),
                                           .name = king.getPlayerName(),
                                           .server_id = LoginController::get().getModel().getServerId(),
                                           .guild_name = king.getGuildName(),
                                           .head_frame = king.getHeadFrame(),
                                           .sex = king.getSex(),
                                           .vip_level = king.getVipLevel(),
                                           .level = king.getLevel(),
                                           .head = king.getHead()};
    const DragonModel& dragon = DragonController::get().getModel();
    if (dragon.isUnlockAllTask()) {
        own.dragon_level = dragon.getDragonLevel();
        own.dragon_slot_list = mapped(dragon.getDragonSlotList(), [](const auto& slot) { return *slot; });
    }
    TeamDraft team;
    // Without a saved line-up the draft stays empty, and so does the row of heroes; the fight
    // value is then the message's default.
    if (const Ref<FormationVo> saved = findLineUp(Formation_Type::KingUncommonType)) {
        team.loadHeroes(saved);
        own.fight = saved->getFight();
    }
    showSide(*find("wt_own"), own, heroesOf(team));
}

// Takes one of three ways. With a challenge left the fight starts at once; with none left and no
// purchase left a tip is all that happens; with none left but, say, 2 purchases the player is
// asked for diamonds first.
void KingUncommonEnemyView::challenge() {
    const UncommonStepModel& season = controller().getModel();
    if (season.getKingUncommonStepVo().getChallengeCount() > 0) return fight();
    if (season.getKingResidueBuyCount() <= 0) return TipsController::get().showTips(kNoChallengeLeft);
    // The fight begins when the challenge has come.
    const auto buy = [this] {
        // Set before the request goes out, so that the event answering it finds the purchase
        // marked as this view's own.
        _isBuying = true;
        controller().reqBuyZzdwsCount();
    };
    askForDiamonds(season.getKingBuyPrice(), whileAlive(buy), {.onShort = kTooFewDiamonds});
}

// The battle is told the opponent's rank as its id and the player as its target. Both date from
// the opening of the view, so active must have run before.
void KingUncommonEnemyView::fight() const {
    BattleController::get().reqStartBattle(BATTLE_TYPE::KingUncommonStep, {.id = _rank, .target = _opponent.value});
}

// The legends.

void KingUncommonTopView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::KingSeasonLegendInfo, [this](const SC_GET_ZZDWS_SEASON_LEGEND_INFO& info) {
        _legends = info.legends;
        // After sorting, index 0 is the best rank. Both the drawing and the answer to a like work
        // out the place from the index, so the order must hold whenever the list changes.
        sortBy(_legends, &SeasonLegend::rank);
        refreshView();
    });
    addGlobalEventHandler(Event::KingThumbsUp, &KingUncommonTopView::onThumbsUp);
}

void KingUncommonTopView::active() {
    controller().reqGetZzdwsSeasonLegendInfo();
    // Legends of an earlier opening are dropped, so the podium stands empty until the answer fills
    // it.
    _legends.clear();
    find<Label>("lab_title")->setText(lang(kLegends));
    find<Label>("lab_hint")->setText(lang(kThumbsUpHint));
    refreshView();
}

void KingUncommonTopView::refreshView() {
    // Places count from 1 and the list from 0. With only two legends, place 3 asks for index 2,
    // gets null and is drawn empty.
    for (int place = 1; place <= kPlaces; ++place) {
        const SeasonLegend* legend = tryAt(_legends, place - 1);
        if (!legend) {
            showPlace(place, {});
            continue;
        }
        // Id and count are captured as values because the list may be cleared or replaced before
        // the click, which would leave a pointer to the legend dangling. The raised count, say 13
        // after 12, is shown at once, while the list itself changes only when the answer comes.
        const auto like = [this, place, id = legend->player_id, likes = legend->liked + 1] {
            controller().reqZzdwsGivethumbs(id);
            showLiked(place, likes);
        };
        const auto look = [id = legend->player_id] {
            FriendController::get().reqPlayerInfo(id, Player_Source::General, CardFunType::KingTier);
        };
        showPlace(place, PodiumPlayer{.name = nameWithZone(legend->server_id, legend->player_name),
                                      .note = legend->guild_name,
                                      .imageId = legend->image,
                                      .skin = {.level = legend->fashion_lv},
                                      .likes = legend->liked,
                                      .canLike = !legend->is_like,
                                      .onLike = whileAlive(like),
                                      .onLook = detached(look)});
    }
}

// Settles the count that the click has shown in advance. After a failure the stored count is
// unchanged, so a place already showing 13 goes back to 12 and can be liked again. An answer for
// somebody who is not in the list is dropped.
void KingUncommonTopView::onThumbsUp(const SC_ZZDWS_GIVE_THUMBS& answer) {
    SeasonLegend* legend = findBy(_legends, &SeasonLegend::player_id, answer.player_id);
    if (!legend) return;
    // The exchange returns the old mark, so a repeated success for the same legend does not raise
    // the count twice.
    if (answer.result == kSuccess && !std::exchange(legend->is_like, true)) ++legend->liked;
    // The distance from the start of the list gives the place: the legend at index 1 stands on
    // place 2.
    showLiked(static_cast<int>(legend - _legends.data()) + 1, legend->liked, !legend->is_like);
}

// The awards.

void KingMatchRankAwardView::setUp() {
    find("lab_rankHeading")->setVisible(false);
    find<Label>("lab1")->setText(lang(kAwards));
    // The rows are appended, so this has to run just once, or the bands would be listed twice.
    // Sorting by the lower bound puts the best ranks first.
    for (const ConfigRow<RankAwardCfg> band : ConfigManager::getKingRankAwardCfg()) _awardList.push_back(*band);
    sortBy(_awardList, &RankAwardCfg::min);
}

// Each row is filled through onPgvRankItemAdd, which this class overrides.
void KingMatchRankAwardView::refreshAwardList() {
    find<List>("pgv_rank")->setItems(_awardList, [this](Widget& row, const RankAwardCfg& band) {
        onPgvRankItemAdd(row, band);
    });
}

void KingMatchRankAwardView::refreshMyRankInfo() {
    const int rank = controller().getModel().getKingUncommonStepVo().getRank();
    // A player without a rank has no band to look for. He gets an empty award row, as does one
    // whose rank no band covers.
    const RankAwardCfg* band = hasRank(rank) ? findRankBand(_awardList, rank) : nullptr;
    showMyRank(rank, {});
    showAwards(find("wt_my_rank.lv_awardList"), band ? band->rank_awards : ItemCounts());
}

void KingMatchRankAwardView::onPgvRankItemAdd(Widget& row, const RankAwardCfg& band) {
    showRankBand(row, band.min, band.max, BandMedal::OfFirstRank);
    showAwards(row.find("lv_awardList"), band.rank_awards);
}
