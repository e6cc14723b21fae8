/*
 * Runs the main screen of the adventure: it draws the floor map, kill target, blessings and heroes
 * from the shared model and turns button taps into requests or further screens. active() draws
 * everything once; after that each global event redraws only the section it concerns. Taps don't
 * change the model here: they send a request, and the screen follows when an update event arrives.
 * The model's flag for showing event awards is also cleared here, and the map reads it whenever it
 * draws a completed cell.
 */
#include "package/adventure/view/AdventureGodView.h"

#include "core/mvc/ViewKit.h"
#include "core/renderobject/SpineAnimationRo.h"
#include "core/utils/TimeUtil.h"
#include "package/adventure/AdventureController.h"
#include "package/adventure/AdventureEvents.h"
#include "package/adventure/AdventureScreens.h"
#include "package/adventure/model/AdventureModel.h"
#include "package/common/CommonTexts.h"
#include "package/common/Countdown.h"
#include "package/common/Figures.h"
#include "package/common/LineUp.h"
#include "package/rank/RankEvents.h"
#include "package/tips/TipsController.h"

using namespace AdventureDefine;

namespace {

constexpr TextId kFloor{30043}, kFallen{30055}, kAllFallen{30062}, kNoMerchant{30063};
constexpr ParamId<RuleSections> kRules{223};
constexpr auto kEntry = "E66667_QM", kChest = "E51087_QM";

struct BlessingButton {
    std::string_view name;
    BlessingType type;
};
// Ties each button to the blessing whose remaining number showBlessings() writes on it. The names
// must match the layout and the names used in bindAllEvents().
constexpr BlessingButton kBlessings[]{{"btn_hp_medicine", BlessingType::RecoverHp},
                                      {"btn_poison_medicine", BlessingType::KillGuard},
                                      {"btn_call_merchant", BlessingType::SummonMerchant}};

AdventureModel& model() {
    return AdventureController::get().getModel();
}

// The hero already chosen is passed over first, so tapping him gives no tip even when he is dead.
// The new choice becomes visible when ADVENTURE_CHOOSE_HERO_UDPATE redraws the list.
void chooseFighter(const AdventureHeroInfoVo& hero) {
    if (hero.id == model().getChooseHeroId()) return;
    if (hero.isDead()) return TipsController::get().showTips(kFallen);
    AdventureController::get().reqAdventureChooseHero(hero.id);
}

}  // namespace

std::string AdventureGodView::getPanelBg() const {
    return PathUtil::getJpgPath("bigbg_86");
}

void AdventureGodView::bindAllEvents() {
    onClick("btn_hp_medicine", [] {
        // With every hero dead the healing screen doesn't open at all.
        if (model().isAllHeroDead()) return TipsController::get().showTips(kAllFallen);
        Game().UI.openUI(UI::AdventureRecoverHpView);
    });
    onClick("btn_poison_medicine", [] { Game().UI.openUI(UI::AdventureKillGuardView); });
    onClick("btn_call_merchant", &AdventureGodView::callMerchant);
    onClick("btn_adventure_shop", [] { AdventureController::get().openShopView(); });
    onClick("btn_attr", [] { AdventureController::get().reqAdventureAttrBuffInfo(); });
    onClick("btn_rank", [] { fireGlobalEvent(Event::RANK_OPEN_ADVENTURE_VIEW); });
    onClick("btn_help", [] { TipsController::get().openRuleTipsView(lang(CommonText::kRules), kRules); });
    onClick("btn_back", [this] { close(); });
}

void AdventureGodView::addAllGlobalEventHandler() {
    addGlobalEventHandler(Event::ADVENTURE_FLOOR_UDPATE, &AdventureGodView::showFloor);
    addGlobalEventHandlers(&AdventureGodView::showKills, Event::ADVENTURE_KILL_NUM_UDPATE,
                           Event::ADVENTURE_TARGET_AWARD_UDPATE);
    addGlobalEventHandler(Event::ADVENTURE_BLESSING_INFO_UDPATE, &AdventureGodView::showBlessings);
    addGlobalEventHandlers(&AdventureGodView::showHeroes, Event::ADVENTURE_HERO_INFO_UDPATE,
                           Event::ADVENTURE_CHOOSE_HERO_UDPATE);
    // Redraws the one cell that changed and leaves the scroll position alone, while showFloor()
    // jumps back to the entrance.
    addGlobalEventHandler(Event::ADVENTURE_GRID_INFO_UPDATE,
                          [this](const Ref<AdventureGridInfoVo>& grid) { _map->showGrid(grid); });
    // Only clears the flag and draws nothing. Cells completed earlier then show no award picture
    // when they are next redrawn.
    addGlobalEventHandler(Event::ADVENTURE_GRID_LIST_UPDATE, [] { model().setIsShowEventAward(false); });
}

void AdventureGodView::active() {
    // Has to come before showFloor(), which reads the flag for each completed cell; otherwise old
    // awards could flash up again on opening.
    model().setIsShowEventAward(false);
    _chest->reset();
    playEntry();
    showFloor();
    showKills();
    showBlessings();
    showHeroes();
    // The time left is measured against the server's clock, so a wrong clock on the device doesn't
    // shift it.
    startCountdown(find<Label>("lbl_reset_time"), model().getAdventureInfoVo()->resetTime - serverTime(),
                   {.format = detached(&TimeUtil::getBuildRemainTime)});
}

void AdventureGodView::playEntry() {
    const Ref<Widget> place = find("img_enter_anim");
    _entry = addSpineToNode(*place, kEntry, {1, place->getSize().center()});
    _entry->playCustom(SpineAnimationRo::ActionName::action_1);
    // The animation removes itself after one loop. The exchange empties _entry first, so
    // deactive() finds nothing left to destroy.
    _entry->registerOneLoopCompleteHandler(whileAlive([this] { std::exchange(_entry, nullptr)->destroy(); }));
}

void AdventureGodView::showFloor() {
    find<Label>("lbl_floor")->setText(lang(kFloor, model().getAdventureInfoVo()->floor));
    _map->showFloor();
}

void AdventureGodView::showKills() {
    const AdventureInfoVo& info = *model().getAdventureInfoVo();
    const int target = info.getCurMaxKillNum();
    const bool isOver = model().isGotAllTargetAward();
    // The count is capped at the target: 12 kills for a target of 10 read "10/10". Once all awards
    // are taken, a text replaces the numbers.
    find<Label>("lbl_kill_num")
        ->setText(isOver ? lang(CommonText::kClaimed) : fmt::format("{}/{}", std::min(info.killNum, target), target));

    using enum ITEM_AWARD_STATE;
    _chest->show(find("img_box_anim"), kChest,
                 {.state = isOver                           ? Got
                           : model().hasTargetAwardCanGet() ? CanGet
                                                            : NotGet,
                  .onClaim = detached([] { AdventureController::get().reqAdventureGetTargetAward(); }),
                  .onLook = detached([] { Game().UI.openUI(UI::AdventureTargetAwardView); })});
}

void AdventureGodView::showBlessings() {
    for (const BlessingButton& button : kBlessings) {
        // A blessing may have no record in the model; its button then shows 0.
        const AdventureBlessingInfoVo* blessing = model().getAdventureInfoVo()->getBlessingInfoVo(button.type);
        find(button.name)->find<Label>("lbl_num")->setText(blessing ? blessing->total_num : 0);
    }
}

void AdventureGodView::showHeroes() {
    find<List>("pgv_hero")
        ->setItems(model().getAdventureInfoVo()->heroList, [this](Widget& cell, const AdventureHeroInfoVo& hero) {
            showTeamHero(cell, TeamHero::of(hero, hero.id == model().getChooseHeroId()));
            // Captures a copy of the hero, so chooseFighter() judges whether he is dead by the
            // data the row was drawn from. ADVENTURE_HERO_INFO_UDPATE rebuilds the rows and with
            // them the copies.
            onClick(cell, [hero] { chooseFighter(hero); });
        });
}

// Sends the request straight from the tap, without a question. Without a record of the blessing
// the tap does nothing, while a number of 0 gives a tip.
void AdventureGodView::callMerchant() {
    const auto* merchant = model().getAdventureInfoVo()->getBlessingInfoVo(BlessingType::SummonMerchant);
    if (!merchant) return;
    if (merchant->total_num <= 0) return TipsController::get().showTips(kNoMerchant);
    AdventureController::get().reqAdventureMerchant();
}

void AdventureGodView::deactive() {
    // The screen can close before the entry animation has finished its loop, so what is left of it
    // is destroyed here.
    if (_entry) std::exchange(_entry, nullptr)->destroy();
}
