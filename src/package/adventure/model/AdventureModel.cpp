/*
 * Keeps the client's copy of the adventure and of its shop, and answers the views' questions about
 * them. The parse methods change the copy first and fire their event afterwards, so handlers read
 * the new state through the getters. The shop goods lie outside the adventure record, so they are
 * taken even before it has come. The queries for the hub go further and ask the battle controller
 * and the models of the other modes.
 */
#include "package/adventure/model/AdventureModel.h"

#include "base/Ranges.h"
#include "core/base/EventBus.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureProtocol.h"
#include "package/battle/BattleController.h"
#include "package/eletemple/EleTempleController.h"
#include "package/eletemple/model/EleTempleModel.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/funcopen/FuncOpenDefine.h"
#include "package/heaven/HeavenController.h"
#include "package/heaven/model/HeavenModel.h"
#include "package/worldboss/WorldBossController.h"
#include "package/worldboss/model/WorldBossModel.h"

using namespace AdventureDefine;

namespace {

struct ExploreMode {
    ExploreViewIndex index;
    BATTLE_TYPE battleType;
};
// Both the battle check and the red point check run over this table. A further mode needs a row
// here and a case in getTypeHasRedPt.
constexpr ExploreMode kModes[]{{ExploreViewIndex::God, BATTLE_TYPE::Adventure},
                               {ExploreViewIndex::Element, BATTLE_TYPE::Ele},
                               {ExploreViewIndex::WorldBoss, BATTLE_TYPE::WorldBoss},
                               {ExploreViewIndex::HeavenDup, BATTLE_TYPE::Heaven}};

}  // namespace

void AdventureModel::parseAdventureInfo(const SC_ADVENTURE_INFO& info) {
    // Builds a new record, so pointers taken earlier from getAdventureInfoVo or its lists are no
    // longer valid. A cell still held by Ref lives on, but later updates go to the new cell with
    // its id.
    _info.emplace(info);
    fireGlobalEvent(Event::ADVENTURE_INFO_UPDATE);
}

void AdventureModel::parseAdventureFloorUpdate(int floor) {
    if (!_info) return;
    _info->floor = floor;
    fireGlobalEvent(Event::ADVENTURE_FLOOR_UDPATE);
}

void AdventureModel::parseAdventureKillNumUpdate(int killNum) {
    if (!_info) return;
    _info->killNum = killNum;
    fireGlobalEvent(Event::ADVENTURE_KILL_NUM_UDPATE);
}

void AdventureModel::parseAdventureChooseHeroUpdate(const HeroId& heroId) {
    if (!_info) return;
    _info->chooseHeroId = heroId;
    fireGlobalEvent(Event::ADVENTURE_CHOOSE_HERO_UDPATE);
}

void AdventureModel::parseAdventureGridInfoUpdate(const std::vector<AdventureGrid>& grids) {
    if (!_info) return;
    // Two passes: the cells are brought up to date before the first event goes out, so a handler
    // that looks at a neighbouring cell finds its new state too. The Refs also keep the cells
    // alive should a handler replace the adventure.
    std::vector<Ref<AdventureGridInfoVo>> changed;
    for (const AdventureGrid& grid : grids) {
        const Ref<AdventureGridInfoVo> known = _info->getGridInfoVo(grid.grid_id);
        // Cells come only with the whole adventure; an unknown id is skipped and adds nothing
        // here.
        if (!known) continue;
        known->update(grid);
        changed.push_back(known);
    }
    for (const Ref<AdventureGridInfoVo>& grid : changed) fireGlobalEvent(Event::ADVENTURE_GRID_INFO_UPDATE, grid);
    // Fired once per message, even if no cell was known.
    fireGlobalEvent(Event::ADVENTURE_GRID_LIST_UPDATE);
}

void AdventureModel::parseAdventureBlessingInfoUpdate(const std::vector<AdventureBlessingInfoVo>& blessings) {
    if (!_info) return;
    // Replaces the entry of the same type. A type that the adventure did not bring is ignored,
    // unlike a new hero below.
    for (const AdventureBlessingInfoVo& blessing : blessings)
        if (auto* known = findBy(_info->blessings, &AdventureBlessingInfoVo::type, blessing.type)) *known = blessing;
    fireGlobalEvent(Event::ADVENTURE_BLESSING_INFO_UDPATE);
}

void AdventureModel::parseAdventureHeroInfoUpdate(const std::vector<AdventureHeroInfoVo>& heroes) {
    if (!_info) return;
    for (const AdventureHeroInfoVo& hero : heroes) {
        auto* known = findBy(_info->heroList, &AdventureHeroInfoVo::id, hero.id);
        // An unknown hero is appended, which may move the list in memory, so pointers from
        // getHeroInfoVo must not be kept across this call. The casts to void give both branches
        // one type.
        known ? void(*known = hero) : _info->heroList.push_back(hero);
    }
    fireGlobalEvent(Event::ADVENTURE_HERO_INFO_UDPATE);
}

void AdventureModel::parseAdventureTargetAwardUpdate(const std::vector<AdventureTargetState>& awards) {
    if (!_info) return;
    // The message changes the state alone; the awards' contents stay as they first came.
    for (const AdventureTargetState& award : awards)
        if (auto* known = findBy(_info->targetAwardList, &ServerAwardState::index, award.index))
            known->state = award.state;
    // State is the first sort key, so an award that has just been claimed has to move.
    _info->sortTargetAwards();
    fireGlobalEvent(Event::ADVENTURE_TARGET_AWARD_UDPATE);
}

void AdventureModel::parseAdventureSkipBattle(SkipState state) {
    if (!_info) return;
    _info->skipState = state;
    fireGlobalEvent(Event::ADVENTURE_SKIP_STATE_UPDATE);
}

void AdventureModel::parseAdventureShopInfo(std::vector<AdventureGoodsInfoVo> goods) {
    _goodsList = std::move(goods);
    sortByDescending(_goodsList, &AdventureGoodsInfoVo::goods_id);
    fireGlobalEvent(Event::ADVENTURE_SHOP_INFO_UPDATE);
}

void AdventureModel::parseAdventureShopInfoUpdate(const std::vector<AdventureGoodsInfoVo>& goods) {
    updateGoods(_goodsList, goods);
    // New goods were appended at the end: ids 5 and 3 with a new 7 stand as 5, 3, 7 until this
    // makes them 7, 5, 3. The event then carries just the changed goods.
    sortByDescending(_goodsList, &AdventureGoodsInfoVo::goods_id);
    fireGlobalEvent(Event::ADVENTURE_SHOP_GOODS_UPDATE, goods);
}

bool AdventureModel::isAllHeroDead() const {
    // An empty list passes all_of, so this is also true before heroes have been chosen;
    // isChoosedHeroList tells the two cases apart.
    return _info && std::ranges::all_of(_info->heroList, &AdventureHeroInfoVo::isDead);
}

bool AdventureModel::hasTargetAwardCanGet() const {
    return _info && contains(mapped(_info->targetAwardList, &ServerAwardState::state), ITEM_AWARD_STATE::CanGet);
}

bool AdventureModel::isGotAllTargetAward() const {
    // As with the heroes, an adventure without awards counts as having all of them claimed.
    return _info && std::ranges::all_of(_info->targetAwardList, [](const ServerAwardState& award) {
               return award.state == ITEM_AWARD_STATE::Got;
           });
}

bool AdventureModel::isPassAllLevel() const {
    // Beating the boss of a lower floor is not enough: the floor must be the highest one and its
    // boss cell completed.
    if (!_info || _info->floor != getMaxFloor()) return false;
    const Ref<AdventureGridInfoVo> boss = _info->getGridInfoVo(kBossGrid);
    return boss && boss->getState() == GridState::Completed;
}

int AdventureModel::getMaxFloor() const {
    // The number of rows serves as the highest floor, which holds as long as floors are numbered
    // from 1 without gaps.
    return static_cast<int>(ConfigManager::getAdventureFloorCfg().size());
}

std::vector<Ref<AdventureGridInfoVo>> AdventureModel::getCurFloorMonsterList() const {
    if (!_info) return {};
    return filtered(_info->gridList, [](const Ref<AdventureGridInfoVo>& grid) {
        return grid->getEventType() == EventType::Monster && grid->getState() == GridState::Doing &&
               !grid->getMonsterInfoVo().isDead();
    });
}

std::vector<AdventureOption> AdventureModel::getOptionList(int questionId) {
    const auto question = ConfigManager::getAdventureAnswerCfg(questionId);
    if (!question) return {};
    // The first question read fixes the floor for the later ones, so moving to another floor does
    // not change how they are drawn. Without an adventure the floor is 0.
    if (!_optionOrders.floor) _optionOrders.floor = _info ? _info->floor : 0;
    std::vector<int>& order = _optionOrders.byQuestion[questionId];
    // Drawn once and kept, so that reading the question again shows the same order.
    if (order.empty()) order = AdventureRules::drawOptionOrder(*question, *_optionOrders.floor);
    // The order holds numbers that start at 1, hence the subtraction: option 3 is answer_list[2],
    // while 3 stays its index.
    return mapped(order, [&question](int index) { return AdventureOption{index, &question->answer_list[index - 1]}; });
}

bool AdventureModel::getIsBattling() const {
    return std::ranges::any_of(kModes, [](const ExploreMode& mode) {
        return BattleController::get().getIsInBattleTime(mode.battleType) != nullptr;
    });
}

bool AdventureModel::getHasRedPt() const {
    // A locked exploration function hides the point before any mode is asked.
    return FuncOpenController::get().isFuncOpen(FUNC_ID_EXPLORE) &&
           std::ranges::any_of(kModes, [this](const ExploreMode& mode) { return getTypeHasRedPt(mode.index); });
}

bool AdventureModel::getTypeHasRedPt(ExploreViewIndex mode) const {
    switch (mode) {
        // Also lit while no adventure has arrived, since isChoosedHeroList is false then.
        case ExploreViewIndex::God: return !isChoosedHeroList() || hasTargetAwardCanGet();
        case ExploreViewIndex::Element: return EleTempleController::get().getModel().getHasRedPt();
        case ExploreViewIndex::WorldBoss: return WorldBossController::get().getModel().getHasRedPt();
        case ExploreViewIndex::HeavenDup: return HeavenController::get().getModel().getHasRedPt();
    }
    return false;
}

void updateGoods(std::vector<AdventureGoodsInfoVo>& goods, const std::vector<AdventureGoodsInfoVo>& changed) {
    for (const AdventureGoodsInfoVo& entry : changed) {
        auto* known = findBy(goods, &AdventureGoodsInfoVo::goods_id, entry.goods_id);
        // For known goods just the bought flag is taken over and the other fields stay. New ones
        // go to the end, so a caller that needs an order must sort afterwards.
        known ? void(known->is_buy = entry.is_buy) : goods.push_back(entry);
    }
}
