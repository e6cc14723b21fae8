/*
 * Lets the player pick a member of the foe guild, choose how to attack him, and see the awards of
 * a won fight. The list asks the controller for the chosen foe's battle info; the info view keeps
 * such a packet in `_foe` and opens the page for a ruin or the one for the three levels. A choice
 * there passes the refusals, goes to the controller as a challenge and closes the view. Challenges
 * left, buff level and places on the map come from the shared model, the foe's stars and heroes
 * mostly from the packet.
 */
#include "package/guild/war/view/GuildWarChallengeViews.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleTables.h"
#include "package/common/AttrMap.h"
#include "package/common/AttrTexts.h"
#include "package/common/AwardRow.h"
#include "package/common/CommonTexts.h"
#include "package/common/KnownRows.h"
#include "package/guild/war/GuildWarController.h"
#include "package/guild/war/GuildWarTables.h"
#include "package/guild/war/model/GuildWarModel.h"
#include "package/guild/war/view/GuildWarParts.h"
#include "package/props/view/PropHero.h"
#include "package/tips/TipsController.h"
#include "platform/qx/RichText.h"
#include "platform/qx/StarBar.h"
#include "platform/qx/StateContainer.h"

namespace {

constexpr TextId kCount{58040}, kName{58041}, kFight{17044};
constexpr TextId kDefences{17053}, kLook{17054}, kLevelName{17058}, kScore{17060};
constexpr TextId kNoChallengeLeft{17065}, kNotTakingPart{17082}, kNoRuinAttackLeft{58047}, kLevelDone{17063};
constexpr TextId kRuinCount{58046}, kAskToAttackRuin{17070};

constexpr Vec2 kSmokeOffset{30, 0};
// By level, from 1: level 1 reads index 0, "80%", and level 3 reads index 2, "100%".
constexpr std::array kLevelPercents{"80%", "90%", "100%"};
constexpr int kRewardRow = 3;
constexpr int kCountdownSeconds = 5;

// The values 0 and 1 go to "sc_page" as its state, so their order has to match the pages in the UI
// file.
enum Page { Levels, Ruin };

GuildWarModel& war() {
    return GuildWarController::get().getModel();
}

int maxChallenges() {
    return ConfigManager::getSystemParam(GuildWarParams::kChallenges);
}

/// Tells the player why he cannot challenge anybody.
bool refuseWithoutChallenge() {
    if (war().getGuildWarChallengeCount() > 0) return false;
    // A count of 0 has two meanings. Whoever stands in his own guild's battle list has used up his
    // challenges; anybody else had none to begin with.
    TipsController::get().showTips(war().isTakingPart() ? kNoChallengeLeft : kNotTakingPart);
    return true;
}

/// Each attribute of the guild's next buff, summed.
AttrMap nextBuffAttrs() {
    const auto buffs = ConfigManager::getSystemParam(GuildWarParams::kBuffs);
    // Levels count from 1 and the list from 0: at level 4 the next is 5, read at index 4. At level
    // 15 the minimum holds it at 15, so the last buff is shown again.
    const int next = std::min(war().getGuildWarBuffLevel() + 1, GuildWarModel::kMaxBuffLevel);
    const auto* buff = tryAt(buffs, next - 1);
    // A level beyond the configured list gives null and so an empty map, which leaves the list of
    // attributes empty.
    return buff ? AttrMap(ConfigManager::getBuffCfg(*buff)->values) : AttrMap();
}

void fillBuffAttr(Widget& row, const AttrMap::Entry& attr) {
    row.find<Label>("lab_name")->setText(getAttrName(attr.type));
    row.find<Label>("lab_before")->setText(setAttrPercentStr(attr.type, 0));
    row.find<Label>("lab_after")->setText(setAttrPercentStr(attr.type, attr.value));
}

void onChallengeButton(const PlayerId& playerId) {
    // Checked at the press and not when the row is filled, since the status can change by the
    // clock or by a packet while the list is open.
    if (war().getGuildWarStatus() != GuildWarStatus::Fighting)
        return TipsController::get().showTips(GuildWarParts::kNotNow);
    GuildWarController::get().reqGetFoeGuildBattleInfo(playerId);
}

void fillFoe(Widget& row, const GuildWarTower& tower) {
    // The bar counts the stars already taken: a tower with 1 left shows 2, an untouched one 0.
    row.find<StarBar>("spb_stars")->setValue(tower.getLostStars());
    GuildWarParts::showTower(row, tower, kSmokeOffset);
    row.find("lab_ruin")->setVisible(tower.isRuin());
    row.find<Label>("lab_name")->setText(lang(kName, tower.player_name));
    row.find<RichLabel>("lab_fight")->setText(lang(kFight, tower.fight));
    // The handler holds its own copy of the id, because `tower` is only a reference into the
    // list's data.
    row.find("btn_challenge")->setClickHandler(detached([id = tower.player_id] { onChallengeButton(id); }));
}

}  // namespace

void GuildWarAttackListView::bindAllEvents() {
    onClick("btn_ok", &GuildWarAttackListView::close);
}

void GuildWarAttackListView::active() {
    find<Label>("lab_count")->setText(lang(kCount, war().getGuildWarChallengeCount(), maxChallenges()));
    find<List>("pgv_foes")->setItems(war().getGuildWarFoeBattleList(), &fillFoe, ScrollPosition::Reset);
}

void GuildWarChallengeInfoView::bindAllEvents() {
    // The event comes from the underlined part of the text that active sets, which is marked with
    // touch=1. The id is read from `_foe` at the click, so it belongs to the latest packet.
    bindEvent(find("rlab_defences"), WidgetEvent::ElementClicked,
              [this] { GuildWarController::get().reqGetMyGuildBattleInfo(_foe.player_id); });
    onClick("btn_ruin", &GuildWarChallengeInfoView::onRuin);
    for (int level = 1; level <= GuildWarTower::kStars; ++level)
        onClick(fmt::format("btn_level{}", level), [this, level] { onLevel(level); });
}

void GuildWarChallengeInfoView::active(const SC_GET_FOE_GUILD_BATTLE_INFO& foe) {
    _foe = foe;
    find<List>("pgv_heroes")
        ->setItems(knownHeroes(_foe.hero_mapping_list, &ServerOtherHero::hero_tid), [](Widget& cell,
                                                                                       const ServerOtherHero& hero) {
            PropHero::createHead(refOf(cell), hero.hero_tid, {.star = hero.hero_star, .lv = hero.hero_level});
        });
    find<StarBar>("spb_stars")->setValue(GuildWarTower::kStars - _foe.star);
    find<RichLabel>("lab_fight")->setText(lang(kFight, sumOf(_foe.hero_mapping_list, &ServerOtherHero::hero_fight)));
    find<RichLabel>("rlab_defences")
        ->setText(fmt::format("<font align=right>{} <font underline=1 touch=1>{}</font></font>",
                              lang(kDefences, _foe.defense_count), lang(kLook)));
    // Decided by the packet alone. The page stays as it is until active runs again, even if the
    // model learns of new stars.
    const bool isRuin = _foe.star == 0;
    find<StateContainer>("sc_page")->setState(isRuin ? Ruin : Levels);
    isRuin ? showRuin() : showLevels();
    // Both pages show this same award row.
    showAwards(find("pgv_awards"), ConfigManager::getGuildBattleVsCfg(kRewardRow)->win_reward);
}

void GuildWarChallengeInfoView::showRuin() {
    const int left = war().getGuildWarChallengeCount();
    find<Label>("lab_ruinCount")
        ->setText(lang(kRuinCount, _foe.ruins_count, ConfigManager::getSystemParam(GuildWarParams::kRuinAttacks), left,
                       maxChallenges()));
    // onRuin tests the same two conditions again and has a tip for each, so a change here belongs
    // there too.
    find("btn_ruin")->setGray(_foe.ruins_count == 0 || left == 0);
    find<Label>("lab_buffLevel")
        ->setText(fmt::format("{}/{}", war().getGuildWarBuffLevel(), GuildWarModel::kMaxBuffLevel));
    const AttrMap attrs = nextBuffAttrs();
    find<List>("pgv_buffs")->setItems(std::vector(attrs.begin(), attrs.end()), &fillBuffAttr);
}

void GuildWarChallengeInfoView::showLevels() {
    const int left = war().getGuildWarChallengeCount();
    for (int level = 1; level <= GuildWarTower::kStars; ++level) {
        // Levels up to the stars left are open: with 2 left, levels 1 and 2 can be chosen and 3 is
        // gray. With no challenge left all three are gray.
        find(fmt::format("btn_level{}", level))->setGray(level > _foe.star || left == 0);
        const Ref<Widget> card = find(fmt::format("wt_level{}", level));
        card->find<Label>("lab_level")->setText(lang(kLevelName, at(kLevelPercents, level - 1)));
        card->find<Label>("lab_score")->setText(lang(kScore, calScore(_foe.player_id, level)));
    }
    find<Label>("lab_count")->setText(fmt::format("{}/{}", left, maxChallenges()));
}

void GuildWarChallengeInfoView::onRuin() {
    // The order decides which tip is seen: a player without challenges hears of that first,
    // whatever the ruin still allows.
    if (refuseWithoutChallenge()) return;
    if (_foe.ruins_count == 0) return TipsController::get().showTips(kNoRuinAttackLeft);
    // This star count is the model's, not the packet's. A foe whom the model does not list counts
    // as 0, so the question is asked for him too. Level 0 stands for the attack on a ruin.
    if (war().getGuildWarFoeStar(_foe.player_id) != 0) return challenge(0);
    TipsController::get().openCustomTipsMessageView(lang(kAskToAttackRuin), whileAlive([this] { challenge(0); }));
}

void GuildWarChallengeInfoView::onLevel(int level) {
    if (refuseWithoutChallenge()) return;
    // The level is also the number of stars it is about, so one above the stars left has nothing
    // more to win.
    if (level > _foe.star) return TipsController::get().showTips(kLevelDone);
    challenge(level);
}

void GuildWarChallengeInfoView::challenge(int level) {
    // The view does not wait for an answer; it closes as soon as the request is made.
    GuildWarController::get().reqChallengeFoeGuild(_foe.player_id, level);
    close();
}

Amount GuildWarChallengeInfoView::calScore(const PlayerId& playerId, int level) const {
    // The score table goes by the foe's place in his line, which this view takes from the model.
    // For place 4 and level 2 it is the row with id 4 and star 2; a foe or a row that is not found
    // gives 0.
    const GuildWarTower* foe = war().getFoe(playerId);
    if (!foe) return 0;
    for (const GuildBattleScoreCfg& row : ConfigManager::getGuildBattleScoreCfg().rows())
        if (row.id == foe->id && row.star == level) return row.win_score;
    return 0;
}

void BattleGuildWarSuccView::active(const BattleResult& result) {
    showResult(result, "E10001_QM", {210, 45});
    showResultAwards(getPlainAwards());
    closeAfter(kCountdownSeconds);
}
