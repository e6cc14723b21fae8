/*
 * Fills the three ranking screens of the boss: the board with a tab for each boss, the best
 * players with their heroes, and the day's rank awards. Each sends its request when it opens or a
 * tab is chosen, and shows the answer once an event or the rank board base brings it. Boards are
 * told apart by a rank type computed from the boss id. The award screen can list its bands at
 * once, since they come from the config, and adds the player's own row later.
 */
#include "package/crossboss/view/CrossBossRankViews.h"

#include "core/mvc/ViewKit.h"
#include "package/common/AwardRow.h"
#include "package/common/DamageTargets.h"
#include "package/common/EmptyNotice.h"
#include "package/common/RankBands.h"
#include "package/crossboss/CrossBossController.h"
#include "package/crossboss/CrossBossEvents.h"
#include "package/crossboss/CrossBossTables.h"
#include "package/crossboss/model/CrossBossModel.h"
#include "package/hero/HeroCalculate.h"
#include "package/hero/HeroController.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/login/LoginController.h"
#include "package/login/model/LoginModel.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/rank/RankController.h"
#include "package/rank/RankEvents.h"
#include "package/rank/model/RankModel.h"
#include "package/rank/model/vo/RankInfoVo.h"

namespace {

constexpr TextId kTotalDamage{53109}, kBestDamage{53110}, kUnranked{13002};
constexpr TextId kServerAndName{17530}, kNobody{17524};

// Each boss has a board of its own, numbered on from CrossBossScore: boss 3 uses CrossBossScore +
// 3.
RankType boardOf(int bossId) {
    return RankType{static_cast<int>(RankType::CrossBossScore) + bossId};
}

int todaysBoss() {
    return CrossBossController::get().getModel().getOpenBossId();
}

// Returns a copy, empty if the row is missing, so a caller that keeps a pointer to a band must
// keep the vector too.
std::vector<CrossBossAwardCfg::Band> getBands() {
    const auto awards = ConfigManager::getCrossBossAwardCfg(1);
    return awards ? awards->day_rank : std::vector<CrossBossAwardCfg::Band>();
}

/// With the number of his server.
std::string nameWithServerNumber(int serverId, const std::string& name) {
    return lang(kServerAndName, LoginController::get().getModel().getServerZone(serverId), name);
}

void showHero(Widget& cell, const Ref<HeroVo>& hero) {
    PropHeroOptions options = PropHeroOptions::of(*hero);
    // The handler holds its own reference to the hero, so the details can still be opened after
    // the list is filled.
    options.onTap = detached([hero] { HeroController::get().showMyBaseHeroInfo(hero); });
    PropHero::createHead(refOf(cell), hero->getTid(), options);
}

void showPlayer(Widget& row, const CrossBossPlayer& player, int index) {
    const HeroList heroes = makeHeroes(player.hero_list);
    // The answer is sorted best first, so the position gives the rank: index 0 is rank 1.
    showRank(row, index + 1);
    PropHead::createHead(row.find("img_head"), player.head_id,
                         {.frameId = player.head_bg, .lv = player.lvl, .fit = true});
    row.find<Label>("lbl_player_name")->setText(nameWithServerNumber(player.server_id, player.player_name));
    row.find<Label>("lbl_hurt")->setText(player.hurt);
    // The packet has no total strength; it is summed here from the heroes it lists.
    row.find<Label>("lbl_fight")->setText(sumOf(heroes, [](const Ref<HeroVo>& hero) {
        return HeroCalculate::calBaseFight(*hero);
    }));
    row.find<List>("pgv_hero")->setItems(heroes, &showHero);
}

}  // namespace

RankType CrossBossRankView::getRankType() const {
    // Follows the chosen tab, so the type changes with _bossId.
    return boardOf(_bossId);
}

void CrossBossRankView::active() {
    const auto tabs = find<List>("pgv_boss");
    const auto fill = [](Widget& tab, int index) {
        tab.find("img_boss")->setPicture(fmt::format("png/crossboss/rank_{}.png", index + 2));
    };
    // Forgets the boss and the rows of the previous opening until a tab is chosen.
    _bossId = 0;
    find<List>("pgv_rank")->setItemCount(0);
    // The titles are empty strings and serve only to give one tab for each boss; the picture set
    // by fill tells them apart.
    _tabs->show({.titles = std::vector<std::string>(ConfigManager::getCrossBossCfg().size()),
                 .start = todaysBoss() - 1,
                 .onChosen = whileAlive([this](int index) { choose(index + 1); }),
                 .onFill = detached(fill)});
    // Before the server has named today's boss the id is 0, which would give the index -1.
    if (todaysBoss() > 0) tabs->scrollToItem(todaysBoss() - 1);
}

void CrossBossRankView::choose(int bossId) {
    // Must come before the requests, because getRankType() reads it for both.
    _bossId = bossId;
    find<List>("pgv_rank")->jumpToTop();
    RankController::get().reqRankInfo(getRankType(), RankSubtype::All);
    RankController::get().reqMyRankInfo(getRankType());
}

void CrossBossRankView::showEntry(Widget& row, const RankInfoVo& entry) {
    // The base fills the row first; the name is then replaced by one with the server number.
    RankBoardView::showEntry(row, entry);
    const auto server = static_cast<int>(entry.getValueByKey(RankAttrKey::ServerId));
    row.find<Label>("lbl_name")->setText(nameWithServerNumber(server, entry.getPlayer().name));
}

void CrossBossRankView::showValues(const Widget& row, const RankInfoVo& entry) {
    const auto show = [&](std::string_view label, TextId text, RankAttrKey key) {
        // Rank 0 means unranked, and such an entry shows blank values instead of zero damage.
        row.find<Label>(label)->setText(entry.getRank() == 0 ? "" : lang(text, shortDamage(entry.getValueByKey(key))));
    };
    show("lbl_total_hurt", kTotalDamage, RankAttrKey::AddUpHurt);
    show("lbl_max_hurt", kBestDamage, RankAttrKey::MaxHurt);
}

void CrossBossTopThreeView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::CROSS_BOSS_SHOW_PLAYER, &CrossBossTopThreeView::showPlayers);
}

void CrossBossTopThreeView::active(const CrossBossArgs& args) {
    CrossBossController::get().reqCrossBossShowPlayer(args.bossId);
    const auto list = find<List>("pgv_rank");
    // Clears the players of the boss shown before, while the answer is awaited.
    list->setItemCount(0);
    // The notice is hidden until the answer shows whether there is anybody to list.
    showEmptyNotice(*list, false);
}

void CrossBossTopThreeView::showPlayers(const SC_CROSS_BOSS_SHOW_PLAYER& answer) {
    setItemsOrNotice(*find<List>("pgv_rank"), answer.list, &showPlayer, kNobody);
}

void CrossBossAwardView::addAllGlobalEventHandler() {
    // The own row is filled only from this event, after the request in active().
    addGlobalEventHandler(Event::RANK_MY_INFO_UPDATE, [this] { showOwnAward(); });
}

void CrossBossAwardView::active() {
    RankController::get().reqMyRankInfo(boardOf(todaysBoss()));
    find<List>("pgv_rank")->setItems(getBands(), [](Widget& row, const CrossBossAwardCfg::Band& band) {
        showRankBand(row, band.min, band.max, BandMedal::OfFirstRank);
        showAwards(row.find("lv_awardList"), band.awards);
    });
}

void CrossBossAwardView::showOwnAward() {
    const Ref<RankInfoVo> own = RankController::get().getModel().getMyRankInfoVo(boardOf(todaysBoss()));
    // Nothing is known of the player's rank on this board yet, so the row is left as it is.
    if (!own) return;
    const int rank = own->getRank();
    // Kept in a local because band points into it until the awards are shown.
    const std::vector<CrossBossAwardCfg::Band> bands = getBands();
    const CrossBossAwardCfg::Band* band = findRankBand(bands, rank);
    const Ref<Widget> row = find("wt_my_rank");
    row->find<Label>("lbl_rank")->setText(rank == 0 ? lang(kUnranked) : toText(rank));
    // A rank outside all bands, for which findRankBand() gives null, shows an empty award list.
    showAwards(row->find("pgv_award"), band ? band->awards : ItemCounts());
}
