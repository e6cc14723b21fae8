/*
 * Fills the arena's four popups: an opponent with his heroes, the purchase of challenge tickets,
 * the contents of a chest, and the record of past fights. Each view draws itself in active() from
 * its arguments, the configuration or the arena model. The heroes and the records are drawn again
 * when an event reports new data, so their showing methods must bear being run repeatedly.
 * Requests go out through the controllers, and no method here waits for an answer.
 */
#include "package/arena/view/ArenaPopups.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/TimeUtil.h"
#include "package/arena/ArenaController.h"
#include "package/arena/ArenaEvents.h"
#include "package/arena/model/ArenaModel.h"
#include "package/arena/view/ArenaParts.h"
#include "package/battle/BattleController.h"
#include "package/common/CommonTexts.h"
#include "package/common/CostSlot.h"
#include "package/common/EmptyNotice.h"
#include "package/common/GrowthRows.h"
#include "package/common/ScreenPlacement.h"
#include "package/global/KingData.h"
#include "package/hero/model/vo/HeroOtherVo.h"
#include "package/props/PropsTables.h"
#include "package/props/view/PropHead.h"
#include "package/props/view/PropHero.h"
#include "package/props/view/PropItem.h"
#include "package/tips/TipsController.h"

using ArenaDefine::ChallengeResult;

namespace {

constexpr TextId kAttackWon{13004}, kAttackLost{13005}, kDefenceWon{13006}, kDefenceLost{13007}, kUnchanged{13008};
// The item and the number of it paid for one ticket. The buying view multiplies the number by the
// chosen count.
constexpr ParamId<ItemCount> kTicketPrice{104};
constexpr auto kWonPicture = "txt_cn_common_90012.png", kLostPicture = "txt_cn_common_90013.png";
/// From the middle of the chest to the corner of its tip.
constexpr Vec2 kTipOffset{-90, 46};

ArenaModel& arena() {
    return ArenaController::get().getModel();
}

// The text depends on who attacked as well as on who won, so a won defence reads differently from
// a won attack.
TextId getResultText(ChallengeResult result) {
    switch (result) {
        case ChallengeResult::AttackSucc: return kAttackWon;
        case ChallengeResult::AttackFail: return kAttackLost;
        case ChallengeResult::DefenseSucc: return kDefenceWon;
        case ChallengeResult::DefenseFail: return kDefenceLost;
    }
    // A result outside the four cases ends here and yields a default TextId.
    return {};
}

// Both sides of a record use the same child names, so the caller passes the side's own widget and
// the lookups stay within it.
void showSide(Widget& side, const PlayerId& id, const std::string& name, int head) {
    PropHead::createHead(side.find("img_head"), head, {.playerId = id, .fit = true});
    side.find<Label>("lbl_name")->setText(name);
}

/// Only an attack that was won shows a gain.
void showScoreChange(Widget& row, const ArenaRecordVo& record) {
    // A score of 12 becomes +12 after a won attack and -12 after the other three results.
    const Amount gain = record.result == ChallengeResult::AttackSucc ? record.score : -record.score;
    showChangeArrow(*row.find("img_arrow"), gain);
    const auto label = row.find<Label>("lbl_score");
    label->setTextColor(gain < 0 ? ColorUtil::TINT_RED : ColorUtil::TINT_GREEN);
    // The format writes the sign of a gain as well, as in "+12". Zero gets words instead, in the
    // green of the line above, since only a negative gain is red.
    label->setText(gain == 0 ? lang(kUnchanged) : fmt::format("{:+}", gain));
    row.find("wt_change")->restack();
}

void fillRecord(Widget& row, const ArenaRecordVo& record) {
    // A win may come from either role, so both successes count here, while showScoreChange looks
    // for the won attack alone.
    const bool isWon = record.result == ChallengeResult::AttackSucc || record.result == ChallengeResult::DefenseSucc;
    showSide(*row.find("wt_player"), record.player_id, record.player_name, record.player_head);
    showSide(*row.find("wt_opponent"), record.opponent_player_id, record.opponent_player_name,
             record.opponent_player_head);
    row.find<Picturebox>("img_result")->setPicture(isWon ? kWonPicture : kLostPicture);
    row.find<Label>("lbl_result")->setText(lang(getResultText(record.result)));
    row.find<Label>("lbl_time")->setText(TimeUtil::getTimeStrYMDHMS(record.record_time));
    showScoreChange(row, record);
    // The handler runs long after this call, so it copies the id and does not keep the reference
    // to the record.
    row.find("btn_video")->setClickHandler(detached([id = record.record_id] {
        BattleController::get().reqBattleVideo(id);
    }));
}

}  // namespace

void ArenaChallengePlayerView::bindAllEvents() {
    // Without the arena info no fight begins, but the popup closes all the same.
    onClick("btn_challenge", [this] {
        if (arena().getArenaInfoVo()) ArenaParts::challenge(_opponentId);
        close();
    });
}

void ArenaChallengePlayerView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_PLAYER_HERO_LIST, &ArenaChallengePlayerView::showHeroes);
}

// The id is stored first because showHeroes puts it into the link of each hero. The list is
// requested and then drawn at once from what the model holds; ARENA_PLAYER_HERO_LIST draws it
// again.
void ArenaChallengePlayerView::active(const ArenaPlayerInfoVo& opponent) {
    _opponentId = opponent.player_id;
    ArenaController::get().reqArenaPlayerHeroList(_opponentId);
    PropHead::createHead(find("img_head"), opponent.player_head, {.lv = opponent.player_level, .fit = true});
    find<Label>("lbl_name")->setText(opponent.player_name);
    find<Label>("lbl_score")->setText(opponent.player_score);
    find<Label>("lbl_fight")->setText(opponent.player_fight);
    showHeroes();
}

void ArenaChallengePlayerView::showHeroes() {
    find<List>("pgv_hero")->setItems(arena().getPlayerHeroList(), [this](Widget& cell, const Ref<HeroVo>& hero) {
        PropHero::createHead(refOf(cell), hero->getTid(),
                             {.star = hero->getStar(),
                              .lv = hero->getLevel(),
                              .fashionId = hero->getFashionId(),
                              .isAlternate = arena().isReinforce(hero->getTid()),
                              .link = {.kingId = _opponentId, .heroId = hero->getId()}});
    });
}

void ArenaBuyItemView::bindAllEvents() {
    onClick("btn_sure", &ArenaBuyItemView::buy);
}

// Two parameters work together here: kChallengeCost tells which item is sold, and kTicketPrice
// tells what one of it costs.
void ArenaBuyItemView::active() {
    const ItemCount ticket = ConfigManager::getSystemParam(ArenaParts::kChallengeCost);
    const ItemCount price = ConfigManager::getSystemParam(kTicketPrice);
    PropItem::createItem(find("img_icon"), ItemCount{ticket.tid, 1},
                         {.isShowTips = false, .isShowNum = false, .fit = true});
    find<Label>("lbl_name")->setText(ConfigManager::getItemConfig(ticket.tid)->name);
    // The slot is made once and kept when the view is activated again. It must exist before the
    // picker is reset, because onChange writes to it.
    if (!_price) _price = CostSlot::create(find("wt_cost"));
    // The diamonds limit the count: 300 of them at a price of 100 allow 3.
    _count->reset({.most = KingData::get().getDiamond() / price.num,
                   .onChange = whileAlive([this, price](Amount count) {
                       // A count of 0 still shows the price of one ticket, so the slot does not
                       // offer it for nothing. At a price of 100, counts of 0 and 1 both show 100,
                       // and 3 shows 300.
                       _price->show({price.tid, price.num * std::max<Amount>(count, 1)});
                   })});
}

void ArenaBuyItemView::buy() {
    const Amount count = _count->getCount();
    // A count of 0 is treated as a lack of diamonds, since the limit falls to 0 when there are
    // none. isHeld asks the slot that onChange last filled, so the slot must follow the count.
    if (count <= 0 || !_price->isHeld()) return TipsController::get().showTips(CommonText::kNotEnoughDiamonds);
    ArenaController::get().reqArenaBuyItem(ConfigManager::getSystemParam(ArenaParts::kChallengeCost).tid, count);
    close();
}

// Shows only the first award of the list, so the caller must not pass an empty one. The offset is
// added to the given position: (400, 300) becomes (310, 346) before the bubble is placed inside
// the screen.
void ArenaAwardTipsView::active(const ArenaAwardTipsArgs& args) {
    const Ref<ItemVo> award = at(args.awardList, 0);
    PropItem::createItem(find("img_icon"), award, {.isShowNum = false, .fit = true});
    find<Label>("lbl_num")->setText(fmt::format("×{}", award->getNum()));
    placeInsideScreen(*find("wt_tips"), args.pos + kTipOffset);
}

void ArenaRecordView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ARENA_RECORD_LIST_UPDATE, &ArenaRecordView::showRecords);
}

void ArenaRecordView::showRecords() {
    setItemsOrNotice(*find<List>("pgv_record"), arena().getRecordList(), &fillRecord);
}
